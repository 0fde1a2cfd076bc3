/// <summary>The mesh of an area, with up to four arrows at its edges.</summary>
public class RangeMesh
{
    private const float TextureSize = 512, ArrowSize = 40;

    /// <summary>The directions of the arrows: up, left, right and down.</summary>
    private static readonly Vector2[] Ways = [new(0, 1), new(-1, 0), new(1, 0), new(0, -1)];

    public readonly Mesh mesh = new();

    private readonly float[] distances;
    private readonly int firstArrow;

    /// <param name="distances">The distance of each arrow's tip from the centre before the arrow moves.</param>
    private RangeMesh(IReadOnlyList<(Vector2 at, Vector2 uv)> points, int[] triangles, params float[] distances)
    {
        (firstArrow, this.distances) = (points.Count, distances);
        var vertices = new Vertex[firstArrow + distances.Length * 4];
        for (int i = 0; i < firstArrow; i++) vertices[i] = new(points[i].at, points[i].uv, Color.white);
        mesh.vertices = vertices;
        mesh.partCount = 2;
        mesh.SetTriangles(0, triangles);
        mesh.SetTriangles(1, GameUtility.QuadTriangles(distances.Length, firstArrow));
        MoveArrows(0);
    }

    /// <param name="way">How far the arrows have moved outwards, from 0 to 1 arrow length.</param>
    public void MoveArrows(float way)
    {
        var vertices = mesh.vertices;
        for (int i = 0; i < distances.Length; i++)
        {
            Vector2 outwards = Ways[i], aside = new Vector2(outwards.y, -outwards.x) * (ArrowSize / 2);
            Vector2 tip = outwards * (distances[i] + ArrowSize * way), end = tip - outwards * ArrowSize;
            int at = firstArrow + 4 * i;
            vertices[at] = new(tip - aside, new(0, 1), Color.white);
            vertices[at + 1] = new(tip + aside, new(0, 0), Color.white);
            vertices[at + 2] = new(end - aside, new(1, 1), Color.white);
            vertices[at + 3] = new(end + aside, new(1, 0), Color.white);
        }
        mesh.vertices = vertices;
    }

    // ---- shapes -------------------------------------------------------------------------------------------------

    /// <summary>Creates a sector of the square around the circle, which opens upwards. The texture makes it round.</summary>
    public static RangeMesh gGetCircleMesh(int radius, int angle)
    {
        float opened = angle / 90f, rest = (360 - angle) / 90f;
        Vector2[] corners = angle switch
        {
            <= 90 => [new(-opened, 1), new(opened, 1)],
            <= 270 => [new(-1, 2 - opened), new(-1, 1), new(1, 1), new(1, 2 - opened)],
            _ => [new(-rest, -1), new(-1, -1), new(-1, 1), new(1, 1), new(1, -1), new(rest, -1)],
        };
        var triangles = Enumerable.Range(1, corners.Length - 1).SelectMany(i => new[] { 0, i, i + 1 }).ToArray();
        var points = corners.Prepend(Vector2.zero).Select(corner => (corner * radius, (corner + Vector2.one) / 2)).ToList();
        return new(points, triangles, angle == 360 ? [radius, radius, radius, radius] : [radius]);
    }

    /// <summary>The frame has the same width at all sizes.</summary>
    public static RangeMesh gGetBoxMesh(int width, int height)
    {
        const int Sides = 39, Ends = 37;
        int x = Math.Max(0, width - 70), y = Math.Max(0, height - 70);
        return gCreatePlateMesh([Sides, x, Sides], [Ends, y, Ends], [Sides, 434, Sides], [Ends, 438, Ends]);
    }

    public static RangeMesh gGetCrossMesh(int length, int width)
    {
        int whole = Math.Max(0, length - 30), middle = Math.Max(0, width - 40);
        float arm = (whole - middle) / 2f;
        return gCreatePlateMesh([40, arm, middle, arm, 40], [43, arm, middle, arm, 43], [40, 136, 160, 136, 40], [43, 133, 159, 133, 43]);
    }

    public static RangeMesh gGetHoleMesh(int outer, int inner)
    {
        GameUtility.HolePolygon(new() { width = outer, param = inner }, Vector3.zero, out var places, out _, out var triangles);
        return new([.. places.Select(static (place, i) => ((Vector2)place, new Vector2(0.5f, 1 - i % 2)))], triangles, outer, outer, outer, outer);
    }

    /// <summary>Creates a grid whose columns and rows have different sizes in the mesh and in the texture.</summary>
    private static RangeMesh gCreatePlateMesh(float[] columns, float[] rows, float[] pictureColumns, float[] pictureRows)
    {
        float width = columns.Sum(), height = rows.Sum();
        var points = new List<(Vector2, Vector2)>();
        var triangles = new List<int>();
        int wide = columns.Length + 1;
        for (int y = 0; y <= rows.Length; y++)
        {
            for (int x = 0; x < wide; x++)
            {
                points.Add((
                    new(columns.Take(x).Sum() - width / 2, rows.Take(y).Sum() - height / 2),
                    new Vector2(pictureColumns.Take(x).Sum(), pictureRows.Take(y).Sum()) / TextureSize));
                if (x == columns.Length || y == rows.Length) continue;
                int low = y * wide + x, high = low + wide;
                triangles.AddRange([high + 1, low + 1, high, low, high, low + 1]);
            }
        }
        return new(points, [.. triangles], height / 2, width / 2, width / 2, height / 2);
    }
}
