using Net;
using static CommonManager;
using static TransitMode;

/// <summary>The players of a room set out: the server tells the host what happens, and he tells his guests.</summary>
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
                sm.SetTransitBackButton(true); // the room is on its way: nobody breaks it up now
                cm.HeaderStaminaInfoUpdate(ed.getSelectMissionStamina, SetOutTogether);
            }
            else cm.SetTransitMaskCollider(false);
        }, answer =>
        {
            var status = (StatusCode)answer.status_code;
            if (status == StatusCode.ConflictGuest) LoseGuests();
            else if (status == StatusCode.ClosedMission) NetworkManager.IsMissionResponseOk(status, static () =>
            {
                mm.ConnectStop(); // nobody can set out from this room any more
                ToOpenStages();
            });
            else if (!NetworkManager.IsMissionResponseOk(status, null)) WaitOn();
        });
    }

    private void LoseGuests() => cm.OpenConfirmDialog(ConfirmDialogType.MultiNoMember, close =>
    {
        close();
        WaitOn();
    });

    /// <summary>Nobody has set out: others may come again.</summary>
    private void WaitOn()
    {
        cm.SetTransitMaskCollider(false);
        SetMissionStart(true);
        mm.Client.SetVisible(true);
        mm.SetUpdateCallback(MultiplayCallbackHost);
    }

    private static void SetOutTogether()
    {
        mm.Client.OrderedIds = [mm.Client.UserId, .. ed.multi_player_list.multi_guest.Keys]; // somebody may have come in since he tapped
        mm.StandbyToBattle();
        var start = nm.startMultiHostData;
        OrderedDictionary<string, NetworkManager.ResStartSolo> guests = new();
        foreach (var (id, guest) in start.guest_player_info_list) guests[id] = new()
        {
            u_status = start.u_status, hash = start.hash, enemy_sets = start.enemy_sets, drop_units = guest.drop_units, drop_gems = guest.drop_gems,
            date = ed.userInfo.specialAttackStartTime,
        };
        mm.SendDataJson(JsonDataKind.MultiPlayerList, ed.SerializeMultiPlayerList()); // somebody may only now be back from a lost line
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
        nm.StartMultiGuest(static _ =>
        {
            ed.userInfo.SaveCurrentTeamLuck(Location_Top_mission_Host_standby);
            mm.SetUpdateCallback(null);
            mm.StandbyToBattle();
            cm.ConnectClose();
            Fight(ed.missionId);
        }, static answer => NetworkManager.IsMissionResponseOk((StatusCode)answer.status_code, null));
    }

    private static void Fight(uint missionId)
    {
        ed.userInfo.DeleteNewMission(missionId);
        sm.Go(Battle_Main);
    }
}
