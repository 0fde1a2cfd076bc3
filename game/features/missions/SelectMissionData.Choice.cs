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

    /// <summary>The first battle, which comes with the program.</summary>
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

    public void SetInvitedFriend(ulong friendId)
    {
        invitedMailFriends ??= [];
        if (!invitedMailFriends.Contains(friendId)) invitedMailFriends.Add(friendId);
    }

    /// <summary>Whether clearing the mission is the moment to ask for a review.</summary>
    public bool IsOpenReview() => !isClear && isLastMission && stage_id == ReviewStage;
}
