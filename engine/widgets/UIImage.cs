namespace Engine;

public enum ImageType { Simple, Sliced, Tiled, Filled }

public enum FillDirection { Horizontal, Vertical, Radial90, Radial180, Radial360 }

public enum Flip { None, Horizontally, Vertically, Both }

/// <summary>A widget that shows a part of a texture: whole, stretched between its borders, repeated, or partly filled.</summary>
public abstract class UIImage : UIWidget
{
    [Kept] private ImageType ownType;
    [Kept] private FillDirection ownFillDirection = FillDirection.Radial360;
    [Kept] private float ownFillAmount = 1;
    [Kept] private bool ownFillsBackwards;
    [Kept] private Flip ownFlip;

    public abstract Texture mainTexture { get; set; }

    public ImageType type { get => ownType; set => Change(ref ownType, value); }
    public Flip flip { get => ownFlip; set => Change(ref ownFlip, value); }
    public FillDirection fillDirection { get => ownFillDirection; set => Change(ref ownFillDirection, value); }

    /// <summary>The visible share of a filled image, from 0 to 1.</summary>
    public float fillAmount { get => ownFillAmount; set => Change(ref ownFillAmount, Math.Clamp(value, 0, 1)); }

    /// <summary>Whether the image is filled from the right, from the top, or counter-clockwise.</summary>
    public bool fillsBackwards { get => ownFillsBackwards; set => Change(ref ownFillsBackwards, value); }

    /// <summary>Returns the part of the texture to show, or false if there is none.</summary>
    internal abstract bool TryFindPart(out ImagePart part);

    public override int minWidth => ownType == ImageType.Sliced && TryFindPart(out var part) ? (int)(part.left + part.right + part.padLeft + part.padRight) : 0;
    public override int minHeight =>
        ownType == ImageType.Sliced && TryFindPart(out var part) ? (int)(part.bottom + part.top + part.padBottom + part.padTop) : 0;

    public override void MakePixelPerfect()
    {
        if (TryFindPart(out var part))
            SetSize((int)MathF.Round(part.width + part.padLeft + part.padRight), (int)MathF.Round(part.height + part.padBottom + part.padTop));
    }

    protected internal override void Fill(Quads target)
    {
        if (!TryFindPart(out var part)) return;
        if (ownFlip is Flip.Horizontally or Flip.Both) FlipSides(ref part);
        if (ownFlip is Flip.Vertically or Flip.Both) FlipUpsideDown(ref part);
        var opaque = color.WithAlpha(1);
        switch (ownType)
        {
            case ImageType.Sliced when part.hasBorder: ImageShapes.Slice(target, localArea, part, opaque); break;
            case ImageType.Tiled: ImageShapes.Tile(target, localArea, part, opaque); break;
            case ImageType.Filled: ImageShapes.Fill(target, part.Inside(localArea, true), part.uv, ownFillDirection, ownFillAmount,
                ownFillsBackwards, opaque); break;
            default: target.Add(part.Inside(localArea, true), part.uv, opaque); break;
        }
    }

    private static void FlipSides(ref ImagePart part)
    {
        part.uv = new Rect(part.uv.xMax, part.uv.y, -part.uv.width, part.uv.height);
        (part.left, part.right, part.padLeft, part.padRight) = (part.right, part.left, part.padRight, part.padLeft);
    }

    private static void FlipUpsideDown(ref ImagePart part)
    {
        part.uv = new Rect(part.uv.x, part.uv.yMax, part.uv.width, -part.uv.height);
        (part.bottom, part.top, part.padBottom, part.padTop) = (part.top, part.bottom, part.padTop, part.padBottom);
    }
}
