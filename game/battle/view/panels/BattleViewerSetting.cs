using static SystemConfig;

/// <summary>Fits everything around the field into windows of other shapes, and shows the sides of a wide window while the player chooses.</summary>
public partial class BattleViewerSetting : Component
{
    private const float cViewSpeed = 2.5f;

    /// <summary>Widgets that get half of the window's width, all of it, or that of one side, and widgets that are taller in a tall window.</summary>
    public List<UIWidget> halfWidthUI = [], widthUI = [], sideUI = [], heightUI = [];
    /// <summary>Objects that stay at the upper and the lower edge.</summary>
    public List<Transform> upperUI = [], lowerUI = [];
    /// <summary>The second widgets get the sizes of the first ones.</summary>
    public List<UIWidget> sourceSyncSizeUI = [], destinationSyncSizeUI = [];

    private float side_alpha = 1;
    private int seenScreen;

    /// <summary>Whether the sides are visible.</summary>
    public bool sideEnable { get; set; }

    protected override void OnStart()
    {
        FitWidths();
        float offset = (VerticalResolution.seenHeight - virtualScreenHeight) / 2;
        SetOffsetY(upperUI, offset);
        SetOffsetY(lowerUI, -offset);
        AddHeight(heightUI, offset);
        SyncSize(sourceSyncSizeUI, destinationSyncSizeUI);
    }

    private void FitWidths()
    {
        seenScreen = Screen.version;
        float width = VerticalResolution.seenWidth;
        SetWidth(halfWidthUI, width / 2);
        SetWidth(widthUI, width);
        SetWidth(sideUI, (width - virtualScreenWidth) / 2);
    }

    protected override void OnFrame()
    {
        if (seenScreen != Screen.version) FitWidths();
        float wanted = sideEnable ? 1 : 0;
        if (side_alpha == wanted) return;
        side_alpha = Math.Clamp(side_alpha + (sideEnable ? cViewSpeed : -cViewSpeed) * Time.delta, 0, 1);
        foreach (var widget in sideUI.Where(static widget => widget != null)) widget.alpha = side_alpha;
    }

    public static void SetWidth(List<UIWidget> widgets, float width)
    {
        foreach (var widget in widgets.Where(static widget => widget != null)) widget.width = (int)width + 1;
    }

    public static void AddHeight(List<UIWidget> widgets, float height)
    {
        foreach (var widget in widgets.Where(static widget => widget != null)) widget.height += (int)height + 1;
    }

    public static void SetOffsetY(List<Transform> transforms, float offset)
    {
        foreach (var moved in transforms.Where(static moved => moved != null)) moved.position += new Vector3(0, offset / (virtualScreenHeight / 2), 0);
    }

    public static void SyncSize(List<UIWidget> sources, List<UIWidget> destinations)
    {
        foreach (var (source, destination) in sources.Zip(destinations)) (destination.width, destination.height) = (source.width, source.height);
    }
}
