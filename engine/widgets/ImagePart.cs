namespace Engine;

/// <summary>The part of a texture that an image shows. Borders and padding are in pixels of the unscaled image.</summary>
internal struct ImagePart
{
    /// <summary>From 0 to 1, from the texture's lower left corner.</summary>
    public Rect uv;

    public float width, height;

    /// <summary>The borders that keep their size when the image is sliced.</summary>
    public float left, right, bottom, top;

    /// <summary>The transparent margins that were removed when the texture was packed.</summary>
    public float padLeft, padRight, padBottom, padTop;

    public readonly bool hasBorder => left > 0 || right > 0 || bottom > 0 || top > 0;

    /// <summary>Returns the rectangle within an area that remains without the padding.</summary>
    public readonly Rect Inside(Rect area, bool isScaled)
    {
        float sx = isScaled ? area.width / Math.Max(1, width + padLeft + padRight) : 1;
        float sy = isScaled ? area.height / Math.Max(1, height + padBottom + padTop) : 1;
        return new Rect(area.x + padLeft * sx, area.y + padBottom * sy, area.width - (padLeft + padRight) * sx, area.height - (padBottom + padTop) * sy);
    }
}
