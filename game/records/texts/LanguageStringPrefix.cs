using System.Text.Json.Serialization;

/// <summary>The rows of a language table.</summary>
[Serializable]
public class LanguageStringPrefix
{
    public List<LanguageString> lss = [];

    /// <summary>The first row of each text, by key. Set by <see cref="CreateDictionaryIndex"/>.</summary>
    [JsonIgnore] public OrderedDictionary<string, int> dicIndex = new();

    /// <summary>Throws if a key occurs twice.</summary>
    public void CreateDictionaryIndex()
    {
        dicIndex.Clear();
        foreach (var (row, text) in lss.Index())
        {
            if (text.id != "") dicIndex.Add(text.id, row);
        }
    }

    /// <summary>Returns the lines of a text, or one empty line if there is no such text.</summary>
    public List<string> GetStrings(string key) =>
        dicIndex.TryGetValue(key, out var row) ? lss.GetRange(row, lss[row].lines).Select(line => line.languageString).ToList() : [""];

    public string GetCombinedString(string key) => string.Join('\n', GetStrings(key));

    public LanguageStringPrefix Clone()
    {
        var clone = new LanguageStringPrefix { lss = lss.Select(text => text.Clone()).ToList() };
        clone.CreateDictionaryIndex();
        return clone;
    }
}
