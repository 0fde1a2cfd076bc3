using BattleCompute;
using GameBattle;
using static CharacterBase;

namespace Tests.Battle;

/// <summary>What units do, from the first step to the last blow.</summary>
public sealed class ActionTests : BareField
{
    private const int Reach = 100;

    public ActionTests()
    {
        ResourceManager.instance.circleDatas = new()
        {
            [1] = new() { id = 1, width = Reach, param = 360 },
            [2] = new() { id = 2, width = Reach, param = 360, blowProbability = 101, blowScalar = 60 },
        };
        store.units = new()
        {
            [1] = Master(1), [2] = Master(2), [3] = Master(3),
        };
    }

    private static Unit Master(uint id) => new()
    {
        id = id, attr = 1, circleNormalId = 1, chakuraMax = 1, start_chakura = 3, chainRate = 50,
        paramDatas = [new() { startLevel = 1, endLevel = 10, hp = new(1000, 1000, 0), atk = new(100, 100, 0) }],
    };

    private AttackInfo Attack(CharacterUnit unit, Vector2 point)
    {
        var action = unit.GetAttackInfo();
        (action.selectPos, action.searchPos, action.paramInfo) = (point, point, unit.paramInfo);
        action.targetDeck = unit.select(unit, unit.paramInfo.targetType);
        battle.actionMng.SetInfo(unit, action);
        return action;
    }

    [Fact]
    public void AUnitGoesThereStrikesAllInReachAndStays()
    {
        var hero = Put<CharacterUnit>(1, 0, 300);
        var (near, far) = (Put<CharacterEnemy>(2, 0, -50), Put<CharacterEnemy>(2, 0, -300));
        Attack(hero, new(0, 0));
        PlayActions();
        Assert.Equal((901, 1000), (near.hp, far.hp));
        Assert.Equal(new(0, 0), hero.viewPosition);
        Assert.Equal([hero.computeResult, near.computeResult], reports);
    }
}
