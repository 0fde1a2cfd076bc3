using Net;
using Viewer;
using static TransitMode;
using Code = MultiplayPlayer.ActionStateCode;

namespace Tests.Games;

/// <summary>Battles between friends: one opens a room, the other comes to it by its code, and after the battle they can go on.</summary>
public sealed class FriendBattleTests : VisitorTest
{
    /// <summary>The server knows him, as one of the computer's players.</summary>
    private const int Friend = 201;

    /// <summary>Has a number like other players, but isn't in any room that the server knows.</summary>
    private const ulong Stranger = 10_000_000_999;

    private readonly Features.Hall hall = new();
    private Features.BreakingService ownLine;

    private static ExternalData store => ExternalData.instance;
    private static MultiplayManager rooms => MultiplayManager.instance;
    private static TransitMode page => (TransitMode)store.transitParamTo;

    /// <summary>A team as players tell it each other.</summary>
    private static string Team => TeamOf(Friend);

    private static string TeamOf(ulong id) => StringUtil.Serialize(new ExternalData.LeagueTeam
    {
        playerID = id, playerName = "Aki", playerRank = 5, titleId = 2,
        teamCharacters = [.. store.userInfo.playerData.u_chara.Values.Take(3).Select(static unit => unit.Clone()), null, null, null],
    });

    private LeaguePageManager Enter()
    {
        Visitor.EnterLeague();
        rooms.CreateClient(ownLine = new(hall.service), $"{store.getPlayerId}", "Hana", static () => "77").regionCode = "us";
        visitor.Go(League_SelectFriendBattle);
        return SceneManager.instance.GetPageManager<LeaguePageManager>();
    }

    private void WaitFor(Func<bool> isThere) => StepUntil(() =>
    {
        hall.StepOthers();
        return isThere();
    });

    /// <summary>The player has opened a room, and somebody is ready in it.</summary>
    private MultiplayClient Await(ulong id, LeaguePageManager manager)
    {
        manager.OnClickMatching_FriendBattleHost();
        WaitFor(static () => page == League_MatchingFriendBattle && rooms.CurrentPlayerState == Code.Entered);
        var room = manager.dataPageLeagueMatchingFriendBattle;
        WaitFor(() => room.passLabel.text != "");
        Assert.Equal(store.userInfo.friendBattleRoomId, UIManager.instance.GetOriginalPW(room.passLabel.text));
        Assert.False(room.startButton.isEnabled);

        var friend = hall.Add(Friend, rooms.Client.LobbyId, TeamOf(id));
        friend.SetJoinRoom(friend.RoomInfoList.Values.Single(), "");
        WaitFor(() => room.otherPlayerItem.sceneObject.isActiveSelf);
        Assert.False(room.startButton.isEnabled);
        friend.SetRequestSyncSingle("Rph", Code.Prepare); // he knows the host's team
        WaitFor(() => room.startButton.isEnabled);
        hall.Step(30);
        Assert.False(room.passwordObject.isActive); // he has found the way
        return friend;
    }

    [Fact]
    public void TheHostTellsHisCodeAndBothSetOut()
    {
        var manager = Enter();
        var friend = Await(Friend, manager);
        foreach (string player in (string[])["myPlayerItem", "otherPlayerItem"])
        {
            Assert.Null(Finger.Click($"{player}/team", hall.Step));
            WaitFor(static () => page == League_TeamDetailFriendBattle);
            hall.Step(30);
            manager.OnClickLeagueTeamDetail_CloseButton();
            WaitFor(static () => page == League_MatchingFriendBattle);
            hall.Step(30);
        }

        SetOut(manager, friend);
        Assert.Equal((ExternalData.MissionPlayMode.FriendBattle, (ulong)Friend), (store.GetMissionPlayMode(), store.opponentPlayerData.opponentId));
        SceneManager.instance.GetPageManager<BattlePageManager>().GiveUpBattleExit();
        WaitFor(static () => SceneManager.IsExsistNowScene(SceneList.SceneLeagueResult) && page == LeagueResult_FriendBattle);
        Assert.Empty(errors);
    }

    /// <summary>Until the player waits on the field for the other one.</summary>
    private void SetOut(LeaguePageManager manager, MultiplayClient friend)
    {
        manager.OnClickMatching_FriendBattleStart();
        WaitFor(() => friend.LocalPlayer.SyncKey == "Rpg"); // the server knows of the battle
        friend.SetRequestSyncSingle("Rpr", Code.Prepare);
        WaitFor(static () => GameManager.instance != null && GameManager.instance.GetPhase() == GameManager.Phase.RefreshWait);
    }

    /// <summary>Whoever hears nothing reads that his friend has lost his line, and doesn't wait for another battle.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverGivesUpWhileHisLineIsBrokenIsHeardIfItComesBack(bool isLost)
    {
        var manager = Enter();
        var friend = Await(Friend, manager);
        SetOut(manager, friend);
        ownLine.losesAll = isLost;
        ownLine.Break();
        GameManager.instance.GameGiveUpExit();
        WaitFor(() => friend.CurrentRoom.PlayerCount == 1);
        Assert.Equal((!isLost, !isLost), (friend.LocalPlayer.SyncKey == SyncKeyString.GiveUp, store.lastFriendBattleRoomName != ""));
        WaitFor(static () => SceneManager.IsExsistNowScene(SceneList.SceneLeagueResult) && page == LeagueResult_FriendBattle);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(true, "system_904")]
    [InlineData(false, "system_815")]
    public void WhoeverWaitsInVainOnTheFieldReadsThatNobodyHasFought(bool isFriendGone, string reason)
    {
        var manager = Enter();
        var friend = Await(Friend, manager);
        SetOut(manager, friend);
        if (isFriendGone) friend.SetLeaveRoom(LeaveCause.MySelf);
        else rooms.Client.Disconnect();
        WaitFor(static () => CommonManager.instance.IsOpenNotificationConfirmDialog());
        hall.Step(60);
        Assert.Contains($"{store.GetLanguageData(reason)}\n{store.GetLanguageData("league_unfought")}",
            CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
        SceneManager.instance.UseBackKeyCallback();
        WaitFor(static () => page == League_SelectFriendBattle);
        Assert.Equal(("", false), (store.userInfo.hash, store.userInfo.isMatchingHash)); // the next start tells of no defeat
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData("the friend", "system_922")]
    [InlineData("", "system_922")] // the server knows first that he has left
    [InlineData("the friend, late", "system_922")] // the server knows of the battle
    [InlineData("the player", "system_815")] // his device slept, and the others went on
    [InlineData("the player, late", "system_815")] // his line comes back when his place is gone
    public void WhoIsAloneAtTheStartReadsWhyAndStaysInTheLeague(string lost, string reason)
    {
        var manager = Enter();
        store.SetMissionPlayMode(ExternalData.MissionPlayMode.MultiHost); // on his last journey
        bool isLate = lost.EndsWith("late");
        var friend = Await(isLate ? Friend : Stranger, manager);
        manager.OnClickMatching_FriendBattleStart();
        if (isLate) WaitFor(() => friend.LocalPlayer.SyncKey == "Rpg");
        if (lost == "") WaitFor(static () => NetworkManager.instance.resData.status_code == (int)StatusCode.ConflictGuest);
        if (lost == "" || lost.StartsWith("the friend")) friend.SetLeaveRoom(LeaveCause.MySelf);
        if (lost == "the player") rooms.Client.Disconnect();
        if (lost == "the player, late")
        {
            ownLine.Break();
            hall.LosePatience();
        }
        WaitFor(static () => CommonManager.instance.IsOpenNotificationConfirmDialog());
        hall.Step(60);
        Assert.Contains(store.GetLanguageData(reason), CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
        // Nobody has fought: the next start tells neither of a defeat nor of a mission that went on without him.
        Assert.Equal((false, ExternalData.MissionPlayMode.FriendBattle), (store.userInfo.isMatchingHash, store.GetMissionPlayMode()));
        SceneManager.instance.UseBackKeyCallback();
        WaitFor(static () => page == League_SelectFriendBattle);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData("1234567")] // of no region
    [InlineData("0541845")]
    public void WhereNobodyWaitsThePlayerIsAskedWhetherToGoOn(string code)
    {
        var manager = Enter();
        UIManager.instance.originalPW = UIManager.instance.GetOriginalPW(code);
        manager.ToMatching(UIManager.FrienfBattleMatchingMode.Guest);
        WaitFor(static () => CommonManager.instance.pageManager.transitMode == Common_DialogWindow);
        Assert.Equal(League_SelectFriendBattle, page);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterTheBattleBothCanAgreeOnAnother(bool isFriendFirst)
    {
        Visitor.WinLeagueBattle(RTPvPChampSeasonData.SeasonType.Prelim);
        rooms.CreateClient(hall.service, $"{store.getPlayerId}", "Hana", static () => $"{store.getPlayerId}").regionCode = "us";
        store.otherLeagueTeam = Json.Read<ExternalData.LeagueTeam>(Team);
        store.myLeagueTeam = ExternalData.LeagueTeam.ConvertLeagueTeamData(store);
        (store.isFriendBattle, store.lastFriendBattleRoomName, UIManager.instance.friendBattleMatchingMode) = (true, "Rm_last_room",
            UIManager.FrienfBattleMatchingMode.Host);
        store.selectedCycleId--; // the month has ended during the first battle
        visitor.Go(LeagueResult_FriendBattle);
        var manager = SceneManager.instance.GetPageManager<LeagueResultPageManager>();
        var data = manager.dataFriendBattleLeagueResult;
        WaitFor(() => data.rematchButton.isEnabled);
        manager.OnClickRematchButton(); // a second touch on the victory before
        Assert.False(data.myselfReadyRematch.isActiveSelf);
        hall.Step(60);

        var friend = hall.Add(Friend, rooms.Client.LobbyId, Team);
        WaitFor(() => friend.RoomInfoList.Count == 1);
        friend.SetJoinRoom(friend.RoomInfoList.Values.Single(), "");
        WaitFor(static () => UIManager.instance.isInRoom);
        friend.SetRequestSyncSingle("Rph", Code.Prepare);
        hall.service.BeginAnew(); // the lines break, and come back
        if (!isFriendFirst) manager.OnClickRematchButton();
        if (!isFriendFirst) WaitFor(() => friend.LocalPlayer.SyncKey == "Frr");
        friend.SetRequestSyncSingle("Frr");
        WaitFor(() => data.opponentReadyRematch.isActiveSelf);
        if (isFriendFirst) manager.OnClickRematchButton();
        WaitFor(() => friend.LocalPlayer.SyncKey == "Rpg"); // the server knows of the battle
        hall.Step(600);
        Assert.Equal(LeagueResult_FriendBattle, page); // nobody goes to the field before both have set out
        friend.SetRequestSyncSingle("Rpr", Code.Prepare);
        WaitFor(static () => SceneManager.IsExsistNowScene(SceneList.SceneBattle));
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(UIManager.FrienfBattleMatchingMode.Host)]
    [InlineData(UIManager.FrienfBattleMatchingMode.Guest)]
    public void WhoeverWaitsInVainGoesOn(UIManager.FrienfBattleMatchingMode mode)
    {
        Visitor.WinLeagueBattle(RTPvPChampSeasonData.SeasonType.Prelim);
        rooms.CreateClient(hall.service, $"{store.getPlayerId}", "Hana", static () => "77").regionCode = "us";
        (store.myLeagueTeam, store.otherLeagueTeam) = (ExternalData.LeagueTeam.ConvertLeagueTeamData(store), Json.Read<ExternalData.LeagueTeam>(Team));
        (store.isFriendBattle, store.lastFriendBattleRoomName, UIManager.instance.friendBattleMatchingMode) = (true, "Rm_last_room", mode);
        visitor.Go(LeagueResult_FriendBattle);
        WaitFor(static () => CommonManager.instance.IsOpenNotificationConfirmDialog());
        NetworkManager.instance.friendListData.friend_list[$"{Friend}"] = new();
        SceneManager.instance.UseBackKeyCallback();
        WaitFor(static () => page == LeagueResult_FriendBattleFriendRequest);
        Assert.Equal(Code.Disconnect, rooms.CurrentPlayerState);
        hall.Step(30);
        Assert.Equal(store.GetLanguageData("league_opponent"), // they are friends already
            SceneManager.instance.GetPageManager<LeagueResultPageManager>().dataFriendBattleLeagueResultFriendRequest.question.text);

        visitor.Go(League_SelectFriendBattle);
        hall.Step(60);
        Assert.NotEqual(Common_DialogWindow, CommonManager.instance.pageManager.transitMode); // he hasn't typed a number yet, and none is missing
        Assert.Empty(errors);
    }

    [Fact]
    public void TheGuestFindsHisFriendByTheCode()
    {
        var manager = Enter();
        var window = CommonManager.instance.pageManager.dataPageRoomIDInputWindow;
        void Type(string code)
        {
            manager.OnClickMatching_FriendBattleGuest();
            hall.Step(40);
            window.roomIdInput.value = code;
            Assert.Null(Finger.Click("rootPageRoomIDInputWindow/CommonButton(Clone):2", hall.Step));
            hall.Step(30);
        }
        Type("12345"); // too short
        Assert.Equal(Code.Disconnect, rooms.CurrentPlayerState);
        SceneManager.instance.UseBackKeyCallback();
        World.Step(30);

        var friend = hall.Add(Friend, "_FB0", Team);
        friend.SetCreateRoom("Rm_u201_r5_fb0200012_1", 2, "", "");
        hall.Step();
        store.userInfo.friendBattleRoomId = "0200012"; // only to learn its code
        Type(UIManager.instance.GetDisplayPW());
        WaitFor(static () => page == League_MatchingFriendBattle && rooms.PlayerCountInRoom == 2);
        friend.SetVisible(false); // nobody else can come
        friend.SendPlayerParameters(friend.LocalPlayer, new() { [RoomKey.DataJson] = $"LeagueTeam{{\"hash\":\"1\",\"leagueTeam\":{Team}}}" });
        var room = manager.dataPageLeagueMatchingFriendBattle;
        WaitFor(() => room.otherPlayerItem.sceneObject.isActiveSelf);
        Assert.Equal((false, "Rph"), (room.startButton.sceneObject.isActiveSelf, friend.LocalPlayer.SyncKey)); // the host begins
        Assert.True(friend.SetRequestKick(rooms.LocalPlayer.number));
        WaitFor(static () => CommonManager.instance.IsOpenNotificationConfirmDialog());
        Assert.Equal("", store.friendBattleInputId);
        Assert.Empty(errors);
    }
}
