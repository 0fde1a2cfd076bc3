/// <summary>
/// A row or a column of abilities. When a finger moves along it, the ability below the finger shows its explanation, until the finger leaves the row.
/// </summary>
public sealed class HomeAbilityIconManager : AbilityIconManager
{
    /// <summary>The smallest touch area of an icon, in canvas units.</summary>
    private const float MINIMUM_SIZE = 88;

    private const int INDEX_OUT_OF_RANDE = -1;

    private int SelectIndex = INDEX_OUT_OF_RANDE;

    public override bool SetMember(Unit unit, uint abilityLevel)
    {
        bool isShown = base.SetMember(unit, abilityLevel);
        SetCollider(isShown);
        return isShown;
    }

    /// <summary>Adjusts the touch area to the visible abilities.</summary>
    private void SetCollider(bool enable)
    {
        var area = sceneObject.GetOrAdd<BoxCollider>();
        area.enabled = enable && AbilityCount > 0;
        if (!area.enabled) return;
        Vector3 first = m_AbilityIcons[0].transform.localPosition, last = m_AbilityIcons[AbilityCount - 1].transform.localPosition;
        (area.center, area.size) = ((first + last) * 0.5f, new(Math.Abs(last.x - first.x) + MINIMUM_SIZE, Math.Abs(last.y - first.y) + MINIMUM_SIZE));
    }

    public void OnPress(bool isPressed)
    {
        if (isPressed) OnGrab();
        else OnDrop();
    }

    private void OnGrab() => OnChangeSelectItem(Math.Clamp(FindIcon(out _), 0, AbilityCount - 1));

    public void OnDrag()
    {
        int icon = CheckInCollider();
        if (icon == SelectIndex) return;
        if (icon == INDEX_OUT_OF_RANDE) OnDrop();
        else OnChangeSelectItem(icon);
    }

    /// <summary>Returns the icon below the finger, or -1 if the finger has left the row.</summary>
    private int CheckInCollider()
    {
        int icon = FindIcon(out bool isBeside);
        return isBeside || icon < 0 || icon >= AbilityCount ? INDEX_OUT_OF_RANDE : icon;
    }

    private int FindIcon(out bool isBeside)
    {
        Vector2 finger = Touches.current is { } touch && touch.camera != null ? transform.ToLocal(touch.camera.ToWorld(touch.position)) : default;
        Vector2 first = m_AbilityIcons[0].transform.localPosition,
            step = AbilityCount > 1 ? (Vector2)m_AbilityIcons[1].transform.localPosition - first : new(MINIMUM_SIZE, 0), way = finger - first;
        float square = Vector2.Dot(step, step);
        isBeside = Math.Abs(way.x * step.y - way.y * step.x) > MathF.Sqrt(square) * MINIMUM_SIZE / 2;
        return (int)MathF.Round(Vector2.Dot(way, step) / square);
    }

    private void OnChangeSelectItem(int icon)
    {
        OnDrop();
        SelectIndex = icon;
        m_AbilityIcons[icon].button.OnPress(true);
        m_AbilityIcons[icon].OnSelect();
        Play(SE_Type.SE_SELECT);
    }

    private void OnDrop()
    {
        if (SelectIndex != INDEX_OUT_OF_RANDE) m_AbilityIcons[SelectIndex].button.OnPress(false);
        SelectIndex = INDEX_OUT_OF_RANDE;
    }

    protected override void OnDisabled() => OnDrop();
}
