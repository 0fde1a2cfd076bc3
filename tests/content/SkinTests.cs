using Content;
using SkiaSharp;

namespace Tests.Contents;

public class SkinTests
{
    private static readonly SourceTree Sources = Repository.Sources;

    /// <summary>A piece that is stretched by its border must look like one drawn at that size.</summary>
    [Fact]
    public void StretchedPieceLooksLikeOneDrawnAtThatSize()
    {
        foreach (var (_, piece) in SkinStep.Pieces(Pictograms.Read(Sources)).Where(entry => entry.Piece.Border != default))
        {
            using var small = piece.Draw();
            var border = piece.FullBorder;
            Assert.True(border.left + border.right < small.Width && border.top + border.bottom < small.Height, $"{piece.Name}: its border leaves no middle");

            float width = border.left + border.right == 0 ? piece.Width : piece.Width + 96,
                height = border.top + border.bottom == 0 ? piece.Height : piece.Height + 60;
            using var painted = piece.Draw(width, height);
            using var stretched = Stretch(small, border, painted.Width, painted.Height);
            Assert.True(Difference(painted, stretched) < .004, $"{piece.Name} differs by {Difference(painted, stretched):0.0000}");
        }
    }

    private static SKBitmap Stretch(SKBitmap picture, SpriteBorder border, int width, int height)
    {
        var result = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(result);
        canvas.DrawBitmapNinePatch(picture, new SKRectI(border.left, border.top, picture.Width - border.right,
            picture.Height - border.bottom), new SKRect(0, 0, width, height));
        return result;
    }

    /// <summary>The mean difference of a channel, from 0 to 1.</summary>
    private static double Difference(SKBitmap a, SKBitmap b)
    {
        ReadOnlySpan<byte> first = a.GetPixelSpan(), second = b.GetPixelSpan();
        long sum = 0;
        for (int i = 0; i < first.Length; i++) sum += Math.Abs(first[i] - second[i]);
        return sum / 255.0 / first.Length;
    }
}
