namespace Engine;

/// <summary>Shows a web page in a window above everything else, in which the player can scroll and follow links.</summary>
internal sealed class PageSheet
{
    private const int Layer = 31, PicturesAtOnce = 6;
    private const float CameraDepth = 1000, Reach = 200, FingerReach = 18;
    private const double Slice = 0.003;

    private readonly SceneObject root = new("web page");
    private readonly Camera camera;
    private readonly UIPanel frame, sheet;
    private readonly UIScrollView scroll;
    private readonly UITexture ground, bar;
    private readonly BoxCollider touched;
    private readonly UIWidget length;
    private readonly List<PageRow> rows = [];
    private readonly List<(PageRow row, PagePicture picture)> awaited = [];
    private readonly List<Texture> textures = [];

    private Page page = new();
    private Func<string, IReadOnlyDictionary<string, string>> headersFor;
    private int nextPart;
    private Rect area;
    private (float pixels, int screen, Rect area) fitted;
    private float shownFrom = float.NaN;
    private PageRow pressed;

    public PageSheet(Transform owner)
    {
        root.transform.SetParent(owner);
        camera = AddChild("camera", root.transform).Add<Camera>();
        camera.depth = CameraDepth;
        camera.layers = 1 << Layer;
        camera.sceneObject.Add<UICamera>();

        frame = AddChild("frame", root.transform).Add<UIPanel>();
        ground = AddImage("ground", PageLook.Paper);
        bar = AddImage("bar", PageLook.Line);
        (bar.depth, bar.alpha) = (1, 0.7f);
        sheet = AddChild("sheet", frame.transform).Add<UIPanel>();
        sheet.depth = 1;
        sheet.clips = true;
        sheet.clipSoftness = new Vector2(0, 8);
        scroll = sheet.sceneObject.Add<UIScrollView>();
        length = AddChild("length", sheet.transform).Add<UIWidget>();
        length.pivot = Pivot.TopLeft;

        touched = frame.sceneObject.Add<BoxCollider>();
        frame.sceneObject.Add<UIDragScroll>().scrollView = scroll;
        var trigger = frame.sceneObject.Add<UIEventTrigger>();
        trigger.onPress.Add(Press);
        trigger.onRelease.Add(Release);
        trigger.onDragStart.Add(Release);
        trigger.onClick.Add(Click);
        root.SetActive(false);
        SetMargins(0, 0, 0, 0);
    }

    /// <summary>Called with the URL when the player follows a link.</summary>
    public Action<string> onLink;

    public bool isVisible { get => root.isActiveSelf; set => root.SetActive(value); }

    /// <summary>Sets the distances from the edges of the window, in pixels. Afterwards the sheet is resized with the window.</summary>
    public void SetMargins(int left, int top, int right, int bottom)
    {
        float pixels = UIRoot.pixelsPerUnitNow;
        var size = new Vector2(Math.Max(100, Screen.width - left - right), Math.Max(100, Screen.height - top - bottom)) / pixels;
        area = new Rect((left - right) / 2f / pixels - size.x / 2, (bottom - top) / 2f / pixels - size.y / 2, size.x, size.y);
    }

    /// <summary>Shows a page instead of the previous one. <paramref name="headers"/> returns the HTTP headers for the URL of an image.</summary>
    public void Show(Page shown, Func<string, IReadOnlyDictionary<string, string>> headers)
    {
        (page, headersFor) = (shown, headers);
        Fit();
        Restart();
        Step();
    }

    public void Clear()
    {
        page = new Page();
        Restart();
    }

    /// <summary>Adds rows that are still missing, and shows those that have become visible.</summary>
    public void Step()
    {
        if (fitted != (UIRoot.pixelsPerUnit, Screen.version, area)) Fit();
        bool hasGrown = nextPart < page.parts.Count;
        if (hasGrown) Write();
        if (awaited.Count > 0) hasGrown |= TakePictures();
        if (hasGrown) Grow();
        if (shownFrom != sheet.transform.localPosition.y) Reveal();
    }

    // ---- layout -------------------------------------------------------------------------------------------------

    private void Fit()
    {
        fitted = (UIRoot.pixelsPerUnit, Screen.version, area);
        root.transform.position = Vector3.zero;
        root.transform.localScale = Vector3.one / root.transform.parent.worldScale.x; // the view's owner may be below a scaled root
        frame.transform.localScale = Vector3.one / UIRoot.UnitsOfWorld;
        frame.transform.localPosition = area.center / UIRoot.UnitsOfWorld;
        camera.orthographicSize = Screen.height / 2f / (fitted.pixels * UIRoot.UnitsOfWorld);
        int width = (int)area.width, height = (int)area.height;
        bool isWiderOrNarrower = width != ground.width;
        ground.SetSize(width, height);
        touched.size = new Vector3(width, height);
        sheet.clipSize = new Vector2(width, height);
        if (isWiderOrNarrower && rows.Count > 0) Restart();
        shownFrom = float.NaN;
    }

    /// <summary>Activates only the rows near the window, to save time.</summary>
    private void Reveal()
    {
        shownFrom = sheet.transform.localPosition.y;
        float from = shownFrom - Reach, to = shownFrom + ground.height + Reach;
        foreach (var row in rows) row.sceneObject.SetActive(row.bottom > from && row.top < to);

        float whole = Math.Max(1, length.height), share = ground.height / whole;
        bar.enabled = share < 1;
        int size = Math.Max(40, (int)(share * (ground.height - 24)));
        bar.SetSize(5, size);
        float way = Math.Clamp(shownFrom / Math.Max(1, whole - ground.height), 0, 1) * (ground.height - 24 - size);
        bar.transform.localPosition = new Vector3(ground.width / 2f - 9, ground.height / 2f - 12 - way - size / 2f);
    }

    // ---- writing ------------------------------------------------------------------------------------------------

    private void Restart()
    {
        foreach (var row in rows) LiveObject.Destroy(row.sceneObject);
        foreach (var (_, picture) in awaited) picture.Dispose();
        foreach (var texture in textures) LiveObject.Destroy(texture);
        rows.Clear();
        awaited.Clear();
        textures.Clear();
        pressed = null;
        nextPart = 0;
        length.SetSize(ground.width, 0);
        scroll.Halt();
        sheet.transform.localPosition = Vector3.zero;
        sheet.clipOffset = Vector2.zero;
        shownFrom = float.NaN;
    }

    private void Write()
    {
        double end = Time.realNow + Slice;
        while (nextPart < page.parts.Count && Time.realNow < end)
        {
            var part = page.parts[nextPart++];
            var below = nextPart < page.parts.Count ? page.parts[nextPart] : null;
            var row = new PageRow(part, rows.Count == 0 ? null : rows[^1], below, length.transform, ground.width);
            row.sceneObject.SetActive(false);
            rows.Add(row);
            if (part.kind == PagePartKind.Picture) awaited.Add((row, new PagePicture(part.source, headersFor(part.source))));
        }
    }

    private bool TakePictures()
    {
        bool hasTaken = false;
        for (int i = Math.Min(awaited.Count, PicturesAtOnce) - 1; i >= 0; i--)
        {
            var (row, picture) = awaited[i];
            if (!picture.TryTake(out var texture)) continue;
            awaited.RemoveAt(i);
            hasTaken = true;
            float before = row.height;
            bool isAbove = row.bottom < sheet.transform.localPosition.y;
            row.SetPicture(texture);
            if (texture != null) textures.Add(texture);
            if (isAbove) scroll.MoveBy(new Vector3(0, row.height - before)); // keeps the text that the player is reading in place
        }
        return hasTaken;
    }

    private void Grow()
    {
        foreach (var row in rows) row.Place();
        length.SetSize(ground.width, rows.Count == 0 ? 0 : (int)rows[^1].bottom + PageLook.Margin);
        length.transform.localPosition = new Vector3(-ground.width / 2f, ground.height / 2f);
        scroll.InvalidateBounds();
        shownFrom = float.NaN;
    }

    // ---- touch --------------------------------------------------------------------------------------------------

    private void Press()
    {
        pressed = RowAt(TouchedPoint());
        if (pressed?.part.kind == PagePartKind.Button) pressed.Press(true);
    }

    private void Release()
    {
        if (pressed?.part.kind == PagePartKind.Button) pressed.Press(false);
    }

    private void Click()
    {
        var point = TouchedPoint();
        var row = RowAt(point);
        string link = row == null ? null : row.part.link ?? FindLink(row, point);
        if (link != null) onLink?.Invoke(link);
    }

    private string FindLink(PageRow row, Vector3 point)
    {
        foreach (var label in row.sceneObject.GetAllBelow<UILabel>())
            foreach (float way in (ReadOnlySpan<float>)[0, FingerReach, -FingerReach])
                if (int.TryParse(label.GetUrlAt(point + new Vector3(0, way / UIRoot.UnitsOfWorld)), out int number)) return page.links[number];
        return null;
    }

    private static Vector3 TouchedPoint() => Touches.current.camera.ToWorld(Touches.current.position);

    private PageRow RowAt(Vector3 world)
    {
        float below = -length.transform.ToLocal(world).y;
        return rows.Find(row => below >= row.top && below < row.bottom);
    }

    // ---- objects ------------------------------------------------------------------------------------------------

    private static SceneObject AddChild(string name, Transform parent)
    {
        var child = new SceneObject(name) { layer = Layer };
        child.transform.SetParent(parent);
        return child;
    }

    private UITexture AddImage(string name, Color color)
    {
        var image = AddChild(name, frame.transform).Add<UITexture>();
        image.mainTexture = Texture.white;
        image.color = color;
        return image;
    }
}
