/// <summary>Covers its parent except for a hole, which is the widget below it. Touches only pass through the hole.</summary>
public sealed class ParticleMask : UITexture
{
    [Optional("the first widget below")] public UIWidget _mask;

    private readonly BoxCollider[] colliders = new BoxCollider[4];
    private Vector3 lastPosition;
    private Vector2 lastSize;

    public UIWidget mask => _mask != null ? _mask : _mask = sceneObject.GetAllBelow<UIWidget>().FirstOrDefault(widget => widget != this);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (mainTexture == null) mainTexture = Texture.white;
        for (int i = 0; i < colliders.Length; i++) colliders[i] = sceneObject.Add<BoxCollider>();
        (transform.localPosition, transform.localScale) = (Vector3.zero, Vector3.one);
        var edges = anchors;
        foreach (var edge in (Anchor[])[edges.left, edges.bottom, edges.right, edges.top]) edge.target = transform.parent;
    }

    protected override void OnFrame()
    {
        if (mask == null || mask.transform.localPosition == lastPosition && mask.localSize == lastSize) return;
        (lastPosition, lastSize) = (mask.transform.localPosition, mask.localSize);
        Invalidate();
    }

    /// <summary>Two bands to the left and right of the hole have the full height. Between them, there is one above the hole and one below.</summary>
    protected override void Fill(Quads target)
    {
        var area = localArea;
        var hole = mask == null ? new Rect(area.x, area.y, 0, 0) : mask.localArea;
        var place = mask == null ? Vector3.zero : mask.transform.localPosition;
        float left = Math.Clamp(place.x + hole.x, area.x, area.xMax), right = Math.Clamp(place.x + hole.xMax, area.x, area.xMax);
        float bottom = Math.Clamp(place.y + hole.y, area.y, area.yMax), top = Math.Clamp(place.y + hole.yMax, area.y, area.yMax);
        Cover(0, new Rect(area.x, area.y, left - area.x, area.height));
        Cover(1, new Rect(left, top, right - left, area.yMax - top));
        Cover(2, new Rect(right, area.y, area.xMax - right, area.height));
        Cover(3, new Rect(left, area.y, right - left, bottom - area.y));

        void Cover(int band, Rect part)
        {
            (colliders[band].center, colliders[band].size) = (part.center, part.size);
            target.Add(part, new Rect((part.x - area.x) / area.width, (part.y - area.y) / area.height, part.width / area.width,
                part.height / area.height), color.WithAlpha(1));
        }
    }
}
