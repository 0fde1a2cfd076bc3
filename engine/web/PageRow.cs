namespace Engine;

/// <summary>A part of a page as a row of widgets. Its object is at the row's upper left corner, and inactive while the row isn't visible.</summary>
internal sealed class PageRow
{
    /// <summary>How far a coloured box extends beyond its content.</summary>
    private const int BoxRoom = 14;

    private const int DeepestIndent = 5;

    private readonly int width;
    private readonly PageRow above;
    private readonly PagePart below;

    public PageRow(PagePart part, PageRow above, PagePart below, Transform sheet, int width)
    {
        this.part = part;
        this.above = above;
        this.below = below;
        this.width = width;
        sceneObject = new SceneObject("row") { layer = sheet.sceneObject.layer };
        sceneObject.transform.SetParent(sheet);
        Write();
    }

    public PagePart part { get; }
    public SceneObject sceneObject { get; }

    /// <summary>The distance from the page's upper edge.</summary>
    public float top { get; private set; }

    public float height { get; private set; }
    public float bottom => top + height;

    /// <summary>Places the row below the previous one.</summary>
    public void Place()
    {
        top = above == null ? 0 : above.bottom;
        sceneObject.transform.localPosition = new Vector3(0, -top);
    }

    /// <summary>Moves a button down while it is pressed.</summary>
    public void Press(bool isDown) => sceneObject.transform.localPosition = new Vector3(0, -top - (isDown ? 4 : 0));

    /// <summary>Shows the downloaded image, or its alternative text if there is none.</summary>
    public void SetPicture(Texture picture)
    {
        foreach (var child in sceneObject.transform) LiveObject.DestroyImmediate(child.sceneObject);
        if (picture == null) part.kind = PagePartKind.Text;
        else if (part.width == 0 || part.height == 0) (part.width, part.height) = FitSize(picture);
        Write(picture);
    }

    private (int, int) FitSize(Texture picture)
    {
        float share = part.width > 0 ? (float)part.width / picture.width : part.height > 0 ? (float)part.height / picture.height : 1;
        return (Math.Max(1, (int)(picture.width * share)), Math.Max(1, (int)(picture.height * share)));
    }

    // ---- writing ------------------------------------------------------------------------------------------------

    private void Write(Texture picture = null)
    {
        bool beginsBox = part.box != null && (above == null || above.part.box != part.box);
        bool endsBox = part.box != null && (below == null || below.box != part.box);
        float gap = GapAbove(), start = gap + (beginsBox ? BoxRoom : 0);
        float inset = PageLook.Margin + (part.box == null ? 0 : BoxRoom), left = inset + Math.Min(part.indent, DeepestIndent) * PageLook.Indent;
        float written = WritePart(new Rect(left, start, width - inset - left, 0), picture);
        height = written == 0 && part.box == null ? 0 : start + written + (endsBox ? BoxRoom : 0);
        if (part.box != null) WriteBox(beginsBox ? gap : 0, beginsBox, endsBox);
        Place();
    }

    /// <summary>Adds the coloured box behind the part. It continues behind the neighbours, so only its ends have cut corners.</summary>
    private void WriteBox(float from, bool begins, bool ends)
    {
        var area = new Rect(PageLook.Margin, from, width - 2 * PageLook.Margin, height - from);
        if (!begins && !ends)
        {
            AddImage(Texture.white, area, part.box.color, -2);
            return;
        }
        var ground = AddImage(PageLook.cutSheet, area, part.box.color, -2);
        ground.uvRect = begins && ends ? new Rect(0, 0, 1, 1) : new Rect(0, begins ? 0.5f : 0, 1, 0.5f);
        ground.border = new SpriteBorder(PageLook.Cut, begins ? PageLook.Cut : 0, PageLook.Cut, ends ? PageLook.Cut : 0);
        ground.type = ImageType.Sliced;
    }

    private float GapAbove()
    {
        if (above == null) return 18;
        if (part.isContinued) return PageLook.LineGap;
        if (part.kind == PagePartKind.Row && above.part.table == part.table) return 0;
        if (part.heading > 0) return part.heading < 3 ? 38 : 30;
        if (above.part.heading > 0) return 16;
        return part.indent > 0 && above.part.indent > 0 ? 18 : 24;
    }

    /// <summary>Adds the part's widgets, starting at the upper edge of an area, and returns the height used.</summary>
    private float WritePart(Rect area, Texture picture) => part.kind switch
    {
        PagePartKind.Rule => WriteRule(area),
        PagePartKind.Row => WriteCells(area),
        PagePartKind.Button => WriteButton(area),
        PagePartKind.Picture => WritePicture(area, picture),
        _ when string.IsNullOrEmpty(part.text) => 0,
        _ when part.heading == 1 => WriteTitle(area),
        _ => WriteText(area),
    };

    private float WriteText(Rect area)
    {
        int size = PageLook.SizeOf(part);
        if (part.heading == 2)
        {
            area.x += 18;
            area.width -= 18;
        }
        var label = AddLabel(part.text, area, size, part.heading == 3 ? PageLook.Indigo : part.isNote ? PageLook.Secondary : PageLook.Ink, part.heading > 0);
        if (part.marker == "") AddImage(PageLook.diamond, new Rect(area.x - 22, area.y + size / 2f - 6, 12, 12), PageLook.Vermilion, 0);
        else if (part.marker != null)
            AddLabel(part.marker, new Rect(area.x - 60, area.y, 52, 0), size, PageLook.Vermilion, true).alignment = TextAlignment.Right;
        if (part.heading != 2) return label.height - PageLook.LineGap;
        AddImage(Texture.white, new Rect(area.x - 18, area.y, 7, label.height - PageLook.LineGap), PageLook.Vermilion, 0);
        AddImage(Texture.white, new Rect(area.x - 18, area.y + label.height, area.width + 18, 2), PageLook.Line, 0);
        return label.height + 2;
    }

    private float WriteTitle(Rect area)
    {
        var label = AddLabel(part.text, new Rect(area.x + 24, area.y + 14, area.width - 48, 0), PageLook.SizeOf(part), PageLook.Light, true);
        label.alignment = TextAlignment.Center;
        float height = Math.Max(62, label.height + 28 - PageLook.LineGap);
        AddShape(PageLook.plate, area with { height = height });
        return height;
    }

    private float WriteButton(Rect area)
    {
        var label = AddLabel(part.text, new Rect(area.x + 36, area.y + 28, area.width - 72, 0), 28, PageLook.Ink, true);
        label.alignment = TextAlignment.Center;
        float height = Math.Max(90, label.height + 62 - PageLook.LineGap);
        AddShape(PageLook.card, area with { height = height });
        return height;
    }

    private float WriteRule(Rect area)
    {
        float middle = area.x + area.width / 2;
        AddImage(Texture.white, new Rect(area.x, area.y + 6, area.width / 2 - 16, 2), PageLook.Line, 0);
        AddImage(Texture.white, new Rect(middle + 16, area.y + 6, area.width / 2 - 16, 2), PageLook.Line, 0);
        AddImage(PageLook.diamond, new Rect(middle - 7, area.y, 14, 14), PageLook.Gold, 0);
        return 14;
    }

    private float WritePicture(Rect area, Texture picture)
    {
        float share = part.width > area.width ? area.width / part.width : 1;
        float shownWidth = part.width * share, shownHeight = part.height * share;
        float rest = area.width - shownWidth;
        var place = new Rect(area.x + (part.alignment == TextAlignment.Center ? rest / 2
            : part.alignment == TextAlignment.Right ? rest : 0), area.y, shownWidth, shownHeight);
        if (picture == null) return shownHeight;
        // Images without transparency get an outline.
        if (picture.picture.pixels[3] == 255 && shownWidth > 200)
            AddImage(Texture.white, new Rect(place.x - 3, place.y - 3, place.width + 6, place.height + 6), PageLook.Ink, -1);
        AddImage(picture, place, Color.white, 0);
        return shownHeight;
    }

    private float WriteCells(Rect area)
    {
        float height = 0;
        for (int i = 0; i < part.cells.Count; i++)
        {
            var cell = part.cells[i];
            float from = part.table.StartOf(i), to = i == part.cells.Count - 1 ? 1 : part.table.StartOf(i + 1);
            var place = new Rect(area.x + area.width * from + 10, area.y + 10, Math.Max(20, area.width * (to - from) - 20), 0);
            var label = AddLabel(cell.text, place, 24, PageLook.Ink, false);
            label.alignment = cell.alignment;
            height = Math.Max(height, label.height);
        }
        height += 20 - PageLook.LineGap + 2;
        if (part.cells.TrueForAll(static cell => cell.isHeading)) AddImage(Texture.white, area with { height = height }, PageLook.Box, -1);
        AddImage(Texture.white, new Rect(area.x, area.y + height - 2, area.width, 2), PageLook.Line, 0);
        return height;
    }

    // ---- widgets ------------------------------------------------------------------------------------------------

    private UILabel AddLabel(string text, Rect area, int size, Color color, bool isBold)
    {
        var label = AddWidget<UILabel>(area, 1);
        label.overflow = LabelOverflow.ResizeHeight;
        label.fontSize = size;
        label.spacingY = PageLook.LineGap;
        label.fontStyle = isBold ? FontStyle.Bold : FontStyle.Normal;
        label.alignment = part.alignment;
        label.color = color;
        label.SetSize((int)area.width, size);
        label.text = text;
        return label;
    }

    private void AddShape(Texture texture, Rect area)
    {
        var image = AddImage(texture, area, Color.white, 0);
        image.border = PageLook.border;
        image.type = ImageType.Sliced;
    }

    private UITexture AddImage(Texture texture, Rect area, Color color, int depth)
    {
        var image = AddWidget<UITexture>(area, depth);
        image.mainTexture = texture;
        image.color = color;
        image.SetSize((int)MathF.Round(area.width), (int)MathF.Round(area.height));
        return image;
    }

    private T AddWidget<T>(Rect area, int depth) where T : UIWidget, new()
    {
        var holder = new SceneObject(typeof(T).Name) { layer = sceneObject.layer };
        holder.transform.SetParent(sceneObject.transform);
        holder.transform.localPosition = new Vector3(area.x, -area.y);
        var widget = holder.Add<T>();
        widget.pivot = Pivot.TopLeft;
        widget.depth = depth;
        return widget;
    }
}
