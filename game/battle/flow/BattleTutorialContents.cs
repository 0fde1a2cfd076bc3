using static BattleTutorialManager;
using static BattleTutorialManager.CheckPoint;
using static BattleTutorialManager.ControlMask;

/// <summary>One event of a lesson: when it happens, what the guide says and at which height, and what else is shown.</summary>
public partial class BattleTutorialEvent(
    CheckPoint check, string message, float y, FocusType focus = FocusType.None, CursorType cursor = CursorType.None, ControlMask mask = Stop, int target = 0,
    string help = null, string control = null)
{
    public readonly CheckPoint check = check;
    public readonly ControlMask mask = mask;
    /// <summary>The number of units that an attack must hit.</summary>
    public readonly int target = target;
    /// <summary>The text key of the help line that stays on the field until the next event.</summary>
    public readonly string help = help;
    public Navi navi { get; init; } = Navi.TutorialTeacher;
    public bool isNaviRight { get; init; } = true;
    public readonly string naviLangID = message;
    public readonly float naviPointY = y;
    public readonly FocusType focus = focus;
    public readonly CursorType cursor = cursor;
    /// <summary>The text key of what the guide says after a wrong attack.</summary>
    public readonly string controlNaviLangID = control;
    /// <summary>Whether the guide speaks of their own turn. The event then waits for it.</summary>
    public bool isGuidesTurn { get; init; }
}

/// <summary>The lessons of the tutorial's first two missions.</summary>
public static class BattleTutorialContents
{
    /// <param name="stage">The player's progress in the tutorial. Stages without a lesson have no events.</param>
    public static BattleTutorialEvent[] Of(int stage) => stage switch
    {
        0 => GetTutorial0(),
        2 => GetTutorial1(),
        _ => [],
    };

    public static BattleTutorialEvent[] GetTutorial0() =>
    [
        new(TurnChangeStart, "tutorial_17", -100),
        new(Event, "tutorial_18", -100, focus: FocusType.Target),
        new(Event, null, -100, mask: FieldAttack),
        new(TurnChangeEnd, "tutorial_19", -200),
        new(Event, "tutorial_20", -200),
        new(Event, "tutorial_21", -200),
        new(Event, null, -200, cursor: CursorType.ToTarget, mask: FieldAttack, target: 1, help: "tutorial_134", control: "lesson_miss_ren"),
        new(ActionEnd, "tutorial_22", -200),
        new(Event, null, -200, focus: FocusType.Keep, mask: FieldAttack),
        new(TurnChangeStart, "tutorial_23", 400),
        new(Event, "tutorial_24", 400, focus: FocusType.CurrentIcon, cursor: CursorType.IconTouch),
        new(Event, null, 400, focus: FocusType.Keep, cursor: CursorType.Keep, mask: SkillChange, help: "tutorial_141"),
        new(ChangeSkill, "tutorial_25", 400),
        new(Event, "tutorial_26", 400),
        new(Event, null, 400, cursor: CursorType.ToSkill, mask: FieldAttack, target: 3, help: "tutorial_27", control: "lesson_miss_mio"),
        new(ActionEnd, "tutorial_28", -100),
        new(Event, "tutorial_29", -100),
        new(Event, "tutorial_30", -100),
        new(Event, "tutorial_31", -100),
        new(Event, null, -100, mask: FieldAttack),
        new(EnemyWaveBossEnd, null, -100, mask: FieldAttack),
        new(TurnChangeEnd, "tutorial_32", -400) { isGuidesTurn = true },
        new(Event, "tutorial_33", -400, focus: FocusType.HpBar),
        new(Event, "tutorial_34", -400, focus: FocusType.Keep),
        new(Event, "tutorial_35", -400, focus: FocusType.Keep),
        new(Event, "tutorial_36", -400, focus: FocusType.Keep),
        new(Event, null, -400, cursor: CursorType.ToSkill, mask: FieldAttack, target: 2, help: "tutorial_37", control: "lesson_miss_kogane"),
        new(ActionEnd, "tutorial_38", -400),
        new(Event, "tutorial_39", -400),
        new(Event, "tutorial_40", -400),
        new(Event, null, 0),
        new(TurnChangeEnd, "tutorial_42", 200),
        new(Event, "tutorial_43", 200),
        new(Event, "tutorial_44", 200, mask: ChakraMax),
        new(Event, "tutorial_45", 200, cursor: CursorType.IconTouch),
        new(Event, null, 200, cursor: CursorType.Keep, mask: SkillChange, help: "tutorial_46"),
        new(ChangeSkill, null, 200, cursor: CursorType.Keep, mask: SkillChange, help: "tutorial_46"),
        new(ChangeSkill, "tutorial_47", 200),
        new(Event, "tutorial_48", 200),
        new(Event, null, 200, cursor: CursorType.ToSkill, mask: FieldAttack, target: 1, help: "tutorial_49", control: "lesson_miss_art"),
        new(ActionEnd, "tutorial_50", 200),
        new(Event, "tutorial_51", 200),
        new(Event, null, 200, mask: FieldTouch | SkillChange | Attack),
    ];

    public static BattleTutorialEvent[] GetTutorial1() =>
    [
        new(TurnChangeStart, "tutorial_68", 0),
        new(Event, "tutorial_69", 0, focus: FocusType.IconAttribute),
        new(Event, "tutorial_70", 0, focus: FocusType.Keep),
        new(Event, "tutorial_71", 0, focus: FocusType.Keep),
        new(Event, "tutorial_72", 0, focus: FocusType.Keep),
        new(Event, "tutorial_73", 0, focus: FocusType.Attribute),
        new(Event, "tutorial_74", 0, focus: FocusType.Keep),
        new(Event, "tutorial_75", 0, focus: FocusType.Keep),
        new(Event, null, 0, cursor: CursorType.ToTarget, mask: FieldTouch | Attack | FieldAttr, target: 1, help: "tutorial_135", control: "lesson_miss_mask"),
        new(TurnChangeStart, "tutorial_76", 200),
        new(Event, "tutorial_77", 200, focus: FocusType.CurrentIcon),
        new(Event, "tutorial_78", 200, focus: FocusType.Keep, cursor: CursorType.IconSlide),
        new(Event, null, 200, focus: FocusType.Keep, cursor: CursorType.Keep, mask: BuddyChange, help: "tutorial_143"),
        new(ChangeBuddy, "tutorial_79", 200),
        new(Event, "tutorial_80", 200),
        new(Event, null, 200, cursor: CursorType.ToTarget, mask: FieldAttack, target: 1, help: "tutorial_81", control: "lesson_miss_dota"),
        new(TurnChangeStart, "tutorial_82", -400),
        new(Event, "tutorial_83", -400),
        new(Event, "tutorial_84", -400),
        new(Event, "tutorial_85", -400),
        new(Event, "tutorial_86", -400, cursor: CursorType.ToFriend),
        new(Event, null, -400, cursor: CursorType.Keep, mask: FieldTouch | Attack | FieldSkill, help: "tutorial_144", control: "lesson_miss_tanuko"),
        new(ActionEnd, "tutorial_88", -400),
        new(Event, "tutorial_89", -400),
        new(Event, "tutorial_90", -400),
        new(Event, "tutorial_91", -400),
        new(Event, "tutorial_92", -400),
        new(Event, "tutorial_93", -400),
        new(Event, null, -400, mask: Free),
        new(NextFloorStart, "tutorial_94", -300),
        new(Event, "tutorial_95", -300),
        new(Event, "tutorial_96", -300),
        new(Event, null, -300, mask: Free),
    ];
}
