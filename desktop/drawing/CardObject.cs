using System.Collections.Concurrent;

namespace Desktop;

/// <summary>
/// Something that lies on the graphics card. Whoever owns it lets go of it when and where it likes, and so does the garbage
/// collector; the card hears of it before the next picture.
/// </summary>
internal abstract class CardObject : IDisposable
{
    private static readonly ConcurrentQueue<CardObject> LetGo = new();
    private int isLetGo;

    ~CardObject() => Dispose();

    public void Dispose()
    {
        if (Interlocked.Exchange(ref isLetGo, 1) != 0) return;
        GC.SuppressFinalize(this);
        LetGo.Enqueue(this);
    }

    protected abstract void Free();

    public static void FreeAllLetGo()
    {
        while (LetGo.TryDequeue(out var thing)) thing.Free();
    }
}
