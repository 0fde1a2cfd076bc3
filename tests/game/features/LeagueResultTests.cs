using Viewer;
using static TransitMode;
using SeasonType = RTPvPChampSeasonData.SeasonType;

namespace Tests.Games;

/// <summary>The result pages after a league battle.</summary>
public sealed class LeagueResultTests : VisitorTest
{
    private static ExternalData store => ExternalData.instance;

    private LeagueResultPageManager Enter(SeasonType season, TransitMode page, Action change = null)
    {
        Visitor.WinLeagueBattle(season);
        change?.Invoke();
        visitor.Go(page);
        return SceneManager.instance.GetPageManager<LeagueResultPageManager>();
    }

    private static TransitMode page => (TransitMode)store.transitParamTo;

    private static string Points(int points) => store.GetLanguageData("system_664", points);

    /// <summary>Starts a match from the league's hall and waits for the player's first turn.</summary>
    private void StartMatchWithComputer()
    {
        Visitor.EnterLeague();
        visitor.Go(League_Top);
        SceneManager.instance.GetPageManager<LeaguePageManager>().OnClickMatching_MatchingButton();
        StepUntil(static () => GameManager.instance != null && GameManager.instance.GetPhase() == GameManager.Phase.Touch);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(9)] // taps only make it faster
    public void VictoryGivesExperiencePointsAndCoins(int taps)
    {
        store.userInfo.playerData.tutorial_end_date = default; // on the first day, no window explains the page
        var manager = Enter(SeasonType.Prelim, LeagueResult_PlayerRankExp);
        var (experience, reward) = (manager.dataPageLeagueResultPlayerRankExp, manager.dataPageLeagueResultReward);
        manager.OnClickPlayerRankUpSkip();
        StepUntil(static () => CommonManager.instance.IsOpenNotificationConfirmDialog()); // the new rank has filled the stamina
        SceneManager.instance.UseBackKeyCallback();
        StepUntil(() => experience.nextButton.isActiveSelf);
        Assert.Equal("90", experience.rankUp.getExpLabel.text);

        manager.OnClickPlayerRankExpNextButton();
        for (; taps > 0; taps--)
        {
            World.Step(60);
            manager.OnSkipReward();
        }
        StepUntil(() => reward.nextButton.isActive);
        Assert.Equal((Points(300), Points(500), "50", "390"),
            (reward.getTitlePointLabel.text, reward.titlePointLabel.text, reward.getCoinLabel.text, reward.coinLabel.text));
        Assert.Equal((store.GetLeagueTitleText(4), false), (reward.currentLeaguePlate.titleLabel.text, reward.rankObject.isActiveSelf));
        Assert.Empty(errors);
    }

    [Fact]
    public void FinishedMatchIsPaidAndLeadsBackToTheHall()
    {
        StartMatchWithComputer();
        SceneManager.instance.GetPageManager<BattlePageManager>().GiveUpBattleExit();
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneLeagueResult)
            && SceneManager.instance.GetNowSceneCache() != null && SceneManager.instance.GetNowSceneCache().isReady);
        var manager = SceneManager.instance.GetPageManager<LeagueResultPageManager>();
        StepUntil(() => manager.dataPageLeagueResultPlayerRankExp.nextButton.isActive);
        manager.OnClickPlayerRankExpNextButton();
        manager.OnClickPlayerRankExpNextButton(); // the second tap is ignored
        StepUntil(() => manager.dataPageLeagueResultReward.nextButton.isActive);
        Assert.Equal(LeagueResult_TutorialBattle, page);
        manager.OnClickRewardNextButton();
        World.Step(60);
        Assert.True(TutorialManager.instance.IsOpenDescriptionPage()); // advice after a defeat
        SceneManager.instance.UseBackKeyCallback(); // closing it also leaves the page
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneLeague));
        Assert.Empty(errors);
    }

    /// <summary>The back key also leaves the page. A second request could return the player to the hall after the next match has begun.</summary>
    [Fact]
    public void SecondPressOfTheBackKeyDoesNotOpenTheHallAgain()
    {
        var manager = Enter(SeasonType.Prelim, LeagueResult_Reward);
        StepUntil(() => manager.dataPageLeagueResultReward.nextButton.isActive);
        using var road = new BreakingRoad(server.address);
        NetworkManager.instance.kvqURL = road.address;
        StepUntil(static () =>
        {
            SceneManager.instance.BackAction();
            return SceneManager.IsExsistNowScene(SceneList.SceneLeague);
        });
        Assert.Single(road.Answered, static path => path == "api/rtpvp2/top.json");
        Assert.Empty(errors);
    }

    /// <summary>The server has no such match: either another player has never joined, or a new match has begun in another window.</summary>
    [Theory]
    [InlineData(90000000005, "league_unfought")]
    [InlineData(0, "league_replaced")]
    public void RefusedResultIsExplained(ulong player, string reason)
    {
        StartMatchWithComputer();
        if (player != 0) store.otherLeagueTeam.playerID = player;
        using var refusing = new AnsweringServer(static (_, _) => new NetworkManager.ResRtPvP2Result { status_code = 492 });
        NetworkManager.instance.kvqURL = NetworkManager.ownServer;
        SceneManager.instance.GetPageManager<BattlePageManager>().ClearBattleExit();
        var windows = CommonManager.instance.pageManager;
        StepUntil(() => windows.transitMode == Common_ConfirmDialogWindow);
        World.Step(60);
        Assert.Contains(store.GetLanguageData(reason), windows.dataPageConfirmDialogWindow.bodyLabel.text);
        NetworkManager.instance.kvqURL = server.address;
        windows.dataPageConfirmDialogWindow.window.buttons[0].OnClick();
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneLeague));
        Assert.Empty(errors);
    }

    /// <summary>The game was closed before the answer arrived, so the next start sends the result again.</summary>
    [Fact]
    public void ResultThatWasAlreadySentLeadsHome()
    {
        StartMatchWithComputer();
        string hash = store.userInfo.hash;
        MustAnswer(heard => NetworkManager.instance.RtPvP2Result(hash, (uint)GameConfig.LeagueResultType.Lose, 0, 1, 0, "", heard));
        visitor.Go(League_Top);
        (store.userInfo.hash, store.userInfo.isMatchingHash, store.userInfo.dateData) = (hash, true, new());
        SceneManager.instance.Go(DownLoader_DownLoader);
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneHome));
        Assert.Equal("", store.userInfo.hash);
        Assert.Empty(errors);
    }

    /// <summary>The second window finds the match in the saved record, as after a crash.</summary>
    [Fact]
    public void SecondWindowDoesNotReportTheMatchOfTheFirst()
    {
        StartMatchWithComputer();
        string hash = store.userInfo.hash;
        visitor.Go(League_Top);
        store.DeleteLeagueSaveData();
        using var first = Folders.Claim(ExternalData.OwnMatch);
        (store.userInfo.hash, store.userInfo.isMatchingHash, store.userInfo.dateData) = (hash, true, new());
        SceneManager.instance.Go(DownLoader_DownLoader);
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneHome));
        MustAnswer(heard => NetworkManager.instance.RtPvP2Result(hash, (uint)GameConfig.LeagueResultType.Lose, 0, 1, 0, "", heard));
        Assert.Empty(errors);
    }

    [Fact]
    public void FinalCountsRankPointsAndPlaces()
    {
        var manager = Enter(SeasonType.Final, LeagueResult_Reward, static () =>
        {
            store.leagueResultData.result = GameConfig.LeagueResultType.Lose;
            store.leagueResultData.preRanking = 0; // no place yet
            store.lose_result_info = new() { ranking_pt = { base_pt = 1300, total_pt = 1300 } };
        });
        var reward = manager.dataPageLeagueResultReward;
        StepUntil(() => reward.nextButton.isActive);
        Assert.Equal((Points(-1300), Points(0), true, false),
            (reward.getRankPointLabel.text, reward.rankPointLabel.text, reward.rankUpArrow.isActiveSelf, reward.titleObject.isActiveSelf));
        Assert.Equal([$"{Points(-1300)}", Points(-1300), "-", "-", "-", "-", Points(-1300)], Breakdown(manager, manager.OnClickRankDetail));
        Assert.Empty(errors);
    }

    [Fact]
    public void ResultIsStillCompleteAfterViewingTheOpponent()
    {
        var reward = Enter(SeasonType.Prelim, LeagueResult_Reward).dataPageLeagueResultReward;
        SceneManager.instance.BackAction(); // the page can't be left while it counts
        StepUntil(() => reward.nextButton.isActive);
        reward.friendListItemAnchor.GetAllBelow<InfiniteScrollLeagueMatchingRecordListItem>()[0].OnClickFriendListItem();
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneFriend) && page == Friend_Detail);
        World.Step(60);
        SceneManager.instance.BackAction();
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneLeagueResult)
            && SceneManager.instance.GetNowSceneCache() != null && SceneManager.instance.GetNowSceneCache().isReady);
        reward = SceneManager.instance.GetPageManager<LeagueResultPageManager>().dataPageLeagueResultReward;
        World.Step(60);
        Assert.Equal((true, Points(500)), (reward.nextButton.isActive, reward.titlePointLabel.text));
        Assert.Empty(errors);
    }

    [Fact]
    public void DetailsListTheSourcesOfAllPoints()
    {
        var manager = Enter(SeasonType.Prelim, LeagueResult_Reward);
        Assert.Equal([Points(180), Points(100), Points(50), Points(30), "-", "-", Points(180)], Breakdown(manager, manager.OnClickRankDetail));
        Assert.Equal([Points(144), Points(100), Points(20), Points(24), Points(72), Points(10), Points(15), Points(4), Points(245)],
            Breakdown(manager, manager.OnClickTitleDetail));
        Assert.Equal(["30", "5", "10", "5", "50"], Breakdown(manager, manager.OnClickCoinDetail));
        Assert.Equal(5, Breakdown(manager, manager.OnClickCoinDetail).Count); // the existing lines are used again
    }

    private static List<string> Breakdown(LeagueResultPageManager manager, Action click)
    {
        click();
        World.Step(60);
        var lines = manager.rootPageLeagueResultRewardDetail.GetAllBelow<LeagueResultDetailItem>()
            .Select(static line => line.valueLabel.text[(line.valueLabel.text.IndexOf(']') + 1)..]).ToList();
        manager.OnClickDetailClose();
        World.Step(60);
        return lines;
    }

    [Theory]
    [InlineData(0, "-")]
    [InlineData(1000, "1")]
    [InlineData(1005, "1.005")]
    [InlineData(1250, "1.25")]
    public void FactorsAreWrittenWithoutTrailingZeros(uint thousandths, string text) => Assert.Equal(text, LeagueResultPageManager.GetCampaignValueString(thousandths));
}
