/// <summary>Lets its camera draw with few, large pixels.</summary>
public sealed class RetroPixelize : Component
{
    private const int Most = 2048;

    [NotKept] public int horizontalPixels = 256, verticalPixels = 256;

    private Camera seen;

    /// <summary>The picture that the camera has drawn.</summary>
    public Texture picture => seen == null ? null : seen.target;

    protected override void OnStart() => seen = Get<Camera>();

    protected override void OnFrame()
    {
        (horizontalPixels, verticalPixels) = (Math.Clamp(horizontalPixels, 1, Most), Math.Clamp(verticalPixels, 1, Most));
        if (picture != null && (picture.width, picture.height) == (horizontalPixels, verticalPixels)) return;
        Destroy(picture);
        seen.target = new Texture(horizontalPixels, verticalPixels) { filter = TextureFilter.Point };
    }

    protected override void OnDestroyed() => Destroy(picture);
}

/// <summary>Shows a picture with few colours: the numbers are the steps of red, green and blue. 0 keeps all of them.</summary>
public sealed class RetroPosterize : Component
{
    [NotKept] public int red = 8, green = 8, blue = 8;

    private Material material;

    public void Show(UITexture screen, Texture picture)
    {
        if (material == null) material = new("Retro/Posterize");
        (screen.material, screen.mainTexture) = (material, picture);
        material.SetFloat("_Red", red);
        material.SetFloat("_Green", green);
        material.SetFloat("_Blue", blue);
    }

    protected override void OnDestroyed() => Destroy(material);
}

/// <summary>Shows developers how the game would look on an old machine: <c>./play --scene SceneRetroTest</c>.</summary>
public sealed class RetroShaderManager : Component
{
    private const int MostPixels = 1024, MostLevels = 16, Step = 8;

    public RetroPixelize pixelize;
    public RetroPosterize posterize;
    public UITexture screen;
    public DebugMenuList controls;
    public PixelArtRenderer palette;
    /// <summary>Covers everything except for a hole.</summary>
    public SceneObject cover;

    private const int MostBits = 7;

    private int pixel = 384, color = 4, bits;

    protected override void OnStart() => controls.Show([
        new("ピクセル", value: () => $"{pixel}") { step = change => pixel = Math.Clamp(pixel + change * Step & ~(Step - 1), 1, MostPixels) },
        new("色数", value: () => $"{color}") { step = change => color = Math.Clamp(color + change, 0, MostLevels) },
        new("パレット", value: () => bits == 0 ? "OFF" : $"{1 << bits}") { step = ChangePalette },
        new("マスク", () => cover.SetActive(!cover.isActiveSelf)),
    ]);

    private void ChangePalette(int change)
    {
        bits = Math.Clamp(bits + change, 0, MostBits);
        palette.enabled = bits > 0;
        if (bits > 0) palette.BitSet(bits);
    }

    protected override void OnFrame()
    {
        pixelize.horizontalPixels = pixelize.verticalPixels = pixel;
        posterize.red = posterize.green = posterize.blue = color;
        if (pixelize.picture != null) posterize.Show(screen, pixelize.picture);
    }
}
