using SkiaSharp;

namespace Content;

/// <summary>A figure in the pose and position that a picture needs, ready to be cut out.</summary>
internal sealed class Actor
{
    /// <summary>The parts that point towards the viewer. They are enlarged from the elbow on, which is the joint of the first one.</summary>
    private static readonly FigurePart[] WeaponArm = [FigurePart.FarLowerArm, FigurePart.FarHand, FigurePart.FarWeapon];

    private readonly Figure figure;
    private readonly Expression face;
    private readonly SKMatrix place;

    /// <summary>The angle in degrees by which hair and tails swing back.</summary>
    public float Wind { get; init; }

    /// <summary>The scale of the weapon, which is closer to the viewer.</summary>
    public float Grow { get; init; } = 1;

    /// <param name="lens">The figure is enlarged in this direction, as if seen through a lens from close by.</param>
    public Actor(Figure figure, Framing framing, SKPoint lens = default)
    {
        this.figure = figure;
        face = framing.Expression;
        var head = figure.Skeleton.Frame(FigurePart.Head).MapPoint(4, -70);
        var bent = SKMatrix.Identity;
        (bent.Persp0, bent.Persp1) = (-lens.X / 1e5f, -lens.Y / 1e5f);
        place = SKMatrix.CreateTranslation(framing.Head.X, framing.Head.Y).PreConcat(bent)
            .PreConcat(Frames.At(0, 0, framing.Turn, framing.Size)).PreConcat(SKMatrix.CreateTranslation(-head.X, -head.Y));
    }

    /// <summary>Returns the position of a part's point in the picture.</summary>
    public SKPoint On(FigurePart part, float x = 0, float y = 0) => place.MapPoint(figure.Skeleton.Frame(part).MapPoint(x, y));

    public Cutout Cut(int width, int height) => new(Shoot(width, height, true), Shoot(width, height, false));

    private SKImage Shoot(int width, int height, bool ink)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var canvas = surface.Canvas;
        canvas.Concat(place);
        DrawParts(part => !WeaponArm.Contains(part));
        var elbow = figure.Skeleton.Joint(WeaponArm[0]);
        canvas.Scale(Grow, Grow, elbow.X, elbow.Y);
        DrawParts(WeaponArm.Contains);
        return surface.Snapshot();

        void DrawParts(Func<FigurePart, bool> isWanted)
        {
            var layers = figure.Layers(face).Where(layer => isWanted(layer.Part)).ToList();
            if (ink) foreach (var (part, layer) in layers) Loosely(part, layer.DrawInk);
            foreach (var (part, layer) in layers) Loosely(part, layer.DrawPaint);
        }

        void Loosely(FigurePart part, Action<SKCanvas> draw)
        {
            canvas.Save();
            var joint = figure.Skeleton.Joint(part);
            if (part is FigurePart.HairBack or FigurePart.Tail) canvas.RotateDegrees(Wind, joint.X, joint.Y - 40);
            draw(canvas);
            canvas.Restore();
        }
    }
}
