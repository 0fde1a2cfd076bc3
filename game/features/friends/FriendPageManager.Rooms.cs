using Net;
using static CommonManager;
using static ExternalData;
using static TransitMode;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>Rooms whose hosts are waiting for other players. Rooms with a number can only be found by it.</summary>
public partial class FriendPageManager
{
    [Serializable]
    public class DataPageFriendMultiTop
    {
        public InfiniteScrollMultiRoomList roomList;
        public UILabel roomIdLabel, nobody;
    }

    public Transform rootPageFriendMultiTop;
    public DataPageFriendMultiTop dataPageFriendMultiTop = new();

    private static MultiplayManager rooms => MultiplayManager.instance;

    public void OpenRoomIDSetting()
    {
        Play(SE_Type.SE_SELECT);
        cm.pageManager.OpenRoomIDSetting(ConnectFriendMultiGuest);
    }

    /// <summary>Opens the lobby with a number, or the public one if there is no number.</summary>
    public void ConnectFriendMultiGuest(string roomId)
    {
        ConfirmDialogType? fault = new RoomSettingData(true, roomId, false, "", "").validateRoomId() switch
        {
            RoomSettingData.ValidateResult.shortLength => ConfirmDialogType.MultiShortRoomId,
            RoomSettingData.ValidateResult.wrongCode => ConfirmDialogType.MultiWrongRoomId,
            _ => null,
        };
        if (fault != null)
        {
            cm.OpenConfirmDialog(fault.Value, static close => close());
            return;
        }
        ed.userInfo.searchRoomId = roomId;
        ed.userInfo.Save();
        rooms.ConnectStop();
        ShowRoomsAgain();
    }

    /// <summary>Shows the next rooms of the lobby.</summary>
    public void OpenReloadRoom()
    {
        Play(SE_Type.SE_SELECT);
        ShowRoomsAgain();
    }

    private static void ShowRoomsAgain() => sm.Go((TransitMode)ed.transitParamTo);

    private sealed class PageFriendMultiTop(FriendPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageFriendMultiTop data = manager.dataPageFriendMultiTop;
        private readonly RoomWindow window = new();

        /// <summary>Whether the list shows the rooms that the lobby has sent.</summary>
        private bool isInitList;

        /// <summary>Whether the player was told that there are no rooms, and is waiting for one.</summary>
        private bool knowsOfNone;

        public override bool isOnTransitMode(TransitMode mode) => mode is Friend_MultiTop or Friend_MultiTop_mode;

        public override void Start()
        {
            base.Start();
            rooms.isFailed = isInitList = knowsOfNone = false;
            data.roomList.Initialize([]);
            data.nobody.sceneObject.SetActive(false);
            string wanted = ed.userInfo.searchRoomId ?? "";
            data.roomIdLabel.text = wanted == "" ? "-" : wanted;
            string lobby = rooms.LobbyId.StartsWith(MultiplayManager.DEFAULT_LOBBY_PREFIX) ? "" : rooms.LobbyId;
            if (rooms.CurrentPlayerState == Code.Disconnect || lobby != wanted) um.ConnectMultiGuest(wanted);
            else cm.ConnectOpen();
        }

        public override void End()
        {
            base.End();
            cm.ConnectClose();
        }

        public override void Update()
        {
            base.Update();
            if (!isOn) return;
            nm.LookForVisitors(static () => cm.FooterIconRequestCount());
            if (!sm.isTransiting && um.CheckConnectMulti(static () => { })) UpdateMulti();
        }

        /// <summary>Shows the rooms of the lobby, or enters the one that the player has selected.</summary>
        private void UpdateMulti()
        {
            if (um.IsTransitToGuestStandby())
                sm.Go(manager.transitMode == Friend_MultiTop ? Location_Top_mission_Guest_standby : Location_Top_mission_Guest_mode_standby);
            else if (rooms.CurrentPlayerState is Code.Disconnect or Code.Connecting) AwaitLine();
            else if (rooms.CurrentPlayerState is not (Code.InLobby or Code.Entering)) { }
            else if (!isInitList)
            {
                if (knowsOfNone ? FindOpen().Count > 0 : um.CheckRoomList(AwaitRooms)) SetScrollRoomList();
            }
            else if (rooms.GetAndResetLeaveCause() is var cause and not (LeaveCause.None or LeaveCause.MySelf))
                um.FailedJoinRoom(cause, () => isInitList = false);
        }

        private void AwaitRooms()
        {
            rooms.isFailed = false;
            knowsOfNone = true;
            data.roomList.Initialize([]);
            data.nobody.sceneObject.SetActive(true);
        }

        /// <summary>No room can be entered while the connection is broken. When it is restored, the lobby sends its rooms again.</summary>
        private void AwaitLine()
        {
            if (cm.isFree && !knowsOfNone) cm.ConnectOpen(); // keeps a window open in which the player is typing
            isInitList = false;
        }

        /// <summary>If the player has selected a mission, only rooms for that mission are returned.</summary>
        private static List<RoomInfoData> FindOpen()
        {
            var filter = new MultiMissionFilter { missionId = rooms.connectCaller == MultiplayManager.CallerType.SelectPlayMode ? ed.missionId : 0 };
            return [.. filter.GetFilteredRoomArray((rooms.RoomInfoList ?? []).Values, ed.getPlayerRank, ed.getCurrentTeamLeaderData.chara_level)
                .Select(MultiplayManager.GetRoomInfoData).DistinctBy(static room => room.player_id)];
        }

        private void SetScrollRoomList()
        {
            var open = FindOpen();
            (isInitList, knowsOfNone) = (open.Count > 0, open.Count == 0);
            data.roomList.Initialize(window.GetRoomList(open, ed.getPlayerId).Select(static room => new FriendData().SetParamForRoom(room)));
            data.nobody.sceneObject.SetActive(knowsOfNone);
            if (knowsOfNone && cm.isFree) cm.OpenConfirmDialog(ConfirmDialogType.NoSearchMultiRoomList, static close => close());
        }
    }
}
