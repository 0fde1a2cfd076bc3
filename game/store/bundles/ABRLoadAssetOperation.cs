/// <summary>Loads assets from a bundle that may still be downloading. Routines can wait for it.</summary>
public sealed class ABRLoadAssetOperation(Func<Bundle, AssetLoad> begin, Action<IReadOnlyList<LiveObject>> succeeded, Action failed) : Wait
{
    private AssetLoad request;
    private bool isFinished;

    protected override bool isOver => IsDone();

    [Offered]
    public float GetProgress() => request?.progress ?? 0;

    public void Succeeded(Bundle bundle) => request = begin(bundle);

    public void Failed()
    {
        isFinished = true;
        failed();
    }

    /// <summary>Checks whether the assets are loaded. The receiver is called before this returns true.</summary>
    public bool IsDone()
    {
        if (isFinished || request is not { isDone: true }) return isFinished;
        isFinished = true;
        succeeded(request.assets);
        return true;
    }
}
