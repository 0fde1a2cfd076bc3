namespace Desktop;

/// <summary>Tells the game when the machine runs short of memory: once each time that it comes to that.</summary>
internal sealed class MemoryWatch
{
    private int collections;
    private bool wasShort;

    public void Look()
    {
        int now = GC.CollectionCount(0);
        if (now == collections) return; // the runtime measures when it collects
        collections = now;
        var memory = GC.GetGCMemoryInfo(GCKind.Any);
        bool isShort = memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes;
        if (isShort && !wasShort) World.TellLowMemory();
        wasShort = isShort;
    }
}
