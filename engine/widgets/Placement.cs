namespace Engine;

/// <summary>Converts positions from a widget's space to its panel's, ignoring z.</summary>
internal struct Placement
{
    public float xx, xy, yx, yy, x, y;

    public static Placement Of(in Matrix toPanel, in Matrix toWorld) => new()
    {
        xx = toPanel.m00 * toWorld.m00 + toPanel.m01 * toWorld.m10 + toPanel.m02 * toWorld.m20,
        xy = toPanel.m00 * toWorld.m01 + toPanel.m01 * toWorld.m11 + toPanel.m02 * toWorld.m21,
        x = toPanel.m00 * toWorld.m03 + toPanel.m01 * toWorld.m13 + toPanel.m02 * toWorld.m23 + toPanel.m03,
        yx = toPanel.m10 * toWorld.m00 + toPanel.m11 * toWorld.m10 + toPanel.m12 * toWorld.m20,
        yy = toPanel.m10 * toWorld.m01 + toPanel.m11 * toWorld.m11 + toPanel.m12 * toWorld.m21,
        y = toPanel.m10 * toWorld.m03 + toPanel.m11 * toWorld.m13 + toPanel.m12 * toWorld.m23 + toPanel.m13,
    };

    /// <summary>
    /// Returns the nearest placement that starts at a whole pixel of the window, which keeps text sharp. Rotated or scaled widgets aren't changed.
    /// </summary>
    public readonly Placement OnPixel(in Matrix toWorld)
    {
        var snapped = this;
        if (xy != 0 || yx != 0 || Math.Abs(xx - 1) > 1e-4f || Math.Abs(yy - 1) > 1e-4f) return snapped;
        float pixels = UIRoot.pixelsPerUnit, pixelsOfWorld = pixels * UIRoot.UnitsOfWorld;
        float pixelX = toWorld.m03 * pixelsOfWorld + Screen.width / 2f, pixelY = toWorld.m13 * pixelsOfWorld + Screen.height / 2f;
        snapped.x += (MathF.Round(pixelX) - pixelX) / pixels;
        snapped.y += (MathF.Round(pixelY) - pixelY) / pixels;
        return snapped;
    }

    public readonly Vector3 Point(Vector3 p) => new(xx * p.x + xy * p.y + x, yx * p.x + yy * p.y + y);

    /// <summary>
    /// Whether two placements are equal except for invisible differences. When a panel moves, its widgets' placements only change by rounding errors.
    /// </summary>
    public readonly bool IsAt(in Placement other) =>
        Math.Abs(x - other.x) < 0.002f && Math.Abs(y - other.y) < 0.002f
        && Math.Abs(xx - other.xx) < 1e-5f && Math.Abs(yy - other.yy) < 1e-5f
        && Math.Abs(xy - other.xy) < 1e-5f && Math.Abs(yx - other.yx) < 1e-5f;
}
