using static GameUtility;

/// <summary>The track on which everybody runs towards his next turn. It folds open while they run, and away while somebody acts.</summary>
public sealed partial class BattleSpeedViewer : Component
{
    private enum Phase { Open, OpenIdle, Close, CloseIdle }

    private const float FoldTime = 0.5f;

    public UISprite bg, bar;
    /// <summary>Where those who arrive gather.</summary>
    public Transform goalRoot;
    /// <summary>How far it rises when it is open.</summary>
    public float upper = 60;

    private readonly CLerp lerp = new(FoldTime) { easing = EaseOutQuad, start = 1 };
    private readonly List<BattleSpeedIcon> speedIconList = [];
    private Phase phase = Phase.CloseIdle;
    private int leftBorder, rightBorder;

    public bool isOpen => phase == Phase.OpenIdle;

    /// <summary>The way on the track, and how far its middle lies beside the track's.</summary>
    public int getIconWidth => bar.width - leftBorder - rightBorder;
    public float getOffset => (leftBorder - rightBorder) / 2f;

    public void Initialize()
    {
        if (bar.atlasSprite is { } sprite) (leftBorder, rightBorder) = (Math.Max(0, sprite.borderLeft), Math.Max(0, sprite.borderRight));
        Close();
    }

    public void Open() => (lerp.next, phase) = (1, Phase.Open);

    public void Close() => (lerp.next, phase) = (0, Phase.Close);

    /// <summary>A step of a frame.</summary>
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

    /// <summary>It fades away by itself.</summary>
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
