namespace Engine;

/// <summary>Shows a texture, or a rectangle of it, with a material of its own if it has one.</summary>
public class UITexture : UIImage
{
    [Kept] private Texture ownTexture;
    [Kept] private Material ownMaterial;
    [Kept] private string ownShader;
    [Kept] private Rect ownUvRect = new(0, 0, 1, 1);
    [Kept] private SpriteBorder ownBorder;

    public override Texture mainTexture { get => ownTexture; set { ownTexture = value; Reshape(); } }
    public Material material { get => ownMaterial; set { ownMaterial = value; Reshape(); } }

    /// <summary>The shader's name; only without a material of its own.</summary>
    public string shader { get => ownShader; set { ownShader = value; Reshape(); } }

    /// <summary>The part of the texture that is shown, from 0 to 1, from its lower left corner.</summary>
    public Rect uvRect { get => ownUvRect; set { ownUvRect = value; Reshape(); } }

    /// <summary>The edges that keep their size when the picture is sliced, in pixels.</summary>
    public SpriteBorder border { get => ownBorder; set { ownBorder = value; Reshape(); } }
}
