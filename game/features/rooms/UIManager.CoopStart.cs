using System.Collections;
using Net;
using static CommonManager;
using static TransitMode;

/// <summary>Starts a co-op mission: the server sends the mission's data to the host, and the host to the guests.</summary>
public partial class UIManager
{
    public void OnClickSelectMissionStageMultiHost()
    {
        SetMissionStart(false);
        cm.SetTransitMaskCollider(true);
        var player = ed.userInfo;
        uint missionId = (uint)player.selectMissionData.mission_id;
        ed.subMissionAchievementInfo = new(ed.GetMissionInfo(missionId)?.subMission ?? []);
        player.SaveCurrentTeamLuck(Location_Top_mission_Host_standby);
        mm.Client.SetVisible(false);
        mm.SetUpdateCallback(null);
        if (mm.PlayerCountInRoom < 2)
        {
            LoseGuests();
            return;
        }
        ulong[] guests = [.. ed.multi_player_list.multi_guest.Values.Select(static guest => guest.player_id)];
        nm.StartMultiHost(missionId, [], guests, answer =>
        {
            if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code))
            {
                sm.SetTransitBackButton(true); // the room can't be closed any more
                cm.HeaderStaminaInfoUpdate(ed.getSelectMissionStamina, SetOutTogether);
            }
            else cm.SetTransitMaskCollider(false);
        }, answer =>
        {
            var status = (StatusCode)answer.status_code;
            if (status == StatusCode.ConflictGuest) LoseGuests();
            else if (status == StatusCode.ClosedMission) NetworkManager.IsMissionResponseOk(status, static () =>
            {
                mm.ConnectStop(); // the room can't start a mission any more
                ToOpenStages();
            });
            else if (status != StatusCode.Conflict && !NetworkManager.IsMissionResponseOk(status, null)) WaitOn(); // a conflict restarts the game
        });
    }

    private void LoseGuests() => cm.OpenConfirmDialog(ConfirmDialogType.MultiNoMember, close =>
    {
        close();
        WaitOn();
    });

    /// <summary>The mission hasn't started, so others may join again.</summary>
    private void WaitOn()
    {
        cm.SetTransitMaskCollider(false);
        SetMissionStart(true);
        mm.Client.SetVisible(true);
        mm.SetUpdateCallback(MultiplayCallbackHost);
    }

    private static void SetOutTogether()
    {
        mm.Client.OrderedIds = [mm.Client.UserId, .. ed.multi_player_list.multi_guest.Keys]; // without players who have joined since the tap
        mm.StandbyToBattle();
        var start = nm.startMultiHostData;
        OrderedDictionary<string, NetworkManager.ResStartSolo> guests = new();
        foreach (var (id, guest) in start.guest_player_info_list) guests[id] = new()
        {
            u_status = start.u_status, hash = start.hash, enemy_sets = start.enemy_sets, drop_units = guest.drop_units, drop_gems = guest.drop_gems,
            date = ed.userInfo.specialAttackStartTime,
        };
        mm.SendDataJson(JsonDataKind.MultiPlayerList, ed.SerializeMultiPlayerList()); // a guest may only just have reconnected
        mm.SendGuestInfoList(StringUtil.Serialize(guests), (uint)Dice.Range(0, int.MaxValue));
        Fight(ed.missionId);
    }

    public void OnClickSelectMissionStageMultiGuest()
    {
        if (!mm.IsHostPlayerExist)
        {
            cm.ConnectClose();
            cm.OpenConfirmDialog(ConfirmDialogType.MultiGuestRoomBreakUp, static close =>
            {
                close();
                mm.ConnectStop();
                sm.Go(Location_Top_mission_Guest_Setting);
            });
            return;
        }
        nm.StartMultiGuest(_ =>
        {
            ed.userInfo.SaveCurrentTeamLuck(Location_Top_mission_Host_standby);
            mm.SetUpdateCallback(null);
            mm.StandbyToBattle();
            cm.ConnectClose();
            StartRoutine(FollowHost());
        }, static answer => NetworkManager.IsMissionResponseOk((StatusCode)answer.status_code, null));
    }

    /// <summary>The player may just be opening a unit's details. Until they are open, the change to the battle would be refused.</summary>
    private static IEnumerator FollowHost()
    {
        while (sm.isTransiting || sm.isTransitMaskCollider) yield return null;
        Fight(ed.missionId);
    }

    private static void Fight(uint missionId)
    {
        ed.userInfo.DeleteNewMission(missionId);
        sm.Go(Battle_Main);
    }
}
