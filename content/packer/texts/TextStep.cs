using System.Text;
using System.Text.RegularExpressions;

namespace Content;

/// <summary>
/// Packs the game's texts, with a table for each language. A line of a source is a key and its text in every language:
/// <code>
/// home_missions en="Missions" ja="任務" ko="임무"
/// </code>
/// The names of the cast and the texts of its skills are added to them, and titles of missions end with the level of the enemies. All texts are also built into
/// the program, for everything that is shown before anything is loaded.
/// </summary>
public sealed partial class TextStep : IPackStep
{
    public const string AssetName = "languagestring";

    private const string Folder = "content/texts", Stages = "content/tables/stages.txt";

    public static string BundleOf(string language) => $"language/{language}/stringbin/{AssetName}";

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        if (sources.Find(Folder, "*.texts").Count > 0)
            yield return new PackJob("texts", [Folder, Cast.Source, SkillBook.Source, EffectWords.Source, RankWorth.Source, Stages, "content/packer/texts",
                "content/packer/stages", "content/packer/units", .. TableKind.Code], output => Pack(sources, output));
    }

    private static void Pack(SourceTree sources, PackOutput output)
    {
        var texts = new Dictionary<string, Node>();
        var cast = new Cast(sources);
        var lines = sources.Find(Folder, "*.texts").SelectMany(file => Node.Parse(file, sources.ReadText(file)).Children)
            .Concat(cast.Everybody.Union(cast.Natures).SelectMany(member => member.Texts()));
        output.Mistakes.AddRange(FindIncompleteSkills(sources));
        if (output.Mistakes.Count == 0 && sources.Exists(SkillBook.Source)) lines = lines.Concat(new SkillBook(sources, cast).Texts());
        foreach (var line in lines)
        {
            if (FindMistake(line) is { } reason) output.Mistakes.Add(line.Error(reason));
            else if (texts.TryGetValue(line.Word, out var first)) output.Mistakes.Add(line.Error($"{line.Word} is already in {first.File}:{first.Line}"));
            else texts.Add(line.Word, line);
        }
        if (output.Mistakes.Count > 0) return;

        var levels = sources.Exists(Stages) ? StageTables.ReadLevels(Node.Parse(Stages, sources.ReadText(Stages))) : [];
        foreach (var language in Languages)
        {
            var table = new LanguageStringData();
            foreach (var (key, line) in texts)
            {
                string text = line.Text(language.ToString()).Replace("\n", "\\n");
                if (levels.TryGetValue(key, out int level)) text += $"\u00A0[sub]Lv.\u00A0{level}[/sub]";
                table.dataLsd.lss.Add(new LanguageString { id = key, lines = 1, languageString = text });
            }
            output.AddBytes(BundleOf(language.ToString()), AssetName, ObfuscatedText.Encode(Json.Write(table), (uint)language + 1));
            output.Add(Assets.BundleName, LanguageStringAsset.GetDefaultLanguagePath(language), AssetKind.Template, BuiltIn(table));
        }
        foreach (var (key, line) in texts) output.Tell($"Text {key}", line.Text("en"));
    }

    /// <summary>
    /// Finds missing texts in the sources of skills. They are checked first, since the texts of skills are composed from them, and one missing word would hide
    /// all other mistakes.
    /// </summary>
    private static IEnumerable<PackException> FindIncompleteSkills(SourceTree sources) =>
        from source in (string[])[SkillBook.Source, EffectWords.Source]
        where sources.Exists(source)
        from line in Node.Parse(source, sources.ReadText(source)).All
        where Languages.Any(language => line.Has(language.ToString()))
        let missing = FindMissing(line)
        where missing != null
        select line.Error(missing);

    private static string FindMissing(Node line) =>
        Languages.Where(language => !line.Has(language.ToString())).Select(language => $"{line.Word} has no text for {language}").FirstOrDefault();

    private static string FindMistake(Node line)
    {
        if (line.Values.Count > 0 || line.Children.Count > 0) return "a text is its key and then a setting for each language";
        if (line.Settings.Keys.FirstOrDefault(key => !Languages.Any(language => language.ToString() == key)) is { } unknown)
            return $"{unknown} is none of our languages";
        return FindMissing(line)
            ?? Languages.Where(language => !CanBeFilled(line.Text(language.ToString())))
                .Select(language => $"{line.Word} has a place in {language} that takes no value").FirstOrDefault()
            ?? Languages.Where(language => !PlacesIn(language).SetEquals(PlacesIn(Languages[0])))
                .Select(language => $"{line.Word} has other places for values in {language} than in {Languages[0]}").FirstOrDefault();

        HashSet<string> PlacesIn(LanguageStringParams.LANGUAGE language) =>
            [.. Place().Matches(line.Text(language.ToString())).Select(static place => place.Value)];

        // Braces are also used for the buttons in explanations.
        static bool CanBeFilled(string text)
        {
            try { return text.Contains("Link=") || CompositeFormat.Parse(text) != null; }
            catch (FormatException) { return false; }
        }
    }

    private static byte[] BuiltIn(LanguageStringData table)
    {
        var template = new SceneObject("LanguageString", isTemplate: true);
        ((LanguageStringAsset)template.Add(typeof(LanguageStringAsset))).lsd = table;
        return TemplateWriter.Write(template);
    }

    [GeneratedRegex(@"\{\d")]
    private static partial Regex Place();
}
