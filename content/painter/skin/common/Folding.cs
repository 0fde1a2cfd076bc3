using SkiaSharp;

namespace Content;

/// <summary>The loading animation: a letter folds itself into a crane, beats its wings, and becomes a letter again.</summary>
public static class Folding
{
    private const int Size = 96;

    private static readonly SKColor Shadow = new(0xe6, 0xd3, 0xaa), Light = new(0xff, 0xfa, 0xec);

    /// <summary>How far up the wings are in each picture.</summary>
    private static readonly float[] Beats = [1, .62f, .05f, -.7f, -.3f, .45f];

    public static IEnumerable<Piece> All(Pictograms pictograms) => ((Action<SKCanvas>[])[Letter, Triangle, Diamond, .. Beats.Select(beat => (Action<SKCanvas>)(canvas => Crane(canvas, beat)))])
        .Select((draw, number) => new Piece($"loading_{number + 1}", Size, canvas => canvas.At(Size / 2, Size / 2, 1, () => draw(canvas))) { Air = 0 });

    private static void Letter(SKCanvas canvas)
    {
        canvas.Inked("M-38 -25L37 -27L38 25L-37 27Z", Light, 3);
        canvas.Fill("M-36 25L-2 -1L37 24Z", Shadow);
        canvas.Line("M-38 -25L-1 5L37 -27", Tint.Ink, 2.6f);
        canvas.Circle(-1, 4, 7, Tint.Vermilion);
    }

    private static void Triangle(SKCanvas canvas)
    {
        canvas.Inked("M-42 22L2 -28L41 20Z", Light, 3);
        canvas.Fill("M2 -26L39 19L4 20Z", Shadow);
        canvas.Circle(-8, 10, 5, Tint.Vermilion);
    }

    private static void Diamond(SKCanvas canvas)
    {
        canvas.Inked("M0 -40L22 2L0 38L-22 2Z", Light, 3);
        canvas.Fill("M1 -37L20 2L1 35Z", Shadow);
        canvas.Line("M-20 2L0 -8L20 2", Tint.Ink, 2);
    }

    private static void Crane(SKCanvas canvas, float beat)
    {
        canvas.Translate(-3, 12 - 6 * beat);
        canvas.Inked($"M2 0L20 {-40 * beat}L19 3Z", Shadow, 2.6f);
        canvas.Inked("M-7 3L-40 -12L-10 9Z", Light, 2.6f);
        canvas.Inked("M9 1L34 -20L45 -14L35 -13L18 7Z", Light, 2.6f);
        canvas.Fill("M34 -20L45 -14L35 -14Z", Tint.Vermilion);
        canvas.Inked($"M-10 5L-25 {-37 * beat}L15 1L3 15Z", Light, 2.6f);
        canvas.Fill($"M-9 5L-24 {-34 * beat}L-2 5L3 13Z", Shadow);
    }
}
