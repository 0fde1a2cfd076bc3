/// <summary>League battles against friends. The host's room keeps its id for a while.</summary>
public partial class ExternalData
{
    public bool IsValidFriendBattleId() => userInfo.friendBattleRoomId != "" && !isResetedFriendBattleId &&
        (DateTime.UtcNow - userInfo.friendBattleSetTime).TotalMinutes < playerParamInfo.friendBattleRoomIdKeepMinute;

    public void SetFriendBattleId(string id) => (userInfo.friendBattleRoomId, userInfo.friendBattleSetTime) = (id, DateTime.UtcNow);

    public void ResetFriendBattleId() => userInfo.friendBattleSetTime = DateTime.MinValue;

    public bool isResetedFriendBattleId => userInfo.friendBattleSetTime == DateTime.MinValue;

    /// <summary>Returns whether an entered id is long enough, and otherwise the dialog that says so.</summary>
    public bool CheckValidateFriendBattleRoomID(string id, out int dialog)
    {
        bool isLongEnough = id.Length >= ROOM_ID_LENGTH_MAX;
        dialog = (int)(isLongEnough ? CommonManager.ConfirmDialogType.None : CommonManager.ConfirmDialogType.LeagueFriendBattleShortPassword);
        return isLongEnough;
    }

    public uint selectedLeagueFriendBattleWinCount => u_rtpvpPractice?.win_count ?? 0;

    public uint selectedLeagueFriendBattleLoseCount => u_rtpvpPractice?.lose_count ?? 0;

    public uint selectedLeagueFriendBattleDrawCount => u_rtpvpPractice?.draw_count ?? 0;

    public uint selectedLeagueFriendBattleTotalMatchCount =>
        selectedLeagueFriendBattleWinCount + selectedLeagueFriendBattleLoseCount + selectedLeagueFriendBattleDrawCount;
}
