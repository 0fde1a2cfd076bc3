/// <summary>A row of a list. Fingers on it pull the list.</summary>
public partial class InfiniteScrollItemBase : LanguageUtil
{
    /// <summary>The number of the record that it shows; -1 before it has one.</summary>
    [NotKept] public int listNo = -1;
    /// <summary>The list's table.</summary>
    [NotKept] public Transform mParentTrans;
    /// <summary>The list.</summary>
    [NotKept] public SceneObject manager;

    private EndlessScroller ownScroller;

    protected EndlessScroller scroller => ownScroller != null || mParentTrans == null ? ownScroller : ownScroller = mParentTrans.Get<EndlessScroller>();

    /// <summary>A pull may begin on any of its buttons, also on those that only show up later. Portraits see to it themselves.</summary>
    public void TakePulls()
    {
        foreach (var touched in GetAllBelow<BoxCollider>(alsoInactive: true))
            if (touched.sceneObject != sceneObject && touched.Get<UnitIconBase>() == null) touched.sceneObject.Add<RowPull>().row = this;
    }

    public void OnPress(bool isPressed)
    {
        if (scroller != null) scroller.OnPress(isPressed);
    }

    public void OnDrag()
    {
        if (scroller != null) scroller.OnDrag();
    }

    public void OnScroll(float steps)
    {
        if (scroller != null) scroller.OnScroll(steps);
    }
}

/// <summary>A part of a row that is touched by itself: what it hears of fingers goes on to the list.</summary>
public sealed class RowPull : Component
{
    [NotKept] public InfiniteScrollItemBase row;

    public void OnPress(bool isPressed) => row.OnPress(isPressed);
    public void OnDrag() => row.OnDrag();
    public void OnScroll(float steps) => row.OnScroll(steps);
}

public partial class InfiniteScrollItemBase
{
    public enum FriendTimeType { Months, Days, Hours, Minute }

    /// <summary>A record that knows its place.</summary>
    public class ListItemBase(int listNo, int index)
    {
        public int listNo = listNo, index = index;
    }

    public partial class SFState
    {
        /// <summary>What the working choice lets through.</summary>
        public UnitFilter getFilter()
        {
            var filter = new UnitFilter();
            filter.SetAttributes(data.filterAttrs);
            filter.SetRares(data.filterRares);
            filter.SetGlimmax(data.filterGlimmax);
            filter.SetLegend(data.filterLegend);
            filter.SetTypes(data.filterTypes);
            return filter;
        }
    }
}

[Offered]
public partial class InfiniteScrollItemBase
{
    protected static AudioManager am => AudioManager.instance;
    public bool isInitialize => manager != null && mParentTrans != null;

    /// <summary>Itself, if it is so far out of the window that it can show another record; else null.</summary>
    public InfiniteScrollItemBase UpdateTableItem()
    {
        if (scroller == null) return null;
        float y = mParentTrans.localPosition.y + transform.localPosition.y, margin = 2 * scroller.cellHeight;
        return y > margin || y <= -(scroller.windowHeight + margin) ? this : null;
    }
}
