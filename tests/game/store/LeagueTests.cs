using Net;
using RTPvPChampMatching;
using static RTPvPChampMatching.MatchingRole;
using SeasonType = RTPvPChampSeasonData.SeasonType;

namespace Tests.Data;

public class LeagueTests : WorldTest
{
    private static readonly DateTime Now = new(2026, 5, 2, 20, 30, 0);

    private static ExternalData store => ExternalData.instance;

    public LeagueTests()
    {
        ResourceManager.instance.getLanguageString = new();
        TimeUtility.SetServerTime(Now);
        store.userInfo.playerData = new();
        store.userInfo.region_code = 1;
        store.leagueTitleDatas = new (uint id, uint league, uint points)[] { (1, 1, 0), (3, 1, 200), (2, 1, 100), (4, 0, 300), (5, 2, 400), (6, 2, 500) }
            .Select(title => new RTPvPChampTitleData { titleId = title.id, leagueId = title.league, titlePoint = title.points }).ToList();
        store.SetLeagueData();
    }

    [Fact]
    public void TitlesAreOrderedAcrossLeagues()
    {
        Assert.Equal([1u, 2, 3, 5, 6], store.GetLeagueTitleIds());
        Assert.Equal((1u, 3u), (store.GetFirstTitleId(1), store.GetLastTitleId(1)));
        Assert.Equal((5u, 3u, 3u, 2u, 6u), (store.GetTitleId(0, 3, 1, false), store.GetTitleId(0, 3, 1, true), store.GetTitleId(0, 3, 9, false),
            store.GetTitleId(0, 3, -4, false), store.GetTitleId(0, 6, 1, false)));
        Assert.Equal((2u, 1u, 2u), (store.GetLeagueId(1, 1, true), store.GetLeagueId(1, 2, true), store.GetLeagueId(2, 1, false)));
        Assert.Equal([1u, 2, 3, 5], store.GetTitleIds(0, 2, -3, 2, false));
        store.selectedSeasonType = SeasonType.Prelim;
        Assert.Equal([3u, 5], store.GetTitleIds(0, 5, -1, 2, false));
        Assert.Equal([6u], store.GetTitleIds(0, 6, -1, 2, false));
    }

    [Fact]
    public void LeagueDataIsLoadedWhenTheLeagueIsOpened()
    {
        string Open(uint cycle)
        {
            string outcome = "";
            ResourceManager.instance.StartRoutine(ResourceManager.instance.LoadLeagueResources(cycle, 3, () => outcome += "all", () => outcome += "not all"));
            StepUntil(() => outcome != "");
            return outcome;
        }
        store.leagueTitleDatas = [];
        store.leagueParamData = null;
        Assert.Equal("not all", Open(0));
        Assert.Equal(("all", 14), (Open(1), store.leagueSeasonDatas.Count));
        Assert.Equal((12, 14, 5, 3u), (store.leagueTitleRewardDatas[1].Count, store.GetLeagueTitleIds().Count,
            store.leagueRankingDatas[1].Count, store.GetLeagueItemDatas(3).seasonId));
        Assert.Equal("all", Open(77)); // a cycle without rewards
        Assert.False(store.leagueTitleRewardDatas.ContainsKey(77));
        Assert.NotNull(store.leagueParamData);
    }

    [Fact]
    public void LeagueButtonLoadsTheTablesOfTheLeague()
    {
        using var server = new AnsweringServer(static (_, _) => new CommonData { status_code = (int)StatusCode.Conflict });
        store.m_rtpvp_open = new() { ["1"] = new() { rtpvp2_id = 1, op_date = Now.AddDays(-1), ed_date = Now.AddDays(1), op_date_f = Now, ed_date_f = Now } };
        store.leagueTitleRewardDatas.Clear();
        UIManager.instance.OnClickLeague();
        StepUntil(() => server.Asked.Length > 0);
        Assert.Equal(12, store.leagueTitleRewardDatas[1].Count);
    }

    [Fact]
    public void PlayerClimbsFromTitleToTitle()
    {
        store.m_rtpvp_open = new() { ["7"] = new() { rtpvp2_id = 7, op_date = Now.AddDays(-1), ed_date = Now.AddDays(1), op_date_f = Now, ed_date_f = Now } };
        store.u_rtpvp = new() { ["7"] = new() { title_id = 3, title_pt = 250, win_count = 60, lose_count = 3 } };
        Assert.Equal((5u, 200u, 150u, 0.25f), (store.selectedLeagueNextTitleId, store.selectedLeagueTitlePointToNextTitle,
            store.selectedLeagueRemainTitlePointToNextTitle, store.selectedLeaguePercentageToNextTitle));
        Assert.Equal((100u, 4u), (store.selectedLeagueMatchingPoint, store.selectedLeagueMatchingGroup));
        store.leagueCycleDatas = [new() { cycleId = 7, seasonId_e = 11, seasonId_f = 13, prelimCount = 5, prelimViewCount = 2 }];
        store.leagueSeasonDatas = [new() { seasonId = 13 }];
        Assert.Equal((13u, SeasonType.Final, SeasonType.Academy),
            (store.getOpenLeagueSeasonId, store.GetSeasonTypeFromSeasonId(13), store.GetSeasonTypeFromSeasonId(0)));
        Assert.Equal("???", store.GetFinalJoinRemainString(7));
    }

    [Fact]
    public void PartOfTheMatchingPointsIsKeptOnceInANewLeague()
    {
        var open = new RtPvP2OpenData { rtpvp2_id = 7, op_date = Now.AddDays(-1), ed_date = Now.AddDays(1) };
        store.m_rtpvp_open = new() { ["7"] = open };
        int Start(int points)
        {
            store.userInfo.nextMatchingPt = points;
            store.ChangeSeasonLeagueMatchingPoint();
            return store.userInfo.matchingPt;
        }
        Assert.Equal((40, 40), (Start(60), Start(90))); // the second start of the game
        open.op_date = Now;
        Assert.Equal(70, Start(90));
    }

    /// <summary>Seasons have the same numbers in all leagues.</summary>
    [Fact]
    public void SeasonsAreExplainedOnceInEachLeague()
    {
        var open = new RtPvP2OpenData { rtpvp2_id = 7, op_date = Now.AddDays(-1), ed_date = Now.AddDays(1) };
        store.m_rtpvp_open = new() { ["7"] = open };
        var notice = new DescriptionDisplayData { subState = (int)DescriptionDisplayData.SubState.LeagueSeasonType, maxTitle = (int)SeasonType.Academy };
        bool IsTold()
        {
            store.userInfo = UserInfo.Load(0); // in the next run
            return notice.IsSubState(isOpen: true, isInfinite: false);
        }
        Assert.Equal((true, false), (IsTold(), IsTold()));
        open.op_date = Now;
        Assert.Equal((true, false), (IsTold(), IsTold()));
    }

    [Fact]
    public void TableDefinesTheSearchRangesForOpponents()
    {
        store.leagueSeasonDatas = [new() { seasonId = 9, seasonType = (uint)SeasonType.Prelim }];
        store.selectedSeasonId = 9;
        store.matchingAssetData.matchingDataList_Prelim =
        [
            Step(0, Role.StartPoint, 1), Step(1, Role.Condition, 4, 2, lost: 3), Step(2, Role.MatchingRange1, -1, 3, range: (-5, 5)), Step(3, Role.BattleStart),
            Step(4, Role.MatchingRange3, -1, 5, range: (-20, 0)), Step(5, Role.CpuBattle),
        ];
        var ranges = store.getRtPvPChampMatchingData(1, 0, 0);
        Assert.Equal((-5, 5, false), (ranges.matchingRangeList_1.Single().min, ranges.matchingRangeList_1[0].max, ranges.isCpuBattle));
        ranges = store.getRtPvPChampMatchingData(1, 3, 0);
        Assert.Equal((-20, true), (ranges.matchingRangeList_3.Single().min, ranges.isCpuBattle));
        store.matchingAssetData.matchingDataList_Prelim = [Step(0, Role.Empty, 0)];
        Assert.False(store.getRtPvPChampMatchingData(1, 0, 0).isCpuBattle);
    }

    [Fact]
    public void ComputerOpponentIsSlightlyWeaker()
    {
        foreach (uint id in new uint[] { 10, 20, 30 }) store.units[id] = new() { id = id, trendPoint = (int)id };
        store.leagueCPUDataList.Add(1, [Player(1, 10), Player(2, 20), Player(3, 30)]);
        store.matchingAssetData.matchingDataList_CPULimited =
            [Step(0, Role.CPU_TrendPTSection, 1, 2, range: (-12, 0)), Step(1, Role.CPU_LittleWeakEnemy, 3),
                Step(2, Role.CPU_WeakestEnemy, 3), Step(3, Role.CpuBattle)];
        Assert.Equal(2u, store.getCPUMatchingData(30, -1, 0).id);
        Assert.Null(store.getCPUMatchingData(99, -1, 0));
        Assert.Equal((true, false), (store.isCPULimitedPlayer(2), store.isCPULimitedPlayer((1ul << 32) + 2)));

        static RTPvPChampCPUData Player(uint id, uint unit) => new() { id = id, cpuCategory = 1, chara_id = [unit, 0, 0, 0, 0, 0] };
    }

    [Fact]
    public void LeagueClosesByHoursAndDays()
    {
        string evening = new string('0', 20) + "1100";
        Assert.Equal(Now.Date.AddHours(22).AddSeconds(-1), store.GetEndGuerrilla(evening, "0000001", Now, Now.AddDays(9)));
        Assert.Equal(Now.Date.AddDays(1).AddSeconds(-1), store.GetEndGuerrilla(new('1', 24), "0000001", Now, Now.AddDays(9)));
        Assert.Equal(Now.AddMinutes(5), store.GetEndGuerrilla(evening, "0000001", Now, Now.AddMinutes(5)));
    }

    private static RTPvPChampMatchingDataList Step(int id, Role role, int yes = -1, int no = -1, int? lost = null, (int, int) range = default)
    {
        var step = new RTPvPChampMatchingDataList { m_Id = id, m_Role = role, m_Transit = [yes, no] };
        var condition = step.m_MatchinigConditionData;
        condition.m_CompareTarget = lost == null ? DataInputInfo.RTPvPChampMatchingCompareData.Max : DataInputInfo.RTPvPChampMatchingCompareData.LoseNum;
        (condition.m_CompareData[0].m_data1, condition.m_CompareData[0].m_data2) = lost is { } streak ? (streak, 0) : range;
        return step;
    }
}
