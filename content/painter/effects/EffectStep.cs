namespace Content;

/// <summary>Paints everything that moves in a battle: an atlas of sparks, an atlas of words for each language, and textures for lines and areas.</summary>
public sealed class EffectStep : IPackStep
{
    private const string Bundle = "effects";
    private static readonly string[] Inputs = [Pictograms.Folder, "content/painter/effects", "content/painter/places/Scenery.cs",
        "content/painter/skin/kit", "content/painter/strokes"];

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        yield return new PackJob("effects/sparks", Inputs, output => output.AddPieces(Bundle, "effects", Sparks.All(Pictograms.Read(sources))));
        yield return new PackJob("effects/sweeps", Inputs, output => output.AddPieces(Bundle, "effects", Banners.Sweeps()));
        foreach (string language in PictureWords.Languages)
            yield return new PackJob("effects/words/" + language, [.. Inputs, .. PictureWords.Inputs], output =>
                output.AddPieces($"language/{language}/effects", "words", Banners.WordsIn(new PictureWords(sources, language))));
        yield return new PackJob("effects/ranges", Inputs, output => AddTextures(output, RangeTextures.All()));
        yield return new PackJob("effects/textures", Inputs, output =>
            AddTextures(output, BattleTextures.All(Pictograms.Read(sources)).Concat(FrameLightning.All()).Append(("ink", InkTexture.Draw()))));
    }

    private static void AddTextures(PackOutput output, IEnumerable<(string Name, SkiaSharp.SKBitmap Picture)> textures)
    {
        foreach (var (name, picture) in textures)
        {
            output.AddTexture(Bundle, name, picture);
            picture.Dispose();
        }
    }
}
