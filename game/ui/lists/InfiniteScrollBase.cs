/// <summary>
/// A list that the player scrolls up and down. Its rows are on a table, and a panel above it clips what is outside the window. Lists of records derive from
/// <see cref="InfiniteScrollCommonListBase{TRecord, TRow}"/>, which creates the rows.
/// </summary>
public abstract partial class InfiniteScrollBase : Component
{
    public EndlessScroller table;
    [Optional] public SceneObject listItemPrefab;
    public float cellWidth = 602, cellHeight = 100;
    /// <summary>The gap above each row, and below the last one.</summary>
    public float cellPadiding = 8;
    /// <summary>How far the list can be scrolled beyond its last row.</summary>
    public float offsetHeight = 20;
    /// <summary>Additional space for each offer for beginners.</summary>
    public float rookieItemPadding = 40;

    /// <summary>The number of records.</summary>
    [NotKept] public int max;
    /// <summary>The index of the first row in the window at the last update. -1 for a new list.</summary>
    [NotKept] public int beforeIdPos = -1;
    [NotKept] public float headPadiding, totalPadiding, totalHeight;

    private int itemMax;

    protected static ExternalData ed => ExternalData.instance;

    /// <summary>The distance from one row to the next.</summary>
    protected float contentsHeight { get; private set; }

    /// <summary>Updates the rows for the table's position.</summary>
    protected virtual void UpdateList() { }

    protected override void OnFrame()
    {
        ShowScrollBar();
        AutoScroll();
        if (max > 0) UpdateList();
    }

    /// <summary>Sets the size of the table.</summary>
    protected void SetItemSizeParameter(int count) => SetSize(count, 0);

    protected void SetItemSizeParameterProductShop(int count) => SetSize(count, headPadiding + rookieItemPadding * ed.getProductRookieCount);

    private void SetSize(int count, float more)
    {
        itemMax = count;
        contentsHeight = cellHeight + cellPadiding;
        table.cellHeight = cellHeight;
        SetHeight(more + contentsHeight * count + cellPadiding, cellHeight / 2);
    }

    /// <param name="top">The upper edge of the rows, above the table's own position.</param>
    protected void SetHeight(float height, float top)
    {
        totalHeight = height;
        var collider = table.Get<BoxCollider>();
        if (collider != null) (collider.size, collider.center) = (new Vector3(cellWidth, height, 1), new Vector3(0, top - height / 2));
        table.totalHeight = height + offsetHeight;
        CreateScrollBar();
        SetSliderContents();
    }

    /// <summary>Returns the index of the first row in the window. If the list is beyond its ends or not yet measured, returns -1 or 0.</summary>
    [Offered]
    protected int GetIdPos(bool isOneMinus)
    {
        int row = contentsHeight > 0 ? (int)MathF.Floor(table.y / contentsHeight) : -1;
        return row >= 0 && row < max ? row : isOneMinus ? -1 : 0;
    }

    /// <summary>Removes all rows.</summary>
    protected void ResetListItems(bool isPositionReset)
    {
        (headPadiding, totalPadiding, beforeIdPos) = (0, 0, -1);
        if (table != null)
        {
            while (table.transform.childCount > 0) DestroyImmediate(table.transform.GetChild(0).sceneObject);
            if (isPositionReset) ResetScrollPosition();
        }
        if (isPositionReset) ResetSlideInPosition();
    }

    public void ResetScrollPosition()
    {
        if (table != null) (table.transform.localPosition, table.mDeltaScrollY) = (Vector3.zero, 0);
    }

    [Offered]
    public static List<KeyValuePair<int, bool>> SortByMissionList(Dictionary<int, bool> missions, int sortType) =>
        (sortType == 0 ? missions.OrderBy(static mission => mission.Key) : missions.OrderByDescending(static mission => mission.Key)).ToList();
}
