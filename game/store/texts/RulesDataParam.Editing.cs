/// <summary>For whoever writes a country's legal texts.</summary>
[Offered]
public partial class RulesDataParam
{
    /// <summary>A platform's text in a language; whatever is missing there is added without words. Null for a language that players can't choose.</summary>
    public Paramlanguage GetData(int platformIdx, string languageIdx)
    {
        while (platform.Count <= platformIdx) platform.Add(new());
        var texts = platform[platformIdx].language;
        foreach (string code in ExternalData.rm.getLanguageList.Keys)
            if (!texts.Exists(text => text.language == code)) texts.Add(new() { language = code, text = "" });
        return texts.Find(text => text.language == languageIdx);
    }
}
