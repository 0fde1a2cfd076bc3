public class StageDataBase
{
    public bool enabled = true;
    /// <summary>A <see cref="StageInfo.sortType"/>: the order of the stage's missions.</summary>
    public int sortType = 1;
    public string name = "_", langStageNameId = "_";
    /// <summary>In play order. The last one is the stage's final mission.</summary>
    public List<uint> missionList = [];
    public int id = 1;
}

/// <summary>A stage: a row of missions that open one after another.</summary>
public partial class StageData : StageDataBase
{
    /// <summary>A <see cref="GameConfig.StageCategory"/>.</summary>
    public int category;
    /// <summary>A <see cref="StageInfo.SubCategory"/>.</summary>
    public int subCategory;
    public int imageId = 1;
    public int rewardJewel = 1;
    public bool onlyOnce;
    public uint openStageId;
    public uint condition = (uint)StageEnum.Condition.Default;
    /// <summary>The stage's number that players see.</summary>
    public int publicID;
    public bool isUnitDropAdress;
    public string collabo = "_";
    public bool preview;
    public string flavorTextLangId = "_";
    public bool pickUp;
    /// <summary>The id of the stage's explanation; 0 means none.</summary>
    public uint descriptionId;

    public StageData Clone()
    {
        var clone = (StageData)MemberwiseClone();
        clone.missionList = [.. missionList];
        return clone;
    }
}
