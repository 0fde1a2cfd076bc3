namespace Engine;

/// <summary>Shows a texture or a rectangle of it, optionally with a material of its own.</summary>
public class UITexture : UIImage
{
    [Kept] private Texture ownTexture;
    [Kept] private Material ownMaterial;
    [Kept] private string ownShader;
    [Kept] private Rect ownUvRect = new(0, 0, 1, 1);
    [Kept] private SpriteBorder ownBorder;

    /// <summary>The texture, or that of the material if none is set.</summary>
    public override Texture mainTexture
    {
        get => ownTexture != null || ownMaterial == null ? ownTexture : ownMaterial.mainTexture;
        set => Change(ref ownTexture, value);
    }

    /// <summary>Setting a material that has a texture replaces the widget's own texture.</summary>
    public Material material
    {
        get => ownMaterial;
        set
        {
            if (value != null && value.mainTexture != null) ownTexture = null;
            Change(ref ownMaterial, value);
        }
    }

    public string shader
    {
        get => ownMaterial != null ? ownMaterial.shader : ownShader ?? DefaultShader;
        set
        {
            if (ownMaterial != null) ownMaterial.shader = value;
            else Change(ref ownShader, value);
        }
    }

    /// <summary>The visible part of the texture, from 0 to 1, starting at its lower left corner.</summary>
    public Rect uvRect { get => ownUvRect; set => Change(ref ownUvRect, value); }

    /// <summary>The borders that keep their size when the image is sliced, in pixels.</summary>
    public SpriteBorder border { get => ownBorder; set => Change(ref ownBorder, value); }

    internal override Surface FindSurface() =>
        ownMaterial != null ? new Surface(ownTexture, ownMaterial) : ownTexture != null ? new Surface(ownTexture, null, ownShader) : default;

    internal override bool TryFindPart(out ImagePart part)
    {
        var texture = mainTexture;
        part = new ImagePart
        {
            uv = ownUvRect,
            width = Math.Abs((texture == null ? 1 : texture.width) * ownUvRect.width),
            height = Math.Abs((texture == null ? 1 : texture.height) * ownUvRect.height),
            left = ownBorder.left, right = ownBorder.right, bottom = ownBorder.bottom, top = ownBorder.top,
        };
        return texture != null || ownMaterial != null;
    }
}
