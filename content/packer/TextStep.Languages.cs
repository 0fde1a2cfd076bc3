namespace Content;

public partial class TextStep
{
    public static readonly LanguageStringParams.LANGUAGE[] Languages = [LanguageStringParams.LANGUAGE.en, LanguageStringParams.LANGUAGE.ja,
        LanguageStringParams.LANGUAGE.ko];
}
