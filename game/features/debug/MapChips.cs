/// <summary>
/// A map's chips, drawn over its picture: walls are green, floors white, all others red. Between the last two chips that were tapped, the straight line is blue
/// and the route around walls cyan.
/// </summary>
public sealed class MapChips : Component
{
    private const int Size = MapArray.Size;
    private static readonly byte[] Red = [255, 0, 0, 255], Green = [0, 255, 0, 255],
        Blue = [0, 0, 255, 255], Cyan = [0, 255, 255, 255], White = [255, 255, 255, 255];

    private readonly NavigationManager ways = new();
    private readonly byte[] pixels = new byte[4 * Size * Size];
    private IVector2 start, goal;

    public void Show(Map map)
    {
        ways.Init(map, isMarutai: true);
        Draw();
    }

    public void OnClick()
    {
        if (Touches.current is not { } touch || touch.camera == null) return;
        var finger = transform.ToLocal(touch.camera.ToWorld(touch.position));
        (start, goal) = (goal, Map.ToIntPosition(new Vector2(finger.x + Size * Map.cGridX / 2f, Size * Map.cGridY / 2f - finger.y)));
        Draw();
    }

    private void Draw()
    {
        for (int x = 0; x < Size; x++)
            for (int y = 0; y < Size; y++)
                Paint(new(x, y), ways.GetMapchip(x, y) switch { Map.Chip.Wall => Green, Map.Chip.Floor => White, _ => Red });
        foreach (var chip in NavigationManager.GetLine(start, goal)) Paint(chip, Blue);
        if (ways.FindNavigationRoute(start, goal)) ways.path.ForEach(node => Paint(new(node.x, node.y), Cyan));
        var picture = Get<UITexture>();
        if (picture.mainTexture != null) Destroy(picture.mainTexture);
        picture.mainTexture = new Texture(new Picture(Size, Size, [.. pixels])) { filter = TextureFilter.Point };
    }

    private void Paint(IVector2 chip, byte[] color) => color.CopyTo(pixels, color.Length * (chip.y * Size + chip.x));
}
