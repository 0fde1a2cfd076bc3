using Net;
using static GameConfig;

namespace Tests.Masters;

public class UnitTests
{
    private static Unit WithLevels(params uint[] ends) => new()
    {
        id = 5,
        exLimitMax = 2,
        paramDatas = ends.Select((end, index) => new RangeUnitParamData
        {
            startLevel = index == 0 ? 1 : ends[index - 1] + 1, endLevel = end,
            hp = new(100 * (index + 1), 200 * (index + 1), 0), l_hp = new(7, 7, 0),
        }).ToList(),
    };

    [Fact]
    public void ValuesDependOnTheRangeOfTheLevel()
    {
        var unit = WithLevels(10, 20, 30);
        Assert.Equal([100, 200, 200, 600], new uint[] { 1, 10, 11, 30 }.Select(unit.GetHp));
        Assert.Equal([10u, 30u, 30u], new[] { 0, 2, 9 }.Select(unit.GetMaxLevel));
        Assert.Equal(30u, unit.GetMaxLevel());
        Assert.Equal(0u, new Unit().GetMaxLevel());
    }

    [Fact]
    public void LeagueUnitHasItsOwnValues()
    {
        var unit = WithLevels(10);
        var league = unit.GetLeagueUnit(new UnitLeagueData { id = 5, l_skillId = 77, l_ChakuraMax = 4 });
        Assert.Equal((7, 77u, 4), (league.GetHp(1), league.skillId, league.chakuraMax));
        Assert.Equal((100, 0u, 1), (unit.GetHp(1), unit.skillId, unit.chakuraMax));

        var copy = unit.Clone();
        copy.skillId = 5;
        Assert.Equal(5u, copy.GetLeagueUnit(null).skillId);
    }

    [Theory]
    [InlineData(30, 10, 27)]
    [InlineData(1, 50, 1)]
    [InlineData(0, 10, 0)]
    [InlineData(5, 100, 1)]
    public void AbilitiesLowerTheCost(int cost, int rate, int lowered) =>
        Assert.Equal(lowered, new Unit { cost = cost }.GetCostWithAbility(0, rate));

    [Theory]
    [InlineData(0, true, true, false)]
    [InlineData(90, false, false, true)]
    [InlineData(94, false, false, false)]
    [InlineData(98, false, true, false)]
    public void KindOfAUnitDecidesItsUse(int kind, bool canBattle, bool isBattleUnit, bool isMaterial)
    {
        var unit = new Unit { type3 = kind };
        Assert.Equal((canBattle, isBattleUnit, isMaterial), (unit.CanBattle, unit.IsBattleUnit(), unit.IsMaterialUnit()));
    }

    [Fact]
    public void GradesDependOnTheIcons()
    {
        var unit = new Unit { iconImageId = 4, iconImageId_2 = 5, iconImageId_4 = 6 };
        Assert.Equal((2, 2), (unit.getGrade(), unit.gradeCount));
        Assert.Equal([4, 4, 5, 4], new[] { 0, 1, 2, 6 }.Select(unit.GetIconImageId));
        Assert.Equal(0, new Unit { iconImageId_2 = 5 }.getGrade());
    }

    [Fact]
    public void UnitListsItsEvolutions()
    {
        var unit = new Unit { evoId = 1, sozaiId0 = 2, evo2Id = 3, degId = 4, sozai3Id0 = 5, sozai3Id4 = 6 };
        Assert.Equal([EvolveType.Evolve, EvolveType.Revert], unit.GetEvoSetList(EvolveType.None));
        Assert.Equal([5u, 6, 5], new[] { 0, 4, 7 }.Select(unit.GetSozai3UnitId));
        Assert.Equal([EvolveType.Exlimit], unit.GetEvoSetList(EvolveType.Exlimit));
        Assert.Equal([5u, 0u, 0u, 0u, 6u], unit.GetRecipe3());
        Assert.Equal(0u, unit.GetSozaiId(7));
    }

    [Fact]
    public void FullyRaisedUnitCannotBeTrainedFurther()
    {
        var unit = WithLevels(10);
        unit.rare = 5;
        var chara = new CharaData
        {
            chara_level = 10, luck = rareLuckValues[5],
            plus_s = rarePlusSValues[5], plus_a = rarePlusAValues[5], plus_sp = rarePlusSPValues[5],
        };
        Assert.True(unit.isMixLimitStatus(chara));
        chara.plus_sp--;
        Assert.False(unit.isMixLimitStatus(chara));
    }

    [Fact]
    public void CopiedUnitIsIndependent()
    {
        var unit = WithLevels(10);
        var copy = unit.CloneInitialize();
        copy.abilityID[0] = 3;
        copy.paramDatas[0].endLevel = 99;
        Assert.Equal((0u, 10u), (unit.abilityID[0], unit.paramDatas[0].endLevel));
    }

    [Theory]
    [InlineData(2, 1, 1, 3, 4, 1.2f, 1.6f)]
    [InlineData(-10, 1, 1, 3, 4, -3f, -4f)]
    [InlineData(2, 1, 0, 0, 4, -2f, 0f)]
    [InlineData(2, 0, 1, 3, 4, 0f, 2f)]
    [InlineData(2, 1, 1, 0, 0, 0f, 0f)]
    public void HitsPushTargetsAway(int blow, float scaleX, float scaleY, float x, float y, float pushX, float pushY)
    {
        var circle = new CircleData { blowScalar = blow, blowScaleX = scaleX, blowScaleY = scaleY };
        var push = circle.PointToBlowVector(Vector2.zero, new Vector2(x, y));
        Assert.Equal((pushX, pushY), (MathF.Round(push.x, 4), MathF.Round(push.y, 4)));
    }
}
