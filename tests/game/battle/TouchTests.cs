using BattleCompute;
using static CharacterBase;

namespace Tests.Battle;

/// <summary>How a battle is controlled by touches.</summary>
public sealed class TouchTests : BareField
{
    private readonly CharacterUnit hero, partner;
    private readonly CharacterEnemy near, far;

    public TouchTests()
    {
        ResourceManager.instance.circleDatas = new() { [1] = new() { id = 1, width = 100, param = 360 } };
        store.skills = new() { [5] = new() { id = 5, type = (int)Skill.TargetType.EnemyAll, circleId = 1, script = "attack:x2" } };
        store.units = new()
        {
            [1] = new()
            {
                id = 1, attr = 1, circleNormalId = 1, skillId = 5, sSkillId = 5, chakuraMax = 1, start_chakura = 1,
                paramDatas = [new() { startLevel = 1, endLevel = 10, hp = new(1000, 1000, 0), atk = new(100, 100, 0) }],
            },
        };
        InputManager.Create();
        new SceneObject("screen").Add<UIRoot>();
        battle.container.helpMessage = Assets.Load<SceneObject>("battle/help_message").Copy().Get<BattleHelpMessage>();
        (hero, near, far) = (Put<CharacterUnit>(1, 0, 300), Put<CharacterEnemy>(1, 0, -50), Put<CharacterEnemy>(1, 0, -300));
        partner = Put<CharacterUnit>(1, 0, 0);
        team.Remove(partner);
        turn = new() { front = hero, back = partner };
        battle.touchMng.Initialize();
        battle.touchMng.SetCurrentBuddy(turn);
    }

    public override void Dispose()
    {
        InputManager.Delete();
        base.Dispose();
    }

    /// <param name="y">Downwards, as on the map.</param>
    private void Finger(Action<int, Vector2> report, float x, float y)
    {
        report(0, new Vector2(x, -y) + GameManager.halfScreen);
        World.Step();
        battle.InputUpdate();
    }

    private void Frames(int count)
    {
        for (; count > 0; count--)
        {
            World.Step();
            battle.InputUpdate();
        }
    }

    [Fact]
    public void DraggedUnitAttacksWhereItIsReleased()
    {
        var touch = battle.touchMng;
        Finger(Touches.Press, 0, 300);
        Finger(Touches.Move, 0, 100);
        Frames(2);
        Assert.Equal((false, new Vector2(0, 100)), (touch.isFix, hero.mapPosition));
        Assert.False(near.isTargetState);
        Finger(Touches.Move, 0, 0);
        Frames(2);
        Assert.Equal((true, false), (near.isTargetState, far.isTargetState));
        Finger(Touches.Release, 0, 0);
        Assert.True(touch.isFix);
        Assert.Equal(new Vector2(0, 0), touch.GetSendInfo().point);
        touch.Reset();
        Assert.Equal((false, hero.viewPosition), (touch.isFix, hero.mapPosition));
        Assert.Empty(errors);
    }

    [Fact]
    public void TargetsAreHighlightedAndOtherEnemiesFade()
    {
        (GameUtility.AttrTwice, battle.container.panelRoot) = (1.5f, new SceneObject("panel").transform);
        battle.container.aimTemplate = Assets.Load<SceneObject>("battle/aim").Get<BattleAim>();
        store.units[2] = new() { id = 2, attr = 2 };
        foes.Remove(near);
        var signs = new[] { Put<CharacterEnemy>(2, 0, -50), far }.Select(enemy =>
        {
            var sign = Assets.Load<SceneObject>("battle/countdown").Copy().Get<BattleCountdown>();
            enemy.SetLabelCreateCall(() => sign);
            return sign;
        }).ToArray();
        Finger(Touches.Press, 0, 300);
        Finger(Touches.Move, 0, 0);
        for (int i = 0; i < 30; i++)
        {
            World.Step();
            foreach (var unit in battle.GetAliveAllUnits()) unit.UpdateReset();
            battle.InputUpdate();
            battle.FixedCharacterUpdate();
        }
        Assert.Equal([1, 0.4f], signs.Select(sign => sign.whole.alpha));
        var aim = battle.container.panelRoot.sceneObject.GetAllBelow<BattleAim>().Single();
        Assert.Equal((true, "strong_sign"), (aim.strength.enabled, aim.strength.spriteName));
        Assert.True(Vector2.Distance(aim.transform.localPosition, signs[0].transform.localPosition) < 10);
        GameUtility.AttrTwice = 1;
        Assert.Empty(errors);
    }

    [Fact]
    public void UnitsInFrontOfEnemiesAreTranslucent()
    {
        var (before, beside) = (Put<CharacterUnit>(1, 10, 0), Put<CharacterUnit>(1, 200, 0));
        Frames(1);
        Assert.Equal([true, false, false, false], new CharacterUnit[] { before, beside, hero, near }.Select(static unit => unit.isTranslucentState));
    }

    [Fact]
    public void RangePotionMarksAllEnemiesThatItReaches()
    {
        ResourceManager.instance.circleDatas[BattleTouchManager.ItemRangeId] = new() { width = 200, param = 360 };
        battle.touchMng.Initialize();
        battle.touchMng.SetCurrentBuddy(turn);
        battle.itemMng.AddPotion(new() { potionType = BattleItemManager.PotionType.ChangeRange, turn = new(1) }).mapPosition = new(0, 100);
        battle.itemMng.TurnUpdate();
        Finger(Touches.Press, 0, 300);
        Finger(Touches.Move, 0, 100);
        Frames(2);
        Assert.Equal((true, false), (near.isTargetState, far.isTargetState));
    }

    [Fact]
    public void UnitThatWillBeBoundMarksNoTargets()
    {
        var ground = Gimmick.Create.Get(Gimmick.Type.Bind);
        ground.MapInit(new() { data = new() { type = Gimmick.Type.Bind, floor = true } }, [hero]);
        battle.gimmicks.Add(ground);
        Finger(Touches.Press, 0, 300);
        Finger(Touches.Move, 0, 0);
        Frames(2);
        Assert.Equal((true, false), (hero.gRes.bind, near.isTargetState));
    }

    [Fact]
    public void DragBackToTheStartCancelsTheMove()
    {
        Finger(Touches.Press, 0, 300);
        Finger(Touches.Move, 0, 0);
        Frames(2);
        Finger(Touches.Move, 0, 290);
        Frames(2);
        Finger(Touches.Release, 0, 290);
        Assert.Equal((false, hero.viewPosition), (battle.touchMng.isFix, hero.mapPosition));

        Finger(Touches.Press, 0, 0); // a tap that closes a text
        Frames(12);
        Finger(Touches.Release, 0, 0);
        Assert.False(battle.touchMng.isFix);

        Finger(Touches.Press, 0, -105); // an enemy can only be looked at
        Finger(Touches.Move, 0, 100);
        Assert.True(near.isTargetState);
        Finger(Touches.Release, 0, 100);
        Assert.Equal((false, near.viewPosition), (battle.touchMng.isFix, near.mapPosition));

        hero.buff.GetBuff(BuffType.Bind).Add(0, 1);
        Finger(Touches.Press, 100, 100);
        Finger(Touches.Release, 100, 100);
        Assert.True(battle.touchMng.isFix); // the unit acts from its place
        Assert.Equal(BattleHelpMessage.MessageType.BindOperator, battle.container.helpMessage.messageType);
    }

    [Fact]
    public void TooShortDragShowsAHint()
    {
        hero.viewPosition = hero.mapPosition = Vector2.zero; // an enemy is already in range
        Finger(Touches.Press, 0, 0);
        Finger(Touches.Move, 0, 15);
        Frames(30);
        Finger(Touches.Release, 0, 15);
        Assert.Equal((false, BattleHelpMessage.MessageType.TooNear), (battle.touchMng.isFix, battle.container.helpMessage.messageType));
    }

    [Fact]
    public void DragAgainstAWallShowsAHint()
    {
        var (map, floor) = (battle.container.map, Floor());
        for (int y = 0; y < MapArray.Size; y++) floor[3, y] = (int)Map.Chip.Wall;
        map.SetMapChip(floor);
        hero.viewPosition += map.MoveCircle(hero.viewPosition + GameManager.halfScreen + GameUtility.cMapGridOffset, new(-1000, 0), hero.radius - 1);
        hero.mapPosition = hero.viewPosition;
        Finger(Touches.Press, hero.viewPosition.x + 30, hero.viewPosition.y);
        Finger(Touches.Move, hero.viewPosition.x - 20, hero.viewPosition.y);
        Frames(30);
        Finger(Touches.Release, hero.viewPosition.x - 20, hero.viewPosition.y);
        Assert.Equal((false, BattleHelpMessage.MessageType.Blocked), (battle.touchMng.isFix, battle.container.helpMessage.messageType));
    }

    [Fact]
    public void HelpMessageStaysLongEnoughToBeRead()
    {
        var help = battle.container.helpMessage;
        help.ViewMessage(BattleHelpMessage.MessageType.NobodyCan);
        Frames(60);
        Assert.Equal((true, BattleHelpMessage.MessageType.NobodyCan), (help.isOpen, help.messageType));
        Frames(90);
        Assert.True(help.isClose);
    }

    [Fact]
    public void DragIsMeasuredFromWhereTheUnitIsTouched()
    {
        Finger(Touches.Press, 0, 245); // at the unit's chest
        Finger(Touches.Move, 0, 300);
        Frames(2);
        Finger(Touches.Release, 0, 300);
        Assert.Equal((true, new Vector2(0, 355)), (battle.touchMng.isFix, battle.touchMng.GetSendInfo().point));

        battle.touchMng.Reset();
        battle.touchMng.SetCurrentBuddy(turn);
        Finger(Touches.Press, 0, 245);
        for (int i = 0; i < 60; i++) Frames(1);
        Finger(Touches.Release, 0, 245);
        Assert.False(battle.touchMng.isFix); // held for long, but not moved
    }

    [Fact]
    public void DragWithoutTargetsShowsASign()
    {
        battle.container.panelRoot = new SceneObject("panel").transform;
        battle.container.fieldSkillLabelTemplate = Assets.Load<SceneObject>("battle/field_sign").Get<BattleChip>();
        string[] Said() => [.. battle.container.panelRoot.sceneObject.GetAllBelow<BattleChip>().Select(static chip => chip.icon.spriteName)];
        Finger(Touches.Press, 0, 300);
        Finger(Touches.Move, 0, 200);
        Frames(2);
        Assert.Equal(["06_Icon_no_target"], Said());
        Finger(Touches.Move, 0, 0);
        Frames(2);
        Assert.Empty(Said());
    }

    [Fact]
    public void SignsOverAUnitShowTheActualFieldEffectsAndAuras()
    {
        battle.container.panelRoot = new SceneObject("panel").transform;
        battle.container.fieldSkillLabelTemplate = Assets.Load<SceneObject>("battle/field_sign").Get<BattleChip>();
        store.fieldSkills[9] = new() { id = 9, circleId = 1, script = "fixattack:30/90&resbind:20%/60%" };
        store.units[2] = new() { id = 2, fieldSkillId = 9 };
        Put<CharacterUnit>(2, 20, 300);
        Put<CharacterEnemy>(2, -20, 300);
        var reeds = Gimmick.Create.Get(Gimmick.Type.DamageReduce);
        reeds.MapInit(new() { data = new() { type = Gimmick.Type.DamageReduce, param1 = 40, floor = true } }, [hero]);
        battle.gimmicks.Add(reeds);
        Finger(Touches.Press, 0, 300);
        Frames(2);
        Assert.Equal(
            [("06_Icon_hurt", "90", Color.Rgb(255, 0, 0)), ("06_Icon_relief", "40%", Gimmick.Effect.BuffColor), ("06_Icon_taisei_koudouhunou", "60%", Color.white)],
            battle.container.panelRoot.sceneObject.GetAllBelow<BattleChip>().OrderBy(static chip => chip.icon.spriteName, StringComparer.Ordinal)
                .Select(static chip => (chip.icon.spriteName, chip.label.text.Trim(), chip.label.color.WithAlpha(1))));
    }

    [Fact]
    public void TapOnTheTwoArrowsSwapsPartners()
    {
        turn.frame = Assets.Load<SceneObject>("battle/unit_frame").Copy().Get<UnitBattleGuageFrame>();
        turn.frame.transform.position = new Vector2(0, -550) / GameManager.halfScreen.y;
        var sign = turn.frame.swapPosition;
        Finger(Touches.Press, sign.x, -sign.y);
        Assert.False(battle.changeMng.isChange);
        Finger(Touches.Release, sign.x, -sign.y);
        Assert.True(battle.changeMng.isChange);

        battle.changeMng.Destroy();
        turn.front.mapPosition = turn.front.viewPosition = new(0, 300);
        Finger(Touches.Press, sign.x, -sign.y);
        Touches.Release(0, sign + GameManager.halfScreen); // after the thinking time, so the touch has no effect
        World.Step();
        Finger(Touches.Press, 0, 300);
        Finger(Touches.Move, 0, 200);
        Finger(Touches.Release, sign.x, -sign.y); // cancels the move
        Assert.False(battle.changeMng.isChange);
    }

    [Fact]
    public void TapOnThePlateChoosesTheNextAttack()
    {
        hero.transform.position = new Vector2(0, -550) / GameManager.halfScreen.y;
        partner.transform.position = new Vector2(200, -550) / GameManager.halfScreen.y;
        void Tap()
        {
            Finger(Touches.Press, 0, 600);
            Finger(Touches.Release, 0, 600);
        }
        Tap();
        Assert.Equal(UseAttackType.Skill, hero.attackType);
        Tap();
        Assert.Equal((UseAttackType.Attack, BattleHelpMessage.MessageType.SecretLack), (hero.attackType, battle.container.helpMessage.messageType));
        hero.buff.GetBuff(BuffType.SkillBind).Add(0, 1);
        Tap();
        Assert.Equal(UseAttackType.Attack, hero.attackType);
    }
}
