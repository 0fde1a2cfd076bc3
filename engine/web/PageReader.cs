namespace Engine;

/// <summary>
/// Reads the text, images and simple tables of a web page. Of all other elements it keeps only the text, and it ignores scripts. It accepts any input and never
/// throws.
/// </summary>
internal sealed class PageReader
{
    private const int DeepestElement = 100, MostParts = 4000, MostPictures = 60, MostCells = 12, LongestText = 1500, PieceLength = 500;

    private static readonly HashSet<string> Skipped =
        ["script", "style", "title", "template", "svg", "math", "iframe", "object", "select", "textarea", "audio", "video", "canvas"];

    private static readonly HashSet<string> Blocks =
    [
        "address", "article", "aside", "blockquote", "body", "caption", "center", "dd", "details", "div", "dl", "dt", "fieldset",
        "figcaption", "figure", "footer", "form",
        "h1", "h2", "h3", "h4", "h5", "h6", "header", "html", "li", "main", "nav", "ol", "p", "pre", "section", "summary", "table", "tbody",
        "td", "tfoot", "th", "thead", "tr", "ul",
    ];

    /// <summary>
    /// Elements that end implicitly when another begins: the "ended" ones end where "begins" starts, unless an element of "within" was opened in between.
    /// </summary>
    private static readonly (string begins, string[] ended, string[] within)[] Unclosed =
    [
        ("li", ["li"], ["ul", "ol"]), ("dt", ["dt", "dd"], ["dl"]), ("dd", ["dt", "dd"], ["dl"]),
        ("tr", ["tr"], ["table"]), ("td", ["td", "th"], ["tr", "table"]), ("th", ["td", "th"], ["tr", "table"]),
    ];

    private readonly Page page = new();
    private readonly Uri address;
    private readonly HtmlScanner scanner;
    private readonly PageText text = new();
    private readonly List<(string tag, PageStyle outer)> open = [];
    private PageStyle style;
    private string marker;
    private bool isContinued;
    private PageTable table;
    private List<PageCell> cells;
    private bool isInCell;
    private int pictureCount;

    private PageReader(string html, string address)
    {
        scanner = new HtmlScanner(html);
        _ = Uri.TryCreate(address, UriKind.Absolute, out this.address);
    }

    /// <summary>Reads a page. Relative URLs are resolved from its address.</summary>
    public static Page Read(string html, string address)
    {
        var reader = new PageReader(html, address);
        while (reader.page.parts.Count < MostParts && reader.scanner.Next()) reader.Take();
        reader.EndRow();
        return reader.page;
    }

    /// <summary>Returns the absolute URL for one in a page, or null if it isn't an HTTP address.</summary>
    public static string Resolve(Uri from, string address)
    {
        address = address.Trim();
        if (address == "" || address.StartsWith('#')) return null;
        bool isWhole = from == null ? Uri.TryCreate(address, UriKind.Absolute, out var whole) : Uri.TryCreate(from, address, out whole);
        return isWhole && (whole.Scheme == Uri.UriSchemeHttp || whole.Scheme == Uri.UriSchemeHttps) ? whole.AbsoluteUri : null;
    }

    private void Take()
    {
        if (scanner.text != null) AddText(scanner.text);
        else if (scanner.isEnd) Close(scanner.tag);
        else if (Skipped.Contains(scanner.tag)) scanner.SkipContent();
        else Open(scanner.tag);
    }

    // ---- elements -----------------------------------------------------------------------------------------------

    private void Open(string tag)
    {
        switch (tag)
        {
            case "br": text.BreakLine(); return;
            case "hr": AddRule(); return;
            case "img": AddPicture(); return;
            case "meta" or "link" or "input" or "base" or "source" or "wbr" or "col" or "area": return;
        }
        EndUnclosed(tag);
        if (Blocks.Contains(tag) || PageStyle.IsButton(scanner)) Flush();
        if (open.Count < DeepestElement) open.Add((tag, style));
        Enter(tag);
        style.Read(scanner);
    }

    private void EndUnclosed(string tag)
    {
        if (Blocks.Contains(tag) && open.FindLast(static element => Blocks.Contains(element.tag)).tag == "p") Close("p");
        foreach (var (begins, ended, within) in Unclosed)
        {
            if (begins != tag) continue;
            string last = open.FindLast(element => ended.Contains(element.tag) || within.Contains(element.tag)).tag;
            if (ended.Contains(last)) Close(last);
        }
    }

    private void Enter(string tag)
    {
        switch (tag)
        {
            case "b" or "strong" or "dt" or "caption": style.text.isBold = true; break;
            case "i" or "em" or "cite": style.text.isItalic = true; break;
            case "u" or "ins": style.text.isUnderlined = true; break;
            case "s" or "del" or "strike": style.text.isStruck = true; break;
            case "small" or "figcaption": style.isNote = true; break;
            case "pre": style.text.keepsLines = true; break;
            case "center": style.alignment = TextAlignment.Center; break;
            case "blockquote" or "dd": style.indent++; break;
            case "h1" or "h2" or "h3" or "h4" or "h5" or "h6": style.heading = tag[1] - '0'; break;
            case "a": FollowLink(); break;
            case "ul" or "ol":
                style.list = new PageList(tag == "ol");
                style.indent++;
                break;
            case "li":
                marker = (style.list ??= new PageList(false)).NextMarker();
                style.indent = Math.Max(1, style.indent);
                break;
            case "table":
                EndRow();
                table = new PageTable();
                break;
            case "tr": EndRow(); break;
            case "td" or "th": BeginCell(tag == "th"); break;
        }
    }

    private void Close(string tag)
    {
        if (tag == "br") text.BreakLine();
        int at = open.FindLastIndex(element => element.tag == tag);
        if (at < 0) return;
        if (Blocks.Contains(tag) || (style.isButton && !open[at].outer.isButton)) Flush();
        style = open[at].outer;
        open.RemoveRange(at, open.Count - at);
        if (tag is "tr" or "table") EndRow();
        if (tag is "td" or "th") isInCell = false;
        if (tag == "li") marker = null;
    }

    private void FollowLink()
    {
        string target = Resolve(address, scanner["href"]);
        if (target == null) return;
        style.text.link = page.links.Count;
        page.links.Add(target);
    }

    // ---- parts --------------------------------------------------------------------------------------------------

    private void AddText(string added)
    {
        if (style.isHidden) return;
        // A very long text would have to be measured in one step, so it is split into several parts.
        for (int start = 0; start < added.Length;)
        {
            int end = Math.Min(start + PieceLength, added.Length);
            if (end < added.Length) end = CutAt(added, start, end);
            text.Add(added[start..end], LookOfText());
            start = end;
            if (text.length < LongestText) continue;
            Flush();
            isContinued = true;
        }
    }

    private static int CutAt(string text, int start, int end)
    {
        int space = text.LastIndexOfAny([' ', '\n', '。', '、'], end - 1, end - start);
        if (space > start) return space + 1;
        return char.IsHighSurrogate(text[end - 1]) ? end - 1 : end;
    }

    private PageTextStyle LookOfText()
    {
        var look = style.text;
        if (look.link == null || style.isButton) return look with { link = null };
        return look with { color = look.color ?? PageLook.Indigo, isUnderlined = true };
    }

    /// <summary>Turns the text that was read so far into a part of the page.</summary>
    private void Flush()
    {
        int length = text.length;
        string taken = text.Take();
        if (length > 0 && isInCell) AddToCell(taken, length);
        else if (length > 0)
        {
            string link = style.isButton && style.text.link is { } number ? page.links[number] : null;
            Add(new PagePart { kind = link != null ? PagePartKind.Button : PagePartKind.Text, text = taken, heading = style.heading,
                link = link, marker = marker, isContinued = isContinued });
            marker = null;
        }
        isContinued = false;
    }

    private void Add(PagePart part)
    {
        part.indent = style.indent;
        part.alignment = style.alignment;
        part.isNote = style.isNote;
        part.box = style.box;
        page.parts.Add(part);
    }

    private void AddRule()
    {
        Flush();
        Add(new PagePart { kind = PagePartKind.Rule });
    }

    private void AddPicture()
    {
        string source = Resolve(address, scanner["src"]);
        if (source == null || style.isHidden || ++pictureCount > MostPictures) return;
        Flush();
        string link = style.text.link is { } number ? page.links[number] : null;
        var alternative = new PageText();
        alternative.Add(scanner["alt"], default);
        int width = ReadSize("width"), height = width == PagePart.WholeWidth ? 0 : ReadSize("height");
        Add(new PagePart { kind = PagePartKind.Picture, source = source, link = link, text = alternative.Take(), width = width, height = height });
    }

    private int ReadSize(string attribute)
    {
        if (scanner[attribute] == "100%" || scanner["style"].Replace(" ", "").Contains(attribute + ":100%")) return PagePart.WholeWidth;
        return int.TryParse(scanner[attribute].Replace("px", ""), out int size) ? Math.Clamp(size, 0, PagePart.WholeWidth) : 0;
    }

    // ---- tables -------------------------------------------------------------------------------------------------

    private void BeginCell(bool isHeading)
    {
        if (cells?.Count == MostCells) EndRow();
        cells ??= [];
        table ??= new PageTable();
        cells.Add(new PageCell { isHeading = isHeading });
        isInCell = true;
        style.text.isBold |= isHeading;
    }

    private void AddToCell(string added, int length)
    {
        var cell = cells[^1];
        cell.text = cell.text == "" ? added : cell.text + "\n" + added;
        cell.length = Math.Max(cell.length, length);
        cell.alignment = style.alignment;
        if (cell.text.Length > LongestText) EndRow(); // the rest isn't shown as a table
    }

    private void EndRow()
    {
        Flush();
        isInCell = false;
        if (cells != null && cells.Exists(static cell => cell.text != ""))
        {
            table.Measure(cells);
            Add(new PagePart { kind = PagePartKind.Row, table = table, cells = cells });
        }
        cells = null;
    }
}
