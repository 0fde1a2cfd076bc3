namespace Engine;

public enum ImageType { Simple, Sliced, Tiled, Filled }

public enum FillDirection { Horizontal, Vertical, Radial90, Radial180, Radial360 }

public enum Flip { None, Horizontally, Vertically, Both }

/// <summary>A widget that shows a part of a texture: whole, stretched between its borders, repeated, or filled up to a point.</summary>
public abstract class UIImage : UIWidget
{
    [Kept] private ImageType ownType;
    [Kept] private FillDirection ownFillDirection = FillDirection.Radial360;
    [Kept] private float ownFillAmount = 1;
    [Kept] private bool ownFillsBackwards;
    [Kept] private Flip ownFlip;

    public ImageType type { get => ownType; set { ownType = value; Reshape(); } }
    public Flip flip { get => ownFlip; set { ownFlip = value; Reshape(); } }
    public FillDirection fillDirection { get => ownFillDirection; set { ownFillDirection = value; Reshape(); } }

    /// <summary>From 0 to 1.</summary>
    public float fillAmount { get => ownFillAmount; set { ownFillAmount = Math.Clamp(value, 0, 1); Reshape(); } }

    public bool fillsBackwards { get => ownFillsBackwards; set { ownFillsBackwards = value; Reshape(); } }

    public abstract Texture mainTexture { get; set; }
}
