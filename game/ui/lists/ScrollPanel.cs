/// <summary>The window of a list. It appears and disappears with a tween, and creates the <see cref="ScrollView"/> that fits it.</summary>
[Offered]
public sealed class ScrollPanel : Component
{
    public UIPanel panel;
    public Tween tween;
    public Transform scrollRoot, objectRoot;
    /// <summary>Whether its object stays active while it is hidden.</summary>
    public bool onlyHide;

    private Vector2 center, size;
    private Vector3 panelPosition;

    protected override void OnCreated()
    {
        objectRoot.sceneObject.SetActive(true);
        (center, size, panelPosition) = (panel.clipCenter, panel.clipSize, panel.transform.localPosition);
    }

    public bool IsEnable => onlyHide ? panel.enabled : sceneObject.isActiveSelf;

    /// <summary>Must be called by its owner in each frame, so that the window is hidden when its tween has ended.</summary>
    public void UpdateEnable() => SetEnable(tween);

    public void SetEnable(Tween motion)
    {
        bool isAlive = motion.isAlive;
        if (IsEnable == isAlive) return;
        if (onlyHide) (panel.enabled, panel.alpha) = (isAlive, isAlive ? 1 : 0);
        else sceneObject.SetActive(isAlive);
    }

    // ---- the view -----------------------------------------------------------------------------------------------

    public ScrollView CreateScrollView() => CreateScrollView(0, 0);

    public ScrollView CreateScrollView(int deltaViewTop, int deltaViewHeight) =>
        new(panel.transform, center.y + size.y / 2 + scrollRoot.localPosition.y + deltaViewTop, size.y + deltaViewHeight, 0, 0, 0);

    /// <param name="scrollHeight">The height of the whole content.</param>
    public ScrollView CreateScrollView(int scrollHeight)
    {
        var view = CreateScrollView();
        view.height = scrollHeight - size.y;
        return view;
    }

    public void SetOffset(float x, float y) => panel.clipCenter = center + new Vector2(x, y);

    /// <summary>Keeps the window in place while its panel moves with the list.</summary>
    public void SetClipRange(ScrollView view)
    {
        panel.clipCenter = center with { y = view.viewTop - view.viewHeight / 2 - panelPosition.y - panel.transform.localPosition.y };
        panel.clipSize = size with { y = view.viewHeight };
    }

    public void ResetClipRange() => (panel.clipCenter, panel.clipSize, panel.transform.localPosition) = (center, size, panelPosition);
}

/// <summary>Keeps a list within its ends while it is dragged.</summary>
[Offered]
public sealed class ScrollList : Component
{
    private const float Below = 60;

    public UIPanel panel;
    public float size;
    /// <summary>The number of visible rows.</summary>
    public int max = 6;

    private int count;
    private bool isInit;

    public void Init(int count, float size) => (this.count, this.size, isInit) = (count + 1, size, true);

    protected override void OnFrame()
    {
        if (!isInit) return;
        float limit = Math.Max(0, size * Math.Clamp(count - max, 0, max) - Below), y = transform.localPosition.y;
        if (y >= 0 && y <= limit) return;
        y = y < 0 ? 0 : limit;
        transform.localPosition = new Vector3(0, y);
        panel.clipOffset = new Vector2(0, -y);
    }
}
