using SkiaSharp;

namespace Content;

/// <summary>The pictures of a figure that the game shows on their own.</summary>
public static class Portraits
{
    /// <summary>The whole figure on a transparent background, with its feet at the lower edge.</summary>
    public static SKBitmap Home(FigureDescription description) => Whole(description, FigureView.Home, Expression.Normal);

    /// <summary>The same for a battle that was won.</summary>
    public static SKBitmap Victory(FigureDescription description) => Whole(description, FigureView.Victory, Expression.Shout);

    /// <summary>The whole figure in the pose of another picture.</summary>
    public static SKBitmap Whole(FigureDescription description, FigureView view, Expression face)
    {
        const int width = 750, height = 1000, margin = 14;
        var usual = new Framing(default, 2.15f, 0, face);
        var (figure, framing) = description.Paint(view, LineWeight.Figure, usual);
        var bounds = figure.Bounds(framing.Expression);
        float size = MathF.Min(framing.Size, MathF.Min((width - 2 * margin) / bounds.Width, (height - 2 * margin) / bounds.Height));
        return Draw(width, height, canvas =>
        {
            canvas.Translate(width / 2f - bounds.MidX * size, height - margin - bounds.Bottom * size);
            canvas.Scale(size);
            figure.Draw(canvas, framing.Expression);
        });
    }

    /// <summary>Head and shoulders for an icon of 128 by 128.</summary>
    public static (Figure Figure, Framing Framing) Bust(FigureDescription description) =>
        description.Paint(FigureView.Icon, LineWeight.Portrait, new Framing(new SKPoint(64, 72), .52f, 0, Expression.Normal));

    public static SKBitmap Icon(FigureDescription description)
    {
        const int size = 128;
        var (figure, framing) = Bust(description);
        return Draw(size, size, canvas =>
        {
            description.Ground.DrawIcon(canvas, size);
            DrawFramed(canvas, figure, framing);
        });
    }

    /// <summary>A closer view of the icon, for the round window of a unit's gauge.</summary>
    public static SKBitmap Thumbnail(FigureDescription description)
    {
        const int size = 128;
        var (figure, framing) = Bust(description);
        return Draw(size, size, canvas =>
        {
            description.Ground.DrawIcon(canvas, size);
            canvas.Translate(64, 64);
            canvas.Scale(1.12f);
            canvas.Translate(-framing.Head.X, -framing.Head.Y + 4);
            DrawFramed(canvas, figure, framing);
        });
    }

    /// <summary>Only the paper behind the figure, for places where its card moves past.</summary>
    public static SKBitmap Backdrop(FigureDescription description) => Draw(750, 492, canvas =>
    {
        const float cardWidth = 1331;
        canvas.Scale(750 / cardWidth);
        canvas.Translate(0, -210);
        description.Ground.DrawCard(canvas);
    });

    public static SKBitmap CutIn(FigureDescription description) =>
        description.Strip is { } strip ? Break(description, strip, 1) : CutIn(description, description.Ground, framing => framing);

    /// <summary>The cut-in of a secret art, closer and on gold.</summary>
    public static SKBitmap RareCutIn(FigureDescription description) =>
        description.Strip is { } strip ? Break(description, strip.Golden, 1.06f) : CutIn(description, description.Ground with { Main = Palette.Gold, Accent = Palette.White, Brush = Palette.Mix(Palette.Vermilion, Palette.Ink, .3f) },
            framing => framing with { Head = new SKPoint(framing.Head.X + 60, framing.Head.Y + 14), Size = framing.Size * 1.16f });

    /// <summary>The cut-in of the strongest techniques, on a dark background.</summary>
    public static SKBitmap LimitedCutIn(FigureDescription description) =>
        description.Strip is { } strip ? Break(description, strip.Dark, 1.12f) : CutIn(description, description.Ground with { Main = Palette.Mix(Palette.Ink, Palette.Plum, .35f), Accent = Palette.Gold, Brush = Palette.Vermilion },
            framing => framing with { Head = new SKPoint(framing.Head.X - 74, framing.Head.Y + 24), Size = framing.Size * 1.28f, Turn = framing.Turn + 6 });

    private static SKBitmap Break(FigureDescription description, Strip strip, float nearer)
    {
        var (figure, framing) = description.Paint(FigureView.CutIn, LineWeight.Portrait, new Framing(new SKPoint(550, 228), 2.2f, 3, Expression.Shout));
        return strip.Draw(figure, framing with { Size = framing.Size * nearer });
    }

    private static SKBitmap CutIn(FigureDescription description, Ground ground, Func<Framing, Framing> change)
    {
        const int width = 1334, height = 500;
        var usual = new Framing(new SKPoint(740, 236), 2.7f, -4, Expression.Shout);
        var (figure, framing) = description.Paint(FigureView.CutIn, LineWeight.Portrait, usual);
        return Draw(width, height, canvas =>
        {
            ground.DrawCutIn(canvas, width, height);
            DrawFramed(canvas, figure, change(framing), 6);
        });
    }

    /// <summary>The cut-out figure, which leans over a brush stroke. Partners in a chain are shown one below the other.</summary>
    public static SKBitmap Chain(FigureDescription description)
    {
        const int size = 500;
        var (figure, framing) = description.Paint(FigureView.CutIn, LineWeight.Portrait, new Framing(default, 1, 0, Expression.Shout));
        return Draw(size, size, canvas =>
        {
            // The body ends at the lower edge of the stroke.
            using var above = new InkBrush { Rough = .012f, Step = 8 }.Stroke(7, (-80, 214, 480), (250, 196, 480), (580, 172, 480));
            canvas.Within(above, () => new Actor(figure, framing with { Head = new SKPoint(206, 206), Size = 1.22f, Turn = 8 }) { Grow = description.Strip?.Grow ?? 1 }
                .Cut(size, size).Rim(canvas, Palette.White, 5).Draw(canvas));
        });
    }

    /// <summary>Draws the figure with the centre of its head where the framing says. With a lift, it casts a shadow on the paper behind.</summary>
    public static void DrawFramed(SKCanvas canvas, Figure figure, Framing framing, float lift = 0)
    {
        var head = figure.Skeleton.Frame(FigurePart.Head).MapPoint(4, -70);
        canvas.Translate(framing.Head.X, framing.Head.Y);
        canvas.RotateDegrees(framing.Turn);
        canvas.Scale(framing.Size);
        canvas.Translate(-head.X, -head.Y);
        if (lift > 0)
        {
            using var shade = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(Palette.Ink.WithAlpha(70), SKBlendMode.SrcIn) };
            canvas.Save();
            canvas.Translate(lift * .7f, lift);
            canvas.SaveLayer(shade);
            figure.DrawInk(canvas, framing.Expression);
            canvas.Restore();
            canvas.Restore();
        }
        figure.Draw(canvas, framing.Expression);
    }

    private static SKBitmap Draw(int width, int height, Action<SKCanvas> draw)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        draw(canvas);
        return bitmap;
    }
}
