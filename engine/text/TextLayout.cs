namespace Engine;

/// <summary>The size that a text has to fit into, and its font.</summary>
internal struct TextFrame
{
    public UIFont font;
    public int fontSize, spacingX, spacingY;

    /// <summary>The width at which lines are broken.</summary>
    public float width;

    /// <summary>0 for no limit.</summary>
    public int maxLines;
}

/// <summary>A character with its position, from the left end of its line, in canvas units.</summary>
internal struct Letter
{
    public Character character;
    public int code, style, line;
    public float x, advance, size;
}

/// <summary>Breaks a text into lines and measures it.</summary>
internal sealed class TextLayout
{
    private const float ScriptScale = 0.65f;

    /// <summary>A line ends before a sure start of a phrase, instead of a possible one further on, if at least this share of the line stays filled.</summary>
    private const float Filled = 0.58f;

    /// <summary>The lowest result of <see cref="LineBreaks.Weigh"/> at which a phrase may still begin.</summary>
    private const int LeastGuess = -1000;

    private static readonly Markup Reader = new(); // shared, because labels are laid out one after the other
    private static readonly List<(int start, int end, float width)> Lines = [];
    private static float[] advances = new float[256];

    public Letter[] letters = [];
    public int letterCount;
    public TextStyle[] styles = [];
    public float[] lineWidths = [];
    public int lineCount;

    public float width { get; private set; }
    public int fontSize { get; private set; }

    /// <summary>Reads the text that the following calls lay out.</summary>
    public static void Read(string text, bool readsMarkup, UIFont font)
    {
        Reader.Read(text, readsMarkup);
        int count = Reader.characters.Count;
        if (advances.Length < count) advances = new float[count * 2];
        for (int i = 0; i < count; i++)
        {
            var (code, style) = Reader.characters[i];
            advances[i] = code == '\n' ? 0 : font.Get(code).advance * (Reader.styles[style].script == 0 ? 1 : ScriptScale);
        }
    }

    /// <summary>Returns the largest font size, up to the frame's own, at which the text fits into a height without broken words.</summary>
    public static int FindSize(TextFrame frame, float height)
    {
        int low = 1, high = Math.Max(1, frame.fontSize), split = 0;
        for (int middle = high; low < high; middle = (low + high + 1) / 2) // starts with the full size, because most texts fit
        {
            frame.fontSize = middle;
            if (Fits(frame, height, out int splitNow)) (low, split) = (middle, splitNow);
            else high = middle - 1;
        }
        // Prefer a slightly smaller size to a line break within a Japanese word.
        for (frame.fontSize = low - 1; split > 0 && frame.fontSize > low * 4 / 5; frame.fontSize--)
            if (Fits(frame, height, out split) && split == 0) return frame.fontSize;
        return low;
    }

    private static bool Fits(in TextFrame frame, float height, out int split) =>
        BreakLines(frame, out bool isTorn, out split) && !isTorn
            && Lines.Count * frame.fontSize + (Lines.Count - 1) * frame.spacingY <= Math.Max(height, 1) + 0.5f;

    /// <summary>Returns the smallest width at which a short text keeps its number of lines, so that no line is left with a single word.</summary>
    public static float FindEvenWidth(TextFrame frame)
    {
        float high = frame.width, low = 0;
        if (!BreakLines(frame, out bool isTorn, out int split) || isTorn || Lines.Count is 1 or > 3) return high;
        int lines = Lines.Count;
        for (float width = high; split > 0 && width > high / 2; width -= frame.fontSize / 2f) // narrower lines may avoid splitting a word
        {
            frame.width = width;
            if (BreakLines(frame, out isTorn, out int splitNow) && !isTorn && splitNow < split && Lines.Count <= lines) (split, high) = (splitNow, width);
        }
        while (high - low > 1)
        {
            frame.width = (low + high) / 2;
            if (BreakLines(frame, out isTorn, out int splitNow) && !isTorn && splitNow <= split && Lines.Count <= lines) high = frame.width;
            else low = frame.width;
        }
        return high;
    }

    /// <summary>
    /// Breaks the text into lines. Returns false if there are more than the frame allows. <paramref name="isTorn"/> is set if a line had to end where no break
    /// is allowed. <paramref name="split"/> counts the lines that end within a Japanese phrase, because more than half of the line would have stayed empty
    /// otherwise.
    /// </summary>
    private static bool BreakLines(in TextFrame frame, out bool isTorn, out int split)
    {
        Lines.Clear();
        (isTorn, split) = (false, 0);
        var characters = Reader.characters;
        int start = 0, breakAt = -1;
        float width = 0, shown = 0, shownAtBreak = 0; // spaces at the end of a line don't count
        for (int i = 0; i < characters.Count; i++)
        {
            int code = characters[i].code;
            if (code == '\n')
            {
                Lines.Add((start, i, shown));
                (start, breakAt, width, shown) = (i + 1, -1, 0, 0);
                continue;
            }
            if (i > start && LineBreaks.IsAllowed(characters[i - 1].code, code)) (breakAt, shownAtBreak) = (i, shown);
            float advance = advances[i] * frame.fontSize;
            if (width + (LineBreaks.IsHalfBlank(code) ? advance / 2 : advance) > frame.width + 0.01f && i > start && !LineBreaks.IsSpace(code))
            {
                if (breakAt < 0) (breakAt, shownAtBreak, isTorn) = (i, shown, true);
                else if (LineBreaks.Weigh(characters, breakAt) <= 0 && !GoBackToWord(frame, start, ref breakAt, ref shownAtBreak)) split++;
                Lines.Add((start, breakAt, shownAtBreak));
                i = start = breakAt;
                (breakAt, width, shown) = (-1, 0, 0);
                advance = advances[i] * frame.fontSize;
            }
            width += advance;
            if (!LineBreaks.IsSpace(characters[i].code)) shown = width;
            width += frame.spacingX;
        }
        if (characters.Count > 0) Lines.Add((start, characters.Count, shown));
        if (frame.maxLines == 0 || Lines.Count <= frame.maxLines) return true;
        Lines.RemoveRange(frame.maxLines, Lines.Count - frame.maxLines);
        return false;
    }

    /// <summary>
    /// Ends a line before the phrase that doesn't fit, unless more than half of the line would stay empty. Returns false if the break may split a word.
    /// </summary>
    private static bool GoBackToWord(in TextFrame frame, int start, ref int breakAt, ref float shown)
    {
        var characters = Reader.characters;
        var (width, isSure, isFound) = (shown, false, false);
        for (int i = breakAt; i > start && !isSure && width >= frame.width * (isFound ? Filled : 0.5f); width -= advances[--i] * frame.fontSize + frame.spacingX)
        {
            if (!LineBreaks.IsAllowed(characters[i - 1].code, characters[i].code)) continue;
            int word = LineBreaks.Weigh(characters, i);
            isSure = word > 0;
            if (!isSure && (isFound || word < LeastGuess)) continue;
            (breakAt, shown, isFound) = (i, width, true);
        }
        for (int i = breakAt - 1; LineBreaks.IsSpace(characters[i].code); i--) shown -= advances[i] * frame.fontSize + frame.spacingX;
        return isSure;
    }

    /// <summary>Positions the characters of the text that was read last.</summary>
    public void Arrange(in TextFrame frame)
    {
        BreakLines(frame, out _, out _);
        fontSize = frame.fontSize;
        lineCount = Lines.Count;
        if (lineWidths.Length < lineCount) lineWidths = new float[lineCount];
        if (letters.Length < Reader.characters.Count) letters = new Letter[Reader.characters.Count];
        if (styles.Length != Reader.styles.Count) styles = new TextStyle[Reader.styles.Count];
        Reader.styles.CopyTo(styles);
        width = 0;
        letterCount = 0;
        for (int line = 0; line < lineCount; line++)
        {
            var (start, end, lineWidth) = Lines[line];
            lineWidths[line] = Math.Min(lineWidth, frame.width); // only blank parts extend beyond it
            width = Math.Max(width, lineWidths[line]);
            float x = 0;
            for (int i = start; i < end; i++)
            {
                var (code, style) = Reader.characters[i];
                float advance = advances[i] * frame.fontSize;
                letters[letterCount++] = new Letter
                {
                    character = frame.font.Get(code), code = code, style = style, line = line, x = x, advance = advance,
                    size = frame.fontSize * (styles[style].script == 0 ? 1 : ScriptScale),
                };
                x += advance + frame.spacingX;
            }
        }
    }
}
