using static GameUtility;

/// <summary>The textures of particles: soft discs with a colour gradient. All particles share them.</summary>
public partial class BattleParticle
{
    private const int Radius = 32;
    private const float Brightest = 0.8f;

    private static readonly Dictionary<TextureType, Texture> Textures = [];

    /// <summary>Returns the colours in the centre and at the edge.</summary>
    private static (Color start, Color end) BlendOf(TextureType type) => type switch
    {
        TextureType.Dark => (Red, Color.black),
        TextureType.Clean => (cPaleGreen, new(0, 1, 0)),
        TextureType.Fire => (Yellow, Red),
        TextureType.Flash => (Color.white, Yellow),
        TextureType.Poison => (cPurple, Color.black),
        TextureType.Bubble => (Color.white, Blue),
        TextureType.Chakra => (cPaleTurquoise, Cyan),
        TextureType.BlueFlame => (Cyan, Blue),
        TextureType.FireFly => (Yellow, cOrange),
        TextureType.Defeat => (DefeatColor, DefeatColor),
        _ => (Yellow, Color.white),
    };

    private static readonly Color Yellow = new(1, 0.9216f, 0.0157f), Red = new(1, 0, 0), Blue = new(0, 0, 1), Cyan = new(0, 1, 1);

    public static Texture GetTexture(TextureType type)
    {
        if (Textures.TryGetValue(type, out var known)) return known;
        var (start, end) = BlendOf(type);
        var pixels = new byte[Radius * Radius * 16];
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int x = i / 4 % (2 * Radius) - Radius, y = i / 4 / (2 * Radius) - Radius;
            float bright = EaseInCubic(Math.Max(0, 1 - (x * x + y * y) / (float)(Radius * Radius)));
            var color = Color.Lerp(start, end, 1 - bright);
            (pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]) = (Byte(color.r), Byte(color.g), Byte(color.b), Byte(bright * Brightest));
        }
        return Textures[type] = new Texture(new Picture(2 * Radius, 2 * Radius, pixels)) { name = "particleTex" };
    }

    private static byte Byte(float share) => (byte)MathF.Round(share * 255);

    /// <summary>Frees the textures at the end of a battle.</summary>
    public static void Free() => ExternalData.FreeTexture2D(Textures);
}
