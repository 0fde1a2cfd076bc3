namespace Content;

/// <summary>Places rectangles on a page, each in the lowest possible position above the outline of the previous ones.</summary>
internal sealed class Skyline(int width, int height)
{
    /// <summary>The outline from left to right: where each step starts, and its height.</summary>
    private readonly List<(int X, int Y)> steps = [(0, 0)];

    public int UsedHeight { get; private set; }

    public bool TryPlace(int w, int h, out int x, out int y)
    {
        int best = -1, lowest = int.MaxValue;
        for (int i = 0; i < steps.Count && steps[i].X + w <= width; i++)
        {
            int top = TopAcross(i, w);
            if (top + h > height || top >= lowest) continue;
            (best, lowest) = (i, top);
        }
        (x, y) = best < 0 ? default : (steps[best].X, lowest);
        if (best < 0) return false;
        Raise(best, w, y + h);
        UsedHeight = Math.Max(UsedHeight, y + h);
        return true;
    }

    private int TopAcross(int first, int w)
    {
        int top = 0, end = steps[first].X + w;
        for (int i = first; i < steps.Count && steps[i].X < end; i++) top = Math.Max(top, steps[i].Y);
        return top;
    }

    private void Raise(int first, int w, int top)
    {
        int start = steps[first].X, end = start + w, last = first;
        while (last + 1 < steps.Count && steps[last + 1].X <= end) last++;
        int behind = steps[last].Y;
        steps.RemoveRange(first, last - first + 1);
        steps.Insert(first, (start, top));
        if (end < width) steps.Insert(first + 1, (end, behind));
    }
}
