using SkiaSharp;

namespace Content;

/// <summary>A figure or thing in a scene.</summary>
/// <param name="Name">The name of its object in the story's layout.</param>
internal sealed record StoryItem(string Name, Node Line)
{
    public bool IsFigure => Line.Word == "figure";

    public SKPoint At { get; } = Line.Numbers("at") is [var x, var y] ? new(x, y) : throw Line.Error("at", "at takes x,y");

    /// <summary>Items that are further down are drawn in front.</summary>
    public int Depth => (int)Line.Number("depth", At.Y);

    /// <summary>Returns the colour of the light on this item. Things that glow have a light of their own.</summary>
    public SKColor LightIn(StoryScene scene) => StoryScene.ReadLight(Line) ?? scene.Light;

    public StoryCutout Draw(SourceTree sources)
    {
        if (IsFigure) return new StoryFigure(Line, sources).Draw();
        const int room = 1400;
        using var whole = new SKBitmap(new SKImageInfo(room, room, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(whole))
        {
            canvas.Translate(room / 2, room / 2);
            StoryThings.Draw(canvas, Line, Pictograms.Read(sources));
        }
        return StoryFigure.Crop(whole, new SKPoint(room / 2, room / 2));
    }
}

/// <summary>
/// A scene of a story: a part of a place with cut-outs in front. It measures 1000 by 1334, and a phone shows the middle 750. The frame covers everything above
/// 70, and the words everything below 1060. Without a place, the screen behind the story stays visible.
/// </summary>
internal sealed class StoryScene
{
    public const int Width = 1000, Height = 1334;

    public StoryScene(Node source, int number)
    {
        Source = source;
        Name = $"scene{number}";
        Items = source.Children.Where(line => line.Word is "figure" or "thing").Select((line, i) => new StoryItem($"{line.Values.FirstOrDefault()}_{number}{i + 1}", line)).ToList();
    }

    public Node Source { get; }
    public string Name { get; }
    public IReadOnlyList<StoryItem> Items { get; }

    public bool HasPlace => Source.Has("place");

    public static IReadOnlyList<StoryScene> Read(Node story) => story.Children.Where(line => line.Word == "scene").Select((line, i) => new StoryScene(line, i + 1)).ToList();

    /// <summary>The colour that the whole scene is multiplied with.</summary>
    public SKColor Light => ReadLight(Source) ?? SKColors.White;

    internal static SKColor? ReadLight(Node line) =>
        !line.Has("light") ? null : Palette.TryFind(line.Text("light"), out var colour) ? colour : throw line.Error("light", "light is a colour");

    /// <summary>Draws the scene with all of its items, so that authors can check it.</summary>
    public SKBitmap Compose(SourceTree sources)
    {
        var picture = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        if (HasPlace) View.DrawPlace(canvas, Source, Width, Height);
        if (HasPlace) canvas.DrawColor(Light, SKBlendMode.Multiply);
        foreach (var item in Items.OrderBy(item => item.Depth))
        {
            using var light = SKColorFilter.CreateBlendMode(item.LightIn(this), SKBlendMode.Modulate);
            using var paint = new SKPaint { ColorFilter = light };
            var (cutout, foot) = item.Draw(sources);
            canvas.DrawBitmap(cutout, item.At.X - foot.X, item.At.Y - foot.Y, SKSamplingOptions.Default, paint);
            cutout.Dispose();
        }
        return picture;
    }
}
