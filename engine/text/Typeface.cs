using static StbTrueTypeSharp.StbTrueType;

namespace Engine;

/// <summary>One face of a font file, with the shapes and widths of its characters. Sizes are in ems.</summary>
internal sealed unsafe class Typeface
{
    private readonly stbtt_fontinfo info;
    private readonly IDisposable file; // info has pointers into it
    private readonly float em;

    private Typeface(stbtt_fontinfo info, IDisposable file)
    {
        (this.info, this.file) = (info, file);
        em = stbtt_ScaleForMappingEmToPixels(info, 1);
        middle = FindMiddle('国') ?? FindMiddle('H') ?? 0.36f;
    }

    /// <summary>The height of the characters' middle above the baseline.</summary>
    public float middle { get; }

    /// <summary>
    /// Reads the first face of a font file. Returns null if it can't be read. The file is mapped into memory, because a game uses only a small part of a large
    /// Japanese font.
    /// </summary>
    public static Typeface Read(string file)
    {
        try { return Read(new MappedFile(file).Memory); }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException) { return null; } // an empty file can't be mapped
    }

    /// <summary>Reads a font that is already in memory. The memory has to stay valid.</summary>
    public static Typeface Read(ReadOnlyMemory<byte> file)
    {
        var (info, pinned) = (new stbtt_fontinfo(), file.Pin());
        var data = (byte*)pinned.Pointer;
        int offset = file.Length < 12 ? -1 : stbtt_GetFontOffsetForIndex(data, 0);
        if (offset >= 0 && stbtt_InitFont(info, data, offset) != 0) return new Typeface(info, pinned);
        Log.WarnOnce("a font can't be read");
        pinned.Dispose();
        return null;
    }

    /// <summary>Returns the glyph of a character, or 0 if the font lacks it.</summary>
    public int FindGlyph(int character) => stbtt_FindGlyphIndex(info, character);

    public float AdvanceOf(int glyph)
    {
        int advance, bearing;
        stbtt_GetGlyphHMetrics(info, glyph, &advance, &bearing);
        return advance * em;
    }

    private float? FindMiddle(char character)
    {
        int glyph = FindGlyph(character), x0, y0, x1, y1;
        return glyph != 0 && stbtt_GetGlyphBox(info, glyph, &x0, &y0, &x1, &y1) != 0 ? (y0 + y1) * em / 2 : null;
    }

    /// <summary>Returns the pixels that a glyph covers, relative to its origin; y points down.</summary>
    public (int left, int top, int right, int bottom) BoxOf(int glyph, float size, float shift)
    {
        int left, top, right, bottom;
        stbtt_GetGlyphBitmapBoxSubpixel(info, glyph, em * size, em * size, shift, 0, &left, &top, &right, &bottom);
        return (left, top, right, bottom);
    }

    /// <summary>Draws a glyph's coverage from 0 to 255, one byte per pixel. This can run on any thread.</summary>
    public void Draw(int glyph, float size, float shift, Span<byte> target, int width, int height, int stride)
    {
        fixed (byte* start = target) stbtt_MakeGlyphBitmapSubpixel(info, start, width, height, stride, em * size, em * size, shift, 0, glyph);
    }
}
