using static BattleTutorialManager;

namespace Tests.Battle;

/// <summary>The tutorial in the first battles.</summary>
public sealed class LessonTests : BareField
{
    private static BattleTutorialManager lesson => BattleTutorialManager.instance;
    private static string Words => TutorialManager.instance.tpm.naviMessageWindowRight.naviMessageLabel.text;

    private readonly NetworkManager.ResPlayer player = store.userInfo.playerData;

    public LessonTests()
    {
        SceneManager.GoWithoutOverlay();
        ProjectManager.Create().CreateTutorialManager();
        World.Step(3);
        store.userInfo.playerData = new() { first_play_flag = true };
        store.currentTutorialList = [new()];
        store.units = new() { [1] = new() { id = 1, attr = 1, chakuraMax = 3,
            paramDatas = [new() { startLevel = 1, endLevel = 10, hp = new(1000, 1000, 0) }] } };
        var (container, root) = (battle.container, new SceneObject("root"));
        (container.panelRoot, container.unitPanelTopRoot, container.tutorialTopPanel) = (root.transform, root.transform, root.Add<UIPanel>());
        container.helpMessage = Assets.Load<SceneObject>("battle/help_message").Copy().Get<BattleHelpMessage>();
        var hero = Put<CharacterUnit>(1, 0, 200);
        turn = new() { front = hero };
        Put<CharacterEnemy>(1, 0, -100);
    }

    public override void Dispose()
    {
        (store.userInfo.playerData, store.currentTutorialList) = (player, []);
        InputManager.Delete();
        base.Dispose();
    }

    private static void Touch()
    {
        Touches.Press(0, new(10, 10));
        World.Step(3);
        Touches.Release(0, new(10, 10));
        World.Step(3);
    }

    [Fact]
    public void TutorialAdvancesByTouchesAndCheckPoints()
    {
        Assert.True(lesson.isTutorial && lesson.isCtrlMask(ControlMask.Attack));
        World.Step();
        lesson.CheckPointPass(CheckPoint.ActionEnd);
        Assert.False(lesson.isTutorialUpdate);
        lesson.CheckPointPass(CheckPoint.TurnChangeStart);
        World.Step(4); // steps without text need no touch
        Assert.Equal((false, true, false), (lesson.isTutorialUpdate, lesson.isCtrlMask(ControlMask.FieldTouch), lesson.isCtrlMask(ControlMask.BuddyChange)));

        // The requested action is already possible while its text is shown.
        lesson.CheckPointPass(CheckPoint.TurnChangeEnd);
        World.Step(4);
        Assert.NotNull(battle.container.panelRoot.sceneObject.FindBelow("tutorial/finger(Clone)"));
        Assert.Equal((false, true, store.GetLanguageData("tutorial_21"), false),
            (lesson.isTutorialUpdate, lesson.isCtrlMask(ControlMask.Attack), Words, battle.container.helpMessage.isOpen));
        Touch();
        Assert.True(battle.container.helpMessage.isOpen);
        Assert.False(lesson.isAttackCheck(turn.front, []));
        Assert.Equal((true, store.GetLanguageData("lesson_miss_ren")), (lesson.isTutorialUpdate, Words));
        World.Step();
        Touch();
        Assert.Equal((false, true), (lesson.isTutorialUpdate, lesson.isAttackCheck(turn.front, foes)));
        lesson.ViewClose();
        World.Step();
        Assert.Null(battle.container.panelRoot.sceneObject.FindBelow("tutorial/finger(Clone)"));
        Assert.Empty(errors);
    }

    [Fact]
    public void GuideAsksToBeDraggedOnlyOnTheirOwnTurn()
    {
        var guide = Put<CharacterUnit>(1, 0, 300);
        Assert.True(lesson.isTutorial);
        World.Step();
        lesson.CheckPointPass(CheckPoint.EnemyWaveBossEnd);
        World.Step(2);
        lesson.CheckPointPass(CheckPoint.TurnChangeEnd); // the boss has come earlier or later than planned
        Assert.False(lesson.isTutorialUpdate);
        turn = new() { front = guide };
        lesson.CheckPointPass(CheckPoint.TurnChangeEnd);
        World.Step(6);
        Assert.Equal(store.GetLanguageData("tutorial_36"), Words);
    }

    [Fact]
    public void DragThatClosesATutorialTextAlsoMovesTheUnit()
    {
        var (touch, start) = (battle.touchMng, GameManager.halfScreen + new Vector2(0, -200));
        touch.Initialize();
        touch.SetCurrentBuddy(turn);
        void Frame()
        {
            World.Step();
            touch.TouchUpdate();
        }
        Touches.Press(0, start);
        World.Step(3); // the tutorial's text is still open
        Frame();
        Assert.False(touch.isSelectBuddy);
        Touches.Move(0, start + new Vector2(0, 60));
        Frame();
        Frame();
        Assert.True(touch.isSelectBuddy);
        Assert.Equal(140, turn.front.mapPosition.y, 1f);
    }

    [Fact]
    public void EveryTutorialStepCanBeShown()
    {
        turn.frame = new SceneObject("frame").Add<UnitBattleGuageFrame>();
        battle.container.attributeIcon = turn.frame.sceneObject;
        foreach (var now in BattleTutorialContents.GetTutorial0()
            .Concat(BattleTutorialContents.GetTutorial1().Where(now => now.focus != FocusType.IconAttribute)))
        {
            battle.TutorialOpen(now);
            lesson.FocusClear();
        }
        Assert.Equal(6, turn.front.current_chakra);
        Assert.Empty(errors);
    }
}
