using Net;
using Server;

namespace Tests.Servers;

/// <summary>Tests the league from the academy to the end of its month.</summary>
public sealed class LeagueTests : RequestTest
{
    private const uint Win = 1, Defeat = 2, Draw = 3;

    private static uint Cycle => ed.getOpenLeagueCycleId;
    private static RtPvP2Data Standing => ed.u_rtpvp[$"{Cycle}"];
    private static int key;

    public LeagueTests()
    {
        GoTo(10);
        Load("rtpvpchampdatabin/rtpvpchampcyclelist.bytes", ed.SetLeagueCycleData);
        Load("rtpvpchampdatabin/rtpvpchampseasonlist.bytes", ed.SetLeagueSeasonData);
        Load("rtpvpchampdatabin/rtpvpchamptitlelist.bytes", ed.SetLeagueTitleData);
        ed.SetLeagueData();
    }

    private static void GoTo(int day, int months = 0) => SetClock(new DateTime(Clock.Now.Year, Clock.Now.Month, day, 12, 0, 0).AddMonths(months));

    private static void Enter() => MustAnswer(heard => nm.RtPvP2Top(Cycle, true, heard));

    private static int Fight(ulong opponent, uint result, uint turn = 15, uint joined = 3)
    {
        string hash = $"battle {++key}";
        int status = Ask(heard => nm.RtPvP2StartHost(Cycle, ed.selectedSeasonId, opponent, hash, heard, null));
        Clock.Ahead += Api.ShortestVictory;
        return status != 200 ? status : Report(hash, result, turn, joined);
    }

    private static int Report(string hash, uint result, uint turn = 15, uint joined = 3) =>
        Ask(heard => nm.RtPvP2Result(hash, result, 0, turn, joined, "", heard));

    [Fact]
    public void VictoriesPromoteFromTheAcademyToHigherTitles()
    {
        SignUp("Hana");
        Assert.True(ed.isExistOpenLeague);
        Assert.Equal(5, ed.leagueTeamCount);
        Enter();
        Assert.Equal((1u, 0u, RTPvPChampSeasonData.SeasonType.Academy), (Standing.title_id, Standing.title_pt, ed.selectedSeasonType));

        Assert.Equal(200, Fight(201, Win));
        var paid = ed.win_result_info.title_pt;
        // Joined attacks raise the points of the victory first, then its few turns do.
        Assert.Equal(((uint)Math.Ceiling((paid.base_pt + paid.league_b) * 1.1 * 1.3) + paid.wins_b + paid.opponent_b + paid.luck_b, 1100u,
            1300u), (paid.total_pt, paid.cattack_b, paid.turn_b));
        Assert.Equal((paid.total_pt, ed.win_result_info.jewel_special.total_pt), (Standing.title_pt, Status.jewel_special));
        Assert.True(Status.player_exp > 0);
        Assert.Equal(200, Fight(202, Defeat));
        Assert.Equal(paid.total_pt, Standing.title_pt); // a defeat in the academy costs nothing
        Assert.Equal(200, Fight(202, Win));
        Assert.Equal(200, Fight(203, Win));
        Assert.True(Standing.title_id > 2 && ed.isCompleteLeagueTutorialBattle == ed.isCompleteBeginnerAchievement);
        Enter();
        Assert.Equal((3, 1, 2), (Standing.win_count, Standing.lose_count, Standing.wins_count));

        Assert.Equal(409, Fight(99999, Win)); // no such player
        Assert.Equal(409, Fight(ed.getPlayerId, Win)); // the player's own id
        Assert.Equal(492, Report("nobody's", Win));
        MustAnswer(heard => nm.RtPvP2StartHost(Cycle, ed.selectedSeasonId, 203, "quick", heard, null));
        Assert.Equal(492, Report("quick", Win)); // too early for a victory
        Assert.Equal(200, Report("quick", Defeat));
        Assert.Equal(492, Report("quick", Defeat)); // a result is accepted once
        for (int months = 1; months >= -1; months -= 2) // a temporarily wrong clock must not remove matches
        {
            GoTo(10, months);
            MustAnswer(nm.Date);
            Enter();
        }
        MustAnswer(heard => nm.RtPvP2LogCurrent(Cycle, heard));
        ed.ConvertLeagueRecordMatchingInfos();
        Assert.Equal([203ul, 203, 202, 202, 201], ed.leagueRecordMatchingInfos.Select(static match => match.playerId));
        Assert.Equal(6, ed.leagueRecordMatchingInfos[0].charas.Length);
        MustAnswer(heard => nm.RtPvP2TRankingAround(Cycle, Standing.title_id, heard));
        Assert.NotNull(ed.getMyTRankingAroundData);
        Assert.Empty(errors);
    }

    [Fact]
    public void MatchThatEndsAfterTheMonthCountsForTheNextOne()
    {
        SignUp("Hana");
        Enter();
        Assert.Equal(200, Fight(201, Win));
        MustAnswer(heard => nm.RtPvP2StartHost(Cycle, ed.selectedSeasonId, 201, "late", heard, null));
        var (tokens, points) = (Status.jewel_special, Standing.title_pt);
        GoTo(1, months: 1);
        Assert.Equal(points, ed.GetLeagueResultData(GameConfig.LeagueResultType.Win, false).preTitlePoint);
        MustAnswer(nm.RtPvP2CheckTitleReward); // the league has restarted, but the match isn't over
        Assert.Equal(200, Report("late", Win));
        Assert.Equal(492, Report("late", Win));
        Assert.True(Status.jewel_special > tokens);
        Enter();
        Assert.Equal((1, points + ed.win_result_info.title_pt.total_pt), (Standing.win_count, Standing.title_pt)); // points from the academy are kept
        Assert.Empty(errors);
    }

    [Fact]
    public void SettingTheClockBackDoesNotReturnPlayersToTheAcademy()
    {
        SignUp("Hana");
        Enter();
        Assert.Equal(200, Fight(201, Win));
        GoTo(10, months: 1);
        MustAnswer(nm.Date);
        Enter();
        while (Standing.title_id < 3) Assert.Equal(200, Fight(203, Win));
        GoTo(10, months: -1);
        MustAnswer(nm.Date);
        Enter();
        Assert.Equal((3u, 250u), (Standing.title_id, Standing.title_pt));
    }

    [Fact]
    public void MatchThatEndsAfterTheSeasonStillCountsForIt()
    {
        SignUp("Hana");
        Enter();
        while (Standing.title_id < 3) Assert.Equal(200, Fight(203, Win));
        GoTo(24);
        MustAnswer(heard => nm.RtPvP2StartHost(Cycle, ed.selectedSeasonId, 201, "late", heard, null));
        uint points = Standing.title_pt;
        GoTo(25);
        Assert.Equal(200, Report("late", Win));
        Assert.True(Standing.title_pt > points);
        points = Standing.title_pt;
        Assert.Equal(200, Fight(201, Win)); // matches between the seasons are only practice
        Assert.Equal(points, Standing.title_pt);
        Assert.Empty(errors);
    }

    [Fact]
    public void CampaignRaisesTitlePointsOnItsDays()
    {
        SignUp("Hana");
        Enter();
        while (Standing.title_id < 3) Assert.Equal(200, Fight(203, Win));
        foreach (var (day, factor) in new[] { (DayOfWeek.Monday, 0), (DayOfWeek.Tuesday, 1200) })
        {
            GoTo(Enumerable.Range(8, 7).First(date => new DateTime(Clock.Now.Year, Clock.Now.Month, date).DayOfWeek == day));
            Assert.Equal(200, Fight(203, Draw, joined: 0));
            var paid = ed.draw_result_info.title_pt;
            uint plain = paid.base_pt + paid.league_b + paid.opponent_b + paid.luck_b;
            Assert.Equal((factor, factor == 0 ? plain : (uint)Math.Ceiling(plain * 1.2m)), (paid.camp_b, paid.total_pt));
        }
    }

    [Fact]
    public void BonusUnitInTheTeamEarnsMorePointsAndCoins()
    {
        SignUp("Hana");
        Enter();
        while (Standing.title_id < 3) Assert.Equal(200, Fight(203, Win));
        var scout = Tables.Of(Folders.content).Bonuses.Find(static campaign => campaign.category == (int)GameConfig.StageCategory.RTPvPChamp
            && campaign.targetId == ed.getOpenLeagueSeasonId).specialAttackInputParamList[0];
        Assert.True(scout.titlePointRate > 1000 && scout.leagueCoinRate > 1000);
        MustAnswer(heard => nm.AddChara(new()
        {
            ["1"] = new() { type = (uint)GameConfig.PresentItemType.Charactor, num = 1, chara_id = (uint)scout.charaId },
        }, heard));
        var teams = ed.userInfo.playerData.u_chara_team_rtpvp2;
        teams["1"].member3_chara_no = ed.userInfo.playerData.u_chara.Values.Last().chara_no;
        MustAnswer(heard => nm.TeamRtPvP2(teams, heard, static _ => { }));
        var (points, coins) = (Standing.title_pt, Status.jewel_special);
        Assert.Equal(200, Fight(203, Draw));
        var paid = ed.draw_result_info;
        Assert.Equal((Raise(paid.title_pt.total_pt, scout.titlePointRate), Raise(paid.jewel_special.total_pt, scout.leagueCoinRate)),
            (Standing.title_pt - points, Status.jewel_special - coins));

        static uint Raise(uint amount, int thousandths) => (uint)Math.Ceiling(amount * thousandths / 1000m);
    }

    [Fact]
    public void LatePlayersGetNoPlaceInTheFinal()
    {
        SignUp("Hana");
        GoTo(23);
        Enter();
        while (Standing.final_status == 0) Assert.Equal(200, Fight(216, Win, turn: 5, joined: 10));
        Assert.Equal(((byte)GameConfig.FinalStatus.NotAchievedJoin, ed.GetPrelimTitleId(Cycle)), (Standing.final_status, Standing.title_id));
        Assert.False(ed.isRemainFinalJoinCount);
        GoTo(27);
        Assert.NotEqual(200, Fight(216, Win));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(46)]
    public void RankingsAndProfilesShowTheSamePlayerData(uint ownRank)
    {
        SignUp("Hana");
        MustAnswer(heard => nm.ModPlayerRank(ownRank, heard));
        GoTo(27);
        MustAnswer(heard => nm.RtPvP2RRankingTotal(Cycle, heard));
        var final = ed.GetLeagueRankingInfos((int)ExternalData.LeagueRankingType.WorldTotal);
        MustAnswer(heard => nm.RankingTotal(ed.getOpenPvPId, heard));
        var arena = nm.rankingTotalData.ranking_list;
        MustAnswer(heard => nm.Detail([.. arena.Keys.Select(ulong.Parse)], heard));
        var known = nm.detailData.player_detail_list;
        foreach (var (id, row) in arena.Where(row => row.Key != $"{ed.getPlayerId}"))
            Assert.Equal((row.player_name, row.player_rank, row.u_chara["1"].chara_id, row.u_chara["1"].chara_level),
                (known[id].player_name, known[id].player_rank, known[id].chara_id, known[id].chara_level));
        Assert.True(final.Count > 2);
        foreach (var row in final)
        {
            var player = known[$"{row.playerId}"];
            Assert.Equal((row.playerRank, row.titleId, row.titlePoint, row.rank, row.rankPoint, row.charas[0].chara_level),
                (player.player_rank, player.rtpvp2_title_id, player.rtpvp2_title_pt, player.rtpvp2_ranking, player.rtpvp2_ranking_pt, player.chara_level));
            Assert.Equal(ed.GetPrelimTitleId(Cycle), row.titleId); // only the players with this title reach the final
        }
    }

    [Fact]
    public void ComputerPlayersEarnTitlePointsThenRankPointsInTheFinal()
    {
        var first = new DateTime(Clock.Now.Year, Clock.Now.Month, 1);
        SetClock(first);
        SignUp("Hana");
        uint cycle = Cycle;
        MustAnswer(heard => nm.RankingTotal(ed.getOpenPvPId, heard));
        ulong[] others = [.. nm.rankingTotalData.ranking_list.Keys.Select(ulong.Parse).Where(static id => id != ed.getPlayerId)];
        var before = Look();
        var withPlace = new List<string>();
        for (var time = first.AddHours(1); time < first.AddMonths(1); time = time.AddHours(6))
        {
            SetClock(time);
            var now = Look();
            foreach (var (id, player) in now)
            {
                var (title, rank) = before[id];
                Assert.True(time.Day is >= 3 and <= 24 ? player.title >= title : player.title == title, $"{time} {id}: {player} after {title}");
                Assert.True(time.Day is >= 26 and <= 28 ? player.rank >= rank : player.rank == rank, $"{time} {id}: {player} after {rank}");
            }
            if (time.Day < 3) Assert.All(now.Values, static player => Assert.True(player is (0 or 250, 0)));
            before = now;
            if (time.Day < 22) withPlace = [.. now.Keys.Where(id => now[id].title >= ed.GetLeagueNecessaryTitlePoint(ed.GetPrelimTitleId(cycle)))];
        }
        Assert.NotEmpty(withPlace);
        Assert.Equal(withPlace, before.Keys.Where(id => before[id].rank > 0));
        SetClock(first.AddMonths(1).AddHours(1));
        StartAgain();
        MustAnswer(heard => nm.RtPvP2RRankingLog(cycle, heard));
        Assert.Equal(before.Values.Select(static player => player.rank).Where(static points => points > 0).OrderDescending(),
            ed.rtPvP2RRankingLogDataList.Values.Select(static row => row.getRtPvPInfo.ranking_pt));

        Dictionary<string, (uint title, uint rank)> Look()
        {
            MustAnswer(heard => nm.Detail(others, heard));
            return nm.detailData.player_detail_list.ToDictionary(static row => row.Key, static row => (row.Value.rtpvp2_title_pt, row.Value.rtpvp2_ranking_pt));
        }
    }

    [Fact]
    public void FinalistsAreRankedAndPaidAtMonthEnd()
    {
        SignUp("Hana");
        Enter();
        while (Standing.final_status == 0)
        {
            Assert.Equal(200, Fight(216, Win, turn: 5, joined: 10));
            if (Standing.total_win_count == 10) Assert.Equal(0, Standing.final_status);
        }
        Assert.Equal((byte)GameConfig.FinalStatus.Complete, Standing.final_status);
        uint points = Standing.title_pt;
        Assert.Equal(200, Fight(216, Win));
        Assert.Equal((points, 0u), (Standing.title_pt, ed.win_result_info.title_pt.total_pt)); // only practice from now on

        GoTo(27);
        Enter();
        Clock.Ahead -= TimeSpan.FromHours(8);
        // The final is open only at certain hours.
        Assert.Equal((false, (int)StatusCode.ClosedRtpvp2Season), (ed.IsGuerrillaOpen(ed.getLeagueOpenData.hours, Clock.Now), Fight(216, Win)));
        GoTo(27);
        MustAnswer(nm.Date);
        Assert.Equal(200, Fight(216, Defeat));
        Assert.Equal((0u, 0u), (Standing.ranking_pt, ed.lose_result_info.ranking_pt.total_pt)); // there were no points to lose
        Assert.Equal(200, Fight(216, Win));
        Assert.True(Standing is { ranking_pt: > 0, ranking: > 0 });
        uint last = Standing.ranking_pt;
        Assert.Equal(200, Fight(216, Defeat));
        Assert.True(Standing.ranking_pt < last);
        MustAnswer(heard => nm.RtPvP2RRankingTotal(Cycle, heard));
        Assert.Equal(Standing.ranking, ed.getMyRRankingTotalData.ranking);
        MustAnswer(heard => nm.RtPvPRRankingAround(Cycle, heard));
        MustAnswer(heard => nm.RtPvPRRankingFriend(Cycle, heard));
        Assert.Equal((ed.getMyRRankingTotalText, ed.getMyRRankingTotalText), (ed.getMyRRankingAroundText, ed.getMyRRankingFriendText));
        Assert.Equal([ed.getPlayerId], ed.GetLeagueRankingInfos((int)ExternalData.LeagueRankingType.WorldFriend)
            .Select(static player => player.playerId)); // the player has no friends
        var taro = Join("Taro", "his");
        Send(new NetworkManager.ModRtPvP2RequestBodyData { ranking_pt = Standing.ranking_pt }, "his", taro.ssid);
        Send(new NetworkManager.RequestRequestBodyData { partner_player_id = ed.getPlayerId }, "his", taro.ssid, number: 2);
        MustAnswer(heard => nm.Accept(taro.player_id, heard));
        MustAnswer(nm.RtPvPRankingLogList);
        Assert.Empty(ed.rRankigLogList);
        uint cycle = Cycle;
        Clock.Ahead += TimeSpan.FromDays(2); // the final is over, and so is February
        MustAnswer(nm.RtPvPRankingLogList);
        Assert.Equal([cycle], ed.rRankigLogList.Values.Select(static season => season.rtpvp2_id));

        GoTo(5, months: 1);
        StartAgain();
        Assert.NotEqual(cycle, Cycle);
        Assert.Equal(cycle, ed.getFrameInfoData.rtpvp2_id); // the home page shows the result now, not only after the next start
        MustAnswer(nm.RtPvP2CheckTitleReward);
        Assert.True(NetworkManager.instance.box_count > 5);
        Enter();
        Assert.Equal((3u, 0), (Standing.title_id, Standing.final_status));
        MustAnswer(nm.RtPvP2LogPast);
        Assert.Equal(3, ed.logListPast[$"{cycle}"].league_badge);
        MustAnswer(heard => nm.RtPvP2RRankingLog(cycle, heard));
        long place = ed.getFrameInfoData.ranking; // shared by both players
        Assert.Equal((place, place), (ed.getMyPastRRankingTotalData.ranking, ed.rtPvP2RRankingLogDataList[$"{taro.player_id}"].ranking));
        var others = VictoriesOfOthers();
        GoTo(27);
        MustAnswer(heard => nm.RtPvP2RRankingLog(Cycle, heard));
        Assert.False(others.SequenceEqual(VictoriesOfOthers())); // the results differ from month to month
        MustAnswer(heard => nm.ModPlayerRank(46, heard)); // the computer players advance with the player
        MustAnswer(heard => nm.RtPvP2RRankingLog(Cycle, heard));
        Assert.True(VictoriesOfOthers().Count > others.Count);
        MustAnswer(heard => nm.RtPvP2RRankingLog(cycle, heard));
        Assert.Equal(others, VictoriesOfOthers());
        GoTo(5, months: 12);
        MustAnswer(heard => nm.RtPvP2RRankingLog(cycle, heard));
        Assert.Null(ed.getMyPastRRankingTotalData); // the player's result is from the year before

        List<ushort> VictoriesOfOthers() => [.. ed.rtPvP2RRankingLogDataList.Where(static row => row.Key != $"{ed.getPlayerId}").Select(static row => row.Value.win_count)];
    }
}
