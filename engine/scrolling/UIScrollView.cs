namespace Engine;

/// <summary>
/// Lets the player scroll the content of a clipping panel. The panel moves and its clip region moves in the opposite direction, so the visible window stays in
/// place. The content keeps moving after a flick, and springs back from beyond its ends.
/// </summary>
[Steps(StepOrder.Last)] // after the rows have changed
public class UIScrollView : Component
{
    public enum Movement { Horizontal, Vertical, Both }

    private const float Friction = 3.5f, EdgeFriction = 20, Slowest = 20;

    public Movement movement = Movement.Vertical;

    /// <summary>Whether the content springs back when it was dragged beyond its ends.</summary>
    public bool restrictsWithin = true;

    /// <summary>Where content that is smaller than the window is aligned.</summary>
    public Pivot contentPivot = Pivot.TopLeft;

    /// <summary>The distance that one step of the mouse wheel scrolls.</summary>
    public float wheelStep = 120;

    public CallbackList onDragStarted = new();
    public CallbackList onDragFinished = new();

    /// <summary>Called when the player releases the view, even without dragging: a touch alone stops any movement.</summary>
    public CallbackList onReleased = new();

    /// <summary>Called when nothing moves the content any more: neither a touch, nor momentum, nor a spring.</summary>
    public CallbackList onStopped = new();

    private Vector2 lastPoint, dragged;
    private double swiped;
    private Rect? knownBounds;
    private bool isPressed, isLetGo, wasMoving;

    public UIPanel panel => Get<UIPanel>();

    public bool isDragging { get; private set; }

    /// <summary>In units per second.</summary>
    public Vector3 currentMomentum { get; set; }

    public bool canMoveHorizontally => movement != Movement.Vertical;
    public bool canMoveVertically => movement != Movement.Horizontal;

    /// <summary>The area of all widgets in the panel, in the panel's space.</summary>
    public Rect bounds => knownBounds ??= MeasureBounds();

    /// <summary>Call this when the size of the content has changed.</summary>
    public void InvalidateBounds() => knownBounds = null;

    private Rect MeasureBounds()
    {
        Vector2 min = new(float.MaxValue, float.MaxValue), max = new(float.MinValue, float.MinValue);
        if (sceneObject.isActiveSelf) Include(transform, transform.worldToLocal, ref min, ref max);
        return min.x > max.x ? new Rect(panel.clipArea.x, panel.clipArea.yMax, 0, 0) : new Rect(min.x, min.y, max.x - min.x, max.y - min.y);
    }

    private static void Include(Transform at, in Matrix toPanel, ref Vector2 min, ref Vector2 max)
    {
        var widget = at.sceneObject.Get<UIWidget>();
        if (widget is not null)
        {
            var area = widget.localArea;
            var place = Placement.Of(toPanel, at.localToWorld);
            for (int corner = 0; corner < 4; corner++)
            {
                var point = place.Point(new Vector3((corner & 1) == 0 ? area.x : area.xMax, (corner & 2) == 0 ? area.y : area.yMax));
                min = new Vector2(Math.Min(min.x, point.x), Math.Min(min.y, point.y));
                max = new Vector2(Math.Max(max.x, point.x), Math.Max(max.y, point.y));
            }
        }
        for (int i = 0; i < at.childCount; i++)
            if (at.GetChild(i) is var child && child.sceneObject.isActiveSelf) Include(child, toPanel, ref min, ref max);
    }

    /// <summary>Moves the content, while the window stays in place.</summary>
    public void MoveBy(Vector3 way)
    {
        if (way == Vector3.zero) return;
        transform.localPosition += way;
        panel.clipOffset -= (Vector2)way;
    }

    /// <summary>Returns how far the content must move to fill the window again.</summary>
    public Vector3 Overshoot()
    {
        var window = panel.clipArea;
        var soft = panel.clipSoftness;
        var content = bounds;
        return new Vector3(
            canMoveHorizontally ? Way(content.x, content.xMax, window.x + soft.x, window.xMax - soft.x, contentPivot.X()) : 0,
            canMoveVertically ? Way(content.y, content.yMax, window.y + soft.y, window.yMax - soft.y, contentPivot.Y()) : 0);
    }

    private static float Way(float from, float to, float windowFrom, float windowTo, float pivot)
    {
        if (to - from <= windowTo - windowFrom) return windowFrom + (windowTo - windowFrom) * pivot - (from + (to - from) * pivot);
        if (from > windowFrom) return windowFrom - from;
        return to < windowTo ? windowTo - to : 0;
    }

    /// <summary>Returns to the start without an animation.</summary>
    public void ResetPosition()
    {
        Halt();
        InvalidateBounds();
        var window = panel.clipArea;
        var soft = panel.clipSoftness;
        var content = bounds;
        float x = contentPivot.X(), y = contentPivot.Y();
        MoveBy(new Vector3(
            canMoveHorizontally ? window.x + soft.x + (window.width - 2 * soft.x) * x - (content.x + content.width * x) : 0,
            canMoveVertically ? window.y + soft.y + (window.height - 2 * soft.y) * y - (content.y + content.height * y) : 0));
    }

    /// <summary>The scroll position: (0, 0) is the upper left end of the content and (1, 1) the lower right one.</summary>
    public Vector2 share
    {
        get
        {
            Rect window = panel.clipArea, content = bounds;
            float across = content.width - window.width, down = content.height - window.height;
            return new Vector2(across > 0 ? (window.x - content.x) / across : 0, down > 0 ? (content.yMax - window.yMax) / down : 0);
        }
        set
        {
            Halt();
            Rect window = panel.clipArea, content = bounds;
            float across = Math.Max(0, content.width - window.width), down = Math.Max(0, content.height - window.height);
            MoveBy(new Vector3(
                canMoveHorizontally ? window.x - (content.x + across * value.x) : 0,
                canMoveVertically ? window.yMax - (content.yMax - down * value.y) : 0));
        }
    }

    /// <summary>Springs back if the content doesn't fill the window. Returns whether it had to move.</summary>
    public bool RestrictWithinBounds(bool atOnce = false)
    {
        var way = Overshoot();
        if (way.lengthSquared < 0.25f) return false;
        if (atOnce) MoveBy(way);
        else UISpring.Begin(sceneObject, transform.localPosition + way, 13);
        return true;
    }

    /// <summary>Stops momentum and spring at the current position.</summary>
    public void Halt()
    {
        currentMomentum = Vector3.zero;
        isLetGo = false;
        var spring = Get<UISpring>();
        if (spring != null) spring.enabled = false;
    }

    /// <summary>A view that is switched off during a drag won't get the release.</summary>
    internal override void SwitchedOff() => isPressed = isDragging = false;

    // ---- touch events, forwarded by the objects on the view -----------------------------------------------------

    public void Press(bool isDown)
    {
        if (!enabled || isDown == isPressed) return;
        isPressed = isDown;
        if (isDown)
        {
            Halt();
            InvalidateBounds();
            lastPoint = TouchedPoint();
            dragged = Vector2.zero;
            return;
        }
        isLetGo = true;
        if (isDragging) onDragFinished.Run();
        isDragging = false;
        onReleased.Run();
    }

    public void Drag()
    {
        if (!enabled || !isPressed || !Touches.current.isDragging) return;
        var point = TouchedPoint();
        if (!isDragging)
        {
            isDragging = true;
            lastPoint = point; // including the distance before the drag started would make the content jump
            onDragStarted.Run();
        }
        dragged += Allowed(point - lastPoint);
        lastPoint = point;
    }

    public void Scroll(float steps)
    {
        if (!enabled || (onReleased.count > 0 && IsSameSwipe(steps))) return;
        Halt();
        InvalidateBounds();
        var way = Allowed(canMoveVertically ? new Vector2(0, -steps * wheelStep) : new Vector2(steps * wheelStep, 0));
        MoveBy(way);
        RestrictWithinBounds(atOnce: true);
        if (onReleased.count == 0) return;
        currentMomentum = (Vector3)way / Time.unscaledDelta; // UICenterOnChild treats this as a flick
        onReleased.Run();
        currentMomentum = Vector3.zero;
    }

    /// <summary>
    /// Whether a step belongs to the same swipe as the previous one. Touchpads report a swipe as many steps, of which only the first may move to the next item.
    /// Unlike those of most wheels, they are rarely whole numbers.
    /// </summary>
    private bool IsSameSwipe(float steps)
    {
        const double Pause = 0.15;
        bool isSame = steps % 1 != 0 && Time.realNow - swiped < Pause;
        swiped = Time.realNow;
        return isSame;
    }

    private Vector2 Allowed(Vector2 way) => new(canMoveHorizontally ? way.x : 0, canMoveVertically ? way.y : 0);

    /// <summary>Returns the position of the touch, in the space in which the panel moves.</summary>
    private Vector2 TouchedPoint()
    {
        var touch = Touches.current;
        if (touch == null || touch.camera == null) return lastPoint;
        var world = touch.camera.ToWorld(touch.position);
        return transform.parent is null ? world : transform.parent.ToLocal(world);
    }

    protected override void OnAfterFrame()
    {
        if (isPressed && Touches.all.Count == 0) Press(false); // the touched object was destroyed and can't forward the release
        if (isPressed) Follow();
        else Glide();
        var spring = Get<UISpring>();
        bool isMoving = isPressed || currentMomentum != Vector3.zero || (spring != null && spring.enabled);
        if (wasMoving && !isMoving) onStopped.Run();
        wasMoving = isMoving;
    }

    private void Follow()
    {
        Vector2 way = dragged;
        dragged = Vector2.zero;
        if (restrictsWithin && Overshoot() != Vector3.zero) way *= 0.5f; // the content resists beyond its ends
        MoveBy(way);
        currentMomentum = Vector3.Lerp(currentMomentum, (Vector3)way / Time.unscaledDelta, 0.35f);
    }

    private void Glide()
    {
        if (currentMomentum == Vector3.zero && !isLetGo) return;
        MoveBy(currentMomentum * Time.unscaledDelta);
        bool isBeyond = restrictsWithin && Overshoot() != Vector3.zero;
        currentMomentum *= MathF.Exp(-(isBeyond ? EdgeFriction : Friction) * Time.unscaledDelta);
        if (currentMomentum.length > Slowest) return;
        currentMomentum = Vector3.zero;
        isLetGo = false;
        if (restrictsWithin) RestrictWithinBounds();
    }
}
