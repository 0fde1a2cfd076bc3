using Net;
using Server;

namespace Tests.Servers;

/// <summary>Tests the arena from the first opponent to the end of its month.</summary>
public sealed class ArenaTests : RequestTest
{
    private static PlayerPvPData Standing => ed.userInfo.playerData.u_pvp[$"{ed.getOpenPvPId}"];

    private static int Fight(PvPOopponentData opponent, bool isWon = true)
    {
        ed.PvPOopponentData = opponent;
        int status = Ask(heard => nm.PvPStart(ed.getOpenPvPId, opponent.player_id, [], heard));
        return status != 200 ? status : Ask(heard => nm.Result(ed.userInfo.hash, isWon ? 1u : 2, 100, 100, 5, heard));
    }

    public ArenaTests()
    {
        Load("arenadatabin/arenalist.bytes", ed.SetPvPListData);
        Load("arenadatabin/arenaphantomdata.bytes", ed.SetPvPPhantomData);
        SetClock(new DateTime(Clock.Now.Year, Clock.Now.Month, 1, 12, 0, 0)); // the arena restarts at the month's end
        GoTo(DayOfWeek.Monday); // a day without campaigns
    }

    private static void Enter()
    {
        MustAnswer(nm.PvPTop);
        MustAnswer(nm.OpponentList);
    }

    /// <summary>A rank up adds a full bar of energy. The total is limited to two bars, and the energy beyond the first one is used up first.</summary>
    [Theory]
    [InlineData(2, 5, 2)]
    [InlineData(5, 5, 5)]
    [InlineData(7, 5, 5)]
    public void RankUpAddsArenaEnergyBeyondTheFullBar(uint before, uint energy, uint over)
    {
        SignUp("Hana");
        MustAnswer(heard => nm.ModPvPEnergy(before, heard));
        MustAnswer(heard => nm.AddPlayerExp(100, heard));
        MustAnswer(nm.Player);
        Assert.Equal((energy, over), (Status.pvp_energy, Status.pvp_energy_over));
        Enter();
        Assert.Equal(200, Fight(ed.getOpponentDatas[0], isWon: false));
        Assert.Equal((energy, over - 1), (Status.pvp_energy, Status.pvp_energy_over));
    }

    [Fact]
    public void VictoriesEarnPointsFloorsAndARankingPlace()
    {
        SignUp("Hana");
        Enter();
        var opponents = ed.getOpponentDatas;
        Assert.True(opponents.Count >= NetworkManager.MinPvPOpponentSelect);
        uint last = nm.opponentListData.ranking;
        Assert.Equal(200, Fight(opponents[0]));
        Assert.Equal((GameConfig.PVP_STAMINA_MAX - 1, 1u, 0u), (Status.pvp_energy, Standing.win_count, Standing.lose_count));
        Assert.Equal<uint>([1, 2],
            ed.pvpResultData.pvp_floor_event_dict.Keys.ToArray()); // all players start on the first floor, and a victory leads to the next
        Assert.Equal((Standing.pvp_point, 1u), (ed.pvpResultData.get_point, ed.pvpResultData.result));
        for (int i = 0; i < 3; i++) Assert.Equal(200, Fight(opponents[^1]));
        Assert.True(ed.getPlayerPvPFloorCount > 1 && ed.getPvPRanking < last);

        uint points = Standing.pvp_point;
        Assert.Equal(200, Fight(opponents[0], isWon: false));
        Assert.Equal((points + 5, 1u), (Standing.pvp_point, Standing.lose_count));
        Assert.Equal(409, Fight(opponents[0])); // no energy is left
        uint jewels = Status.stone_free;
        MustAnswer(nm.PvPEnergy);
        Assert.Equal((jewels - 1, GameConfig.PVP_STAMINA_MAX), (Status.stone_free, Status.pvp_energy));
        Assert.Equal(409, Fight(new PvPOopponentData { player_id = 12345 }));
        Assert.Equal(409, Ask(heard => nm.Result("nobody's", 1, 0, 0, 1, heard)));

        MustAnswer(heard => nm.RankingTotal(ed.getOpenPvPId, heard));
        MustAnswer(heard => nm.RankingAround(ed.getOpenPvPId, heard));
        MustAnswer(heard => nm.RankingFriend(ed.getOpenPvPId, heard));
        string self = $"{ed.getPlayerId}";
        Assert.Equal(nm.rankingTotalData.ranking_list[self].ranking, nm.rankingAroundData.ranking_list[self].ranking);
        Assert.Equal([self], nm.rankingFriendData.ranking_list.Keys);
        Assert.Equal(3, nm.rankingTotalData.ranking_list[self].u_chara.Count);
        Assert.Empty(errors);
    }

    [Fact]
    public void EmptyTeamCanBeSelectedButIsNotOfferedAsOpponent()
    {
        SignUp("Hana");
        Enter();
        Assert.Equal(5, ed.getPvPTeamCount);
        ed.SetCurrentPvPTeam(4);
        MustAnswer(heard => nm.TeamPvP(ed.userInfo.playerData.u_chara_team_pvp, heard, static _ => { }));
        Send(new NetworkManager.RegistRequestBodyData { player_name = "Taro" }, "another device");
        var taro = Send(new NetworkManager.AuthRequestBodyData(), "another device");
        var opponents = Send(new NetworkManager.OpponentListRequestBodyData(), "another device", taro.ssid).opponent_list;
        Assert.DoesNotContain($"{ed.getPlayerId}", opponents.Keys);
        Assert.Empty(errors);
    }

    [Fact]
    public void PhantomAppearsAfterSomeBattlesAndGivesItsReward()
    {
        SignUp("Hana");
        Enter();
        Assert.Empty(ed.GetAllEncountPhantom());
        for (int i = 0; i < 3; i++) Fight(ed.getOpponentDatas[0], isWon: false);
        MustAnswer(nm.PvPTop);
        var phantom = Assert.Single(ed.GetAllEncountPhantom());
        uint before = Standing.pvp_point;
        Assert.Equal(200, Fight(new PvPOopponentData { player_id = phantom.phantom_id }));
        Assert.Equal(before + ed.GetPvPPhantomData(phantom.phantom_id).winPvPPoint, Standing.pvp_point);
        Assert.Equal(phantom.phantom_id, Assert.Single(ed.pvpResultData.phantom_win_event_info).Key);
        MustAnswer(nm.BoxList);
        Assert.Contains(ed.userInfo.boxListData.u_box.Values, static present => present.message_title == "Arena: phantom beaten");
        MustAnswer(nm.PvPTop);
        Assert.Empty(ed.GetAllEncountPhantom());
        Assert.Equal(1, ed.GetPvPOpponentPhantom(1).get_num);
        Assert.Equal(409, Fight(new PvPOopponentData { player_id = phantom.phantom_id })); // the phantom has left
    }

    [Fact]
    public void PhantomRewardIsPaidEvenOnADayWithoutPhantoms()
    {
        SignUp("Hana");
        Enter();
        for (int i = 0; i < 3; i++) Fight(ed.getOpponentDatas[0], isWon: false);
        MustAnswer(nm.PvPTop);
        var phantom = Assert.Single(ed.GetAllEncountPhantom());
        GoTo(DayOfWeek.Tuesday);
        Assert.Equal(200, Fight(new PvPOopponentData { player_id = phantom.phantom_id }));
        Assert.Single(ed.pvpResultData.phantom_win_event_info);
        Assert.Equal(409, Fight(new PvPOopponentData { player_id = phantom.phantom_id })); // the phantom has left
    }

    private static void Strengthen(uint level)
    {
        var units = ed.userInfo.playerData.u_chara;
        foreach (var unit in units.Values) unit.chara_level = level;
        MustAnswer(heard => nm.ModChara(units, heard));
    }

    /// <summary>This must hold at every level, and even while an empty team is selected.</summary>
    [Theory]
    [InlineData(8, 1)]
    [InlineData(30, 1)]
    [InlineData(65, 1)]
    [InlineData(65, 2)]
    public void OpponentsIncludeWeakerAndStrongerTeams(uint level, int team)
    {
        SignUp("Hana");
        Strengthen(level);
        ed.SetCurrentPvPTeam(team);
        MustAnswer(heard => nm.TeamPvP(ed.userInfo.playerData.u_chara_team_pvp, heard, static _ => { }));
        Enter();
        var levels = ed.getOpponentDatas.ConvertAll(static opponent => opponent.chara_level);
        Assert.True(levels[0] < level && level < levels[^1], string.Join(" ", levels));
    }

    [Fact]
    public void AdvancedPlayersMeetStrongPhantomsFromTheFirstFloor()
    {
        SignUp("Hana");
        Enter();
        Assert.Null(ed.GetPvPOpponentPhantom(2));
        Strengthen(50);
        Enter();
        Assert.NotNull(ed.GetPvPOpponentPhantom(2));
    }

    [Fact]
    public void WeekdayCampaignsAffectPhantomsAndPoints()
    {
        SignUp("Hana");
        Enter(); // from now on a phantom can appear
        GoTo(DayOfWeek.Thursday);
        Enter();
        Assert.Single(ed.GetAllEncountPhantom());
        GoTo(DayOfWeek.Tuesday);
        Enter();
        Assert.False(ed.IsPvPPhantom());
        GoTo(DayOfWeek.Saturday);
        Enter();
        Assert.Equal(200, Fight(ed.getOpponentDatas[0], isWon: false));
        Assert.Equal(7u, Standing.pvp_point); // 5, and half as much again
    }

    [Fact]
    public void BonusUnitInTheTeamEarnsMorePoints()
    {
        SignUp("Hana");
        Enter();
        uint scout = ed.getOpenPvPId == 1 ? 10023u : 10055;
        MustAnswer(heard => nm.AddChara(new() { ["1"] = new() { type = (uint)GameConfig.PresentItemType.Charactor, num = 1, chara_id = scout } }, heard));
        ed.userInfo.playerData.u_chara_team_pvp["1"].member3_chara_no = ed.userInfo.playerData.u_chara.Values.Last().chara_no;
        MustAnswer(heard => nm.TeamPvP(ed.userInfo.playerData.u_chara_team_pvp, heard, static _ => { }));
        Assert.Equal(200, Fight(ed.getOpponentDatas[0], isWon: false));
        Assert.Equal((5u, 1500u, 8u), (ed.pvpResultData.get_point, ed.pvpResultData.tokkouArenaPoint, Standing.pvp_point));
    }

    /// <summary>Their points, victories and defeats never decrease, even if the player's rank rises meanwhile.</summary>
    [Fact]
    public void ComputerPlayersEarnPointsUntilTheLastEveningOfTheMonth()
    {
        var first = new DateTime(Clock.Now.Year, Clock.Now.Month, 1);
        SetClock(first.AddMinutes(5));
        SignUp("Hana");
        MustAnswer(nm.Date);
        Enter();
        uint arena = ed.getOpenPvPId;
        string self = $"{ed.getPlayerId}";
        var begin = Others();
        var strongest = ed.getOpponentDatas[^1];
        Assert.Equal(200, Fight(strongest));
        Assert.True(strongest.end_point > 100); // the reward depends on the points that the opponent will have at the end
        Assert.True(Standing.pvp_point >= ArenaPoints.ForVictory(0, strongest.end_point));
        Assert.True(begin.Values.Max(static row => row.pvp_point) < 100 && begin.Values.Count(static row => row.pvp_point > 0) > 5);
        var (before, halfway) = (begin, new List<string>());
        for (var time = first.AddHours(1); time < first.AddMonths(1); time = time.AddHours(7))
        {
            SetClock(time);
            if (time.Day is 10 or 20) MustAnswer(heard => nm.ModPlayerRank((uint)(2 * time.Day), heard));
            var now = Others();
            foreach (var (id, row) in now)
                Assert.True(row.pvp_point >= before[id].pvp_point && row.win_count >= before[id].win_count && row.lose_count >= before[id].lose_count
                    && (row.pvp_point == 0 || row.win_count + row.lose_count > 0), $"{time} {row.player_name}: {row.pvp_point} after {before[id].pvp_point}");
            before = now;
            if (time.Day < 15) halfway = [.. now.Keys];
        }
        SetClock(first.AddMonths(1).AddHours(-6));
        var evening = Others();
        Assert.False(evening.Keys.SequenceEqual(halfway));
        MustAnswer(nm.OpponentList);
        Assert.All(ed.getOpponentDatas, opponent => Assert.Equal(opponent.pvp_point, opponent.end_point));
        SetClock(first.AddMonths(1).AddMinutes(5));
        StartAgain();
        Enter();
        MustAnswer(heard => nm.RankingLog(arena, heard));
        Assert.Equal(Figures(evening), Figures(nm.rankingLogData.ranking_list));
        arena = ed.getOpenPvPId;
        Assert.True(Others().Values.Max(static row => row.pvp_point) < 100);

        Dictionary<string, PvPRankingData> Others()
        {
            MustAnswer(heard => nm.RankingTotal(arena, heard));
            return nm.rankingTotalData.ranking_list.Where(row => row.Key != self).ToDictionary();
        }

        IEnumerable<(string, uint, uint, uint)> Figures(IEnumerable<KeyValuePair<string, PvPRankingData>> rows) =>
            rows.Where(row => row.Key != self).Select(static row => (row.Key, row.Value.pvp_point, row.Value.win_count, row.Value.lose_count));
    }

    /// <summary>A player who has already been paid still counts when the places of the others are calculated.</summary>
    [Fact]
    public void EachPlayerIsPaidForADifferentPlaceAtMonthEnd()
    {
        const string Device = "another device";
        SignUp("Hana");
        Enter();
        MustAnswer(heard => nm.ModPvPPoint(ed.getOpenPvPId, 20000, heard));
        var taro = Join("Taro", Device);
        Send(new NetworkManager.PvPTopBodyData(), Device, taro.ssid);
        Send(new NetworkManager.ModPvPPointRequestBodyData { pvp_id = ed.getOpenPvPId, pvp_point = 10000 }, Device, taro.ssid);
        Send(new NetworkManager.RequestRequestBodyData { partner_player_id = ed.getPlayerId }, Device, taro.ssid);
        MustAnswer(heard => nm.Accept(taro.player_id, heard));
        Clock.Ahead += Clock.Now.AddMonths(1) - Clock.Now;
        MustAnswer(nm.Date); // the reward comes without a visit to the arena
        MustAnswer(nm.BoxList);
        Assert.Contains(ed.userInfo.boxListData.u_box.Values, static present => present.message_title == "Arena: final place 1");
        Send(new NetworkManager.PvPTopBodyData(), Device, taro.ssid, number: 2);
        Assert.Contains(Send(new NetworkManager.BoxListRequestBodyData(), Device, taro.ssid).u_box.Values, static present => present.message_title == "Arena: final place 2");
    }

    /// <param name="entersAgain">Whether the player closes the game during the month's last battle and continues it after a visit to the new arena.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ArenaPaysByRankAndRestartsAtMonthEnd(bool entersAgain)
    {
        SignUp("Hana");
        Enter();
        uint old = ed.getOpenPvPId;
        Fight(ed.getOpponentDatas[0]);
        var last = ed.PvPOopponentData = ed.getOpponentDatas[0];
        MustAnswer(heard => nm.PvPStart(old, last.player_id, [], heard));
        Clock.Ahead += Clock.Now.AddMonths(1) - Clock.Now;
        if (entersAgain) Enter(); // the arena has restarted, but the battle isn't over
        string hash = ed.userInfo.hash;
        MustAnswer(heard => nm.Result(hash, 1, 100, 100, 5, heard));
        uint points = ed.pvpResultData.get_point;
        Assert.Equal(409, Ask(heard => nm.Result(hash, 1, 100, 100, 5, heard)));
        Assert.Equal(473, Ask(heard => nm.RankingTotal(old, heard)));
        StartAgain();
        Enter();
        Assert.NotEqual(old, ed.getOpenPvPId);
        Assert.Equal((points, 1u), (ed.getPlayerPvPPoint, Standing.win_count));
        MustAnswer(nm.RankingLogList);
        Assert.Equal([$"{old}"], nm.rankingLogListData.m_pvp.Keys);
        MustAnswer(heard => nm.RankingLog(old, heard));
        Assert.Equal([$"Arena: final place {nm.rankingLogData.ranking_list[$"{ed.getPlayerId}"].ranking}"], Prizes());
        Move(months: -1); // this also ends the new month
        var paid = Prizes();
        Move(months: 1);
        Assert.Equal(paid, Prizes()); // the old month has ended again

        void Move(int months)
        {
            SetClock(Clock.Now.AddMonths(months));
            StartAgain();
            Enter();
        }

        static string[] Prizes()
        {
            MustAnswer(nm.BoxList);
            return [.. ed.userInfo.boxListData.u_box.Values.Select(static present => present.message_title).Where(static title => title.StartsWith("Arena: final"))];
        }
    }
}
