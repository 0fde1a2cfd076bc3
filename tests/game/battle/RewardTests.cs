using Net;

namespace Tests.Battle;

public class RewardTests
{
    [Fact]
    public void RewardListsItsContents()
    {
        var reward = new RewardCommon { jewel = 10, coin = 5, g_ticket_id = 7 };
        reward.units[2] = new() { unitId = 1001, unitNum = 2 };
        Assert.Equal([(2u, 10u, 10u), (6u, 5u, 5u), (8u, 7u, 0u), (1u, 1001u, 2u)],
            reward.GetRewardItemTypes().Select(line => (line.itemType, line.value, line.num)));
        Assert.False(new RewardCommon { g_ticket_id = 7 }.isSetParam());
        Assert.True(reward.isSetParam() && reward.IsSafeCheck());
    }

    [Fact]
    public void ReceivedItemsAddUp()
    {
        var reward = new RewardCommon();
        foreach (var coins in new uint[] { 3, 5 }) reward.AddInfoData(new EventInfoData(0, coins, 6, 0, 0));
        foreach (var (ticket, num) in new (uint, uint)[] { (7, 3), (7, 4) }) reward.AddInfoData(new EventInfoData(0, num, 8, ticket, 0));
        for (var unit = 1u; unit <= 5; unit++) reward.AddInfoData(new EventInfoData(0, 1, 0, new CharaData(unit)));
        Assert.Equal((8, 7u, 7u), (reward.coin, reward.g_ticket_id, reward.g_ticket_num));
        Assert.Equal([1u, 2u, 3u, 4u], reward.units.Select(unit => unit.unitId));

        reward.AddInfoData(new EventInfoData(0, 2, 8, 9, 0));
        Assert.Equal((9u, 2u), (reward.g_ticket_id, reward.g_ticket_num));
    }

    [Fact]
    public void RewardsAreReadFromTables()
    {
        var errors = new List<string>();
        var reward = RewardCommon.Import("jewel\tunit1\tunum1\tJewel\r\n100\t2001\t3\t7\n", errors);
        Assert.Equal((100, 2001u, 3, 1), (reward.jewel, reward.units[1].unitId, reward.units[1].unitNum, reward.units[1].grade));
        Assert.Empty(errors);

        reward = RewardCommon.Import("jewel\tunit0\tcoin\n5\t9\t\n", errors);
        Assert.Equal((5, 0u), (reward.jewel, reward.units[0].unitId));
        Assert.Contains("「coin」のカラムに「」", Assert.Single(errors));
    }

    [Theory]
    [InlineData(100, 2, 0, 6u, 100u)]
    [InlineData(0, 2, 0, 6u, 2u)]
    [InlineData(0, 0, 3, 1u, 1u)]
    [InlineData(0, 0, 0, 0u, 0u)]
    public void RewardOfAGoalIsShownByOneEntry(int coin, int ring, int unit, uint type, uint num)
    {
        var reward = new SubMissionReward { coin = coin, ring = ring, g_ticket_id = 4 };
        reward.units[0] = new() { unitId = (uint)unit, unitNum = 1 };
        var entry = reward.GetConvertRewardItem();
        Assert.Equal((type, num), (entry.type, entry.num));
    }
}
