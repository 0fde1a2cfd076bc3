using System.Collections.Concurrent;
using System.Diagnostics;

namespace Desktop;

/// <summary>
/// An object on the graphics card. It can be disposed at any time and on any thread, also by the garbage collector. Its memory on the card is freed before the
/// next image is drawn.
/// </summary>
internal abstract class CardObject : IDisposable
{
    private static readonly TimeSpan ShortestSleep = TimeSpan.FromSeconds(5);
    private static readonly ConcurrentQueue<CardObject> LetGo = new();
    private static DateTime start = FindStart();

    private readonly int lossesBefore = losses;
    private int isLetGo;

    /// <summary>The number of times that the card has lost all its data.</summary>
    protected static int losses { get; private set; }

    /// <summary>Whether the object has to be uploaded again.</summary>
    protected bool isLost => lossesBefore != losses;

    ~CardObject() => Dispose();

    public void Dispose()
    {
        if (Interlocked.Exchange(ref isLetGo, 1) != 0) return;
        GC.SuppressFinalize(this);
        LetGo.Enqueue(this);
    }

    protected abstract void Free();

    /// <summary>Checks whether the computer has slept. Some drivers lose the data on the card then, without reporting it.</summary>
    public static void LookForSleep()
    {
        var found = FindStart();
        if ((found - start).Duration() > ShortestSleep) LoseAll();
        start = found;
    }

    public static void LoseAll() => losses++;

    /// <summary>
    /// Returns the time at which the system's stopwatch was at 0. It changes when the computer sleeps, because the stopwatch is paused then, except on Windows,
    /// which preserves the card's data itself.
    /// </summary>
    private static DateTime FindStart() => DateTime.UtcNow - Stopwatch.GetElapsedTime(0);

    public static void FreeAllLetGo()
    {
        while (LetGo.TryDequeue(out var thing)) thing.Free();
    }
}
