using Net;
using static CommonManager;
using static ExternalData;
using static TransitMode;

/// <summary>Rooms in which others wait for somebody to travel with. Those with a number are found only by it.</summary>
public partial class FriendPageManager
{
    [Serializable]
    public class DataPageFriendMultiTop
    {
        public InfiniteScrollMultiRoomList roomList;
        public UILabel roomIdLabel;
    }

    public Transform rootPageFriendMultiTop;
    public DataPageFriendMultiTop dataPageFriendMultiTop = new();

    private static MultiplayManager rooms => MultiplayManager.instance;

    public void OpenRoomIDSetting()
    {
        PlaySelect();
        cm.pageManager.OpenRoomIDSetting(ConnectFriendMultiGuest);
    }

    /// <summary>To the lobby of a number. Without one it is that of everybody.</summary>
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
        if (rooms.ConnectStart(roomId)) ShowRoomsAgain();
        else cm.OpenConfirmDialog(ConfirmDialogType.MultiConnectError, static close => close());
    }

    /// <summary>The next rooms of the lobby.</summary>
    public void OpenReloadRoom()
    {
        PlaySelect();
        if (rooms.client?.CurrentPlayerState is null or RoomState.Disconnect) ConnectFriendMultiGuest(ed.userInfo.searchRoomId);
        else ShowRoomsAgain();
    }

    private static void ShowRoomsAgain() => sm.TransitTo((TransitMode)ed.transitParamTo, null);

    private sealed class PageFriendMultiTop(FriendPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageFriendMultiTop data = manager.dataPageFriendMultiTop;
        private readonly RoomWindow window = new();

        /// <summary>The lobby has told of its rooms; the connection is gone.</summary>
        private bool isFilled, isOver;

        public override bool isOnTransitMode(TransitMode mode) => mode is Friend_MultiTop or Friend_MultiTop_mode;

        public override void Start()
        {
            base.Start();
            rooms.isFailed = isFilled = isOver = false;
            data.roomList.Initialize([]);
            string wanted = ed.userInfo.searchRoomId;
            data.roomIdLabel.text = string.IsNullOrEmpty(wanted) ? "-" : wanted;
            bool isThere = rooms.client is { CurrentPlayerState: not RoomState.Disconnect } && rooms.LobbyId == wanted;
            isOver = !isThere && !rooms.ConnectStart(wanted);
            if (isOver) TellLost();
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
            if (isOn && !isOver && !rooms.isFailed && !sm.isTransiting) Follow(rooms.client);
        }

        private void Follow(IRoomClient client)
        {
            if (client == null || client.isLost)
            {
                isOver = true;
                rooms.ConnectStop();
                TellLost();
            }
            else if (client.CurrentPlayerState == RoomState.Entered)
            {
                isOver = true;
                sm.LoadScene(SceneList.SceneLocation, manager.transitMode == Friend_MultiTop ? Location_Top_mission_Guest_standby : Location_Top_mission_Guest_mode_standby, false, false, null);
            }
            else if (client.CurrentPlayerState is not (RoomState.InLobby or RoomState.Entering)) { }
            else if (!isFilled && client.RoomInfoList != null) Fill(client.RoomInfoList);
            else if (client.GetAndResetLeaveCause() is var cause and (LeaveCause.Deleted or LeaveCause.WrongPass or LeaveCause.Full or LeaveCause.NotExist)) TellRefused(cause);
        }

        /// <summary>Who looks for a mission sees only rooms that go there.</summary>
        private void Fill(IReadOnlyList<RoomInfoData> all)
        {
            isFilled = true;
            cm.ConnectClose();
            uint mission = rooms.connectCaller == MultiplayManager.CallerType.SelectPlayMode ? ed.missionId : 0;
            var open = all.Where(room => room.playerCount < room.maxPlayers && (mission == 0 || room.missionId == mission)).DistinctBy(static room => room.player_id).ToList();
            data.roomList.Initialize(window.Next(open, ed.getPlayerId).Select(static room => new FriendData().SetParamForRoom(room)));
            if (open.Count == 0) cm.OpenConfirmDialog(ConfirmDialogType.NoSearchMultiRoomList, static close => close());
        }

        private static void TellLost()
        {
            cm.ConnectClose();
            cm.OpenConfirmDialog(ConfirmDialogType.MultiConnectError, static close => close());
        }

        /// <summary>Somebody was quicker, or the password is another one. The list is shown afresh.</summary>
        private void TellRefused(LeaveCause cause)
        {
            rooms.isFailed = true;
            cm.ConnectClose();
            cm.OpenConfirmDialog(cause switch
            {
                LeaveCause.Deleted => ConfirmDialogType.MultiGuestRoomBreakUp,
                LeaveCause.WrongPass => ConfirmDialogType.MultiNotMatchPassword,
                LeaveCause.Full => ConfirmDialogType.MultiRoomFull,
                _ => ConfirmDialogType.MultiRoomNotExist,
            }, close =>
            {
                close();
                rooms.isFailed = isFilled = false;
            });
        }
    }
}
