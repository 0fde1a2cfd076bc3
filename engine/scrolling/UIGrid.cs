namespace Engine;

/// <summary>Arranges its children in rows and columns. Enabling the component does that once, and disables it again.</summary>
public class UIGrid : Component
{
    public enum Arrangement { Horizontal, Vertical }

    public Arrangement arrangement;
    public float cellWidth = 200, cellHeight = 200;

    /// <summary>The number of children per line; 0 for a single line.</summary>
    public int maxPerLine;

    /// <summary>Whether inactive children leave no gap.</summary>
    public bool hidesInactive = true;

    /// <summary>The point of the whole grid that is placed at the object's own position.</summary>
    public Pivot pivot = Pivot.TopLeft;

    /// <summary>Whether the children are sorted by name.</summary>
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
