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

    /// <summary>Grows with every change of any atlas, so that sprites needn't look at theirs.</summary>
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

    /// <summary>Adds a sprite, or replaces the one of its name.</summary>
    public void Add(AtlasSprite sprite)
    {
        sprites[sprite.name] = sprite;
        changes++;
    }

    /// <summary>The sprite of that name, or null.</summary>
    public AtlasSprite GetSprite(string name) => name != null && sprites.TryGetValue(name, out var sprite) ? sprite : null;
}
