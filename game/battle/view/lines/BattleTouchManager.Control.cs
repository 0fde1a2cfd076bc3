using Gimmick;
using static GameManager;
using static GameUtility;

/// <summary>Handles the touches and drags of the player.</summary>
public partial class BattleTouchManager
{
    private static InputManager input => InputManager.getInstance;
    private static BattleTutorialManager lessons => BattleTutorialManager.instance;

    private bool isTouchArea => TouchArea.Contains(touchViewPos + halfScreen);

    /// <summary>Whether releasing now would cancel the move: the unit has hardly moved, or the finger has left the field.</summary>
    private bool isCancel =>
        searchList == null || !isTouchArea || (selectUnit.viewPosition - selectPos).lengthSquared < cTouchThreSholdPow;

    /// <summary>Where and when the finger touched the field. A short touch without movement doesn't choose a place.</summary>
    private (Vector2 point, double time) touched;
    private const double LongestTap = 0.3;

    /// <summary>Where the finger touched the unit, from its feet, so that the unit follows without a jump. Zero if the ground was touched.</summary>
    private Vector2 grip;

    private bool isTap => Time.unscaledNow - touched.time < LongestTap && (touchViewPos - touched.point).lengthSquared < cTouchThreSholdPow;

    /// <summary>Whether the unit was dragged and would have targets, but is too close to its start for a move.</summary>
    private bool isTooNear => isCancel && isTouchArea && !isTap && lessons.isCtrlMask(BattleTutorialManager.ControlMask.Attack)
        && searchList is { Count: > 0 } && (selectUnit.viewPosition - selectPos).lengthSquared > Stray * Stray;

    /// <summary>Whether the unit was dragged far enough, but an obstacle keeps it in its place.</summary>
    private bool isBlocked => isTouchArea && !isTap && lessons.isCtrlMask(BattleTutorialManager.ControlMask.Attack)
        && (selectUnit.viewPosition - selectPos).lengthSquared <= Stray * Stray && (touchViewPos - grip - selectUnit.viewPosition).lengthSquared > cTouchThreSholdPow;

    private void Update_Control()
    {
        switch (input == null ? TouchAction.None : input.Action)
        {
            case TouchAction.Touch:
                isKnown = true;
                Select(getTouchPos);
                Drag();
                break;
            case TouchAction.Hold or TouchAction.Move:
                if (!isKnown && lessons.isTutorial) FollowLate();
                Drag();
                break;
            case TouchAction.End:
                if (isKnown) Release();
                (isKnown, late) = (false, null);
                break;
            default:
                if (!isFix) LetGo();
                break;
        }
    }

    /// <summary>Cancels the touch, for example because a window covers the field. A dragged unit returns to its place.</summary>
    public void LetGo()
    {
        (isKnown, late) = (false, null);
        if (isSelectBuddy) PutBack();
        selectUnit = null;
    }

    private void PutBack()
    {
        selectUnit.mapPosition = selectUnit.viewPosition;
        selectUnit.ShadowUnitReset(true);
        gm.CheckItemPoint(null);
    }

    /// <summary>Whether the field received the start of the touch. If the guide was speaking, the touch only closes the guide's message.</summary>
    private bool isKnown;
    private Vector2? late;

    /// <summary>Lets the player drag a unit with the same touch that closed the guide's message.</summary>
    private void FollowLate()
    {
        var point = getTouchPos;
        late ??= point;
        if ((point - late.Value).lengthSquared < cTouchThreSholdPow) return;
        isKnown = true;
        Select(late.Value);
    }

    /// <summary>The finger's position relative to the centre of the canvas. y points down.</summary>
    private Vector2 getTouchPos => mirrorWorld ? new(-input.TouchPos_Center.x, input.TouchPos_Center.y) : input.TouchPos_Center;

    private Vector2 ToField(Vector2 point) => gm.SafeFollowConvertToPoint(point, flipY: true);

    private void Select(Vector2 point)
    {
        if (!lessons.isCtrlMask(BattleTutorialManager.ControlMask.FieldTouch)) return;
        if (!TouchArea.Contains(point + halfScreen)) return;
        touchViewPos = ToField(point);
        touched = (touchViewPos, Time.unscaledNow);
        chainList.Clear();
        fieldSkillList.Clear();
        selectUnit = GetTouchTarget(touchViewPos, frontUnit, allDeck);
        grip = selectUnit == null ? Vector2.zero : touchViewPos - selectUnit.viewPosition;
        if (selectUnit == null && !spector) selectUnit = frontUnit;
        if (selectUnit != null && selectUnit.buff.isBind()) selectUnit = null;
        if (selectUnit == null) return;

        if (isSelectBuddy) selectPos = selectUnit.CalcCheckTargetPosition(touchViewPos - grip);
        else
        {
            selectPos = selectUnit.viewPosition;
            selectUnit.attackType = CharacterBase.UseAttackType.Attack;
            Play(SE_Type.SE_CHAEA_TAP_AUDIO);
        }
        searchPos = selectUnit.mapPosition = selectPos;
        paramInfo = selectUnit.paramInfo;
        gm.SelectUnitDeck(selectUnit);
    }

    private void Drag()
    {
        if (!isSelectBuddy) return;
        touchViewPos = ToField(getTouchPos);
        var start = selectUnit.viewPosition;
        selectPos = selectUnit.CalcCheckTargetPosition(start + GetMoveVector(selectUnit, touchViewPos - grip - start));
        bool stays = isCancel;
        selectUnit.mapPosition = stays ? start : selectPos;
        gm.CheckItemPoint(stays ? null : selectPos);
        FirstSelectUpdate();
    }

    private void Release()
    {
        if (frontUnit != null && frontUnit.buff.isBind())
        {
            // A bound unit can't move. A touch on the field lets it act where it is.
            touchViewPos = getTouchPos;
            isFix = isTouchArea && !spector;
            return;
        }
        if (isSelectBuddy)
        {
            bool isChosen = !isCancel && !isTap && lessons.isAttackCheck(selectUnit, searchList);
            selectUnit.mapPosition = selectUnit.viewPosition;
            if (isChosen)
            {
                isFix = true;
                return;
            }
            if (isTooNear) gm.container.helpMessage.ViewMessage(BattleHelpMessage.MessageType.TooNear);
            else if (isBlocked) gm.container.helpMessage.ViewMessage(BattleHelpMessage.MessageType.Blocked);
            PutBack();
        }
        selectUnit = null;
    }

    /// <summary>Returns how far a unit gets on its way to a point, considering walls.</summary>
    private Vector2 GetMoveVector(CharacterUnit unit, Vector2 way) =>
        gm.container.map.MoveCircle(unit.viewPosition + halfScreen + cMapGridOffset, way, unit.radius - 1);

    // ---- targets ------------------------------------------------------------------------------------------------

    private void FirstSelectUpdate()
    {
        frontUnit.gRes.AllReset();
        foreach (var gimmick in gm.gimmicks) gimmick.Simulate(frontUnit, selectPos);
        paramInfo.GetSearchPointRot(targetDeck, selectPos, out searchPos, out searchRot, paramRange);
        SearchUnit(selectUnit, searchPos, searchRot, selectPos, paramInfo, targetDeck, GetTargetGimmick, ref searchList, ref searchGimmick, paramRange);
        // On ground that binds, the unit can't attack any more. Techniques still work.
        if (frontUnit.gRes is { valid: true, bind: true } ground && (paramInfo.atkType == CharacterBase.UseAttackType.Attack || ground.skillBind))
            (searchList, searchGimmick) = ([], []);
    }

    private IEnumerable<IGimmick> GetTargetGimmick => gm.gimmicks.Where(paramInfo.isTargetGimmick);

    /// <summary>The area of the attack at the chosen place. Where a field effect blocks techniques, it is that of the normal attack.</summary>
    private CircleData paramRange
    {
        get
        {
            if (paramInfo.atkType != CharacterBase.UseAttackType.Attack && !frontUnit.gRes.skillBind) return paramInfo.circle;
            return rangeMode == ItemRangeMode.Unused ? frontUnit.attackInfo.circle : itemRange;
        }
    }

    private CircleData chainRange => rangeMode == ItemRangeMode.Team ? itemRange : null;
}
