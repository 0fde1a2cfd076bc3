/// <summary>A sign that shows new players where to go.</summary>
public class BeginnerSignData
{
    public int id;
    public int stageId;
    /// <summary>A <see cref="BeginnerSignAsset.categoryType"/>.</summary>
    public int categoryId;
    public int stageCategoryId;
    /// <summary>The position on a button or on the row of a stage.</summary>
    public float signPosX, signPosY;
    /// <summary>The position on the row of a mission.</summary>
    public float signMissionPosX, signMissionPosY;
    public int signWidth = 1, signHeight = 1;
    public bool isEnabld;

    public BeginnerSignData Clone() => (BeginnerSignData)MemberwiseClone();
}

/// <summary>The settings that all beginner signs share.</summary>
public class CommonParameters
{
    /// <summary>The player rank from which on no signs are shown.</summary>
    public int beginnerMaxPlayerRank;
    public int uiSizeX, uiSizeY;
    public float uiAnimDuration;
    /// <summary>The highest difficulty at which a mission row gets a sign.</summary>
    public int difficulty;

    public CommonParameters Clone() => (CommonParameters)MemberwiseClone();
}

public class BeginnerSignDataAsset
{
    public CommonParameters commonParameters = new();
    public List<BeginnerSignData> dataList = [];
}

public static class BeginnerSignAsset
{
    public enum categoryType { home, stage, storyMode, team }

    public enum storyModeButtonType { story, hard, sideStory, sideHard }

    public static string GetBeginnerMarkPrefabName() => "BeginnerMark";
}
