using Content;
using SkiaSharp;

namespace Tests.Contents;

public class FigureTests
{
    private static readonly SourceTree Sources = Repository.Sources;

    public static TheoryData<string> Keys => new(new Cast(Sources).Everybody.Select(member => member.Key));

    [Theory]
    [InlineData("body neck=0,-200\ncoat indigo\n  mark \"0,0 5,5\" purpel", 3, "purpel")]
    [InlineData("skirt indigo\n  lenght=40", 2, "lenght")]
    [InlineData("on nose\n  mark \"0,0 5,5 9,0\" ink", 1, "nose")]
    [InlineData("on torso\n  piece \"0,0 5,5 9\" ink", 2, "9 isn't a point")]
    [InlineData("wings indigo", 1, "wings")]
    [InlineData("body neck=0,-200\n  arm=38,36", 2, "4 numbers")]
    public void ErrorNamesItsLineAndReason(string source, int line, string reason) =>
        Mistakes.Expect("figure.txt", line, reason, () => new FigureDescription(Node.Parse("figure.txt", source)).Paint());

    /// <summary>Checks that each part's parent comes before it, and that the puppet at rest looks like the drawn figure.</summary>
    [Theory]
    [MemberData(nameof(Keys))]
    public void AssembledPuppetLooksLikeTheFigure(string key)
    {
        var forms = new Cast(Sources).Everybody.Single(member => member.Key == key).Looks(Sources).Select(look => look.Description.Paint()).ToList();
        var (parts, sheets) = PuppetSheet.Make(forms);
        foreach (var (form, sheet) in forms.Zip(sheets)) Compare(parts, form, sheet);
    }

    private static void Compare(FigureParts parts, Figure figure, SKBitmap sheet)
    {
        var joints = new Dictionary<FigurePart, SKPoint>();
        foreach (var part in parts.Parts)
            joints.Add(part.Part, part.Position + (part.Parent is { } parent ? joints[parent] : default));
        Assert.Single(parts.Parts, part => part.Parent == null && part.Part != FigurePart.Guise);

        var bounds = SKRectI.Ceiling(figure.Bounds(Expression.Normal), true);
        using var drawn = Picture(bounds, canvas => figure.Draw(canvas));
        using var sheetImage = SKImage.FromBitmap(sheet);
        using var assembled = Picture(bounds, canvas =>
        {
            var cells = parts.Parts.Where(part => part.Part != FigurePart.Guise).SelectMany(part => part.Cells.Select(cell => (part, cell)));
            foreach (var (part, cell) in cells.Where(pair => pair.cell.Expression == Expression.Normal).OrderBy(pair => pair.cell.Order))
            {
                var joint = joints[part.Part];
                float left = joint.X - (cell.Pivot.X + .5f) * cell.Area.Width, top = -joint.Y - (.5f - cell.Pivot.Y) * cell.Area.Height;
                var place = SKRect.Create(MathF.Round(left), MathF.Round(top), cell.Area.Width, cell.Area.Height);
                canvas.DrawImage(sheetImage, cell.Area, place, SKSamplingOptions.Default);
            }
        });
        Assert.InRange(ShareOfDifferentPixels(drawn, assembled), 0, .001);
    }

    private static SKBitmap Picture(SKRectI bounds, Action<SKCanvas> draw)
    {
        var bitmap = new SKBitmap(new SKImageInfo(bounds.Width, bounds.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(-bounds.Left, -bounds.Top);
        draw(canvas);
        return bitmap;
    }

    /// <summary>Returns the share of clearly different pixels. Antialiased edges may differ slightly.</summary>
    private static double ShareOfDifferentPixels(SKBitmap a, SKBitmap b)
    {
        var first = a.GetPixelSpan();
        var second = b.GetPixelSpan();
        int different = 0;
        for (int i = 0; i < first.Length; i++)
            if (Math.Abs(first[i] - second[i]) > 16) different++;
        return different / (double)first.Length;
    }
}
