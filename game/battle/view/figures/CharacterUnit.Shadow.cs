using GameBattle;

/// <summary>The unit's shadow: a copy of its figure that walks ahead to where the player drags the unit, or shows where a push would end.</summary>
public partial class CharacterUnit
{
    private const float Nearing = 0.2f, Arrived = 0.5f, PaceByStep = 0.1f, SlowestPace = 0.2f;

    public bool isShadowUnit => clone_unit != null && clone_unit.isActive;
    public Vector2 shadowPosition => _shadowPosition;

    public void UpdateShadowPosition() => UpdateShadowPosition(mapPosition, false);

    public void UpdateBlowPosition(Vector2 point) => UpdateShadowPosition(point, true);

    private void UpdateShadowPosition(Vector2 point, bool isBlow)
    {
        if (controller == null || !controller.isRoot) return;
        if (!isShadowUnit) AppearAsShadow();
        var step = (point - _shadowPosition) * Nearing;
        clone_unit.SetReverse(isBlow ? isReverse : step.x > 0);
        bool isThere = step.lengthSquared <= Arrived;
        if (isThere || isBlow) clone_unit.PlayStand();
        else clone_unit.PlayMove();
        clone_unit.SetPlaySpeed(isThere ? 1 : Math.Clamp(step.length * PaceByStep, 0, 1) * (1 - SlowestPace) + SlowestPace);
        if (clone_shadow != null) clone_shadow.SetActive(true);
        if (!isThere) _shadowPosition += step;
        var (x, y) = (_shadowPosition.x, -_shadowPosition.y);
        clone_unit.transform.localPosition = new(GameUtility.mirrorWorld ? -x : x, y, gm.invHeight * y * GameUtility.cFieldYDepth);
    }

    private void AppearAsShadow()
    {
        if (clone_unit == null)
        {
            clone_unit = controller.Copy(controller.transform.parent);
            clone_unit.CopyShadow(controller);
        }
        clone_unit.CopyInit(controller);
        _shadowPosition = viewPosition;
        clone_unit.ChangeStateBit(StateColor.Shadow);
        clone_unit.SetActive(true);
        if (clone_shadow != null || shadow == null) return;
        clone_shadow = shadow.Copy(shadow.transform.parent);
        clone_shadow.CloneSet();
        clone_shadow.transform.localScale = shadow.transform.localScale;
        clone_shadow.SetRenderQueue(shadow.GetRenderQueue());
    }

    /// <param name="cancelSE">Whether to play the sound for a cancelled move.</param>
    public void ShadowUnitReset(bool cancelSE)
    {
        if (isShadowUnit)
        {
            var vanish = removeShadowEfCreate?.Invoke(controller.transform.parent);
            if (vanish != null)
            {
                vanish.transform.position = clone_unit.transform.position;
                vanish.transform.localScale = Vector3.one;
                vanish.SetPlayEndDestroy(true);
                vanish.PlayEffect();
            }
            if (cancelSE) Play(SE_Type.SE_BUDDY_CHANGE_AUDIO);
        }
        ShadowUnitReset_NoEffect();
    }

    public void ShadowUnitReset_NoEffect()
    {
        if (isShadowUnit)
        {
            clone_unit.PlayStand();
            clone_unit.SetActive(false);
        }
        if (clone_shadow != null) clone_shadow.SetActive(false);
    }
}
