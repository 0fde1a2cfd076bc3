public class GyroBaseManager : Component
{
    protected Quaternion _rotation = Quaternion.identity;

    protected override void OnCreated() => Gyroscope.isOn = true;
    protected override void OnFrame() => _rotation = Gyroscope.attitude;
    protected override void OnDestroyed() => Gyroscope.isOn = false;
}

/// <summary>Tilts objects with the device, within limits in degrees.</summary>
public class GyroManager : GyroBaseManager
{
    public Vector3 minLimit, maxLimit;
    public List<SceneObject> targets = [];

    protected override void OnFrame()
    {
        base.OnFrame();
        var angles = _rotation.eulerAngles;
        var limited = Quaternion.Euler(new Vector3(
            Limit(angles.x, minLimit.x, maxLimit.x), Limit(angles.y, minLimit.y, maxLimit.y), Limit(angles.z, minLimit.z, maxLimit.z)));
        foreach (var target in targets) target.transform.localRotation = limited;
    }

    /// <summary>Angles beyond half a turn count backwards.</summary>
    private static float Limit(float angle, float min, float max)
    {
        float limited = Math.Clamp(angle > 180 ? angle - 360 : angle, min, max);
        return limited < 0 ? limited + 360 : limited;
    }
}
