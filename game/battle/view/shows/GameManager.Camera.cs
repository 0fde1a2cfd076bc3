/// <summary>What the battle's camera is asked for.</summary>
public partial class GameManager
{
    public void SafeZoomReset() => screenMng.ZoomReset();

    public void SafeZoom(float scale) => screenMng.SetZoom(scale);

    public void SafeTargetFollowRoot(Transform follow, Transform zoom) => screenMng.SetTargetFollowRoot(follow, zoom);

    public void SafeFollowTo(Vector2 point) => screenMng.SetFollowTo(GameUtility.mirrorWorld ? new(-point.x, point.y) : point);

    /// <summary>A point of the screen on the field as the camera shows it, and back.</summary>
    /// <param name="flipY">It counts downwards.</param>
    public Vector2 SafeFollowConvertToPoint(Vector2 point, bool flipY) =>
        flipY ? screenMng.FollowConvertToPoint(point.FlipY()).FlipY() : screenMng.FollowConvertToPoint(point);

    [Offered]
    public Vector2 SafePointConvertToFollow(Vector2 point, bool flipY) =>
        flipY ? screenMng.PointConvertToFollow(point.FlipY()).FlipY() : screenMng.PointConvertToFollow(point);
}
