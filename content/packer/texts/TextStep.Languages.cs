namespace Content;

public partial class TextStep
{
    /// <summary>This file. Everything that is made for each language depends on it.</summary>
    public const string LanguageList = "content/packer/texts/TextStep.Languages.cs";

    public static readonly LanguageStringParams.LANGUAGE[] Languages = [LanguageStringParams.LANGUAGE.en, LanguageStringParams.LANGUAGE.ja,
        LanguageStringParams.LANGUAGE.ko];
}
