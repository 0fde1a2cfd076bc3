using BattleCompute;
using Gimmick;
using static BattleItemLeagueData;
using static GameManager;

namespace Tests.Battle;

/// <summary>The league's random items, and the computer as an opponent.</summary>
public sealed class LeagueItemTests : BareField
{
    public LeagueItemTests()
    {
        ResourceManager.instance.circleDatas = new() { [1] = new() { id = 1, width = 100, param = 360 } };
        store.skills = new() { [5] = new() { id = 5, type = (int)Skill.TargetType.EnemyAll, circleId = 1, script = "attack:x2" } };
        store.units = new() { [1] = Master(1), [2] = Master(2) };
    }

    private static Unit Master(uint id) => new()
    {
        id = id, attr = 1, circleNormalId = 1, skillId = 5, chakuraMax = 1, start_chakura = 3,
        paramDatas = [new() { startLevel = 1, endLevel = 10, hp = new(1000, 1000, 0), atk = new(100, 100, 0) }],
    };

    [Theory]
    [InlineData(RandomExType.Damage, 760, 1, false)]
    [InlineData(RandomExType.AtkUp, 1000, 3, false)]
    [InlineData(RandomExType.Attract, 1000, 1, true)]
    [InlineData(RandomExType.RandomField, 1000, 1, false)]
    public void RandomItemWorksOnce(RandomExType type, int hp, float rate, bool isPulled)
    {
        var (user, struck) = (Put<CharacterUnit>(1, 0, 0), Put<CharacterEnemy>(2, 0, -300));
        struck.SetExImpact(new(type, 1) { user = user }, new() { damage = new(240, 240), atkUpRate = 3, atkUpCount = 1 });
        struck.ExImpactSimulate();
        struck.ExImpactSimulate();
        Assert.Equal(1000, struck.hp);
        struck.ExImpactCommit();
        struck.ExImpactCommit();
        Assert.Equal((hp, rate, isPulled), (struck.hp, struck.hide.GetExAtkUp(false), struck.mapPosition.y > -150));
    }

    [Fact]
    public void ComputerThinksOnlyWhileOnlineAndThenActs()
    {
        var place = new BuddyUnit { front = Put<CharacterUnit>(1, 0, 0) };
        Put<CharacterEnemy>(2, 0, -100);
        var computer = new CPUPlayer { timeOut = false };
        Assert.True(computer.SetAIActionInfo());
        computer.Refresh(place, 4);
        for (int frame = 0; frame < 300; frame++) computer.Update();
        Assert.True(computer.isThink && !computer.isTimeOut);
        computer.timeOut = true;
        for (int frame = 0; frame < 300; frame++)
        {
            World.Step();
            computer.Update();
        }
        Assert.False(computer.isThink);
        Assert.True(computer.SetAIActionInfo());
        Assert.False(battle.actionMng.ActionUpdate());
        PlayActions();
    }
}
