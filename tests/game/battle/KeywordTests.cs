using BattleCompute;
using BattleScript;
using Net;
using static CharacterBase;
using Had = Tests.Battle.KeywordTests.Source;

namespace Tests.Battle;

/// <summary>
/// Every keyword of the content's skills, and what it changes. Without it a blow takes 900 HP: 1000 of power less 100 of defence.
/// </summary>
public sealed class KeywordTests : BareField
{
    /// <summary>How the hero comes by an effect: he uses it on a foe or on himself, he was born with it, his partner gives it, or it surrounds him.</summary>
    public enum Source { OnFoe, OnSelf, Inborn, Partner, Ground }

    private const uint Hero = 1, Foe = 2, Friend = 3, Weak = 4;

    private static readonly (string text, Source way, Func<KeywordTests, object> seen, object expected)[] Cases =
    [
        ("attack:x2", Had.OnFoe, f => f.Lost, 1900),
        ("attacklink:x1:x2", Had.OnFoe, f => f.Lost, 900 + 1900),
        ("absattack:x1:50%", Had.OnFoe, f => f.hero.computeResult.heal, 450),
        ("protectsensorattack:x1", Had.OnFoe, f => f.Lost, 900),
        ("attrkiller:1:x3:x1", Had.OnFoe, f => f.Lost, 2900),
        ("attrkiller:5:x3:x1", Had.OnFoe, f => f.Lost, 900),
        ("slipkiller:x3:x2", Had.OnFoe, f => f.Lost, 1900),
        ("bindkiller:x3:x2", Had.OnFoe, f => f.Lost, 1900),
        ("slip:100%:2:1&slipkiller:x3:x2", Had.OnFoe, f => f.Lost, 2900),
        ("bind:100%:1&bindkiller:x3:x2", Had.OnFoe, f => f.Lost, 2900),
        ("atkdown:100%:1:2", Had.OnFoe, f => Blow(f.foe, f.hero), 758), // six sevenths of 1000
        ("slip:100%:2:1", Had.OnFoe, f => f.HpAfterTurn(f.foe), 9800), // two hundredths
        ("bind:100%:1", Had.OnFoe, f => f.foe.buff.isNormalAttack(), false),
        ("_skillbind:100%:1", Had.OnSelf, f => f.ChosenByItself(), UseAttackType.Attack),
        ("_healbind:100%:2&_turnheal:120:3", Had.OnSelf, f => f.HpAfterTurn(f.hero), 5000),
        ("_changebind:100%:1", Had.OnSelf, f => new GameManager.BuddyUnit { front = f.hero, back = f.friend }.isChangeBind, true),
        ("speeddown:100%:1:2", Had.OnFoe, f => f.foe.buff.GetBuff(BuffType.SpeedDown).getFloat, 0.9f),
        ("allupreset", Had.OnFoe, f => Blow(f.foe, f.hero), 900), // the foe was stronger before
        ("atkfall:-40/-120", Had.Ground, f => Blow(f.foe, f.hero), 780),
        ("gimmickpoison:20:1003", Had.OnFoe, f => f.skill.gimmickList.Single().param1, 20),
        ("fixattack:30/90", Had.Ground, f => f.HpAfterTurn(f.foe), 9910),
        ("percentattack:50%", Had.OnFoe, f => f.Lost, 5000),
        ("_chakradamage:-1", Had.OnSelf, f => f.hero.current_chakra, 2),
        ("gimmickchakradmg:1:1025", Had.OnFoe, f => f.skill.gimmickList.Single().param1, 1),
        ("gimmickchangebind:1023", Had.OnFoe, f => f.skill.gimmickList.Single().type, Gimmick.Type.ChangeBind),
        ("healbind:100%:1&healbindkiller:x3:x2", Had.OnFoe, f => f.Lost, 2900),
        ("chakrabind:100%:1&chakrabindkiller:x3:x2", Had.OnFoe, f => f.Lost, 2900),
        ("restrictarea:100%:1:2", Had.OnFoe, f => f.foe.buff.GetBuff(BuffType.RestrictArea).getInt, 1),
        ("forcedchangebuddy:1", Had.OnFoe, f => f.MustSwap(), true),
        ("invertheal:100%:2:2", Had.OnFoe, f => f.foe.buff.GetBuff(BuffType.InvertHeal).getFloat, 0.2f),
        ("criticalfall:x0.8/x0.5", Had.Ground, f => Blow(f.foe, f.hero) == 900 ? f.foe.passive.criticalRise : 0, 0.5f),
        ("turndec:-1", Had.Ground, f => Blow(f.foe, f.hero) == 900 ? f.foe.passive.turn : 0, -1),

        ("_heal:700", Had.OnSelf, f => f.hero.hp, 5700),
        ("_chakraheal:2", Had.OnSelf, f => f.hero.current_chakra, 5),
        ("_turnheal:120:3", Had.OnSelf, f => f.HpAfterTurn(f.hero), 5120),
        ("_alldownreset", Had.OnSelf, f => Blow(f.hero, f.foe), 900), // he was weaker before
        ("_atkup:1:2", Had.OnSelf, f => Blow(f.hero, f.foe), 1067), // seven sixths of 1000
        ("_speedup:1:2", Had.OnSelf, f => f.hero.buff.GetBuff(BuffType.SpeedUp).getFloat, 1.1f),
        ("_addrelief:2:2", Had.OnSelf, f => Blow(f.foe, f.hero), 800),
        ("_addscapegoat:2:2", Had.OnSelf, f => Blow(f.foe, f.hero) == 900 ? f.hero.passive.scapeGoat : 0, 0.1f),
        ("_addcriticalrise:1:2", Had.OnSelf, f => f.hero.buff.GetBuff(BuffType.CriticalRise).getFloat, 1.1f),
        ("_advantageup:5:2", Had.OnSelf, f => Blow(f.hero, f.weak), 2150), // 1000 x 1.5 x 1.5
        ("_barrier:1:2", Had.OnSelf, f => Blow(f.foe, f.hero), 0),
        ("_protect:1:2", Had.OnSelf, f => Blow(f.foe, f.hero), 0),
        ("_slip:100%:2:1&_slipreset", Had.OnSelf, f => f.HpAfterTurn(f.hero), 5000),
        ("_invalidateatk:1", Had.OnSelf, f => Blow(f.foe, f.hero), 0),
        ("_invalidatesklscrt:1", Had.OnSelf, f => f.hero.buff.GetBuff(BuffType.InvalidateSklScrt).isActive, true),
        ("attrcounter:3:30%", Had.Inborn, f => f.hero.ability.info.attrCounter[2], 0.3f),

        ("hprise:400", Had.Inborn, f => f.hero.maxHp, 10400),
        ("atkrise:80", Had.Inborn, f => Blow(f.hero, f.foe), 980),
        ("speedrise:x1.5", Had.Inborn, f => f.hero.viewSpd, 150),
        ("status:150%:200%", Had.Partner, f => (f.hero.maxHp, Blow(f.hero, f.foe)), (15000, 1900)),
        ("criticalrise:x99", Had.Inborn, f => Blow(f.hero, f.foe) == 900 && f.foe.computeResult.damage.critical, true),
        ("scapegoat:100%", Had.Inborn, f => Blow(f.foe, f.hero), 0),
        ("relief:20%", Had.Inborn, f => Blow(f.foe, f.hero), 700),
        ("attrrelief:1:20%", Had.Inborn, f => Blow(f.foe, f.hero), 700),
        ("attrrelief:2:20%", Had.Inborn, f => Blow(f.foe, f.hero), 900),
        ("chainatkup:x1.4", Had.Inborn, f => f.Joined(), 600), // half of 1000
        ("buildup:5%:30%", Had.Inborn, f => f.BlowAfterDefeats(2), 1000),
        ("buildup:5%:30%", Had.Inborn, f => f.BlowAfterDefeats(99), 1200),
        ("atkuphplessthan:50%:30%", Had.Inborn, f => Blow(f.hero, f.foe), 1200),
        ("atkuphplessthan:49%:30%", Had.Inborn, f => Blow(f.hero, f.foe), 900),
        ("startupchakra:1", Had.Inborn, f => f.hero.current_chakra, 4),
        ("nextmapheal:600", Had.Inborn, f => f.NextMap(), 5600),
        ("nextmapdispel", Had.Inborn, f => (f.NextMap(), Blow(f.hero, f.foe)), (5000, 900)),
        ("healboost:150", Had.Inborn, f => f.Use("_heal:700", f.hero).hp, 5850),
        ("turninc:1", Had.Inborn, f => f.Use("_atkup:1:2", f.hero).buff.GetBuff(BuffType.AtkUp).getTurn, 3),
        ("blowinvalid", Had.Inborn, f => (f.IsPushed(f.hero), f.IsPushed(f.friend)), (false, true)),
        ("resbind:100%", Had.Inborn, f => f.Use("_bind:100%:1", f.hero).buff.isBind(), false),
        ("resslip:100%", Had.Inborn, f => f.Use("_slip:100%:1:1", f.hero).buff.GetBuff(BuffType.Slip).isActive, false),
        ("ignoregimmickpoison", Had.Inborn, f => f.hero.ability.info.ignoreGimmick, 1 << (int)Gimmick.Type.Poison),
        ("attackedchakraheal:100%:1", Had.Inborn, f => Blow(f.hero, f.foe) == 900 ? f.hero.computeResult.abilityChakraHeal : 0, 1),
    ];

    public static IEnumerable<object[]> Rows => Cases.Select((row, number) => new object[] { row.text, number });

    private readonly CharacterUnitCompute skill = new();
    private CharacterUnit hero, foe, friend, weak;

    public override void Dispose()
    {
        (GameUtility.AttrTwice, store.abilitySkills, store.buddySkills) = (1, new(), new());
        base.Dispose();
    }

    private static Unit Master(uint id, int attribute) => new()
    {
        id = id, attr = attribute, circleNormalId = 1, skillId = 5, chakuraMax = 3, start_chakura = 3, chainRate = 50,
        paramDatas = [new() { startLevel = 1, endLevel = 10, hp = new(10000, 10000, 0), atk = new(1000, 1000, 0), def = new(100, 100, 0),
            l_spe = new(100, 100, 0) }],
    };

    private void Meet(string text, Source way)
    {
        GameUtility.AttrTwice = 1.5f;
        ResourceManager.instance.circleDatas = new() { [1] = new() { id = 1, width = 200, param = 360, blowProbability = 101, blowScalar = 60 } };
        store.units = new() { [Hero] = Master(Hero, 1), [Foe] = Master(Foe, 1), [Friend] = Master(Friend, 1), [Weak] = Master(Weak, 2) };
        store.skills = new() { [5] = new() { id = 5, type = (int)Skill.TargetType.EnemyAll, circleId = 1, script = "attack:x2" } };
        var lasting = new OrderedDictionary<uint, PassiveSkill> { [1] = new() { id = 1, circleId = 1, script = text } };
        if (way == Had.Inborn) (store.abilitySkills, store.units[Hero].abilityID) = (new() { [1] = new() { id = 1, script = text } }, [1]);
        if (way == Had.Partner) (store.buddySkills, store.units[Friend].buddySkillId) = (lasting, 1);
        if (way == Had.Ground) (store.fieldSkills, store.units[Hero].fieldSkillId) = (lasting, 1);
        (hero, friend) = (Put<CharacterUnit>(Hero, 0, 0), Put<CharacterUnit>(Friend, 40, 0));
        (foe, weak) = (Put<CharacterEnemy>(Foe, 0, 40), Put<CharacterEnemy>(Weak, 40, 40));
        hero.hp = 5000;
        hero.UpdateAlive();
        if (way == Had.Partner) hero.SetBuddyBuff(friend, false);
        if (text == "allupreset") foe.buff.GetBuff(BuffType.AtkUp).Add(3, 3);
        if (text is "_alldownreset" or "nextmapdispel") hero.buff.GetBuff(BuffType.AtkDown).Add(3, 3);
        if (text.StartsWith("protectsensor")) foe.buff.GetBuff(BuffType.Protect).Add(1, 3);
        if (way == Had.OnFoe) Use(text, foe);
        if (way == Had.OnSelf) Use(text, hero);
    }

    private CharacterUnit Use(string text, CharacterUnit on)
    {
        Prepare(hero, on);
        skill.SetOwner(hero);
        skill.SetSkill(new() { id = 1, script = text, turn = 3 }, UseAttackType.Skill);
        skill.DamageComputes(on == hero ? [foe] : [on], null, false, null, Vector2.zero);
        Lost = on.computeResult.totalDamage;
        skill.ComputeCommit();
        return on;
    }

    private int Lost { get; set; }

    /// <summary>Before the foe takes what the technique has done, and with it the swap.</summary>
    private bool MustSwap()
    {
        Prepare(hero, foe);
        skill.DamageComputes([foe], null, false, null, Vector2.zero);
        return foe.computeResult.forcedChangeBuddy.flag;
    }

    private static void Prepare(params CharacterUnit[] units)
    {
        foreach (var unit in units)
        {
            unit.computeResult.Reset();
            unit.CheckConditionedBuff();
            unit.UpdatePassiveStatus();
        }
    }

    private static int Blow(CharacterUnit from, CharacterUnit to)
    {
        Prepare(from, to);
        from.attackInfo.compute.DamageComputes([to], null, false, null, Vector2.zero);
        return to.computeResult.totalDamage;
    }

    private int BlowAfterDefeats(int count)
    {
        while (count-- > 0) hero.KillUp();
        return Blow(hero, foe);
    }

    private int Joined()
    {
        Prepare(hero, foe);
        hero.attackInfo.compute.ChainDamage(foe);
        return foe.computeResult.totalDamage;
    }

    private bool IsPushed(CharacterUnit unit)
    {
        Prepare(foe, unit);
        foe.attackInfo.compute.DamageComputes([unit], null, false, foe.attackInfo.circle, Vector2.zero);
        return unit.computeResult.isPush;
    }

    private static int HpAfter(CharacterUnit unit, Action happens)
    {
        happens();
        return unit.hp;
    }

    private int HpAfterTurn(CharacterUnit unit) => HpAfter(unit, unit.TurnUpdate);

    private int NextMap() => HpAfter(hero, hero.NextFloorAbility);

    private UseAttackType ChosenByItself()
    {
        hero.GetAutoActionInfo(AutoType.Skill);
        return hero.attackType;
    }

    [Theory]
    [MemberData(nameof(Rows))]
    public void EachKeywordTakesEffect(string text, int number)
    {
        Meet(text, Cases[number].way);
        Assert.Equal(Cases[number].expected, Cases[number].seen(this));
    }

    [Fact]
    public void TheContentUsesNoOthers()
    {
        BareBattle.LoadTables();
        var scripts = store.skills.Values.Select(skill => skill.script)
            .Concat(new[] { store.buddySkills, store.fieldSkills }.SelectMany(kind => kind.Values).Select(skill => skill.script))
            .Concat(store.abilitySkills.Values.Select(skill => skill.script))
            .Concat(store.connectSkillDataList.Select(skill => skill.script)).ToList();
        Assert.True(scripts.Count > 50);
        var shown = Cases.SelectMany(row => new Param(row.text)).Select(effect => effect.type).ToHashSet();
        Assert.Empty(scripts.SelectMany(script => new Param(script)).Select(effect => effect.type).Distinct().Except(shown));
    }
}
