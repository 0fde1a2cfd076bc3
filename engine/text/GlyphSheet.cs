using System.Diagnostics;

namespace Engine;

/// <summary>Identifies the image of a glyph: size and shift to the right in quarters of a pixel, the outline's width in eighths.</summary>
internal readonly record struct GlyphKey(Typeface face, int glyph, int size, int spread, int shift);

/// <summary>A glyph's position in the sheet, and its area relative to its origin in pixels; y points up.</summary>
internal sealed class Glyph
{
    public Rect uv;
    public float left, bottom, width, height;
}

/// <summary>
/// A texture with all glyphs on the screen, each drawn at its actual size when it is first needed. Other threads draw them, so that many new ones don't delay a
/// frame: those that aren't ready appear in the next frame.
/// </summary>
internal static class GlyphSheet
{
    private const int FirstSize = 512, UsualSize = 2048, LargestSize = 4096;
    private const double PatienceInMilliseconds = 4;

    private static readonly Dictionary<(Typeface face, int size, int spread), Dictionary<int, Glyph>> Glyphs = [];

    // The glyphs of the last size. Texts request them letter by letter, so this saves most searches.
    private static (Typeface face, int size, int spread) known;
    private static Dictionary<int, Glyph> knownGlyphs;

    private static readonly List<GlyphDrawing> Drawings = [];
    private static readonly List<(int y, int height, int x)> Shelves = [];
    private static int size = FirstSize, lastRestart = -2;

    private static Texture sheet;

    public static Texture texture
    {
        get
        {
            if (sheet is null) Clear();
            return sheet;
        }
    }

    /// <summary>Changes when the positions of all glyphs have changed.</summary>
    public static int version { get; private set; }

    /// <summary>A fully covered area of the sheet, for drawing lines.</summary>
    public static Rect solid => new(1.5f / size, 1 - 1.5f / size, 0, 0);

    /// <summary>Returns the glyph's position; null for one without an image, such as a space.</summary>
    public static Glyph Get(in GlyphKey key)
    {
        if (sheet is null) Clear();
        if (!ReferenceEquals(key.face, known.face) || key.size != known.size || key.spread != known.spread || knownGlyphs is null)
            Open((key.face, key.size, key.spread));
        return knownGlyphs.TryGetValue(key.glyph << 2 | key.shift, out var glyph) ? glyph : Make(key);
    }

    private static void Open((Typeface face, int size, int spread) wanted)
    {
        known = wanted;
        if (!Glyphs.TryGetValue(wanted, out knownGlyphs)) Glyphs[wanted] = knownGlyphs = [];
    }

    private static Glyph Make(in GlyphKey key)
    {
        int number = key.glyph << 2 | key.shift;
        var drawing = new GlyphDrawing(key);
        if (drawing.isEmpty) return knownGlyphs[number] = null;
        int x, y;
        while (!TryPlace(drawing.width + 1, drawing.height + 1, out x, out y))
            if (!Grow() && !Restart()) return null;
        (drawing.x, drawing.y) = (x, y);
        Drawings.Add(drawing);
        ThreadPool.UnsafeQueueUserWorkItem(drawing, preferLocal: false);
        float pixel = 1f / size;
        if (knownGlyphs is null) Open(known); // the sheet was cleared in the meantime
        return knownGlyphs[number] = new Glyph
        {
            uv = new Rect(x * pixel, 1 - (y + drawing.height) * pixel, drawing.width * pixel, drawing.height * pixel),
            left = drawing.left, bottom = -drawing.top - drawing.height, width = drawing.width, height = drawing.height,
        };
    }

    /// <summary>Draws some of the waiting glyphs, in addition to the other threads, and copies finished ones to the texture.</summary>
    public static void Collect(double patience = PatienceInMilliseconds)
    {
        if (Drawings.Count == 0) return;
        long start = Stopwatch.GetTimestamp();
        // Start at the end: other threads start at the front, and characters are added after their outlines, which must not appear alone.
        for (int i = Drawings.Count - 1; i >= 0 && IsPatient(); i--) Drawings[i].Execute();
        var wait = new SpinWait();
        while (Drawings.Exists(static drawing => !drawing.isDone) && IsPatient()) wait.SpinOnce(sleep1Threshold: -1);
        Drawings.RemoveAll(static drawing =>
        {
            if (!drawing.isDone) return false; // read only once, because another thread may change it at any time
            drawing.CopyTo(sheet);
            return true;
        });

        bool IsPatient() => Stopwatch.GetElapsedTime(start).TotalMilliseconds < patience;
    }

    /// <summary>Called when frames are counted from 0 again.</summary>
    public static void TimeRestarted() => lastRestart = -2;

    /// <summary>Doubles the sheet's size and keeps all glyphs. Returns false if it already has its usual size.</summary>
    private static bool Grow()
    {
        if (size >= UsualSize) return false;
        var old = sheet;
        Take(size * 2);
        for (int y = 0; y < old.height; y++) old.opacity.AsSpan(y * old.width, old.width).CopyTo(sheet.opacity.AsSpan(y * size));
        foreach (var glyphs in Glyphs.Values)
            foreach (var glyph in glyphs.Values)
                if (glyph != null) glyph.uv = new Rect(glyph.uv.x / 2, (1 + glyph.uv.y) / 2, glyph.uv.width / 2, glyph.uv.height / 2);
        version++;
        return true;
    }

    private static void Take(int newSize)
    {
        size = newSize;
        LiveObject.Destroy(sheet);
        sheet = new Texture(size, size, new byte[size * size]) { name = "characters" };
    }

    /// <summary>Clears the sheet, so that only the glyphs on the screen are drawn again. If it was full again at once, its size is doubled.</summary>
    private static bool Restart()
    {
        bool isTooSmall = Time.frame - lastRestart is 0 or 1;
        if (isTooSmall && size == LargestSize) return false;
        if (isTooSmall) size *= 2;
        lastRestart = Time.frame;
        Clear();
        return true;
    }

    private static void Clear()
    {
        version++;
        Glyphs.Clear();
        knownGlyphs = null;
        Drawings.Clear();
        Shelves.Clear();
        if (sheet is null || sheet.width != size) Take(size);
        else Array.Clear(sheet.opacity);
        for (int y = 0; y < 3; y++) sheet.opacity.AsSpan(y * size, 3).Fill(255);
        sheet.MarkChanged(new Rect(0, 0, size, size));
        Shelves.Add((0, 4, 4));
    }

    /// <summary>Finds space on a shelf that isn't much higher than needed, or on a new one.</summary>
    private static bool TryPlace(int width, int height, out int x, out int y)
    {
        for (int i = 0; i < Shelves.Count; i++)
        {
            var shelf = Shelves[i];
            if (shelf.height < height || shelf.height > height * 5 / 4 + 3 || shelf.x + width > size) continue;
            (x, y) = (shelf.x, shelf.y);
            Shelves[i] = shelf with { x = x + width };
            return true;
        }
        var (lastY, lastHeight, _) = Shelves[^1];
        (x, y) = (0, lastY + lastHeight);
        int newHeight = (height + 3) & ~3;
        if (y + newHeight > size || width > size) return false;
        Shelves.Add((y, newHeight, width));
        return true;
    }
}
