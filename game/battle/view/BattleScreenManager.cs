/// <summary>The battle's camera. Shows the whole field until it is built.</summary>
public partial class BattleScreenManager : RoutineManagerBase
{
    public void Initialize() { }

    public void Destroy() { }

    public void Update() { }

    public void SetZoom(float scale) { }

    public void ZoomReset() { }

    public void SetFollowTo(Vector2 point) { }

    public void SetTargetFollowRoot(Transform follow, Transform zoom) { }

    public void BossZoomSetting(float mountX) { }

    public void NormalZoomSetting() { }

    public void SetScreenShake(Vector2 scalar, Vector2 speed, float seconds) { }

    /// <summary>From a place in the view to one on the field, and back.</summary>
    public Vector2 FollowConvertToPoint(Vector2 point) => point;

    public Vector2 PointConvertToFollow(Vector2 point) => point;
}
