using static CountryListAsset;
using static LanguageListAsset;
using static LanguageStringParams;
using static Engine.UILabel;

/// <summary>Countries, languages with their texts and fonts, and voices.</summary>
public partial class ResourceManager
{
    public CountryListAsset countryListAsset;
    public LanguageListAsset languageListAsset;
    private OrderedDictionary<string, CountryAssetData> _countryList = new();
    private OrderedDictionary<string, LanguageAssetData> _languageList = new();
    private UIFont[] languageFontList = new UIFont[Enum.GetValues<LanguageFontType>().Length];

    /// <summary>The texts of the current language, by key.</summary>
    public OrderedDictionary<string, string> getLanguageString { get; set; } = new();

    /// <summary>The countries and languages that players can select.</summary>
    public OrderedDictionary<string, CountryAssetData> getCountryList =>
        Index(_countryList.Values.Where(country => country.isUse), country => country.code);

    public OrderedDictionary<string, LanguageAssetData> getLanguageList =>
        Index(_languageList.Values.Where(language => language.isUse), language => language.code);

    /// <summary>The languages that have voices, even if players can't select them as languages.</summary>
    [Offered]
    public OrderedDictionary<string, LanguageAssetData> getVoiceList => Index(
        Enum.GetValues<LANGUAGE>().Select(GetVoiceCode).Select(GetLanguageConfigData).Where(language => language != null),
        language => language.code);

    public void LoadCountryList() => _countryList = countryListAsset == null ? new()
        : Index(countryListAsset.list.Where(country => !string.IsNullOrEmpty(country.code)), country => country.code);

    public void LoadLanguageList() => _languageList = languageListAsset == null ? new()
        : Index(languageListAsset.list.Where(language => !string.IsNullOrEmpty(language.code)), language => language.code);

    public CountryAssetData GetCountryData(string countryCode) => _countryList.GetValueOrDefault(countryCode);

    public LanguageAssetData GetLanguageConfigData(string languageCode) => _languageList.GetValueOrDefault(languageCode);

    /// <summary>Languages without voices of their own use the Japanese ones.</summary>
    public static string GetVoiceCode(LANGUAGE voice) => (voice == LANGUAGE.en ? LANGUAGE.en : LANGUAGE.ja).ToString();

    /// <summary>Returns the folder of the voices that the player hears.</summary>
    public string GetVoiceAssetPath() => GetVoiceCode((LANGUAGE)ExternalData.instance.userInfo.GetVoiceCode());

    public static OrderedDictionary<string, string> LoadLanguageString(DataAsset asset) =>
        IndexTexts(ImportBytesData<LanguageStringData>(asset));

    /// <summary>Loads the texts that come with the program, unless a table has already been loaded.</summary>
    public void LoadDefaultLanguageData()
    {
        if (getLanguageString.Count == 0) LoadDefaultLanguageData(SystemConfig.GetDefaultLanguage());
    }

    public void LoadDefaultLanguageData(LANGUAGE language)
    {
        var table = Assets.LoadIfThere<SceneObject>(LanguageStringAsset.GetDefaultLanguagePath(language));
        if (table != null) getLanguageString = IndexTexts(table.Get<LanguageStringAsset>().lsd);
    }

    public void ResetLanguageFontList() => Array.Clear(languageFontList);

    public bool IsLanguageFontType(LanguageFontType fontType) => GetLanguageFontType(fontType) != null;

    public UIFont GetLanguageFontType(LanguageFontType fontType) => languageFontList[(int)fontType];

    /// <summary>The first font of a kind is kept until all fonts are reset.</summary>
    public void SetLanguageFontType(LanguageFontType fontType, UIFont font)
    {
        if (!IsLanguageFontType(fontType)) languageFontList[(int)fontType] = font;
    }

    private static OrderedDictionary<string, string> IndexTexts(LanguageStringData table) =>
        Index(table.dataLsd.lss, text => text.id, text => text.languageString.Replace("\\n", "\n"));
}
