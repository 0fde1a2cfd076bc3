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
    private static readonly List<UIAtlas> Awaiting = [];
    private static int reloads;

    private readonly Dictionary<string, AtlasSprite> sprites = [];
    private Texture ownTexture;
    private int lastReload;
    private bool isLoaded, isAwaited;

    /// <summary>Grows with every change of any atlas, so that sprites needn't look at theirs.</summary>
    internal static int changes { get; private set; }

    /// <summary>Gives the texture of an atlas that has a number but no texture; null while it is still on its way.</summary>
    public static Func<UIAtlas, int, Texture> textureLoader { get; set; }

    /// <summary>The number that the <see cref="textureLoader"/> knows the atlas by; -1 for an atlas that brings its texture.</summary>
    public int atlasId { get; set; } = -1;

    public Texture texture
    {
        get
        {
            bool isDue = ownTexture == null || (isLoaded && lastReload != reloads);
            if (isDue && atlasId >= 0 && !isAwaited && !Load())
            {
                isAwaited = true;
                Awaiting.Add(this);
            }
            return ownTexture;
        }
        set
        {
            ownTexture = value;
            isLoaded = false;
            changes++;
        }
    }

    /// <summary>All sprites; a new list replaces them.</summary>
    public IReadOnlyCollection<AtlasSprite> spriteList
    {
        get => sprites.Values;
        set
        {
            sprites.Clear();
            foreach (var sprite in value) sprites[sprite.name] = sprite;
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

    private bool Load()
    {
        Texture loaded = null;
        try { loaded = textureLoader?.Invoke(this, atlasId); }
        catch (Exception exception)
        {
            if (Guard.IsNews(this, exception)) Log.Error($"the texture of atlas {atlasId} can't be loaded", exception);
        }
        if (loaded == null) return false;
        texture = loaded;
        isLoaded = true;
        lastReload = reloads;
        return true;
    }

    /// <summary>Asks again for the textures that sprites are waiting for.</summary>
    internal static void LoadAwaited()
    {
        for (int i = Awaiting.Count - 1; i >= 0; i--)
        {
            if (!Awaiting[i].isGone && !Awaiting[i].Load()) continue;
            Awaiting[i].isAwaited = false;
            Awaiting.RemoveAt(i);
        }
    }

    /// <summary>Lets every atlas that has its texture from the loader ask for it again.</summary>
    public static void ReloadTextures()
    {
        reloads++;
        changes++;
    }
}
