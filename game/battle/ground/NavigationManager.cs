/// <summary>Finds paths over a map's ground: checks whether the straight line is free, or finds a path around the walls.</summary>
public partial class NavigationManager
{
    private const int Size = MapArray.Size;

    private readonly AStar astarAlgorithm = new();
    private AStarNode[,] astarNodes;
    private Map map;
    /// <summary>The width of the border that can't be entered, in chips. It is 0 if a unit must be led out of the map.</summary>
    private int border;

    /// <summary>From the end to the beginning; null if there is none.</summary>
    public List<AStarNode> path => astarAlgorithm.path;

    public void Init(Map map, bool isMarutai)
    {
        (this.map, border, astarNodes) = (map, isMarutai ? 0 : 1, new AStarNode[Size, Size]);
        for (int x = 0; x < Size; x++)
        {
            for (int y = 0; y < Size; y++) astarNodes[x, y] = new(x, y, GetMapchip(x, y));
        }
        foreach (var node in astarNodes)
        {
            for (int y = node.y - 1; y <= node.y + 1; y++)
            {
                for (int x = node.x - 1; x <= node.x + 1; x++) Connect(node.x, node.y, x, y);
            }
        }
    }

    /// <summary>Steps across the corner of a wall aren't allowed.</summary>
    public bool Connect(int x, int y, int tx, int ty)
    {
        if ((x == tx && y == ty) || !IsOpen(x, y) || !IsOpen(tx, ty) || !IsMovable(x, ty) || !IsMovable(tx, y)) return false;
        astarNodes[x, y].connections.Add(astarNodes[tx, ty]);
        return true;
    }

    private bool IsOpen(int x, int y) => Math.Min(x, y) >= border && Math.Max(x, y) < Size - border && IsMovable(x, y);

    private bool IsMovable(int x, int y) => GetMapchip(x, y).IsMovableChip();

    public Map.Chip GetMapchip(int x, int y) => (Map.Chip)map.GetMap(x, y);

    // ---- paths --------------------------------------------------------------------------------------------------

    /// <summary>Returns the chips under a straight line: one by one along the longer side, with a step to the side where the line crosses over.</summary>
    public static IEnumerable<IVector2> GetLine(IVector2 from, IVector2 to)
    {
        var way = to - from;
        bool isFlat = Math.Abs(way.x) > Math.Abs(way.y);
        var ahead = isFlat ? new IVector2(Math.Sign(way.x), 0) : new(0, Math.Sign(way.y));
        var aside = isFlat ? new IVector2(0, Math.Sign(way.y)) : new(Math.Sign(way.x), 0);
        int length = Math.Max(Math.Abs(way.x), Math.Abs(way.y)), width = Math.Min(Math.Abs(way.x), Math.Abs(way.y));
        int drift = 0;
        for (int i = 0; i <= length; i++)
        {
            yield return from;
            drift += 2 * width;
            if (i < length && width > 0 && drift >= length)
            {
                yield return from += aside;
                drift -= 2 * length;
            }
            from += ahead;
        }
    }

    public bool FindNavigationRoute(IVector2 from, IVector2 to)
    {
        astarAlgorithm.path = null;
        return astarNodes != null && IsInside(from) && IsInside(to) && !map.isHit(to)
            && astarAlgorithm.FindPath(astarNodes[from.x, from.y], astarNodes[to.x, to.y]);
    }

    private static bool IsInside(IVector2 chip) => (uint)chip.x < Size && (uint)chip.y < Size;
}

[Offered]
public partial class NavigationManager
{
    public AStarNode GetClosestNode(int x, int y) => astarNodes?[Math.Clamp(x, 0, Size - 1), Math.Clamp(y, 0, Size - 1)];

    public bool IsMovableNavigationDirect(Vector2 from, Vector2 to) => IsMovableNavigationDirect(Map.ToIntPosition(from), Map.ToIntPosition(to));
    public bool IsMovableNavigationDirect(IVector2 from, IVector2 to) => GetLine(from, to).All(chip => IsMovable(chip.x, chip.y));
    public bool FindNavigationRoute(Vector2 from, Vector2 to) => FindNavigationRoute(Map.ToIntPosition(from), Map.ToIntPosition(to));
}
