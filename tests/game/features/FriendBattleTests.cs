using Net;
using Viewer;
using static TransitMode;
using Code = MultiplayPlayer.ActionStateCode;

namespace Tests.Games;

/// <summary>Battles between friends: one opens a room, the other joins by its code, and after the battle both can agree on a rematch.</summary>
public sealed class FriendBattleTests : VisitorTest
{
    /// <summary>One of the computer's players, so that the server knows the id.</summary>
    private const int Friend = 201;

    /// <summary>An id like that of a real player, but in no room that the server knows.</summary>
    private const ulong Stranger = 10_000_000_999;

    private readonly Features.Hall hall = new();
    private Features.BreakingService ownLine;

    private static ExternalData store => ExternalData.instance;
    private static MultiplayManager rooms => MultiplayManager.instance;
    private static TransitMode page => (TransitMode)store.transitParamTo;

    /// <summary>A team in the form in which players send it to each other.</summary>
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

    /// <summary>Opens a room and has a friend join it who is ready.</summary>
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
        WaitFor(() => room.otherTeamItem.sceneObject.isActiveSelf);
        Assert.False(room.startButton.isEnabled);
        friend.SetRequestSyncSingle("Rph", Code.Prepare); // the friend has received the host's team
        WaitFor(() => room.startButton.isEnabled);
        hall.Step(30);
        Assert.False(room.passwordObject.isActive); // the code isn't needed any more
        return friend;
    }

    [Fact]
    public void HostShowsTheCodeAndBothStartTheBattle()
    {
        var manager = Enter();
        var friend = Await(Friend, manager);
        foreach (string player in (string[])["myTeamItem", "otherTeamItem"])
        {
            Assert.NotNull(Finger.Click(player, hall.Step)); // only the button in the row can be touched
            Assert.Null(Finger.Click($"{player}/team", hall.Step));
            WaitFor(static () => page == League_TeamDetailFriendBattle);
            hall.Step(30);
            manager.OnClickLeagueTeamDetail_CloseButton();
            WaitFor(static () => page == League_MatchingFriendBattle);
            hall.Step(30);
        }

        Assert.Null(Finger.Click("otherTeamItem/team", hall.Step)); // the team opens just as the battle begins
        SetOut(manager, friend);
        Assert.Equal((ExternalData.MissionPlayMode.FriendBattle, (ulong)Friend), (store.GetMissionPlayMode(), store.opponentPlayerData.opponentId));
        SceneManager.instance.GetPageManager<BattlePageManager>().GiveUpBattleExit();
        WaitFor(static () => SceneManager.IsExsistNowScene(SceneList.SceneLeagueResult) && page == LeagueResult_FriendBattle);
        Assert.Empty(errors);
    }

    /// <summary>Starts the battle and returns when the player waits on the field for the friend.</summary>
    /// <param name="isEarly">Returns when the battle begins to load.</param>
    private void SetOut(LeaguePageManager manager, MultiplayClient friend, bool isEarly = false)
    {
        manager.OnClickMatching_FriendBattleStart();
        WaitFor(() => friend.LocalPlayer.SyncKey == "Rpg"); // the server has registered the battle
        friend.SetRequestSyncSingle("Rpr", Code.Prepare);
        WaitFor(() => isEarly ? page == Battle_Main : GameManager.instance != null && GameManager.instance.GetPhase() == GameManager.Phase.RefreshWait);
    }

    /// <summary>If the message is lost, the friend only learns that the connection broke, and no rematch is offered.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void GivingUpOfflineIsSentWhenTheConnectionReturns(bool isLost)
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
    public void BattleThatNeverStartedEndsWithANoticeAndNoDefeat(bool isFriendGone, string reason)
    {
        var manager = Enter();
        var friend = Await(Friend, manager);
        SetOut(manager, friend);
        Assert.False(store.userInfo.isMatchingHash); // closing the game now isn't a defeat either
        if (isFriendGone) friend.SetLeaveRoom(LeaveCause.MySelf);
        else rooms.Client.ExecuteDisconnect();
        WaitFor(static () => CommonManager.instance.IsOpenNotificationConfirmDialog());
        hall.Step(60);
        Assert.Contains($"{store.GetLanguageData(reason)}\n{store.GetLanguageData("league_unfought")}",
            CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
        SceneManager.instance.UseBackKeyCallback();
        WaitFor(static () => page == League_SelectFriendBattle);
        Assert.Equal(("", false), (store.userInfo.hash, store.userInfo.isMatchingHash)); // the next start reports no defeat
        Assert.Empty(errors);
    }

    [Fact]
    public void LeavingCountsAsADefeatOnceBothHaveReachedTheField()
    {
        var manager = Enter();
        var friend = Await(Friend, manager);
        SetOut(manager, friend);
        friend.SetInfoData(new() { [MultiPlayEventKey.InfoType] = (int)BattleInfoType.NextInfo, [MultiPlayEventKey.turn] = 0 }, Code.Waiting, Code.Waiting);
        WaitFor(static () => GameManager.instance.GetPhase() == GameManager.Phase.Touch);
        Assert.True(store.userInfo.isMatchingHash); // the next start reports it
        Assert.Empty(errors);
    }

    /// <summary>The friend was on the field, but hadn't received the message yet that this player has reached it, too.</summary>
    [Fact]
    public void ClosingTheGameRightBeforeTheFirstTurnCountsForNeither()
    {
        var manager = Enter();
        var friend = Await(Friend, manager);
        SetOut(manager, friend);
        friend.lastWord = rooms.Client.lastWord; // as in the friend's own game
        friend.SetInfoData(new() { [MultiPlayEventKey.InfoType] = (int)BattleInfoType.NextInfo, [MultiPlayEventKey.turn] = 0 }, Code.Waiting, Code.Waiting);
        WaitFor(static () => GameManager.instance.GetPhase() == GameManager.Phase.Touch);
        friend.SayGoodbye();
        WaitFor(static () => CommonManager.instance.IsOpenNotificationConfirmDialog());
        Assert.Equal((false, ""), (store.isLeagueResultData, store.userInfo.hash));
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // while this player's device is still loading the battle
    public void FriendWhoGivesUpBeforeTheFirstTurnHasLost(bool isEarly)
    {
        var manager = Enter();
        var friend = Await(Friend, manager);
        SetOut(manager, friend, isEarly);
        friend.SetRequestSyncSingle(SyncKeyString.GiveUp, Code.GiveUp);
        hall.Step();
        friend.SetLeaveRoom(LeaveCause.MySelf);
        WaitFor(static () => store.isLeagueResultData);
        Assert.Equal((1u, true), (store.opponentPlayerData.leagueResultType, store.userInfo.isMatchingHash)); // the next start reports it, if necessary
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData("the friend", "system_922")]
    [InlineData("", "system_922")] // the server notices first that the friend has left
    [InlineData("the friend, late", "system_922")] // after the server has registered the battle
    [InlineData("the player", "system_815")] // the player's device slept, and the others went on
    [InlineData("the player, late", "system_815")] // the player's connection returns too late to get the place back
    public void PlayerLeftAloneAtTheStartReadsWhyAndStaysInTheLeague(string lost, string reason)
    {
        var manager = Enter();
        store.SetMissionPlayMode(ExternalData.MissionPlayMode.MultiHost); // left over from the last mission
        bool isLate = lost.EndsWith("late");
        var friend = Await(isLate ? Friend : Stranger, manager);
        manager.OnClickMatching_FriendBattleStart();
        if (isLate) WaitFor(() => friend.LocalPlayer.SyncKey == "Rpg");
        if (lost == "") WaitFor(static () => NetworkManager.instance.resData.status_code == (int)StatusCode.ConflictGuest);
        if (lost == "" || lost.StartsWith("the friend")) friend.SetLeaveRoom(LeaveCause.MySelf);
        if (lost == "the player") rooms.Client.ExecuteDisconnect();
        if (lost == "the player, late")
        {
            ownLine.Break();
            hall.LosePatience();
        }
        WaitFor(static () => CommonManager.instance.IsOpenNotificationConfirmDialog());
        hall.Step(60);
        Assert.Contains(store.GetLanguageData(reason), CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
        // There was no battle: the next start reports neither a defeat nor a mission that went on without the player.
        Assert.Equal((false, ExternalData.MissionPlayMode.FriendBattle), (store.userInfo.isMatchingHash, store.GetMissionPlayMode()));
        SceneManager.instance.UseBackKeyCallback();
        WaitFor(static () => page == League_SelectFriendBattle);
        Assert.Empty(errors);
    }

    /// <summary>A window was open when the season ended, so the player wasn't told. The friend's season has other items, and so another battle.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void PlayerIsToldOfANewSeasonBeforeTheBattle(bool isHost)
    {
        var manager = Enter();
        var friend = isHost ? Await(Friend, manager) : Join(manager);
        (store.isChangeLeagueSeason, store.selectedSeasonType, store.selectedSeasonId) = (true, RTPvPChampSeasonData.SeasonType.Prelim, 99);
        if (isHost) manager.OnClickMatching_FriendBattleStart();
        else friend.SetRequestSyncSingle(SyncKeyString.LeagueGuest, Code.Prepare);
        WaitFor(static () => CommonManager.instance.IsOpenNotificationConfirmDialog());
        hall.Step(60);
        Assert.Contains(store.GetLanguageData("system_1087"), CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
        Assert.Equal(1, friend.CurrentRoom.PlayerCount);
        SceneManager.instance.UseBackKeyCallback();
        WaitFor(static () => page == Home_Home);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData("1234567")] // of no region
    [InlineData("0541845")]
    public void CodeWithoutARoomOffersAnotherSearch(string code)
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
    public void BothPlayersCanAgreeOnARematch(bool isFriendFirst)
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
        manager.OnClickRematchButton(); // a second tap that was meant for the victory before
        Assert.False(data.myselfReadyRematch.isActiveSelf);
        hall.Step(60);

        var friend = hall.Add(Friend, rooms.Client.LobbyId, Team);
        WaitFor(() => friend.RoomInfoList.Count == 1);
        friend.SetJoinRoom(friend.RoomInfoList.Values.Single(), "");
        WaitFor(static () => UIManager.instance.isInRoom);
        friend.SetRequestSyncSingle("Rph", Code.Prepare);
        hall.service.BeginAnew(); // all connections break and come back
        if (!isFriendFirst) manager.OnClickRematchButton();
        if (!isFriendFirst) WaitFor(() => friend.LocalPlayer.SyncKey == "Frr");
        friend.SetRequestSyncSingle("Frr");
        WaitFor(() => data.opponentReadyRematch.isActiveSelf);
        if (isFriendFirst) manager.OnClickRematchButton();
        WaitFor(() => friend.LocalPlayer.SyncKey == "Rpg"); // the server has registered the battle
        hall.Step(600);
        Assert.Equal(LeagueResult_FriendBattle, page); // the battle opens only when both players are ready
        friend.SetRequestSyncSingle("Rpr", Code.Prepare);
        WaitFor(static () => SceneManager.IsExsistNowScene(SceneList.SceneBattle));
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(UIManager.FrienfBattleMatchingMode.Host, false)]
    [InlineData(UIManager.FrienfBattleMatchingMode.Guest, false)]
    [InlineData(UIManager.FrienfBattleMatchingMode.Host, true)] // the player doesn't wait, and presses the back key
    public void ResultPageContinuesIfTheFriendDoesNotReturn(UIManager.FrienfBattleMatchingMode mode, bool isImpatient)
    {
        Visitor.WinLeagueBattle(RTPvPChampSeasonData.SeasonType.Prelim);
        rooms.CreateClient(hall.service, $"{store.getPlayerId}", "Hana", static () => "77").regionCode = "us";
        (store.myLeagueTeam, store.otherLeagueTeam) = (ExternalData.LeagueTeam.ConvertLeagueTeamData(store), Json.Read<ExternalData.LeagueTeam>(Team));
        (store.isFriendBattle, store.lastFriendBattleRoomName, UIManager.instance.friendBattleMatchingMode) = (true, "Rm_last_room", mode);
        visitor.Go(LeagueResult_FriendBattle);
        var finishButton = SceneManager.instance.GetPageManager<LeagueResultPageManager>().dataFriendBattleLeagueResult.finishButton;
        WaitFor(() => isImpatient ? finishButton.isEnabled : CommonManager.instance.IsOpenNotificationConfirmDialog());
        NetworkManager.instance.friendListData.friend_list[$"{Friend}"] = new();
        SceneManager.instance.BackAction();
        WaitFor(static () => page == LeagueResult_FriendBattleFriendRequest);
        Assert.Equal(Code.Disconnect, rooms.CurrentPlayerState);
        hall.Step(30);
        Assert.Equal(store.GetLanguageData("league_opponent"), // they are friends already
            SceneManager.instance.GetPageManager<LeagueResultPageManager>().dataFriendBattleLeagueResultFriendRequest.question.text);

        visitor.Go(League_SelectFriendBattle);
        hall.Step(60);
        Assert.NotEqual(Common_DialogWindow, CommonManager.instance.pageManager.transitMode); // no code has been typed yet, so none is reported as unknown
        Assert.Empty(errors);
    }

    private void TypeCode(LeaguePageManager manager, string code)
    {
        manager.OnClickMatching_FriendBattleGuest();
        hall.Step(40);
        CommonManager.instance.pageManager.dataPageRoomIDInputWindow.roomIdInput.value = code;
        Assert.Null(Finger.Click("rootPageRoomIDInputWindow/CommonButton(Clone):2", hall.Step));
        hall.Step(30);
    }

    /// <summary>Joins the room of a friend, who could then start the battle.</summary>
    private MultiplayClient Join(LeaguePageManager manager)
    {
        var friend = hall.Add(Friend, "_FB0", Team);
        friend.SetCreateRoom("Rm_u201_r5_fb0200012_1", 2, "", "");
        hall.Step();
        store.userInfo.friendBattleRoomId = "0200012"; // only to compute the code
        TypeCode(manager, UIManager.instance.GetDisplayPW());
        WaitFor(static () => page == League_MatchingFriendBattle && rooms.PlayerCountInRoom == 2);
        friend.SetVisible(false); // no other player can join
        friend.SendPlayerParameters(friend.LocalPlayer, new() { [MultiPlayEventKey.DataJson] = $"LeagueTeam{{\"hash\":\"1\",\"leagueTeam\":{Team}}}" });
        WaitFor(() => manager.dataPageLeagueMatchingFriendBattle.otherTeamItem.sceneObject.isActiveSelf);
        return friend;
    }

    [Fact]
    public void GuestFindsTheFriendByCode()
    {
        var manager = Enter();
        TypeCode(manager, "12345"); // too short
        Assert.Equal(Code.Disconnect, rooms.CurrentPlayerState);
        SceneManager.instance.UseBackKeyCallback();
        World.Step(30);

        var friend = Join(manager);
        var room = manager.dataPageLeagueMatchingFriendBattle;
        Assert.Equal((false, "Rph"), (room.startButton.sceneObject.isActiveSelf, friend.LocalPlayer.SyncKey)); // only the host starts the battle
        Assert.True(friend.SetRequestKick(rooms.LocalPlayer.number));
        WaitFor(static () => CommonManager.instance.IsOpenNotificationConfirmDialog());
        Assert.Equal("", store.friendBattleInputId);
        Assert.Empty(errors);
    }

    /// <summary>Otherwise, the friend battle that has begun for a moment would end the player's next match.</summary>
    [Fact]
    public void GuestWhoLeavesAsTheHostStartsCanFightOthers()
    {
        var manager = Enter();
        var friend = Join(manager);
        hall.Step(60);
        friend.SetRequestSyncSingle(SyncKeyString.LeagueGuest, Code.Prepare);
        SceneManager.instance.BackAction();
        WaitFor(static () => page == League_SelectFriendBattle);
        hall.Step(60);
        visitor.Go(League_Top);
        manager.OnClickMatching_MatchingButton();
        WaitFor(static () => SceneManager.IsExsistNowScene(SceneList.SceneBattle));
        Assert.Empty(errors);
    }

    /// <summary>The page of units first loads the league's tables. If it then opened, the view of both teams would cover it forever.</summary>
    [Fact]
    public void GuestWhoTapsUnitsJustAsTheHostStartsComesAlong()
    {
        var friend = Join(Enter());
        hall.Step(60);
        var units = Finger.PointOf(World.FindAll<CommonFooterObject>().Single(static button => button.name == "1_units").footerCollider);
        Touches.Press(0, units);
        hall.Step(3);
        friend.SetRequestSyncSingle(SyncKeyString.LeagueGuest, Code.Prepare);
        Touches.Release(0, units);
        hall.Step(60);
        Assert.Equal((League_MatchingFriendBattle, true, 2), (page, store.isMatched, rooms.PlayerCountInRoom));
        Assert.Empty(errors);
    }
}
