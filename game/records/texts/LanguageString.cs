/// <summary>
/// A row of a language table. A text of several lines has its key and their number in the first row; the others follow it.
/// </summary>
[Serializable]
public class LanguageString
{
    public string id = "";
    public int lines;
    public string languageString = "";

    public bool IsInvalid() => id == "" || lines == 0;

    public LanguageString Clone() => (LanguageString)MemberwiseClone();
}

[Serializable]
public class LanguageStringData
{
    public LanguageStringPrefix dataLsd = new();

    /// <summary>Shares the rows.</summary>
    public LanguageStringData Clone() => (LanguageStringData)MemberwiseClone();
}
