/// <summary>A list of a few rows with heights of their own. All of them are there at once.</summary>
public abstract class InfiniteScrollExBase : InfiniteScrollBase
{
    private float below;

    /// <summary>Removes all rows, and goes back to the top.</summary>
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

    /// <summary>All rows are there.</summary>
    protected void End()
    {
        FindPanel();
        SetHeight(below, 0);
    }
}
