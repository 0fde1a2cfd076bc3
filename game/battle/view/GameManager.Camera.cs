/// <summary>What the battle's camera is asked for.</summary>
public partial class GameManager
{
    public void SafeZoomReset() => screenMng.ZoomReset();

    public void SafeZoom(float scale) => screenMng.SetZoom(scale);

    public void SafeTargetFollowRoot(Transform follow, Transform zoom) => screenMng.SetTargetFollowRoot(follow, zoom);

    public void SafeFollowTo(Vector2 point) => screenMng.SetFollowTo(GameUtility.mirrorWorld ? new(-point.x, point.y) : point);
}
