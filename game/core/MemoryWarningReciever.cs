/// <summary>Frees unused assets when the device runs out of memory.</summary>
public sealed class MemoryWarningReciever : Component
{
    protected override void OnLowMemory() => DidReceiveMemoryWarning("");

    /// <summary>Called by platforms that send their warnings by the method's name.</summary>
    public void DidReceiveMemoryWarning(string message) => Bundle.ReleaseUnused();
}
