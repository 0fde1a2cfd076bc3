namespace Engine;

public enum TextureWrap { Clamp, Repeat }

public enum TextureFilter { Smooth, Point }

/// <summary>A picture that can be drawn: from pixels, or one that cameras draw into.</summary>
public sealed class Texture : LiveObject
{
    private static Texture sharedWhite;

    public Texture(Picture picture)
    {
        this.picture = picture;
        width = picture.width;
        height = picture.height;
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

    public int width { get; }
    public int height { get; }
    public bool isTarget { get; }
    public TextureWrap wrap { get; set; }
    public TextureFilter filter { get; set; }

    /// <summary>The pixels; those of a target are read back from where it is drawn, which takes a while.</summary>
    public Picture picture
    {
        get => isTarget ? Drawing.device?.Read(this) : field;
        private set;
    }

    /// <summary>Grows with every change of the pixels.</summary>
    public int version { get; private set; }

    public void SetPicture(Picture changed)
    {
        if (isTarget || changed.width != width || changed.height != height) throw new ArgumentException("a texture keeps its size");
        picture = changed;
        version++;
    }

    /// <summary>What the drawing device keeps for this texture.</summary>
    public object deviceData { get; set; }

    protected override void OnBuried() => Drawing.device?.Forget(this);
}
