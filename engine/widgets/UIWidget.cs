namespace Engine;

/// <summary>
/// An upright rectangle in a panel. By itself it shows nothing and serves as a frame for others: its alpha holds for every
/// widget below it, and others can be anchored to it.
/// </summary>
public partial class UIWidget : Component, IAnchored
{
    private static int lastSerial;

    [Kept] private int ownWidth = 100, ownHeight = 100;
    [Kept] private int ownDepth;
    [Kept] private Pivot ownPivot = Pivot.Center;
    [Kept] private Color ownColor = Color.white;
    [Kept] private Anchors ownAnchors;

    /// <summary>Among equals in depth, the older one lies behind.</summary>
    internal readonly int serial = ++lastSerial;

    /// <summary>The box collider of the same object keeps the widget's place and size.</summary>
    public bool resizesCollider;

    public int width
    {
        get
        {
            Settle();
            return ownWidth;
        }
        set => SetSize(value, ownHeight);
    }

    public int height
    {
        get
        {
            Settle();
            return ownHeight;
        }
        set => SetSize(ownWidth, value);
    }

    /// <summary>The least size that still looks right.</summary>
    public virtual int minWidth => 0;

    public virtual int minHeight => 0;

    public void SetSize(int newWidth, int newHeight)
    {
        newWidth = Math.Max(newWidth, minWidth);
        newHeight = Math.Max(newHeight, minHeight);
        if (newWidth == ownWidth && newHeight == ownHeight) return;
        (ownWidth, ownHeight) = (newWidth, newHeight);
        Resized();
    }

    /// <summary>The widget's size or pivot has been set.</summary>
    internal virtual void Resized() => Reshape();

    /// <summary>Brings the size up to date where it depends on what the widget shows.</summary>
    internal virtual void Settle() { }

    /// <summary>The size as it is, without asking what the widget shows.</summary>
    internal (int width, int height) rawSize { get => (ownWidth, ownHeight); set => (ownWidth, ownHeight) = value; }

    public Pivot pivot
    {
        get => ownPivot;
        set
        {
            if (ownPivot == value) return;
            ownPivot = value;
            Resized();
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
            if (home is not null) home.isOrderStale = true;
        }
    }

    public Color color
    {
        get => ownColor;
        set
        {
            bool isRepainted = ownColor.r != value.r || ownColor.g != value.g || ownColor.b != value.b;
            ownColor = value;
            if (isRepainted) Reshape();
        }
    }

    public float alpha { get => ownColor.a; set => ownColor.a = value; }

    /// <summary>The widget's rectangle in its object's space, from the lower left corner.</summary>
    public Rect localArea
    {
        get
        {
            Settle();
            return new Rect(-ownWidth * ownPivot.X(), -ownHeight * ownPivot.Y(), ownWidth, ownHeight);
        }
    }

    public Vector2 localSize => localArea.size;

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

    // ---- anchors ------------------------------------------------------------------------------------------------

    /// <summary>Which edges follow other objects.</summary>
    public Anchors anchors
    {
        get
        {
            if (ownAnchors is null) anchors = new Anchors();
            return ownAnchors;
        }
        set
        {
            ownAnchors = value;
            if (isOn) Anchors.Watch(this);
        }
    }

    /// <summary>Puts the anchored edges in their places now, not only at the end of the frame.</summary>
    public void UpdateAnchors() => Anchors.UpdateNow(this);

    Anchors IAnchored.anchors => ownAnchors;

    void IAnchored.FollowAnchors()
    {
        var at = transform.localPosition;
        var area = localArea;
        area.x += at.x;
        area.y += at.y;
        if (!ownAnchors.Fit(transform.parent, ref area)) return;
        SetSize((int)MathF.Round(area.width), (int)MathF.Round(area.height));
        transform.localPosition = new Vector3(area.x + area.width * ownPivot.X(), area.y + area.height * ownPivot.Y(), at.z);
    }
}
