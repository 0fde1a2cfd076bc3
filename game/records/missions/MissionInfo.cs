/// <summary>The master record of a mission. Many of its fields are only used by the battle and its results.</summary>
public partial class MissionInfo
{
    private const int HighestDifficulty = 5;

    public string title = "_", langMissionTitleId = "_";
    public List<uint> mapList = [];
    public int stamina;
    /// <summary>0 means none, and 1 to 5 stand for D to S.</summary>
    public int difficulty;
    public int exp, charaExp;
    public int minCoin, maxCoin;
    public List<SubMissionInfo> subMission = [];
    public MissionDropCompleteInfo missionDropComplete = new();
    public int groupId;
    /// <summary>The mission's number within its stage.</summary>
    public int publicID;
    public bool onlyOnce;
    /// <summary>Bits of <see cref="MissionEnum.RuleBit"/>.</summary>
    public uint rule;
    /// <summary>The ids of story events. Below 1, there is none.</summary>
    public int prologueEventId, epilogueEventId, talkEventId;
    public int numItemBring = 1;
    public bool keepHP, disableHpRecover, disableResurrect;
    public int dropRate;
    public MapItem.MainType dropMainType;
    public MapItem.Type dropSubType;
    public MapItem.Item dropItem;
    public int dropValue;
    public string clearConditions = "", clearConditionsId = "";
    public int gemNormal, gemRare, gemSpecial;
    public int jewelLimitedClearReward, jewelLimitedHostReward, jewelLimitedAllClearReward;
    /// <summary>Event tokens of the stage that the player must have collected before the mission opens.</summary>
    public uint openJewelLimitedTotalCount;
    public int bossCutinImageId;
    public string bossCutinName;
    public List<MapClearRewardInfo> mapClearReward = [];
    public SubMissionReward missionClearComplete = new();

    public int mapCount => mapList.Count;

    /// <summary>Empty if the mission has no difficulty.</summary>
    public string difficultyName => difficulty > 0 ? GameConfig.missionDifficultyName[Math.Min(difficulty, HighestDifficulty) - 1] : "";

    public static string GetPackingAssetName() => "Mission";

    public static string GetPackingAssetBinPath() => $"MissionDataBin/{GetPrefix()}";

    public static string GetPrefix() => "Mission_";

    [Offered]
    public static string GetPackingPrefix() => GetPackingAssetName();

    [Offered]
    public static string GetAssetName(int id) => $"{GetPrefix()}{id}";

    [Offered]
    public static string GetAssetBinPath(int id) => $"{GetPackingAssetBinPath()}{id}.bytes";

    /// <summary>The highest numbers of titles and of dropping enemies in a mission.</summary>
    public static int GetTitleMax() => 12;

    public static int GetDropEggMax() => 10;

    public MissionInfo Clone()
    {
        var clone = (MissionInfo)MemberwiseClone();
        clone.mapList = [.. mapList];
        clone.subMission = subMission.Select(sub => sub.Clone()).ToList();
        clone.missionDropComplete = missionDropComplete.Clone();
        clone.mapClearReward = mapClearReward.Select(reward => reward.Clone()).ToList();
        clone.missionClearComplete = missionClearComplete.Clone();
        return clone;
    }

    /// <summary>An enemy that may drop something.</summary>
    public class Enemy(int mapIndex, int waveIndex, int index, int unitId, int dropRate)
    {
        public int mapIndex = mapIndex, waveIndex = waveIndex, index = index, unitId = unitId, dropRate = dropRate;
    }

    public readonly record struct DropInfo(int mapID, int waveID);

    public readonly record struct GemDropInfo(int mapID, int waveID, int rarity);
}
