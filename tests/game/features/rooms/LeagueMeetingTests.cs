using Tests.Features;
using static ExternalData;
using Code = MultiplayPlayer.ActionStateCode;

namespace Tests.Games;

/// <summary>Two league players find each other, whichever of them has opened the room.</summary>
public sealed class LeagueMeetingTests : VisitorTest
{
    private const uint Season = 4, Title = 5;

    private readonly Hall hall = new();

    private static ExternalData store => ExternalData.instance;
    private static UIManager hub => UIManager.instance;
    private static MultiplayManager mine => MultiplayManager.instance;

    public LeagueMeetingTests()
    {
        bool isLoaded = false;
        SceneManager.instance.StartRoutine(store.LoadLeagueSeasonResources(1, Season, () => isLoaded = true, null));
        StepUntil(() => isLoaded);
        store.selectedSeasonId = Season;
        store.selectedSeasonType = RTPvPChampSeasonData.SeasonType.Final;
        store.myLeagueTeam = TeamOf(1, "Hana");
        mine.CreateClient(hall.service, $"{store.getPlayerId}", "Hana", static () => "1").regionCode = "us";
    }

    private static LeagueTeam TeamOf(ulong id, string name) => new()
    {
        playerID = id, playerName = name, playerRank = 9, seasonId = Season, titleId = Title, totalLevel = 90,
        teamCharacters = [new(10013) { chara_level = 30 }],
    };

    private void WaitFor(Func<bool> isSo, int frames = 3000)
    {
        while (!isSo() && frames-- > 0) hall.Step(1);
        Assert.True(isSo());
    }

    [Fact]
    public void PlayerWithoutAMatchingRoomOpensOneAndWaits()
    {
        Assert.True(hub.SetupBattleOkLeague(0));
        var far = hall.Add(3, "_RP0000000");
        far.SetCreateRoom($"Rm_ss{Season}_u3_r9_pl9_pt40_pw0_c1_l1_e0_o1_pc0_tp1_g1_", 2, "", ""); // ranked far above
        WaitFor(() => mine.IsHost && mine.isCurrentRoom);
        string first = mine.CurrentRoom.Name;
        var stranger = hall.Add(4, "_RP0000000", "broken"); // sends an invalid team
        stranger.SetJoinRoom(stranger.RoomInfoList[first], "");
        hall.Step(4);
        Assert.NotEqual(first, mine.CurrentRoom?.Name); // the stranger can't be removed, so the player has left the room
        WaitFor(() => mine.IsHost && mine.isCurrentRoom);
        var friend = hall.Add(2, "_RP0000000", Json.Write(TeamOf(2, "Taro")));
        friend.SetJoinRoom(friend.RoomInfoList[mine.CurrentRoom.Name], "");
        WaitFor(() => hub.isInRoom);
        hall.Step();
        string told = friend.CurrentRoom.MasterPlayer.DataJson;
        Assert.Equal(("Taro", true), (store.otherLeagueTeam.playerName, told.StartsWith("LeagueTeam{") && told.Contains(store.userInfo.hash)));
        Assert.Equal(store.myLeagueTeam, store.GetLeagueHostTeam);
    }

    [Fact]
    public void PlayerEntersTheRoomOfAnEqualOpponent()
    {
        var friend = hall.Add(2, "_RP0000000", "broken");
        friend.SetCreateRoom($"Rm_ss{Season}_u2_r9_pl1_pt{Title}_pw0_c1_l1_e0_o1_pc0_tp1_g1_", 2, "", "");
        hall.Step();
        Assert.True(hub.SetupBattleOkLeague(0));
        WaitFor(() => friend.CurrentRoom.PlayerCount == 2);
        Tell("LeagueTeam{}"); // an invalid team
        WaitFor(() => friend.CurrentRoom.Players.ContainsKey(3)); // the player has left, and enters again
        Assert.False(hub.isInRoom);
        Tell($"LeagueTeam{Json.Write(new LeagueTeamHost { hash = "A1", leagueTeam = TeamOf(2, "Taro") })}");
        WaitFor(() => hub.isInRoom);
        hall.Step();
        Assert.Equal(("A1", "Taro", "Rph", Code.Prepare),
            (store.userInfo.hash, store.otherLeagueTeam.playerName, friend.LocalPlayer.SyncKey, friend.LocalPlayer.ActionState));
        Assert.Equal(store.otherLeagueTeam, store.GetLeagueHostTeam);

        void Tell(string text) => friend.SendPlayerParameters(friend.LocalPlayer, new() { [MultiPlayEventKey.DataJson] = text });
    }

    [Fact]
    public void FriendsFindEachOtherByCode()
    {
        Assert.True(hub.SetupBattleOkFriendBattle(UIManager.FrienfBattleMatchingMode.Host));
        WaitFor(() => mine.isCurrentRoom);
        string id = MultiplayManager.GetRoomInfoValue(mine.CurrentRoom.Name, RoomInfoDataKey.FriendBattleId);
        Assert.Equal(("02001", id), (id[..5], hub.GetOriginalPW(hub.GetDisplayPW()))); // the region, and the first room there

        mine.ConnectStop();
        var friend = hall.Add(2, "_FB0", "");
        friend.SetCreateRoom("Rm_u2_fb0200123_", 2, "", "");
        hall.Step();
        foreach (var (code, isThere) in new[] { ("9900123", false), ("0200124", true), ("0200123", true) })
        {
            hub.originalPW = code;
            mine.isFailed = false;
            Assert.Equal(isThere, hub.SetupBattleOkFriendBattle(UIManager.FrienfBattleMatchingMode.Guest));
            if (isThere) WaitFor(() => hub.notFountTargetRoom || friend.CurrentRoom.PlayerCount == 2);
            Assert.Equal(code == "0200123" ? 2 : 1, friend.CurrentRoom.PlayerCount);
        }
    }
}
