using SkiaSharp;

namespace Content;

/// <summary>
/// A picture put together from what is drawn already: a cut from a place, figures and sprites before it, and words on a brush stroke.
/// <code>
/// img_event_banner_00001 size=512,130 place=field-market top=40 text=view_lanterns
///   figure akari at=420,250 height=240          // its feet
///   sprite item_jewel_icon at=300,60 size=80    // its middle
/// </code>
/// </summary>
public sealed class View(Node source, SourceTree sources)
{
    private const string Figures = "content/art/characters";

    private static readonly Dictionary<string, Place> Places =
        BattleGround.All.Select(ground => ground.Place).Concat(MenuPlaces.All).Append(TitlePlace.Place).Append(HomePlace.Place).ToDictionary(place => place.Name);

    public string Name => source.Word;

    /// <summary>Whether it carries words, and so differs between languages.</summary>
    public bool Speaks => source.Has("text");

    /// <summary>The same picture with the words of each language, or once without any.</summary>
    public IEnumerable<SKBitmap> Draw(IEnumerable<PictureWords> languages)
    {
        using SKBitmap ground = Empty(), things = Empty();
        using (var canvas = new SKCanvas(ground))
            if (source.Has("place")) DrawPlace(canvas, ground.Width, ground.Height);
        using (var canvas = new SKCanvas(things)) DrawThings(canvas);
        foreach (var words in languages)
        {
            var picture = Empty();
            using var canvas = new SKCanvas(picture);
            canvas.DrawBitmap(ground, 0, 0, SKSamplingOptions.Default);
            if (Speaks) DrawText(canvas, words[source.Text("text")], picture.Height);
            canvas.DrawBitmap(things, 0, 0, SKSamplingOptions.Default);
            if (source.Has("place") && !source.Has("bare")) DrawRim(canvas, picture.Width, picture.Height);
            yield return picture;
        }
    }

    private SKBitmap Empty()
    {
        var size = source.Numbers("size");
        return new SKBitmap((int)size[0], (int)size[1], SKColorType.Rgba8888, SKAlphaType.Premul);
    }

    private void DrawThings(SKCanvas canvas)
    {
        var pictograms = Pictograms.Read(sources);
        foreach (var thing in source.Children)
        {
            if (thing.Word == "figure") DrawFigure(canvas, thing);
            else if (thing.Word == "sprite") DrawSprite(canvas, thing, pictograms);
            else throw thing.Error($"{thing.Word} is neither figure nor sprite");
        }
    }

    private void DrawPlace(SKCanvas canvas, float width, float height)
    {
        if (!Places.TryGetValue(source.Text("place"), out var place)) throw source.Error("place",
            $"{source.Text("place")} is none of {string.Join(", ", Places.Keys)}");
        var whole = place.Whole;
        float columns = source.Number("columns", place.Width), left = (place.Width - columns) / 2, top = source.Number("top", 0);
        Scale(canvas, whole, new SKRect(left, top, left + columns, top + columns * height / width), new SKRect(0, 0, width, height));
    }

    private static void DrawText(SKCanvas canvas, string text, float height)
    {
        // Low banners carry their words across the whole height, high ones in a strip near the top.
        float size = MathF.Min(height * .25f, 44), width = Print.Width(text, size), middle = MathF.Min(height / 2, 74);
        Sweep.Draw(canvas, -40, middle - size * 1.2f, width + 200, size * 2.4f, text.Length, Tint.Ink, 4, width + 50);
        canvas.Text(text, 28 + width / 2, middle + size * .34f, size, Tint.Paper);
    }

    private void DrawFigure(SKCanvas canvas, Node figure)
    {
        string file = $"{Figures}/{figure.Values.FirstOrDefault()}.txt";
        if (!sources.Exists(file)) throw figure.Error($"there is no {file}");
        using var portrait = Portraits.Home(new FigureDescription(Node.Parse(file, sources.ReadText(file))));
        var (x, foot) = At(figure);
        float scale = figure.Number("height") / portrait.Height, width = portrait.Width * scale;
        canvas.Save();
        if (figure.Has("flip")) canvas.Scale(-1, 1, x, 0);
        Scale(canvas, portrait, new SKRect(0, 0, portrait.Width, portrait.Height),
            new SKRect(x - width / 2, foot - portrait.Height * scale, x + width / 2, foot));
        canvas.Restore();
    }

    private static void DrawSprite(SKCanvas canvas, Node sprite, Pictograms pictograms)
    {
        string name = sprite.Values.FirstOrDefault();
        var piece = SkinStep.Pieces(pictograms).Select(entry =>
            entry.Piece).Concat(Sparks.All(pictograms)).Concat(SummonParts.All(pictograms)).FirstOrDefault(piece => piece.Name == name)
            ?? throw sprite.Error($"there is no sprite {name}");
        var (x, y) = At(sprite);
        float scale = sprite.Number("size", piece.Width) / piece.Width;
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(sprite.Number("turn", 0));
        canvas.Scale(scale);
        canvas.Translate(-piece.Width / 2, -piece.Height / 2);
        piece.Paint(canvas, piece.Width, piece.Height);
        canvas.Restore();
    }

    private static void DrawRim(SKCanvas canvas, float width, float height)
    {
        canvas.Line(Cut.Card(2, 2, width - 4, height - 4, 10), Tint.Ink, 5);
        canvas.Line(Cut.Card(5, 5, width - 10, height - 10, 8), Tint.GoldLight, 2);
        using var whole = Drawing.Shape($"M-9 -9H{width + 9}V{height + 9}H-9Z");
        using var card = Drawing.Shape(Cut.Card(0, 0, width, height, 11));
        using var corners = whole.Op(card, SKPathOp.Difference);
        using var clear = new SKPaint { BlendMode = SKBlendMode.Clear, IsAntialias = true };
        canvas.DrawPath(corners, clear);
    }

    private static (float X, float Y) At(Node node)
    {
        var at = node.Numbers("at");
        return at.Length == 2 ? (at[0], at[1]) : throw node.Error("at", "at takes x,y");
    }

    private static void Scale(SKCanvas canvas, SKBitmap picture, SKRect from, SKRect to) =>
        canvas.DrawBitmap(picture, from, to, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
}
