using static GameUtility;

/// <summary>
/// The battle's camera. It scales and moves the parent of everything on the field. A zoom of 0.5 shows the field twice as large.
/// Field coordinates start in the middle of the field, and y points up.
/// </summary>
public partial class BattleScreenManager : RoutineManagerBase
{
    public const float cMapHeight = 1050, cFieldWidth = 750, cFieldHeight = 1138;

    private const float cZoomTimeInv = 2, cFollowTimeInv = 2;
    private const float Closest = 0.5f, ShortestShake = 0.1f, PartOfGapInFrame = 0.3f;
    /// <summary>Half of the area that the camera may show, in both directions.</summary>
    private const float AreaWH = 656.25f;

    private Transform root, zoomRoot, followRoot;
    private int seenScreen = -1;
    private bool update = true;

    private float zoomLastScale = 1, zoomTime, zoomTargetTime, zoomBase = 1, zoomTarget = 1;
    private float zoomFarMax = 1, offset, subOffset, rootY;
    private Vector2 field, followTo, followLastPoint, followBase;
    private Vector2 shakeScalar, shakeSpeed = Vector2.one;
    private float followTime, shakeTime, shakeTimeInverse = 1;

    public float zoomScale { get; private set; } = 1;
    public float zoomScaleInv { get; private set; } = 1;
    /// <summary>The point of the field in the centre of the view.</summary>
    public Vector2 followPoint { get; private set; }

    public void Initialize() => Initialize(GameManager.instance.container.zoomRoot);

    /// <param name="root">The parent of everything that the camera shows.</param>
    public void Initialize(Transform root)
    {
        this.root = root;
        Measure();
        (zoomScale, zoomScaleInv, zoomLastScale, zoomBase, zoomTarget) = (1, 1, 1, 1, 1);
        zoomTime = zoomTargetTime = followTime = shakeTime = 0;
        zoomRoot = followRoot = null;
        followPoint = followTo = followLastPoint = followBase = Vector2.zero;
        update = true;
    }

    public void Destroy() => root = zoomRoot = followRoot = null;

    private void Measure()
    {
        seenScreen = Screen.version;
        float height = SystemConfig.virtualScreenHeight, margin = (VerticalResolution.seenHeight - height) / 2, fieldHeight = margin + cFieldHeight;
        zoomFarMax = 2 * AreaWH / fieldHeight;
        field = new(VerticalResolution.seenWidth / 2, fieldHeight / 2);
        subOffset = margin + (cMapHeight - fieldHeight) / 2;
        rootY = (height - cMapHeight) / 2;
        update = true;
    }

    // ---- requests -----------------------------------------------------------------------------------------------

    /// <summary>Zooms to this scale and stays there.</summary>
    public void SetZoom(float scale)
    {
        zoomTarget = scale;
        zoomLastScale = zoomScale;
        (zoomTime, zoomTargetTime) = (0, 1);
    }

    public void SetFollowTo(Vector2 point) => (followLastPoint, followTo, followTime) = (followPoint, point, 1);

    /// <summary>While these objects exist, the view is centred on the first and takes its zoom from the scale of the second.</summary>
    public void SetTargetFollowRoot(Transform follow, Transform zoom)
    {
        (followRoot, zoomRoot) = (follow, zoom);
        followTime = 1;
        ZoomToBase();
    }

    /// <summary>Returns to the default view.</summary>
    public void ZoomReset()
    {
        followRoot = zoomRoot = null;
        zoomTarget = 1;
        ZoomToBase();
        SetFollowTo(followBase);
    }

    private void ZoomToBase()
    {
        zoomLastScale = zoomScale;
        (zoomTime, zoomTargetTime) = (1, 0);
    }

    /// <summary>Shows a boss of several parts as a whole, with the view moved towards the boss's side.</summary>
    public void BossZoomSetting(float mountX)
    {
        zoomBase = zoomFarMax;
        followBase = new(Math.Sign(mountX) * (zoomFarMax - 1) * SystemConfig.virtualScreenWidth / 2, 0);
        ZoomReset();
    }

    public void NormalZoomSetting()
    {
        zoomBase = 1;
        followBase = Vector2.zero;
        ZoomReset();
    }

    /// <param name="speed">The number of swings in each direction.</param>
    public void SetScreenShake(Vector2 scalar, Vector2 speed, float seconds)
    {
        (shakeScalar, shakeSpeed, shakeTime) = (scalar, speed, 1);
        shakeTimeInverse = 1 / Math.Max(ShortestShake, seconds);
    }

    // Called by motions.
    public void Shake(float far, float speed, float seconds) =>
        SetScreenShake(new(far, far), new(speed + Dice.Range(0f, 1f), speed + Dice.Range(0f, 1f)), seconds);
    public void ShakeVertical(float far, float speed, float seconds) => SetScreenShake(new(0, far), new(0, speed), seconds);
    public void ShakeHorizon(float far, float speed, float seconds) => SetScreenShake(new(far, 0), new(speed, 0), seconds);

    /// <summary>Converts a point of the view to the point of the field below it.</summary>
    public Vector2 FollowConvertToPoint(Vector2 point) => point * zoomScale + followPoint;

    public Vector3 FollowConvertToPoint(Vector3 point) => WithZ(FollowConvertToPoint((Vector2)point), point.z * zoomScale);

    /// <summary>Returns the x position, closest to the given one, at which something of this width is completely visible.</summary>
    public float KeepInView(float x, float width)
    {
        float room = Math.Max(0, cFieldWidth * zoomScale - width) / 2;
        return Math.Clamp(x, followPoint.x - room, followPoint.x + room);
    }

    private static Vector3 WithZ(Vector2 point, float z) => new(point.x, point.y, z);

    // ---- frame update -------------------------------------------------------------------------------------------

    public void Update()
    {
        if (root == null) return;
        if (seenScreen != Screen.version) Measure();
        if (MoveZoom() || update) ApplyZoom();
        if (MoveFollow()) update = true;
        var point = followPoint;
        if (shakeTime > 0)
        {
            point -= Swing();
            update = true;
        }
        if (update) Apply(point);
    }

    private bool MoveZoom()
    {
        if (zoomRoot != null)
        {
            zoomScale = zoomLastScale = Lerp(zoomLastScale, zoomRoot.localScale.x, PartOfGapInFrame);
            zoomTime = 0;
        }
        else if (zoomTargetTime > 0) zoomScale = Way(zoomLastScale, zoomTarget, ref zoomTargetTime);
        else if (zoomTime > 0) zoomScale = Way(zoomLastScale, zoomBase, ref zoomTime);
        else return false;
        return update = true;
    }

    private static float Way(float from, float to, ref float rest)
    {
        rest = Math.Max(0, rest - cZoomTimeInv * Time.delta);
        return Lerp(from, to, EaseOutQuart(1 - rest));
    }

    private void ApplyZoom()
    {
        zoomScale = Math.Min(Math.Max(zoomScale, Closest), zoomFarMax); // in a very narrow window, zoomFarMax is the smaller one
        zoomScaleInv = 1 / zoomScale;
        root.localScale = new(zoomScaleInv, zoomScaleInv, 1);
        offset = rootY * (1.25f - zoomScale) - zoomScale * subOffset;
    }

    private bool MoveFollow()
    {
        if (followRoot != null)
        {
            followPoint = FollowConvertToPoint((Vector2)followRoot.position * (SystemConfig.virtualScreenHeight / 2));
            return true;
        }
        if (followTime <= 0) return false;
        followTime = Math.Max(0, followTime - cFollowTimeInv * Time.delta);
        followPoint = Vector2.Lerp(followLastPoint, followTo, EaseOutQuart(1 - followTime));
        return true;
    }

    private Vector2 Swing()
    {
        shakeTime = Math.Max(0, shakeTime - Time.delta * shakeTimeInverse);
        float turn = 2 * MathF.PI * shakeTime;
        return new Vector2(MathF.Sin(turn * shakeSpeed.x), MathF.Sin(turn * shakeSpeed.y)) * shakeScalar * EaseOutCubic(shakeTime);
    }

    private void Apply(Vector2 point)
    {
        followPoint = Inside(followPoint);
        root.localPosition = -Inside(point) * zoomScaleInv;
        update = false;
    }

    /// <summary>Limits the point so that nothing outside of the field is visible.</summary>
    private Vector2 Inside(Vector2 point)
    {
        float x = Math.Max(0, AreaWH - field.x * zoomScale), y = Math.Max(0, AreaWH - field.y * zoomScale);
        return new(Math.Clamp(point.x, -x, x), Math.Clamp(point.y, offset - y, offset + y));
    }
}

[Offered]
public partial class BattleScreenManager
{
    public Vector2 PointConvertToFollow(Vector2 point) => (point - followPoint) * zoomScaleInv;
    public Vector3 PointConvertToFollow(Vector3 point) => WithZ(PointConvertToFollow((Vector2)point), point.z * zoomScaleInv);
}
