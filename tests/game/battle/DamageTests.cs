using BattleCompute;
using BattleScript;
using static BattleCompute.CharacterUnitCompute;

namespace Tests.Battle;

/// <summary>The damage of attacks.</summary>
public sealed class DamageTests : WorldTest
{
    private sealed class Fighter : CharacterUnit
    {
        public bool foe;

        public override bool isDefender => !foe;

        public Fighter Set(int attribute, int power = 0, int def = 0, int hp = 10000, int attribute2 = 0)
        {
            (info.power, info.def, info.hp, info.maxHp) = (power, def, new(hp), new(hp));
            info.unit = new() { attr = attribute, attr2 = attribute2 };
            info.chainRate = 0.5f;
            UpdateAlive();
            return this;
        }
    }

    /// <summary>An effect that changes the damage info with a callback.</summary>
    private sealed class Wish(Action<DamageInfo> ask) : DetailScript
    {
        public override ComHitType hitType => ComHitType.Damage;
        public override bool isChain => true;

        public override bool CalculateInfo(ICalculateObject target, DamageInfo info)
        {
            ask(info);
            return true;
        }
    }

    private readonly Fighter hero, enemy;
    private readonly CharacterUnitCompute attack = new();

    public DamageTests()
    {
        var battle = new SceneObject("battle").Add<GameManager>();
        battle.SetSeed(7);
        BuffStatus.DefaultSetting(new());
        (GameUtility.AttrTwice, GameUtility.AttrAlleviate, GameUtility.CriticalUp) = (1.5f, 0.5f, 1);
        hero = new SceneObject("hero").Add<Fighter>().Set(1, power: 1000);
        enemy = new SceneObject("enemy").Add<Fighter>().Set(2, def: 100);
        enemy.foe = true;
        hero.passive.criticalRise = 0; // no random critical hits
        attack.SetOwner(hero);
    }

    public override void Dispose()
    {
        BuffStatus.Free();
        (GameUtility.AttrTwice, GameUtility.AttrAlleviate, GameUtility.CriticalUp) = (1, 1, 0);
        base.Dispose();
    }

    private DamageResult Strike(Action<DamageInfo> ask, CircleData range = null)
    {
        enemy.computeResult.Reset();
        hero.computeResult.Reset();
        attack.SetScriptDetail([new Wish(ask)]);
        attack.DamageComputes([enemy], null, false, range, Vector2.zero);
        return enemy.computeResult.damage;
    }

    [Fact]
    public void DamageIsPowerMinusDefenceButAtLeastOne()
    {
        var hit = Strike(info => info.dmgRate = 1);
        Assert.Equal((900, 1400, 1), (hit.mainS, hit.mainE, hit.attr)); // 1000 - 100, 1500 - 100
        hero.Set(2, power: 50);
        Assert.Equal(1, Strike(info => info.dmgRate = 1).mainE);
    }

    [Fact]
    public void DamageCombinesAllModifiers()
    {
        hero.Set(1, power: 1000, attribute2: 4);
        enemy.Set(2, def: 500);
        hero.passive.atkRise = 100;
        (hero.passive.criticalRise, hero.passive.critical_damage) = (99, 2);
        hero.buff.GetBuff(BuffType.AtkUp).Add(3, 1); // x1.5
        hero.buff.GetBuff(BuffType.AtkDown).Add(2, 1); // x0.75
        hero.buff.GetBuff(BuffType.AdvantageUp).Add(5, 1); // x1.5
        hero.buff.GetBuff(BuffType.AttrKiller2).Add(5, 1); // x1.5
        enemy.buff.GetBuff(BuffType.Relief).Add(5, 1); // a quarter less
        enemy.buff.GetBuff(BuffType.Barrier).Add(6, 1); // 6000

        var hit = Strike(info => (info.dmgRate, info.absRate) = (2, 0.1f));

        // 1100 x 2 x 1.5 x 1.5 x 0.75 x 2 = 7425
        Assert.Equal((6925, true, true), (hit.mainS, hit.critical, hit.isBarrier));
        Assert.Equal(6030, hit.mainE); // 7425 x 0.75 x 1.5 x 1.5 = 12529.7, less 500 and 6000
        Assert.Equal((1728, 1171), (hit.subS, hit.subE)); // 2227.5 - 500, 2227.5 x 0.75 - 500
        Assert.Equal(721, hero.computeResult.heal); // a tenth of 7201
        Assert.False(enemy.buff.GetBuff(BuffType.Barrier).isActive);

        attack.ComputeCommit();
        Assert.Equal(10000 - 7201, enemy.hp);
    }

    [Fact]
    public void FixedDamageRespectsItsLimits()
    {
        enemy.Set(2, hp: 100);
        Assert.Equal(99, Strike(info => (info.dmgFix, info.fixUnder) = (500, 1)).total);
        Assert.Equal(99, Strike(info => info.dmgPercent = 1).total);
        Assert.Equal(70, Strike(info => info.life = 30).total);
        enemy.Set(2, hp: 1);
        Assert.Equal(0, Strike(info => info.dmgPercent = 1).total);
    }

    [Fact]
    public void TargetsCanBlockReflectAndAbsorbDamage()
    {
        hero.Set(1, power: 1000, attribute2: 4);
        var protect = enemy.buff.GetBuff(BuffType.Protect);
        protect.Add(3, 3);
        var pushing = new CircleData { blowProbability = 101, blowScalar = 10 };
        var hit = Strike(info => info.dmgRate = 1, pushing);
        Assert.Equal((0, true, 2, false), (hit.total, hit.isProtect, protect.getInt, enemy.computeResult.isPush));
        Assert.Equal((0, 1), (Strike(info => info.dmgPercent = 1).total, protect.getInt));
        hero.passive.protectSensor = true;
        Assert.Equal((1600, 0), (Strike(info => info.dmgRate = 1, pushing).total, protect.getInt)); // 1500 - 100 and 300 - 100
        Assert.True(enemy.computeResult.isPush);

        enemy.passive.scapeGoat = 2;
        Assert.Equal((0, 0), (Strike(info => (info.dmgRate, info.absRate) = (1, 0.5f)).total, hero.computeResult.heal)); // a dodged hit heals nobody
        Assert.Equal(1600, Strike(info => (info.dmgRate, info.scapeGoatIgnore) = (1, 2)).total);
        enemy.passive.scapeGoat = 0;

        enemy.ability.info.attrCounter[0] = enemy.ability.info.attrCounter[3] = 0.5f;
        Strike(info => info.dmgRate = 1);
        Assert.Equal((200, 800), (enemy.computeResult.totalDamage, hero.computeResult.totalDamage));
        Array.Clear(enemy.ability.info.attrCounter);
        enemy.ability.info.attrAbs[0] = 0.5f;
        Assert.Null(Strike(info => info.dmgRate = 1));
        Assert.Equal(800, enemy.computeResult.absDmg[hero]);

        enemy.buff.GetBuff(BuffType.InvalidateAtk).Add(0, 1);
        Assert.Equal((false, 0), (Strike(info => info.dmgRate = 1, pushing).calculate, enemy.computeResult.maxDamage));
        Assert.False(enemy.computeResult.isPush);
    }

    [Fact]
    public void AlliesJoinAnAttackOnceAndTargetsCounter()
    {
        hero.Set(1, power: 1000, attribute2: 4);
        Assert.True(attack.ChainDamage(enemy));
        Assert.False(attack.ChainDamage(enemy));
        Assert.True(attack.ChainSelfCalculate());
        Assert.False(attack.ChainDamage(hero));
        Assert.Equal((700, 0), (enemy.computeResult.totalDamage, hero.computeResult.totalDamage)); // 750 - 100 and 150 - 100

        hero.passive.attackCounter[enemy] = new() { rnd = 2, rate = 0.5f };
        Strike(info => info.dmgRate = 1);
        Assert.Equal([hero], enemy.computeResult.counterList);
        Assert.Equal(0.5f, enemy.attackInfo.compute.counterRate);
        enemy.buff.GetBuff(BuffType.Bind).Add(0, 1);
        Strike(info => info.dmgRate = 1);
        Assert.Empty(enemy.computeResult.counterList);
    }
}
