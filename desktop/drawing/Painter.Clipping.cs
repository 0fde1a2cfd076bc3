using Rlgl = Raylib_cs.Rlgl;

namespace Desktop;

/// <summary>Clip regions. The card's scissor test clips at unrotated edges; shaders test soft and rotated edges for each remaining pixel.</summary>
internal sealed partial class Painter
{
    /// <summary>In pixels, from the lower left corner.</summary>
    private readonly record struct PixelArea(int left, int bottom, int right, int top)
    {
        public bool isEmpty => right <= left || top <= bottom;

        public PixelArea Within(PixelArea other) =>
            new(Math.Max(left, other.left), Math.Max(bottom, other.bottom), Math.Min(right, other.right), Math.Min(top, other.top));
    }

    /// <summary>The part of the image that the camera draws into.</summary>
    private PixelArea viewport;

    /// <summary>The current scissor rectangle; null if the scissor test is off.</summary>
    private PixelArea? cut;

    /// <summary>Returns the area within all unrotated edges, and the number of regions that the shader has to test.</summary>
    private PixelArea FindVisible(ClipRegion clip, in Matrix view, out int tested)
    {
        tested = 0;
        var visible = viewport;
        for (var region = clip; region != null; region = region.outer)
        {
            bool isUpright = TryFindArea(region, view, out var area);
            if (isUpright) visible = visible.Within(area);
            if (!isUpright || IsSoft(region)) tested++;
        }
        if (tested > Shader.MostClips) Log.WarnOnce($"only {tested = Shader.MostClips} clipping panels with soft edges can lie in each other");
        return visible;
    }

    private static bool IsSoft(ClipRegion region) => region.softness != Engine.Vector2.zero;

    private bool TryFindArea(ClipRegion region, in Matrix view, out PixelArea area)
    {
        area = default;
        var toPicture = view * region.worldToPanel.inverse;
        if (toPicture.m01 != 0 || toPicture.m10 != 0) return false;
        Engine.Vector2 half = region.size / 2, a = toPicture.Point(region.center - half), b = toPicture.Point(region.center + half);
        area = new PixelArea(Across(Math.Min(a.x, b.x)), Up(Math.Min(a.y, b.y)), Across(Math.Max(a.x, b.x)), Up(Math.Max(a.y, b.y)));
        return true;

        int Across(float place) => Pixel(viewport.left + (place + 1) / 2 * (viewport.right - viewport.left));
        int Up(float place) => Pixel(viewport.bottom + (place + 1) / 2 * (viewport.top - viewport.bottom));
    }

    private void Cut(PixelArea? wanted)
    {
        if (wanted == cut) return;
        if (cut == null) Rlgl.EnableScissorTest();
        if (wanted is { } area) Rlgl.Scissor(area.left, area.bottom, area.right - area.left, area.top - area.bottom);
        else Rlgl.DisableScissorTest();
        cut = wanted;
    }

    /// <summary>Passes the regions that the shader has to test to the program.</summary>
    private void Clip(in Batch batch, in Matrix view, int tested)
    {
        Span<Vector4> rows = stackalloc Vector4[2 * tested], edges = stackalloc Vector4[tested];
        int count = 0;
        for (var region = batch.clip; count < tested; region = region.outer)
        {
            if (!IsSoft(region) && TryFindArea(region, view, out _)) continue;
            var toPanel = region.worldToPanel * batch.place;
            rows[2 * count] = new Vector4(toPanel.m00, toPanel.m01, toPanel.m02, toPanel.m03 - region.center.x);
            rows[2 * count + 1] = new Vector4(toPanel.m10, toPanel.m11, toPanel.m12, toPanel.m13 - region.center.y);
            edges[count++] = new Vector4(region.size.x / 2, region.size.y / 2, Steepness(region.softness.x), Steepness(region.softness.y));
        }
        program.Clip(rows, edges);
    }

    private static float Steepness(float softness) => 1 / Math.Max(softness, 0.01f);
}
