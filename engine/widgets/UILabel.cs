using System.Text;

namespace Engine;

public enum LabelOverflow
{
    /// <summary>Reduces the font size until the text fits.</summary>
    ShrinkContent,

    /// <summary>Omits the lines that don't fit.</summary>
    ClampContent,

    /// <summary>Gives the label the size of its text.</summary>
    ResizeFreely,

    /// <summary>Wraps the text at the label's width, and adjusts the height.</summary>
    ResizeHeight,
}

public enum LabelEffect
{
    None,
    Shadow,

    /// <summary>Moves the edges of the characters outwards in all eight directions.</summary>
    Outline,
}

public enum TextAlignment { Automatic, Left, Center, Right }

public enum FontStyle { Normal, Bold, Italic, BoldAndItalic }

/// <summary>Shows text. Sizes are up to date as soon as the text is set.</summary>
public partial class UILabel : UIWidget
{
    private readonly TextLayout layout = new();
    private bool isMeasured;

    [Kept] private string ownText = "";
    [Kept] private UIFont ownFont;
    [Kept] private int ownFontSize = 24;
    [Kept] private FontStyle ownStyle;
    [Kept] private LabelOverflow ownOverflow;
    [Kept] private TextAlignment ownAlignment;
    [Kept] private bool ownEvenLines;
    [Kept] private int ownSpacingX, ownSpacingY, ownMaxLineCount;
    [Kept] private bool ownReadsMarkup = true;
    [Kept] private bool ownUsesGradient;
    [Kept] private Color ownGradientTop = Color.white, ownGradientBottom = Color.white;
    [Kept] private LabelEffect ownEffect;
    [Kept] private Color ownEffectColor = Color.black;
    [Kept] private Vector2 ownEffectDistance = Vector2.one;

    // ---- properties that affect the size ------------------------------------------------------------------------

    public int fontSize { get => ownFontSize; set => Remeasure(ref ownFontSize, Math.Max(1, value)); }
    public LabelOverflow overflow { get => ownOverflow; set => Remeasure(ref ownOverflow, value); }

    /// <summary>The additional space between characters.</summary>
    public int spacingX { get => ownSpacingX; set => Remeasure(ref ownSpacingX, value); }

    /// <summary>The additional space between lines.</summary>
    public int spacingY { get => ownSpacingY; set => Remeasure(ref ownSpacingY, value); }

    /// <summary>0 for no limit.</summary>
    public int maxLineCount { get => ownMaxLineCount; set => Remeasure(ref ownMaxLineCount, value); }

    /// <summary>Whether tags in brackets, as [ff0000] or [b], are read as markup.</summary>
    public bool readsMarkup { get => ownReadsMarkup; set => Remeasure(ref ownReadsMarkup, value); }

    // ---- properties that affect the look ------------------------------------------------------------------------

    public FontStyle fontStyle { get => ownStyle; set => Change(ref ownStyle, value); }

    /// <summary>Whether the lines are wrapped to about equal lengths. Centred ones always are.</summary>
    public bool evenLines { get => ownEvenLines; set => Remeasure(ref ownEvenLines, value); }

    /// <summary>The horizontal alignment of lines. Automatic follows the pivot.</summary>
    public TextAlignment alignment { get => ownAlignment; set => Remeasure(ref ownAlignment, value); }

    /// <summary>Whether each line gets a gradient from top to bottom, multiplied by the label's colour.</summary>
    public bool usesGradient { get => ownUsesGradient; set => Change(ref ownUsesGradient, value); }

    public Color gradientTop { get => ownGradientTop; set => Change(ref ownGradientTop, value); }
    public Color gradientBottom { get => ownGradientBottom; set => Change(ref ownGradientBottom, value); }

    public LabelEffect effect { get => ownEffect; set => Change(ref ownEffect, value); }
    public Color effectColor { get => ownEffectColor; set => Change(ref ownEffectColor, value); }

    /// <summary>The width of the outline, or the offset of the shadow to the right and downwards.</summary>
    public Vector2 effectDistance { get => ownEffectDistance; set => Change(ref ownEffectDistance, value); }

    /// <summary>Whether the label has started, and so has requested its text for the player's language.</summary>
    public bool hasStarted => isStarted;

    // ---- measurements -------------------------------------------------------------------------------------------

    /// <summary>The font size after shrinking.</summary>
    public int finalFontSize => measured.fontSize;

    public int lineCount => measured.lineCount;

    /// <summary>The size of the text itself.</summary>
    public Vector2 printedSize => new(measured.width, measured.lineCount * (layout.fontSize + ownSpacingY));

    /// <summary>The text without markup, with its current line breaks. These stay the same if only a part of it is shown.</summary>
    public string wrappedText
    {
        get
        {
            var text = measured;
            var (lines, line) = (new StringBuilder(), 0);
            foreach (ref readonly var letter in text.letters.AsSpan(0, text.letterCount))
            {
                for (; line < letter.line; line++) lines.Append('\n');
                lines.Append(new Rune(letter.code));
            }
            return $"{lines}";
        }
    }

    /// <summary>Returns the caret's area in front of a character of plain text, or behind the last one, in the label's space.</summary>
    internal Rect GetCaretArea(int character)
    {
        int letter = character;
        foreach (char before in ownText.AsSpan(0, Math.Min(character, ownText.Length)))
            if (before == '\n' || char.IsLowSurrogate(before)) letter--;
        int count = measured.letterCount;
        if (letter < count) return AreaOf(layout.letters[letter]) with { width = 0 };
        if (count == 0) return new Rect(LeftOf(0), top - layout.fontSize, 0, layout.fontSize);
        var last = AreaOf(layout.letters[count - 1]);
        return last with { x = last.xMax, width = 0 };
    }

    internal TextLayout measured
    {
        get
        {
            Settle();
            return layout;
        }
    }

    private TextFrame FrameOfWidth(float width) => new()
    {
        font = trueTypeFont, fontSize = ownFontSize, spacingX = ownSpacingX, spacingY = ownSpacingY, maxLines = ownMaxLineCount, width = width,
    };

    /// <summary>Narrows the frame so that the lines are about equally long. This looks best for centred text and for dialogue.</summary>
    private void EvenOut(ref TextFrame frame)
    {
        if ((ownEvenLines || lineShare == 0.5f) && float.IsFinite(frame.width)) frame.width = TextLayout.FindEvenWidth(frame);
    }

    private void Remeasure<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Resized();
    }

    internal override void Resized()
    {
        isMeasured = false;
        Reshape();
    }

    internal override void Settle()
    {
        if (isMeasured) return;
        isMeasured = true;
        var (width, height) = rawSize;
        var frame = FrameOfWidth(ownOverflow == LabelOverflow.ResizeFreely ? float.PositiveInfinity : width);
        TextLayout.Read(ownText, ownReadsMarkup, frame.font);
        if (ownOverflow == LabelOverflow.ShrinkContent) frame.fontSize = TextLayout.FindSize(frame, height);
        if (ownOverflow == LabelOverflow.ClampContent)
        {
            int room = Math.Max(1, (height + ownSpacingY) / Math.Max(1, ownFontSize + ownSpacingY));
            frame.maxLines = ownMaxLineCount == 0 ? room : Math.Min(room, ownMaxLineCount);
        }
        EvenOut(ref frame);
        layout.Arrange(frame);
        lineGap = ownSpacingY == 0 && ownOverflow is (LabelOverflow.ClampContent or LabelOverflow.ShrinkContent) ? FindGap(height) : ownSpacingY;
        int lines = Math.Max(1, layout.lineCount) * (ownFontSize + ownSpacingY);
        if (ownOverflow == LabelOverflow.ResizeFreely) rawSize = ((int)MathF.Ceiling(layout.width), lines);
        if (ownOverflow == LabelOverflow.ResizeHeight) rawSize = (width, lines);
    }

    /// <summary>Returns the gap between lines for labels without a fixed one. A small gap is easier to read, so it uses the free space.</summary>
    private int FindGap(int height) =>
        layout.lineCount < 2 ? 0 : Math.Clamp((height - layout.lineCount * layout.fontSize) / (layout.lineCount - 1), 0, layout.fontSize / 4);

    /// <summary>Enlarges the label until the text fits without being shrunk or wrapped. If the width is 0, it becomes that of the text.</summary>
    public override void MakePixelPerfect()
    {
        var (width, height) = (this.width, this.height);
        if (ownOverflow == LabelOverflow.ResizeFreely || (ownOverflow == LabelOverflow.ResizeHeight && width > 0)) return;
        TextLayout.Read(ownText, ownReadsMarkup, trueTypeFont);
        layout.Arrange(FrameOfWidth(float.PositiveInfinity));
        isMeasured = false;
        SetSize(Math.Max(width, (int)MathF.Ceiling(layout.width)), Math.Max(height, layout.lineCount * (ownFontSize + ownSpacingY)));
    }

    /// <summary>Returns the address of the link at a point in the world, or null.</summary>
    public string GetUrlAt(Vector3 world)
    {
        var point = transform.ToLocal(world);
        var text = measured;
        for (int i = 0; i < text.letterCount; i++)
        {
            ref var letter = ref text.letters[i];
            string url = text.styles[letter.style].url;
            if (url != null && AreaOf(letter).Contains(point)) return url;
        }
        return null;
    }
}
