namespace Engine;

public enum TextureWrap { Clamp, Repeat }

public enum TextureFilter { Smooth, Point }

/// <summary>A picture that can be drawn: from pixels, or one that cameras draw into.</summary>
public sealed class Texture : LiveObject
{
    private static Texture sharedWhite, sharedMissing;

    /// <summary>For how many frames unpacked pixels wait to be drawn.</summary>
    private const int Patience = 180;

    private static readonly Queue<(WeakReference<Texture> texture, int frame)> Waiting = [];

    private readonly ReadOnlyMemory<byte> packed;
    private LentPixels unpacked;
    private Rect changes;
    private bool isAsked;

    public Texture(Picture picture)
    {
        this.picture = picture;
        width = picture.width;
        height = picture.height;
    }

    /// <summary>A texture whose pixels can be unpacked at any time, so that they needn't stay in memory.</summary>
    internal Texture(ReadOnlyMemory<byte> packed)
    {
        this.packed = packed;
        unpacked = Qoi.Unpack(packed.Span);
        (width, height) = Qoi.SizeOf(packed.Span);
        lock (Waiting) Waiting.Enqueue((new(this), Time.frame)); // others may unpack beside the game
    }

    /// <summary>A white one that only says how opaque each pixel is. It needs a byte for each, on the device two.</summary>
    public Texture(int width, int height, byte[] opacity)
    {
        this.width = width;
        this.height = height;
        this.opacity = opacity;
    }

    /// <summary>A texture that cameras draw into.</summary>
    public Texture(int width, int height)
    {
        this.width = width;
        this.height = height;
        isTarget = true;
    }

    /// <summary>One white pixel, for everybody.</summary>
    public static Texture white => sharedWhite ??= new Texture(new Picture(1, 1, [255, 255, 255, 255])) { name = "white", wrap = TextureWrap.Repeat };

    /// <summary>A striking pattern that stands where a picture is missing.</summary>
    public static Texture missing => sharedMissing ??= new Texture(new Picture(2, 2, [255, 0, 200, 255, 30, 0, 40, 255, 30, 0, 40, 255, 255, 0, 200, 255]))
    {
        name = "missing", wrap = TextureWrap.Repeat, filter = TextureFilter.Point,
    };

    public int width { get; }
    public int height { get; }
    public bool isTarget { get; }

    /// <summary>What a white texture has instead of a <see cref="picture"/>, else null.</summary>
    public byte[] opacity { get; }

    public TextureWrap wrap { get; set; }
    public TextureFilter filter { get; set; }

    /// <summary>The pixels; those of a target are read back from where it is drawn, which takes a while.</summary>
    public Picture picture
    {
        get
        {
            if (isTarget) return Drawing.device?.Read(this);
            isAsked = true; // whoever has them may change them
            return field ??= Qoi.Decode(packed.Span);
        }
        private set;
    }

    /// <summary>The pixels for the drawing device, who frees them. Null if they are in the <see cref="picture"/>: somebody else has them too.</summary>
    public LentPixels Lend()
    {
        if (packed.IsEmpty || isAsked) return null;
        var lent = Interlocked.Exchange(ref unpacked, null);
        return lent is null ? Qoi.Unpack(packed.Span) : lent;
    }

    /// <summary>What isn't drawn after a while lies there packed again: most pictures of a battle are never seen.</summary>
    internal static void PackWaiting()
    {
        lock (Waiting)
            while (Waiting.TryPeek(out var first) && Math.Abs(Time.frame - first.frame) > Patience)
                if (Waiting.Dequeue().texture.TryGetTarget(out var texture)) texture.Pack();
    }

    private void Pack() => Interlocked.Exchange(ref unpacked, null)?.Dispose();

    /// <summary>Grows with every change of the pixels.</summary>
    public int version { get; private set; }

    /// <summary>Says that pixels of the picture were changed in place, within a rectangle from its upper left corner.</summary>
    public void MarkChanged(Rect area)
    {
        version++;
        if (changes.width == 0) changes = area;
        float x = Math.Min(changes.x, area.x), y = Math.Min(changes.y, area.y);
        changes = new Rect(x, y, Math.Max(changes.xMax, area.xMax) - x, Math.Max(changes.yMax, area.yMax) - y);
    }

    /// <summary>What has changed since the last call, from the upper left corner: the drawing device sends only this part.</summary>
    public Rect TakeChanges()
    {
        var taken = changes;
        changes = default;
        return taken;
    }

    /// <summary>What the drawing device keeps for this texture; disposed with it.</summary>
    public IDisposable deviceData { get; set; }

    /// <summary>What belongs to everybody stays, whoever unloads the picture that he was given.</summary>
    internal override void Bury()
    {
        if (!ReferenceEquals(this, sharedWhite) && !ReferenceEquals(this, sharedMissing)) base.Bury();
    }

    protected override void OnBuried()
    {
        deviceData?.Dispose();
        Pack();
    }
}
