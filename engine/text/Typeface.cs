using static StbTrueTypeSharp.StbTrueType;

namespace Engine;

/// <summary>One face of a font file: the shapes of its characters and how wide they are. Sizes are in ems.</summary>
internal sealed unsafe class Typeface
{
    private readonly stbtt_fontinfo info;
    private readonly IDisposable file; // the info points into it
    private readonly float em;

    private Typeface(stbtt_fontinfo info, IDisposable file)
    {
        (this.info, this.file) = (info, file);
        em = stbtt_ScaleForMappingEmToPixels(info, 1);
        middle = FindMiddle('国') ?? FindMiddle('H') ?? 0.36f;
    }

    /// <summary>How far the middle of its characters lies above the baseline.</summary>
    public float middle { get; }

    /// <summary>
    /// The first face of a file; null if it is no font. It is mapped and not read: of the many megabytes of a Japanese font, a game sees few.
    /// </summary>
    public static Typeface Read(string file)
    {
        try { return Read(new MappedFile(file).Memory); }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException) { return null; } // an empty file can't be mapped
    }

    /// <summary>The same for a font that lies in memory already, and stays there.</summary>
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

    /// <summary>The glyph of a character; 0 if it has none.</summary>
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

    /// <summary>The pixels that a glyph covers, from its origin; y grows downwards.</summary>
    public (int left, int top, int right, int bottom) BoxOf(int glyph, float size, float shift)
    {
        int left, top, right, bottom;
        stbtt_GetGlyphBitmapBoxSubpixel(info, glyph, em * size, em * size, shift, 0, &left, &top, &right, &bottom);
        return (left, top, right, bottom);
    }

    /// <summary>Draws a glyph as coverage from 0 to 255, a byte for each pixel. Safe on any thread.</summary>
    public void Draw(int glyph, float size, float shift, Span<byte> target, int width, int height, int stride)
    {
        fixed (byte* start = target) stbtt_MakeGlyphBitmapSubpixel(info, start, width, height, stride, em * size, em * size, shift, 0, glyph);
    }
}
