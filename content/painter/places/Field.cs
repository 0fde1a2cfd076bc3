using SkiaSharp;

namespace Content;

/// <summary>
/// A battle field. What is described is a square whose middle 750 columns fill the screen's width, from its upper edge on. Around it the
/// picture goes on by an eighth to each side, where the camera may come; and it is painted a quarter larger, because it also comes closer.
/// </summary>
public static class Field
{
    public const int Size = 1050;
    private const float Closest = 1.25f, Whole = Size * 1.25f, Left = (Whole - Size) / 2, Above = 166.75f;

    public static Place Make(string name, params Layer[] layers) => new("field-" + name, (int)(Whole * Closest), (int)(Whole * Closest), 0,
        layers.Select(layer => new Layer(layer.Name, canvas => canvas.At(Left * Closest, Above * Closest, Closest, () => layer.Paint(canvas)))).ToArray());

    /// <summary>The air behind everything; its first and last colour go on beyond what is described.</summary>
    public static void Sky(SKCanvas canvas, params (float At, SKColor Colour)[] stops)
    {
        using var light = Scenery.Gradient(0, Size, stops);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawPaint(paint);
    }

    /// <summary>Things of one kind that stand on the ground, each with its shadow. They are given from far to near.</summary>
    public static void Stand(SKCanvas canvas, float shadow, Action<float, float, float> draw,
        params (float Along, float Depth, float Size)[] places)
    {
        foreach (var place in places)
        {
            var foot = PaperGround.At(place.Along, place.Depth);
            float size = place.Size * PaperGround.SizeAt(place.Depth);
            Props.Shadow(canvas, foot.X + 7 * size, foot.Y, shadow * size);
            draw(foot.X, foot.Y, size);
        }
    }

    /// <summary>Flat patches of another colour on the ground.</summary>
    public static void Patches(SKCanvas canvas, SKColor colour, float rough,
        params (float Along, float Depth, float Width, float Height)[] patches)
    {
        for (int i = 0; i < patches.Length; i++)
        {
            using var patch = PaperGround.Patch(patches[i].Along, patches[i].Depth, patches[i].Width, patches[i].Height, i + 1, rough);
            canvas.Fill(patch, colour);
        }
    }

    /// <summary>Points on the ground within a region, evenly enough.</summary>
    public static IEnumerable<SKPoint> Scatter(int count, int seed, float left, float far, float right, float near)
    {
        var random = new Random(seed);
        return Enumerable.Range(0, count).Select(_ =>
            PaperGround.At(left + (right - left) * random.NextSingle(), far + (near - far) * random.NextSingle())).ToArray();
    }

    /// <summary>The far mountains of every field stand at the same height, just above the ground's edge.</summary>
    public static void Horizon(SKCanvas canvas, int seed, SKColor far, SKColor near, SKColor haze, SKColor ink) =>
        canvas.At(60, 0, 1.25f, () =>
    {
        canvas.Scale(1.2f, 1, 372, 0); // from side to side of the whole picture
        Scenery.Mountains(canvas, Scenery.Ridge(112, 76, seed, 5), 170, far, haze.Alpha(0), ink, seed);
        var ridge = Scenery.Ridge(126, 46, seed + 3, 4);
        Plants.Treeline(canvas, ridge, 10, near, seed, .6f);
        Scenery.Mountains(canvas, ridge, 190, near, haze.Alpha(0));
        Scenery.Skyline(canvas, ridge, ink.Alpha(.8f), 2.2f, seed);
        Scenery.Mist(canvas, 84, 110, haze);
    });
}
