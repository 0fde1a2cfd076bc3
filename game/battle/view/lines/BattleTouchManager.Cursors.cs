using Gimmick;
using static GameUtility;

/// <summary>Marks the targets of a move.</summary>
public partial class BattleTouchManager
{
    private const float BeforeBoss = -50;

    private readonly CursorList cursorEffects = new();
    private readonly UseObjectList<BattleAim> aims = new();

    /// <summary>A cursor plays its lock-on animation once and then stays, even if it moves to another target.</summary>
    private class CursorList : UseObjectList<SpriteEffectController>
    {
        private bool lockSE;

        public override void Begin()
        {
            base.Begin();
            lockSE = false;
        }

        public override SpriteEffectController Create()
        {
            var cursor = base.Create();
            return cursor != null ? cursor : new SceneObject("cursor").Add<SpriteEffectController>();
        }

        public override SpriteEffectController Get()
        {
            var cursor = base.Get();
            if (cursor.isActive && cursor.isPlay) return cursor;
            cursor.SetActive(true);
            cursor.SetStopDisable(true);
            cursor.PlayEffect("Start_Wait", "End_Wait", true, false);
            lockSE |= cursor.isPlay;
            return cursor;
        }

        public override void End()
        {
            if (lockSE) Play(SE_Type.SE_LOCKON_AUDIO);
            lockSE = false;
            for (int i = 0; i < Count; i++)
            {
                if (getList[i] is var cursor && cursor != null && (!cursor.isPlay || (i >= index && cursor.isPlayLoop))) cursor.SetActive(false);
            }
        }

        public override void DisableObject()
        {
            foreach (var cursor in getList)
            {
                if (cursor != null && cursor.isPlayLoop) cursor.SetActive(false);
            }
        }
    }

    private void CursorSet(CharacterUnit unit)
    {
        unit.SetTargetState(true);
        var point = unit == selectUnit ? unit.viewCenterPosition : unit.viewPosition + cCenterOffset;
        PlaceCursor(unit.callObject as SpriteController, point, unit.isBossParts ? BeforeBoss : DepthOf(unit.mapPosition));
        if (unit.isDefender != selectUnit.isDefender && unit.signArea is { width: > 0 } sign)
            aims.Get().Show(sign, AttributeConflict(selectUnit.attribute, unit.attribute, 1, false) ?? 1);
    }

    private void CursorSet(IGimmick gimmick)
    {
        gimmick.CurrentMark();
        var point = gimmick.mapPosition + cCenterOffset;
        PlaceCursor(gimmick.callObject as SpriteController, point, DepthOf(point));
    }

    /// <summary>Returns the depth just in front of anything at the point.</summary>
    private float DepthOf(Vector2 point) => (-1 - point.y) * gm.invHeight * cFieldYDepth;

    private void PlaceCursor(SpriteController owner, Vector2 point, float depth)
    {
        var cursor = cursorEffects.Get();
        cursor.parentLink = owner;
        cursor.transform.localPosition = new(mirrorWorld ? -point.x : point.x, -point.y, depth);
    }
}
