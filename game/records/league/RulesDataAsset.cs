/// <summary>The legal texts of each country.</summary>
public static class RulesDataAsset
{
    public class RulesDataMaster
    {
        public RulesData agreementData = new(), quotientData = new(), settlementData = new();
        public RulesData privacyPolicyData = new(), rightsExpressionData = new(), currencyData = new();
    }
}

/// <summary>One legal text, for each country, platform and language.</summary>
public class RulesData
{
    public const string NoText = "NO DATA";

    private const int Android = 1, Other = 2;

    public List<RulesDataParam> list = [];

    /// <summary>Returns the text for a device of type 1 (Android) or 2. If a country has several entries, the first one with the language is used.</summary>
    public string GetTextData(string countryCode, int deviceType, string language)
    {
        var position = deviceType is Android or Other ? deviceType - 1 : deviceType;
        var texts = list.Where(country => country.code == countryCode)
            .SelectMany(country => country.platform.ElementAtOrDefault(position)?.language ?? []);
        return texts.FirstOrDefault(text => text.language == language)?.text ?? NoText;
    }

    public RulesData Clone() => new() { list = list.Select(country => country.Clone()).ToList() };
}

public partial class RulesDataParam
{
    /// <summary>In the order of the list of platforms.</summary>
    public static readonly string[] platformName = ["Android", "iOS"];

    public string code;
    public bool isUse;
    /// <summary>Android first, then all others.</summary>
    public List<ParamPlatform> platform = [];

    public RulesDataParam Clone() => new() { code = code, isUse = isUse, platform = platform.Select(texts => texts.Clone()).ToList() };

    public class ParamPlatform
    {
        public List<Paramlanguage> language = [];

        public ParamPlatform Clone() =>
            new() { language = language.Select(text => new Paramlanguage { language = text.language, text = text.text }).ToList() };
    }

    public class Paramlanguage
    {
        public string language, text;
    }
}
