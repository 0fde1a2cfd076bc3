/// <summary>The chips of a map: 11 lines of 11.</summary>
public class MapArray
{
    public const int Size = 11;

    public MapLine[] lines = Enumerable.Range(0, Size).Select(_ => new MapLine()).ToArray();

    public int this[int x, int y] { get => lines[y].chips[x]; set => lines[y].chips[x] = value; }

    public int[,] ToArray()
    {
        var grid = new int[Size, Size];
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++) grid[x, y] = this[x, y];
        }
        return grid;
    }

    public MapArray Clone() => new() { lines = lines.Select(line => line.Clone()).ToArray() };
}

public class MapLine
{
    public int[] chips = new int[MapArray.Size];

    public MapLine Clone() => new() { chips = [.. chips] };
}
