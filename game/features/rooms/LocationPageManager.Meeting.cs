using static ExternalData;
using static GameConfig;
using static TransitMode;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>The preparations for a co-op mission: the player selects a team, then opens a room or looks for one.</summary>
public partial class LocationPageManager
{
    [Serializable]
    public class DataPageLocationMeeting
    {
        public SceneObject room, guests, veil;
        public UILabel RoomIdValue, PasswordValue, okText;
        public UIButton OkButton;
    }

    public Transform rootPageMeeting;
    public DataPageLocationMeeting dataPageLocationMeeting = new();

    private static MultiplayManager rooms => MultiplayManager.instance;
    private static bool isHosting => ed.GetMissionPlayMode() == MissionPlayMode.MultiHost;
    private static bool isInvited => rooms.connectCaller == MultiplayManager.CallerType.Mail;

    /// <summary>Whether the player is preparing for a co-op mission.</summary>
    public static bool isMeeting => page is >= Location_Top_mission_Host_Setting and <= Location_Top_mission_Guest_mode_Setting
        or >= Location_Top_ChangePosition_mission_Host_Setting and <= Location_Top_ChangePosition_mission_Guest_mode_Setting;

    public void OnClickRoomSettingButton() => cm.pageManager.OnClickRoomSetting();

    /// <summary>The team has to be saved on the server before the other players see it.</summary>
    public void OnClickOkButton()
    {
        if (rollListAdviser.isRollListStatic || um.isClickStandbyOk) return;
        Play(SE_Type.SE_SELECT);
        SaveTeams(() =>
        {
            if (!isMeeting) return;
            ed.InitializeMultiPlayerList();
            um.SetupBattleOkMulti();
        });
    }

    private sealed class PageLocationMeeting(LocationPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageLocationMeeting data = manager.dataPageLocationMeeting;

        /// <summary>Whether a room was requested. If the player returns to the lobby after that, the request was refused.</summary>
        private bool isAsked;

        public override bool isOnTransitMode(TransitMode mode) => mode is >= Location_Top_mission_Host_Setting and <= Location_Top_mission_Guest_mode_Setting
            or >= Location_Top_ChangePosition_mission_Host_Setting and <= Location_Top_ChangePosition_mission_Guest_mode_Setting;

        public override void Start()
        {
            base.Start();
            StartMultiMode();
            data.room.SetActive(isHosting);
            data.guests.SetActive(!isHosting);
            data.veil.SetActive(isChangingPlaces);
            data.okText.text = ed.GetLanguageData(isHosting ? "rooms_open" : isInvited ? "rooms_enter" : "rooms_look");
        }

        /// <summary>Leaves the previous room and resets its state.</summary>
        private void StartMultiMode()
        {
            rooms.ConnectStop();
            rooms.GetAndResetLeaveCause();
            rooms.isFailed = um.isClickStandbyOk = um.isChangePlayerList = isAsked = false;
        }

        public override void Update()
        {
            base.Update();
            if (!isOn || sm.isTransiting) return;
            if (isHosting) SetIdAndPass(data.RoomIdValue, data.PasswordValue);
            if (!um.isClickStandbyOk) return;
            isAsked &= rooms.CurrentPlayerState is not (Code.Disconnect or Code.Connecting); // the answer is lost with the connection
            if (isHosting) UpdateSettingHost();
            else if (isInvited) UpdateSettingGuest();
        }

        /// <summary>Cancels a room that is still being opened when the player leaves the page. Otherwise the room would stay open without its host.</summary>
        public override void End()
        {
            base.End();
            if (!(isHosting || isInvited) || !um.isClickStandbyOk || rooms.CurrentPlayerState == Code.Entered) return;
            um.isClickStandbyOk = false;
            rooms.ConnectStop();
            cm.ConnectClose();
        }

        /// <summary>Opens the room, then its page.</summary>
        private void UpdateSettingHost()
        {
            if (!um.CheckConnectMulti(null)) return;
            if (rooms.CurrentPlayerState == Code.Entered)
            {
                cm.ConnectClose();
                sm.Go(Location_Top_mission_Host_standby);
            }
            else if (rooms.CurrentPlayerState == Code.InLobby)
            {
                isAsked = !isAsked && AskForRoom();
                if (!isAsked) um.FailedCreateRoom();
            }
        }

        private static bool AskForRoom()
        {
            var (setting, leader) = (ed.userInfo.roomSetting, ed.getCurrentTeamLeaderData);
            string password = setting is { isRoom: true, isPassword: true } ? setting.password : "";
            ed.userInfo.selectMissionData.InitInvitedFriends();
            return rooms.CreateRoom(ed.getPlayerRank, leader, MULTI_PLAY_USER_MAX, password, setting.comment, ed.stageId, ed.stageTypeIndex, ed.missionId,
                ed.getFrameInfoData.frame_id, ed.getTeamTrendPoint, leader.grade);
        }

        /// <summary>Joins the room of the player who has sent the invitation.</summary>
        private void UpdateSettingGuest()
        {
            if (!um.CheckConnectMulti(ToHome, isMailInvitation: true)) return;
            if (um.IsTransitToGuestStandby())
            {
                rooms.connectCaller = MultiplayManager.CallerType.Default;
                sm.Go(Location_Top_mission_Guest_standby);
            }
            else if (rooms.CurrentPlayerState != Code.InLobby) { }
            else if (isAsked) TellRefused(rooms.GetAndResetLeaveCause());
            else if (um.CheckRoomList(ToHome))
            {
                var letter = ed.selectMailData;
                var room = rooms.RoomInfoList.Values.FirstOrDefault(room => MultiplayManager.IsMeant(letter, room));
                isAsked = room != null && rooms.JoinRoom(room, letter.room_pass);
                if (isAsked) cm.ConnectOpen();
                else TellRefused(room == null ? LeaveCause.NotExist : rooms.GetAndResetLeaveCause());
            }
        }

        private void TellRefused(LeaveCause cause)
        {
            rooms.ConnectStop();
            um.FailedJoinRoom(cause, () => um.isClickStandbyOk = isAsked = false);
        }

        private static void ToHome()
        {
            rooms.ConnectStop();
            sm.Go(Home_Home);
        }
    }

    private static void SetIdAndPass(UILabel number, UILabel password)
    {
        if (!isHosting)
        {
            number.text = rooms.LobbyId is "" or ['_', ..] ? "-" : rooms.LobbyId;
            password.text = rooms.RoomPassword == "" ? "-" : rooms.RoomPassword;
            return;
        }
        var setting = ed.userInfo.roomSetting;
        number.text = setting is { isRoom: true } ? setting.roomId : "-";
        password.text = setting is { isRoom: true, isPassword: true } ? setting.password : "-";
    }
}
