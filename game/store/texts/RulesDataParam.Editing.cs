/// <summary>Methods for editing the legal texts of a country.</summary>
[Offered]
public partial class RulesDataParam
{
    /// <summary>Returns a platform's text in a language. Missing texts are added as empty ones. Null if players can't select the language.</summary>
    public Paramlanguage GetData(int platformIdx, string languageIdx)
    {
        while (platform.Count <= platformIdx) platform.Add(new());
        var texts = platform[platformIdx].language;
        foreach (string code in ExternalData.rm.getLanguageList.Keys)
            if (!texts.Exists(text => text.language == code)) texts.Add(new() { language = code, text = "" });
        return texts.Find(text => text.language == languageIdx);
    }
}
