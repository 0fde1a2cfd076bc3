using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Looks after what the runtime doesn't see, and tells the game when the machine runs short of memory: once each time that it comes to that.</summary>
internal sealed class MemoryWatch
{
    /// <summary>The runtime doesn't know how large the card's textures are: after so many new bytes it looks which of them nobody shows any more.</summary>
    private const long MostNewBytes = 64 << 20;

    private long leastBytes;
    private int collections;
    private bool wasShort;

    /// <summary>Lets the C library give back large blocks as soon as they are free. By itself it keeps room between them that no picture fits into.</summary>
    public static void ReturnLargeBlocks()
    {
        const int mapThreshold = -3;
        if (!OperatingSystem.IsLinux()) return;
        try { _ = SetMemoryOption(mapThreshold, 256 << 10); }
        catch (EntryPointNotFoundException) { } // other libraries than GNU's have no such habit
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    private static extern int SetMemoryOption(int option, int value);

    public void Look()
    {
        long bytes = CardTexture.all.bytes;
        leastBytes = Math.Min(leastBytes, bytes);
        if (bytes - leastBytes > MostNewBytes)
        {
            leastBytes = bytes;
            GC.Collect(2, GCCollectionMode.Forced, blocking: false); // beside the game
        }
        int now = GC.CollectionCount(0);
        if (now == collections) return; // the runtime measures when it collects
        collections = now;
        var memory = GC.GetGCMemoryInfo(GCKind.Any);
        bool isShort = memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes;
        if (isShort && !wasShort) World.TellLowMemory();
        wasShort = isShort;
    }
}
