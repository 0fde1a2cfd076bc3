/// <summary>The jewels that players get for a group of missions.</summary>
public class RewardJewelData
{
    public int id = -1;
    public List<string> missionIdList = [];
    public int reward;
}

public class RewardJewelDataList
{
    public List<RewardJewelData> rewardJewelList = [];

    public static string GetPrefix() => "MissionRewardJewel";
    public static string GetAssetBinPath() => $"MissionRewardDataBin/{GetPrefix()}.bytes";

    public RewardJewelData GetKey(int key) => rewardJewelList.Find(row => row.id == key);

    public void Add(int id, IEnumerable<uint> missions, int reward) =>
        rewardJewelList.Add(new() { id = id, missionIdList = [.. missions.Select(static mission => $"{mission}")], reward = reward });
}

/// <summary>The same table as a scene component.</summary>
[Offered]
public sealed class RewardJewelAsset : Component
{
    [NotKept] public RewardJewelDataList rewardJewelDataList = new();
}
