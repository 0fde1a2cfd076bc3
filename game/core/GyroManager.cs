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

    private const int ReadoutSize = 30, ReadoutSpacing = 10, ReadoutWidth = 300;

    /// <summary>Shows how the device is held, which helps to adjust the limits.</summary>
    private UILabel readout;

    protected override void OnStart()
    {
        var corner = new SceneObject("readout") { layer = sceneObject.layer };
        corner.transform.SetParent(transform);
        corner.Add<UIAnchor>().side = Pivot.TopLeft;
        readout = corner.Add<UILabel>();
        (readout.pivot, readout.fontSize, readout.spacingY, readout.color) = (Pivot.TopLeft, ReadoutSize, ReadoutSpacing, Color.Rgb(255, 0, 0));
        (readout.overflow, readout.width) = (LabelOverflow.ResizeHeight, ReadoutWidth);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        var angles = _rotation.eulerAngles;
        var limitedAngles = new Vector3(
            Limit(angles.x, minLimit.x, maxLimit.x), Limit(angles.y, minLimit.y, maxLimit.y), Limit(angles.z, minLimit.z, maxLimit.z));
        var limited = Quaternion.Euler(limitedAngles);
        foreach (var target in targets) target.transform.localRotation = limited;
        readout.text = $"{Say(angles.x, angles.y, angles.z)}\n{Say(limitedAngles.x, limitedAngles.y, limitedAngles.z)}\n{Say(limited.x, limited.y, limited.z, limited.w)}";
    }

    /// <summary>Formats the numbers as one line.</summary>
    private static string Say(params float[] numbers) => string.Join("  ", numbers.Select(static number => $"{number:0.0}"));

    /// <summary>Treats angles above 180 degrees as negative.</summary>
    private static float Limit(float angle, float min, float max)
    {
        float limited = Math.Clamp(angle > 180 ? angle - 360 : angle, min, max);
        return limited < 0 ? limited + 360 : limited;
    }
}
