/// <summary>The chips of the map. Everything outside is a wall.</summary>
public partial class Map
{
    private const int HalfChip = 37;

    public int GetMap(int x, int y) => GetMap(x, y, map, mapContext);

    public int GetMap(IVector2 chip) => GetMap(chip.x, chip.y);

    public int GetMap(Vector2 point) => GetMap((int)(point.x / cGridX), (int)(point.y / cGridY));

    public static int GetMap(int x, int y, int[,] grid, MapContext context)
    {
        if ((uint)x >= MapArray.Size || (uint)y >= MapArray.Size) return (int)Chip.Wall;
        return context != null && context.walls.Contains(new(x, y)) ? (int)Chip.Wall : grid[x, y];
    }

    // ---- kinds --------------------------------------------------------------------------------------------------

    public bool isHit(int x, int y) => isHit(GetMap(x, y));

    public bool isHit(IVector2 chip) => isHit(GetMap(chip));

    public bool isHit(Vector3 point) => isHit(GetMap((Vector2)point));

    /// <summary>Whether units can't pass.</summary>
    public static bool isHit(int chip) => (Chip)chip is Chip.Wall or Chip.Rock;

    public static bool isPut(int chip) => (Chip)chip is Chip.DeployFloor or >= Chip.DeployFloor1 and <= Chip.DeployFloor6;

    public static bool isEnter(int chip) => (Chip)chip is Chip.Enter or >= Chip.Enter1 and <= Chip.Enter10;

    // ---- positions ----------------------------------------------------------------------------------------------

    /// <summary>Returns the position of a chip on the field.</summary>
    public static Vector2 ToPosition(IVector2 chip) => new Vector2(chip.x * cGridX, chip.y * cGridY) + GameUtility.cMapDeployOffset;

    public static IVector2 ToIntPosition(Vector2 point) => new((int)MathF.Floor(point.x / cGridX), (int)MathF.Floor(point.y / cGridY));

    /// <summary>Returns the chips of an entrance, row by row.</summary>
    public List<IVector2> GetEnterPositions(int enterId) =>
        enters.FindAll(chip => map[chip.x, chip.y] is var kind && (kind == (int)Chip.Enter || kind == (int)Chip.Enter1 + enterId - 1));
}

public static class ChipExt
{
    public static bool IsMovableChip(this Map.Chip chip) => chip != Map.Chip.Wall;

    [Offered]
    public static bool IsDismovableChip(this Map.Chip chip) => chip == Map.Chip.Wall;
}

[Offered]
public partial class Map
{
    public static bool isWall(int chip) => (Chip)chip is Chip.Wall or Chip.Rock or Chip.Outer;

    private static (int, int) ToIntPositionRange(float value, int size)
    {
        int whole = (int)MathF.Floor(value), chip = whole / size;
        return whole - size * chip > HalfChip ? (chip, Math.Min(MapArray.Size - 1, chip + 1)) : (Math.Max(chip - 1, 0), chip);
    }

    /// <summary>Returns the eight surrounding chips as bits. The upper left one is the highest bit.</summary>
    public int GetHits(int x, int y)
    {
        int hits = 0;
        for (int dy = -1; dy <= 1; dy++)
        {
            for (int dx = -1; dx <= 1; dx++)
            {
                if (dx != 0 || dy != 0) hits = hits << 1 | (isHit(x + dx, y + dy) ? 1 : 0);
            }
        }
        return hits;
    }

    public IVector2 GetVipPosition()
    {
        for (int y = 0; y < MapArray.Size; y++)
        {
            for (int x = 0; x < MapArray.Size; x++)
            {
                if (map[x, y] == (int)Chip.VipFloor) return new(x, y);
            }
        }
        return new(-1, -1);
    }

    public static bool isHit(int x, int y, int[,] grid, MapContext context) => isHit(GetMap(x, y, grid, context));
    public static bool isFloor(int chip) => !isWall(chip);

    /// <summary>Returns the chip, and the nearer one of its neighbours.</summary>
    public static (int min, int max) ToIntPositionRangeX(float x) => ToIntPositionRange(x, cGridX);

    public static (int min, int max) ToIntPositionRangeY(float y) => ToIntPositionRange(y, cGridY);
}
