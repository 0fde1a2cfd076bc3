using SkiaSharp;

namespace Content;

/// <summary>Writes contact sheets of all pictures with their names, one or more for each group of bundles, so that artists can check them.</summary>
internal static class ContactSheets
{
    private const int Columns = 10, Rows = 8, Label = 18, Gap = 8;

    public static void Write(IEnumerable<KeptAsset> assets, string folder, string word)
    {
        Directory.CreateDirectory(folder);
        var sheets = assets.Where(asset => asset.Kind == AssetKind.Texture && asset.Name.Contains(word, StringComparison.OrdinalIgnoreCase))
            .OrderBy(asset => asset.Name, StringComparer.Ordinal)
            .GroupBy(asset => asset.Atlas ?? (asset.Bundle.LastIndexOf('/') is > 0 and var end ? asset.Bundle[..end] : asset.Bundle))
            .SelectMany(group => group.Chunk(Columns * Rows).Select((pictures, number) => (name: $"{group.Key.Replace('/', '-')}-{number + 1}.png", pictures)));
        Parallel.ForEach(sheets, sheet => Draw(Path.Combine(folder, sheet.name), sheet.pictures));
    }

    private static void Draw(string file, KeptAsset[] pictures)
    {
        // A few pictures are shown larger.
        var (columns, cell) = pictures.Length <= 12 ? (Math.Min(4, pictures.Length), 480) : (Columns, 190);
        int rows = (pictures.Length + columns - 1) / columns;
        using var surface = SKSurface.Create(new SKImageInfo(columns * (cell + Gap) + Gap, rows * (cell + Label + Gap) + Gap));
        surface.Canvas.Clear(new SKColor(0x8A, 0x93, 0x9C));
        using var font = new SKFont(Print.FaceOf(""), 12);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        for (int i = 0; i < pictures.Length; i++)
        {
            float x = Gap + i % columns * (cell + Gap), y = Gap + i / columns * (cell + Label + Gap);
            using var image = ToImage(Qoi.Decode(pictures[i].Read()));
            float scale = Math.Min(1, Math.Min(cell / (float)image.Width, cell / (float)image.Height));
            float width = image.Width * scale, height = image.Height * scale;
            surface.Canvas.DrawImage(image, SKRect.Create(x + (cell - width) / 2, y + (cell - height) / 2, width, height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            string label = $"{pictures[i].Name} {image.Width}×{image.Height}";
            font.ScaleX = 1;
            font.ScaleX = Math.Min(1, cell / font.MeasureText(label));
            surface.Canvas.DrawText(label, x, y + cell + 13, SKTextAlign.Left, font, ink);
        }
        using var picture = surface.Snapshot();
        using var data = picture.Encode(SKEncodedImageFormat.Png, 90);
        using var output = File.Create(file);
        data.SaveTo(output);
    }

    private static SKImage ToImage(Picture picture) =>
        SKImage.FromPixelCopy(new SKImageInfo(picture.width, picture.height, SKColorType.Rgba8888, SKAlphaType.Unpremul), picture.pixels);
}
