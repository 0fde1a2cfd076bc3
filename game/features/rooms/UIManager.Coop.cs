using Net;
using static ExternalData;
using static TransitMode;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>Connects the host of a co-op mission and the guests, and sends data between them.</summary>
public partial class UIManager
{
    /// <summary>The page from which a guest was removed.</summary>
    public TransitMode atKicked { get; set; }

    /// <summary>Whether players have joined or left, so that the page has to be updated.</summary>
    public bool isChangePlayerList { get; set; }

    /// <summary>Whether a guest has come since the host last saw the room.</summary>
    public bool hasNewGuest { get; set; }

    private bool isReceiveMissionData;

    /// <summary>Called when the player is ready to meet others. Returns false if the team costs too much.</summary>
    public bool SetupBattleOkMulti()
    {
        if (sm.IsCurrentTeamCostOverMissionStart()) return false;
        isClickStandbyOk = true;
        if (ed.GetMissionPlayMode() == MissionPlayMode.MultiHost) ConnectMultiHost();
        else if (mm.connectCaller == MultiplayManager.CallerType.Mail) ConnectMultiGuest(ed.selectMailData.room_id);
        else if (ConnectMultiGuest(ed.userInfo.searchRoomId)) ToRoomList();
        return true;
    }

    /// <summary>The list connects by itself if there is no connection yet.</summary>
    public void ToRoomList()
    {
        var page = (TransitMode)ed.transitParamTo;
        if (page == Location_Kickout) page = atKicked;
        if (page is Location_Top_mission_Guest_Setting or Location_Top_mission_Guest_standby) sm.Go(Friend_MultiTop);
        if (page is Location_Top_mission_Guest_mode_Setting or Location_Top_mission_Guest_mode_standby) sm.Go(Friend_MultiTop_mode);
    }

    // ---- host ----------------------------------------------------------------------------------------------------

    public bool ConnectMultiHost()
    {
        var setting = ed.userInfo.roomSetting ??= new();
        return ConnectMulti(setting.isRoom ? setting.roomId : "", "", MultiplayCallbackHost);
    }

    private bool ConnectMulti(string lobby, string paramsJson, Action callback)
    {
        cm.ConnectOpen();
        retryRoomListCount = RETRY_COUNT_MAX;
        if (!mm.ConnectStart(lobby, paramsJson))
        {
            FailedConnectMultiToStay(null);
            return false;
        }
        mm.SetUpdateCallback(callback);
        return true;
    }

    /// <summary>Whenever a player joins or leaves, the host sends the new list to all players.</summary>
    public void MultiplayCallbackHost()
    {
        if (ed.GetMissionPlayMode() != MissionPlayMode.MultiHost || mm.CurrentPlayerState is not (Code.Entered or Code.Prepare) || !UpdateMultiGuestData()) return;
        isChangePlayerList = true;
        mm.SendDataJson(JsonDataKind.MultiPlayerList, ed.SerializeMultiPlayerList());
        mm.UpdatePlayerListInRoom();
    }

    private bool UpdateMultiGuestData()
    {
        if (mm.CurrentRoom is not { } room || mm.playerIdList is not { } known) return false;
        var gone = known.Where(id => id != null && mm.GetPlayerByUserId(id) == null).ToList();
        var come = room.Players.Values.Where(player => player != room.MasterPlayer && !known.Contains(player.UserId)).ToList();
        gone.ForEach(ed.RemoveMultiGuestData);
        foreach (var player in come)
        {
            // A player without a valid team would have no units in the battle.
            if (Json.ReadOrDefault<MultiJoinPlayerData>(player.ParamsJson) is { } guest && ed.CanBe(guest)
                && $"{guest.player_id}" == player.UserId) ed.AddMultiGuestData(guest);
            else mm.KickPlayer(player.number);
        }
        hasNewGuest |= come.Count > 0;
        return gone.Count + come.Count > 0;
    }

    // ---- guests --------------------------------------------------------------------------------------------------

    public bool ConnectMultiGuest(string lobbyId)
    {
        isReceiveMissionData = isChangePlayerList = false;
        return ConnectMulti(lobbyId, ed.SerializeMultiJoinGuestData, MultiplayCallbackGuest);
    }

    /// <summary>
    /// Returns true once, when the player is in a room and has received the list of players. If the host doesn't send it for a long time, the player leaves the
    /// room.
    /// </summary>
    public bool IsTransitToGuestStandby()
    {
        if (mm.Client is not { isInRoom: true }) return false; // the others may already be in their battle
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
                else mm.Client.SetLeaveRoom(LeaveCause.NotExist); // the player joined just as the others started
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

    /// <summary>Returns true once, when the host has started the mission.</summary>
    public bool CheckReceiveMissionDataGuest()
    {
        if (!isReceiveMissionData || mm.CurrentRoom is not { } room) return false;
        isReceiveMissionData = false;
        cm.ConnectOpen();
        var goal = new RoomInfoData();
        MultiplayManager.GetRoomInfoDataFromName(room.Name, goal);
        (ed.stageId, ed.missionId) = (goal.stageId, goal.missionId);
        ed.userInfo.searchRoomId = ""; // the next search is for another room
        ed.userInfo.Save();
        return true;
    }
}
