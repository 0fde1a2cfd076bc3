namespace Engine;

/// <summary>What a web page says, as a row of parts from its top to its bottom.</summary>
internal sealed class Page
{
    public readonly List<PagePart> parts = [];

    /// <summary>The addresses to which the links in its texts lead, by their numbers.</summary>
    public readonly List<string> links = [];
}

internal enum PagePartKind { Text, Button, Picture, Rule, Row }

internal sealed class PagePart
{
    /// <summary>Wider than any page: such a picture takes all the room there is.</summary>
    public const int WholeWidth = 4096;

    public PagePartKind kind;

    /// <summary>Markup for a label, in which nothing but the reader's own instructions is one.</summary>
    public string text;

    /// <summary>From 1 for a heading; 0 for anything else.</summary>
    public int heading;

    /// <summary>How deep in lists it stands, and what stands before it there.</summary>
    public int indent;

    public string marker;

    public TextAlignment alignment;
    public bool isNote;

    /// <summary>It goes on with the text of the part before.</summary>
    public bool isContinued;

    /// <summary>The coloured ground on which it lies, together with its neighbours, or null.</summary>
    public PageBox box;

    /// <summary>The address to which all of it leads, or null.</summary>
    public string link;

    /// <summary>The address of a picture, and the size that the page gives it; 0 where it gives none.</summary>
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

/// <summary>What the rows of a table share.</summary>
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

    /// <summary>Where a column begins, as a share of the table's width; the one behind the last begins at 1.</summary>
    public float StartOf(int column) => (float)lengths.Take(column).Sum() / lengths.Sum();
}
