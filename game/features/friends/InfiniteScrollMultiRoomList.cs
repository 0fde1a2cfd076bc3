using Net;
using static CommonManager;
using static ExternalData;

/// <summary>The rooms that a player can enter, each shown as its host.</summary>
public sealed class InfiniteScrollMultiRoomList : InfiniteScrollCommonListBase<FriendData, InfiniteScrollMultiRoomListItem>
{
    public void Initialize(IEnumerable<FriendData> hosts) => SetRecords([.. hosts], true);

    protected override void ShowRecord(InfiniteScrollMultiRoomListItem row, FriendData host) => row.SetData(host);
}

/// <summary>A room in the list. A tap enters it.</summary>
public sealed class InfiniteScrollMultiRoomListItem : InfiniteScrollItemBase
{
    public MultiListItem item;

    private FriendData host;

    private static CommonManager cm => CommonManager.instance;
    private static MultiplayManager rooms => MultiplayManager.instance;

    public void SetData(FriendData host)
    {
        this.host = host;
        item.SetData(host);
    }

    public void OnClickMultiRoom()
    {
        (ed.selectPlayerId, ed.selectFriendData) = (host.player_id, host);
        Play(SE_Type.SE_SELECT);
        var mode = ed.GetMissionPlayMode();
        if (mode == MissionPlayMode.MultiHost)
            SceneManager.instance.Go(TransitMode.Location_Top_mission_Host_standby);
        if (mode != MissionPlayMode.MultiGuest) return;
        // The host may have opened a room for another mission since the list was shown.
        var room = rooms.RoomInfoList?.Values.FirstOrDefault(room => MultiplayManager.GetRoomInfoData(room) is var now
            && (now.player_id, now.missionId) == (host.player_id, host.missionId));
        if (room == null || rooms.CurrentPlayerState != MultiplayPlayer.ActionStateCode.InLobby) cm.OpenConfirmDialog(ConfirmDialogType.MultiRoomNotExist, static close =>
        {
            close();
            SceneManager.instance.GetPageManager<FriendPageManager>().OpenReloadRoom();
        });
        else if (string.IsNullOrEmpty(host.password)) JoinMultiRoom(room, "");
        else cm.pageManager.OpenRoomPasswordSetting(password =>
        {
            if (CommonPageManager.PasswordFault(new(true, "", true, password, "")) is { } fault)
            {
                cm.OpenConfirmDialog(fault, static close => close());
                return;
            }
            ed.userInfo.inputRoomPassword = password;
            JoinMultiRoom(room, password);
        });
    }

    /// <summary>The page handles the result.</summary>
    private static void JoinMultiRoom(RoomListing room, string password)
    {
        UIManager.instance.isChangePlayerList = false; // the list of a room may arrive just as the player is removed from it
        if (rooms.JoinRoom(room, password)) cm.ConnectOpen();
    }
}
