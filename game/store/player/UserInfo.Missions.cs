public partial class UserInfo
{
    public int stageIndex, stageTypeIndex, stageId, stagePublicId;
    public uint missionId;
    public List<uint> missionIds;
    /// <summary>An <see cref="ExternalData.MissionPlayMode"/>.</summary>
    public ushort missionMode;
    public SelectMissionData selectMissionData = new();
    public HardMissionState hardMissionState, gaidenMissionState;
    public List<PlayedEventDemoData> playedEventDemoData = [];
    public OrderedDictionary<string, int> unlockMissionCountList = new();
    [SurvivesReset] public List<UnlockMissionCountData> unlockMissionCountDatas = [];

    public class PlayedEventDemoData
    {
        public uint stageId, demoId;
    }
}

/// <summary>The number of missions in a stage that each event token has opened.</summary>
public class UnlockMissionCountData
{
    public uint stageId;
    public OrderedDictionary<string, int> unlockMissionCount = new();

    public UnlockMissionCountData() { }

    public UnlockMissionCountData(uint stageId) => this.stageId = stageId;

    public bool IsStageData(uint stageId) => this.stageId == stageId;

    public int GetUnlockMissionCount(uint gemId) => unlockMissionCount.GetValueOrDefault($"{gemId}");

    public void SetUnlockMissionCount(uint gemId, int count) => unlockMissionCount[$"{gemId}"] = count;
}
