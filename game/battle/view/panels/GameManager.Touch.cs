using BattleCompute;
using static BattleHelpMessage;
using static BattleTutorialManager;
using static CharacterBase;

/// <summary>
/// Handles touches on the plates: a tap selects the next attack, a drag towards the partner swaps the two units,
/// and a long press opens the unit's details.
/// </summary>
public partial class GameManager
{
    private const float HoldTime = GameUtility.cHoldStartTime, FullPull = 10, PullLength = 50, Stray = 5;

    private static readonly Rect frontIconArea = new(-75, -75, 150, 150), backIconArea = new(-42, -48, 84, 96), swapArea = new(-34, -26, 68, 60);

    private CharacterUnit touchBuddyUnit;
    private Vector2 touchBuddyP;
    private float touchHoldTime;
    private bool isBuddyChange;

    private static InputManager input => InputManager.getInstance;
    private static bool isCharaDetail => ExternalData.instance.isBattleCharaDetail;

    /// <summary>The finger's position relative to the centre of the canvas. y points up.</summary>
    private static Vector2 TouchedPlatePoint => input.TouchPos_Center.FlipY();

    /// <summary>Whether the player can swap the two units of a place.</summary>
    public bool IsUseBuddyCheck => process is { selector: true } && BattleTutorialManager.instance.isCtrlMask(ControlMask.BuddyChange);

    /// <summary>Whether a dialog or a connection error covers the battle. It receives all touches then.</summary>
    public static bool isUnderWindow => CommonManager.isInstance
        && (CommonManager.instance.isOpenCommonDialogOpen || CommonManager.instance.isOpenNetworkErrorDialogOpen);

    /// <summary>Called once a frame while the player chooses.</summary>
    public void InputUpdate()
    {
        if (updatePause || isUnderWindow)
        {
            touchMng.LetGo();
            return;
        }
        if (!isCharaDetail) touchMng.TouchUpdate();
        UnderInputUpdate();
        UpdateHelp();
    }

    /// <summary>Ends the victory effect after a touch.</summary>
    public void TouchClearConnect()
    {
        container.nextTap.ViewMessage(MessageType.None);
        clearMng.GameExit();
    }

    // ---- help message -------------------------------------------------------------------------------------------

    private void UpdateHelp()
    {
        var help = container.helpMessage;
        if (process.selector && (help.isClose || help.stays)) help.ViewMessage(FindHelp(process.selectBuddy.front));
    }

    private static MessageType FindHelp(CharacterUnit unit)
    {
        if (unit.buff.isBind()) return MessageType.BindOperator;
        if (unit.attackType == UseAttackType.Attack && !unit.buff.isNormalAttack()) return MessageType.RestrictAttack;
        if (unit.buff.GetBuff(BuffType.SkillBind).isActive || unit.gRes.skillBind) return MessageType.SkillBindPoint;
        if (unit.paramInfo.compute.isExCounter()) return MessageType.ExCounter;
        if (unit.paramInfo.isForFriends) return MessageType.ForFriends;
        return unit.paramInfo.isSingle ? MessageType.SingleTarget : MessageType.None;
    }

    // ---- plates while the player chooses ------------------------------------------------------------------------

    private void UnderInputUpdate()
    {
        if (updateUnderPause || input == null) return;
        bool isNew = input.isTouch_Touch || isPlateAwaited && !isPlateTouched && (input.isTouch_Hold || input.isTouch_Move);
        isPlateTouched = input.isTouch_Touch || input.isTouch_Hold || input.isTouch_Move;
        if (isNew) (touchBuddyUnit, isSwapTouched) = (null, false); // they may be left from a touch that ended while others acted
        if (isNew && !touchMng.isSelectUnit) TouchPlate();
        else if (input.isTouch_Hold || input.isTouch_Move) HoldPlate();
        else if (input.isTouch_End)
        {
            if (isSwapTouched && IsSwapUnderFinger) SwapPartners(process.selectBuddy);
            isSwapTouched = false;
            EndTouchAction();
        }
    }

    /// <summary>Whether the touch began on the two arrows between the partners.</summary>
    private bool isSwapTouched;

    private bool IsSwapUnderFinger =>
        IsUseBuddyCheck && !isCharaDetail && process.selectBuddy is { isBack: true } buddy && buddy.frame != null
            && swapArea.Contains(TouchedPlatePoint - buddy.frame.swapPosition);

    /// <summary>Whether the screen was touched in the last frame.</summary>
    private bool isPlateTouched;

    /// <summary>Whether a lesson waits for a touch on a plate. The touch that closes the guide's message counts, too, if it is on the plate.</summary>
    private static bool isPlateAwaited =>
        BattleTutorialManager.instance.isTutorial && !BattleTutorialManager.instance.isCtrlMask(ControlMask.Attack);

    private void TouchPlate()
    {
        isBuddyChange = false;
        isSwapTouched = IsSwapUnderFinger;
        if (isSwapTouched) return;
        FindTouchedPlate(GetBackUnits(), GetFrontUnits());
        touchHoldTime = HoldTime;
        if (touchBuddyUnit != null && IsChangeable(touchBuddyUnit)) changeMng.SetDrag(touchBuddyUnit.currentBuddy, IsFrontOfTurn(touchBuddyUnit));
    }

    /// <summary>Partners are drawn over the front units, so they are checked first.</summary>
    private void FindTouchedPlate(IEnumerable<CharacterUnit> back, IEnumerable<CharacterUnit> front)
    {
        touchBuddyP = TouchedPlatePoint;
        touchBuddyUnit = IsButtonTouched ? null : Find(back, backIconArea).Concat(Find(front, frontIconArea)).FirstOrDefault();

        IEnumerable<CharacterUnit> Find(IEnumerable<CharacterUnit> units, Rect area) =>
            units.Where(unit => area.Contains(touchBuddyP - unit.platePosition));
    }

    /// <summary>The buttons of a window can cover the plates.</summary>
    private static bool IsButtonTouched => Touches.all is [var touch, ..] && touch.pressed != null && touch.pressed.Get<UIButton>() != null;

    private bool IsFrontOfTurn(CharacterUnit unit) => process.selectBuddy is { } buddy && buddy.front == unit;

    /// <summary>Whether the unit belongs to the place that has the turn, and the player can swap its two units.</summary>
    private bool IsChangeable(CharacterUnit unit) =>
        IsUseBuddyCheck && process.selectBuddy is { isBack: true } buddy && (buddy.front == unit || buddy.back == unit);

    private void HoldPlate()
    {
        if (touchBuddyUnit == null) return;
        if (!isCharaDetail && IsChangeable(touchBuddyUnit))
        {
            bool isFront = IsFrontOfTurn(touchBuddyUnit);
            float up = (TouchedPlatePoint - touchBuddyP).y, way = Math.Clamp(isFront ? -up : up, 0, FullPull);
            if (way >= FullPull)
            {
                isBuddyChange = true;
                EndTouchAction();
                return;
            }
            changeMng.Drag(touchBuddyUnit.currentBuddy, isFront, way / PullLength);
        }
        if (BattleTutorialManager.instance.isTutorial || isOpenAutoPlayPlate) return;
        touchHoldTime -= Time.unscaledDelta;
        if (touchHoldTime < 0 || isCharaDetail) touchBuddyUnit.OpenDetail(bpMng);
    }

    /// <summary>Called when the finger leaves the plate, or when the time is over.</summary>
    public void EndTouchAction()
    {
        var touched = touchBuddyUnit;
        touchBuddyUnit = null;
        if (touched == null) return;
        if (IsChangeable(touched)) changeMng.ResetDrag(touched.currentBuddy, IsFrontOfTurn(touched));
        if (isCharaDetail) return;
        if (isBuddyChange) SwapPartners(process.selectBuddy);
        else if (process.selector && IsFrontOfTurn(touched)) ChangeAttack(touched);
    }

    private void SwapPartners(BuddyUnit buddy)
    {
        if (buddy.isChangeBind) container.helpMessage.ViewMessage(MessageType.ChangeBind);
        if (changeMng.SetChangeBuddy(buddy)) Play(SE_Type.SE_BUDDY_CHANGE_AUDIO);
    }

    private void ChangeAttack(CharacterUnit unit)
    {
        var help = container.helpMessage;
        if (unit.buff.GetBuff(BuffType.Bind).isActive) unit.attackType = UseAttackType.Attack;
        else if (unit.buff.GetBuff(BuffType.SkillBind).isActive)
        {
            unit.attackType = UseAttackType.Attack;
            if (help.messageType != MessageType.SkillBindPoint) help.ViewMessage(MessageType.SkillBind);
        }
        else if (BattleTutorialManager.instance.isCtrlMask(ControlMask.SkillChange))
        {
            bool hadSkill = unit.attackType == UseAttackType.Skill, hasChanged = unit.UseAtkChange();
            if (unit.attackType == UseAttackType.Attack)
            {
                if (!hasChanged) help.ViewMessage(MessageType.SkillLack);
                else if (hadSkill && unit.secretLack > 0) help.ViewSecretLack(unit.secretLack);
            }
            BattleTutorialManager.instance.CheckPointPass(CheckPoint.ChangeSkill);
        }
        SelectStandMotion(unit);
    }

    /// <summary>Plays the idle motion for the selected attack.</summary>
    public void SelectStandMotion(CharacterUnit unit)
    {
        if (unit.attackType == UseAttackType.Attack)
        {
            unit.AnimChainIdle();
            return;
        }
        Play(SE_Type.SE_SKILL_MODE_ON_AUDIO + (unit.attackType - UseAttackType.Skill));
        unit.AnimEx_Idle();
    }

    // ---- plates while others act --------------------------------------------------------------------------------

    /// <summary>While the player isn't choosing, the plates only open details.</summary>
    public void OtherInputUpdate()
    {
        if (updatePause || isUnderWindow || updateUnderPause || input == null) return;
        if (input.isTouch_Touch && !touchMng.isSelectUnit)
        {
            FindTouchedPlate(BuddyUnit.GetBackUnits(process.view), BuddyUnit.GetFrontUnits(process.view));
            touchHoldTime = isCharaDetail ? 0 : HoldTime;
        }
        else if ((input.isTouch_Hold || input.isTouch_Move) && touchBuddyUnit != null) HoldAnyPlate(input.Move);
    }

    private void HoldAnyPlate(Vector2 moved)
    {
        if (moved.lengthSquared > Stray * Stray) touchBuddyUnit = null;
        else if (!BattleTutorialManager.instance.isTutorial && !blind && !isOpenAutoPlayPlate)
        {
            touchHoldTime -= Time.unscaledDelta;
            if (touchHoldTime >= 0) return;
            touchBuddyUnit.OpenDetail(bpMng);
            touchBuddyUnit = null;
        }
    }

    public BattleFieldSpot CreateFieldSpot()
    {
        if (container.panelHudUnderRoot == null) return null;
        var spot = new SceneObject("fieldSpot") { layer = viewLayer }.Add<BattleFieldSpot>();
        spot.transform.SetParent(container.panelHudUnderRoot);
        spot.transform.localPosition = new(0, 0, -100);
        spot.transform.localScale = Vector3.one;
        spot.renderQueue = renderQueue_centerPanel + 2;
        return spot;
    }
}
