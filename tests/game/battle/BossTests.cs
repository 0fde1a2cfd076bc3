using Net;
using static BossBoost.BoostType;

namespace Tests.Battle;

/// <summary>Bosses with several parts, and their boosts.</summary>
public sealed class BossTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;

    public override void Dispose()
    {
        (store.units, store.bosses) = (new(), new());
        base.Dispose();
    }

    private static CharacterEnemy Part(int boss, BossBase.Parts part)
    {
        var unit = new SceneObject("part").Add<CharacterEnemy>();
        unit.SetUnitData(new CharaData(1u), null, false);
        unit.WaveSetUp(new() { bossId = boss, bossParts = (int)part });
        return unit;
    }

    [Fact]
    public void BossPhaseFollowsTheHpOfItsBody()
    {
        store.units = new() { [1] = new() { id = 1, paramDatas = [new() { startLevel = 1, endLevel = 10, hp = new(1000, 1000, 0) }] } };
        store.bosses = new() { [3] = new() { bossId = 3, warningHpRate = 50, dangerHpRate = 20 } };
        var battle = new SceneObject("battle").Add<GameManager>();
        var picture = new SceneObject("boss").Add<MapObjSort>();
        picture.layer = MapObj.Layer.FoeBoss;
        picture.spriteController = new SceneObject("picture").Add<MapObjSpriteController>();
        battle.mapManager.mapObjSorts.Add(picture);

        var manager = BossBattleManager.instance;
        CharacterEnemy claw = Part(3, BossBase.Parts.Destructible), body = Part(3, BossBase.Parts.Body), other = Part(4, BossBase.Parts.Body);
        Assert.Equal([true, true, false, false], new[] { claw, body, other, Part(3, BossBase.Parts.Invalid) }.Select(manager.IsValidBoss));
        foreach (var part in new[] { claw, body, other }) manager.CreateBoss(part, BossBase.Camp.Foe, false);
        var boss = manager.GetBossUnit(BossBase.Camp.Foe);
        Assert.Equal((true, true, 1000), (manager.IsBossEvent(), picture.sceneObject.isActive, boss.maxBodyHp));

        var looks = "";
        foreach (var (hp, clawHp) in new[] { (1000, 1000), (510, 0), (500, 0), (900, 0), (200, 0), (5, 0), (0, 0), (0, 0) })
        {
            (body.hp, claw.hp) = (hp, clawHp);
            World.Step();
            looks += $"{boss.phase} ";
        }
        Assert.Equal("Idle Idle Warning Warning Danger Danger Dead Destroy ", looks);
        Assert.Equal((false, false, true), (manager.IsBossEvent(), picture.sceneObject.isActive, manager.GetBossUnit(BossBase.Camp.Foe) == null));
        Assert.Empty(errors);
    }

    private static BossBoost Boost(BossBoost.BoostType type, int turns, int strength = 0) =>
        new() { boostType = type, boostTurn = turns, boostParam1 = strength };

    [Fact]
    public void BoostsLastTheirTurnsOrUntilTheyAreUsed()
    {
        var held = new BossBoostData();
        held.SetBoost(Boost(HealHp, 2, 30), 2);
        Assert.Equal((30, 0), (held.GetFirstHealHp(2), held.GetHealHp(2)));
        held.MaxTurnFormat();
        Assert.Equal((0, 30), (held.GetFirstHealHp(3), held.GetHealHp(3)));
        held.TurnNext();
        held = Reopened(held);
        Assert.Equal((30, true), (held.GetHealHp(0), held.isBoost));
        held.TurnNext();
        Assert.Equal((0, false), (held.GetHealHp(3), held.isBoost));

        held.SetBoost(false, 0, Boost(MultiplyDamage, 1, 20), null, Boost(MultiplyDamage, 1, 50), Boost(MultiplyDamage, -1, 900),
            Boost(BossBoost.BoostType.Barrier, 3, 10), Boost(BossBoost.BoostType.Barrier, 2, 5));
        held.SetBoost(Boost(ImmuneDebuff, 1, BossBoost.GetImmuneMask(BossBoost.ImmuneType.Undead)), 0);
        Assert.Equal(1.8f, held.GetMultiplyDamage(), 0.001f);
        Assert.Equal((true, 15, 5), (held.IsBarrier(out var barrier, out var turns), barrier, turns));
        Assert.False(held.IsBarrier(out _, out _));
        Assert.Equal((true, false), (held.IsImmuneDebuff(BossBoost.ImmuneType.Undead), held.IsImmuneDebuff(BossBoost.ImmuneType.NotAction)));
        held.TurnNext();
        Assert.Equal((1, true, false), (held.GetMultiplyDamage(), held.isBoost, held.IsFullHeal()));
    }

    private static BossBoostData Reopened(BossBoostData held)
    {
        var reopened = new BossBoostData();
        reopened.Reflect(Json.Read<BossBoostData.MileStone>(Json.Write(held.Record())));
        return reopened;
    }
}
