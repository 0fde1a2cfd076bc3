/// <summary>Controls the battle's camera.</summary>
public partial class GameManager
{
    public void SafeZoomReset() => screenMng.ZoomReset();

    public void SafeZoom(float scale) => screenMng.SetZoom(scale);

    public void SafeTargetFollowRoot(Transform follow, Transform zoom) => screenMng.SetTargetFollowRoot(follow, zoom);

    public void SafeFollowTo(Vector2 point) => screenMng.SetFollowTo(GameUtility.mirrorWorld ? new(-point.x, point.y) : point);

    /// <summary>Converts a point of the screen to the field below it.</summary>
    /// <param name="flipY">Whether y points down.</param>
    public Vector2 SafeFollowConvertToPoint(Vector2 point, bool flipY) =>
        flipY ? screenMng.FollowConvertToPoint(point.FlipY()).FlipY() : screenMng.FollowConvertToPoint(point);

    [Offered]
    public Vector2 SafePointConvertToFollow(Vector2 point, bool flipY) =>
        flipY ? screenMng.PointConvertToFollow(point.FlipY()).FlipY() : screenMng.PointConvertToFollow(point);
}
