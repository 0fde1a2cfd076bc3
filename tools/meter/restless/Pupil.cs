using Viewer;
using static BattleTutorialManager;

namespace Speed;

/// <summary>Does what the guide asks for, like a new player: touches, drags, and tries again if something was wrong.</summary>
internal static class Pupil
{
    private static readonly Vector2 AwayFromAll = new(0, -367), HalfCanvas = new(375, 667), Down = new(-50, 60), Across = new(-300, 0);

    public static readonly string[] OnwardNames =
        ["CommonButton(Clone):2", "CommonButton(Clone)", "okButtonSetting", "okButton", "nextButton", "growthNext", "nextCollider", "tap", "ok", "start"];

    private static int attempt;

    private static GameManager battle => GameManager.instance;
    private static BattleTutorialManager lesson => BattleTutorialManager.instance;

    /// <summary>Does what the guide is asking for, or presses what usually leads to the next step.</summary>
    public static void GoOn()
    {
        if (SceneManager.IsExsistNowScene(SceneList.SceneBattle)) Fight();
        else if (SceneManager.IsExsistNowScene(SceneList.SceneGashaView)) Pull(new(0, 167), new(0, 467));
        else if (!OnwardNames.Any(static name => Finger.Click(name, World.Step) == null))
        {
            var place = SceneManager.instance.getNowPlayTutorialData is { category: (ushort)TutorialDataAsset.Categorys.FocusEvent } step
                ? new Vector2(step.focusPosX, -step.focusPosY)
                : new(0, -600); // cards turn over after a touch anywhere
            Pull(place, attempt++ % 4 == 3 ? place + Across : place); // a reel may show something else in its middle
        }
        World.Step(20);
    }

    /// <summary>Makes one touch, if it is the player's turn.</summary>
    public static void Fight()
    {
        if (battle == null || battle.process == null) return;
        if (lesson.isTutorialUpdate || battle.GetPhase() == GameManager.Phase.GameClear) Pull(AwayFromAll, AwayFromAll);
        else if (battle.GetPhase() != GameManager.Phase.Touch || battle.process.selectBuddy is not { isFront: true } buddy) return;
        else if (lesson.isCtrlMask(ControlMask.Attack)) Attack(buddy.front);
        else if (lesson.isCtrlMask(ControlMask.SkillChange)) Pull(PlateOf(buddy.front), PlateOf(buddy.front));
        else if (lesson.isCtrlMask(ControlMask.BuddyChange)) Pull(PlateOf(buddy.front), PlateOf(buddy.front) + Down);
        World.Step(10);
    }

    private static Vector2 PlateOf(CharacterUnit unit) => unit.platePosition.FlipY();

    /// <summary>Tries points between the enemies, beside them and further away, until an attack reaches enough of them.</summary>
    private static void Attack(CharacterUnit unit)
    {
        var enemies = battle.GetEmUnits().Select(static enemy => enemy.viewPosition).ToList();
        if (enemies.Count == 0) return;
        var middle = enemies.Aggregate(Vector2.zero, static (sum, place) => sum + place) * (1f / enemies.Count);
        Vector2[] offsets = [new(0, 80), new(0, 200), new(-90, 0), new(90, 0), new(0, 290), new(0, -80)];
        var places = offsets.SelectMany(offset => enemies.Prepend(middle).Select(place => place + offset)).ToList();
        Pull(unit.viewPosition, places[attempt++ % places.Count]);
    }

    /// <summary>Drags from one point to another. Points are relative to the canvas's centre, with y pointing down.</summary>
    public static void Pull(Vector2 from, Vector2 to)
    {
        const int steps = 8;
        Touches.Press(0, ToScreen(from));
        World.Step(2);
        for (int i = 1; i <= steps && from != to; i++)
        {
            Touches.Move(0, ToScreen(from + (to - from) * ((float)i / steps)));
            World.Step();
        }
        World.Step(2);
        Touches.Release(0, ToScreen(to));
        World.Step(2);

        static Vector2 ToScreen(Vector2 point) => new(HalfCanvas.x + point.x, Screen.height - (HalfCanvas.y + point.y));
    }
}
