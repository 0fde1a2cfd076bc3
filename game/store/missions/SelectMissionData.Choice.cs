public partial class SelectMissionData
{
    private const int ReviewStage = 1001;

    public void SetStageData(int stage_id, int stage_public_id, string stageLabel, string stageName, int category)
    {
        this.stage_id = stage_id;
        this.stage_public_id = stage_public_id;
        this.stageLabel = stageLabel;
        this.stageName = stageName;
        this.category = category;
    }

    /// <summary>Selects a mission of the selected stage.</summary>
    public void SetMissionData(
        int mission_id, bool isClear, int mission_public_id, string name, List<SubMissionData> subMisisons, bool isInterrupted)
    {
        var mission = ExternalData.instance.GetMissionInfo((uint)mission_id);
        var stage = ExternalData.instance.GetStageData((GameConfig.StageCategory)category, stage_id);
        this.mission_id = mission_id;
        this.mission_public_id = mission_public_id;
        this.name = name;
        this.subMisisons = subMisisons;
        this.isClear = isClear;
        this.isInterrupted = isInterrupted;
        getCoin = (uint)(mission?.maxCoin ?? 0);
        rule = mission?.rule ?? 0;
        isLastMission = stage?.missionList.LastOrDefault() == (uint)mission_id;
        InitInvitedFriends();
    }

    /// <summary>Selects the first battle, which comes with the program.</summary>
    public void SetInAppMissionData(int mission_id, int mission_public_id, string name)
    {
        this.mission_id = mission_id;
        this.mission_public_id = mission_public_id;
        this.name = name;
        getCoin = rule = 0;
        subMisisons = [];
        isClear = isLastMission = isInterrupted = false;
        InitInvitedFriends();
    }

    public void SetInterrupted(bool isInterrupted) => this.isInterrupted = isInterrupted;

    public void InitInvitedFriends() => invitedMailFriends = [];

    public bool IsInvitedFriend(ulong friendId) => invitedMailFriends?.Contains(friendId) == true;

    public void SetInvitedFriend(ulong friendId)
    {
        invitedMailFriends ??= [];
        if (!invitedMailFriends.Contains(friendId)) invitedMailFriends.Add(friendId);
    }
}

[Offered]
public partial class SelectMissionData
{
    /// <summary>Selects a stage by its id, with the values of the table.</summary>
    public void SetStageData(int stage_id)
    {
        var store = ExternalData.instance;
        var stageCategory = store.GetStageCategoryId(stage_id);
        if (store.GetStageData((GameConfig.StageCategory)stageCategory, stage_id) is not { } stage) return;
        SetStageData(stage_id, stage.publicID, stage.name, store.GetLanguageData(stage.langStageNameId), stageCategory);
    }

    /// <summary>Whether the player should be asked for a review after clearing the mission.</summary>
    public bool IsOpenReview() => !isClear && isLastMission && stage_id == ReviewStage;

    public string ToStringDebugLog() => $"stage_id={stage_id} | mission_id={mission_id} | name={name} | category={category}";
}
