namespace Engine;

public enum TextureWrap { Clamp, Repeat }

public enum TextureFilter { Smooth, Point }

/// <summary>An image that can be drawn: made from pixels, or a target that cameras draw into.</summary>
public sealed class Texture : LiveObject
{
    private static Texture sharedWhite, sharedMissing;

    /// <summary>For how many frames unpacked pixels are kept before they are drawn.</summary>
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

    /// <summary>Creates a texture from packed pixels, which can be unpacked at any time and so needn't stay in memory.</summary>
    internal Texture(ReadOnlyMemory<byte> packed)
    {
        this.packed = packed;
        unpacked = Qoi.Unpack(packed.Span);
        (width, height) = Qoi.SizeOf(packed.Span);
        lock (Waiting) Waiting.Enqueue((new(this), Time.frame)); // textures may be read on other threads
    }

    /// <summary>Creates a white texture of which only the opacity is stored: one byte for each pixel, two on the device.</summary>
    public Texture(int width, int height, byte[] opacity)
    {
        this.width = width;
        this.height = height;
        this.opacity = opacity;
    }

    /// <summary>Creates a texture that cameras draw into.</summary>
    public Texture(int width, int height)
    {
        this.width = width;
        this.height = height;
        isTarget = true;
    }

    /// <summary>A shared texture with one white pixel.</summary>
    public static Texture white => sharedWhite ??= new Texture(new Picture(1, 1, [255, 255, 255, 255])) { name = "white", wrap = TextureWrap.Repeat };

    /// <summary>A striking pattern, shown in place of a missing texture.</summary>
    public static Texture missing => sharedMissing ??= new Texture(new Picture(2, 2, [255, 0, 200, 255, 30, 0, 40, 255, 30, 0, 40, 255, 255, 0, 200, 255]))
    {
        name = "missing", wrap = TextureWrap.Repeat, filter = TextureFilter.Point,
    };

    public int width { get; }
    public int height { get; }
    public bool isTarget { get; }

    /// <summary>The opacity of each pixel if the texture is white and has no <see cref="picture"/>, else null.</summary>
    public byte[] opacity { get; }

    public TextureWrap wrap { get; set; }
    public TextureFilter filter { get; set; }

    /// <summary>The pixels. Those of a target are read back from the device, which is slow.</summary>
    public Picture picture
    {
        get
        {
            if (isTarget) return Drawing.device?.Read(this);
            isAsked = true; // the caller may change them
            return field ??= Qoi.Decode(packed.Span);
        }
        private set;
    }

    /// <summary>
    /// Returns the pixels for the drawing device, which has to dispose them. Null if <see cref="picture"/> has them, where other code may have changed them.
    /// </summary>
    public LentPixels Lend()
    {
        if (packed.IsEmpty || isAsked) return null;
        var lent = Interlocked.Exchange(ref unpacked, null);
        return lent is null ? Qoi.Unpack(packed.Span) : lent;
    }

    /// <summary>Frees unpacked pixels that weren't drawn in time. Most textures of a battle are never visible.</summary>
    internal static void PackWaiting()
    {
        lock (Waiting)
            while (Waiting.TryPeek(out var first) && Math.Abs(Time.frame - first.frame) > Patience)
                if (Waiting.Dequeue().texture.TryGetTarget(out var texture)) texture.Pack();
    }

    private void Pack() => Interlocked.Exchange(ref unpacked, null)?.Dispose();

    /// <summary>Grows with every change of the pixels.</summary>
    public int version { get; private set; }

    /// <summary>Marks a rectangle of the picture as changed, from its upper left corner.</summary>
    public void MarkChanged(Rect area)
    {
        version++;
        if (changes.width == 0) changes = area;
        float x = Math.Min(changes.x, area.x), y = Math.Min(changes.y, area.y);
        changes = new Rect(x, y, Math.Max(changes.xMax, area.xMax) - x, Math.Max(changes.yMax, area.yMax) - y);
    }

    /// <summary>Returns the area that has changed since the last call, from the upper left corner. The drawing device uploads only this part.</summary>
    public Rect TakeChanges()
    {
        var taken = changes;
        changes = default;
        return taken;
    }

    /// <summary>The drawing device's data for this texture; disposed with it.</summary>
    public IDisposable deviceData { get; set; }

    /// <summary>The shared textures are never destroyed, even if other code unloads them.</summary>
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
