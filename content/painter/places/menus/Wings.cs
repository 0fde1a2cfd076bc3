using SkiaSharp;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>
/// The theatre's curtain, which is shown beside the page in windows that are wider than any page. Its left edge touches the page, and the other side is
/// mirrored.
/// </summary>
public static class Wings
{
    public const int Width = 560, Height = 1334;

    private const int Fold = 70, Post = 34;

    public static SKBitmap Draw()
    {
        using var picture = new PaperTheatre(new(0, 0, Width, Height), Hour.Night);
        picture.Draw(canvas => canvas.Fill(Box(0, 0, Width, Height), Rgb(0x18223e)));
        // The farthest fold is drawn first, since each one hangs over the edge of the next.
        for (int fold = (Width - Post) / Fold; fold >= 0; fold--)
        {
            float x = Post + fold * Fold;
            picture.Cut(canvas =>
            {
                canvas.Fill(Along((x - 10, -20), (x - 12, 420), (x - 6, 900), (x - 14, Height + 20)).Concat(Along((x + Fold, Height + 20), (x + Fold + 5, 800), (x + Fold - 4, 300), (x + Fold, -20))).ToArray(),
                    0, Height, (0, Rgb(fold % 2 == 0 ? 0x24345cu : 0x1f2d52)), (1, Rgb(fold % 2 == 0 ? 0x1d2a4cu : 0x192443)));
            }, Paper.Far with { Rim = 0, Lift = 9, Shade = .8f, Seed = fold });
        }
        picture.Draw(canvas =>
        {
            // Waves that are woven into the hem.
            for (int row = 0; row < 5; row++)
                for (int k = -1; k < 10; k++)
                    for (int ring = 0; ring < 3; ring++)
                    {
                        float x = Post + (k + row % 2 * .5f) * 60, y = 1120 + row * 44, r = 30 - ring * 9;
                        canvas.Line([.. Enumerable.Range(0, 13).Select(t => new SKPoint(x + 30 - r * MathF.Cos(t * MathF.PI / 12), y - r * MathF.Sin(t * MathF.PI / 12)))], Gold.Alpha(.2f), 2.2f);
                    }
        });
        foreach (var (x, y, size) in new[] { (168f, 250f, .9f), (360, 420, .64f), (250, 640, .5f) })
            picture.Cut(canvas => Crane(canvas, x, y, size), Paper.Thing with { Lift = 9, Shade = .7f, Bevel = 0 });
        picture.Shade(.45f, canvas => canvas.Fill(Box(0, 0, Width, Height), Ink), 0, Rgb(0x8088c0));
        picture.Cut(canvas =>
        {
            canvas.Fill(Box(-10, -20, Post + 10, Height + 40), Rgb(0x3a2a30));
            canvas.Fill(Box(8, -20, 8, Height + 40), Rgb(0x5a3e3c));
            canvas.Fill(Box(Post - 5, -20, 3, Height + 40), Gold);
        }, Paper.Ground with { Rim = 0, Ink = 0, Lift = 14 });
        picture.Finish(1.05f, 1.02f);
        return picture.ToBitmap();
    }
}
