/// <summary>A chip of the ground, and the chips that can be reached from it in one step.</summary>
public class AStarNode(int x, int y, Map.Chip chip)
{
    public readonly int x = x, y = y;
    public readonly Map.Chip chip = chip;
    public readonly List<AStarNode> connections = [];
}

/// <summary>Finds the shortest path from chip to chip.</summary>
public class AStar
{
    /// <summary>The last path that was found, from its end to its beginning; null if there is none.</summary>
    public List<AStarNode> path;

    public bool FindPath(AStarNode start, AStarNode goal) => Search(start, goal, DistanceBetweenNodes);

    /// <summary>The same without an estimate of the remaining distance (Dijkstra's algorithm).</summary>
    [Offered]
    public bool FindPathDJ(AStarNode start, AStarNode goal) => Search(start, goal, static (_, _) => 0);

    public static float DistanceBetweenNodes(AStarNode from, AStarNode to) => new Vector2(to.x - from.x, to.y - from.y).length;

    private bool Search(AStarNode start, AStarNode goal, Func<AStarNode, AStarNode, float> guessRest)
    {
        var known = new Dictionary<AStarNode, (float length, AStarNode parent)> { [start] = (0, null) };
        var closed = new HashSet<AStarNode>();
        var open = new PriorityQueue<AStarNode, float>([(start, 0)]);
        while (open.TryDequeue(out var node, out _))
        {
            if (!closed.Add(node)) continue;
            if (node == goal)
            {
                path = [];
                for (; node != null; node = known[node].parent) path.Add(node);
                return true;
            }
            foreach (var next in node.connections)
            {
                float length = known[node].length + DistanceBetweenNodes(node, next);
                if (closed.Contains(next) || (known.TryGetValue(next, out var before) && before.length <= length)) continue;
                known[next] = (length, node);
                open.Enqueue(next, length + guessRest(next, goal));
            }
        }
        return false;
    }
}
