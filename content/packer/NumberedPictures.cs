using System.Text;
using SkiaSharp;

namespace Content;

/// <summary>Pictures that the game finds by number: it has a list of the numbers, and small pictures may share sheets of equal cells.</summary>
public static class NumberedPictures
{
    /// <summary>Where the game looks for the lists.</summary>
    private const string Folder = "idlist/";

    /// <summary>Names the pictures by their numbers. Of pictures on sheets the list has the order of the cells.</summary>
    public static void AddNumbers(this PackOutput output, string list, IEnumerable<(int Number, string File)> pictures) =>
        output.AddBytes(Folder + list, list, Encoding.UTF8.GetBytes(string.Concat(pictures.Select(picture => $"{picture.Number},{picture.File}\n"))));

    /// <summary>
    /// Lays out pictures of one size on square sheets, a bundle for each. Cells stand a pixel apart and are counted from the lower left,
    /// as the game reads them.
    /// </summary>
    public static void AddSheets(this PackOutput output, string bundle, int size, IReadOnlyList<SKBitmap> pictures)
    {
        int width = pictures[0].Width + 1, height = pictures[0].Height + 1, columns = size / width, cells = columns * (size / height);
        for (int sheet = 0; sheet * cells < pictures.Count; sheet++)
        {
            using var picture = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);
            using (var canvas = new SKCanvas(picture))
                for (int i = sheet * cells; i < Math.Min(pictures.Count, (sheet + 1) * cells); i++)
                    canvas.DrawBitmap(pictures[i], i % columns * width, size - (i % cells / columns + 1) * height + 1, SKSamplingOptions.Default);
            string file = $"{bundle}_{sheet + 1}.png";
            output.AddTexture(file, Path.GetFileName(file), picture);
        }
        foreach (var picture in pictures) picture.Dispose();
    }
}
