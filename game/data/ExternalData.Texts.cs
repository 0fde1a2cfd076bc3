using System.Text.RegularExpressions;

public partial class ExternalData
{
    private const string Marker = "%d";

    /// <summary>The text of a key; its markers become numbered placeholders. An unknown key stands for itself.</summary>
    public string GetLanguageData(string languageId)
    {
        if (!ResourceManager.instance.getLanguageString.TryGetValue(languageId, out var text)) return languageId;
        var place = 0;
        return Regex.Replace(text, Marker, _ => $"{{{place++}}}");
    }
}
