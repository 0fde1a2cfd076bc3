/// <summary>The selected stage and mission, which the mission pages pass on to the battle and its result.</summary>
public partial class SelectMissionData
{
    public int stage_id, stage_public_id;
    public int mission_id, mission_public_id;
    public uint getCoin;
    public string stageLabel, stageName;
    public string name = "";
    /// <summary>A <see cref="GameConfig.StageCategory"/>.</summary>
    public int category;
    public List<SubMissionData> subMisisons = [];
    public uint rule;
    public bool isClear, isLastMission, isInterrupted;
    public List<ulong> invitedMailFriends = [];

    public SelectMissionData Clone() => (SelectMissionData)MemberwiseClone();
}
