using RTPvPChamp;
using Viewer;
using static ExternalData;
using static SceneList;
using static TransitMode;
using Code = MultiplayPlayer.ActionStateCode;

namespace Tests.Games;

/// <summary>The pages of the league, from its hall to the first turn of a match.</summary>
public sealed class LeagueHallTests : VisitorTest
{
    private static ExternalData store => ExternalData.instance;
    private static TransitMode page => (TransitMode)store.transitParamTo;
    private static LeaguePageManager manager => SceneManager.instance.GetPageManager<LeaguePageManager>();
    private static CommonPageManager windows => CommonManager.instance.pageManager;

    private Features.BreakingService ownLine;

    private void Enter(bool hasLearned)
    {
        if (hasLearned) store.achievementData.u_achievement["1009"] = new();
        Visitor.EnterLeague();
        visitor.Go(League_Top);
        while (windows.transitMode != Common_In || TutorialManager.instance.IsOpenDescriptionPage()) // closes the explanations of a first visit
        {
            TutorialManager.instance.tpm.OnClickDescriptionEvent();
            World.Step(60);
        }
    }

    private static void Press(string name)
    {
        World.Step(40);
        string hindrance = Finger.Click(name, World.Step);
        Assert.True(hindrance == null, hindrance);
        World.Step(40);
    }

    [Fact]
    public void LockedLeagueCanBeViewedButHasNoMatches()
    {
        Enter(hasLearned: false);
        Assert.Equal(League_TopNotAchieved, page);
        var top = manager.dataPageLeagueTop;
        Assert.Equal((store.GetLeagueTitleText(1), false), (top.leaguePlate.titleLabel.text, top.menu.IsOpendAccordion));
        Press("caution");
        Assert.True(TutorialManager.instance.IsOpenDescriptionPage());
        TutorialManager.instance.tpm.OnClickDescriptionEvent();
        World.Step(60);

        manager.OnClickLeagueTop_RecordButton(); // ignored while the menu is folded
        Assert.Equal(League_TopNotAchieved, page);
        Press("menuButton");
        Assert.True(top.menu.IsOpendAccordion);
        SceneManager.instance.BackAction(); // folds the menu, but doesn't leave the page
        World.Step(40);
        Assert.Equal((League_TopNotAchieved, false), (page, top.menu.IsOpendAccordion));
        Press("menuButton");
        Press("recordButton/button");
        StepUntil(static () => page == League_RecordMatching);
        Assert.Empty(errors);
    }

    [Fact]
    public void AcademyMatchStartsWithoutASearch()
    {
        Enter(hasLearned: true);
        Assert.Equal(League_TopAchievementBeginner, page);
        store.SetMissionPlayMode(MissionPlayMode.MultiHost); // left over from the last mission
        manager.OnClickMatching_MatchingButton();
        manager.OnClickMatching_MatchingButton(); // a double tap
        StepUntil(static () => store.userInfo.isMatchingHash);
        // Closing the game now counts as leaving a match, and the next start tells against whom.
        Assert.Equal((MissionPlayMode.League, 201ul), (store.GetMissionPlayMode(), store.opponentPlayerData.opponentId));
        StepUntil(static () => windows.pageCommonLeagueMatching.isMyTeamFinished);
        CommonManager.instance.OpenNetwokError(static () => { }); // the connection is lost for a moment
        World.Step(60);
        Assert.False(windows.pageCommonLeagueMatching.activateRoot.isActive);
        Press("rootPageNetworkError/CommonButton(Clone)");
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneBattle));
        Assert.Equal((201ul, 201ul, 1), (store.otherLeagueTeam.playerID, store.opponentPlayerData.opponentId, store.GetCPUBattleCount()));
        Assert.Equal((MissionPlayMode.League, GameConfig.BattleMode.League, store.selectedLeagueMissionId),
            ((MissionPlayMode)store.userInfo.missionMode, store.battleMode, store.missionId));
        Assert.NotEqual("", store.userInfo.hash);
        StepUntil(static () => GameManager.instance != null && GameManager.instance.isAlreadyOndemand);
        World.Step(60);
        Assert.False(windows.pageCommonLeagueMatching.isOn); // the cover is gone
        Assert.Empty(errors);
    }

    /// <summary>The leader's picture may have to be downloaded first. Players who left meanwhile would be sent from another page into the search.</summary>
    [Fact]
    public void BackKeyDoesNotLeaveTheHallWhileAMatchIsBeingPrepared()
    {
        Enter(hasLearned: true);
        manager.OnClickMatching_MatchingButton();
        SceneManager.instance.BackAction();
        StepUntil(static () => page is League_Matching or Home_Home);
        Assert.Equal(League_Matching, page);
        Assert.Empty(errors);
    }

    /// <summary>The back key only has to wait for the download of the leader's picture, not for what follows.</summary>
    [Fact]
    public void BackKeyRepeatsALostSearch()
    {
        Enter(hasLearned: true);
        NetworkManager.instance.kvqURL = "http://127.0.0.1:1/"; // where no server is
        manager.OnClickMatching_MatchingButton();
        StepUntil(static () => CommonManager.instance.isOpenNetworkErrorDialog);
        NetworkManager.instance.kvqURL = server.address;
        SceneManager.instance.BackAction();
        StepUntil(static () => page == League_Matching);
        Assert.Empty(errors);
    }

    /// <summary>The opponent's picture may still be downloading when the player gives up waiting.</summary>
    [Fact]
    public void OpponentOfAnEndedSearchIsNotPartOfTheNextMatch()
    {
        Enter(hasLearned: true);
        store.myLeagueTeam = store.otherLeagueTeam = new() { teamCharacters = [.. store.userCharas.Values.Take(6)] };
        var (cm, shown) = (CommonManager.instance, "");
        cm.OpenLeagueMatching(null);
        cm.CloseLeagueMatching();
        cm.StartLeagueMatchingEffect(() => shown += "late ");
        cm.OpenLeagueMatching(null);
        cm.StartLeagueMatchingEffect(() => shown += "too late ");
        store.isMatched = true;
        cm.StartLeagueMatchingEffect(() => shown += "next ");
        StepUntil(() => shown.Contains("next"));
        World.Step(2);
        Assert.Equal("next ", shown);
        Assert.Empty(errors);
    }

    /// <summary>Their frames flash as long as they are visible, so nothing may wait for the end.</summary>
    [Fact]
    public void FlashingFramesDoNotDelayAMatch()
    {
        var side = Assets.Load<SceneObject>("league/matching_own").Copy().Get<LeagueMatchingPlayer>();
        var rarest = store.teamUnits.Values.First(static unit => unit.rare == 7);
        side.Initialize(new() { teamCharacters = [.. Enumerable.Repeat(new Net.CharaData(rarest.id), 6)] });
        StepUntil(() => side.IsFinished);
        Assert.Equal(6, side.GetAllBelow<UnitIconThunderEffect>().Count);
        Assert.Empty(errors);
    }

    /// <summary>The hall doesn't show the player's team.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void MatchWithFreeTeamPlacesNeedsConfirmation(bool isWithFriend)
    {
        Enter(hasLearned: true);
        bool hasCome = false;
        NetworkManager.instance.AddChara(new() { ["0"] = new() { type = (uint)GameConfig.PresentItemType.Charactor, num = 1, chara_id = 10013 } }, _ => hasCome = true);
        StepUntil(() => hasCome);
        var hall = page;
        if (isWithFriend) manager.OnClickFriendBattle();
        else manager.OnClickMatching_MatchingButton();
        StepUntil(static () => windows.transitMode == Common_DialogWindow);
        World.Step(40);
        SceneManager.instance.UseBackKeyCallback();
        World.Step(60);
        Assert.Equal(hall, page);
        manager.OnClickLeagueTop_BrigadeButton();
        StepUntil(static () => page == League_BrigadeTeam);
        World.Step(60);
        manager.OnClickMatching_MatchingButton(); // the team page has shown the team, so there is no question
        StepUntil(static () => page == League_Matching);
        Assert.Empty(errors);
    }

    /// <summary>Exhibitions are against the computer, which has a matching team for each strength, from three new units to six evolved ones.</summary>
    [Fact]
    public void ExhibitionOpponentIsAboutAsStrong()
    {
        Enter(hasLearned: true);
        for (int worth = 60; worth <= 390; worth += 10)
        {
            int found = store.getCPUMatchingData(worth, 0, 0).getTrentPT;
            Assert.True(Math.Abs(found - worth) <= 50, $"{worth} meets {found}");
        }
        Assert.True(store.getCPUMatchingData(20, 0, 0).getTrentPT <= 80);
    }

    /// <summary>Enters the preliminaries, where other players look for opponents, too.</summary>
    private Features.Hall EnterPreliminaries()
    {
        var (hall, now) = (new Features.Hall(), global::Server.Clock.Now);
        global::Server.Clock.Ahead = new DateTime(now.Year, now.Month, 10, 12, 0, 0) - now;
        store.achievementData.u_achievement["1009"] = new();
        Visitor.EnterLeague();
        bool isHigh = false;
        NetworkManager.instance.ModRtPvP2(store.getOpenLeagueCycleId, 20, 0, 0, 0, 0, 1100, 10, 0, 0, _ => isHigh = true);
        StepUntil(() => isHigh);
        Enter(hasLearned: true);
        MultiplayManager.instance.CreateClient(ownLine = new(hall.service), $"{store.getPlayerId}", "Hana", static () => "77").regionCode = "us";
        return hall;
    }

    /// <param name="isCancelled">Whether the player cancels the search in the moment in which it ends. A match would then count as lost.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void HighRankedPlayerIsAskedBeforeMeetingTheComputer(bool isCancelled)
    {
        EnterPreliminaries();
        Assert.Contains("1,100", manager.dataPageLeagueTop.currentPoint.text);
        manager.OnClickMatching_MatchingButton();
        StepUntil(static () => windows.transitMode == Common_DialogWindow);
        World.Step(40);
        Assert.Contains(windows.rootPageDialogWindow.GetAllBelow<UILabel>(), static label => label.text.Contains(store.GetLanguageData("system_894")));
        windows.dataPageDialogWindow.window.buttons[1].OnClick();
        if (isCancelled)
        {
            StepUntil(static () => windows.dataPageCommonLeagueMatching.cancelButton.isActiveSelf);
            windows.OnClickLeagueMatchingCancel();
            MultiplayManager.instance.SetLeagueParameter(0, 0, 0, 0, 0);
        }
        StepUntil(() => isCancelled ? page == League_TopUnlock : store.isExistOtherLeagueTeam);
        Assert.Equal(!isCancelled, store.isCpuPlayer(store.otherLeagueTeam.playerID, false));
        Assert.Empty(errors);
    }

    /// <summary>The room's connection is lost while the server is being asked to end the search. After the notice, the player goes on.</summary>
    [Fact]
    public void LateAnswerToACancelledSearchDoesNotLeadBackToTheHall()
    {
        EnterPreliminaries();
        manager.OnClickMatching_MatchingButton();
        StepUntil(static () => windows.dataPageCommonLeagueMatching.cancelButton.isActiveSelf);
        using var road = new BreakingRoad(server.address) { lost = "matching" };
        NetworkManager.instance.kvqURL = road.address;
        windows.OnClickLeagueMatchingCancel();
        StepUntil(static () => windows.transitMode == Common_NetworkError);
        ownLine.losesAll = true;
        ownLine.Break();
        StepUntil(static () => windows.transitMode == Common_ConfirmDialogWindow);
        World.Step(30);
        SceneManager.instance.UseBackKeyCallback();
        StepUntil(static () => page == League_TopUnlock && windows.transitMode == Common_NetworkError);
        SceneManager.instance.Go(League_SelectReward);
        StepUntil(static () => page == League_SelectReward && !SceneManager.instance.isTransiting);
        road.lost = null;
        Press("rootPageNetworkError/CommonButton(Clone)");
        StepUntil(() => road.Answered.Contains("api/rtpvp2/matching.json"));
        World.Step(60);
        Assert.Equal(League_SelectReward, page);
        Assert.Empty(errors);
    }

    private const ulong Stranger = 10_000_000_999;

    private static LeagueTeam TeamOf(ulong player) => new()
    {
        playerID = player, playerName = "Aki", playerRank = 5, titleId = 2, teamCharacters = [.. store.myLeagueTeam.teamCharacters],
    };

    /// <summary>Has an opponent enter the player's room, until "VS" is about to be shown.</summary>
    private static MultiplayClient FindOpponent(Features.Hall hall, ulong player = Stranger)
    {
        manager.OnClickMatching_MatchingButton();
        StepUntil(static () => MultiplayManager.instance is { IsHost: true, isCurrentRoom: true });
        var opponent = hall.Add(2, MultiplayManager.instance.LobbyId, StringUtil.Serialize(TeamOf(player)));
        opponent.SetJoinRoom(opponent.RoomInfoList.Values.Single(), "");
        StepUntil(static () => UIManager.instance.isInRoom);
        hall.Step();
        opponent.SetRequestSyncSingle("Rph", Code.Prepare); // the opponent has received the host's team
        StepUntil(static () => store.isMatched);
        return opponent;
    }

    /// <summary>Both open a room, as there is none: the opponent at the same moment, or when the player already waits in a room.</summary>
    [Theory]
    [InlineData(Code.InLobby, 0)]
    [InlineData(Code.Entered, 1)]
    public void PlayersWhoSearchAtTheSameTimeMeet(Code state, int roomsInVain)
    {
        var (hall, rooms) = (EnterPreliminaries(), MultiplayManager.instance);
        manager.OnClickMatching_MatchingButton();
        StepUntil(() => rooms.Client.isInLobby);
        var opponent = hall.Add(2, rooms.LobbyId);
        var look = rooms.Client.OnUpdate;
        rooms.SetUpdateCallback(() =>
        {
            if (rooms.LeagueMatchingPhase == MultiplayManager.MatchingPhase.PhaseHost && rooms.CurrentPlayerState == state && opponent.LocalPlayer.ActionState == Code.InLobby)
                opponent.SetCreateRoom($"Rm_ss{store.myLeagueTeam.seasonId}_pt{store.myLeagueTeam.titleId}_", 2, "", "");
            look();
        });
        StepUntil(() => rooms.PlayerCountInRoom == 2);
        hall.Step(10); // the opponent needs a moment to answer
        opponent.SendPlayerParameters(opponent.LocalPlayer,
            new() { [MultiPlayEventKey.DataJson] = $"LeagueTeam{StringUtil.Serialize(new LeagueTeamHost("A1", TeamOf(Stranger)))}" });
        StepUntil(static () => UIManager.instance.isInRoom);
        Assert.Equal(roomsInVain, rooms.CreateRoomCount);
        Assert.Empty(errors);
    }

    private static void ReadNotice(string text)
    {
        StepUntil(static () => windows.transitMode == Common_ConfirmDialogWindow);
        World.Step(60);
        Assert.Contains(store.GetLanguageData(text), windows.dataPageConfirmDialogWindow.bodyLabel.text);
        windows.dataPageConfirmDialogWindow.window.buttons[0].OnClick();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // the server notices it first
    public void OpponentLeavingBeforeTheMatchLeadsBackToTheHall(bool isSeen)
    {
        var opponent = FindOpponent(EnterPreliminaries());
        if (!isSeen) StepUntil(static () => NetworkManager.instance.resData.status_code == (int)StatusCode.ConflictGuest);
        opponent.SetLeaveRoom(LeaveCause.MySelf);
        ReadNotice("system_922");
        StepUntil(static () => page == League_TopUnlock);
        Assert.Empty(errors);
    }

    /// <summary>
    /// A player who is cut off has lost: the opponent may already be on the field, and wins there. If the opponent has left, there was no match, and both
    /// can meet again at once.
    /// </summary>
    [Theory]
    [InlineData(true, "system_797", 2u)]
    [InlineData(false, "system_922", 0u)]
    public void RegisteredMatchIsLostIfCutOffButNotIfOpponentLeaves(bool isCutOff, string reason, uint result)
    {
        var hall = EnterPreliminaries();
        var opponent = FindOpponent(hall, 201); // an opponent that the server knows
        StepUntil(() =>
        {
            hall.StepOthers();
            return opponent.LocalPlayer.SyncKey == "Rpg";
        });
        if (isCutOff) ownLine.Break();
        else opponent.SetLeaveRoom(LeaveCause.MySelf);
        if (isCutOff) hall.LosePatience();
        ReadNotice(reason);
        Assert.Equal((result, !isCutOff), (store.opponentPlayerData.leagueResultType, MultiLeagueFilter.IsOpponentPlayerMatchingTime(201)));
        Assert.Empty(errors);
    }

    /// <summary>The opponent has entered the room, but never confirms the player's team. By then, the player can't cancel the search.</summary>
    [Fact]
    public void SearchEndsIfTheOpponentNeverAnswers()
    {
        var hall = EnterPreliminaries();
        manager.OnClickMatching_MatchingButton();
        StepUntil(static () => MultiplayManager.instance is { IsHost: true, isCurrentRoom: true });
        var opponent = hall.Add(2, MultiplayManager.instance.LobbyId, StringUtil.Serialize(TeamOf(Stranger)));
        opponent.SetJoinRoom(opponent.RoomInfoList.Values.Single(), "");
        StepUntil(static () => UIManager.instance.isInRoom);
        hall.Step(50 * Time.FramesPerSecond);
        Assert.True(UIManager.instance.isInRoom && MultiplayManager.instance.PlayerCountInRoom == 2); // the opponent may have a bad connection
        hall.Step(20 * Time.FramesPerSecond);
        ReadNotice("system_922");
        Assert.Empty(errors);
    }

    [Fact]
    public void RefusedMatchClosesTheSearch()
    {
        FindOpponent(EnterPreliminaries());
        store.userInfo.SetLastAccessDay();
        store.selectedCycleId--; // another round has begun
        ReadNotice("system_1139");
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneHome) || windows.pageCommonLeagueMatching.isOn);
        Assert.False(windows.pageCommonLeagueMatching.isOn);
        Assert.Empty(errors);
    }

    [Fact]
    public void LeagueTeamsCanBeRearrangedButNotStartEmpty()
    {
        Enter(hasLearned: true);
        Press("teams");
        Assert.Equal(League_BrigadeTeam, page);
        var teams = manager.dataPageLeagueBrigadeTeam.rollListAdviser;
        var cells = teams.centerRow.itemUnits;
        Assert.Equal([true, true, true, false, false, false], cells.Select(static cell => cell.unit != null));
        Press("changePositionButton");
        Assert.True(LeaguePageManager.isChangingPlaces);
        Assert.False(manager.ChangePlaces(cells[0].unitIcon, cells[5].unitIcon)); // the leader's place can't become empty
        ulong second = cells[1].chara.chara_no, leader = cells[0].chara.chara_no;
        Assert.True(manager.ChangePlaces(cells[1].unitIcon, cells[5].unitIcon));
        Assert.True(manager.ChangePlaces(cells[5].unitIcon, cells[0].unitIcon));
        Assert.Equal((second, 0ul, leader), (cells[0].chara.chara_no, cells[1].chara.chara_no, cells[5].chara.chara_no));
        Press("changePositionDecisionButton");

        // An empty team can't start a match. On other pages, the notice leads to the teams.
        visitor.Go(League_Top);
        store.SetCurrentLeagueTeamNo(2);
        manager.OnClickMatching_MatchingButton();
        Assert.Equal(Common_DialogWindow, windows.transitMode);
        World.Step(40);
        windows.dataPageDialogWindow.window.buttons[1].OnClick();
        StepUntil(static () => page == League_BrigadeTeam);
        World.Step(40);
        manager.OnClickMatching_MatchingButton();
        Assert.Equal(Common_ConfirmDialogWindow, windows.transitMode);
        Assert.Empty(errors);
    }

    /// <summary>Most units are in a team for missions, too.</summary>
    [Fact]
    public void LeagueTeamMembersAreMarkedWhenOneIsChosen()
    {
        Enter(hasLearned: true);
        Press("teams");
        foreach (var (arrow, team) in new[] { ("RightButton", 2), ("LeftButton", 1) })
        {
            Assert.Null(Finger.Click(arrow, World.Step));
            World.Step(5);
            manager.dataPageLeagueBrigadeTeam.rollListAdviser.centerRow.OnClickTeamRightButton(); // ignored while the teams turn
            World.Step(90);
            Assert.Equal(team, store.currentLeagueTeamNo);
        }
        manager.dataPageLeagueBrigadeTeam.rollListAdviser.centerRow.itemUnits[3].unitIcon.OnClick();
        StepUntil(static () => page == Unit_LeagueSelectOne);
        World.Step(60);
        Assert.Equal(["League", "League", "League"], SceneManager.instance.GetPageManager<UnitPageManager>().dataPageTop.list.GetAllBelow<UnitIconBase>()
            .Where(static icon => icon.usingLabel.sceneObject.isActive).Select(static icon => icon.usingLabel.text));
        Assert.Empty(errors);
    }

    [Fact]
    public void LeagueExchangeLeadsBackToTheHallAfterViewingAUnit()
    {
        Enter(hasLearned: true);
        manager.OnClickLeagueTop_BattleCoinsButton();
        StepUntil(static () => page == Shop_LeagueCoinTop && TutorialManager.instance.IsOpenDescriptionPage());
        TutorialManager.instance.tpm.OnClickDescriptionEvent();
        World.Step(60);
        SceneManager.instance.GetPageManager<TavolenPageManager>().scrollList.GetAllBelow<UnitIconBase>()
            .First(static icon => icon.sceneObject.isActive && icon.id != 0).OnLongPress();
        foreach (var next in new[] { SceneUnitDetail, SceneTavolen })
        {
            StepUntil(() => SceneManager.IsExsistNowScene(next));
            World.Step(60);
            SceneManager.instance.BackAction();
        }
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneLeague));
        Assert.Empty(errors);
    }

    [Fact]
    public void SeasonRuleMarksTheUnitsThatBreakIt()
    {
        Enter(hasLearned: true);
        store.teamSpecialRuleList = [new AttributeRegulation($"{store.GetUnit(10013, GameConfig.BattleMode.Normal).attr}", "league_rule_1")];
        Press("teams");
        StepUntil(TutorialManager.instance.IsOpenDescriptionPage); // the rule is explained once
        Press("closeBtn");
        var row = manager.dataPageLeagueBrigadeTeam.rollListAdviser.centerRow;
        Assert.Equal([false, true, true], row.itemUnits.Cast<LeagueBrigadeListItemUnit>().Take(3).Select(static cell => cell.violateSprite.isActiveSelf));
        store.teamSpecialRuleList = [new AttributeRegulation("1,2,3,4", "league_rule_6")];
        Assert.DoesNotContain(store.CreateLeagueCPUOtherTeamData(), static unit => store.GetUnit(unit.chara_id, GameConfig.BattleMode.Normal).attr == 5);
        Press("changePositionButton");
        Assert.DoesNotContain(row.itemUnits.Cast<LeagueBrigadeListItemUnit>(), static cell => cell.violateSprite.isActiveSelf);
        Assert.Empty(errors);
    }

    [Fact]
    public void HomeAnnouncesTheTitleResetOncePerLeague()
    {
        store.achievementData.u_achievement["1009"] = new();
        Visitor.EnterLeague();
        store.userInfo.playerData.rtpvp2_academy_flag = 0;
        store.u_rtpvp.Clear();
        var league = store.getLeagueOpenData;
        (league.op_date_p, league.ed_date_p) = (league.op_date, league.ed_date);
        for (int month = 0; month < 2; month++, league.op_date = league.op_date.AddDays(-1))
        {
            UIManager.instance.POPUP_LeagueResetTitle();
            UIManager.instance.DequeuePOPUP_Action();
            Assert.Equal(Common_LeagueResetDialogWindow, windows.transitMode);
            World.Step(40);
            TutorialManager.instance.tpm.AllClose(); // closes home's explanations
            SceneManager.instance.UseBackKeyCallback();
            World.Step(40);
            UIManager.instance.POPUP_LeagueResetTitle();
            UIManager.instance.DequeuePOPUP_Action();
            Assert.Equal(Common_In, windows.transitMode);
        }
        Assert.Empty(errors);
    }

    /// <summary>A new device doesn't know what the player has read on the old one.</summary>
    [Fact]
    public void HomeInvitesOnlyAcademyPlayersToPracticeMatches()
    {
        store.userInfo.playerData.tutorial_end_date = default; // on the first day, home shows one notice at a time
        foreach (var task in store.achievementsDataList.Where(static task => task.category == (int)DadododAchievementsAsset.AchievementsCategory.BeginnerPanel))
            store.achievementData.u_achievement[$"{task.id}"] = new() { [Net.AchievementData.daily_date_default] = new() { achieved_flag = 1, send_flag = 1 } };
        store.SetSawBeginnerPanelMission();
        foreach (var (isLearning, isInvited) in new[] { (1, false), (0, false), (1, true) }) // first, the player leaves home from the day's news
        {
            store.userInfo.playerData.rtpvp2_academy_flag = (byte)isLearning;
            UIManager.instance.POPUP_StartQueues();
            Assert.Equal(isInvited, store.IsSawCanChallengeLeagueDialog);
            UIManager.instance.InitializePOPUP();
            WebviewPageManager.instance.CloseWebview();
            TutorialManager.instance.tpm.AllClose();
            World.Step(60);
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void LoweredTitleIsExplainedOnceInTheHall()
    {
        store.achievementData.u_achievement["1009"] = new();
        Visitor.EnterLeague();
        store.userInfo.readLeagueTitle = 13;
        visitor.Go(League_Top);
        StepUntil(static () => windows.transitMode == Common_ConfirmDialogWindow);
        Assert.EndsWith(store.GetLeagueTitleText(1), windows.dataPageConfirmDialogWindow.bodyLabel.text);
        World.Step(60); // the hall's explanations wait until the notice is closed
        windows.dataPageConfirmDialogWindow.window.buttons[0].OnClick();
        StepUntil(TutorialManager.instance.IsOpenDescriptionPage);
        Assert.Equal(1u, store.userInfo.readLeagueTitle);
        Assert.Empty(errors);
    }

    [Fact]
    public void ClosedFinalSaysWhenItContinues()
    {
        Visitor.HoldMatches(27);
        global::Server.Clock.Ahead += TimeSpan.FromHours(3);
        Enter(hasLearned: true);
        Press("caution");
        Assert.EndsWith($"{store.GetLeagueMomentText(global::Server.Clock.Now.Date.AddHours(17))}.", windows.dataPageConfirmDialogWindow.bodyLabel.text);
        Assert.Empty(errors);
    }

    /// <summary>The server takes a match's bonuses from the team that was the current one when the teams were last saved.</summary>
    [Fact]
    public void TeamToWhichTheListMovedWhileThePlayerLeftIsSavedLater()
    {
        Enter(hasLearned: true);
        Press("teams");
        store.DeleteLeagueTeamCharaData(store.GetLeagueTeamCharaNos(1)[2]);
        using var road = new BreakingRoad(server.address) { losesFirst = BreakingRoad.Loss.Answer };
        NetworkManager.instance.kvqURL = road.address;
        manager.dataPageLeagueBrigadeTeam.rollListAdviser.Turn(1);
        SceneManager.instance.Go(Home_Home);
        StepUntil(static () => CommonManager.instance.isOpenNetworkErrorDialog);
        Press("rootPageNetworkError/CommonButton(Clone)");
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneHome));
        NetworkManager.instance.kvqURL = server.address;
        visitor.Go(League_Top);
        visitor.Go(Home_Home);
        MustAnswer(NetworkManager.instance.Player);
        Assert.Equal(2, store.currentLeagueTeamNo);
        Assert.Empty(errors);
    }

    /// <summary>
    /// An open window suppresses the notice about the new season. The next match would count there, although the hall shows the old one. A friend battle would
    /// select the new season, so that the player wouldn't be told before later matches either.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SeasonThatEndedBehindAWindowHasNoMoreMatches(bool isWithFriend)
    {
        const int LastOfPreliminaries = 24;
        Visitor.HoldMatches(LastOfPreliminaries);
        Enter(hasLearned: true);
        CommonManager.instance.OpenConfirmDialog(CommonManager.ConfirmDialogType.IdCopySuccess, static close => close());
        World.Step(60);
        global::Server.Clock.Ahead += TimeSpan.FromDays(1);
        TimeUtility.SetServerTime(global::Server.Clock.Now);
        store.userInfo.SetLastAccessDay();
        World.Step(60);
        SceneManager.instance.UseBackKeyCallback();
        World.Step(60);
        Assert.False(CommonManager.instance.isAnyDialogOpen);
        if (isWithFriend) manager.OnClickMatching_FriendBattleHost();
        else manager.OnClickMatching_MatchingButton();
        ReadNotice("system_1087");
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneHome));
        Assert.Empty(errors);
    }

    /// <summary>The opponent may already be on the field, and would win because this player has left.</summary>
    [Theory]
    [InlineData(25)]
    [InlineData(32)] // the whole cycle has ended
    public void RegisteredMatchBeginsEvenIfTheSeasonEnds(int day)
    {
        var hall = EnterPreliminaries();
        var opponent = FindOpponent(hall, 201); // an opponent that the server knows
        StepUntil(() =>
        {
            hall.StepOthers();
            return opponent.LocalPlayer.SyncKey == "Rpg";
        });
        TimeUtility.SetServerTime(global::Server.Clock.Now.AddDays(day - global::Server.Clock.Now.Day));
        store.userInfo.SetLastAccessDay();
        hall.Step(60);
        opponent.SetRequestSyncSingle("Rpr", Code.Prepare);
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneBattle));
        Assert.Equal((2, Common_In, true), (MultiplayManager.instance.PlayerCountInRoom, windows.transitMode, store.userInfo.hash != ""));
        Assert.Empty(errors);
    }

    private static void EndPreliminaries()
    {
        const int NextSeason = 25;
        global::Server.Clock.Ahead += TimeSpan.FromDays(NextSeason - global::Server.Clock.Now.Day);
        TimeUtility.SetServerTime(global::Server.Clock.Now);
        store.userInfo.SetLastAccessDay();
    }

    /// <summary>The request is lost for a moment. The notice about the season would disappear behind the one about the connection.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void MatchBeginsEvenIfTheSeasonEndsWhileItIsRegistered(bool isAgainstPlayer)
    {
        const int LastOfPreliminaries = 24;
        Features.Hall hall = null;
        if (isAgainstPlayer) hall = EnterPreliminaries();
        else
        {
            Visitor.HoldMatches(LastOfPreliminaries);
            Enter(hasLearned: true);
        }
        using var road = new BreakingRoad(server.address) { lost = "starthost" };
        NetworkManager.instance.kvqURL = road.address;
        if (isAgainstPlayer) FindOpponent(hall, 201); // an opponent that the server knows
        else manager.OnClickMatching_MatchingButton();
        Await(static () => page == League_Matching && SceneManager.instance.isConnectOpen);
        EndPreliminaries();
        Await(static () => windows.transitMode == Common_NetworkError);
        road.lost = null;
        Press("rootPageNetworkError/CommonButton(Clone)");
        Await(static () => SceneManager.IsExsistNowScene(SceneBattle));
        Assert.NotEqual("", store.userInfo.hash);
        Assert.Empty(errors);

        void Await(Func<bool> isThere) => StepUntil(() =>
        {
            hall?.StepOthers();
            return isThere();
        });
    }

    /// <summary>The season ends just before the server is asked to register the match, whose sign would close the notice.</summary>
    [Fact]
    public void SeasonEndingWhileTheOpponentIsShownLeadsHome()
    {
        FindOpponent(EnterPreliminaries(), 201); // an opponent that the server knows
        StepUntil(static () => World.FindAll<LeagueMatchingVS>().Exists(static shown => shown.IsFinished));
        EndPreliminaries();
        Press("rootPageConfirmDialogWindow/CommonButton(Clone)");
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneHome));
        Assert.Empty(errors);
    }

    /// <summary>Otherwise the player would fight without potions, and the opponent would see another battle.</summary>
    [Fact]
    public void HallHasThePotionsOfASeasonThatBeginsWhileItOpens()
    {
        const int LastOfPreliminaries = 24;
        Visitor.HoldMatches(LastOfPreliminaries);
        Visitor.EnterLeague();
        uint last = store.selectedSeasonId;
        global::Server.Clock.Ahead += TimeSpan.FromDays(1); // the game's clock is set by the server's next answer
        UIManager.instance.OnClickLeague();
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneLeague));
        Assert.NotEqual(last, store.selectedSeasonId);
        Assert.NotEmpty(store.GetLeagueItemDatas(store.selectedSeasonId)?.itemDatas ?? []);
        Assert.Empty(errors);
    }

    [Fact]
    public void EndOfTheCycleLeadsHome()
    {
        Enter(hasLearned: true);
        store.m_rtpvp_open.Clear();
        World.Step(60);
        Assert.Equal(Common_ConfirmDialogWindow, windows.transitMode);
        windows.dataPageConfirmDialogWindow.window.buttons[0].OnClick();
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneHome));
    }

    [Fact]
    public void ItemIsListedAtEachLevelItCanHave() => Assert.Equal([1, 3, 1, 2, 2, 3, 2, 3],
        new[] { (0, false), (0, true), (1, false), (1, true), (3, false), (3, true), (4, true), (6, false) }
            .Select(static item => InfiniteScrollLeagueItemList.LevelsOf(new() { rank = item.Item1, isGrowth = item.Item2 }).Count()));
}
