namespace Engine;

/// <summary>Shows a sprite of an atlas, or a striking pattern if the atlas has no sprite of that name.</summary>
public class UISprite : UIImage
{
    [Kept] private UIAtlas ownAtlas;
    [Kept] private string ownSpriteName;

    public UIAtlas atlas { get => ownAtlas; set => Change(ref ownAtlas, value); }
    public string spriteName { get => ownSpriteName; set => Change(ref ownSpriteName, value); }

    /// <summary>The atlas's entry for the sprite, or null.</summary>
    public AtlasSprite atlasSprite => ownAtlas != null ? ownAtlas.GetSprite(ownSpriteName) : null;

    public override Texture mainTexture
    {
        get => ownAtlas != null ? ownAtlas.texture : null;
        set => throw new InvalidOperationException($"{sceneObject.path}: a sprite's texture is its atlas's");
    }

    private bool isMissing => !string.IsNullOrEmpty(ownSpriteName) && ownAtlas != null && atlasSprite == null;

    internal override Surface FindSurface()
    {
        if (!isMissing) return atlasSprite == null ? default : new Surface(mainTexture);
        Log.WarnOnce($"{ownAtlas.name} has no sprite {ownSpriteName}");
        return new Surface(Texture.missing);
    }

    internal override bool TryFindPart(out ImagePart part)
    {
        var sprite = atlasSprite;
        var texture = mainTexture;
        part = new ImagePart { uv = new Rect(0, 0, 1, 1), width = width, height = height };
        if (sprite == null || texture == null) return isMissing;
        part = new ImagePart
        {
            uv = new Rect((float)sprite.x / texture.width, 1 - (float)(sprite.y + sprite.height) / texture.height,
                (float)sprite.width / texture.width, (float)sprite.height / texture.height),
            width = sprite.width, height = sprite.height,
            left = sprite.borderLeft, right = sprite.borderRight, bottom = sprite.borderBottom, top = sprite.borderTop,
            padLeft = sprite.paddingLeft, padRight = sprite.paddingRight, padBottom = sprite.paddingBottom, padTop = sprite.paddingTop,
        };
        return true;
    }
}
