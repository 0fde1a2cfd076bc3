using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Draws the image of one glyph. This can run on any thread.</summary>
internal sealed class GlyphDrawing : IThreadPoolWorkItem
{
    [ThreadStatic] private static float[] scratch;

    private readonly GlyphKey key;
    private readonly int air; // the margin around the shape, for the outline and smooth edges
    private byte[] coverage;
    private int isTaken;
    private volatile bool isDrawn;

    public GlyphDrawing(GlyphKey key)
    {
        this.key = key;
        if (key.face is null) return;
        var box = key.face.BoxOf(key.glyph, key.size / 4f, key.shift / 4f);
        isEmpty = box.right <= box.left || box.bottom <= box.top;
        air = 1 + (key.spread + 7) / 8;
        (left, top) = (box.left - air, box.top - air);
        (width, height) = (box.right - box.left + 2 * air, box.bottom - box.top + 2 * air);
    }

    public bool isEmpty { get; } = true;
    public bool isDone => isDrawn;

    /// <summary>The position relative to the glyph's origin; y points down.</summary>
    public int left { get; }

    public int top { get; }
    public int width { get; }
    public int height { get; }

    /// <summary>The position in the sheet.</summary>
    public int x, y;

    /// <summary>Draws the glyph, unless another thread has already started to.</summary>
    public void Execute()
    {
        if (Interlocked.Exchange(ref isTaken, 1) != 0) return;
        coverage = new byte[width * height];
        key.face.Draw(key.glyph, key.size / 4f, key.shift / 4f, coverage.AsSpan(air * width + air), width - 2 * air, height - 2 * air, width);
        if (key.spread > 0) Spread(key.spread / 8f);
        isDrawn = true;
    }

    /// <summary>
    /// Moves the shape's edge outwards. Each pixel gets the greatest coverage around it minus the distance, which is passed from neighbour to neighbour in
    /// eight directions.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // optimized from the first call, because the program may start with a page of text
    private void Spread(float distance)
    {
        const float Diagonal = 1.4142f;
        int count = width * height;
        if (scratch == null || scratch.Length < count) scratch = new float[count * 2];
        var reach = scratch;
        for (int i = 0; i < count; i++) reach[i] = coverage[i] == 0 ? -1000 : coverage[i] / 255f;
        for (int row = 1; row < height; row++)
            for (int column = 1; column < width - 1; column++)
            {
                int i = row * width + column;
                reach[i] = Best(reach[i], reach[i - 1] - 1, reach[i - width] - 1, reach[i - width - 1] - Diagonal, reach[i - width + 1] - Diagonal);
            }
        for (int row = height - 2; row >= 0; row--)
            for (int column = width - 2; column > 0; column--)
            {
                int i = row * width + column;
                reach[i] = Best(reach[i], reach[i + 1] - 1, reach[i + width] - 1, reach[i + width + 1] - Diagonal, reach[i + width - 1] - Diagonal);
            }
        for (int i = 0; i < count; i++) coverage[i] = (byte)(Math.Clamp(reach[i] + distance, 0, 1) * 255 + 0.5f);
    }

    private static float Best(float a, float b, float c, float d, float e) => Math.Max(Math.Max(a, b), Math.Max(Math.Max(c, d), e));

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void CopyTo(Texture sheet)
    {
        for (int row = 0; row < height; row++) coverage.AsSpan(row * width, width).CopyTo(sheet.opacity.AsSpan((y + row) * sheet.width + x));
        sheet.MarkChanged(new Rect(x, y, width, height));
    }
}
