/// <summary>A curved arrow between two points. Its texture scrolls along it.</summary>
public class PolyLine : TrailEffect
{
    public enum ArrowType { Red, Blue }

    private const float Repeats = 2, ControlLength = 200, ShortestWay = 50, LongestWay = 450, FlatAt = 500;

    private static readonly List<PolyLine> polyLines = [];

    public Texture arrowTextureRed, arrowTextureBlue;
    /// <summary>In texture lengths per second.</summary>
    public float scrollSpeed = -3;

    public float arrowScale
    {
        set
        {
            if (isInitialized) material.textureScale = new(value, 1);
        }
    }

    public void SetArrow(ArrowType type, Vector2 start, Vector2 end, float startAlpha, float endAlpha)
    {
        if (!isInitialized)
        {
            Initialize();
            SetSideAlpha(startAlpha, endAlpha);
            polyLines.Add(this);
        }
        UpdateArrow(start, end);
        SetArrowType(type);
    }

    public void SetArrowType(ArrowType type)
    {
        material.mainTexture = type == ArrowType.Blue ? arrowTextureBlue : arrowTextureRed;
        if (material.mainTexture != null) material.mainTexture.wrap = TextureWrap.Repeat;
        arrowScale = Repeats;
    }

    /// <summary>Lays the arrow in an arc, which is higher if the points are closer together.</summary>
    public void UpdateArrow(Vector2 start, Vector2 end)
    {
        Vector2 way = end - start, control = start + way / 2;
        var aside = way.normalized * (1 - Math.Clamp(way.length, ShortestWay, LongestWay) / FlatAt) * ControlLength;
        control.y = Math.Max(control.y + Math.Abs(aside.x), Math.Max(start.y, end.y) + ControlLength);
        if (aside.y >= 0) control.y += Math.Abs(way.y) / 2;
        for (int i = 0; i < POSITION_COUNT; i++)
        {
            float t = (float)i / POSITION_LAST;
            positions[i] = start * ((1 - t) * (1 - t)) + control * (2 * (1 - t) * t) + end * (t * t);
        }
        TransformMesh();
    }

    protected override void OnFrame()
    {
        if (isInitialized) material.textureOffset = new((float)(Time.now * scrollSpeed % 1), 0);
    }

    /// <summary>Destroys all arrows at the end of a battle.</summary>
    public static void Free()
    {
        foreach (var line in polyLines)
            if (line != null) Destroy(line.sceneObject);
        polyLines.Clear();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        polyLines.Remove(this);
    }
}
