namespace Content;

/// <summary>
/// Packs the stories of content/stories, one file for each, named by its number. A scene says where it takes place, who is there, and then who says something.
/// The words are in texts/story.texts, as story_NUMBER_1 and so on. Figures whose line comes after the first "says" enter at that point.
/// <code>
/// title mission_100101                             // a sign that is shown at the beginning
/// music bgm_7_gasha                                // for the whole story
/// scene place=field-road columns=900 top=300       // as in views.txt, and light=#f0d8c0 weather=snow
///   figure ren offers at=500,960 size=1.5
///   thing lamp at=220,900 size=1.2
///   says ren
///   figure lantern_imp sneaks at=300,900 from=left // or right, above; otherwise the figure unfolds in its place
///   says lantern_imp sound=SE_1                    // a sound that is played with it
///   says drum_badger called=bridge_badger          // the same kind of figure, with another name
///   says                                           // a text without a speaker
///   says ren shows=story_letter_txt                // a picture with words, of 640 by 200, shown with the line
///   leaves lantern_imp
/// scene … by=curtain                               // otherwise the scenes fade into each other
/// </code>
/// </summary>
public sealed class StoryStep : IPackStep
{
    private const string Folder = "content/stories", Painter = "content/painter", Atlas = "story";

    internal sealed record Story(int Id, string File)
    {
        public string Asset => $"story/mission_story_{Id}";
        public string Bundle => Asset + ".prefab";

        public Node Read(SourceTree sources) => Node.Parse(File, sources.ReadText(File));

        public string FactOf(StoryItem item) => $"Foot of {Id} {item.Name}";
    }

    private readonly ComponentTypes types = new(typeof(Component).Assembly, typeof(GameConfig).Assembly);

    internal static IEnumerable<Story> Find(SourceTree sources) =>
        from file in sources.Find(Folder, "*.txt")
        let number = int.TryParse(Path.GetFileNameWithoutExtension(file), out int id) ? id : 0
        where number > 0
        select new Story(number, file);

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        var styles = new LayoutStyles(sources);
        foreach (var story in Find(sources))
        {
            yield return new PackJob($"stories/{story.Id}: pictures",
                [story.File, StoryFigure.Poses, "content/art/characters", Pictograms.Folder, "content/packer/stories/StoryStep.cs", Painter], output => Paint(story, sources, output));
            yield return new PackJob($"stories/{story.Id}", [story.File, Cast.Source, "content/packer/stories", "content/painter/places",
                "content/painter/stories", "content/packer/tables", "game/features/story", .. LayoutStep.Inputs],
                output => Pack(story, sources, styles, output)) { Asks = true };
        }
    }

    private static void Paint(Story story, SourceTree sources, PackOutput output)
    {
        foreach (var scene in StoryScene.Read(story.Read(sources)))
        {
            foreach (var item in scene.Items)
            {
                var (picture, foot) = item.Draw(sources);
                output.AddSprite(story.Bundle, Atlas, item.Name, picture);
                output.Tell(story.FactOf(item), $"{picture.Width / 2f - foot.X} {foot.Y - picture.Height / 2f}"); // from the foot to the centre
                picture.Dispose();
            }
        }
    }

    private void Pack(Story story, SourceTree sources, LayoutStyles styles, PackOutput output)
    {
        var script = new StoryScript(story, story.Read(sources), new Cast(sources), output);
        Pack(story.Bundle, withPreviews: false);
        Pack(LayoutStep.PreviewBundle, withPreviews: true);

        void Pack(string bundle, bool withPreviews)
        {
            var template = new LayoutBuild(types, styles, output, withPreviews).Build(story.Asset, script.Layout);
            script.Timeline.WriteTo(template.Get<StoryDataList>());
            if (output.Mistakes.Count == 0) output.Add(bundle, story.Asset, AssetKind.Template, TemplateWriter.Write(template));
        }
    }
}
