using System.Text.Json;

namespace Content;

/// <summary>
/// Packs the legal texts. content/texts/legal has a file for each language, with a line "== NAME" before each text. The texts are the same for all countries
/// and platforms.
/// </summary>
public sealed class LegalStep : IPackStep
{
    private const string Folder = "content/texts/legal", Locales = "content/tables/locales.json", Heading = "== ";

    private static readonly JsonDocumentOptions Reading = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private static readonly (string Name, Func<RulesDataAsset.RulesDataMaster, RulesData> Of)[] Texts =
    [
        ("agreement", rules => rules.agreementData), ("privacy", rules => rules.privacyPolicyData), ("purchases", rules => rules.quotientData),
        ("payments", rules => rules.settlementData), ("rights", rules => rules.rightsExpressionData), ("currency", rules => rules.currencyData),
    ];

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        if (sources.Find(Folder, "*.txt").Count > 0)
            yield return new PackJob("legal", [Folder, Locales, "content/packer/texts", .. TableKind.Code], output => Pack(sources, output));
    }

    private static void Pack(SourceTree sources, PackOutput output)
    {
        var languages = sources.Find(Folder, "*.txt").ToDictionary(file => Path.GetFileNameWithoutExtension(file), file => Read(file, sources.ReadText(file)));
        using var locales = JsonDocument.Parse(sources.ReadBytes(Locales), Reading);
        var countries = locales.RootElement.GetProperty("countries").EnumerateArray().Select(country => country.GetProperty("code").GetString()).ToList();
        var rules = new RulesDataAsset.RulesDataMaster();
        foreach (var (name, textOf) in Texts)
        {
            var platform = new RulesDataParam.ParamPlatform { language = languages.Select(language => new RulesDataParam.Paramlanguage { language = language.Key, text = language.Value[name] }).ToList() };
            textOf(rules).list = countries.Select(code => new RulesDataParam { code = code, isUse = true, platform = [platform, platform] }).ToList();
        }
        output.AddTable("rulesbin/rules.bytes", "rules.bytes", rules);
    }

    private static Dictionary<string, string> Read(string file, string source)
    {
        var texts = new Dictionary<string, string>();
        foreach (string part in ("\n" + source.ReplaceLineEndings("\n")).Split("\n" + Heading).Skip(1))
        {
            int end = part.IndexOf('\n');
            texts.Add(part[..end], part[end..].Trim());
        }
        if (Texts.FirstOrDefault(text => !texts.ContainsKey(text.Name)).Name is { } missing) throw new PackException(file, 1, $"the text {missing} is missing");
        return texts;
    }
}
