[Offered]
public partial class StageInfo
{
    /// <summary>Returns the stage at an index. If the type or the index is out of range, the nearest one is used.</summary>
    public StageData GetStageData(Type type, int stageIndex)
    {
        var list = stages[Nearest((int)type, Length)];
        return list[Nearest(stageIndex, list.Length)];
    }

    public uint GetMissionId(Type type, int stageIndex, int missionIndex)
    {
        var missions = GetStageData(type, stageIndex).missionList;
        return missions[Nearest(missionIndex, missions.Count)];
    }

    public MissionInfo GetMissionInfo(Type type, int stageIndex, int missionIndex) =>
        ExternalData.instance.GetMissionInfo(GetMissionId(type, stageIndex, missionIndex));

    private static int Nearest(int index, int count) => Math.Clamp(index, 0, Math.Max(count - 1, 0));

    public bool IsOpen(Type type)
    {
        if ((int)type >= stages.Count) return false;
        if (stages[(int)type] != null) return true;
        Log.Error($"Null StageData : Error from StageInfoAsset.IsOpen method\nOpen Type : {type} \n");
        return false;
    }

    public static string GetBinName() => "StageDataBin/Stages";
    public bool IsOnlyOnce(Type type, int stageIndex) => GetStageData(type, stageIndex)?.onlyOnce == true;
}
