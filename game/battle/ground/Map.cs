/// <summary>The ground of a battle: 11 by 11 chips. Everything is wall until it is built.</summary>
public partial class Map : Component
{
    public const int cGridX = 75, cGridY = 105, cGridHxH = 32;

    public enum Chip
    {
        Wall, Floor, Enter, Exit, Rock, DeployFloor, VipFloor, Outer, DeployFloor1, DeployFloor2, DeployFloor3, DeployFloor4, DeployFloor5,
        DeployFloor6, Enter1 = 16, Enter2, Enter3, Enter4, Enter5, Enter6, Enter7, Enter8, Enter9, Enter10, Count,
    }

    [NotKept] public IVector2[] deployFloors = new IVector2[6];
    [NotKept] public List<WaveInfo> attackerSet = [];

    public static Vector2 ToPosition(IVector2 chip) => new(chip.x * cGridX, chip.y * cGridY);

    public static IVector2 ToIntPosition(Vector2 point) => new((int)MathF.Floor(point.x / cGridX), (int)MathF.Floor(point.y / cGridY));

    public bool isHit(int x, int y) => true;

    /// <summary>How far a circle gets.</summary>
    public Vector2 MoveCircle(Vector2 start, Vector2 move, float radius) => Vector2.zero;

    public List<IVector2> GetEnterPositions(int enterId) => [];

    /// <summary>The share of lost HP that a team regains on the way to the next map.</summary>
    public float GetDamageHealRate() => 0;
}
