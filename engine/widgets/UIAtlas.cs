namespace Engine;

/// <summary>A part of an atlas's texture, in pixels from its upper left corner.</summary>
[Serializable]
public sealed class AtlasSprite
{
    public string name;
    public int x, y, width, height;

    /// <summary>The edges that keep their size when the sprite is stretched.</summary>
    public int borderLeft, borderRight, borderTop, borderBottom;

    /// <summary>What was empty around the picture and has been cut off.</summary>
    public int paddingLeft, paddingRight, paddingTop, paddingBottom;
}

/// <summary>One texture with many named sprites.</summary>
public sealed class UIAtlas : LiveObject
{
    private readonly Dictionary<string, AtlasSprite> sprites = [];
    private Texture ownTexture;

    /// <summary>Gives the texture of an atlas that has a number but no texture yet; null while it is still on its way.</summary>
    public static Func<UIAtlas, int, Texture> textureLoader { get; set; }

    /// <summary>The number that the <see cref="textureLoader"/> knows the atlas by; -1 for an atlas that needs no loader.</summary>
    public int atlasId { get; set; } = -1;

    public Texture texture { get => ownTexture; set => ownTexture = value; }

    public IReadOnlyCollection<AtlasSprite> spriteList
    {
        get => sprites.Values;
        set
        {
            sprites.Clear();
            foreach (var sprite in value) sprites[sprite.name] = sprite;
        }
    }

    public void Add(AtlasSprite sprite) => sprites[sprite.name] = sprite;

    /// <summary>The sprite of that name, or null.</summary>
    public AtlasSprite GetSprite(string name) => name != null && sprites.TryGetValue(name, out var sprite) ? sprite : null;
}
