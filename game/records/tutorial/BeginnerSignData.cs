/// <summary>A mark that points a new player to a place.</summary>
public class BeginnerSignData
{
    public int id;
    public int stageId;
    /// <summary>A <see cref="BeginnerSignAsset.categoryType"/>.</summary>
    public int categoryId;
    public int stageCategoryId;
    /// <summary>On a button or stage row.</summary>
    public float signPosX, signPosY;
    /// <summary>On a mission row.</summary>
    public float signMissionPosX, signMissionPosY;
    public int signWidth = 1, signHeight = 1;
    public bool isEnabld;

    public BeginnerSignData Clone() => (BeginnerSignData)MemberwiseClone();
}

/// <summary>What all beginner signs share.</summary>
public class CommonParameters
{
    /// <summary>From this rank on no sign is shown.</summary>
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
