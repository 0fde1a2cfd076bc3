using static HomeGuideIcon;
using Anchor = HomeGuideIcon.Anchor;

/// <summary>Sets up the signpost of the tower where the nearer way round the reel begins. The league needs none: its button says enough.</summary>
public class HomeGuideIconManager : Component
{
    public UIGrid leftGrid, rightGrid;
    public SceneObject homeGuideIconPrefab;

    private HomeRollListAdviser reel;
    private HomeGuideIcon tower;
    private Anchor? lastAnchor;

    public void Initialize(HomeRollListAdviser reel)
    {
        this.reel = reel;
        if (tower != null) return;
        tower = homeGuideIconPrefab.Copy(leftGrid.transform).Get<HomeGuideIcon>();
        tower.Setup(IconType.Tower, this);
    }

    protected override void OnFrame()
    {
        if (reel == null || tower == null) return;
        var anchor = ExternalData.instance.isExistOpenTower ? GetAnchor(reel.target, IndexOf(IconType.Tower), reel.max) : Anchor.Pool;
        if (anchor == lastAnchor) return;
        lastAnchor = anchor;
        tower.sceneObject.SetActive(anchor != Anchor.Pool);
        if (anchor == Anchor.Pool) return;
        var grid = anchor == Anchor.Left ? leftGrid : rightGrid;
        tower.transform.parent = grid.transform;
        tower.Point(anchor == Anchor.Left);
        grid.Reposition();
    }

    /// <summary>At which side a button lies that is so many steps round the reel; none if it is in the middle.</summary>
    public static Anchor GetAnchor(int target, int index, int count)
    {
        if (index < 0 || index >= count || index == target) return Anchor.Pool;
        int forwards = (index - target + count) % count;
        return forwards == count - 1 ? Anchor.Left : Anchor.Right;
    }

    public void OnClickHomeGuidIcon(IconType iconType) => reel.SetCenterChild(IndexOf(iconType));

    private int IndexOf(IconType iconType)
    {
        var wanted = iconType switch
        {
            IconType.Arena => HomeListItem.ItemType.Arena,
            IconType.Tower => HomeListItem.ItemType.Tower,
            _ => HomeListItem.ItemType.League,
        };
        foreach (var item in reel.homeListItems)
            if (item.GetItemType == wanted) return item.index;
        return reel.target;
    }
}
