/// <summary>
/// Guides a new player through the first battles by a script. Each event waits for a moment of the battle or for a touch, shows a text, highlights something,
/// points at something, and sets what the player may do until the next event.
/// </summary>
public partial class BattleTutorialManager : SingleObject<BattleTutorialManager>
{
    public enum CheckPoint
    {
        None, Event, TurnChangeStart, TurnChangeEnd, ActionEnd, EnemyWaveEnd, EnemyWaveBossEnd, EnemyActionEnd, MissionClear,
        NextFloorStart, ChangeSkill, ChangeBuddy,
    }

    [Flags]
    public enum ControlMask
    {
        Stop = 0, FieldTouch = 1, CharaView = 2, BuddyChange = 4, SkillChange = 8, Attack = 16, FieldSkill = 32, FieldAttr = 64,
        ChakraMax = 128, FieldAttack = FieldTouch | Attack, Free = FieldTouch | BuddyChange | SkillChange | Attack,
    }

    public enum FocusType { None, Keep, Target, HpBar, CurrentIcon, IconAttribute, Attribute }

    public enum CursorType { None, Keep, ToTarget, ToFriend, ToSkill, IconTouch, IconSlide }

    private const int MostMistakes = 3;

    private readonly Queue<BattleTutorialEvent> tutorialEvents = [];
    private BattleTutorialEvent currentEvent, nextEvent;
    /// <summary>Whether events follow each other at each touch, and whether a text is repeated until a touch. The battle waits during both.</summary>
    private bool eventStart, naviStart;
    /// <summary>Whether the guide has asked for something that can be done at once. The text then stays until the player starts.</summary>
    private bool isAsked;
    /// <summary>Whether the battle continues without a touch, because the next event waits for a moment of the battle.</summary>
    private bool autoNext;
    private int naviNextWait;
    /// <summary>The number of attacks that weren't what the current event asks for.</summary>
    private int mistakes;

    private static ExternalData ed => ExternalData.instance;
    private static GameManager gm => GameManager.instance;
    private static bool isTouched => InputManager.getInstance != null && InputManager.getInstance.isTouch_Touch && !GameManager.isUnderWindow;

    /// <summary>Whether this battle has a lesson.</summary>
    public bool isTutorial { get; private set; }

    public bool isTutorialUpdate => eventStart || naviStart;

    protected override void OnCreated()
    {
        SetInstance(this);
        isTutorial = ed.IsInAppFirstBattle || (ed.isNowTutorialPlay && gm != null && gm.battleMode == GameConfig.BattleMode.Normal);
    }

    protected override void OnStart()
    {
        if (!isTutorial) return;
        var script = ed.IsInAppFirstBattle ? InAppBattleDataAsset.GetResourcesEvent() : [.. BattleTutorialContents.Of(ed.getPlayerTutorialProgress)];
        foreach (var next in script) tutorialEvents.Enqueue(next);
        EventQueue();
    }

    // ---- the script ---------------------------------------------------------------------------------------------

    private void EventQueue()
    {
        (currentEvent, mistakes) = (nextEvent, 0);
        tutorialEvents.TryDequeue(out nextEvent);
        autoNext = currentEvent != null && nextEvent != null
            && (IsSilent(currentEvent) || currentEvent.check == CheckPoint.Event && nextEvent.check != CheckPoint.Event);
    }

    /// <summary>Whether the event has no text, and so no window to touch.</summary>
    private static bool IsSilent(BattleTutorialEvent now) => string.IsNullOrEmpty(now.naviLangID) || ed.GetLanguageData(now.naviLangID).Length == 0;

    /// <summary>Called when the battle reaches a moment that an event may wait for.</summary>
    public void CheckPointPass(CheckPoint point)
    {
        if (nextEvent == null || eventStart) return;
        if (point == CheckPoint.EnemyWaveBossEnd && tutorialEvents.Any(static later => later.check == CheckPoint.EnemyWaveBossEnd))
            while (nextEvent.check != point)
                nextEvent = tutorialEvents.Dequeue(); // the other enemies were defeated sooner than planned: the texts about them are skipped
        if (nextEvent.check != point || nextEvent.isGuidesTurn && gm.process.selectBuddy.front != gm.process.deck.Last().front) return;
        eventStart = true;
        StartCurrentEvent();
    }

    private void StartCurrentEvent()
    {
        EventQueue();
        ShowCurrentEvent();
        isAsked = !IsSilent(currentEvent) && nextEvent is { check: CheckPoint.Event, help: not null } && IsSilent(nextEvent);
        if (!IsSilent(currentEvent)) gm.connectMng.Reset(); // pictures of bonds would cover the text
        SetNavi(IsSilent(currentEvent) ? null : currentEvent.naviLangID); // after the highlights, which the guide's window must not cover
        if (!isAsked) return;
        EventQueue();
        if (currentEvent.cursor != CursorType.Keep) gm.Point(currentEvent);
    }

    private void ShowCurrentEvent()
    {
        if (currentEvent.focus != FocusType.Keep) FocusClear();
        if (currentEvent.cursor != CursorType.Keep) RemoveCursor();
        gm.TutorialOpen(currentEvent);
    }

    /// <summary>Called when the player starts to do what the guide has asked for.</summary>
    private void EndAsking()
    {
        isAsked = false;
        RemoveNavi();
        ShowCurrentEvent();
    }

    protected override void OnFrame()
    {
        // Without a partner, the lesson about swapping is skipped.
        if (nextEvent?.check == CheckPoint.ChangeBuddy && gm.GetPhase() == GameManager.Phase.Touch
            && gm.process.selectBuddy is { isBack: false }) CheckPointPass(CheckPoint.ChangeBuddy);
        if (nextEvent == null) eventStart = false;
        else if (eventStart && (isTouched || autoNext))
        {
            if (nextEvent.check == CheckPoint.Event)
            {
                StartCurrentEvent();
                return;
            }
            eventStart = false;
        }
        if (isAsked && isTouched) EndAsking();
        if (!naviStart || naviNextWait-- > 0 || !isTouched) return;
        RemoveNavi();
        naviStart = false;
    }

    /// <summary>Removes everything that the lesson shows, so that it doesn't cover an action.</summary>
    public void ViewClose()
    {
        if (!isTutorial) return;
        if (gm != null && gm.container.helpMessage != null) gm.container.helpMessage.Pin(null);
        isAsked = false;
        RemoveNavi();
        FocusClear();
        RemoveCursor();
    }

    /// <summary>Hides the guide while a dialog is open over the battle.</summary>
    public void Hush(bool isQuiet)
    {
        if (isAsked) EndAsking();
        else if (isQuiet) RemoveNavi();
        else if (isTutorialUpdate) SetNavi(currentEvent?.naviLangID);
    }

    // ---- what the player may do ---------------------------------------------------------------------------------

    public bool isCtrlMask(ControlMask mask) => !isTutorial || currentEvent == null || (currentEvent.mask & mask) != 0;

    /// <summary>Whether the player is still to learn something other than auras. These have their own lesson.</summary>
    public bool isBeforeAuras => isTutorial && currentEvent is { help: not null } && !currentEvent.mask.HasFlag(ControlMask.FieldSkill);

    /// <summary>
    /// Whether the attack is allowed. If it isn't what the lesson asks for, the guide repeats the request. After several mistakes, any attack that hits a
    /// target is allowed.
    /// </summary>
    public bool isAttackCheck(CharacterUnit unit, List<CharacterUnit> targets)
    {
        if (!isTutorial || currentEvent == null || IsWanted(unit, targets) || targets.Count > 0 && ++mistakes > MostMistakes) return true;
        if (string.IsNullOrEmpty(currentEvent.controlNaviLangID)) return false;
        (isAsked, naviStart, naviNextWait) = (true, true, 1);
        gm.container.helpMessage.Pin(null);
        SetNavi(currentEvent.controlNaviLangID);
        return false;
    }

    private bool IsWanted(CharacterUnit unit, List<CharacterUnit> targets)
    {
        var mask = currentEvent.mask;
        if (mask.HasFlag(ControlMask.FieldSkill) && !unit.fieldEnumerator.Any()) return false;
        if (mask.HasFlag(ControlMask.FieldAttr)
            && !targets.Exists(target => GameUtility.AttributeConflict(unit.attribute, target.attribute, 1, false) > 1)) return false;
        return !mask.HasFlag(ControlMask.Attack) || targets.Count >= Math.Min(currentEvent.target, gm.GetEmUnits().Count());
    }
}
