/// <summary>
/// A row or a column of abilities. When a finger moves along it, the ability below the finger shows its explanation, until the finger leaves the row.
/// </summary>
public sealed class HomeAbilityIconManager : Component
{
    /// <summary>The smallest touch area of an icon, in canvas units.</summary>
    private const float MINIMUM_SIZE = 88;

    public List<PopupMsgButton> icons = [];

    private int selected = -1;

    private int count => icons.TakeWhile(static icon => icon.enabled).Count();

    /// <summary>Adjusts the touch area to the visible abilities.</summary>
    public void SetCollider()
    {
        var area = sceneObject.GetOrAdd<BoxCollider>();
        area.enabled = count > 0;
        if (count == 0) return;
        Vector3 first = icons[0].transform.localPosition, last = icons[count - 1].transform.localPosition;
        (area.center, area.size) = ((first + last) * 0.5f, new(Math.Abs(last.x - first.x) + MINIMUM_SIZE, Math.Abs(last.y - first.y) + MINIMUM_SIZE));
    }

    public void OnPress(bool isPressed) => Select(isPressed ? Math.Clamp(FindIcon(out _), 0, count - 1) : -1);

    public void OnDrag()
    {
        int icon = FindIcon(out bool isBeside);
        Select(isBeside || icon < 0 || icon >= count ? -1 : icon);
    }

    private int FindIcon(out bool isBeside)
    {
        Vector2 finger = Touches.current is { } touch && touch.camera != null ? transform.ToLocal(touch.camera.ToWorld(touch.position)) : default;
        Vector2 first = icons[0].transform.localPosition,
            step = count > 1 ? (Vector2)icons[1].transform.localPosition - first : new(MINIMUM_SIZE, 0), way = finger - first;
        float square = Vector2.Dot(step, step);
        isBeside = Math.Abs(way.x * step.y - way.y * step.x) > MathF.Sqrt(square) * MINIMUM_SIZE / 2;
        return (int)MathF.Round(Vector2.Dot(way, step) / square);
    }

    private void Select(int icon)
    {
        if (icon == selected) return;
        if (selected >= 0) icons[selected].OnPress(false);
        selected = icon;
        if (icon < 0) return;
        icons[icon].OnPress(true);
        Hop(icons[icon].sceneObject);
        Play(SE_Type.SE_SELECT);
    }

    private static void Hop(SceneObject icon)
    {
        var hop = icon.Get<TweenPosition>();
        if (hop == null)
        {
            hop = icon.Add<TweenPosition>();
            hop.to = icon.transform.localPosition;
            (hop.from, hop.duration) = (hop.to + new Vector3(0, 10), 0.15f);
        }
        hop.ResetToBeginning();
        hop.PlayForward();
    }

    protected override void OnDisabled() => Select(-1);
}
