using SkiaSharp;

namespace Content;

/// <summary>
/// Finds the strokes that a hand would make in a printed character, so that the brush can write every character of the font. The lines along the character's
/// middle are joined where they continue straight through a crossing, and cut where a brush wouldn't turn.
/// </summary>
internal sealed class PrintedStrokes
{
    private const int Em = 200, Margin = 20;

    private sealed class Line(List<SKPoint> points, int from, int to)
    {
        public List<SKPoint> Points = points;
        public int From = from, To = to;
        public float Length => Points.Zip(Points.Skip(1), SKPoint.Distance).Sum();
    }

    private readonly Thinning shape;
    private readonly List<Line> lines = [];
    private readonly List<SKPoint> crossings = [];
    private readonly float thick;

    private PrintedStrokes(SKPath path, int width, int height)
    {
        shape = new Thinning(path, width, height);
        var middles = shape.Pixels().Select(pixel => 2 * shape.Depth(pixel.X, pixel.Y)).Order().ToList();
        thick = middles[middles.Count / 2];
        Trace();
        MergeCrossings();
        JoinLines();
    }

    /// <summary>
    /// Returns the strokes of a character with an em of 1, and the character's width. Each stroke is a list of points with the width of the brush.
    /// </summary>
    public static (float Width, Dab[][] Strokes) Of(string character, SKTypeface face)
    {
        using var font = new SKFont(face, Em);
        float advance = font.MeasureText(character);
        using var path = font.GetTextPath(character, new SKPoint(Margin, Margin + Em * .88f));
        if (path.IsEmpty) return (advance / Em, []);
        var strokes = new PrintedStrokes(path, (int)advance + 2 * Margin, (int)(Em * 1.2f) + 2 * Margin);
        var written = strokes.lines.SelectMany(line => strokes.Cut(line.Points)).Select(strokes.Dabs).OrderBy(stroke => stroke[0].Y + .3f * stroke[0].X);
        return (advance / Em, written.Select(stroke => Array.ConvertAll(stroke, dab => new Dab((dab.X - Margin) / Em, (dab.Y - Margin) / Em, dab.Width / Em))).ToArray());
    }

    /// <summary>Follows the pixels from crossing to crossing.</summary>
    private void Trace()
    {
        var pixels = shape.Pixels().ToHashSet();
        var crossingOf = new Dictionary<(int, int), int>();
        foreach (var pixel in pixels.Where(pixel => shape.Neighbours(pixel).Count() > 2))
        {
            if (crossingOf.ContainsKey(pixel)) continue;
            var members = new List<(int X, int Y)> { pixel };
            crossingOf[pixel] = crossings.Count;
            for (int i = 0; i < members.Count; i++)
                foreach (var next in shape.Neighbours(members[i]).Where(next => shape.Neighbours(next).Count() > 2 && crossingOf.TryAdd(next, crossings.Count))) members.Add(next);
            crossings.Add(new SKPoint(members.Average(member => (float)member.X), members.Average(member => (float)member.Y)));
        }

        var left = pixels.Where(pixel => !crossingOf.ContainsKey(pixel)).ToHashSet();
        int Crossing((int, int) pixel, int other = -1) => shape.Neighbours(pixel).Where(crossingOf.ContainsKey).Select(next => crossingOf[next]).FirstOrDefault(crossing => crossing != other, -1);
        while (left.Count > 0)
        {
            // Rings have no end to start from, so they start at the top.
            var at = left.Where(pixel => shape.Neighbours(pixel).Count(left.Contains) < 2).OrderBy(Highest).Append(left.MinBy(Highest)).First();
            var points = new List<SKPoint>();
            int from = Crossing(at);
            var last = at;
            while (left.Remove(at))
            {
                points.Add(new SKPoint(at.X, at.Y));
                last = at;
                at = shape.Neighbours(at).Where(left.Contains).OrderBy(next => next.Item1).FirstOrDefault(at);
            }
            int to = points.Count > 1 ? Crossing(last) : Crossing(last, from);
            if (from < 0 && to < 0 && points.Count > 8 && SKPoint.Distance(points[0], points[^1]) < 2) points.AddRange(points.Take((int)thick));
            lines.Add(new Line(points, from, to));
        }

        static int Highest((int X, int Y) pixel) => pixel.Y * 1000 + pixel.X;
    }

    /// <summary>
    /// Where broad strokes cross, thinning leaves two crossings with a stub between them, and a spur in every corner. This merges the crossings and removes the
    /// spurs.
    /// </summary>
    private void MergeCrossings()
    {
        while (lines.Find(line => line.From >= 0 && line.To >= 0 && line.From != line.To && line.Length < thick * 1.05f) is { } stub)
        {
            lines.Remove(stub);
            var (kept, gone) = (stub.From, stub.To);
            crossings[kept] = new SKPoint((crossings[kept].X + crossings[gone].X) / 2, (crossings[kept].Y + crossings[gone].Y) / 2);
            foreach (var line in lines)
            {
                if (line.From == gone) line.From = kept;
                if (line.To == gone) line.To = kept;
            }
        }
        lines.RemoveAll(line => (line.From >= 0) != (line.To >= 0) && line.Length < thick * .75f || line.From >= 0 && line.From == line.To && line.Length < thick);
    }

    private void JoinLines()
    {
        for (int crossing = 0; crossing < crossings.Count; crossing++)
        {
            while (Straightest(crossing) is var (first, second) && first != null)
            {
                if (first.To != crossing) Turn(first);
                if (second.From != crossing) Turn(second);
                // Near a crossing, the middle line bends towards the other lines, so that part is left out.
                Trim(first.Points, crossings[crossing], fromEnd: true);
                Trim(second.Points, crossings[crossing], fromEnd: false);
                lines.Remove(second);
                first.Points.AddRange(second.Points);
                first.To = second.To;
            }
            foreach (var line in lines)
            {
                if (line.From == crossing) { Trim(line.Points, crossings[crossing], fromEnd: false); line.Points.Insert(0, crossings[crossing]); line.From = -1; }
                if (line.To == crossing) { Trim(line.Points, crossings[crossing], fromEnd: true); line.Points.Add(crossings[crossing]); line.To = -1; }
            }
        }
    }

    private void Trim(List<SKPoint> points, SKPoint crossing, bool fromEnd)
    {
        while (points.Count > 2 && SKPoint.Distance(points[fromEnd ? ^1 : 0], crossing) < thick * .7f) points.RemoveAt(fromEnd ? points.Count - 1 : 0);
    }

    private static void Turn(Line line)
    {
        line.Points.Reverse();
        (line.From, line.To) = (line.To, line.From);
    }

    /// <summary>Returns the two lines at a crossing that continue each other best. If only two lines meet, it is a corner, and they belong together.</summary>
    private (Line, Line) Straightest(int crossing)
    {
        var ends = lines.Where(line => line.From == crossing || line.To == crossing).ToList();
        if (ends.Count == 2) return (ends[0], ends[1]);
        (Line, Line) best = default;
        float least = -.72f;
        for (int i = 0; i < ends.Count; i++)
            for (int k = i + 1; k < ends.Count; k++)
            {
                SKPoint a = Direction(ends[i], crossing), b = Direction(ends[k], crossing);
                float along = a.X * b.X + a.Y * b.Y;
                if (along < least) (least, best) = (along, (ends[i], ends[k]));
            }
        return best;
    }

    private SKPoint Direction(Line line, int crossing)
    {
        var points = line.From == crossing ? line.Points : Enumerable.Reverse(line.Points).ToList();
        var near = points.Find(point => SKPoint.Distance(point, crossings[crossing]) > thick * .6f);
        var far = points.Find(point => SKPoint.Distance(point, crossings[crossing]) > thick * 2);
        if (far == default) far = points[^1];
        if (near == default || near == far) near = crossings[crossing];
        var way = far - near;
        return new SKPoint(way.X / MathF.Max(way.Length, .01f), way.Y / MathF.Max(way.Length, .01f));
    }

    /// <summary>Cuts a line at the corners where a hand lifts the brush. Strokes only go to the right and downwards, except for short hooks.</summary>
    private IEnumerable<List<SKPoint>> Cut(List<SKPoint> line)
    {
        var points = Even(line, thick / 2);
        var parts = new List<List<SKPoint>> { new() { points[0] } };
        for (int i = 1; i < points.Count; i++)
        {
            parts[^1].Add(points[i]);
            if (i > 2 && i < points.Count - 3 && Bend(i) > .9f && Bend(i) >= Bend(i - 1) && Bend(i) > Bend(i + 1)) parts.Add([points[i]]);
        }

        List<SKPoint> stroke = null;
        bool? forward = null;
        foreach (var part in parts)
        {
            var way = part[^1] - part[0];
            bool? goes = way.Length < thick * 1.7f ? null : way.X * .8f + way.Y > 0;
            if (stroke != null && (goes == null || forward == null || goes == forward)) stroke.AddRange(part.Skip(1));
            else
            {
                if (stroke != null) yield return Finish(stroke, forward);
                stroke = part;
                forward = null;
            }
            forward ??= goes;
        }
        yield return Finish(stroke, forward);

        float Bend(int i)
        {
            if (i < 3 || i > points.Count - 4) return 0;
            SKPoint before = points[i] - points[i - 3], after = points[i + 3] - points[i];
            return MathF.Abs(MathF.Atan2(before.X * after.Y - before.Y * after.X, before.X * after.X + before.Y * after.Y));
        }

        static List<SKPoint> Finish(List<SKPoint> stroke, bool? forward)
        {
            if (!(forward ?? stroke[^1].X * .8f + stroke[^1].Y >= stroke[0].X * .8f + stroke[0].Y)) stroke.Reverse();
            return stroke;
        }
    }

    private static List<SKPoint> Even(List<SKPoint> line, float step)
    {
        var even = new List<SKPoint> { line[0] };
        foreach (var point in line)
            if (SKPoint.Distance(point, even[^1]) >= step) even.Add(point);
        if (even.Count == 1 || SKPoint.Distance(even[^1], line[^1]) > step * .4f) even.Add(line[^1]);
        return even;
    }

    /// <summary>
    /// Returns the stroke with the width of the brush: broad where there is space, pressed down at the start, and lifted at the end of a downward stroke.
    /// </summary>
    private Dab[] Dabs(List<SKPoint> stroke)
    {
        var way = stroke[^1] - stroke[0];
        bool isFlat = MathF.Abs(way.Y) < way.X * .35f;
        float width = (thick * .96f + .56f * Room(stroke)) * (isFlat ? .84f : 1.04f);
        if (stroke.TrueForAll(point => SKPoint.Distance(point, stroke[0]) < thick)) // all points, since a small ring ends where it starts
        {
            // A dot is drawn towards the lower right.
            return [new(stroke[0].X - thick * .2f, stroke[0].Y - thick * .3f, width * .5f), new(stroke[^1].X + thick * .25f, stroke[^1].Y + thick * .3f, width)];
        }
        bool isLifted = way.Y > MathF.Abs(way.X) * .5f;
        return stroke.Select((point, i) =>
        {
            float along = i / (stroke.Count - 1f), press = along < .15f ? .7f + 2.2f * along : 1.03f - .16f * MathF.Sin(MathF.PI * along);
            if (along > .6f) press *= 1 - (isLifted ? .72f : .1f) * (along - .6f) / .4f;
            return new Dab(point.X, point.Y, width * press);
        }).ToArray();
    }

    /// <summary>Returns the distance between the stroke's edges and everything next to it, at its narrower places.</summary>
    private float Room(List<SKPoint> stroke)
    {
        const float most = Em * .11f;
        var rooms = new List<float>();
        for (int i = 0; i < stroke.Count - 1; i++)
        {
            var way = stroke[i + 1] - stroke[i];
            SKPoint middle = new((stroke[i].X + stroke[i + 1].X) / 2, (stroke[i].Y + stroke[i + 1].Y) / 2), side = new(-way.Y / way.Length, way.X / way.Length);
            foreach (int turn in new[] { -1, 1 })
            {
                float far = thick * .75f;
                while (far < thick * .75f + most && shape.Depth(middle.X + side.X * far * turn, middle.Y + side.Y * far * turn) == 0) far++;
                if (far > thick * .75f) rooms.Add(far - thick * .75f);
            }
        }
        rooms.Sort();
        return rooms.Count == 0 ? most * .3f : rooms[rooms.Count / 4];
    }
}
