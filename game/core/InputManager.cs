public enum TouchAction { None, Touch, Hold, Move, End }

public enum PageFlickDir { None = -1, Down, Right, Up, Left }

/// <summary>
/// What the first finger does in this frame, in layout units from the top left, with y growing downwards. It is updated before all other components.
/// </summary>
[Steps(StepOrder.First)]
public sealed class InputManager : Component
{
    /// <summary>How far a finger may move while it still counts as holding.</summary>
    private const float HoldRadius = 6;

    /// <summary>How fast a finger must be when it is lifted to count as a flick, in units per frame.</summary>
    private const float flickInertia = 12;

    private static InputManager instance;

    private TouchAction action = TouchAction.None;
    private Vector2 tapPos, inputPos, lastInputPos, inertia;
    private bool isHold;
    private float holdTime;
    private PageFlickDir flickDir = PageFlickDir.None;
    private VirtualResolution _vr;

    public static InputManager getInstance => instance;

    public static void Create()
    {
        if (instance == null) instance = new SceneObject(nameof(InputManager)).Add<InputManager>();
    }

    public static void Delete()
    {
        if (instance != null) Destroy(instance.sceneObject);
        instance = null;
    }

    public bool isTouch_None => action == TouchAction.None;
    public bool isTouch_Touch => action == TouchAction.Touch;
    public bool isTouch_Hold => action == TouchAction.Hold;
    public bool isTouch_Move => action == TouchAction.Move;
    public bool isTouch_End => action == TouchAction.End;

    public TouchAction Action => action;
    public float HoldTime => holdTime;
    public Vector2 TouchPos => inputPos;

    /// <summary>The touch position relative to the centre of the screen.</summary>
    public Vector2 TouchPos_Center => inputPos - ScreenSize / 2;

    public Vector2 Move => inputPos - lastInputPos;

    /// <summary>The movement smoothed over the last frames.</summary>
    public Vector2 Inertia => inertia;

    /// <summary>The direction of a flick that ends in this frame.</summary>
    public PageFlickDir FlickDir => flickDir;

    /// <summary>Changes with the window.</summary>
    public Vector2 ScreenSize => _vr != null ? new Vector2(_vr.virtualWidth, _vr.virtualHeight) : new Vector2(Screen.width, Screen.height);

    public Vector2 GetTouchAreaClamp(Rect area, bool toCenter)
    {
        var clamped = new Vector2(Math.Clamp(inputPos.x, area.x, area.xMax), Math.Clamp(inputPos.y, area.y, area.yMax));
        return toCenter ? clamped - ScreenSize / 2 : clamped;
    }

    public void SetVR(VirtualResolution vr) => _vr = vr;

    public void SetVRIsNull(VirtualResolution vr)
    {
        if (_vr == null) SetVR(vr);
    }

    protected override void OnFrame()
    {
        flickDir = PageFlickDir.None;
        action = TouchAction.None;
        lastInputPos = inputPos;
        if (Touches.all.Count == 0) return;

        var touch = Touches.all[0];
        inputPos = ToLayout(touch.position);
        if (touch.phase == TouchPhase.Began) Begin();
        else if (touch.phase == TouchPhase.Ended) End();
        else HoldOrMove();
    }

    private Vector2 ToLayout(Vector2 pixel) =>
        _vr != null ? _vr.GetMousePosition(pixel).FlipY() : new Vector2(pixel.x, Screen.height - pixel.y);

    private void Begin()
    {
        lastInputPos = tapPos = inputPos;
        inertia = Vector2.zero;
        holdTime = 0;
        action = TouchAction.Touch;
        isHold = true;
    }

    private void HoldOrMove()
    {
        if (isHold)
        {
            holdTime += Time.delta;
            isHold = (inputPos - tapPos).lengthSquared <= HoldRadius * HoldRadius;
        }
        else holdTime = 0;
        action = isHold ? TouchAction.Hold : TouchAction.Move;
        inertia = 0.5f * inertia + 0.5f * Move;
    }

    private void End()
    {
        holdTime = 0;
        isHold = false;
        action = TouchAction.End;
        if (Math.Abs(inertia.x) > flickInertia) flickDir = inertia.x < 0 ? PageFlickDir.Left : PageFlickDir.Right;
        else if (Math.Abs(inertia.y) > flickInertia) flickDir = inertia.y < 0 ? PageFlickDir.Up : PageFlickDir.Down;
    }
}
