/// <summary>A language table that comes with the program, so that there are texts before the first download.</summary>
public class LanguageStringAsset : Component
{
    private const string prefix = "LanguageString";

    public LanguageStringData lsd;

    public static string GetDefaultLanguagePath(LanguageStringParams.LANGUAGE language) => $"Language/{language}/String/{prefix}";
}
