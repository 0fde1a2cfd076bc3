using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Has unused textures collected, and notifies the game when the machine is short of memory, once each time this happens.</summary>
internal sealed class MemoryWatch
{
    /// <summary>
    /// The number of new bytes of textures after which a garbage collection is started. The runtime doesn't know how large the textures on the graphics card
    /// are.
    /// </summary>
    private const long MostNewBytes = 64 << 20;

    private long leastBytes;
    private int collections;
    private bool wasShort;

    /// <summary>
    /// Lets the C library return large blocks to the system as soon as they are free. By default it keeps gaps between them that are too small for any image.
    /// </summary>
    public static void ReturnLargeBlocks()
    {
        const int mapThreshold = -3;
        if (!OperatingSystem.IsLinux()) return;
        try { _ = SetMemoryOption(mapThreshold, 256 << 10); }
        catch (EntryPointNotFoundException) { } // only the GNU C library has this function, and needs it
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
            GC.Collect(2, GCCollectionMode.Forced, blocking: false); // in the background
        }
        int now = GC.CollectionCount(0);
        if (now == collections) return; // the runtime updates these values with each collection
        collections = now;
        var memory = GC.GetGCMemoryInfo(GCKind.Any);
        bool isShort = memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes;
        if (isShort && !wasShort) World.TellLowMemory();
        wasShort = isShort;
    }
}
