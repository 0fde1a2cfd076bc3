using static GameUtility;

/// <summary>The track on which all units run towards their next turn. It opens while they run, and closes while one of them acts.</summary>
public sealed partial class BattleSpeedViewer : Component
{
    private enum Phase { Open, OpenIdle, Close, CloseIdle }

    private const float FoldTime = 0.5f;

    public UISprite bg, bar;
    /// <summary>Where the icons gather that have reached the end of the track.</summary>
    public Transform goalRoot;
    /// <summary>How far the track rises when it opens.</summary>
    public float upper = 60;

    private readonly CLerp lerp = new(FoldTime) { easing = EaseOutQuad, start = 1 };
    private readonly List<BattleSpeedIcon> speedIconList = [];
    private Phase phase = Phase.CloseIdle;
    private int leftBorder, rightBorder;

    public bool isOpen => phase == Phase.OpenIdle;

    /// <summary>The length of the track, and the distance of its centre from the centre of the bar.</summary>
    public int getIconWidth => bar.width - leftBorder - rightBorder;
    public float getOffset => (leftBorder - rightBorder) / 2f;

    public void Initialize()
    {
        if (bar.atlasSprite is { } sprite) (leftBorder, rightBorder) = (Math.Max(0, sprite.borderLeft), Math.Max(0, sprite.borderRight));
        Close();
    }

    public void Open() => (lerp.next, phase) = (1, Phase.Open);

    public void Close() => (lerp.next, phase) = (0, Phase.Close);

    /// <summary>Called once a frame.</summary>
    public void BattleUpdate()
    {
        if (lerp.isEnd) return;
        lerp.time = 1;
        float open = lerp;
        bg.transform.localScale = new(1, open, 1);
        bg.transform.localPosition = bar.transform.localPosition = new(0, open * upper);
        foreach (var icon in speedIconList) icon.SetUpper(open);
        if (lerp.isEnd) phase = phase == Phase.Open ? Phase.OpenIdle : Phase.CloseIdle;
    }

    public void AddSpeedIcon(BattleSpeedIcon icon)
    {
        if (icon == null || speedIconList.Contains(icon)) return;
        SetTransIdentity(icon.transform, bar.transform);
        speedIconList.Add(icon);
        icon.SetGoalRoot(goalRoot);
        icon.SetUpper(lerp);
    }

    /// <summary>The icon fades out by itself.</summary>
    public void RemoveSpeedIcon(BattleSpeedIcon icon)
    {
        if (speedIconList.Remove(icon)) GameManager.instance.AddLostData(icon);
    }
}

[Offered]
public partial class BattleSpeedViewer
{
    public bool isClose => phase == Phase.CloseIdle;
    public bool isIdle => isOpen || isClose;
}
