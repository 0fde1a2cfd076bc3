namespace Engine;

/// <summary>Shows a sprite of an atlas.</summary>
public class UISprite : UIImage
{
    [Kept] private UIAtlas ownAtlas;
    [Kept] private string ownSpriteName;

    public UIAtlas atlas { get => ownAtlas; set { ownAtlas = value; Reshape(); } }
    public string spriteName { get => ownSpriteName; set { ownSpriteName = value; Reshape(); } }

    /// <summary>The atlas's entry for the sprite, or null.</summary>
    public AtlasSprite atlasSprite => ownAtlas != null ? ownAtlas.GetSprite(ownSpriteName) : null;

    public override Texture mainTexture { get => ownAtlas != null ? ownAtlas.texture : null; set { } }
}
