using static GameManager;
using static GameUtility;

/// <summary>What the finger does.</summary>
public partial class BattleTouchManager
{
    private static InputManager input => InputManager.getInstance;
    private static BattleTutorialManager lessons => BattleTutorialManager.instance;

    private bool isTouchArea => touchArea.Contains(touchViewPos + halfScreen);

    /// <summary>Let go now, it would stay: it has hardly moved, or the finger has left the field.</summary>
    private bool isCancel =>
        searchList == null || !isTouchArea || (selectUnit.viewPosition - selectPos).lengthSquared < cTouchThreSholdPow;

    /// <summary>Where the finger came down, and when. Whoever lifts it at once and there has only touched the field, not chosen a place.</summary>
    private (Vector2 point, double time) touched;
    private const double LongestTap = 0.3;

    /// <summary>Where it holds him, from his feet: he follows the finger without a jump, however he was taken. A touch on the ground calls his feet there.</summary>
    private Vector2 grip;

    private bool isTap => Time.unscaledNow - touched.time < LongestTap && (touchViewPos - touched.point).lengthSquared < cTouchThreSholdPow;

    /// <summary>It was pulled, and would hit somebody from there, but that is too little for a move.</summary>
    private bool isTooNear => isCancel && isTouchArea && !isTap && lessons.isCtrlMask(BattleTutorialManager.ControlMask.Attack)
        && searchList is { Count: > 0 } && (selectUnit.viewPosition - selectPos).lengthSquared > Stray * Stray;

    /// <summary>It was called far enough, but something solid keeps it where it stands.</summary>
    private bool isBlocked => isTouchArea && !isTap && lessons.isCtrlMask(BattleTutorialManager.ControlMask.Attack)
        && (selectUnit.viewPosition - selectPos).lengthSquared <= Stray * Stray && (touchViewPos - grip - selectUnit.viewPosition).lengthSquared > cTouchThreSholdPow;

    private void Update_Control()
    {
        switch (input == null ? TouchAction.None : input.Action)
        {
            case TouchAction.Touch:
                isKnown = true;
                Select(TouchedPoint());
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

    /// <summary>Something has come between the finger and the field: whoever was held is back where he stood, and the touch counts no more.</summary>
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

    /// <summary>Its touch was heard here. One that comes down while the guide still speaks closes his sentence.</summary>
    private bool isKnown;
    private Vector2? late;

    /// <summary>Whoever has closed a sentence and pulls on moves his scout as well.</summary>
    private void FollowLate()
    {
        var point = TouchedPoint();
        late ??= point;
        if ((point - late.Value).lengthSquared < cTouchThreSholdPow) return;
        isKnown = true;
        Select(late.Value);
    }

    /// <summary>The finger from the middle of the canvas, with y downwards.</summary>
    private Vector2 TouchedPoint()
    {
        var touched = input.TouchPos_Center;
        return mirrorWorld ? new(-touched.x, touched.y) : touched;
    }

    private Vector2 ToField(Vector2 point) => gm.SafeFollowConvertToPoint(point, flipY: true);

    private void Select(Vector2 point)
    {
        if (!lessons.isCtrlMask(BattleTutorialManager.ControlMask.FieldTouch)) return;
        if (!touchArea.Contains(point + halfScreen)) return;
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
        touchViewPos = ToField(TouchedPoint());
        var start = selectUnit.viewPosition;
        selectPos = selectUnit.CalcCheckTargetPosition(start + GetMoveVector(selectUnit, touchViewPos - grip - start));
        bool stays = isCancel;
        selectUnit.mapPosition = stays ? start : selectPos;
        gm.CheckItemPoint(stays ? null : selectPos);
        Search();
    }

    private void Release()
    {
        if (frontUnit != null && frontUnit.buff.isBind())
        {
            // It can't go anywhere: a touch on the field lets it act where it stands.
            touchViewPos = TouchedPoint();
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

    /// <summary>How far a unit gets towards a point, past walls.</summary>
    private Vector2 GetMoveVector(CharacterUnit unit, Vector2 way) =>
        gm.container.map.MoveCircle(unit.viewPosition + halfScreen + cMapGridOffset, way, unit.radius - 1);

    // ---- whom it would hit --------------------------------------------------------------------------------------

    private void Search()
    {
        frontUnit.gRes.AllReset();
        foreach (var gimmick in gm.gimmicks) gimmick.Simulate(frontUnit, selectPos);
        paramInfo.GetSearchPointRot(targetDeck, selectPos, out searchPos, out searchRot, paramRange);
        SearchUnit(
            selectUnit, searchPos, searchRot, selectPos, paramInfo, targetDeck, gm.gimmicks.Where(paramInfo.isTargetGimmick), ref searchList,
            ref searchGimmick);
    }

    /// <summary>The area of what would be used there: ground that seals techniques leaves the normal attack.</summary>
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
