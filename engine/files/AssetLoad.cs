namespace Engine;

/// <summary>
/// Assets on their way. Routines yield it, others look at <see cref="isDone"/> once a frame: each look does a slice of the
/// work that can't be done beside the game.
/// </summary>
public sealed class AssetLoad : Wait
{
    private const long UsualSlice = 4, LongSlice = 40;

    /// <summary>Nothing moves on the screen just now: loads may hold up a frame for longer, so that they end sooner.</summary>
    public static bool isUnseen { get; set; }

    /// <summary>For how many milliseconds a load may hold up a frame.</summary>
    public static long slice => isUnseen ? LongSlice : UsualSlice;

    /// <summary>What is read beside the game, if it can be, and how the game takes it over (or reads it itself).</summary>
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

    /// <summary>From 0 to 1, as of the last look.</summary>
    public float progress => parts.Count == 0 ? 1 : (float)loaded.Count / parts.Count;

    /// <summary>What has arrived so far, in the bundle's order.</summary>
    public IReadOnlyList<LiveObject> assets => loaded;

    protected internal override bool isOver => isDone;
}
