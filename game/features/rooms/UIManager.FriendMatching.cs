using System.Globalization;
using static ExternalData;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>A league battle between friends: the host gives the guest a code, which is used to find the room.</summary>
public partial class UIManager
{
    private const int SerialWeight = 100, RegionWeight = 100000, LastSerial = 998;

    /// <summary>Hides the number of friend battles, which could otherwise be seen from the code.</summary>
    private const int CodeOffset = 1357924;

    /// <summary>The position of each digit of an id in its code.</summary>
    private static readonly int[] CodeOrder = [3, 6, 1, 4, 0, 5, 2];

    /// <summary>Whether there is no room for the code that was entered.</summary>
    public bool notFountTargetRoom { get; set; }

    /// <summary>The id of the room that the guest is looking for.</summary>
    public string originalPW { get; set; } = "";

    public bool SetupBattleOkFriendBattle(FrienfBattleMatchingMode mode)
    {
        ed.isFriendBattle = true;
        friendBattleMatchingMode = mode;
        var regions = ed.playerParamInfo.realtimeRegionsCodes;
        if (mode == FrienfBattleMatchingMode.Guest)
        {
            int region = int.TryParse(originalPW.AsSpan(0, Math.Min(2, originalPW.Length)), NumberStyles.None, CultureInfo.InvariantCulture,
                out int index) ? index : regions.Length;
            if (region >= regions.Length || regions[region] == "jp")
            {
                isClickStandbyOk = notFountTargetRoom = true; // there are no such codes
                return false;
            }
            if (region != 0) mm.regionCode = regions[region];
        }
        else if (Array.IndexOf(regions, mm.regionCode) < 1) mm.regionCode = regions[ed.playerParamInfo.realtimeDefaultRegionGlobal];
        return ConnectMultiLeague($"{MultiplayManager.LEAGUE_FRIEND_LOBBY_PREFIX}{ed.getMatcingIdOffset}");
    }

    private void MultiplayCallbackLeagueFriendBattle()
    {
        if (isInRoom) WatchFriend();
        else if (mm.CurrentPlayerState == Code.Entered) MultiplayCallbackLeagueInRoom();
        else if (mm.CurrentPlayerState != Code.InLobby) { }
        else if (friendBattleMatchingMode == FrienfBattleMatchingMode.Guest) LeagueFriendBattleLobbyGuest();
        else LeagueFriendBattleLobbyHost();
    }

    private void WatchFriend()
    {
        if (mm.PlayerCountInRoom >= MultiplayManager.LEAGUE_PLAYER_COUNT)
        {
            if (!mm.Client.isMaster) ReceiveTokkouStartTime();
            return;
        }
        if (mm.Client.isMaster)
        {
            mm.Client.SetVisible(true);
            mm.ResetPrepare();
            if ((TransitMode)ed.transitParamTo != TransitMode.LeagueResult_FriendBattle) ed.otherLeagueTeam = new();
        }
        isInRoom = false;
    }

    private void LeagueFriendBattleLobbyHost()
    {
        if (mm.RoomInfoList == null) return;
        if (ed.lastFriendBattleRoomName != "")
        {
            mm.CreateRoomForLeagueFriendBattle(ed.lastFriendBattleRoomName, true);
            return;
        }
        if (!ed.IsValidFriendBattleId()) ed.SetFriendBattleId(GetNewFriendBattleRoomId());
        var (team, leader) = (leagueTeam, ed.getCurrentTeamLeaderData);
        mm.CreateRoomForLeagueFriendBattle(team.playerRank, ed.GetLeagueId(team.titleId), team.titleId, leader.chara_id, leader.chara_level,
            leader.exlimit_count,
            ed.userInfo.friendBattleRoomId, ed.getTeamTrendPoint, leader.grade);
    }

    private void LeagueFriendBattleLobbyGuest()
    {
        if (mm.RoomInfoList == null) return;
        foreach (var room in mm.RoomInfoList.Values)
        {
            bool isWanted = ed.lastFriendBattleRoomName != "" ? room.name == ed.lastFriendBattleRoomName
                : MultiplayManager.GetRoomInfoValue(room.name, RoomInfoDataKey.FriendBattleId) == originalPW;
            if (isWanted && room.isVisible && !room.isFull && mm.JoinRoom(room, "")) return;
        }
        if (MultiplayClient.now - lastLook < LookInterval) return;
        lastLook = MultiplayClient.now;
        notFountTargetRoom |= --retryRoomListCount <= 0;
    }

    // ---- ids and codes -------------------------------------------------------------------------------------------

    /// <summary>Returns two digits for the region, three for the next free number, one of the player's id, and one that changes with each room.</summary>
    private static string GetNewFriendBattleRoomId()
    {
        int region = Math.Max(Array.IndexOf(ed.playerParamInfo.realtimeRegionsCodes, mm.regionCode), 0);
        int last = mm.RoomInfoList.Values.Select(static room => SerialOf(MultiplayManager.GetRoomInfoValue(room.name,
            RoomInfoDataKey.FriendBattleId))).DefaultIfEmpty(0).Max();
        int serial = last > LastSerial ? 0 : last + 1;
        int sequence = int.TryParse(ed.userInfo.friendBattleRoomId, out int before) ? (before + 1) % 10 : 0;
        return $"{region * RegionWeight + serial * SerialWeight + (int)(ed.getPlayerId % 10) * 10 + sequence:D7}";
    }

    private static int SerialOf(string id) =>
        id.Length >= 5 && int.TryParse(id.AsSpan(2, 3), NumberStyles.None, CultureInfo.InvariantCulture, out int serial) ? serial : 0;

    /// <summary>Returns the code that the host gives to a friend.</summary>
    public string GetDisplayPW() => int.TryParse(ed.userInfo.friendBattleRoomId, out int id) ? Arrange($"{id + CodeOffset:D7}", false) : "";

    /// <summary>Returns the room's id for a code that was entered.</summary>
    public string GetOriginalPW(string typed) => typed == "" ? ""
        : typed.Length == CodeOrder.Length && int.TryParse(Arrange(typed, true), NumberStyles.None, CultureInfo.InvariantCulture,
            out int code) ? $"{Math.Max(code - CodeOffset, 0):D7}" : $"{0:D7}";

    private static string Arrange(string digits, bool isBack)
    {
        var arranged = new char[CodeOrder.Length];
        for (int i = 0; i < CodeOrder.Length; i++)
        {
            if (isBack) arranged[i] = digits[CodeOrder[i]];
            else arranged[CodeOrder[i]] = digits[i];
        }
        return new(arranged);
    }
}
