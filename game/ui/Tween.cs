/// <summary>
/// Shows and hides a piece of a screen: it slides, shrinks or grows into its place while its widgets fade in, and leaves the same way.
/// </summary>
public sealed partial class Tween : Component
{
    public enum Type { Fix, Left, Right, Top, Bottom, ScaleDec, Same, ScaleInc }

    /// <summary>Where a hidden piece waits: far out on the left, whichever way it left.</summary>
    private static readonly Vector3 Parked = new(-2000, 0, 0);

    private static readonly Vector3[] targetPositons =
        [new(), new(-1000, 0, 0), new(1000, 0, 0), new(0, 1700, 0), new(0, -1700, 0), new(), new(), new()];

    public int id;
    /// <summary>Comes and goes with its page.</summary>
    public bool isAutoPanelEnable = true;
    /// <summary>Fades everything below its own object.</summary>
    public bool isAutoColors;
    /// <summary>What is moved.</summary>
    [Optional("its own object")] public Transform targetTransform;
    /// <summary>What is faded.</summary>
    public List<UIWidget> targetColors = [];
    public Type type = Type.Right;
    /// <summary>How it leaves; <see cref="Type.Same"/> is the way it came.</summary>
    public Type outType = Type.Same;
    /// <summary>The share of the motion in a frame. Pages come and go also while the game's own time stands still.</summary>
    public float speed = 0.05f;
    /// <summary>A wait, as long as so many motions.</summary>
    public float delay;
    /// <summary>The wait comes before both motions; else it follows the one that hides.</summary>
    public bool isBothDelay = true;
    /// <summary>This once it shrinks into place without sliding.</summary>
    public bool isSelected;

    public Action callWhenTweenIn, callWhenTweenOut;

    private readonly List<float> orgAlphas = [];
    private Vector3 orgPosition, orgScale;
    private bool isStart, isFirst = true, isLastUpdate = true, isActive = true, isPause, _isOn;
    private float phase;

    /// <summary>From 0, hidden, to the delay and 1, shown.</summary>
    public float getPhase => phase;

    /// <summary>It moves, and can be seen.</summary>
    public bool IsActive => isActive && isStart && targetTransform != null && targetTransform.sceneObject.isActive;

    public bool isAlive => IsActive || isOn;

    public bool IsPause { get => isPause; set => isPause = value; }

    /// <summary>Shown or hidden in the end. A change on the way turns the motion round.</summary>
    public bool isOn
    {
        get => _isOn;
        set
        {
            if (value == _isOn && !isFirst) return;
            isFirst = false;
            Go(value, phase);
        }
    }

    /// <summary>Takes the last look and tells its end within the call.</summary>
    public void SetOnImmediate(bool isOn)
    {
        StartUp();
        (_isOn, isActive, phase) = (isOn, true, isOn ? End : 0);
        if (isPause) return;
        Move();
        if (!isActive) Finish();
    }

    public void AddAlphaList(UIWidget widget)
    {
        if (widget == null) return;
        targetColors.Add(widget);
        RecordAlphas();
    }

    public void AddAlphaList(UIWidget[] widgets)
    {
        foreach (var widget in widgets) AddAlphaList(widget);
    }

    protected override void OnStart() => StartUp();

    protected override void OnFrame() => Step();

    private float End => delay + 1;

    private void StartUp()
    {
        if (isStart) return;
        isStart = true;
        isPause = false;
        isLastUpdate = isActive;
        if (targetTransform == null) targetTransform = transform;
        (orgPosition, orgScale) = (targetTransform.localPosition, targetTransform.localScale);
        if (isAutoColors)
        {
            targetColors.AddRange(GetAllBelow<UILabel>());
            targetColors.AddRange(GetAllBelow<UISprite>());
            targetColors.AddRange(GetAllBelow<UITexture>());
        }
        RecordAlphas();
    }

    /// <summary>Each widget's own alpha stands in the same place as the widget.</summary>
    private void RecordAlphas()
    {
        for (int i = orgAlphas.Count; i < targetColors.Count; i++) orgAlphas.Add(targetColors[i] == null ? 1 : targetColors[i].alpha);
    }

    private void Go(bool isOn, float from)
    {
        StartUp();
        (_isOn, isActive, phase) = (isOn, true, from);
        Step();
    }

    private void Step()
    {
        if (isPause) return;
        if (isActive) Move();
        else if (isLastUpdate) Finish();
    }

    private void Move()
    {
        phase = Math.Clamp(phase + (_isOn ? speed : -speed), 0, End);
        bool isAtEnd = phase.IsCloseTo(0) || phase.IsCloseTo(End);
        isActive = !isAtEnd;
        isLastUpdate = true;
        float shown = isAtEnd ? (_isOn ? 1 : 0) : Math.Clamp(_isOn || !isBothDelay ? phase - delay : phase, 0, 1);
        if (targetTransform != null) Place(shown);
        for (int i = 0; i < targetColors.Count; i++)
        {
            if (targetColors[i] != null) targetColors[i].alpha = shown * shown * orgAlphas[i];
        }
    }

    private void Place(float shown)
    {
        var look = _isOn || outType == Type.Same ? type : outType;
        float hidden = 1 - shown, size = Math.Max(0.01f, shown);
        targetTransform.localScale = look == Type.ScaleDec || isSelected ? new Vector3(orgScale.x + hidden, orgScale.y + hidden, orgScale.z)
            : look == Type.ScaleInc ? new Vector3(orgScale.x * size, orgScale.y * size, orgScale.z)
            : orgScale;
        targetTransform.localPosition = isSelected ? orgPosition : orgPosition + targetPositons[(int)look] * (hidden * hidden);
    }

    private void Finish()
    {
        isLastUpdate = isSelected = false;
        if (!_isOn && targetTransform != null) targetTransform.localPosition = orgPosition + Parked;
        (_isOn ? callWhenTweenIn : callWhenTweenOut)?.Invoke();
    }
}

[Offered]
public partial class Tween
{
    public void DebugOn() => Go(true, 0);

    public void DebugOff() => Go(false, End);

    /// <summary>Takes the last look at once; its end is told in the next frame.</summary>
    public void SetOn(bool isOn) => Go(isOn, isOn ? End : 0);

    public void SetStartIn(Type look)
    {
        type = look;
        DebugOn();
    }

    public void SetStartOut(Type look)
    {
        outType = look;
        DebugOff();
    }

    public void WriteOrgPositionX(float x) => orgPosition.x = x;
    public void WriteOrgPositionY(float y) => orgPosition.y = y;
    public void WriteOrgScaleY(float y) => orgScale.y = y;
}
