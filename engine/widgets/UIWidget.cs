namespace Engine;

/// <summary>
/// An upright rectangle in a panel. This base class shows nothing, but serves as a frame: its alpha applies to all widgets below, and other objects can be
/// anchored to it.
/// </summary>
public partial class UIWidget : Component, IAnchored
{
    private static int lastSerial;

    [Kept] private int ownWidth = 100, ownHeight = 100;
    [Kept] private int ownDepth;
    [Kept] private Pivot ownPivot = Pivot.Center;
    [Kept] private Color ownColor = Color.white;
    [Kept] private Anchors ownAnchors;

    /// <summary>With equal depths, the widget that was created first is behind.</summary>
    internal readonly int serial = ++lastSerial;

    /// <summary>Whether the object's box collider gets the widget's position and size.</summary>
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

    /// <summary>The smallest size at which the widget looks right.</summary>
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

    /// <summary>Called when the size or the pivot has changed.</summary>
    internal virtual void Resized() => Reshape();

    /// <summary>Updates the size if it depends on the content.</summary>
    internal virtual void Settle() { }

    /// <summary>The size without an update by <see cref="Settle"/>.</summary>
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

    /// <summary>Within a panel, widgets with a greater depth are in front.</summary>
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

    /// <summary>The widget's rectangle in its object's space, starting at the lower left corner.</summary>
    public Rect localArea
    {
        get
        {
            Settle();
            return new Rect(-ownWidth * ownPivot.X(), -ownHeight * ownPivot.Y(), ownWidth, ownHeight);
        }
    }

    public Vector2 localSize => localArea.size;

    /// <summary>In the order lower left, upper left, upper right, lower right.</summary>
    public Vector3[] localCorners
    {
        get
        {
            var area = localArea;
            return [new(area.x, area.y), new(area.x, area.yMax), new(area.xMax, area.yMax), new(area.xMax, area.y)];
        }
    }

    public Vector3[] worldCorners => Array.ConvertAll(localCorners, transform.ToWorld);

    /// <summary>Sets the size to that of the content.</summary>
    public virtual void MakePixelPerfect() { }

    // ---- anchors ------------------------------------------------------------------------------------------------

    /// <summary>Determines which edges follow other objects.</summary>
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

    /// <summary>Moves the anchored edges at once instead of at the end of the frame.</summary>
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
