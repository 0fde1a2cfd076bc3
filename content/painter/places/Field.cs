using SkiaSharp;

namespace Content;

/// <summary>
/// A battle field: a square picture whose middle 750 columns fill the screen's width; it is painted a quarter larger than it is
/// described, because the camera comes that much closer.
/// </summary>
public static class Field
{
    public const int Size = 1050;
    private const float Closest = 1.25f;

    public static Place Make(string name, params Layer[] layers) => new("field-" + name, (int)(Size * Closest), (int)(Size * Closest), 0,
        layers.Select(layer => new Layer(layer.Name, canvas => canvas.At(0, 0, Closest, () => layer.Paint(canvas)))).ToArray());

    /// <summary>Something that stands on the ground, with its shadow.</summary>
    public static void Stand(SKCanvas canvas, float along, float depth, float size, Action<float, float, float> draw, float shadow = 34)
    {
        var foot = PaperGround.At(along, depth);
        size *= PaperGround.SizeAt(depth);
        if (shadow > 0) Props.Shadow(canvas, foot.X + 7 * size, foot.Y, shadow * size);
        draw(foot.X, foot.Y, size);
    }

    /// <summary>Points on the ground within a region, evenly enough.</summary>
    public static IEnumerable<SKPoint> Scatter(int count, int seed, float left, float far, float right, float near)
    {
        var random = new Random(seed);
        return Enumerable.Range(0, count).Select(_ => PaperGround.At(left + (right - left) * random.NextSingle(), far + (near - far) * random.NextSingle())).ToArray();
    }

    /// <summary>The far mountains of every field stand at the same height, just above the ground's edge.</summary>
    public static void Horizon(SKCanvas canvas, int seed, SKColor far, SKColor near, SKColor haze, SKColor ink) => canvas.At(60, 0, 1.25f, () =>
    {
        Scenery.Mountains(canvas, Scenery.Ridge(112, 76, seed, 5), 170, far, haze.Alpha(0), ink, seed);
        var ridge = Scenery.Ridge(126, 46, seed + 3, 4);
        Plants.Treeline(canvas, ridge, 10, near, seed, .6f);
        Scenery.Mountains(canvas, ridge, 190, near, haze.Alpha(0));
        Scenery.Skyline(canvas, ridge, ink.Alpha(.8f), 2.2f, seed);
        Scenery.Mist(canvas, 84, 110, haze);
    });
}
