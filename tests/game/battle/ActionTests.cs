using BattleCompute;
using GameBattle;
using static CharacterBase;
using Goal = GameConfig.SubMissionConditionType;

namespace Tests.Battle;

/// <summary>The actions of units, from moving to attacking.</summary>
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
        store.skills = new()
        {
            [5] = new() { id = 5, type = (int)Skill.TargetType.EnemyAll, circleId = 1, script = "attack:x2" },
            [6] = new() { id = 6, type = (int)Skill.TargetType.EnemyAll, circleId = 1, script = "counterskill:3:1" },
        };
        store.fieldSkills = new() { [7] = new() { id = 7, circleId = 1, script = "attackcounter:200%:x0.5" } };
        store.units = new() { [1] = Master(1), [2] = Master(2), [3] = Master(3), [4] = Master(4), [5] = Master(5) };
        store.units[3].circleNormalId = 2;
        store.units[4].fieldSkillId = 7;
        store.units[5].skillId = 6;
    }

    private static Unit Master(uint id) => new()
    {
        id = id, attr = 1, circleNormalId = 1, skillId = 5, chakuraMax = 1, start_chakura = 3, chainRate = 50,
        paramDatas = [new() { startLevel = 1, endLevel = 10, hp = new(1000, 1000, 0), atk = new(101, 101, 0) }],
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
    public void UnitMovesToItsTargetAndHitsAllInRange()
    {
        var hero = Put<CharacterUnit>(1, 0, 300);
        var (near, far) = (Put<CharacterEnemy>(2, 0, -50), Put<CharacterEnemy>(2, 0, -300));
        Attack(hero, new(0, 0));
        PlayActions();
        Assert.Equal((900, 1000), (near.hp, far.hp));
        Assert.Equal(new(0, 0), hero.viewPosition);
        Assert.Equal([hero.computeResult, near.computeResult], reports);
    }

    /// <summary>Goals such as "Win without skills" depend on these values.</summary>
    [Fact]
    public void ActionsCountTowardsTheGoals()
    {
        Goal[] counted = [Goal.SkillUsed, Goal.SSkillUsed, Goal.SkillLastAttack, Goal.Damage, Goal.HealUsed];
        var goals = store.subMissionAchievementInfo = new([.. counted.Select(static type => new SubMissionInfo { state = (int)type })]);
        Put<CharacterEnemy>(2, 0, -50).enemyType = WaveInfo.Type.Boss;
        Assert.Equal([1, 0, 1, 0, 0], Play(UseAttackType.Skill));
        Assert.Equal([1, 0, 0, 0, 0], Play(UseAttackType.Attack));
        team[0].CalcDamage(300);
        team[0].CalcHeal(20);
        foes[0].CalcDamage(40);
        Assert.Equal([1, 0, 0, 300, 20], goals.subMissionValues.Values);

        IEnumerable<int> Play(UseAttackType type)
        {
            var unit = Put<CharacterUnit>(1, 0, 300);
            unit.attackType = type;
            Attack(unit, foes[0].mapPosition);
            PlayActions();
            return goals.subMissionValues.Values;
        }
    }

    [Fact]
    public void AttackWithoutTargetsShowsAMessage()
    {
        ResourceManager.instance.getLanguageString["battle_nobody"] = "Nobody";
        battle.container.panel = new SceneObject("panel").Add<UIPanel>();
        battle.container.dcLabelTemplate = new SceneObject("label").Add<DamageCountLabel>();
        var hero = Put<CharacterUnit>(1, 0, 300);
        Put<CharacterEnemy>(2, 0, -300);
        Attack(hero, new(0, 100));
        PlayActions();
        battle.labelMng.Update();
        Assert.Equal(new(0, 100), hero.viewPosition);
        Assert.Equal("Nobody", Assert.Single(battle.container.panel.GetAllBelow<DamageCountLabel>()).text);
    }

    [Fact]
    public void AlliesInRangeJoinTheAttackAndReturn()
    {
        var (hero, friend, other) = (Put<CharacterUnit>(1, 0, 300), Put<CharacterUnit>(2, 90, -50), Put<CharacterUnit>(2, -300, 300));
        var (first, second) = (Put<CharacterEnemy>(2, 0, -50), Put<CharacterEnemy>(2, 10, 60));
        Attack(hero, new(0, 0));
        PlayActions();
        Assert.Equal((850, 900), (first.hp, second.hp)); // 100 each from the hero, and 50 from the ally
        Assert.Equal(friend.mapPosition, friend.viewPosition);
        Assert.Equal((1000, 1000), (friend.hp, other.hp));
    }

    [Fact]
    public void PushedTargetsAreAttackedAgainAndCounter()
    {
        GameUtility.isFollowPlayer = true;
        var (hero, friend) = (Put<CharacterUnit>(3, 0, 200), Put<CharacterUnit>(2, 0, -200));
        var foe = Put<CharacterEnemy>(4, 0, -50);
        Attack(hero, new(0, 0));
        PlayActions();
        Assert.Equal(new(0, -110), foe.mapPosition);
        Assert.Equal((850, 950), (foe.hp, hero.hp));
        Assert.Equal((friend.mapPosition, foe.mapPosition), (friend.viewPosition, foe.viewPosition));
    }

    [Fact]
    public void SkillHitsAllTargetsAndCostsSkillPower()
    {
        var hero = Put<CharacterUnit>(1, 0, 300);
        var (first, second) = (Put<CharacterEnemy>(2, 0, -50), Put<CharacterEnemy>(2, 10, 60));
        hero.attackType = UseAttackType.Skill;
        Attack(hero, new(0, 0));
        PlayActions();
        Assert.Equal((799, 799, 1), (first.hp, second.hp, hero.current_chakra));
        Assert.Equal((new(0, 0), false), (hero.viewPosition, battle.blind));
    }

    [Fact]
    public void SkillLeavesGroundThatHurtsEnemiesUntilTheyBreakIt()
    {
        var (container, bar) = (battle.container, new SceneObject("bar").Add<HpBar>());
        bar.hpGaugeTexture = bar.hpFrameTexture = bar.sceneObject.Add<UISprite>();
        (container.hpBarTemplate, container.panel) = (bar, new SceneObject("panel").Add<UIPanel>());
        container.mapObjSortAnimationTemplate = new SceneObject("ground").Add<MapObjSort>().sceneObject;
        (store.skills[5].script, store.skills[5].turn) = ("gimmickpoison:30:0:150", 3);
        var (hero, foe) = (Put<CharacterUnit>(1, 0, 300), Put<CharacterEnemy>(2, 0, -50));
        hero.attackType = UseAttackType.Skill;
        Attack(hero, new(0, 0));
        PlayActions();
        var ground = Assert.Single(battle.gimmicks);
        ground.TurnUpdate(null, true, false);
        foreach (var unit in new[] { hero, foe })
        {
            unit.TurnUpdate_GimmickResult();
            unit.TurnUpdate_GimmickDamageResult();
        }
        Assert.Equal((1000, 970), (hero.hp, foe.hp));

        Attack(foe, foe.mapPosition);
        PlayActions();
        Assert.Equal((49, 1), (ground.hp, battle.gimmicks.Count));
        Attack(foe, foe.mapPosition);
        PlayActions();
        Assert.Empty(battle.gimmicks);
    }

    [Fact]
    public void CounterStanceCancelsASkillAndHitsAllEnemies()
    {
        var (hero, foe, far) = (Put<CharacterUnit>(5, 0, 0), Put<CharacterEnemy>(2, 0, -50), Put<CharacterEnemy>(2, 300, -600));
        hero.attackType = UseAttackType.Skill;
        Attack(hero, new(0, 10));
        PlayActions();
        Assert.True(hero.buff.isCounterWait);
        battle.actionMng.SetInfo(foe, new SkillInfo
        {
            selectPos = new(0, -40), searchPos = new(0, 0), targetDeck = battle.GetMyUnits(),
            paramInfo = new(foe, store.skills[5], UseAttackType.Skill),
        });
        PlayActions();
        Assert.Equal((1000, 698, 698, false), (hero.hp, foe.hp, far.hp, hero.buff.isCounterWait)); // 303 minus a defence of 1
        Assert.Equal((new(0, -40), UseAttackType.Attack), (foe.viewPosition, hero.attackType));
    }

    [Fact]
    public void TextsOnlyShowWhatAnActionGave()
    {
        ResourceManager.instance.getLanguageString["common_name_406"] = "Attack up";
        store.abilitySkills = new() { [1] = new() { id = 1, script = "slip:0%:1:2" } };
        store.units[2].abilityID = [1];
        var told = new List<string>();
        var (hero, foe) = (Put<CharacterUnit>(2, 0, 0), Put<CharacterEnemy>(1, 0, -50));
        foe.statusUpEffectCreate = foe.statusDownEffectCreate = _ => null;
        (foe.statusLabelCreate, foe.missEmit) = ((text, _) => told.Add(text), _ => told.Add("Miss"));
        Attack(hero, new(0, 0));
        PlayActions();
        Assert.Equal((900, 0), (foe.hp, told.Count));
        battle.actionMng.SetInfo(foe, new BuffInfo(1, 0, 0, atkUpValue: 2, atkUpTurn: 3, 0, 0, 0, 0));
        PlayActions();
        Assert.Equal(["Attack up"], told);
        (foe.bossParts, hero.mapPosition) = (BossBase.Parts.Body, new(0, 300));
        Attack(foe, foe.mapPosition); // hits nobody
        PlayActions();
        Assert.Equal((1000, 1), (hero.hp, told.Count));
    }

    [Fact]
    public void FollowUpActionsRunBeforeQueuedOnes()
    {
        var order = new List<string>();
        var (hero, foe) = (Put<CharacterUnit>(1, 0, 300), Put<CharacterEnemy>(2, 0, -50));
        var actions = battle.actionMng;
        Assert.False(actions.SetInfo(hero, null));
        actions.SetInfo(hero, new Note("A", order) { then = () => actions.InsertInfo(foe, new Note("C", order)) });
        actions.SetInfo(hero, new Note("B", order));
        actions.SetInfo(foe, new Note("fallen", order) { then = () => { } });
        actions.SetInfo(hero, new Note("D", order) { then = () => foe.hp = 0 });
        PlayActions();
        Assert.Equal(["A", "C", "B", "fallen", "D"], order);
    }

    private sealed class Note(string name, List<string> order) : ActionManager.ActionInfo
    {
        public Action then;

        public override bool Start()
        {
            order.Add(name);
            then?.Invoke();
            return false;
        }

        public override void Update() { }
    }
}
