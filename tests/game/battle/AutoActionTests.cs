using AIPattern;
using BattleCompute;
using GameBattle;
using Net;
using static CharacterBase;

namespace Tests.Battle;

/// <summary>The actions that units choose by themselves.</summary>
public sealed class AutoActionTests : WorldTest
{
    private const int Mind = 990007;

    private static ExternalData store => ExternalData.instance;

    public AutoActionTests()
    {
        ResourceManager.instance.getLanguageString = new();
        new SceneObject("battle").Add<GameManager>();
        BuffStatus.DefaultSetting(new());
        store.skills = new() { [5] = new() { id = 5, type = (int)Skill.TargetType.Enemy, circleId = 4, script = "attack:x2" } };
        ResourceManager.instance.circleDatas = new() { [4] = new() { id = 4, width = 60, param = 360 } };
        store.units = new()
        {
            [1] = new()
            {
                id = 1, attr = 1, skillId = 5, circleNormalId = 4, chakuraMax = 3, start_chakura = 3,
                paramDatas = [new() { startLevel = 1, endLevel = 10, hp = new(1000, 1000, 0) }],
            },
        };
    }

    public override void Dispose()
    {
        BuffStatus.Free();
        (store.units, store.skills, ResourceManager.instance.circleDatas) = (new(), new(), new());
        ResourceManager.instance.aiDatas.Remove(Mind);
        base.Dispose();
    }

    private static T At<T>(float x, float y, params CharacterUnit[] foes) where T : CharacterUnit, new()
    {
        var unit = new SceneObject("unit").Add<T>();
        unit.SetUnitData(new CharaData(1u), null, false);
        unit.select = (_, _) => foes;
        unit.mapPosition = unit.viewPosition = new(x, y);
        return unit;
    }

    [Fact]
    public void AutomaticPlayUsesAllowedAndAvailableSkills()
    {
        var (near, boss) = (At<CharacterEnemy>(10, 0), At<CharacterEnemy>(0, 300));
        boss.enemyType = WaveInfo.Type.Boss;
        var unit = At<CharacterUnit>(0, 0, near, boss);
        Assert.IsType<AttackInfo>(unit.GetAutoActionInfo(AutoType.Secret));
        var skill = Assert.IsType<SkillInfo>(unit.GetAutoActionInfo(AutoType.Skill | AutoType.Limited));
        Assert.Contains(boss, GameUtility.SearchRange_Simple(skill.paramInfo.circle, skill.selectPos, skill.targetDeck));
        unit.buff.GetBuff(BuffType.SkillBind).Add(0, 1);
        Assert.IsType<AttackInfo>(unit.GetAutoActionInfo(AutoType.Skill));
    }

    [Fact]
    public void EnemyWaitsForItsTurn()
    {
        var target = At<CharacterUnit>(40, 40);
        var enemy = At<CharacterEnemy>(0, 0, At<CharacterUnit>(300, 0), target);
        enemy.WaveTurn();
        enemy._AtkTurn = 2;
        enemy.buff.GetBuff(BuffType.Bind).Add(0, 1);
        enemy.TurnUpdate();
        Assert.Equal((2, 1), (enemy._AtkTurn, enemy._Turn));
        Assert.Null(enemy.GetAIActionInfo());
        for (var turn = 0; turn < 4 && !enemy.IsAITurn(); turn++) enemy.TurnUpdate();
        var strike = Assert.IsType<AttackInfo>(enemy.GetAIActionInfo());
        Assert.Contains(target, GameUtility.SearchRange_Simple(strike.paramInfo.circle, strike.selectPos, strike.targetDeck));
        Assert.Equal(enemy.mapPosition, At<CharacterEnemy>(0, 0).mapPosition);
    }

    private static AIPatternData Do(AIAction.Type action, AIType.Type aim, int skill = 0, byte chance = 1) => new()
    {
        m_Data = new() { m_Action = (int)action, m_Turn = 1, m_ComParam = new() { int0 = skill } }, m_Type = new() { m_AIType = (int)aim },
        m_SelectType = new() { m_Select = chance },
    };

    /// <summary>Sets the actions from which all enemies choose.</summary>
    private static void Plan(params AIPatternData[] actions)
    {
        store.units[1].aiid = Mind;
        var mood = new AIPatternDataList
        {
            m_SeqId = 1, m_StateType = (int)StateType.Type.Init, m_Repeat = new() { m_RepeatStart = 1, m_RepeatEnd = 1 }, m_AIPattenData = [.. actions],
        };
        ResourceManager.instance.aiDatas[Mind] = new() { m_AIPatternList = [mood] };
    }

    [Fact]
    public void EnemyUsesThePlannedSkillUnlessItsSkillsAreSealed()
    {
        store.skills[6] = new() { id = 6, type = (int)Skill.TargetType.EnemyAll, circleId = 4, script = "attack:x3" };
        Plan(Do(AIAction.Type.Skill, AIType.Type.Target, 5, chance: 0), Do(AIAction.Type.Skill, AIType.Type.Target, 6));
        var enemy = At<CharacterEnemy>(0, 0, At<CharacterUnit>(40, 40));
        enemy.WaveTurn();
        while (!enemy.IsAITurn()) enemy.TurnUpdate();
        var skill = Assert.IsType<SkillInfo>(enemy.GetAIActionInfo());
        Assert.Equal((false, UseAttackType.Skill), (skill.paramInfo.isSingle, enemy.attackType)); // the other skill hits a single target
        enemy.buff.GetBuff(BuffType.SkillBind).Add(0, 1);
        Assert.IsType<AttackInfo>(enemy.GetAIActionInfo());
        Assert.Equal(UseAttackType.Attack, enemy.attackType);
    }

    // Five units stand in a row, each further away: one with the largest range, a wounded one, one with low maximum HP, one with the smallest range, and one
    // that is only far away.
    [Theory]
    [InlineData(AIType.Type.Target, 0)]
    [InlineData(AIType.Type.MaxRange, 0)]
    [InlineData(AIType.Type.LowHP, 1)]
    [InlineData(AIType.Type.LowMaxHP, 2)]
    [InlineData(AIType.Type.MinRange, 3)]
    [InlineData(AIType.Type.FarTarget, 4)]
    [InlineData(AIType.Type.Attr1, 0)]
    [InlineData(AIType.Type.Attr3, 2)]
    [InlineData(AIType.Type.Attr5, 4)]
    public void EnemyAimsAtTheTargetOfItsAIType(AIType.Type type, int expected)
    {
        Plan(Do(AIAction.Type.Attack, type));
        var row = Enumerable.Range(1, 5).Select(place => At<CharacterUnit>(place * 150 - 400, 0)).ToArray();
        for (var i = 0; i < row.Length; i++) row[i].buff.GetBuff(BuffType.ChangeAttribute).Add(i + 1, 9);
        (row[0].attackInfo.circle, row[3].attackInfo.circle) = (new() { width = 90, param = 360 }, new() { width = 30, param = 360 });
        (row[1].hp, row[2].maxHp) = (300, 500);
        (row[2].hp, row[4].hp) = (500, 900);
        var enemy = At<CharacterEnemy>(-400, 0, row);
        enemy.WaveTurn();
        while (!enemy.IsAITurn()) enemy.TurnUpdate();
        var strike = Assert.IsType<AttackInfo>(enemy.GetAIActionInfo());
        Assert.Equal([row[expected]], GameUtility.SearchRange_Simple(strike.paramInfo.circle, strike.searchPos, row));
    }

    [Fact]
    public void SummonedEnemyAppearsBesideItsSummoner()
    {
        var caller = At<CharacterEnemy>(-370, 300);
        for (var i = 0; i < 50; i++)
        {
            var called = At<CharacterEnemy>(0, 0);
            called.Create(caller, 20, 100);
            var way = called.mapPosition - GameManager.halfScreen - caller.mapPosition;
            Assert.InRange(way.length, 19.9f, 100.1f);
            Assert.True(way.x > 0 && way.y < 0); // away from the nearest corner
        }
    }
}
