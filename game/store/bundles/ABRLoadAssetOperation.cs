/// <summary>Assets on their way out of a bundle that may itself be on its way. Routines wait for it.</summary>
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

    /// <summary>Whoever asks moves it on. The receiver has heard before it is done.</summary>
    public bool IsDone()
    {
        if (isFinished || request is not { isDone: true }) return isFinished;
        isFinished = true;
        succeeded(request.assets);
        return true;
    }
}
