using System.Text.RegularExpressions;
using static Engine.UILabel;
using static ResourceManager;

/// <summary>What the game says, in the player's language.</summary>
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

    /// <summary>The text of a key; its markers become numbered placeholders. An unknown key stands for itself.</summary>
    public string GetLanguageData(string languageId)
    {
        if (!rm.getLanguageString.TryGetValue(languageId, out var text)) return languageId;
        if (!text.Contains(Marker)) return text;
        var place = 0;
        return Regex.Replace(text, Marker, _ => $"{{{place++}}}");
    }

    public string GetLanguageData(string languageId, params object[] values) => GetLanguageData(languageId).Fill(values);

    /// <summary>Pieces between commas, those that are keys as their texts.</summary>
    public string[] GetScriptParams(string script) => script.Split(',').Select(GetLanguageData).ToArray();

    /// <summary>How long a boost lasts; nothing for one that lasts until it is used.</summary>
    public string GetTurnString(BossBoost boost)
    {
        if (!boost.IsBoostTypeAtTurn) return "";
        return boost.boostTurn < 0 ? GetLanguageData("common_name_553") : $"{boost.boostTurn}";
    }

    /// <summary>The name of an immunity if the boost gives it.</summary>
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

    /// <summary>How many placeholders a text can have.</summary>
    public int GetReplaceTagCount(string text) => Math.Min(CountChar(text, '{'), CountChar(text, '}'));

    public string getPurchaseItemAmountText(ushort amount) => GetLanguageData("common_name_269", amount);
    public void SetCountryList() => rm.LoadCountryList();
    public bool IsExistLanguageData(string languageId) => rm.getLanguageString.ContainsKey(languageId);

    public string GetDownloadSizeConfirm1stLanguage(params object[] values) => GetLanguageData("system_1045", values);
    public string GetDownloadSizeConfirm2ndLanguage(params object[] values) => GetLanguageData("system_1046", values);
}
