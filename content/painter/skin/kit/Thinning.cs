using SkiaSharp;

namespace Content;

/// <summary>Reduces a printed shape to lines along its middle that are one pixel wide, and stores how broad the shape was there.</summary>
internal sealed class Thinning
{
    private static readonly (int X, int Y)[] Around = [(0, -1), (1, -1), (1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0), (-1, -1)];

    private readonly int width, height;
    private readonly bool[] line;
    private readonly float[] depth;

    /// <param name="shape">The shape, which must not touch the picture's edges.</param>
    public Thinning(SKPath shape, int width, int height)
    {
        (this.width, this.height) = (width, height);
        line = Fill(shape);
        depth = MeasureDepth();
        while (Wear(0) | Wear(1)) { }
        RemoveSteps();
    }

    /// <summary>Returns the distance from a point to the shape's nearest edge; 0 outside.</summary>
    public float Depth(float x, float y) => (int)x is >= 0 and var column && column < width && (int)y is >= 0 and var row && row < height ? depth[row * width + column] : 0;

    public IEnumerable<(int X, int Y)> Pixels()
    {
        for (int i = 0; i < line.Length; i++)
            if (line[i]) yield return (i % width, i / width);
    }

    public IEnumerable<(int X, int Y)> Neighbours((int X, int Y) at) => Around.Select(step => (at.X + step.X, at.Y + step.Y)).Where(next => line[next.Item2 * width + next.Item1]);

    private bool[] Fill(SKPath shape)
    {
        using var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Alpha8));
        using (var canvas = new SKCanvas(picture)) canvas.Fill(shape, SKColors.Black);
        var pixels = picture.GetPixelSpan();
        var filled = new bool[width * height];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++) filled[y * width + x] = pixels[y * picture.RowBytes + x] > 127;
        return filled;
    }

    private float[] MeasureDepth()
    {
        var far = new float[line.Length];
        for (int i = 0; i < far.Length; i++) far[i] = line[i] ? float.MaxValue : 0;
        for (int i = width + 1; i < far.Length; i++) Near(i, -1);
        for (int i = far.Length - width - 2; i >= 0; i--) Near(i, 1);
        return far;

        void Near(int i, int side)
        {
            if (far[i] == 0) return;
            far[i] = MathF.Min(MathF.Min(far[i], far[i + side] + 1), far[i + side * width] + 1);
            far[i] = MathF.Min(far[i], MathF.Min(far[i + side * (width - 1)], far[i + side * (width + 1)]) + 1.414f);
        }
    }

    /// <summary>Removes one layer of pixels from two sides, except where this would split a line or shorten its end.</summary>
    private bool Wear(int sides)
    {
        var worn = new List<int>();
        var near = new bool[8];
        for (int i = width + 1; i < line.Length - width - 1; i++)
        {
            if (!line[i]) continue;
            int count = Look(i, near), changes = 0;
            for (int k = 0; k < 8; k++) changes += !near[k] && near[(k + 1) % 8] ? 1 : 0;
            bool isOpen = sides == 0 ? !(near[0] && near[2] && near[4]) && !(near[2] && near[4] && near[6]) : !(near[0] && near[2] && near[6]) && !(near[0] && near[4] && near[6]);
            if (count is >= 2 and <= 6 && changes == 1 && isOpen) worn.Add(i);
        }
        foreach (int i in worn) line[i] = false;
        return worn.Count > 0;
    }

    /// <summary>
    /// A line may be two pixels thick where it moves sideways. This removes the extra pixels, so that only crossings have more than two neighbours.
    /// </summary>
    private void RemoveSteps()
    {
        var near = new bool[8];
        for (int i = width + 1; i < line.Length - width - 1; i++)
        {
            if (!line[i] || Look(i, near) < 2) continue;
            int parts = 0;
            for (int k = 0; k < 8; k += 2) parts += !near[k] && (near[k + 1] || near[(k + 2) % 8]) ? 1 : 0;
            if (parts == 1) line[i] = false;
        }
    }

    private int Look(int i, bool[] near)
    {
        int count = 0;
        for (int k = 0; k < 8; k++) count += (near[k] = line[i + Around[k].Y * width + Around[k].X]) ? 1 : 0;
        return count;
    }
}
