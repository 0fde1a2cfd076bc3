using Net;
using static ExternalData;
using static TransitMode;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>The ways of a host and of his guests into a room, and what they tell each other there.</summary>
public partial class UIManager
{
    /// <summary>From which page a guest was sent away.</summary>
    public TransitMode atKicked { get; set; }

    /// <summary>Somebody has come or gone, and the page must show it.</summary>
    public bool isChangePlayerList { get; set; }

    private bool isReceiveMissionData;

    /// <summary>The player is ready to meet others. False if his team costs too much.</summary>
    public bool SetupBattleOkMulti()
    {
        if (sm.IsCurrentTeamCostOverMissionStart()) return false;
        isClickStandbyOk = true;
        if (ed.GetMissionPlayMode() == MissionPlayMode.MultiHost) ConnectMultiHost();
        else if (mm.connectCaller == MultiplayManager.CallerType.Mail) ConnectMultiGuest(ed.selectMailData.room_id);
        else if (ConnectMultiGuest(ed.userInfo.searchRoomId)) ToRoomList();
        return true;
    }

    /// <summary>The list connects by itself, if nobody has done it yet.</summary>
    public void ToRoomList()
    {
        var page = (TransitMode)ed.transitParamTo;
        if (page == Location_Kickout) page = atKicked;
        if (page is Location_Top_mission_Guest_Setting or Location_Top_mission_Guest_standby) sm.Go(Friend_MultiTop);
        if (page is Location_Top_mission_Guest_mode_Setting or Location_Top_mission_Guest_mode_standby) sm.Go(Friend_MultiTop_mode);
    }

    // ---- the host ------------------------------------------------------------------------------------------------

    public bool ConnectMultiHost()
    {
        var setting = ed.userInfo.roomSetting ??= new();
        return ConnectMulti(setting.isRoom ? setting.roomId : "", "", MultiplayCallbackHost);
    }

    private bool ConnectMulti(string lobby, string paramsJson, Action callback)
    {
        cm.ConnectOpen();
        retryRoomListCount = MostAttempts;
        if (!mm.ConnectStart(lobby, paramsJson))
        {
            FailedConnectMultiToStay(null);
            return false;
        }
        mm.SetUpdateCallback(callback);
        return true;
    }

    /// <summary>Whenever somebody comes or goes, the host tells all who is there now.</summary>
    public void MultiplayCallbackHost()
    {
        if (ed.GetMissionPlayMode() != MissionPlayMode.MultiHost || mm.CurrentPlayerState is not (Code.Entered or Code.Prepare) || !UpdateMultiGuestData()) return;
        isChangePlayerList = true;
        mm.SendDataJson(JsonDataKind.MultiPlayerList, ed.SerializeMultiPlayerList());
        mm.UpdatePlayerListInRoom();
    }

    private static bool UpdateMultiGuestData()
    {
        if (mm.CurrentRoom is not { } room || mm.playerIdList is not { } known) return false;
        var gone = known.Where(id => id != null && mm.GetPlayerByUserId(id) == null).ToList();
        var come = room.Players.Values.Where(player => player != room.MasterPlayer && !known.Contains(player.UserId)).ToList();
        gone.ForEach(ed.RemoveMultiGuestData);
        foreach (var player in come)
        {
            // Whoever can't say with whom he comes would have no place on the field.
            if (Json.ReadOrDefault<MultiJoinPlayerData>(player.ParamsJson) is { } guest && ed.CanBe(guest)
                && $"{guest.player_id}" == player.UserId) ed.AddMultiGuestData(guest);
            else mm.KickPlayer(player.number);
        }
        return gone.Count + come.Count > 0;
    }

    // ---- his guests ----------------------------------------------------------------------------------------------

    public bool ConnectMultiGuest(string lobbyId)
    {
        isReceiveMissionData = isChangePlayerList = false;
        return ConnectMulti(lobbyId, ed.SerializeMultiJoinGuestData, MultiplayCallbackGuest);
    }

    /// <summary>The player is in a room, and knows who else is. True once. A host who doesn't tell it for long is as good as gone.</summary>
    public bool IsTransitToGuestStandby()
    {
        if (mm.Client is not { isInRoom: true }) return false; // the others may be in their battle already
        if (!isChangePlayerList)
        {
            if (mm.IsMissingTiimeOver) mm.Client.SetLeaveRoom(LeaveCause.NotExist);
            return false;
        }
        isChangePlayerList = false;
        cm.ConnectClose();
        return true;
    }

    public void MultiplayCallbackGuest()
    {
        if (ed.GetMissionPlayMode() != MissionPlayMode.MultiGuest || mm.CurrentPlayerState != Code.Entered
            || mm.GetDataJsonFromHost(out var kind) is not { } text) return;
        switch (kind)
        {
            case JsonDataKind.GuestInfoList:
                if (Json.ReadOrDefault<OrderedDictionary<string, NetworkManager.ResStartSolo>>(text)?.GetValueOrDefault($"{ed.getPlayerId}") is { } start)
                    TakeMission(start);
                else mm.Client.SetLeaveRoom(LeaveCause.NotExist); // he came in as the others set out
                break;
            case JsonDataKind.MultiPlayerList when ExternalData.DeserializeMultiPlayerList(text) is var members && ed.CanBe(members):
                ed.multi_player_list = members;
                isChangePlayerList = true;
                break;
        }
    }

    private void TakeMission(NetworkManager.ResStartSolo start)
    {
        var player = ed.userInfo;
        (player.hash, player.enemySets, player.dropUnitsData, player.dropGemsData) = (start.hash, [.. start.enemy_sets ?? []],
            [.. start.drop_units ?? []], [.. start.drop_gems ?? []]);
        player.specialAttackStartTime = start.date;
        ed.battleMode = GameConfig.BattleMode.Multi;
        isReceiveMissionData = true;
    }

    /// <summary>The host has set out, and the player follows him. True once.</summary>
    public bool CheckReceiveMissionDataGuest()
    {
        if (!isReceiveMissionData || mm.CurrentRoom is not { } room) return false;
        isReceiveMissionData = false;
        cm.ConnectOpen();
        var goal = new RoomInfoData();
        MultiplayManager.GetRoomInfoDataFromName(room.Name, goal);
        (ed.stageId, ed.missionId) = (goal.stageId, goal.missionId);
        ed.userInfo.searchRoomId = ""; // next time he looks for another room
        ed.userInfo.Save();
        return true;
    }
}
