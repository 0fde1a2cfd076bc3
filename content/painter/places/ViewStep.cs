using SkiaSharp;

namespace Content;

/// <summary>Paints the views of content/art/views.txt: banners, guides, and the tips that are shown while the player waits.</summary>
public sealed class ViewStep : IPackStep
{
    private const string List = "content/art/views.txt";

    /// <summary>The number of kinds of draws. Each requests an explanation with its own number, and all get the same one.</summary>
    private const int KindsOfDraws = 11;

    private static readonly string[] Inputs = [List, .. PictureWords.Inputs, "content/art/characters", Pictograms.Folder, StoryFigure.Poses, "content/painter"];

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        var kinds = Node.Parse(List, sources.ReadText(List)).Children;
        foreach (var kind in kinds)
            foreach (var source in kind.Children)
                yield return new PackJob("views/" + source.Word, Inputs, output => Paint(new View(source, sources), kind, sources, output));
        yield return new PackJob("views/numbers", [List, "content/painter/places/ViewStep.cs"], output =>
        {
            output.AddNumbers("stagebannerstorylist", Numbered("stories", 1));
            output.AddNumbers("stagebannergaidenimagelist", Numbered("gaidens", 1));
            output.AddNumbers("storypicturelist", []); // pictures are packed with each story
            // Texts refer to these pictures by number. The window that shows the text decides which of the two lists is used.
            var named = Numbered("lotteries", 1).Concat(Enumerable.Range(0, 6).Select(rank => (101 + rank, $"prize_head_plate_{rank:D2}.png"))).ToList();
            output.AddNumbers("descriptiontexturelist", named);
            output.AddNumbers("homehelptexturedatalist", Numbered("helps", 1));
            output.AddNumbers("achievementstexturelist", named);
            output.AddNumbers("commontexturelist", Numbered("notes", 100).Concat(Numbered("tips", 2100))
                .Concat(Enumerable.Range(0, KindsOfDraws).SelectMany(kind => Numbered("letters", int.Parse($"18{kind}1")))));
        });

        IEnumerable<(int, string)> Numbered(string word, int first) =>
            kinds.First(kind => kind.Word == word).Children.Select((view, index) => (first + index, view.Word + ".png"));
    }

    private static void Paint(View view, Node kind, SourceTree sources, PackOutput output)
    {
        // A view without words is the same in every language.
        var languages = PictureWords.Languages.Take(view.Speaks ? PictureWords.Languages.Length : 1).Select(language =>
            new PictureWords(sources, language)).ToList();
        foreach (var (words, picture) in languages.Zip(view.Draw(languages)))
        {
            Add(view.Name, kind, view.Speaks ? [words.Language] : PictureWords.Languages, picture, output);
            picture.Dispose();
        }
    }

    private static void Add(string name, Node kind, string[] languages, SKBitmap picture, PackOutput output)
    {
        string file = name + ".png";
        switch (kind.Word)
        {
            case "banners": AddForEach(language => $"language/{language}/stringtextures/{file}", file); break;
            case "served":
                AddForEach(language => "banners/" + language, name); // for previews of layouts
                using (var served = picture.Encode(SKEncodedImageFormat.Png, 100))
                    foreach (string language in languages) output.AddBytes($"{TableKind.ServerFolder}pictures/{language}", name, served.ToArray());
                break;
            case "lotteries" or "helps": AddForEach(language => $"commontextures/{language}/download/{file}", file); break;
            case "tips": AddForEach(language => $"commontextures/{language}/boot/{file}", file); break;
            case "stories": output.AddTexture("stagebannerstoryimages/stagebannerstoryimages", name, picture); break;
            case "gaidens": output.AddTexture("stagebannergaidenlist/stagebannergaidenlist", name, picture); break;
            case "navigators": output.AddTexture("pvpnavichara/" + file, file, picture); break;
            case "letters": output.AddTexture("commontextures/download/" + file, file, picture); break;
            case "notes": output.AddTexture("commontextures/boot/" + file, file, picture); break;
            case "guides": output.AddSprite("resources", "guides", name, picture); break;
            case "program": output.AddTexture("resources", name, picture); break;
            case "modes":
                using (var button = ModeButtons.Draw(name, picture)) output.AddSprite("resources", "home", "home_mode_" + name, button);
                break;
            default: throw kind.Error($"{kind.Word} is none of banners, served, stories, gaidens, letters, notes, lotteries, helps, guides, navigators, program, tips, modes");
        }

        void AddForEach(Func<string, string> bundle, string asset)
        {
            foreach (string language in languages) output.AddTexture(bundle(language), asset, picture);
        }
    }
}
