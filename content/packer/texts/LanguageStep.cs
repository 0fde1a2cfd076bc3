namespace Content;

/// <summary>
/// Reports pages and logos that are missing in one of the languages. Players would see the English version instead, and it would be hard to notice.
/// </summary>
public sealed class LanguageStep : IPackStep
{
    private const string Legal = "content/texts/legal", Pages = "server/pages", Logos = "game/ui/controls/GameLogo.cs";

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        string[] english = [.. sources.Find(Legal, "en.txt"), .. sources.Find(Pages, "*.en.html")];
        if (english.Length > 0) yield return new PackJob("languages", [Legal, Pages, Logos, "content/packer/texts"], output =>
        {
            foreach (var language in TextStep.Languages)
            {
                foreach (string file in english.Select(file => file.Replace("/en.", $"/{language}.").Replace(".en.", $".{language}.")))
                    if (!sources.Exists(file)) output.Mistakes.Add(new(file, 1, "this edition is missing"));
                if (!GameLogo.Editions.ContainsKey(language)) output.Mistakes.Add(new(Logos, 1, $"{language} has no logo"));
            }
        });
    }
}
