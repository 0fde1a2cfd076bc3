namespace Engine;

/// <summary>
/// Lets the player drag what a clipping panel shows. The panel moves and its clip region moves back, so the window stays in
/// place. What is flicked glides on, and beyond its ends it springs back.
/// </summary>
[Steps(StepOrder.Last)] // after whatever the rows do
public class UIScrollView : Component
{
    public enum Movement { Horizontal, Vertical, Both }

    private const float Friction = 3.5f, EdgeFriction = 20, Slowest = 20;

    public Movement movement = Movement.Vertical;

    /// <summary>Springs back when it was drawn beyond its ends.</summary>
    public bool restrictsWithin = true;

    /// <summary>The end at which content lies that is smaller than the window.</summary>
    public Pivot contentPivot = Pivot.TopLeft;

    /// <summary>How many units a step of the mouse wheel moves.</summary>
    public float wheelStep = 120;

    public CallbackList onDragStarted = new();
    public CallbackList onDragFinished = new();

    /// <summary>Runs when the player lets go, dragged or not: a touch alone has stopped whatever moved.</summary>
    public CallbackList onReleased = new();

    /// <summary>Runs when nothing moves any more: neither finger, nor momentum, nor spring.</summary>
    public CallbackList onStopped = new();

    private Vector2 lastPoint, dragged;
    private double swiped;
    private Rect? knownBounds;
    private bool isPressed, isLetGo, wasMoving;

    public UIPanel panel => Get<UIPanel>();

    public bool isDragging { get; private set; }

    /// <summary>Units a second.</summary>
    public Vector3 currentMomentum { get; set; }

    public bool canMoveHorizontally => movement != Movement.Vertical;
    public bool canMoveVertically => movement != Movement.Horizontal;

    /// <summary>Everything that the panel holds, in the panel's space.</summary>
    public Rect bounds => knownBounds ??= MeasureBounds();

    /// <summary>The content has changed its size.</summary>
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

    /// <summary>Moves the content; the window stays.</summary>
    public void MoveBy(Vector3 way)
    {
        if (way == Vector3.zero) return;
        transform.localPosition += way;
        panel.clipOffset -= (Vector2)way;
    }

    /// <summary>How far the content must move so that no window is left empty.</summary>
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

    /// <summary>Back to the beginning, without a way.</summary>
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

    /// <summary>Where the window stands between the content's ends: 0, 0 is the upper left one and 1, 1 the lower right one.</summary>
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

    /// <summary>Springs back to where content is. True when there was a way to go.</summary>
    public bool RestrictWithinBounds(bool atOnce = false)
    {
        var way = Overshoot();
        if (way.lengthSquared < 0.25f) return false;
        if (atOnce) MoveBy(way);
        else UISpring.Begin(sceneObject, transform.localPosition + way, 13);
        return true;
    }

    /// <summary>Stops momentum and spring where they are.</summary>
    public void Halt()
    {
        currentMomentum = Vector3.zero;
        isLetGo = false;
        var spring = Get<UISpring>();
        if (spring != null) spring.enabled = false;
    }

    /// <summary>A view that is switched off in the middle of a drag has lost the finger.</summary>
    internal override void SwitchedOff() => isPressed = isDragging = false;

    // ---- touch: whatever lies on the view forwards it here ------------------------------------------------------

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
            lastPoint = point; // the way to the drag's beginning would be a jump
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
        currentMomentum = (Vector3)way / Time.unscaledDelta; // whoever brings an item to the middle takes it for a flick
        onReleased.Run();
        currentMomentum = Vector3.zero;
    }

    /// <summary>A touchpad tells one swipe in many small steps: where a step leads to the next item, only the first does.</summary>
    private bool IsSameSwipe(float steps)
    {
        const double Pause = 0.15;
        bool isSame = Math.Abs(steps) < 1 && Time.realNow - swiped < Pause;
        swiped = Time.realNow;
        return isSame;
    }

    private Vector2 Allowed(Vector2 way) => new(canMoveHorizontally ? way.x : 0, canMoveVertically ? way.y : 0);

    /// <summary>The finger, in the space in which the panel moves.</summary>
    private Vector2 TouchedPoint()
    {
        var touch = Touches.current;
        if (touch == null || touch.camera == null) return lastPoint;
        var world = touch.camera.ToWorld(touch.position);
        return transform.parent is null ? world : transform.parent.ToLocal(world);
    }

    protected override void OnAfterFrame()
    {
        if (isPressed && Touches.all.Count == 0) Press(false); // whoever would have told was destroyed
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
        if (restrictsWithin && Overshoot() != Vector3.zero) way *= 0.5f; // it resists beyond its ends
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
