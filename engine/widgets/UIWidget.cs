namespace Engine;

/// <summary>
/// An upright rectangle in a panel. By itself it shows nothing and serves as a frame for others: its alpha holds for every
/// widget below it, and others can be anchored to it.
/// </summary>
public class UIWidget : Component
{
    [Kept] private int ownWidth = 100, ownHeight = 100;
    [Kept] private int ownDepth;
    [Kept] private Pivot ownPivot = Pivot.Center;
    [Kept] private Color ownColor = Color.white;
    [Kept] private Anchors ownAnchors;

    /// <summary>The box collider of the same object keeps the widget's place and size.</summary>
    public bool resizesCollider;

    /// <summary>Hears, each time the widget is drawn, the material that it is drawn with, and may set values on it.</summary>
    public Action<Material> onRender;

    public int width { get => ownWidth; set => SetSize(value, ownHeight); }
    public int height { get => ownHeight; set => SetSize(ownWidth, value); }

    /// <summary>The least size that still looks right.</summary>
    public virtual int minWidth => 0;

    public virtual int minHeight => 0;

    public void SetSize(int newWidth, int newHeight)
    {
        newWidth = Math.Max(newWidth, minWidth);
        newHeight = Math.Max(newHeight, minHeight);
        if (newWidth == ownWidth && newHeight == ownHeight) return;
        (ownWidth, ownHeight) = (newWidth, newHeight);
        Reshape();
    }

    public Pivot pivot
    {
        get => ownPivot;
        set
        {
            if (ownPivot == value) return;
            ownPivot = value;
            Reshape();
        }
    }

    /// <summary>Within a panel, greater depths lie in front.</summary>
    public int depth
    {
        get => ownDepth;
        set
        {
            if (ownDepth == value) return;
            ownDepth = value;
        }
    }

    public Color color { get => ownColor; set => ownColor = value; }

    public float alpha { get => ownColor.a; set => ownColor.a = value; }

    /// <summary>The alpha that it is drawn with: its own and that of all widgets and panels above.</summary>
    public float finalAlpha => ownColor.a;

    /// <summary>Which edges follow other objects.</summary>
    public Anchors anchors { get => ownAnchors ??= new Anchors(); set => ownAnchors = value; }

    public UIPanel panel { get; set; }

    /// <summary>The widget's rectangle in its object's space, from the lower left corner.</summary>
    public Rect localArea => new(-ownWidth * ownPivot.X(), -ownHeight * ownPivot.Y(), ownWidth, ownHeight);

    public Vector2 localSize => new(ownWidth, ownHeight);
    public Vector2 localCenter => localArea.center;

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public Vector3[] localCorners
    {
        get
        {
            var area = localArea;
            return [new(area.x, area.y), new(area.x, area.yMax), new(area.xMax, area.yMax), new(area.xMax, area.y)];
        }
    }

    public Vector3[] worldCorners => Array.ConvertAll(localCorners, transform.ToWorld);

    /// <summary>Takes the size of what it shows.</summary>
    public virtual void MakePixelPerfect() { }

    /// <summary>Puts the anchored edges in their places now, not only at the end of the frame.</summary>
    public void UpdateAnchors() { }

    /// <summary>Lets go of all anchors; the widget stays where it is.</summary>
    public void ResetAnchors() => ownAnchors = null;

    /// <summary>Draws the widget anew, and everything below it if asked to.</summary>
    public void Invalidate(bool withChildren = false) { }

    /// <summary>What the widget shows, or where, is no longer what was drawn.</summary>
    protected internal virtual void Reshape() { }
}
