/// <summary>Frees what it can when the device runs out of memory.</summary>
public sealed class MemoryWarningReciever : Component
{
    protected override void OnLowMemory() => DidReceiveMemoryWarning("");

    /// <summary>Platforms that send their warnings by name come here.</summary>
    public void DidReceiveMemoryWarning(string message) => Bundle.ReleaseUnused();
}
