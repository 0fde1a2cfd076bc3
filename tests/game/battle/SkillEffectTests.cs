using BattleCompute;
using BattleScript;
using static CharacterBase;

namespace Tests.Battle;

/// <summary>The effects of whole skills.</summary>
public sealed class SkillEffectTests : WorldTest
{
    private sealed class Fighter : CharacterUnit
    {
        public override bool isDefender => info.uniqueId == 1;

        public static Fighter Set(int id, int attribute)
        {
            var fighter = new SceneObject("fighter").Add<Fighter>();
            (fighter.info.uniqueId, fighter.info.unit, fighter.info.power, fighter.info.def) = (id, new() { attr = attribute }, 1000, 100);
            (fighter.info.hp, fighter.info.maxHp) = (new(10000), new(10000));
            fighter.UpdateAlive();
            return fighter;
        }
    }

    private readonly Fighter hero, enemy;

    public SkillEffectTests()
    {
        new SceneObject("battle").Add<GameManager>().SetSeed(7);
        BuffStatus.DefaultSetting(new());
        (GameUtility.AttrTwice, GameUtility.AttrAlleviate, GameUtility.CriticalUp) = (1.5f, 0.5f, 1);
        (hero, enemy) = (Fighter.Set(1, 1), Fighter.Set(2, 2));
        hero.passive.criticalRise = 0; // no random critical hits
    }

    public override void Dispose()
    {
        BuffStatus.Free();
        (GameUtility.AttrTwice, GameUtility.AttrAlleviate, GameUtility.CriticalUp) = (1, 1, 0);
        base.Dispose();
    }

    private ComputeResult Use(string script, UseAttackType type = UseAttackType.Skill)
    {
        enemy.computeResult.Reset();
        hero.computeResult.Reset();
        var attack = new CharacterUnitCompute();
        attack.SetOwner(hero);
        if (type == UseAttackType.Attack) attack.SetScriptDetail(script);
        else attack.SetSkill(new() { id = 1, script = script, turn = 3 }, type);
        attack.DamageComputes([enemy], null, false, null, Vector2.zero);
        return enemy.computeResult;
    }

    private static (int, int) State(Fighter unit, BuffType type) => (unit.buff.GetBuff(type).getInt, unit.buff.GetBuff(type).getTurn);

    [Fact]
    public void SkillDoesDamageAndAffectsBothSides()
    {
        (hero.passive.turn, hero.passive.skill_healBoost, hero.passive.secret_dmgboost) = (1, 50.9f, 1);
        enemy.buff.GetBuff(BuffType.Slip).Add(1, 5);
        var result = Use("_heal:300&_heal:500&attack:x2&atkdown:100%:2&slipreset&_speedup:1:2&_atkup:1:2:h50%&chakradamage:-2");

        Assert.Equal((2900, true, true, -2), (result.totalDamage, result.isReset, result.isDeBuff, result.chakra)); // 1000 x 2 x 1.5 - 100
        Assert.Equal(((2, 4), (0, 0)), (State(enemy, BuffType.AtkDown), State(enemy, BuffType.Slip)));
        Assert.Equal((550, (1, 3), (0, 0)), (hero.computeResult.heal, State(hero, BuffType.SpeedUp), State(hero, BuffType.AtkUp)));

        hero.hp = 4900;
        Use("_atkup:1:2:h50%");
        Assert.Equal((1, 3), State(hero, BuffType.AtkUp));
    }

    [Fact]
    public void LinkedHitsHaveTheirOwnDamage()
    {
        var result = Use("attacklink:x1:x1.5:x2", UseAttackType.Secret);
        Assert.Equal([1400, 2150], result.dmgBox.Select(hit => hit.total));
        Assert.Equal(2900, result.damage.total);
        Assert.Equal(1000, Use("fixattack:1000&setlife:1").totalDamage);
    }

    [Fact]
    public void KillerEffectsDoMoreDamageToWeakenedTargets()
    {
        Assert.Equal(2150, Use("slipkiller:x3:x1.5").totalDamage);
        enemy.buff.GetBuff(BuffType.Slip).Add(1, 5);
        Assert.Equal(4400, Use("slipkiller:x3:x1.5").totalDamage);

        // Passive ones add up: 1 + 0.5 + 0.3.
        new AbilityBuff("slipkiller:x1.5&attrkiller:2:x1.3&debuffkiller:x0.8&bindkiller:x9&absorption:10%&_slipkiller:x9").AddBuff(hero.passive);
        Assert.Equal(2600, Use("attack:x1", UseAttackType.Attack).totalDamage); // 1000 x 1.8 x 1.5 - 100
        Assert.Equal(260, hero.computeResult.heal);
        Use("attack:x1");
        Assert.Equal(0, hero.computeResult.heal);
    }

    [Fact]
    public void SharedBindHoldsBothUnits()
    {
        Use("sharebind:100%:2");
        Assert.Equal((2, 2, 2, 1), (State(hero, BuffType.Bind).Item2, State(enemy, BuffType.Bind).Item2, hero.buff.GetSharedId(), enemy.buff.GetSharedId()));
        new AbilityBuff("resbind:100%").AddBuff(enemy.passive);
        Assert.True(Use("bindattack:x1:100%:1").isImmune);
        Assert.Equal(1400, enemy.computeResult.totalDamage);
        Use("alldownreset");
        Assert.Equal((false, -1), (enemy.buff.isBind(), enemy.buff.GetSharedId()));
    }

    [Fact]
    public void BindsAreNotProlongedWhileTheyLast()
    {
        for (var i = 0; i < 3; i++) Use("bind:100%:2&slip:100%:1:2");
        Assert.Equal((2, (3, 6)), (State(enemy, BuffType.Bind).Item2, State(enemy, BuffType.Slip)));
    }

    [Fact]
    public void ImmunityStopsDebuffsAndSaysSo()
    {
        enemy.SetSpriteController(new SceneObject("figure").Add<SpriteUnitController>());
        enemy.buff.GetBuff(BuffType.Protect).Add(1, 3);
        List<string> told = [];
        enemy.statusLabelCreate = (text, _) => told.Add(text);
        Use("bind:100%:2");
        enemy.AnimDamage(hero, default, "", isLast: true);
        Assert.Equal((false, (1, 3)), (enemy.buff.isBind(), State(enemy, BuffType.Protect)));
        Assert.Equal([GameUtility.ProtectLabel], told);

        // It also stops the first of two hits, but not the second.
        Use("attacklink:x1:x1&bind:100%:2");
        Assert.False(enemy.AnimDamage(hero, default, "", isLast: false));
        Assert.True(enemy.AnimDamage(hero, default, "", isLast: true));
        Assert.Equal([GameUtility.ProtectLabel, GameUtility.ProtectLabel], told);
    }

    [Fact]
    public void AttributeCanBeChangedAtRandom()
    {
        Use("randomattribute:2&invalidateatk&circlechange:7:1");
        Assert.InRange(enemy.attribute, 1, 5);
        Assert.Equal((3, (7, 1), 2), (State(enemy, BuffType.InvalidateAtk).Item2, State(enemy, BuffType.CircleChange),
            State(enemy, BuffType.ChangeAttribute).Item2));
        Assert.Equal(0, Use("attack:x1", UseAttackType.Attack).totalDamage);
    }
}
