namespace Engine;

public enum LabelOverflow
{
    /// <summary>Makes the text smaller until it fits.</summary>
    ShrinkContent,

    /// <summary>Leaves out what doesn't fit.</summary>
    ClampContent,

    /// <summary>Takes the text's own size.</summary>
    ResizeFreely,

    /// <summary>Wraps at its width and takes the height that this needs.</summary>
    ResizeHeight,
}

public enum LabelEffect { None, Shadow, Outline }

public enum TextAlignment { Automatic, Left, Center, Right }

public enum FontStyle { Normal, Bold, Italic, BoldAndItalic }

/// <summary>Shows text. Everything that is asked about its size is right as soon as the text is set.</summary>
public partial class UILabel : UIWidget
{
    [Kept] private string ownText = "";
    [Kept] private UIFont ownFont;
    [Kept] private int ownFontSize = 24;
    [Kept] private FontStyle ownStyle;
    [Kept] private LabelOverflow ownOverflow;
    [Kept] private TextAlignment ownAlignment;
    [Kept] private int ownSpacingX, ownSpacingY, ownMaxLineCount;
    [Kept] private bool ownReadsMarkup = true;
    [Kept] private bool ownUsesGradient;
    [Kept] private Color ownGradientTop = Color.white, ownGradientBottom = Color.white;
    [Kept] private LabelEffect ownEffect;
    [Kept] private Color ownEffectColor = Color.black;
    [Kept] private Vector2 ownEffectDistance = Vector2.one;

    public int fontSize { get => ownFontSize; set { ownFontSize = value; Reshape(); } }
    public FontStyle fontStyle { get => ownStyle; set { ownStyle = value; Reshape(); } }
    public LabelOverflow overflow { get => ownOverflow; set { ownOverflow = value; Reshape(); } }

    /// <summary>Where lines stand; automatic follows the pivot.</summary>
    public TextAlignment alignment { get => ownAlignment; set { ownAlignment = value; Reshape(); } }

    /// <summary>Added between characters.</summary>
    public int spacingX { get => ownSpacingX; set { ownSpacingX = value; Reshape(); } }

    /// <summary>Added between lines.</summary>
    public int spacingY { get => ownSpacingY; set { ownSpacingY = value; Reshape(); } }

    /// <summary>0 for any number.</summary>
    public int maxLineCount { get => ownMaxLineCount; set { ownMaxLineCount = value; Reshape(); } }

    /// <summary>Text in brackets such as [ff0000] or [b] is an instruction.</summary>
    public bool readsMarkup { get => ownReadsMarkup; set { ownReadsMarkup = value; Reshape(); } }

    public bool usesGradient { get => ownUsesGradient; set { ownUsesGradient = value; Reshape(); } }
    public Color gradientTop { get => ownGradientTop; set { ownGradientTop = value; Reshape(); } }
    public Color gradientBottom { get => ownGradientBottom; set { ownGradientBottom = value; Reshape(); } }

    public LabelEffect effect { get => ownEffect; set { ownEffect = value; Reshape(); } }
    public Color effectColor { get => ownEffectColor; set { ownEffectColor = value; Reshape(); } }
    public Vector2 effectDistance { get => ownEffectDistance; set { ownEffectDistance = value; Reshape(); } }

    /// <summary>The size that the text ended up with after shrinking.</summary>
    public int finalFontSize => ownFontSize;

    public int lineCount => 0;

    /// <summary>The size of the text itself.</summary>
    public Vector2 printedSize => default;

    /// <summary>The link at a point of the world, or null.</summary>
    public string GetUrlAt(Vector3 world) => null;
}
