/// <summary>A row of abilities that a finger can pass along: the one below it explains itself, until the finger leaves the row.</summary>
public sealed class HomeAbilityIconManager : Component
{
    /// <summary>A thumb's room.</summary>
    private const float MINIMUM_SIZE = 88;

    public List<PopupMsgButton> icons = [];

    private int selected = -1;

    private int count => icons.TakeWhile(static icon => icon.enabled).Count();

    /// <summary>As long as the abilities that it shows now.</summary>
    public void SetCollider()
    {
        var area = sceneObject.GetOrAdd<BoxCollider>();
        area.enabled = count > 0;
        if (count == 0) return;
        float first = icons[0].transform.localPosition.x, last = icons[count - 1].transform.localPosition.x;
        (area.center, area.size) = (new((first + last) / 2, 0), new(last - first + MINIMUM_SIZE, MINIMUM_SIZE));
    }

    public void OnPress(bool isPressed) => Select(isPressed ? Math.Clamp(FindIcon(out _), 0, count - 1) : -1);

    public void OnDrag()
    {
        int icon = FindIcon(out bool isBeside);
        Select(isBeside || icon < 0 || icon >= count ? -1 : icon);
    }

    private int FindIcon(out bool isBeside)
    {
        var finger = Touches.current is { } touch && touch.camera != null ? transform.ToLocal(touch.camera.ToWorld(touch.position)) : default;
        isBeside = Math.Abs(finger.y) > MINIMUM_SIZE / 2;
        float first = icons[0].transform.localPosition.x, step = count > 1 ? icons[1].transform.localPosition.x - first : MINIMUM_SIZE;
        return (int)MathF.Round((finger.x - first) / step);
    }

    private void Select(int icon)
    {
        if (icon == selected) return;
        if (selected >= 0) icons[selected].OnPress(false);
        selected = icon;
        if (icon < 0) return;
        icons[icon].OnPress(true);
        Hop(icons[icon].sceneObject);
        AudioManager.instance.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ExternalData.instance.getSEVolume, false);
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
