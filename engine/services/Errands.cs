namespace Engine;

/// <summary>
/// What is done beside the game: answers, files, pictures, jobs. No frame waits for it while somebody plays. Where frames pass quicker than the time
/// that they count, each waits until all has come.
/// </summary>
public static class Errands
{
    /// <summary>Only for those that never come.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private static readonly object Gate = new();
    private static int underWay, beginning;

    /// <summary>Counts a task until it has ended, and answers it.</summary>
    public static T Add<T>(T errand) where T : Task
    {
        int own;
        lock (Gate) (own, _) = (beginning, underWay++);
        errand.ContinueWith(_ => End(own), TaskContinuationOptions.ExecuteSynchronously);
        return errand;
    }

    public static void Await()
    {
        lock (Gate)
            while (underWay > 0)
                if (!Monitor.Wait(Gate, Patience)) Forget();
    }

    /// <summary>Nobody waits for what has begun until now.</summary>
    public static void Forget()
    {
        lock (Gate) (beginning, underWay) = (beginning + 1, 0);
    }

    private static void End(int own)
    {
        lock (Gate)
        {
            if (own == beginning && --underWay == 0) Monitor.PulseAll(Gate);
        }
    }
}
