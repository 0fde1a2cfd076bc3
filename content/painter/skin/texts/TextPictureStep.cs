using SkiaSharp;

namespace Content;

/// <summary>Paints the logo and the pictures with words. Each picture has a bundle of its own, where the game looks for it.</summary>
public sealed class TextPictureStep : IPackStep
{
    private static readonly string[] Inputs = [Pictograms.Folder, .. PictureWords.Inputs, "content/painter/skin", "content/painter/strokes"];

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        foreach (string language in PictureWords.Languages)
            yield return new PackJob("skin/texts/" + language, Inputs, output =>
            {
                foreach (var piece in TextPictures.All(Pictograms.Read(sources), new PictureWords(sources, language)))
                {
                    using var picture = piece.Draw();
                    string file = piece.Name.ToLowerInvariant() + ".png";
                    output.AddTexture($"language/{language}/stringtextures/{file}", file, picture);
                }
            });
        foreach (string language in PictureWords.Languages)
            yield return new PackJob("skin/prizes/" + language, Inputs, output =>
            {
                foreach (var plate in TextPictures.Prizes(new PictureWords(sources, language)))
                {
                    using var picture = plate.Draw();
                    output.AddTexture($"commontextures/{language}/download/{plate.Name}.png", plate.Name + ".png", picture);
                }
            });
        yield return new PackJob("skin/logo", Inputs, output =>
        {
            // The game requests the folder with this spelling.
            using SKBitmap logo = Logo.Draw(), japanese = Logo.DrawJapanese(), korean = Logo.DrawKorean();
            output.AddTexture("resources", "Textrue/title_game_logo_others", logo);
            output.AddTexture("resources", "Textrue/title_game_logo_japan", japanese);
            output.AddTexture("resources", "Textrue/title_game_logo_korea", korean);
            using var missing = Logo.DrawMissing(Pictograms.Read(sources));
            output.AddTexture("resources", "Textrue/error", missing);
        });
    }
}
