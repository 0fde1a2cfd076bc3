/// <summary>Shows and hides a part of a screen. It slides, shrinks or grows into place while its widgets fade in, and disappears in the same way.</summary>
public sealed partial class Tween : Component
{
    public enum Type { Fix, Left, Right, Top, Bottom, ScaleDec, Same, ScaleInc }

    /// <summary>The position of hidden parts: far to the left, regardless of how they disappeared.</summary>
    private static readonly Vector3 Parked = new(-2000, 0, 0);

    private static readonly Vector3[] targetPositons =
        [new(), new(-1000, 0, 0), new(1000, 0, 0), new(0, 1700, 0), new(0, -1700, 0), new(), new(), new()];

    public int id;
    /// <summary>Whether it is shown and hidden together with its page.</summary>
    public bool isAutoPanelEnable = true;
    /// <summary>Whether all widgets below its own object are faded.</summary>
    public bool isAutoColors;
    /// <summary>The object that is moved.</summary>
    [Optional("its own object")] public Transform targetTransform;
    /// <summary>The widgets that are faded.</summary>
    public List<UIWidget> targetColors = [];
    public Type type = Type.Right;
    /// <summary>How it disappears. <see cref="Type.Same"/> is the reverse of how it appears.</summary>
    public Type outType = Type.Same;
    /// <summary>The progress per frame. It doesn't depend on the game's time, so that pages can also change while the game is paused.</summary>
    public float speed = 0.05f;
    /// <summary>The delay, as a multiple of the movement's duration.</summary>
    public float delay;
    /// <summary>Whether the delay comes before both movements. Otherwise, it follows the one that hides.</summary>
    public bool isBothDelay = true;
    /// <summary>Whether it only shrinks into place this time, without sliding.</summary>
    public bool isSelected;

    public Action callWhenTweenIn, callWhenTweenOut;

    private readonly List<float> orgAlphas = [];
    private Vector3 orgPosition, orgScale;
    private bool isStart, isFirst = true, isLastUpdate = true, isActive = true, isPause, _isOn;
    private float phase;

    /// <summary>The progress. It is 0 when hidden, and the delay plus 1 when shown.</summary>
    public float getPhase => phase;

    /// <summary>Whether it is moving and visible.</summary>
    public bool IsActive => isActive && isStart && targetTransform != null && targetTransform.sceneObject.isActive;

    public bool isAlive => IsActive || isOn;

    public bool IsPause { get => isPause; set => isPause = value; }

    /// <summary>Whether it is shown at the end of the movement. A change during the movement reverses it.</summary>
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

    /// <summary>Shows or hides it without a movement. The callback is called within this method.</summary>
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

    /// <summary>Stores the original alpha of each widget, at the same index as the widget.</summary>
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

    /// <summary>Shows or hides it without a movement. The callback is called in the next frame.</summary>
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
