/// <summary>
/// A list that the player pulls up and down. Its rows lie on a table below each other, with a panel above that cuts off what is outside of
/// the window. Lists of records derive from <see cref="InfiniteScrollCommonListBase{TRecord, TRow}"/>, which keeps the rows.
/// </summary>
public abstract partial class InfiniteScrollBase : Component
{
    public EndlessScroller table;
    [Optional] public SceneObject listItemPrefab;
    public float cellWidth = 602, cellHeight = 100;
    /// <summary>The gap above each row, and below the last.</summary>
    public float cellPadiding = 8;
    /// <summary>How much further it can be pulled than to its last row.</summary>
    public float offsetHeight = 20;
    /// <summary>More room for each offer to beginners.</summary>
    public float rookieItemPadding = 40;

    /// <summary>How many records it has.</summary>
    [NotKept] public int max;
    /// <summary>The first row that was in the window when the rows were last looked at; -1 for a list that is new.</summary>
    [NotKept] public int beforeIdPos = -1;
    [NotKept] public float headPadiding, totalPadiding, totalHeight;

    private int itemMax;

    protected static ExternalData ed => ExternalData.instance;

    /// <summary>From one row to the next.</summary>
    protected float contentsHeight { get; private set; }

    /// <summary>Brings the rows to where the table is.</summary>
    protected virtual void UpdateList() { }

    protected override void OnFrame()
    {
        ShowScrollBar();
        AutoScroll();
        if (max > 0) UpdateList();
    }

    /// <summary>Gives the table its size.</summary>
    protected void SetItemSizeParameter(int count) => SetSize(count, 0);

    protected void SetItemSizeParameterProductShop(int count) => SetSize(count, headPadiding + rookieItemPadding * ed.getProductRookieCount);

    private void SetSize(int count, float more)
    {
        itemMax = count;
        contentsHeight = cellHeight + cellPadiding;
        table.cellHeight = cellHeight;
        SetHeight(more + contentsHeight * count + cellPadiding, cellHeight / 2);
    }

    /// <param name="top">Where the rows begin, above the table's own place.</param>
    protected void SetHeight(float height, float top)
    {
        totalHeight = height;
        var collider = table.Get<BoxCollider>();
        if (collider != null) (collider.size, collider.center) = (new Vector3(cellWidth, height, 1), new Vector3(0, top - height / 2));
        table.totalHeight = height + offsetHeight;
        CreateScrollBar();
        SetSliderContents();
    }

    /// <summary>The first row in the window. Pulled beyond its ends, or not yet measured, the list has none: that is -1 or 0.</summary>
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
