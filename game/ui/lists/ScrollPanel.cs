/// <summary>A window onto a list. It comes and goes with its motion, and makes the <see cref="ScrollView"/> that fits it.</summary>
[Offered]
public sealed class ScrollPanel : Component
{
    public UIPanel panel;
    public Tween tween;
    public Transform scrollRoot, objectRoot;
    /// <summary>What is hidden keeps running.</summary>
    public bool onlyHide;

    private Vector2 center, size;
    private Vector3 panelPosition;

    protected override void OnCreated()
    {
        objectRoot.sceneObject.SetActive(true);
        (center, size, panelPosition) = (panel.clipCenter, panel.clipSize, panel.transform.localPosition);
    }

    public bool IsEnable => onlyHide ? panel.enabled : sceneObject.isActiveSelf;

    /// <summary>For whoever owns it, in each frame: nothing of it is left when its motion has ended.</summary>
    public void UpdateEnable() => SetEnable(tween);

    public void SetEnable(Tween motion)
    {
        bool isAlive = motion.isAlive;
        if (IsEnable == isAlive) return;
        if (onlyHide) (panel.enabled, panel.alpha) = (isAlive, isAlive ? 1 : 0);
        else sceneObject.SetActive(isAlive);
    }

    // ---- its view -----------------------------------------------------------------------------------------------

    public ScrollView CreateScrollView() => CreateScrollView(0, 0);

    public ScrollView CreateScrollView(int deltaViewTop, int deltaViewHeight) =>
        new(panel.transform, center.y + size.y / 2 + scrollRoot.localPosition.y + deltaViewTop, size.y + deltaViewHeight, 0, 0, 0);

    /// <param name="scrollHeight">Of everything that it shows.</param>
    public ScrollView CreateScrollView(int scrollHeight)
    {
        var view = CreateScrollView();
        view.height = scrollHeight - size.y;
        return view;
    }

    public void SetOffset(float x, float y) => panel.clipCenter = center + new Vector2(x, y);

    /// <summary>The window stays where it is while its panel moves with the list.</summary>
    public void SetClipRange(ScrollView view)
    {
        panel.clipCenter = center with { y = view.viewTop - view.viewHeight / 2 - panelPosition.y - panel.transform.localPosition.y };
        panel.clipSize = size with { y = view.viewHeight };
    }

    public void ResetClipRange() => (panel.clipCenter, panel.clipSize, panel.transform.localPosition) = (center, size, panelPosition);
}

/// <summary>Keeps a list that is pulled within its ends.</summary>
[Offered]
public sealed class ScrollList : Component
{
    private const float Below = 60;

    public UIPanel panel;
    public float size;
    /// <summary>How many rows are seen.</summary>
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
