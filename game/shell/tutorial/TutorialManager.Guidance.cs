using static TutorialDataAsset;

/// <summary>Directs the player's attention to one area: darkens the rest, adds frames and a moving finger, and blocks touches elsewhere.</summary>
public partial class TutorialManager
{
    /// <summary>The area that the guidance covers. It has the same centre as the canvas.</summary>
    public const int TutorialWidth = 1334, TutorialHeight = 1700;

    private const float HalfDark = 128, movingRangeX = 40, movingRangeY = -40;

    private readonly List<TutorialFocus> tutorialFocus = [];
    private TutorialCollider tutorialCollider;
    private TutorialMask tutorialMask;
    private TutorialCursor tutorialCursor, tutorialCursorHome;

    /// <param name="maskAlpha">From 0 to 255.</param>
    public void SetMask(Transform parent, Vector2 centre, Vector2 size, float maskAlpha)
    {
        DestroyMask();
        tutorialMask = Make<TutorialMask>("Mask", parent);
        tutorialMask.SetMask(centre, size, maskAlpha);
    }

    /// <summary>Adds a frame. Earlier frames stay.</summary>
    public void SetFocus(Transform parent, Vector2 centre, Vector2 size, FocusEmphasis emphasis)
    {
        const float least = 0.6f;
        var focus = Copy<TutorialFocus>("tutorial/focus", "Focus", parent);
        focus.SetFocus(centre, size);
        if (emphasis == FocusEmphasis.Scaling) focus.SetFocusScaling(least, least);
        else if (emphasis == FocusEmphasis.Flashing) focus.SetFocusAlpha(least);
        tutorialFocus.Add(focus);
    }

    /// <summary>Blocks touches outside of the area.</summary>
    public void SetCollider(Transform parent, Vector2 centre, Vector2 size)
    {
        DestroyCollider();
        tutorialCollider = Make<TutorialCollider>("Collider", parent);
        tutorialCollider.SetCollider(centre, size);
    }

    /// <summary>Adds the selected kinds of guidance for an area.</summary>
    [Offered]
    public void Set(Transform parent, Vector2 centre, Vector2 size, bool isCollider, bool isFocus, bool isMask, bool isCursor, Action callback)
    {
        if (isCollider) SetCollider(parent, centre, size);
        if (isFocus) SetFocus(parent, centre, size, FocusEmphasis.None);
        if (isMask) SetMask(parent, centre, size, HalfDark);
        if (isCursor) SetCursor(parent, centre, centre + new Vector2(movingRangeX, movingRangeY), 0);
        touchCallBack = callback;
    }

    /// <summary>Creates a moving finger, and a hidden one that rests in the middle of its path.</summary>
    public void SetCursor(Transform parent, Vector2 from, Vector2 to, float rotation)
    {
        DestroyCursor();
        tutorialCursor = PointAt("Cursor", parent, from, to, rotation);
        SetCursorHome(parent, (from + to) * 0.5f, rotation);
    }

    private void SetCursorHome(Transform parent, Vector2 place, float rotation)
    {
        tutorialCursorHome = PointAt("CursorHome", parent, place, place, rotation);
        tutorialCursorHome.sceneObject.SetActive(false);
    }

    /// <summary>Lets the finger rest while the object that it points at is in its place.</summary>
    public void ChangeCursorHome(bool isResting)
    {
        if (tutorialCursorHome != null) tutorialCursorHome.sceneObject.SetActive(isResting);
        if (tutorialCursor != null) tutorialCursor.sceneObject.SetActive(!isResting);
    }

    private static TutorialCursor PointAt(string name, Transform parent, Vector2 from, Vector2 to, float rotation)
    {
        var finger = Copy<TutorialCursor>("tutorial/finger", name, parent);
        finger.transform.localPosition = from;
        finger.transform.localRotation = Quaternion.Euler(new(0, 0, rotation));
        finger.SetCursor(from, to);
        return finger;
    }

    [Offered]
    public void SetTouchCallBack(Action callback) => touchCallBack = callback;

    public void DestroyMask() => Remove(ref tutorialMask);
    public void DestroyCollider() => Remove(ref tutorialCollider);

    public void DestroyFocus()
    {
        foreach (var focus in tutorialFocus) DestroyImmediate(focus.sceneObject);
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

    private static void Remove<T>(ref T guidance) where T : Component
    {
        if (guidance != null) DestroyImmediate(guidance.sceneObject);
        guidance = null;
    }

    private static T Make<T>(string name, Transform parent) where T : Component, new()
    {
        var made = new SceneObject(name) { layer = parent.sceneObject.layer };
        made.transform.parent = parent;
        made.transform.localScale = Vector3.one;
        return made.Add<T>();
    }

    private static T Copy<T>(string layout, string name, Transform parent) where T : Component
    {
        var made = Assets.Load<SceneObject>(layout).Copy(parent);
        made.name = name;
        made.SetLayer(parent.sceneObject.layer);
        return made.Get<T>();
    }
}
