namespace Engine;

public partial class UILabel
{
    private const float BoldStroke = 0.0225f, Slant = 0.2f, LineThickness = 0.07f;

    internal override bool isText => true;

    internal override Surface FindSurface() => ownText == "" ? default : new Surface(GlyphSheet.texture);

    private int lineGap;

    private float lineHeight => layout.fontSize + lineGap;

    /// <summary>The upper edge of the first line. The pivot also determines the vertical alignment of the text.</summary>
    private float top
    {
        get
        {
            var area = localArea;
            float rest = area.height - (Math.Max(1, layout.lineCount) * lineHeight - lineGap); // an empty text counts as one line, for the caret
            return area.yMax - rest * (1 - pivot.Y());
        }
    }

    /// <summary>The share of a line's free space that is to its left.</summary>
    private float lineShare => ownAlignment == TextAlignment.Automatic ? pivot.X() : ((int)ownAlignment - 1) * 0.5f;

    private float LeftOf(int line)
    {
        var area = localArea;
        return area.x + (area.width - (line < layout.lineCount ? layout.lineWidths[line] : 0)) * lineShare;
    }

    private Rect AreaOf(in Letter letter) =>
        new(LeftOf(letter.line) + letter.x, top - letter.line * lineHeight - layout.fontSize, letter.advance + ownSpacingX, layout.fontSize);

    protected internal override void Fill(Quads target)
    {
        if (ownEffect == LabelEffect.Shadow) FillOnce(target, new Vector2(ownEffectDistance.x, -ownEffectDistance.y), 0, true);
        if (ownEffect == LabelEffect.Outline) FillOnce(target, default, (Math.Abs(ownEffectDistance.x) + Math.Abs(ownEffectDistance.y)) / 2, true);
        FillOnce(target, default, 0, false);
    }

    /// <summary>Adds all characters. Those of the effect are added first, so that none covers its neighbour.</summary>
    private void FillOnce(Quads target, Vector2 shift, float outline, bool isEffect)
    {
        float firstTop = top, middle = trueTypeFont.middle;
        int line = -1;
        float left = 0;
        for (int i = 0; i < layout.letterCount; i++)
        {
            ref var letter = ref layout.letters[i];
            if (letter.line != line) left = LeftOf(line = letter.line);
            ref var style = ref layout.styles[letter.style];
            float lineTop = firstTop - line * lineHeight;
            // Characters of all sizes are centred on the same height, except for subscript and superscript.
            float baseline = lineTop - layout.fontSize * (0.5f + middle) + style.script * (style.script > 0 ? 0.35f : 0.15f) * layout.fontSize;
            var look = new Look
            {
                origin = new Vector2(left + letter.x, baseline) + shift, outline = outline, isEffect = isEffect,
                isBold = style.isBold || ownStyle is FontStyle.Bold or FontStyle.BoldAndItalic, isItalic = style.isItalic
                    || ownStyle is FontStyle.Italic or FontStyle.BoldAndItalic,
                lineTop = lineTop + shift.y, color = isEffect ? ownEffectColor : (style.color ?? color).WithAlpha(1),
            };
            if (style.color is { } own) look.color.a *= own.a;
            AddLetter(target, letter, look);
            if (style.isUnderlined) AddLine(target, letter, look, -0.12f);
            if (style.isStruck) AddLine(target, letter, look, middle);
        }
    }

    private struct Look
    {
        public Vector2 origin;
        public float outline, lineTop;
        public bool isEffect, isBold, isItalic;
        public Color color;
    }

    private void AddLetter(Quads target, in Letter letter, in Look look)
    {
        if (letter.character.face is null || LineBreaks.IsSpace(letter.code)) return; // some fonts have a dot for the wide space
        float scale = UIRoot.pixelsPerUnit;
        float stroke = (look.outline + (look.isBold ? letter.size * BoldStroke : 0)) * scale;
        // Whole pixels keep text sharp. Narrow characters can be at quarters of a pixel, to keep their distances even.
        int steps = LineBreaks.IsIdeographic(letter.code) ? 1 : 4;
        float x = MathF.Floor(look.origin.x * scale * steps + 0.5f) / steps, wholeX = MathF.Floor(x), wholeY = MathF.Floor(look.origin.y * scale + 0.5f);
        var key = new GlyphKey(letter.character.face, letter.character.glyph, (int)(letter.size * scale * 4 + 0.5f),
            (int)(stroke * 8 + 0.5f), (int)((x - wholeX) * 4));
        var glyph = GlyphSheet.Get(key);
        if (glyph is null) return;
        var area = new Rect((wholeX + glyph.left) / scale, (wholeY + glyph.bottom) / scale, glyph.width / scale, glyph.height / scale);
        target.Add(area, glyph.uv, ColorAt(area.y, look), ColorAt(area.yMax, look));
        if (!look.isItalic) return;
        foreach (ref var vertex in target.last) vertex.position.x += (vertex.position.y - look.origin.y) * Slant;
    }

    /// <summary>Adds a line below or through a character, at a height in ems above the baseline.</summary>
    private void AddLine(Quads target, in Letter letter, in Look look, float height)
    {
        float thickness = Math.Max(1, letter.size * LineThickness);
        var area = new Rect(look.origin.x - look.outline, look.origin.y + height * letter.size - thickness / 2 - look.outline,
            letter.advance + ownSpacingX + 2 * look.outline, thickness + 2 * look.outline);
        target.Add(area, GlyphSheet.solid, ColorAt(area.y, look), ColorAt(area.yMax, look));
    }

    private Color ColorAt(float y, in Look look)
    {
        if (look.isEffect || !ownUsesGradient) return look.color;
        return look.color * Color.Lerp(ownGradientTop, ownGradientBottom, (look.lineTop - y) / layout.fontSize);
    }
}
