using SkiaSharp;

namespace Content;

/// <summary>Finished pictures that layouts show to those who work on them: places, and figures in the middle of a battle.</summary>
public sealed class LookStep : IPackStep
{
    private const string Folder = "content/art/looks";

    public IEnumerable<PackJob> Plan(SourceTree sources) => sources.Find(Folder, "*.png").Select(file => new PackJob(file, [file], output =>
    {
        using var picture = SKBitmap.Decode(sources.PathOf(file));
        output.AddTexture("looks", Path.GetFileNameWithoutExtension(file), picture);
    }));
}
