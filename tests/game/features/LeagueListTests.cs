using Server;
using Viewer;
using static TransitMode;
using SeasonType = RTPvPChampSeasonData.SeasonType;

namespace Tests.Games;

/// <summary>The league's rankings, records and rewards.</summary>
public sealed class LeagueListTests : VisitorTest
{
    private static ExternalData store => ExternalData.instance;

    private static TransitMode page => (TransitMode)store.transitParamTo;

    private LeaguePageManager Enter(TransitMode page, SeasonType season = SeasonType.Academy)
    {
        Visitor.HoldMatches();
        store.selectedSeasonType = season;
        visitor.Go(page);
        return SceneManager.instance.GetPageManager<LeaguePageManager>();
    }

    private static void WaitFor(TransitMode next)
    {
        StepUntil(() => page == next);
        World.Step(60);
    }

    /// <summary>Sets the clock to the final of the next month's round.</summary>
    private static void GoToNextRound()
    {
        var now = Clock.Now;
        Clock.Ahead += new DateTime(now.Year, now.Month, 27).AddMonths(1) - now;
    }

    private static List<T> Rows<T>(Component list) where T : Component =>
        [.. list.GetAllBelow<T>().OrderByDescending(static row => row.transform.localPosition.y)];

    [Fact]
    public void RankingLeadsFromLeagueToTitleToPlayers()
    {
        var manager = Enter(League_RankingTitleSelectLeague, SeasonType.Prelim);
        var plates = manager.dataPageLeagueRankingPlateScroller.scrollList;
        Assert.Equal(store.GetLeagueLeagueText(store.GetLeagueTitleIds()[^1]), Rows<LeagueRankingPlateItem>(plates)[0].nameLabel.text); // the highest first
        var league = new ExternalData.LeagueRankingPlateInfo { leagueId = store.selectedLeagueLeagueId, titleId = store.selectedLeagueTitleId };
        manager.ChooseRanking(league);
        StepUntil(static () => page == League_RankingTitleSelectTitle);
        manager.ChooseRanking(league); // a double tap
        World.Step(60);
        Assert.Equal(League_RankingTitleSelectTitle, page);
        var own = Rows<LeagueRankingPlateItem>(plates).Find(static row => row.selectSprite.isActiveSelf);
        Assert.Equal(store.selectedLeagueTitleText, own.nameLabel.text);
        own.OnClickRankingPlate();
        WaitFor(League_RankingTitleTotal);
        var players = Rows<LeagueRankingItem>(manager.dataPageLeagueRankingScroller.scrollList);
        Assert.Contains(players, static player => player.nameLabel.text == "Hana");
        Assert.False(players[0].rankPointString.isActiveSelf);

        players[0].OnClickTeamDetail();
        WaitFor(League_TeamDetailRankingTitleTotal);
        Assert.Equal(players[0].nameLabel.text, manager.dataPageLeagueTeamDetail.friendListItem.nameValue.text);
        manager.OnClickLeagueTeamDetail_CloseButton();
        WaitFor(League_RankingTitleTotal);
        manager.OnClickLeagueRankingTitleHeader_MyButton();
        WaitFor(League_RankingTitleMy);
        Assert.Equal(store.getMyTRankingAroundText, manager.dataPageLeagueRankingScroller.rankingLabel.text);

        manager.OnClickLeagueRankingTitleOver_WorldButton();
        WaitFor(League_RankingWorldTotal);
        Assert.Equal((true, store.GetPlaceText(0)), (manager.dataPageLeagueRankingScroller.scrollList.nobody.isActiveSelf,
            manager.dataPageLeagueRankingScroller.rankingLabel.text)); // the world ranking hasn't begun yet
        Assert.Empty(errors);
    }

    [Fact]
    public void QuickTapsOnRankingsDoNotBlockLeavingTheLeague()
    {
        var manager = Enter(League_RankingTitleSelectLeague, SeasonType.Prelim);
        var plate = new ExternalData.LeagueRankingPlateInfo { leagueId = store.selectedLeagueLeagueId, titleId = store.selectedLeagueTitleId };
        manager.ChooseRanking(plate);
        StepUntil(static () => page == League_RankingTitleSelectTitle);
        manager.OnClickLeagueRankingTitleOver_WorldButton();
        WaitFor(League_RankingWorldTotal);
        SceneManager.instance.Go(Home_Home);
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneHome));
        Assert.Empty(errors);
    }

    [Fact]
    public void MatchRecordShowsResultsAndLeadsToTheOpponent()
    {
        var manager = Enter(League_RecordMatching);
        var data = manager.dataPageLeagueMatchingRecord;
        Assert.Equal(("3", "1", "1", false), (data.battleCountLabel.text, data.winCountLabel.text, data.loseCountLabel.text,
            data.scrollList.nobody.isActiveSelf));
        var rows = Rows<LeagueMatchingRecordItem>(data.scrollList);
        Assert.Equal(["draw", "lose", "win"], rows.Select(static row => row.resultWin.isActiveSelf ? "win"
            : row.resultLose.isActiveSelf ? "lose" : row.resultDraw.isActiveSelf ? "draw" : ""));
        rows[0].Get<InfiniteScrollLeagueMatchingRecordListItem>().OnClickTeamDetail();
        WaitFor(League_TeamDetailFriendList);
        Assert.False(manager.dataPageLeagueTeamDetail.friendRequestButton.isEnabled); // the computer's players can't become friends
        manager.OnClickLeagueTeamDetail_NoButton();
        WaitFor(League_RecordMatching);
        manager.OnClickLeagueRecordHeader_FriendBattleRecordMatching();
        WaitFor(League_FriendBattleRecordMatching);
        Assert.True(manager.dataPageLeagueFriendBattleMatchingRecord.scrollList.nobody.isActiveSelf);
        manager.OnClickLeagueRecordHeader_RecordMatching();
        WaitFor(League_RecordMatching);
        rows[0].Get<InfiniteScrollLeagueMatchingRecordListItem>().OnClickFriendListItem();
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneFriend) && page == Friend_Detail);
        World.Step(60);
        var opponent = SceneManager.instance.GetPageManager<FriendPageManager>().dataPageFriendDetail.leagueFriendDetail;
        Assert.Equal((true, "-", false), (opponent.ofComputer.isActiveSelf, opponent.userRankLabel.text, opponent.requestButton.isEnabled));
        SceneManager.instance.BackAction();
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneLeague) && page == League_RecordMatching);
        World.Step(60);
        data = SceneManager.instance.GetPageManager<LeaguePageManager>().dataPageLeagueMatchingRecord;
        Assert.Equal(("3", false), (data.battleCountLabel.text, data.scrollList.nobody.isActiveSelf));
        Assert.Empty(errors);
    }

    [Fact]
    public void PastRoundStaysOnRecord()
    {
        Visitor.HoldMatches();
        uint last = store.selectedCycleId;
        GoToNextRound();
        Visitor.EnterLeague();
        visitor.Go(League_RecordMatching);
        var manager = SceneManager.instance.GetPageManager<LeaguePageManager>();
        manager.OnClickLeagueRecordHeader_PastRecord();
        WaitFor(League_RecordSeason);
        var round = Assert.Single(Rows<LeagueSeasonRecordItem>(manager.dataPageLeagueSeasonRecord.scrollList));
        Assert.Equal((NameOf(last), true), (round.nameValueLabel.text, round.myRecordButton.isEnabled));
        round.OnClickMyRecordButton();
        WaitFor(League_MyPastRecord);
        var own = manager.dataPageLeagueMyPastRecord;
        Assert.Equal(("Hana", "1", true), (own.prelimItemCreate.item.nameLabel.text, own.prelimItemCreate.item.winLabel.text,
            own.finalItemCreate.noDataMessage.isActiveSelf)); // the player wasn't in the final
        manager.OnClickLeagueRecordList_GenericPastRecordButton(last);
        WaitFor(League_GeneralPastRecord);
        Assert.NotEmpty(Rows<LeagueRankingItem>(manager.dataPageLeagueGeneralPastRecord.scrollList));
        manager.OnClickLeagueRecordHeader_PastRecord();
        WaitFor(League_RecordSeason);
        store.selectedCycleId = 5;
        var rounds = manager.dataPageLeagueSeasonRecord.scrollList;
        rounds.Initialize(new(new uint[] { 7, 3, 12, 4 }.Select(static id => KeyValuePair.Create($"{id}", new Net.RtPvP2LogPastData { rtpvp2_id = id }))));
        Assert.Equal([NameOf(4), NameOf(3), NameOf(12), NameOf(7)], Rows<LeagueSeasonRecordItem>(rounds).Select(static row => row.nameValueLabel.text));
        Assert.Empty(errors);

        static string NameOf(uint round) => string.Format(store.GetLanguageData("common_name_819"), round);
    }

    [Fact]
    public void WorldRankingShowsFriendsAndPastSeasonsToo()
    {
        Visitor.HoldMatches();
        GoToNextRound();
        Visitor.EnterLeague();
        store.selectedSeasonType = SeasonType.Final;
        visitor.Go(League_SelectRanking);
        var manager = SceneManager.instance.GetPageManager<LeaguePageManager>();
        manager.OnClickLeagueSelectRanking_RankingWorld();
        WaitFor(League_RankingWorldTotal);
        var list = manager.dataPageLeagueRankingScroller.scrollList;
        Assert.True(Rows<LeagueRankingItem>(list)[0].rankPointString.isActiveSelf);
        manager.OnClickLeagueRankingWorldHeader_FriendButton();
        WaitFor(League_RankingWorldFriend);
        Assert.True(list.nobody.isActiveSelf);
        manager.OnClickLeagueRankingWorldHeader_RecordButton();
        WaitFor(League_RankingWorldRecord);

        store.selectedSeasonType = SeasonType.Exhibition; // past seasons can be viewed in any season
        Assert.Single(Rows<LeagueRankingWorldRecordItem>(manager.dataPageLeagueRankingWorldRecord.scrollList)).OnClickRankingWorldRecord();
        WaitFor(League_RankingWorldRecordTotal);
        var first = Rows<LeagueRankingItem>(list)[0];
        first.OnClickTeamDetail();
        WaitFor(League_TeamDetailRankingWorldRecordTotal);
        manager.OnClickLeagueTeamDetail_CloseButton();
        WaitFor(League_RankingWorldRecordTotal);
        manager.OnClickLeagueRankingWorldHeader_MyButton();
        WaitFor(League_RankingWorldRecordMy);
        Assert.True(list.nobody.isActiveSelf); // the player had no place in it
        SceneManager.instance.BackAction();
        WaitFor(League_RankingWorldRecord);
        manager.OnClickLeagueRankingWorldHeader_MyButton(); // from here, the buttons lead to the current season
        WaitFor(League_RankingWorldMy);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(1, "system_1087")]
    [InlineData(8, "system_1139")] // into the next month, which has a round of its own
    public void PlayersAreToldWhenASeasonEnds(int days, string notice)
    {
        const int LastOfPreliminaries = 24;
        Visitor.HoldMatches(LastOfPreliminaries);
        visitor.Go(League_RankingTitleSelectLeague);
        World.Step(10);
        Assert.Equal(Common_In, CommonManager.instance.pageManager.transitMode);
        Clock.Ahead += TimeSpan.FromDays(days);
        NetworkManager.instance.Date(static _ => { });
        StepUntil(static () => CommonManager.instance.pageManager.transitMode == Common_ConfirmDialogWindow);
        Assert.EndsWith(store.GetLanguageData(notice), CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
        Visitor.EnterLeague();
        Assert.Equal((false, store.GetOpenLeaguePeriodType), (store.isChangeLeagueSeason, store.selectedSeasonType));
        Assert.Empty(errors);
    }

    [Fact]
    public void RewardsOfTitlesAndPlacesAreShownInTheirSeasons()
    {
        var manager = Enter(League_RewardTitle, SeasonType.Exhibition);
        var titles = manager.dataPageLeagueTitleReward;
        manager.ChangeRewardTitlePage(2);
        World.Step(60);
        Assert.True(titles.scrollList.nobody.isActiveSelf);
        store.selectedSeasonType = SeasonType.Prelim;
        manager.ChangeRewardTitlePage(3);
        World.Step(60);
        Assert.Equal((false, 2), (titles.scrollList.nobody.isActiveSelf, Rows<LeagueRewardItem>(titles.scrollList).Count));
        manager.ChangeRewardTitlePage(1);
        World.Step(60);
        Assert.True(titles.scrollList.nobody.isActiveSelf && Rows<LeagueRewardItem>(titles.scrollList).Count == 0);
        manager.OnClickLeagueRewardTitle_LeftLeagueId(); // before the first league comes the last one
        World.Step(60);
        Assert.Equal(store.GetLeagueLeagueText(store.selectedLeagueLastTitleId), titles.leagueLabel.text);
        store.selectedSeasonType = SeasonType.Final;
        store.selectedLeaguePlayerLeagueData.ranking = 7;
        manager.OnClickLeagueRewardHeader_RewardRanking();
        WaitFor(League_RewardRanking);
        Assert.Equal(store.GetPlaceText(7), manager.dataPageLeagueRankingReward.rankingLabel.text); // as in the hall
        var first = Rows<LeagueRewardItem>(manager.dataPageLeagueRankingReward.scrollList)[0];
        Assert.Equal(2, first.cells.Count(static cell => cell.sceneObject.isActiveSelf)); // the frame is the last reward
        Assert.True(first.cells[1].frameBadge.isActiveSelf);
        store.selectedSeasonType = SeasonType.Exhibition; // the rewards of leagues can be viewed in any season
        manager.OnClickLeagueRewardHeader_RewardLeague();
        WaitFor(League_RewardLeague);
        var cotton = Rows<LeagueRewardItem>(manager.dataPageLeagueLeagueReward.scrollList)[0]; // the academy has no reward, and isn't listed
        Assert.Equal((store.GetLeagueLeagueText(3), 2), (cotton.rewardValue.text, cotton.cells.Count(static cell => cell.sceneObject.isActiveSelf)));
        Assert.Empty(errors);
    }
}
