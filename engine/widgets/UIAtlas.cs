namespace Engine;

/// <summary>A part of an atlas's texture, in pixels from its upper left corner.</summary>
[Serializable]
public sealed class AtlasSprite
{
    public string name;
    public int x, y, width, height;

    /// <summary>The borders that keep their size when the sprite is stretched.</summary>
    public int borderLeft, borderRight, borderTop, borderBottom;

    /// <summary>The transparent margins that were removed when the atlas was packed.</summary>
    public int paddingLeft, paddingRight, paddingTop, paddingBottom;
}

/// <summary>A texture with many named sprites.</summary>
public sealed class UIAtlas : LiveObject
{
    private readonly Dictionary<string, AtlasSprite> sprites = [];

    /// <summary>Increases with every change of any atlas, so that widgets can check quickly whether their sprite may have changed.</summary>
    internal static int changes { get; private set; }

    public Texture texture
    {
        get;
        set
        {
            field = value;
            changes++;
        }
    }

    /// <summary>Adds a sprite, or replaces the one with the same name.</summary>
    public void Add(AtlasSprite sprite)
    {
        sprites[sprite.name] = sprite;
        changes++;
    }

    /// <summary>Returns the sprite of that name, or null.</summary>
    public AtlasSprite GetSprite(string name) => name != null && sprites.TryGetValue(name, out var sprite) ? sprite : null;
}
