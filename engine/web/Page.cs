namespace Engine;

/// <summary>The content of a web page as a list of parts, from top to bottom.</summary>
internal sealed class Page
{
    public readonly List<PagePart> parts = [];

    /// <summary>The URLs of the links in the page's texts, by their index.</summary>
    public readonly List<string> links = [];
}

internal enum PagePartKind { Text, Button, Picture, Rule, Row }

internal sealed class PagePart
{
    /// <summary>Wider than any page, so that an image of this width uses the full width available.</summary>
    public const int WholeWidth = 4096;

    public PagePartKind kind;

    /// <summary>Markup for a label. Markup characters in the page's own text are escaped.</summary>
    public string text;

    /// <summary>The level of a heading, from 1; 0 for other parts.</summary>
    public int heading;

    /// <summary>The nesting depth within lists, and the marker in front of an item.</summary>
    public int indent;

    public string marker;

    public TextAlignment alignment;
    public bool isNote;

    /// <summary>Whether the text continues that of the previous part.</summary>
    public bool isContinued;

    /// <summary>The coloured box around the part, shared with its neighbours, or null.</summary>
    public PageBox box;

    /// <summary>The URL to which the whole part leads, or null.</summary>
    public string link;

    /// <summary>The URL of an image, and its size as given by the page; 0 if none is given.</summary>
    public string source;

    public int width, height;

    public PageTable table;
    public List<PageCell> cells;
}

internal sealed record PageBox(Color color);

internal sealed class PageCell
{
    public string text = "";
    public int length;
    public bool isHeading;
    public TextAlignment alignment;
}

/// <summary>The column widths that all rows of a table share.</summary>
internal sealed class PageTable
{
    private const int Narrowest = 5, Widest = 28;

    private readonly List<int> lengths = [];

    public void Measure(List<PageCell> cells)
    {
        for (int i = 0; i < cells.Count; i++)
        {
            if (i == lengths.Count) lengths.Add(Narrowest);
            if (i < cells.Count - 1 || i == lengths.Count - 1) lengths[i] = Math.Max(lengths[i], Math.Min(cells[i].length + 2, Widest));
        }
    }

    /// <summary>Returns where a column starts, as a share of the table's width. Returns 1 for the index after the last column.</summary>
    public float StartOf(int column) => (float)lengths.Take(column).Sum() / lengths.Sum();
}
