namespace Tests.Masters;

public class ParamTests
{
    [Fact]
    public void TableValuesReplaceTheDefaults()
    {
        var info = Json.Read<PlayerParamInfo>("""
            {"secondPerStamina":30,"AtkUpRanks":[],"m_shopMenuList":[{"menuId":4}],"exLimitMatTable":{"price":5}}
            """);
        Assert.Equal((30, 100, 5), (info.secondPerStamina, info.mixRingPerLevel, info.exLimitMatTable.price));
        Assert.Empty(info.AtkUpRanks);
        Assert.Equal(4, Assert.Single(info.m_shopMenuList).menuId);
        Assert.Equal([1.1666666f, 2f], new[] { new PlayerParamInfo().AtkUpRanks[0], new PlayerParamInfo().AtkUpRanks[5] });
        Assert.Equal(0.85714287f, new PlayerParamInfo().AtkDownRanks[0]);
    }

    [Fact]
    public void StaminaFollowsTheCurveOfTheRank()
    {
        var info = new PlayerParamInfo
        {
            rankRanges =
            [
                new() { startRank = 1, endRank = 10, staminaParam = new(20, 29, 10, 0, 1, 1, false) },
                new() { startRank = 11, endRank = 20, staminaParam = new(50, 59, 10, 0, 1, 1, false) },
            ],
        };
        Assert.Equal([20, 29, 50, 0], new uint[] { 1, 10, 11, 21 }.Select(info.GetStamina));
        Assert.Equal(20, info.maxRank);
    }

    [Theory]
    [InlineData("", -1, -1)]
    [InlineData("A1", 2, 2)]
    [InlineData("0", -1, -1)]
    [InlineData("BZ", 1 << 2 | 1 << 26, -1)]
    public void FiltersBecomeMasks(string filter, int types, int attributes)
    {
        PlayerParamInfo.MakeFilterMask(filter, out var typeMask, out var attrMask);
        Assert.Equal((types, attributes), (typeMask, attrMask));
    }

    [Theory]
    [InlineData(4, 70)]
    [InlineData(5, 52)]
    [InlineData(6, 164)]
    public void DialogGrowsWithItsIcons(int count, int height)
    {
        var dialog = new PlayerParamInfo.LimitedDialogParam();
        Assert.Equal(height, dialog.GetIconHeight(count));
        Assert.Equal(937, dialog.GetDialogHeight(new int[10]));
    }

    [Fact]
    public void RecoveryTimeIsInterpolatedBetweenItsPoints()
    {
        var curve = Curve((0, 30), (100, 10), (200, 5));
        Assert.Equal([20, 7, 30, 5], new[] { 50, 150, -10, 500 }.Select(curve.GetSecond));

        var flat = Curve((5, 10), (5, 10), (5, 10));
        flat.Clamp();
        Assert.Equal([(5, 11), (6, 11), (7, 10)], flat.m_PointList.Select(point => (point.m_RSP, point.m_Sec)));

        static ArenaSpPointArrange Curve(params (int Rsp, int Sec)[] points) =>
            new() { m_PointList = points.Select(point => new ArenaSpPointArrange.Point { m_RSP = point.Rsp, m_Sec = point.Sec }).ToList() };
    }

    [Fact]
    public void MissingLegalTextComesFromTheCountrysNextEntry()
    {
        var rules = Json.Read<RulesData>("""
            {"list":[{"code":"US","platform":[{"language":[{"language":"en","text":"Terms"}]}]},
                     {"code":"US","platform":[{"language":[]},{"language":[{"language":"en","text":"Other terms"}]}]}]}
            """);
        Assert.Equal(["Terms", "Other terms", "NO DATA"],
            [rules.GetTextData("US", 1, "en"), rules.GetTextData("US", 2, "en"), rules.GetTextData("US", 1, "ko")]);
    }

    [Fact]
    public void TasksShowTheirBestReward()
    {
        var achievement = new DadododAchievementsData { rewardData = { coin = 100, jewel = 5, g_ticket_id = 3 } };
        Assert.Equal((int)GameConfig.PresentItemType.Coin, achievement.ChackPickUpType());
        Assert.False(achievement.isPickUpType(GameConfig.PresentItemType.GashaTicket));
        achievement.rewardData.units[2].unitId = 7;
        Assert.Equal((int)GameConfig.PresentItemType.Charactor, achievement.ChackPickUpType());
        Assert.Equal(7u, achievement.pickUpUnitId);
        Assert.Equal(0, new DadododAchievementsData().ChackPickUpType());
    }
}
