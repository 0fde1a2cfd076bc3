using System.Text;
using SkiaSharp;

namespace Content;

/// <summary>Pictures that the game finds by number, using a list of the numbers. Small pictures may share sheets with cells of equal size.</summary>
public static class NumberedPictures
{
    /// <summary>Where the game looks for the lists.</summary>
    private const string Folder = "idlist/";

    /// <summary>Adds the list that assigns numbers to pictures. Pictures on sheets are listed in the order of their cells.</summary>
    public static void AddNumbers(this PackOutput output, string list, IEnumerable<(int Number, string File)> pictures) =>
        output.AddBytes(Folder + list, list, Encoding.UTF8.GetBytes(string.Concat(pictures.Select(picture => $"{picture.Number},{picture.File}\n"))));

    /// <summary>
    /// Arranges pictures of equal size on square sheets, with a bundle for each sheet. Cells are one pixel apart and are counted from the bottom left, as the
    /// game reads them.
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
