/// <summary>The coordinates of a battle. The positions of units are relative to the centre of the canvas, those of maps to their corner.</summary>
public partial class GameManager
{
    public static readonly Vector2 halfScreen = new(375, 667);
    public static readonly Rect mapArea = new(0, 0, 750, 1050);
    /// <summary>Where pushed units stay, and where touches control units.</summary>
    public static readonly Rect pushArea = new(-374, -666, 749, 1049), TouchArea = new(0, 200, 750, 850);

    private const int Cell = 32;

    private static readonly Vector2 Shift = new Vector2(mapArea.x, mapArea.y) - halfScreen;

    public float ScreenWidth => SystemConfig.virtualScreenWidth;
    public float ScreenHeight => SystemConfig.virtualScreenHeight;
    public float invWidth => 1 / ScreenWidth;
    public float invHeight => 1 / ScreenHeight;

    public static Vector2 MapToAreaCenter(Vector2 point) => point + Shift;

    public static Vector2 AreaCenterToMap(Vector2 point) => point - Shift;

    public static Vector2 PositionToInMapArea(Vector2 point) => new(
        Math.Clamp(point.x, Shift.x, Shift.x + mapArea.width), Math.Clamp(point.y, Shift.y, Shift.y + mapArea.height));

    /// <summary>Returns the cell in a grid of 20 by 20. Columns are counted from 1.</summary>
    public static IVector2 AreaCenterToMapGrid(Vector2 point)
    {
        var map = AreaCenterToMap(point);
        return new(((int)(map.x / GameUtility.cItemMapConvertX) + Cell) / Cell, (int)(map.y / GameUtility.cItemMapConvertY) / Cell);
    }

    /// <summary>Returns the position of a map's object on a screen with y upwards. A cell has 32 units.</summary>
    [Offered]
    public Vector2 ConvertMapPosition(int x, int y) => MapLoader.CellToScreen(x, y, container.mapFieldHeight);
}
