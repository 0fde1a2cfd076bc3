using SkiaSharp;

namespace Content;

/// <summary>Draws the scenes of each story side by side, as a phone shows them.</summary>
internal static class StorySheets
{
    private const int Seen = 750, Gap = 10;

    public static void Write(SourceTree sources, string folder, string word)
    {
        foreach (var story in StoryStep.Find(sources).Where(story => $"story-{story.Id}".Contains(word, StringComparison.OrdinalIgnoreCase)))
        {
            var pictures = StoryScene.Read(story.Read(sources)).AsParallel().AsOrdered().Select(scene => scene.Compose(sources)).ToList();
            using var sheet = new SKBitmap(pictures.Count * (Seen + Gap), StoryScene.Height);
            using var canvas = new SKCanvas(sheet);
            canvas.Clear(new SKColor(0x8a, 0x94, 0x9c));
            for (int i = 0; i < pictures.Count; i++)
            {
                canvas.Save();
                canvas.ClipRect(SKRect.Create(i * (Seen + Gap), 0, Seen, StoryScene.Height));
                canvas.DrawBitmap(pictures[i], i * (Seen + Gap) - (StoryScene.Width - Seen) / 2, 0, SKSamplingOptions.Default);
                canvas.Restore();
                pictures[i].Dispose();
            }
            using var file = File.Create(Path.Combine(folder, $"story-{story.Id}.png"));
            sheet.Encode(file, SKEncodedImageFormat.Png, 90);
        }
    }
}
