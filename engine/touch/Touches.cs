namespace Engine;

/// <summary>
/// The touches on the screen. The program reports them at any time; at the start of each frame, the objects concerned get calls by name: OnPress(bool),
/// OnClick(), OnDragStart(), OnDrag(Vector2 delta), OnDragEnd(), OnDragOver(SceneObject dragged), OnDragOut(SceneObject dragged) and OnScroll(float steps).
/// </summary>
public static class Touches
{
    /// <summary>How far the finger may move during a click, as a share of the window's height.</summary>
    private const float ClickRange = 10 / 1334f;

    /// <summary>
    /// After a click, another object may appear at the same position. A second touch there is ignored until the player could see the new object for this number
    /// of seconds, because it was meant for the old one.
    /// </summary>
    private const double Haste = 0.25;

    /// <summary>The same for a question, which takes longer to read and whose answer may cost something.</summary>
    private const double ReadingTime = 0.45;

    /// <summary>This number of seconds after the click, a second touch always counts.</summary>
    private const double LongestHaste = 2;

    /// <summary>
    /// The most time that one frame can add to the time an object was visible, in seconds: while the program hangs, the player sees nothing new.
    /// </summary>
    private const double LongestPicture = 0.15;

    /// <summary>The distance up to which a touch counts as such a second touch, as a share of the window's height.</summary>
    private const float HasteRange = 50 / 1334f;

    private enum Report { Press, Move, Release, Cancel }

    private static readonly List<Touch> Down = [];
    private static readonly Queue<(int id, Vector2 position, Report report)> Reports = new();
    private static readonly List<(Vector2 position, float steps)> Scrolls = [];
    private static (SceneObject target, Vector2 position, double time) clicked;

    /// <summary>The object that is now at the clicked position, its alpha, for how long it could be read, and when this was last checked.</summary>
    private static (SceneObject target, float alpha, double read, double time) since;

    private static bool isQuestion;

    /// <summary>All touches of this frame, including those that have just ended.</summary>
    public static IReadOnlyList<Touch> all => Down;

    /// <summary>The touch whose events are being sent, or the last one.</summary>
    public static Touch current { get; private set; }

    /// <summary>Whether several touches at the same time are allowed. If not, only the first one counts.</summary>
    public static bool allowsSeveral { get; set; } = true;

    public static void Press(int id, Vector2 position) => Reports.Enqueue((id, position, Report.Press));
    public static void Move(int id, Vector2 position) => Reports.Enqueue((id, position, Report.Move));
    public static void Release(int id, Vector2 position) => Reports.Enqueue((id, position, Report.Release));

    /// <summary>Removes a touch that was interrupted, without a click.</summary>
    public static void Cancel(int id) => Reports.Enqueue((id, Vector2.zero, Report.Cancel));

    public static void Scroll(Vector2 position, float steps) => Scrolls.Add((position, steps));

    internal static void Clear()
    {
        Down.Clear();
        Reports.Clear();
        Scrolls.Clear();
        current = null;
        clicked = default;
        allowsSeveral = true;
    }

    internal static void Step()
    {
        Down.RemoveAll(static touch => touch.phase == TouchPhase.Ended);
        foreach (var touch in Down)
        {
            touch.phase = TouchPhase.Resting;
            touch.delta = Vector2.zero;
        }
        LookWhereItWasClicked();
        // A press gets a frame of its own. Otherwise code that checks once a frame would miss a short touch, and a fast one would hit the object that it has
        // moved to.
        // After a release, the next press also waits for a frame: a page that a click opens doesn't cover the other buttons before that.
        while (Reports.TryPeek(out var next) && !(next.report is Report.Move or Report.Release && IsNew(next.id))
            && !(next.report == Report.Press && !allowsSeveral && hasEnded))
        {
            Reports.Dequeue();
            Take(next.id, next.position, next.report);
        }
        for (int i = 0; i < Down.Count; i++) Tell(current = Down[i]);
        foreach (var (position, steps) in Scrolls) Send(TouchTarget.At(position, out _), "OnScroll", steps);
        Scrolls.Clear();
    }

    private static bool IsNew(int id) => Down.Exists(touch => touch.id == id && touch.phase == TouchPhase.Began);

    private static bool hasEnded => Down.Exists(static touch => touch.phase == TouchPhase.Ended);

    private static void Take(int id, Vector2 position, Report report)
    {
        var touch = Down.Find(touch => touch.id == id && touch.phase != TouchPhase.Ended);
        if (report == Report.Press)
        {
            if (touch == null && (allowsSeveral || Down.Count == 0))
                Down.Add(new Touch { id = id, start = position, position = position });
            return;
        }
        if (touch == null) return;
        if (report == Report.Cancel)
        {
            Down.Remove(touch);
            if (touch.isDragging) Send(touch.pressed, "OnDragEnd");
            Send(touch.pressed, "OnPress", false);
            return;
        }
        touch.delta += position - touch.position;
        touch.position = position;
        if (report == Report.Release) touch.phase = TouchPhase.Ended;
        else if (touch.phase != TouchPhase.Began) touch.phase = TouchPhase.Moved;
    }

    private static void Tell(Touch touch)
    {
        var under = TouchTarget.At(touch.position, out var camera);
        if (touch.phase == TouchPhase.Began)
        {
            bool isHasty = IsMeantForWhatWasHere(touch.position);
            if (isHasty && isQuestion) (since.read, clicked.time) = (0, Time.realNow); // repeated taps don't count as reading
            touch.pressed = touch.over = isHasty ? null : under;
            touch.camera = camera;
            Send(touch.pressed, "OnPress", true);
        }
        if (touch.delta != Vector2.zero) TellDrag(touch, under);
        if (touch.phase != TouchPhase.Ended) return;

        if (touch.isDragging)
        {
            if (touch.over != touch.pressed) Send(touch.over, "OnDragOut", touch.pressed);
            Send(touch.pressed, "OnDragEnd");
        }
        Send(touch.pressed, "OnPress", false);
        // If its panel or its camera doesn't take touches any more, the object gets the release, but no click.
        if (touch.isDragging || touch.pressed == null || TouchTarget.IsShut(touch.pressed.transform)
            || touch.camera.Get<UICamera>() is not { isOn: true }) return;
        clicked = (touch.pressed, touch.position, Time.realNow);
        isQuestion = false;
        Send(touch.pressed, "OnClick");
    }

    /// <summary>
    /// Call this when a question appears. It may reuse the buttons of the previous one, and must not be answered by a touch that was meant for that.
    /// </summary>
    public static void Ask() => (isQuestion, since) = (true, default);

    private static void LookWhereItWasClicked()
    {
        if (clicked.target is null) return;
        double now = Time.realNow;
        var target = TouchTarget.At(clicked.position, out _, alsoShut: true);
        bool isLeaving = target != null && TouchTarget.IsShut(target.transform);
        if (isLeaving) target = null; // the objects behind it can't be read until it has disappeared
        float alpha = TouchTarget.AlphaOf(target);
        bool canBeRead = !isLeaving && target == since.target && (alpha > 0.5f || alpha == since.alpha); // some objects are always faint
        since = (target, alpha, canBeRead ? since.read + Math.Min(now - since.time, LongestPicture) : 0, now);
        if (now - clicked.time > LongestHaste) clicked = default;
    }

    private static bool IsMeantForWhatWasHere(Vector2 position) => clicked.target is not null && since.read < (isQuestion ? ReadingTime : since.target != clicked.target ? Haste : 0)
        && (position - clicked.position).length < Screen.height * HasteRange;

    private static void TellDrag(Touch touch, SceneObject under)
    {
        if (!touch.isDragging && touch.totalDelta.length > Screen.height * ClickRange)
        {
            touch.isDragging = true;
            Send(touch.pressed, "OnDragStart");
        }
        if (!touch.isDragging || touch.pressed == null) return;
        Send(touch.pressed, "OnDrag", touch.delta);
        if (touch.over == under) return;
        Send(touch.over, "OnDragOut", touch.pressed);
        touch.over = under;
        Send(touch.over, "OnDragOver", touch.pressed);
    }

    private static void Send(SceneObject target, string notice, object argument = null)
    {
        if (target != null && target.isActive) target.Send(notice, argument);
    }
}
