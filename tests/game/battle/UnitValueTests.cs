using BattleCompute;
using Net;
using static CharacterBase;

namespace Tests.Battle;

/// <summary>The values of units in a battle.</summary>
public sealed class UnitValueTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;

    private readonly GameManager battle;
    private readonly NetworkManager.ResPlayer player = store.userInfo.playerData;

    public UnitValueTests()
    {
        store.userInfo.playerData = null; // this isn't a player's first battle
        ResourceManager.instance.getLanguageString = new();
        battle = new SceneObject("battle").Add<GameManager>();
        BuffStatus.DefaultSetting(new());
        GameUtility.CriticalUp = 1;
        store.skills = new() { [5] = new() { id = 5, script = "attack:x2" }, [6] = new() { id = 6, script = "attack:x3" } };
        store.units = new()
        {
            [1] = Master(1, hp: 1000, atk: 200),
            [2] = Master(2, hp: 501, atk: 100),
        };
    }

    public override void Dispose()
    {
        BuffStatus.Free();
        store.userInfo.playerData = player;
        store.units = new();
        store.skills = new();
        base.Dispose();
    }

    private static Unit Master(uint id, int hp, int atk) => new()
    {
        id = id, attr = 3, skillId = 5, sSkillId = 6, skillIdPvP = 5, chakuraMax = 3, start_chakura = 1,
        paramDatas = [new() { startLevel = 1, endLevel = 10, hp = new(hp, hp, 0), atk = new(atk, atk, 0) }],
    };

    private CharacterUnit Join(uint id, bool isPooled = true)
    {
        var unit = new SceneObject("unit").Add<CharacterUnit>();
        if (isPooled)
        {
            unit.SetHPInt(battle.GetHP);
            unit.SetMaxHPInt(battle.GetMaxHP);
        }
        unit.SetUnitData(new CharaData(id) { plus_s = 9, plus_a = 5 }, null, false);
        return unit;
    }

    [Theory]
    [InlineData(150, 1500)]
    [InlineData(33, 330)]
    public void ArenaScalesTheHpOfOpponents(int rate, int expected)
    {
        var before = store.PvPParamData;
        store.PvPParamData = new() { arenaHp = rate };
        Counter hp = new(7), maxHp = new(1000);
        GameManager.SetPvPParamLife(hp, maxHp);
        store.PvPParamData = before;
        Assert.Equal((expected, expected), (hp.value, maxHp.value));
    }

    [Fact]
    public void TeamSharesItsHp()
    {
        var (first, second) = (Join(1), Join(2));
        Assert.Equal((1519, 1519, 1009, 205), (first.hp, second.maxHp, first.baseHp, first.power));
        first.CalcDamage(500);
        second.CalcHeal(100);
        Assert.Equal((1119, 1119), (first.hp, second.hp));
        second.SetUnitData(new CharaData(1), null, false); // ignored, since a unit's data can only be set once
        Assert.Equal((1519, 510), (first.maxHp, second.baseHp));
    }

    [Fact]
    public void SkillsCostSkillPower()
    {
        var unit = Join(1);
        Assert.Equal(1, unit.current_chakra);
        unit.attackType = UseAttackType.Skill;
        Assert.Same(unit.attackInfo, unit.paramInfo);
        unit.AddChakra(4);
        Assert.Equal([true, false, false], new[] { UseAttackType.Skill, UseAttackType.Secret, UseAttackType.Limited }.Select(unit.isUseChakra));
        unit.AddHiddenChakra(3);
        Assert.Equal((6, UseAttackType.Secret), (unit.current_chakra, unit.currentMaxType));
        unit.attackType = UseAttackType.Skill;
        battle.SetSeed(1);
        battle.IsTurnRandCheck(0); // the first roll always succeeds
        Assert.False(unit.ChakraConsumption(unit.paramInfo, false));
        unit.buff.GetBuff(BuffType.ChakraBind).Add(0, 2);
        unit.AddChakra(2);
        Assert.Equal(3, unit.current_chakra);
        unit.AddChakra(-1);
        Assert.Equal(2, unit.current_chakra);
    }

    [Fact]
    public void ResultIsAppliedOnceAndADefeatIsReportedOnce()
    {
        var unit = Join(1, isPooled: false);
        var deaths = 0;
        unit.deadReceiveCall = _ => ++deaths > 0;
        unit.computeResult.absDmg[unit] = 30;
        unit.computeResult.counterDmg[unit] = 400;
        unit.ComputeCommit();
        unit.ComputeCommit();
        Assert.Equal(639, unit.hp);
        unit.CalcDamage(5000);
        unit.CheckAlive();
        unit.CheckAlive();
        unit.CalcHeal(10);
        Assert.Equal((0, 1, false), (unit.hp, deaths, unit.isAlive));
    }

    [Fact]
    public void FledUnitIsNotCountedAsDefeated()
    {
        var unit = Join(1, isPooled: false);
        var (deaths, escapes) = (0, 0);
        unit.deadReceiveCall = _ => ++deaths > 0;
        unit.escapeReceiveCall = _ => escapes++;
        unit.EscapeSet();
        unit.CheckAlive();
        Assert.Equal((0, 1), (deaths, escapes));
    }

    [Fact]
    public void HealOverTimeWorksUnlessHealingIsBlocked()
    {
        var unit = Join(1, isPooled: false);
        unit.CalcDamage(500);
        unit.buff.GetBuff(BuffType.TurnHeal).Add(100, 3);
        unit.buff.GetBuff(BuffType.HealBind).Add(0, 1);
        var shown = new List<int>();
        unit.healEmit = shown.Add;
        unit.TurnUpdate();
        unit.TurnUpdate();
        Assert.Equal([0, 100], shown);
        Assert.Equal(609, unit.hp);
    }

    [Fact]
    public void PushedUnitMovesToItsNewPosition()
    {
        var unit = Join(1, isPooled: false);
        unit.SetSpriteController(new SceneObject("figure").Add<SpriteUnitController>());
        unit.mapPosition = new(100, 40);
        unit.UpdatePushPoint();
        unit.UpdateCtrlPos();
        unit.missEmit = _ => { };
        unit.statusLabelCreate = (_, point) => Assert.Equal(Vector2.zero, point);
        unit.statusUpEffectCreate = _ => null;
        unit.computeResult.isBuff = true;
        unit.CreateStatusUp();
        Assert.Equal((new Vector2(100, 40), true), (unit.viewPosition, unit.IsFinishedStatusUp()));
        unit.dir = new(-1, 0);
        Assert.False(unit.isReverse);
        unit.dir = new(1, 0);
        Assert.True(unit.isReverse);
    }
}
