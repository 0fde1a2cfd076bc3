/// <summary>A row of a language table. If a text has several lines, the first row has its key and the number of lines, and the other lines follow.</summary>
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

    /// <summary>Copies the record, but shares the rows.</summary>
    public LanguageStringData Clone() => (LanguageStringData)MemberwiseClone();
}
