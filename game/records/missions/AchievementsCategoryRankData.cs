/// <summary>A category of achievements: its row in the menu, and the rank that opens it.</summary>
public class AchievementsCategoryRankData
{
    private const string None = "0";

    public int category;
    public string categoryLangID = None;
    /// <summary>Below 0 it is always open.</summary>
    public int rank;
    public string categoryTextureString = None, categoryOpenLangID = None;
    public int startDescriptionId;
    /// <summary>What explains the category when it opens.</summary>
    public string startDescriptionTextId = None;
    public int sortNo;
    /// <summary>Where the character stands in the row.</summary>
    public int posX = 215, posY = 68;
    /// <summary>The line's colour, each part up to 255.</summary>
    public int colorR, colorG, colorB;
    public string memoParam = None;

    public AchievementsCategoryRankData Clone() => (AchievementsCategoryRankData)MemberwiseClone();
}
