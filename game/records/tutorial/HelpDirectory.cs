/// <summary>An entry of the help: its title and text, and who sees it.</summary>
public abstract class HelpDirectoryBase
{
    public enum CountryId { All, JP, Global }

    public enum DialogType { Help, Description }

    public string m_title = "NoTitle", m_titleLangId = "NoTitle";
    public string m_text = "NoText", m_textLangId = "NoText";
    public int m_countryId;
    /// <summary>The player rank from which on the entry is hidden; 0 means no limit.</summary>
    public int m_LimitedPlayerRank;
    /// <summary>The window for the text. Only explanations support everything that a text can contain.</summary>
    public DialogType m_useDialogType;

    public string Title => m_title;
    public string TitleLangId => m_titleLangId;
    public string Text => m_text;
    public string LangId => m_textLangId;
    public int CountryID => m_countryId;
    public int LimitedPlayerRank => m_LimitedPlayerRank;
    public DialogType UseDialogType => m_useDialogType;
}

/// <summary>A topic with its articles.</summary>
public class HelpMainDirectory : HelpDirectoryBase
{
    public bool m_isSub = true;
    public List<HelpSubDirectory> m_subDirectory = [];
    public bool m_isHelpText;

    public bool isSub => m_isSub;
    public bool isText => m_isHelpText;
    public int DirectoryLength => m_subDirectory.Count;

    public HelpMainDirectory Clone()
    {
        var clone = (HelpMainDirectory)MemberwiseClone();
        clone.m_subDirectory = m_subDirectory.Select(article => article.Clone()).ToList();
        return clone;
    }
}

public class HelpSubDirectory : HelpDirectoryBase
{
    public HelpSubDirectory Clone() => (HelpSubDirectory)MemberwiseClone();
}

/// <summary>The whole help.</summary>
public class HelpDirectoryWrapper2
{
    public List<HelpMainDirectory> m_mainDirectory = [];
}
