/// <summary>A row of a list. Dragging it scrolls the list.</summary>
public partial class InfiniteScrollItemBase : LanguageUtil
{
    /// <summary>The index of its record. -1 until it has one.</summary>
    [NotKept] public int listNo = -1;
    /// <summary>The table of the list.</summary>
    [NotKept] public Transform mParentTrans;
    /// <summary>The list.</summary>
    [NotKept] public SceneObject manager;

    private EndlessScroller ownScroller;

    protected EndlessScroller scroller => ownScroller != null || mParentTrans == null ? ownScroller : ownScroller = mParentTrans.Get<EndlessScroller>();

    /// <summary>Lets the player scroll by dragging any button of the row, including hidden ones. Portraits handle this themselves.</summary>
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

/// <summary>A part of a row with its own touch area. It passes touches on to the list.</summary>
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

    /// <summary>A record with its place in the list.</summary>
    public class ListItemBase(int listNo, int index)
    {
        public int listNo = listNo, index = index;
    }

    public partial class SFState
    {
        /// <summary>Returns the filter for the current settings.</summary>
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

    /// <summary>Returns this row if it is far enough outside the window to show another record, otherwise null.</summary>
    public InfiniteScrollItemBase UpdateTableItem()
    {
        if (scroller == null) return null;
        float y = mParentTrans.localPosition.y + transform.localPosition.y, margin = 2 * scroller.cellHeight;
        return y > margin || y <= -(scroller.windowHeight + margin) ? this : null;
    }
}
