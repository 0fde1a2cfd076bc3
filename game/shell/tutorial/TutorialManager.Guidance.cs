using static TutorialDataAsset;

/// <summary>Directs the player's attention to one area: darkens the rest, adds frames and a moving finger, and blocks touches elsewhere.</summary>
public partial class TutorialManager
{
    /// <summary>The area that the guidance covers. It has the same centre as the canvas.</summary>
    public const int TutorialWidth = 1334, TutorialHeight = 1700;

    private const float HalfDark = 128;
    private static readonly Vector2 movingRange = new(40, -40);
    private static readonly Curve Pulse = new(new(0, 0), new(1, 1)); // starts and ends slowly

    private readonly List<SceneObject> tutorialFocus = [];
    private SceneObject tutorialCollider, tutorialMask, tutorialCursor, tutorialCursorHome;

    /// <param name="maskAlpha">From 0 to 255.</param>
    public void SetMask(Transform parent, Vector2 centre, Vector2 size, float maskAlpha)
    {
        DestroyMask();
        tutorialMask = Make("Mask", parent);
        (centre, size) = OnWholeUnits(centre, size);
        foreach (var (at, extent) in Around(centre, size))
        {
            var piece = new SceneObject("piece") { layer = tutorialMask.layer };
            piece.transform.parent = tutorialMask.transform;
            piece.transform.localPosition = at;
            piece.transform.localScale = Vector3.one;
            var dark = piece.Add<UITexture>();
            (dark.mainTexture, dark.color) = (Texture.white, Color.black.WithAlpha(maskAlpha / 255));
            dark.SetSize((int)extent.x, (int)extent.y);
        }
    }

    /// <summary>Extends the area to whole units, because pieces that end between two pixels leave a light line.</summary>
    private static (Vector2 centre, Vector2 size) OnWholeUnits(Vector2 centre, Vector2 size)
    {
        Vector2 low = centre - size * 0.5f, high = centre + size * 0.5f;
        (low, high) = (new(MathF.Floor(low.x), MathF.Floor(low.y)), new(MathF.Ceiling(high.x), MathF.Ceiling(high.y)));
        return ((low + high) * 0.5f, high - low);
    }

    /// <summary>Limits an area to the canvas, so that all sides of its frame are visible.</summary>
    public static (Vector2 centre, Vector2 size) OnCanvas(Vector2 centre, Vector2 size)
    {
        const float unlit = 16; // the outer part of the frame's border
        var edge = new Vector2(SystemConfig.virtualScreenWidth / 2 + unlit, SystemConfig.virtualScreenHeight / 2 + unlit);
        var low = new Vector2(Math.Max(centre.x - size.x / 2, -edge.x), Math.Max(centre.y - size.y / 2, -edge.y));
        var high = new Vector2(Math.Min(centre.x + size.x / 2, edge.x), Math.Min(centre.y + size.y / 2, edge.y));
        return ((low + high) * 0.5f, high - low);
    }

    /// <summary>Adds a frame. Earlier frames stay.</summary>
    public void SetFocus(Transform parent, Vector2 centre, Vector2 size, FocusEmphasis emphasis, int offset = 35)
    {
        const float least = 0.6f;
        var focus = Copy("tutorial/focus", "Focus", parent);
        (focus.transform.localPosition, var extent) = OnCanvas(centre, size + new Vector2(2 * offset, 2 * offset));
        focus.Get<UISprite>().SetSize((int)extent.x, (int)extent.y);
        tutorialFocus.Add(focus);
        if (emphasis == FocusEmphasis.Scaling)
        {
            var scale = focus.Add<TweenScale>();
            (scale.from, scale.to, scale.duration, scale.style, scale.curve) = (Vector3.one, new(least, least, 1), 1, TweenStyle.PingPong, Pulse);
        }
        else if (emphasis == FocusEmphasis.Flashing)
        {
            var alpha = focus.Add<TweenAlpha>();
            (alpha.from, alpha.to, alpha.duration, alpha.style, alpha.curve) = (1, least, 1, TweenStyle.PingPong, Pulse);
        }
    }

    /// <summary>Blocks touches outside of the area.</summary>
    public void SetCollider(Transform parent, Vector2 centre, Vector2 size)
    {
        DestroyCollider();
        tutorialCollider = Make("Collider", parent);
        foreach (var (at, extent) in Around(centre, size))
        {
            var wall = tutorialCollider.Add<BoxCollider>();
            (wall.center, wall.size) = (at, extent);
        }
    }

    /// <summary>Returns the four areas around the given one.</summary>
    public static IEnumerable<(Vector2 centre, Vector2 size)> Around(Vector2 centre, Vector2 size)
    {
        const float right = TutorialWidth / 2f, top = TutorialHeight / 2f;
        Vector2 low = centre - size * 0.5f, high = centre + size * 0.5f;
        yield return (new(0, (top + high.y) / 2), new(TutorialWidth, Math.Max(0, top - high.y)));
        yield return (new(0, (low.y - top) / 2), new(TutorialWidth, Math.Max(0, low.y + top)));
        yield return (new((low.x - right) / 2, centre.y), new(Math.Max(0, low.x + right), size.y));
        yield return (new((right + high.x) / 2, centre.y), new(Math.Max(0, right - high.x), size.y));
    }

    /// <summary>Adds the selected kinds of guidance for an area.</summary>
    [Offered]
    public void Set(Transform parent, Vector2 centre, Vector2 size, bool isCollider, bool isFocus, bool isMask, bool isCursor, Action callback)
    {
        if (isCollider) SetCollider(parent, centre, size);
        if (isFocus) SetFocus(parent, centre, size, FocusEmphasis.None);
        if (isMask) SetMask(parent, centre, size, HalfDark);
        if (isCursor) SetCursor(parent, centre, centre + movingRange, 0);
        touchCallBack = callback;
    }

    /// <summary>Creates a moving finger, and a hidden one that rests in the middle of its path.</summary>
    public void SetCursor(Transform parent, Vector2 from, Vector2 to, float rotation)
    {
        DestroyCursor();
        tutorialCursor = PointAt("Cursor", parent, from, to, rotation);
        tutorialCursorHome = PointAt("CursorHome", parent, (from + to) * 0.5f, (from + to) * 0.5f, rotation);
        tutorialCursorHome.SetActive(false);
    }

    /// <summary>Lets the finger rest while the object that it points at is in its place.</summary>
    public void ChangeCursorHome(bool isResting)
    {
        if (tutorialCursorHome != null && tutorialCursorHome.isActiveSelf != isResting) tutorialCursorHome.SetActive(isResting);
        if (tutorialCursor != null && tutorialCursor.isActiveSelf == isResting) tutorialCursor.SetActive(!isResting);
    }

    private static SceneObject PointAt(string name, Transform parent, Vector2 from, Vector2 to, float rotation)
    {
        var finger = Copy("tutorial/finger", name, parent);
        finger.transform.localPosition = from;
        finger.transform.localRotation = Quaternion.Euler(new(0, 0, rotation));
        finger.Get<TutorialCursor>().SetCursor(from, to);
        return finger;
    }

    [Offered]
    public void SetTouchCallBack(Action callback) => touchCallBack = callback;

    public void DestroyMask() => Remove(ref tutorialMask);
    public void DestroyCollider() => Remove(ref tutorialCollider);

    public void DestroyFocus()
    {
        foreach (var focus in tutorialFocus) DestroyImmediate(focus);
        tutorialFocus.Clear();
    }

    public void DestroyCursor()
    {
        Remove(ref tutorialCursor);
        Remove(ref tutorialCursorHome);
    }

    public void DestroyGuidance()
    {
        DestroyCollider();
        DestroyFocus();
        DestroyMask();
        DestroyCursor();
        touchCallBack = null;
    }

    private static void Remove(ref SceneObject guidance)
    {
        if (guidance != null) DestroyImmediate(guidance);
        guidance = null;
    }

    private static SceneObject Make(string name, Transform parent)
    {
        var made = new SceneObject(name) { layer = parent.sceneObject.layer };
        made.transform.parent = parent;
        made.transform.localScale = Vector3.one;
        return made;
    }

    private static SceneObject Copy(string layout, string name, Transform parent)
    {
        var made = Assets.Load<SceneObject>(layout).Copy(parent);
        made.name = name;
        made.SetLayer(parent.sceneObject.layer);
        return made;
    }
}
