using SkiaSharp;

namespace Content;

/// <summary>A picture for a story that is placed on a scene, and the position of its foot in the picture.</summary>
internal sealed record StoryCutout(SKBitmap Picture, SKPoint Foot);

/// <summary>
/// A figure in a story, in the pose for the moment. It has no weapon unless it is armed, and anything that it holds instead moves with it.
/// <code>
/// figure ren offers at=300,900 size=1.4 face=shout tilt=6   // a pose of poses.txt, and the differences from it
///   mouth small                                             // changes a part of the face
///   holds letter at=8,-4 size=70 turn=-12                   // relative to the far hand; or hand=near
/// </code>
/// </summary>
internal sealed class StoryFigure(Node line, SourceTree sources)
{
    public const string Poses = "content/stories/poses.txt";

    private const string Figures = "content/art/characters";
    private const int Room = 1500, Ground = 1250;

    /// <summary>The settings that belong to the scene and not to the figure.</summary>
    private static readonly string[] Ours = ["at", "size", "flip", "armed", "from", "light", "depth", "flies"];

    private static readonly FigurePart[] Weapons = [FigurePart.FarWeapon, FigurePart.NearWeapon];

    public StoryCutout Draw()
    {
        string file = $"{Figures}/{line.Values[0]}.txt";
        if (!sources.Exists(file)) throw line.Error($"there is no {file}");
        var (figure, framing) = new FigureDescription(Node.Parse(file, sources.ReadText(file)))
            .Paint(Settings(), LineWeight.Figure, new Framing(default, 1, 0, Expression.Normal));
        float size = line.Number("size", 1);
        using var room = new SKBitmap(new SKImageInfo(Room, Room, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(room))
        {
            canvas.Translate(Room / 2f, Ground);
            canvas.Scale(line.Has("flip") ? -size : size, size);
            if (!line.Has("flies")) Shade(canvas, figure.Skeleton.Pose);
            var pictograms = Pictograms.Read(sources);
            Hold(canvas, figure, pictograms, behind: true);
            figure.Draw(canvas, framing.Expression);
            Hold(canvas, figure, pictograms, behind: false);
        }
        return Crop(room, new SKPoint(Room / 2f, Ground));
    }

    /// <summary>Returns the settings of the pose, replaced by those of the line where it has them.</summary>
    private Node Settings()
    {
        var own = new Node { File = line.File, Line = line.Line, Word = line.Word };
        foreach (var (key, setting) in line.Settings)
            if (!Ours.Contains(key)) own.Settings[key] = setting;
        own.Children.AddRange(line.Children.Where(child => child.Word != "holds"));
        if (!line.Has("armed"))
            foreach (var weapon in Weapons) own.Children.Add(Node.Parse(line.File, $"on {weapon.ToString()[..1].ToLowerInvariant()}{weapon.ToString()[1..]}").Children[0]);
        if (line.Values.Count < 2) return own;
        var pose = Node.Parse(Poses, sources.ReadText(Poses)).Children.Find(pose => pose.Word == line.Values[1]) ?? throw line.Error($"{Poses} has no {line.Values[1]}");
        return pose.With(own);
    }

    /// <summary>Draws the shadow below the feet. Light comes from the upper left.</summary>
    private static void Shade(SKCanvas canvas, Pose pose)
    {
        float near = MathF.Min(pose.Feet[0], pose.Feet[1]), far = MathF.Max(pose.Feet[0], pose.Feet[1]), half = (far - near) / 2 + 1.3f * pose.Hips;
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4);
        using var paint = new SKPaint { Color = new SKColor(0x34, 0x24, 0x44, 0x70), MaskFilter = soft, IsAntialias = true };
        canvas.DrawOval((near + far) / 2 + .12f * half, -3, half, .2f * half, paint);
    }

    private void Hold(SKCanvas canvas, Figure figure, Pictograms pictograms, bool behind)
    {
        foreach (var held in line.Children.Where(child => child.Word == "holds" && child.Has("behind") == behind))
        {
            var hand = figure.Skeleton.Frame(held.Text("hand", "far") == "near" ? FigurePart.NearHand : FigurePart.FarHand).MapPoint(0, 0);
            float[] at = held.Has("at") ? held.Numbers("at") : [0, 0];
            canvas.Save();
            canvas.Translate(hand.X + at[0], hand.Y + at[1]);
            StoryThings.Draw(canvas, held, pictograms);
            canvas.Restore();
        }
    }

    /// <summary>Cuts off the transparent margins of a picture.</summary>
    internal static StoryCutout Crop(SKBitmap room, SKPoint foot)
    {
        int width = room.Width, height = room.Height, left = width, top = height, right = 0, bottom = 0;
        var pixels = room.GetPixelSpan();
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                if (pixels[(y * width + x) * 4 + 3] == 0) continue;
                (left, right) = (Math.Min(left, x), Math.Max(right, x));
                (top, bottom) = (Math.Min(top, y), Math.Max(bottom, y));
            }
        var picture = new SKBitmap(right - left + 1, bottom - top + 1, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.DrawBitmap(room, -left, -top, SKSamplingOptions.Default);
        return new StoryCutout(picture, new SKPoint(foot.X - left, foot.Y - top));
    }
}
