namespace Content;

/// <summary>Paints the views of content/art/views.txt: banners, guides, and the tips that are shown while the player waits.</summary>
public sealed class ViewStep : IPackStep
{
    private const string List = "content/art/views.txt";

    private static readonly string[] Inputs = [List, PictureWords.Source, "content/art/characters", Pictograms.Folder, "content/painter"];

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        var kinds = Node.Parse(List, sources.ReadText(List)).Children;
        foreach (var kind in kinds)
            foreach (var source in kind.Children)
                yield return new PackJob("views/" + source.Word, Inputs, output => Paint(new View(source, sources), kind, sources, output));
        yield return new PackJob("views/numbers", [List, "content/painter/places/ViewStep.cs"], output =>
            output.AddNumbers("stagebannerstorylist", kinds.First(kind => kind.Word == "stories").Children.Select((banner, index) => (index + 1, banner.Word + ".png"))));
    }

    private static void Paint(View view, Node kind, SourceTree sources, PackOutput output)
    {
        var languages = PictureWords.Languages.Take(view.Speaks ? PictureWords.Languages.Length : 1).Select(language =>
            new PictureWords(sources, language)).ToList();
        string file = view.Name + ".png";
        foreach (var (words, picture) in languages.Zip(view.Draw(languages)))
        {
            if (kind.Word == "banners") output.AddTexture($"language/{words.Language}/stringtextures/{file}", file, picture);
            else if (kind.Word == "served") output.AddTexture("banners/" + words.Language, view.Name, picture);
            else if (kind.Word == "stories") output.AddTexture("stagebannerstoryimages/stagebannerstoryimages", view.Name, picture);
            else if (kind.Word == "tips")
                foreach (string language in PictureWords.Languages) output.AddTexture($"commontextures/{language}/boot/{file}", file, picture);
            else if (kind.Word == "guides") output.AddSprite("resources", "guides", view.Name, picture);
            else if (kind.Word == "modes")
            {
                using var button = ModeButtons.Draw(view.Name, picture);
                output.AddSprite("resources", "home", "home_mode_" + view.Name, button);
            }
            else throw kind.Error($"{kind.Word} is none of banners, served, stories, tips, guides, modes");
            picture.Dispose();
        }
    }
}
