/// <summary>A list of a few rows with different heights. All rows exist at the same time.</summary>
public abstract class InfiniteScrollExBase : InfiniteScrollBase
{
    private float below;

    /// <summary>Removes all rows, and returns to the top.</summary>
    protected void Begin()
    {
        ResetListItems(true);
        below = cellPadiding;
    }

    protected void AddRow(Component row, float height)
    {
        row.transform.localPosition = new Vector3(row.transform.localPosition.x, -below - height / 2);
        below += height + cellPadiding;
    }

    /// <summary>Called after all rows have been added.</summary>
    protected void End()
    {
        FindPanel();
        SetHeight(below, 0);
    }
}
