using SkiaSharp;

namespace Content;

/// <summary>A unit's card while it is drawn: the figure and the objects around it, cut out together, on a transparent background.</summary>
internal sealed class CardStage(SKCanvas canvas, FigureDescription description) : PaperStage(canvas)
{
    public const int Size = 1331;

    private static readonly Framing Usual = new(new SKPoint(665, 490), 2.6f, 0, Expression.Normal);

    public Ground Ground => description.Ground;

    public Actor Actor(float wind = 0, float grow = 1, SKPoint lens = default)
    {
        var (figure, framing) = description.Paint(FigureView.Card, LineWeight.Portrait, Usual);
        return new Actor(figure, framing, lens) { Wind = wind, Grow = grow };
    }

    /// <summary>Draws the figure with evening light on one edge.</summary>
    public void Stand(Actor actor, SKColor light, int rim = 0)
    {
        if (description.EvolvedTo > 0)
        {
            var head = actor.On(FigurePart.Head, 4, -70);
            float size = SKPoint.Distance(head, actor.On(FigurePart.Head, 4, 0)) / 70 * (description.EvolvedTo >= CastMember.Awakened ? 2.5f : 2.2f); // around what floats behind the head
            Wreath.Draw(Canvas, head, MathF.Min(size, head.Y / Wreath.Reach), description.EvolvedTo);
        }
        var cut = actor.Cut(Size, Size);
        if (rim > 0) cut.Rim(Canvas, Palette.Mix(light, Palette.White, .5f), rim);
        cut.Draw(Canvas).Shine(Canvas, light.Alpha(.8f), -6, -5);
    }

    /// <summary>Draws a piece of ground, as thick as card, for the figure to stand on.</summary>
    public void Island(SKColor top, float y = 1240, float half = 470)
    {
        string edge = $"{665 - half},{y} {665 - half * .55f},{y - 44} 665,{y - 56} {665 + half * .6f},{y - 40} {665 + half},{y + 4} {665 + half * .5f},{y + 44} 665,{y + 52} {665 - half * .6f},{y + 40}";
        Canvas.At(0, 26, 1, () => Cut(edge, Palette.Dark(top)));
        Cut(edge, top);
    }
}
