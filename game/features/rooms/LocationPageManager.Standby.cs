using static CommonManager;
using static ExternalData;
using static TransitMode;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>The page in a room: who is there, and the host's button to start.</summary>
public partial class LocationPageManager
{
    [Serializable]
    public class DataPageLocationStandby
    {
        public MissionSubject missionSubject;
        public UILabel RoomIdValue, PasswordValue, dropRateValue, staminaValue;
        public SceneObject action, dropRate, wait;
        public UISprite dropRateBox;
        public UIButton MissionStartButtonMulti;
        public List<LocationRoomMember> members = [];
    }

    public Transform rootPageStandby, rootPageRoomEnd;
    public DataPageLocationStandby dataPageLocationStandby = new();

    public void OnClickMailSendButton() => sm.Go(MailBox_MailEdit);

    public void OnClickMissionTeamConfirmationButton()
    {
        if (um.CheckCharaListFull(null)) return;
        Play(SE_Type.SE_MODE_CHANGE_AUDIO);
        cm.OpenCommonDialog(CommonDialogType.MultiMissionTeamConfirmation, static close =>
        {
            close();
            um.OnClickSelectMissionStageMultiHost();
        }, static close => close());
    }

    private sealed class PageLocationStandby(LocationPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageLocationStandby data = manager.dataPageLocationStandby;
        private int beforeMemberCount;

        private static bool isGoals => page is >= Location_SubMission_Mission_Host and <= Location_SubMission_Mission_Guest_mode;

        public override bool isOnTransitMode(TransitMode mode) => mode is >= Location_Top_mission_Host_standby and <= Location_Top_mission_Guest_mode_standby
            or >= Location_SubMission_Mission_Host and <= Location_SubMission_Mission_Guest_mode;

        public override void Start()
        {
            base.Start();
            beforeMemberCount = 0;
            um.isChangePlayerList = false;
            if (!isHosting && !TakeMission()) return;
            data.missionSubject.SetMissionData(ed.userInfo.selectMissionData, null);
            SetIdAndPass(data.RoomIdValue, data.PasswordValue);
            data.action.SetActive(isHosting);
            data.MissionStartButtonMulti.sceneObject.SetActive(isHosting);
            data.wait.SetActive(!isHosting);
            if (ed.GetMissionInfo(ed.missionId) is { } mission) data.staminaValue.text = MissionListItem.StaminaText(mission, ed.stageId);
            ReloadLocationTop();
        }

        /// <summary>A guest gets the mission from the room's name. The guest's tables may be older than the host's.</summary>
        private static bool TakeMission()
        {
            var goal = new RoomInfoData();
            if (rooms.CurrentRoom is not { } room) return true; // the next frame finds out why
            MultiplayManager.GetRoomInfoDataFromName(room.Name, goal);
            if (ed.GetStageData((GameConfig.StageCategory)ed.GetStageCategoryId(goal.stageId), goal.stageId) is not { } stage
                || ed.GetMissionInfo(goal.missionId) is not { } mission)
            {
                rooms.ConnectStop();
                NetworkManager.TellOfNewData();
                return false;
            }
            um.SetSelectStageData(0, stage, static () => { });
            um.SetSelectMissionData(goal.missionId, null);
            return true;
        }

        /// <summary>Shows who is in the room. The host is told about new players, and can start when there is at least one.</summary>
        private void ReloadLocationTop()
        {
            int count = ed.getMultiPlayerNameList.Count(static player => player.player_id != 0);
            SetMultiStanByTeam(count);
            manager.ShowDropRate(ed.GetMissionInfo(ed.missionId), data.dropRate, data.dropRateValue, data.dropRateBox);
            if (!isHosting) return;
            um.hasNewGuest = false;
            if (beforeMemberCount > 0 && count > beforeMemberCount)
            {
                Services.device.Vibrate();
                Play(SE_Type.SE_MULTI_ADD_MEMBER_AUDIO);
            }
            beforeMemberCount = count;
            data.MissionStartButtonMulti.SetOpen(count > 1, ed.GetLanguageData("rooms_alone"));
        }

        private void SetMultiStanByTeam(int count)
        {
            var (players, units) = (ed.getMultiPlayerNameList, ed.getMultiTeamCharaData);
            for (int i = 0; i < data.members.Count; i++)
            {
                // With two players, the host brings twice as many units.
                var player = players[i].player_id != 0 ? players[i] : count == 2 ? players[0] : null;
                data.members[i].Show(player, units.ElementAtOrDefault(2 * i), units.ElementAtOrDefault(2 * i + 1), isHosting
                    && player != null && player.player_id != ed.getPlayerId);
            }
        }

        public override void Update()
        {
            base.Update();
            if (!isOn || sm.isTransiting || rooms.isFailed) return;
            if (isHosting) UpdateStandby();
            else UpdateStandbyGuest();
        }

        private void UpdateStandbyGuest()
        {
            if (um.CheckReceiveMissionDataGuest()) um.OnClickSelectMissionStageMultiGuest();
            else UpdateStandby();
        }

        private void UpdateStandby()
        {
            if (isGoals || CheckDisconnect() || CheckLeaveRoom() || !um.isChangePlayerList) return;
            um.isChangePlayerList = false;
            ReloadLocationTop();
        }

        /// <summary>Returns whether the connection is lost. It may be restored for a while. If it isn't, the player is told.</summary>
        private static bool CheckDisconnect()
        {
            if (rooms.CurrentPlayerState is not (Code.Disconnect or Code.Connecting or Code.Entering)) return false;
            // Players who leave the room stay on this page until the next one has loaded.
            if (!rooms.isCurrentRoom && rooms.LastLeaveCause != LeaveCause.MySelf) Leave(Location_ConnectOut);
            return true;
        }

        /// <summary>Returns whether the player is no longer in the room, and says why unless the player has left it.</summary>
        private static bool CheckLeaveRoom()
        {
            if (rooms.CurrentPlayerState != Code.InLobby) return false;
            var cause = rooms.LastLeaveCause;
            if (cause != LeaveCause.MySelf) Leave(cause switch
            {
                LeaveCause.Kicked when !isHosting => Location_Kickout,
                // A host is only removed if the player has opened or entered another room in a second window.
                LeaveCause.Kicked or LeaveCause.Deleted => isHosting ? Location_HostRoomBreakUp : Location_GuestRoomBreakUp,
                _ => Location_ConnectOut,
            });
            return true;
        }

        private static void Leave(TransitMode why)
        {
            um.atKicked = page;
            rooms.ConnectStop();
            rooms.isFailed = true;
            sm.Go(why);
        }
    }

    /// <summary>Says why the room is gone, then opens the page from which the player can look for others again.</summary>
    private sealed class PageLocationRoomEnd(LocationPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is >= Location_HostRoomBreakUp and <= Location_Kickout;

        public override void Start()
        {
            base.Start();
            (ConfirmDialogType notice, Action next) = page switch
            {
                Location_HostRoomBreakUp => (ConfirmDialogType.MultiHostRoomBreakUp, ToSettings),
                Location_GuestRoomBreakUp => (ConfirmDialogType.MultiGuestRoomBreakUp, ToHome),
                Location_Kickout => (ConfirmDialogType.LocationMultiKickout, static () => um.ToRoomList()),
                _ => (ConfirmDialogType.MultiConnectOut, isHosting ? ToSettings : (Action)ToHome),
            };
            cm.OpenConfirmDialog(notice, close =>
            {
                close();
                next();
            });
        }

        private static void ToSettings() => sm.Go(Location_Top_mission_Host_Setting);
        private static void ToHome() => sm.Go(Home_Home);
    }
}
