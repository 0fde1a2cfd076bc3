using RTPvPChamp;
using RTPvPChampMatching;
using static RTPvPChampMatching.DataInputInfo;

namespace Tests.Features;

public class LeagueTests
{
    [Fact]
    public void ThinkingTimeShrinksTowardsTheEnd()
    {
        var limit = new LeagueParamData.Limit
        {
            warningList = [new() { turn = 5, clock = 9.2f }, new() { turn = 10, clock = 20 }, new() { turn = 30, clock = 30 }],
        };
        Assert.Equal([30, 20, 9.2f, 9.2f], new[] { 0, 22, 27, 30 }.Select(limit.GetTimer));
        Assert.Equal([false, true], new[] { 30, 31 }.Select(limit.isTurnLimit));
        Assert.Equal((10, 5, 8), (limit.GetWarningClock(), limit.GetWarningTurn(), limit.GetLastTurn(22)));

        var endless = new LeagueParamData.Limit();
        Assert.Equal((-1f, false, 0), (endless.GetTimer(3), endless.isTurnLimit(3), endless.GetWarningClock()));
    }

    [Theory]
    [InlineData(RTPvPChampMatchingCompareType.Range, 100, 0, -100, true)]
    [InlineData(RTPvPChampMatchingCompareType.Range, 100, 0, 101, false)]
    [InlineData(RTPvPChampMatchingCompareType.Section, 10, 20, 20, true)]
    [InlineData(RTPvPChampMatchingCompareType.Section, 10, 20, 9, false)]
    [InlineData(RTPvPChampMatchingCompareType.Max, 0, 0, 0, false)]
    public void ConditionsCompareAValueWithTheirBounds(RTPvPChampMatchingCompareType type, int from, int to, int value, bool result)
    {
        var bounds = new CompareData { m_data1 = from, m_data2 = to };
        var condition = new RTPvPChampMatchingData { m_MatchingCompareType = [type], m_CompareData = [bounds] };
        condition.SetCompareTargetValue(value);
        Assert.Equal(result, condition.GetResult());

        condition.m_BranchType = RTPvPChampMatchingBranchType.And;
        Assert.False(condition.GetResult());
        condition.m_BranchType = RTPvPChampMatchingBranchType.Max;
        condition.m_Result = true;
        Assert.True(condition.GetResult());
    }

    [Fact]
    public void LuckRaisesRuleValuesInSteps()
    {
        LuckParam.Point[] steps = [new() { level = 10, value = 0.2f }, new() { level = 50, value = 0.3f }];
        var critical = new LuckParam { valid = true, value = 0.1f, points = steps };
        Assert.Equal([0.1f, 0.2f, 0.3f], new[] { 9, 10, 99 }.Select(luck => critical.GetRate(luck, 0)));
        Assert.Equal([2, 4], new[] { 2.5f, 3.5f }.Select(value => new LuckParam { valid = true, value = value }.GetValue(0, 0)));
        Assert.Equal(7, new LuckParam { value = 3 }.GetValue(0, 7));
    }

    [Fact]
    public void OpponentsAndRewardsAreLookedUp()
    {
        var opponents = new RTPvPChampCPUAsset.RTPvPChampCPUList { [1] = [new() { userName_ko = "K", cpuCategory = 3 }] };
        Assert.Equal("K", opponents[1][0].GetUserName(2));
        Assert.Empty(opponents[9]);
        Assert.Equal(1, opponents.Count);

        var reward = new RTPvPChampReward { itemType = 1 };
        reward.units[4].unitNum = 2;
        reward.units[0].unitNum = 1;
        Assert.Equal((3, 5), (reward.GetItemTypeItemCount(), reward.GetUnits().Length));
    }

    [Fact]
    public void BattleReportNamesTheStrongestUnits()
    {
        var report = new ExternalData.LeagueBattleReport
        {
            isHost = false, mostHost = new() { damage = 5, id = 1 }, mostGuest = new() { damage = 5, id = 2 },
        };
        var texts = new List<string>();
        report.MostPlayer(texts);
        Assert.Equal(["5", "0", "2", "5", "2", "5", "1"], texts);
    }

    [Theory]
    [InlineData(MaskType.Attribute, 0u, 0u, true)]
    [InlineData(MaskType.Attribute, 2u, 0u, false)]
    [InlineData(MaskType.And, 4u, 2u, false)]
    [InlineData(MaskType.Or, 2u, 16u, true)]
    [InlineData(MaskType.Or, 2u, 0u, false)]
    public void RulesApplyOnlyToMatchingUnits(MaskType kind, uint attributes, uint types, bool applies)
    {
        var critical = new LuckParam { valid = true, value = 0.25f, points = [new() { level = 10, value = 0.5f }] };
        var rule = new ClientRuleData { maskType = kind, attr = attributes, type = types, critical = critical, atkRise = critical };
        var unit = new BattleRuleController();
        Assert.Equal((1f, 0), (unit.GetCritical(), unit.GetAtkRise()));
        unit.Set(new Unit { attr = 2, charaTypes = [4, 0] }, 10, [rule, rule]);
        Assert.Equal(applies ? 2f : 1f, unit.GetCritical());
    }
}
