using Gimmick;
using static BattleRangeBlock;
using static GameManager;
using static GameUtility;

/// <summary>Shows what a move would do: the path, the area, the targets, pushed units and joined attacks. It is redrawn every frame.</summary>
public partial class BattleTouchManager
{
    private const float cPolyLineStartOffsetY = 60, cSpotWidth = 20, LineAlpha = 0.5f;

    private static readonly Color Yellow = new(1, 0.92f, 0.016f);

    /// <summary>The fade-in of the range circles, for the unit whose turn it is and for the inspected unit.</summary>
    private readonly CLerp blockT = new(0.4f) { start = 0, next = 1 }, subBlockT = new(0.3f) { start = 0, next = 1 };
    /// <summary>The attack whose range is shown while no unit is dragged.</summary>
    private CharacterUnit.AttackParamInfo selectParam;

    private UISprite pointer;

    /// <summary>Friendly units that would join the attack and have already been marked with an effect.</summary>
    private readonly List<CharacterUnit> chainList = [];
    /// <summary>Units that would be pushed, and units that would pursue them.</summary>
    private readonly List<CharacterUnit> blowUnits = [], followUnits = [];

    private void ResetView()
    {
        marker.blockTexType = TextureType.Normal;
        marker.color = Color.white;
        marker.polyStartY = cPolyLineStartOffsetY;
        marker.ClearPoint();
        blockT.lerp = subBlockT.lerp = 0;
        if (bfSpot != null) bfSpot.view = false;
    }

    /// <summary>Updates the view without handling touches.</summary>
    public void Update_View()
    {
        cursorEffects.Begin();
        aims.Begin();
        fieldLabels.Begin();
        fieldDatas.Clear();
        marker.ClearPoint();
        marker.topView = false;
        followUnits.Clear();
        blowUnits.Clear();
        UpdateFront();
        PointAtFront();
        if (isSelectBuddy && !isCancel && lessons.isCtrlMask(BattleTutorialManager.ControlMask.Attack)) ShowMove();
        else if (currentBuddy != null) ShowRanges();
        SelectUnitFieldArrow();
        fieldLabels.End();
        aims.End();
        cursorEffects.End();
    }

    /// <summary>Shows a hopping arrow over the unit whose turn it is, until the player drags the unit.</summary>
    private void PointAtFront()
    {
        const float Height = 94, SignHeight = 34, Hop = 8;
        bool isSeen = frontUnit != null && !isSelectBuddy;
        if (pointer == null && isSeen) pointer = gm.CreateTurnPointer();
        if (pointer == null) return;
        pointer.sceneObject.SetActive(isSeen);
        if (!isSeen) return;
        pointer.transform.position = frontUnit.HeadPosition;
        pointer.transform.localPosition += new Vector3(0, Height + (frontUnit.isSigned ? SignHeight : 0) + Hop * EaseCircle((float)(Time.now % 1)));
    }

    private void UpdateFront()
    {
        bool isRestricted = TryGetRestrictArea(frontUnit, out var area);
        if (isRestricted) (bfSpot.target, bfSpot.length, bfSpot.spot) = (frontUnit.ControllerTrans, area.width, cSpotWidth);
        if (bfSpot != null) bfSpot.view = isRestricted;
        if (currentBuddy == null) return;
        var attack = frontUnit == null || frontUnit.buff.isBind() ? null : frontUnit.paramInfo;
        if (attack != selectParam) blockT.lerp = 0;
        selectParam = attack;
    }

    /// <summary>Returns whether there is an area that the unit can't leave.</summary>
    private static bool TryGetRestrictArea(CharacterUnit unit, out CircleData area)
    {
        area = null;
        if (unit == null) return false;
        var restriction = unit.buff.GetBuff(BattleCompute.BuffType.RestrictArea);
        return restriction.isActive && ResourceManager.instance.circleDatas.TryGetValue((uint)restriction.getInt, out area);
    }

    // ---- a move -------------------------------------------------------------------------------------------------

    private void ShowMove()
    {
        var area = paramRange;
        if (selectUnit.isAttackMove)
        {
            marker.SetColor(GetAtkLineColor(selectUnit.attackType), LineAlpha);
            marker.AddPoint(selectUnit.viewPosition);
            marker.AddPoint(selectPos);
            marker.color = Color.white;
            marker.blockTexType = frontUnit.gRes.skillBind ? TextureType.Normal : selectParam.getTexType;
            marker.AddRangeCircle_Custom(searchPos + cCenterOffset, searchRot, paramInfo, area, 1);
            marker.blockTexType = TextureType.Sub;
        }
        selectUnit.UpdateShadowPosition();
        bool isJoined = paramInfo.compute.isChainBase();
        var chain = FindChain();
        var untouched = targetDeck.ToList();
        foreach (var target in searchList)
        {
            CursorSet(target);
            if (target == selectUnit || target.isBossParts || area.blowProbability <= 0) continue;
            if (target.ability.info.blow)
            {
                untouched.Remove(target);
                ShowPush(target, area, chain);
            }
            blowUnits.Add(target);
        }
        foreach (var unit in allDeck) ShowInChain(unit, isJoined, chain.Contains(unit));
        foreach (var unit in untouched)
        {
            if (unit == selectUnit) continue;
            unit.SetTranslucentState(false);
            unit.ShadowUnitReset_NoEffect();
        }
        foreach (var gimmick in searchGimmick) CursorSet(gimmick);
        foreach (var unit in allDeck)
        {
            if (unit.isDefender != selectUnit.isDefender && !searchList.Contains(unit)) unit.FadeSign();
        }
    }

    /// <summary>Returns the friendly units that would join the attack.</summary>
    private List<CharacterUnit> FindChain()
    {
        var chain = SearchChainUnit(myDeck, searchList.Where(target => target.isDefender != selectUnit.isDefender), chainRange);
        return [.. chain.Union(SearchChainUnit(myDeck, searchGimmick, chainRange))];
    }

    private void ShowPush(CharacterUnit target, CircleData area, List<CharacterUnit> chain)
    {
        const int Sure = 100;
        var point = target.viewPosition + GetMoveVector(target, area.PointToBlowVector(searchPos, target.mapPosition)) + halfScreen;
        point = new Vector2(Math.Clamp(point.x, TouchArea.x, TouchArea.xMax), Math.Clamp(point.y, TouchArea.y, TouchArea.yMax)) - halfScreen;
        marker.topView = false;
        marker.SetColor(Yellow, LineAlpha);
        marker.SetLastPoint(target.viewPosition);
        marker.AddPoint(point, false);
        target.UpdateBlowPosition(point);

        bool isWarded = false;
        foreach (var friend in SearchChainUnit(myDeck, point, chainRange))
        {
            if (friend == selectUnit) continue;
            if (friend.IsPursuit([target]))
            {
                followUnits.Add(friend);
                if (!chain.Contains(friend)) chain.Add(friend);
            }
            else isWarded |= !target.ability.info.follow;
        }
        if (area.blowProbability < Sure) fieldDatas.Add(new($"{BlowProbLabel}: {area.blowProbability}%", "06_Icon_blow"));
        if (isWarded) fieldDatas.Add(new(FollowInvalidLabel, "06_Icon_no_follow"));
        MountFieldLabel(target, point, target.isShadowUnit ? target.shadowPosition : point);
    }

    private void ShowInChain(CharacterUnit unit, bool isJoined, bool isInChain)
    {
        unit.SetTranslucentState(true);
        if (unit == selectUnit || !isJoined) return;
        if (!isInChain)
        {
            chainList.Remove(unit);
            unit.AnimIdle();
            return;
        }
        if (!chainList.Contains(unit))
        {
            chainList.Add(unit);
            ShowChainLink(unit.mapPosition);
        }
        unit.AnimChainIdle();
        unit.SetTranslucentState(false);
        marker.color = Color.white;
        marker.AddRangeCircle_Simple(unit.viewPosition + cCenterOffset, unit.attackInfo, chainRange, 1);
    }

    private void ShowChainLink(Vector2 point)
    {
        var link = gm.CreateChainLinkEffect();
        if (link == null) return;
        link.transform.localPosition = new(mirrorWorld ? -point.x : point.x, -point.y, -point.y * gm.invHeight * cFieldYDepth);
        link.SetPlayEndDestroy(true);
        link.PlayEffect();
    }

    // ---- no unit is dragged -------------------------------------------------------------------------------------

    private void ShowRanges()
    {
        var front = currentBuddy.front;
        foreach (var unit in allDeck)
        {
            if (unit == front) continue;
            unit.AnimIdle();
            unit.ShadowUnitReset_NoEffect();
            if (unit.isDefender == front.isDefender && HidesOpponent(unit)) unit.SetTranslucentState(true);
        }
        if (selectParam != null)
        {
            blockT.time = 1;
            marker.blockTexType = front.isPlayerControl ? selectParam.getTexType : TextureType.Enemy;
            AddCircleMarker(front, selectParam, blockT);
        }
        if (selectUnit == null)
        {
            subBlockT.lerp = 0;
            front.SetTargetState(true);
            return;
        }
        selectUnit.ShadowUnitReset(true);
        selectUnit.SetTargetState(true);
        if (isSelectBuddy) return;
        selectUnit.Inspect();
        subBlockT.time = 1;
        marker.blockTexType = selectUnit.isEnemy ? TextureType.Enemy : TextureType.Sub;
        AddCircleMarker(selectUnit, paramInfo, subBlockT);
    }

    private bool HidesOpponent(CharacterUnit unit)
    {
        const float Aside = 60, Behind = 108;
        return allDeck.Any(other => other.isDefender != unit.isDefender && !other.isBoss && Math.Abs(unit.viewPosition.x - other.viewPosition.x) < Aside
            && unit.viewPosition.y - other.viewPosition.y is > 0 and < Behind);
    }

    /// <summary>Draws a range that shrinks to its size while it fades in.</summary>
    private void AddCircleMarker(CharacterUnit unit, CharacterUnit.AttackParamInfo attack, float t)
    {
        if (!unit.isAttackMove) return;
        marker.SetColor(Color.white, t);
        marker.AddRangeCircle_Simple(unit.viewCenterPosition, attack, null, 3 - 2 * EaseOutCubic(t));
    }
}
