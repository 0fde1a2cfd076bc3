/// <summary>A frame of light around an area.</summary>
public sealed class TutorialFocus : Component
{
    private static readonly Curve Pulse = new(new(0, 0), new(1, 1)); // starts and ends slowly

    public void SetFocus(Vector2 centre, Vector2 size)
    {
        const int Distance = 35; // between the area and the frame
        (centre, size) = OnCanvas(centre, size + new Vector2(2 * Distance, 2 * Distance));
        transform.localPosition = new(centre.x, centre.y, transform.localPosition.z);
        Get<UISprite>().SetSize((int)size.x, (int)size.y);
    }

    /// <summary>Limits an area to the canvas, so that all sides of its frame are visible.</summary>
    private static (Vector2 centre, Vector2 size) OnCanvas(Vector2 centre, Vector2 size)
    {
        const float unlit = 16; // the outer part of the frame's border
        var edge = new Vector2(SystemConfig.virtualScreenWidth / 2 + unlit, SystemConfig.virtualScreenHeight / 2 + unlit);
        var low = new Vector2(Math.Max(centre.x - size.x / 2, -edge.x), Math.Max(centre.y - size.y / 2, -edge.y));
        var high = new Vector2(Math.Min(centre.x + size.x / 2, edge.x), Math.Min(centre.y + size.y / 2, edge.y));
        return ((low + high) * 0.5f, high - low);
    }

    public void SetFocusScaling(float width, float height)
    {
        var scale = sceneObject.Add<TweenScale>();
        (scale.from, scale.to, scale.duration, scale.style, scale.curve) = (Vector3.one, new(width, height, 1), 1, TweenStyle.PingPong, Pulse);
    }

    public void SetFocusAlpha(float to)
    {
        var alpha = sceneObject.Add<TweenAlpha>();
        (alpha.from, alpha.to, alpha.duration, alpha.style, alpha.curve) = (1, to, 1, TweenStyle.PingPong, Pulse);
    }
}
