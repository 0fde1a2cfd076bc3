using SkiaSharp;

namespace Content;

/// <summary>
/// A picture that is composed of existing drawings: a part of a place or a calm sky, with figures, sprites and a title in front.
/// <code>
/// img_story_banner_2 size=690,210 place=field-road columns=760 top=228
///   figure dota at=505,316 height=285 pose=card  // the position of its feet; the pose is that of another picture
///   figure ren offers at=200,300 size=.7         // the same in a pose of stories: see StoryFigure
///   sprite item_jewel_icon at=300,60 size=80     // the position of its middle
/// img_event_banner_00001 size=512,130 sky=night text=view_lanterns
///   figure akari at=430,70 size=.6               // the position of its head; the pose is that of its cut-in
/// </code>
/// </summary>
public sealed class View(Node source, SourceTree sources)
{
    private const string Figures = "content/art/characters";

    private static readonly Dictionary<string, Place> Places =
        BattleGround.All.Select(ground => ground.Place).Concat(Backdrop.All).ToDictionary(place => place.Name);

    public string Name => source.Word;

    /// <summary>Whether the picture contains words, and therefore differs between languages.</summary>
    public bool Speaks => source.Has("text");

    /// <summary>Returns the picture once for each language.</summary>
    public IEnumerable<SKBitmap> Draw(IEnumerable<PictureWords> languages)
    {
        using SKBitmap ground = Empty(), things = Empty();
        using (var canvas = new SKCanvas(ground))
        {
            if (source.Has("place")) DrawPlace(canvas, source, ground.Width, ground.Height);
            else if (source.Has("sky")) BannerSky.Of(source).Draw(canvas, ground.Width, ground.Height, Light(ground));
        }
        using (var canvas = new SKCanvas(things)) DrawThings(canvas);
        foreach (var words in languages)
        {
            var picture = Empty();
            using var canvas = new SKCanvas(picture);
            canvas.DrawBitmap(ground, 0, 0, SKSamplingOptions.Default);
            if (Speaks) DrawText(canvas, words, picture);
            canvas.DrawBitmap(things, 0, 0, SKSamplingOptions.Default);
            if ((source.Has("place") || source.Has("sky")) && !source.Has("bare")) DrawRim(canvas, picture.Width, picture.Height);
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

    /// <summary>Draws the part of a place that a line asks for, scaled to the size of the picture.</summary>
    internal static void DrawPlace(SKCanvas canvas, Node source, float width, float height)
    {
        var whole = FindPlace(source).Whole;
        Scale(canvas, whole, PartOf(source, whole.Width, whole.Height, width, height), new SKRect(0, 0, width, height));
    }

    internal static Place FindPlace(Node source) => Places.TryGetValue(source.Text("place"), out var place) ? place
        : throw source.Error("place", $"{source.Text("place")} is none of {string.Join(", ", Places.Keys)}");

    /// <summary>Returns the part of the whole place that a line asks for.</summary>
    internal static SKRect PartOf(Node source, int wholeWidth, int wholeHeight, float width, float height)
    {
        var place = FindPlace(source);
        float columns = source.Number("columns", place.Width), rows = columns * height / width;
        float left = (wholeWidth - columns) / 2 + source.Number("aside", 0), top = source.Number("top", 0) + place.Above;
        if (top + rows > wholeHeight) throw source.Error("top", $"{place.Name} isn't high enough: reduce top by {top + rows - wholeHeight:0}");
        return new SKRect(left, top, left + columns, top + rows);
    }

    /// <summary>The light is behind the first object.</summary>
    private SKPoint Light(SKBitmap ground)
    {
        if (source.Children.Count == 0) return new SKPoint(ground.Width * .75f, ground.Height / 2f);
        var (x, y) = At(source.Children[0]);
        return new SKPoint(x, y);
    }

    private void DrawText(SKCanvas canvas, PictureWords words, SKBitmap picture)
    {
        // In a high picture, the title and the first object are in the upper part.
        float height = source.Number("lower", picture.Height), edge = height * .14f, right = source.Number("room", picture.Width * .55f);
        float covered = source.Number("covered", edge); // the height that is covered at the upper and lower edge of its row
        BrushTitle.Draw(canvas, words, words[source.Text("text")], new SKRect(edge + 8, covered, right, height - covered), BannerSky.Of(source).Letters);
    }

    private void DrawFigure(SKCanvas canvas, Node figure)
    {
        string file = $"{Figures}/{figure.Values.FirstOrDefault()}.txt";
        if (!sources.Exists(file)) throw figure.Error($"there is no {file}");
        if (figure.Values.Count > 1)
        {
            var (posed, stand) = new StoryFigure(figure, sources).Draw();
            var (left, low) = At(figure);
            canvas.DrawBitmap(posed, left - stand.X, low - stand.Y, SKSamplingOptions.Default);
            posed.Dispose();
            return;
        }
        if (figure.Has("size"))
        {
            DrawActor(canvas, figure, new FigureDescription(Node.Parse(file, sources.ReadText(file))));
            return;
        }
        using var portrait = Portraits.Whole(new FigureDescription(Node.Parse(file, sources.ReadText(file))),
            figure.Has("pose") ? figure.Choice<FigureView>("pose") : FigureView.Home, figure.Has("face") ? figure.Choice<Expression>("face") : Expression.Normal);
        var (x, foot) = At(figure);
        float scale = figure.Number("height") / portrait.Height, width = portrait.Width * scale;
        if (figure.Has("stands")) DrawShadow(canvas, x, foot - .016f * portrait.Height * scale, width * .26f);
        canvas.Save();
        if (figure.Has("flip")) canvas.Scale(-1, 1, x, 0);
        Scale(canvas, portrait, new SKRect(0, 0, portrait.Width, portrait.Height),
            new SKRect(x - width / 2, foot - portrait.Height * scale, x + width / 2, foot));
        canvas.Restore();
    }

    private static void DrawShadow(SKCanvas canvas, float x, float y, float width)
    {
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, width * .05f);
        using var paint = new SKPaint { Color = new SKColor(0x34, 0x24, 0x44, 0x78), MaskFilter = soft, IsAntialias = true };
        canvas.DrawOval(x + width * .08f, y, width, width * .24f, paint);
    }

    private void DrawActor(SKCanvas canvas, Node figure, FigureDescription description)
    {
        var (x, y) = At(figure);
        var (actor, framing) = description.Paint(FigureView.CutIn, LineWeight.Portrait, new Framing(default, 1, 0, Expression.Shout));
        var size = source.Numbers("size");
        new Actor(actor, framing with { Head = new SKPoint(x, y), Size = figure.Number("size"), Turn = figure.Number("turn", 2) })
            .Cut((int)size[0], (int)size[1]).Rim(canvas, Palette.White, size[1] > 200 ? 3 : 2).Draw(canvas);
    }

    private static void DrawSprite(SKCanvas canvas, Node sprite, Pictograms pictograms)
    {
        var piece = FindPiece(sprite, pictograms);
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

    /// <summary>Returns a picture by its name. It may belong to the interface, to effects, to secret arts or to the ground of battles.</summary>
    internal static Piece FindPiece(Node sprite, Pictograms pictograms)
    {
        string name = sprite.Values.FirstOrDefault();
        return SkinStep.Pieces(pictograms).Select(entry =>
            entry.Piece).Concat(Sparks.All(pictograms)).Concat(SummonParts.All(pictograms)).Concat(ArtThings.All())
            .Concat(RangeTextures.All().Select(AsPiece)).FirstOrDefault(piece => piece.Name == name)
            ?? throw sprite.Error($"there is no sprite {name}");
    }

    private static Piece AsPiece((string Name, SKBitmap Picture) drawn) => new(drawn.Name, drawn.Picture.Width, drawn.Picture.Height, (canvas, width, height) =>
    {
        var whole = new SKRect(0, 0, width, height);
        Scale(canvas, drawn.Picture, whole, whole);
    });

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
