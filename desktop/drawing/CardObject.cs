using System.Collections.Concurrent;
using System.Diagnostics;

namespace Desktop;

/// <summary>
/// Something that lies on the graphics card. Whoever owns it lets go of it when and where it likes, and so does the garbage
/// collector; the card hears of it before the next picture.
/// </summary>
internal abstract class CardObject : IDisposable
{
    private static readonly TimeSpan ShortestSleep = TimeSpan.FromSeconds(5);
    private static readonly ConcurrentQueue<CardObject> LetGo = new();
    private static DateTime start = FindStart();

    private readonly int lossesBefore = losses;
    private int isLetGo;

    /// <summary>How often the card has lost everything.</summary>
    protected static int losses { get; private set; }

    /// <summary>It has to be sent again.</summary>
    protected bool isLost => lossesBefore != losses;

    ~CardObject() => Dispose();

    public void Dispose()
    {
        if (Interlocked.Exchange(ref isLetGo, 1) != 0) return;
        GC.SuppressFinalize(this);
        LetGo.Enqueue(this);
    }

    protected abstract void Free();

    /// <summary>While the computer sleeps some drivers lose what lies on the card, and tell nobody.</summary>
    public static void LookForSleep()
    {
        var found = FindStart();
        if ((found - start).Duration() > ShortestSleep) LoseAll();
        start = found;
    }

    public static void LoseAll() => losses++;

    /// <summary>When the computer started, if it hasn't slept since: its stopwatch stands still then.</summary>
    private static DateTime FindStart() => DateTime.UtcNow - Stopwatch.GetElapsedTime(0);

    public static void FreeAllLetGo()
    {
        while (LetGo.TryDequeue(out var thing)) thing.Free();
    }
}
