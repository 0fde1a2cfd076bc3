namespace Engine;

/// <summary>
/// The part of a texture that an image shows. Borders and padding are in pixels, as drawn before any scaling.
/// </summary>
internal struct ImagePart
{
    /// <summary>From 0 to 1, from the texture's lower left corner.</summary>
    public Rect uv;

    public float width, height;

    /// <summary>Edges that keep their size when the image is sliced.</summary>
    public float left, right, bottom, top;

    /// <summary>What is empty around the part and has been cut off.</summary>
    public float padLeft, padRight, padBottom, padTop;

    public readonly bool hasBorder => left > 0 || right > 0 || bottom > 0 || top > 0;

    /// <summary>The rectangle within an area that isn't padding.</summary>
    public readonly Rect Inside(Rect area, bool isScaled)
    {
        float sx = isScaled ? area.width / Math.Max(1, width + padLeft + padRight) : 1;
        float sy = isScaled ? area.height / Math.Max(1, height + padBottom + padTop) : 1;
        return new Rect(area.x + padLeft * sx, area.y + padBottom * sy, area.width - (padLeft + padRight) * sx, area.height - (padBottom + padTop) * sy);
    }
}
