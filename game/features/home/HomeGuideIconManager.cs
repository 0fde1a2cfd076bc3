using static HomeGuideIcon;
using Anchor = HomeGuideIcon.Anchor;

/// <summary>Shows the signpost of the tower at the side from which the tower is reached faster. The league has none, since its button shows enough.</summary>
public class HomeGuideIconManager : Component
{
    public UIGrid leftGrid, rightGrid;
    public SceneObject homeGuideIconPrefab;

    private HomeRollListAdviser rollList;
    private HomeGuideIcon tower;
    private (Anchor, bool)? last;

    public void Initialize(HomeRollListAdviser reel)
    {
        rollList = reel;
        if (tower != null) return;
        tower = homeGuideIconPrefab.Copy(leftGrid.transform).Get<HomeGuideIcon>();
        tower.Setup(IconType.Tower, this);
    }

    protected override void OnFrame()
    {
        if (rollList == null || tower == null) return;
        var anchor = ExternalData.instance.isExistOpenTower ? GetAnchor(rollList.target, IndexOf(IconType.Tower), rollList.max) : Anchor.Pool;
        bool pointsLeft = anchor == Anchor.Left || anchor == Anchor.Right && UIDisplayCheck(IndexOf(IconType.Tower));
        if (last == (anchor, pointsLeft)) return;
        last = (anchor, pointsLeft);
        tower.sceneObject.SetActive(anchor != Anchor.Pool);
        if (anchor == Anchor.Pool) return;
        var grid = anchor == Anchor.Left ? leftGrid : rightGrid;
        tower.SetAnchor(grid.transform, pointsLeft);
        grid.Reposition();
    }

    /// <summary>Returns the side on which a button of the reel is, or the pool if the button is in the middle.</summary>
    public static Anchor GetAnchor(int target, int index, int count)
    {
        if (index < 0 || index >= count || index == target) return Anchor.Pool;
        int forwards = (index - target + count) % count;
        return forwards == count - 1 ? Anchor.Left : Anchor.Right;
    }

    /// <summary>Whether the button is reached faster by turning back, and is visible on that side.</summary>
    private bool UIDisplayCheck(int index)
    {
        int forwards = (index - rollList.target + rollList.max) % rollList.max;
        return rollList.max - forwards < forwards && rollList.homeListItems[index].transform.position.x <= 0;
    }

    public void OnClickHomeGuidIcon(IconType iconType)
    {
        int index = IndexOf(iconType);
        rollList.SetCenterChild(index);
        rollList.homeListItems[index].Beckon();
    }

    private int IndexOf(IconType iconType)
    {
        var wanted = iconType switch
        {
            IconType.Arena => HomeListItem.ItemType.Arena,
            IconType.Tower => HomeListItem.ItemType.Tower,
            _ => HomeListItem.ItemType.League,
        };
        foreach (var item in rollList.homeListItems)
            if (item.GetItemType == wanted) return item.index;
        return rollList.target;
    }
}
