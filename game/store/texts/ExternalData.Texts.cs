using System.Text.RegularExpressions;
using static Engine.UILabel;
using static ResourceManager;

/// <summary>The texts of the game, in the player's language.</summary>
public partial class ExternalData
{
    private const string Marker = "%d";

    /// <summary>A <see cref="LanguageStringParams.LANGUAGE"/>.</summary>
    public int language
    {
        get => userInfo.language;
        set => userInfo.language = value;
    }

    public string languageName => ((LanguageStringParams.LANGUAGE)language).ToString();

    public void SetLanguageString(DataAsset asset, Action<bool> finished = null) => Load(asset, LoadLanguageString, texts =>
    {
        rm.getLanguageString = texts;
        Bundle.language = languageName;
    }, finished);

    public void NgWordData(DataAsset asset, Action<bool> finished = null) => Load(asset, LoadNgWord, words => rm.ngWords = words, finished);

    public void ResetLanguageFont() => rm.ResetLanguageFontList();

    public void SetLanguageFont(LiveObject asset) => rm.SetLanguageFontType(LanguageFontType.MainFont, asset as UIFont);

    public void SetLanguageSubFont(LiveObject asset) => rm.SetLanguageFontType(LanguageFontType.SubFont, asset as UIFont);

    /// <summary>Returns the text of a key, with numbered placeholders instead of its markers. If the key is unknown, returns the key itself.</summary>
    public string GetLanguageData(string languageId)
    {
        if (!rm.getLanguageString.TryGetValue(languageId, out var text)) return languageId;
        if (!text.Contains(Marker)) return text;
        var place = 0;
        return Regex.Replace(text, Marker, _ => $"{{{place++}}}");
    }

    public string GetLanguageData(string languageId, params object[] values) => GetLanguageData(languageId).Fill(values);

    /// <summary>Splits the text at commas, and replaces keys with their texts.</summary>
    public string[] GetScriptParams(string script) => script.Split(',').Select(GetLanguageData).ToArray();

    /// <summary>Returns the duration of a boost. Empty if it lasts until it is used.</summary>
    public string GetTurnString(BossBoost boost)
    {
        if (!boost.IsBoostTypeAtTurn) return "";
        return boost.boostTurn < 0 ? GetLanguageData("common_name_553") : $"{boost.boostTurn}";
    }

    /// <summary>Returns the name of an immunity, if the boost gives it.</summary>
    public string GetImmuneDebuffString(BossBoost boost, BossBoost.ImmuneType kind)
    {
        if (boost?.boostType != BossBoost.BoostType.ImmuneDebuff || (boost.boostParam1 & BossBoost.GetImmuneMask(kind)) == 0) return "";
        var name = BossBoost.Utility.ImmuneLangIds.ElementAtOrDefault((int)kind);
        return string.IsNullOrEmpty(name) ? "" : GetLanguageData(name);
    }

    public static string getPurchaseItemPriceCurrencyCode(StoreProduct product) => product.price;
}

[Offered]
public partial class ExternalData
{
    public static int CountChar(string text, char c) => text.NumberOf(c);

    /// <summary>Returns the highest possible number of placeholders in a text.</summary>
    public int GetReplaceTagCount(string text) => Math.Min(CountChar(text, '{'), CountChar(text, '}'));

    public string getPurchaseItemAmountText(ushort amount) => GetLanguageData("common_name_269", amount);
    public void SetCountryList() => rm.LoadCountryList();
    public bool IsExistLanguageData(string languageId) => rm.getLanguageString.ContainsKey(languageId);

    public string GetDownloadSizeConfirm1stLanguage(params object[] values) => GetLanguageData("system_1045", values);
    public string GetDownloadSizeConfirm2ndLanguage(params object[] values) => GetLanguageData("system_1046", values);
}
