namespace Engine;

/// <summary>
/// Assets that are being loaded. A routine can yield it; other code reads <see cref="isDone"/> once a frame, which also does a part of the work that has to run
/// on the game's thread.
/// </summary>
public sealed class AssetLoad : Wait
{
    private const long UsualSlice = 4, LongSlice = 40;

    /// <summary>Whether nothing moves on the screen at the moment. Then loading may take more time of each frame, and ends sooner.</summary>
    public static bool isUnseen { get; set; }

    /// <summary>For how many milliseconds loading may delay a frame.</summary>
    public static long slice => isUnseen ? LongSlice : UsualSlice;

    /// <summary>The task that reads an asset on another thread (null if none can), and the function that completes or reads it on the game's thread.</summary>
    internal readonly record struct Part(Task<LiveObject> reading, Func<LiveObject, LiveObject> finish);

    private readonly List<Part> parts;
    private readonly List<LiveObject> loaded = [];

    internal AssetLoad(List<Part> parts) => this.parts = parts;

    public bool isDone
    {
        get
        {
            double end = Time.realNow + slice / 1000.0;
            while (loaded.Count < parts.Count && Time.realNow < end)
            {
                var (reading, finish) = parts[loaded.Count];
                if (reading is { IsCompleted: false }) return false;
                loaded.Add(finish(reading?.GetAwaiter().GetResult()));
            }
            return loaded.Count == parts.Count;
        }
    }

    /// <summary>From 0 to 1, as of the last read of <see cref="isDone"/>.</summary>
    public float progress => parts.Count == 0 ? 1 : (float)loaded.Count / parts.Count;

    /// <summary>The assets that have been loaded so far, in the bundle's order.</summary>
    public IReadOnlyList<LiveObject> assets => loaded;

    protected internal override bool isOver => isDone;
}
