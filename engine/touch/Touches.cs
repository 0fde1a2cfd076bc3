namespace Engine;

/// <summary>
/// The fingers on the screen. The program reports them as they come; each frame begins with what they have done since, and
/// tells the objects concerned by name:
/// OnPress(bool), OnClick(), OnDragStart(), OnDrag(Vector2 delta), OnDragEnd(), OnDragOver(SceneObject dragged),
/// OnDragOut(SceneObject dragged) and OnScroll(float steps).
/// </summary>
public static class Touches
{
    /// <summary>How far a click may stray, as a share of the window's height.</summary>
    private const float ClickRange = 10 / 1334f;

    /// <summary>Whoever touches a place again means what he has touched, and not what has come there since, until that could be read for so many seconds.</summary>
    private const double Haste = 0.25;

    /// <summary>The same for a question, whose answer may cost something.</summary>
    private const double ReadingTime = 0.45;

    /// <summary>After so many seconds he means what is there.</summary>
    private const double LongestHaste = 2;

    /// <summary>In seconds: nobody sees more than one picture while the program stands still.</summary>
    private const double LongestPicture = 0.15;

    /// <summary>How far such a second touch may stray, as a share of the window's height.</summary>
    private const float HasteRange = 50 / 1334f;

    private enum Report { Press, Move, Release, Cancel }

    private static readonly List<Touch> Down = [];
    private static readonly Queue<(int id, Vector2 position, Report report)> Reports = new();
    private static readonly List<(Vector2 position, float steps)> Scrolls = [];
    private static (SceneObject target, Vector2 position, double time) clicked;

    /// <summary>What lies where it was clicked, how solid it is, and how long it could be read there.</summary>
    private static (SceneObject target, float alpha, double read, double time) since;

    private static bool isQuestion;

    /// <summary>All touches of this frame, with those that have just ended.</summary>
    public static IReadOnlyList<Touch> all => Down;

    /// <summary>The touch that the objects are just being told about, or the last one.</summary>
    public static Touch current { get; private set; }

    /// <summary>False lets the first finger count alone.</summary>
    public static bool allowsSeveral { get; set; } = true;

    public static void Press(int id, Vector2 position) => Reports.Enqueue((id, position, Report.Press));
    public static void Move(int id, Vector2 position) => Reports.Enqueue((id, position, Report.Move));
    public static void Release(int id, Vector2 position) => Reports.Enqueue((id, position, Report.Release));

    /// <summary>The finger is lost before it has touched or moved anything.</summary>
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
        // A press has a frame for itself: who looks once a frame would miss a touch that has ended, and one that has moved on would hit what lies there.
        while (Reports.TryPeek(out var next) && !(next.report is Report.Move or Report.Release && IsNew(next.id)))
        {
            Reports.Dequeue();
            Take(next.id, next.position, next.report);
        }
        for (int i = 0; i < Down.Count; i++) Tell(current = Down[i]);
        foreach (var (position, steps) in Scrolls) Send(TouchTarget.At(position, out _), "OnScroll", steps);
        Scrolls.Clear();
    }

    private static bool IsNew(int id) => Down.Exists(touch => touch.id == id && touch.phase == TouchPhase.Began);

    private static void Take(int id, Vector2 position, Report report)
    {
        var touch = Down.Find(touch => touch.id == id && touch.phase != TouchPhase.Ended);
        if (report == Report.Press)
        {
            if (touch == null && (allowsSeveral || Down.TrueForAll(other => other.phase == TouchPhase.Ended)))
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
            if (isHasty && isQuestion) (since.read, clicked.time) = (0, Time.realNow); // whoever taps on and on doesn't read it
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
        // What was shut meanwhile lets go of the finger, but does nothing any more.
        if (touch.isDragging || touch.pressed == null || TouchTarget.IsShut(touch.pressed.transform)) return;
        clicked = (touch.pressed, touch.position, Time.realNow);
        isQuestion = false;
        Send(touch.pressed, "OnClick");
    }

    /// <summary>A question comes. Its buttons may be those of the last one, but no touch that was meant for that answers it.</summary>
    public static void Ask() => (isQuestion, since) = (true, default);

    private static void LookWhereItWasClicked()
    {
        if (clicked.target is null) return;
        double now = Time.realNow;
        var target = TouchTarget.At(clicked.position, out _, alsoShut: true);
        bool isLeaving = target != null && TouchTarget.IsShut(target.transform);
        if (isLeaving) target = null; // and until it has gone, nobody reads what it covers
        float alpha = TouchTarget.AlphaOf(target);
        bool canBeRead = !isLeaving && target == since.target && (alpha > 0.5f || alpha == since.alpha); // some are always faint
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
