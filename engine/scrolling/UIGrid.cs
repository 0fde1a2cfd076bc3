namespace Engine;

/// <summary>
/// Puts its children into rows and columns. Enabling it does that once, at once, and switches it off again.
/// </summary>
public class UIGrid : Component
{
    public enum Arrangement { Horizontal, Vertical }

    public Arrangement arrangement;
    public float cellWidth = 200, cellHeight = 200;

    /// <summary>How many stand in a line before the next begins; 0 for all.</summary>
    public int maxPerLine;

    /// <summary>Inactive children leave no gap.</summary>
    public bool hidesInactive = true;

    /// <summary>The point of the whole that lies at the grid's own place.</summary>
    public Pivot pivot = Pivot.TopLeft;

    /// <summary>Sorts the children by their names first.</summary>
    public bool sortsByName;

    public bool repositionNow
    {
        set
        {
            if (value) enabled = true;
        }
    }

    internal override void SwitchedOn()
    {
        Reposition();
        enabled = false;
    }

    public void Reposition()
    {
        var children = Children();
        if (children.Count == 0) return;
        int line = maxPerLine > 0 ? Math.Min(maxPerLine, children.Count) : children.Count, lines = (children.Count + line - 1) / line;
        bool isAcross = arrangement == Arrangement.Horizontal;
        int columns = isAcross ? line : lines, rows = isAcross ? lines : line;
        float left = -(columns - 1) * cellWidth * pivot.X(), top = (rows - 1) * cellHeight * (1 - pivot.Y());
        for (int i = 0; i < children.Count; i++)
        {
            int column = isAcross ? i % line : i / line, row = isAcross ? i / line : i % line;
            children[i].localPosition = new Vector3(left + column * cellWidth, top - row * cellHeight, children[i].localPosition.z);
        }
    }

    private List<Transform> Children()
    {
        var children = new List<Transform>();
        foreach (var child in transform)
            if (child.sceneObject.isActiveSelf || !hidesInactive) children.Add(child);
        return sortsByName ? children.OrderBy(child => child.name, StringComparer.Ordinal).ToList() : children;
    }
}
