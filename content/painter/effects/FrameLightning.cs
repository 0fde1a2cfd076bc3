using SkiaSharp;

namespace Content;

/// <summary>The lightning along the frames of the rarest units: three flashes in each of three colours.</summary>
public static class FrameLightning
{
    private const int Size = 160, Frame = 126, Flashes = 3;

    private static readonly SKColor[] Colours = [Tint.GoldLight, new(0x9c, 0xe8, 0xf4), new(0xff, 0x9a, 0x7a)];

    public static IEnumerable<(string Name, SKBitmap Picture)> All()
    {
        for (int kind = 0; kind < Colours.Length; kind++)
            for (int flash = 0; flash < Flashes; flash++)
                yield return ($"frame_lightning_{kind}_{flash}", Draw(Colours[kind], flash));
    }

    /// <summary>Each flash covers its own part of the frame, and a small part on the opposite side.</summary>
    private static SKBitmap Draw(SKColor colour, int flash) => RangeTextures.Picture(Size, Size, canvas =>
    {
        var random = new Random(7 + flash);
        foreach (var (start, length) in new[] { (flash / 3f + .04f, .3f), (flash / 3f + .58f, .14f) })
        {
            string way = string.Join('L', Enumerable.Range(0, (int)(length * 40) + 1).Select(step => Point(start + step / 40f, random)));
            foreach (var (width, light) in new[] { (11f, colour.Alpha(.28f)), (5, colour.Alpha(.8f)), (2, SKColors.White) }) canvas.Line($"M{way}", light, width);
        }
    });

    private static string Point(float part, Random random)
    {
        float along = part % 1 * 4, side = along % 1 * Frame, beside = random.NextSingle() * 14 - 6, low = (Size - Frame) / 2f, high = low + Frame;
        var (x, y) = (int)along switch { 0 => (low + side, low - beside), 1 => (high + beside, low + side), 2 => (high - side, high + beside), _ => (low - beside, high - side) };
        return FormattableString.Invariant($"{x:0.0} {y:0.0}");
    }
}
