namespace Engine;

/// <summary>
/// Counts background tasks, such as network requests and file access. While the game is played, no frame waits for them. In tests, where frames run faster than
/// real time, each frame waits until all have ended.
/// </summary>
public static class Errands
{
    /// <summary>The longest time to wait, for tasks that never end.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private static readonly object Gate = new();
    private static int underWay, beginning;

    /// <summary>Counts a task until it has ended, and returns it.</summary>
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

    /// <summary>Stops waiting for all tasks that have started so far.</summary>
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
