/// <summary>A category of tasks: its row in the menu, and the rank that opens it.</summary>
public class AchievementsCategoryRankData
{
    private const string None = "0";

    public int category;
    public string categoryLangID = None;
    /// <summary>Below 0, the category is always open.</summary>
    public int rank;
    public string categoryTextureString = None, categoryOpenLangID = None;
    public int startDescriptionId;
    /// <summary>The key of the explanation that is shown when the category opens.</summary>
    public string startDescriptionTextId = None;
    public int sortNo;
    /// <summary>The position of the character in the row.</summary>
    public int posX = 215, posY = 68;
    /// <summary>The colour of the line, with components from 0 to 255.</summary>
    public int colorR, colorG, colorB;
    public string memoParam = None;

    public AchievementsCategoryRankData Clone() => (AchievementsCategoryRankData)MemberwiseClone();
}
