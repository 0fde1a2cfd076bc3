namespace Content;

/// <summary>The words that are painted into pictures, in one language.</summary>
public sealed class PictureWords
{
    private const string Source = "content/texts/pictures.texts";

    /// <summary>The inputs of all jobs that paint pictures with words.</summary>
    public static readonly string[] Inputs = [Source, TextStep.LanguageList];

    public static readonly string[] Languages = [.. TextStep.Languages.Select(static language => $"{language}")];

    private readonly Dictionary<string, string> words;

    public PictureWords(SourceTree sources, string language)
    {
        Language = language;
        words = Node.Parse(Source, sources.ReadText(Source)).Children.ToDictionary(line => line.Word, line => line.Text(language));
    }

    public string Language { get; }

    public string this[string key] => words.TryGetValue(key,
        out string text) ? text : throw new KeyNotFoundException($"{Source} has no {key}");
}
