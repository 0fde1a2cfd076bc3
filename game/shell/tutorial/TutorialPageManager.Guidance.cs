using System.Collections;
using static TransitMode;
using static TutorialDataAsset;

/// <summary>Plays an event of the tutorial: the guide speaks, an area is highlighted, and then it is the player's turn.</summary>
public partial class TutorialPageManager
{
    private const int TUTORIAL_MESSAGE_HEIGHT = 300;
    /// <summary>The minimum time before the guide speaks, in seconds.</summary>
    private const float LeastWait = 0.5f;

    /// <summary>Whether a message is being prepared. Other messages are ignored in the meantime.</summary>
    private bool isRunning;

    /// <summary>Whether the page is visible and reacts to touches.</summary>
    private static bool IsPageThere => !sm.isTransiting && !sm.isConnectOpen && sm.GetNowSceneCache() != null && sm.GetNowSceneCache().IsAllPageIn()
        && !(CommonManager.isInstance && cm.IsTransitMaskNeeded);

    /// <summary>If the event has no message, only the area is highlighted.</summary>
    public void OpenNaviMessageWindow(TutorialData now)
    {
        touchMaskCollider.enabled = true;
        if (now.navigateImage == "" || now.naviNameLangId == "" || now.navigateLangId == "")
        {
            if (CommonManager.isInstance) StartRoutine(ShowPlace(now));
            else OpenNaviTutorialData(now); // without the overlay, nothing covers the page
            return;
        }
        CloseNaviWindow();
        tutorial.DestroyGuidance();
        if (CommonManager.isInstance) cm.SetTransitMaskCollider(true);
        touchEventCollider.enabled = false;
        if (!isRunning) StartRoutine(OpenNaviMessageWindowCoroutine(now));
    }

    private IEnumerator ShowPlace(TutorialData now)
    {
        do yield return new WaitSeconds(0.1f); // the selection of a unit may open another page first
        while (!IsPageThere);
        if (sm.getNowPlayTutorialData == now) OpenNaviTutorialData(now);
    }

    public void OpenNaviTutorialData(TutorialData now)
    {
        CloseNaviWindow();
        SetTouchEventCollider(now);
    }

    /// <summary>From now on, the event waits for the player.</summary>
    private void SetTouchEventCollider(TutorialData now)
    {
        touchMaskCollider.enabled = false;
        touchEventCollider.enabled = (Categorys)now.category == Categorys.TouchEvent;
        if (CommonManager.isInstance) cm.SetTransitMaskCollider(false);
        SetTutorialData(now);
    }

    private IEnumerator OpenNaviMessageWindowCoroutine(TutorialData now)
    {
        isRunning = true;
        LockFooter(true);
        double start = Time.realNow + LeastWait;
        while (Time.realNow < start || !IsPageThere) yield return null;
        LockFooter(false);
        if (now.naviEntry is >= (int)TutorialNaviEntry.Top and <= (int)TutorialNaviEntry.Bottom)
        {
            float y = TUTORIAL_MESSAGE_HEIGHT * ((int)TutorialNaviEntry.Center - now.naviEntry);
            Say(transitMode == Tutorial_NaviMessageLeft, new(now.navigateImage, now.naviNameLangId), now.navigateLangId, y,
                now.isFocus ? [PlaceOf(now)] : [], (Categorys)now.category == Categorys.TouchEvent);
            while (pageNaviCharaMessageLeft.isTweenActive || pageNaviCharaMessageRight.isTweenActive) yield return null;
        }
        SetTouchEventCollider(now);
        isRunning = false;
    }

    private static void LockFooter(bool isLocked)
    {
        if (CommonManager.isInstance && cm.pageManager != null) cm.pageManager.dataPageCommon.footer.SetIconEnabled(!isLocked);
    }

    public void CloseNaviWindow() => TransitPage(Tutorial_None);

    /// <summary>Whether the guide's message has completely appeared.</summary>
    private bool isTouchEvent => (!pageNaviCharaMessageLeft.isOn || pageNaviCharaMessageLeft.isPageIn)
        && (!pageNaviCharaMessageRight.isOn || pageNaviCharaMessageRight.isPageIn);

    // ---- the highlighted area -----------------------------------------------------------------------------------

    private void SetTutorialData(TutorialData now)
    {
        var root = touchMaskCollider.transform.parent.parent;
        var lit = PlaceOf(now);
        var (place, size) = (lit.center, lit.size);
        if (now.isMask) tutorial.SetMask(root, place, size, now.focusMaskAlpha);
        else tutorial.DestroyMask();
        tutorial.DestroyFocus();
        if (now.isFocus) tutorial.SetFocus(root, place, size, FocusEmphasis.None);
        foreach (var more in now.focusList) tutorial.SetFocus(root, new(more.x, more.y), new(more.w, more.h), (FocusEmphasis)more.emphasis);
        if ((Categorys)now.category == Categorys.FocusEvent) tutorial.SetCollider(root, place, size);
        else tutorial.DestroyCollider();
        if (now.isCursor)
            tutorial.SetCursor(root, new(SetTutorialPivot(now.cursorFromX, (FocusPivot)now.focusPivot), now.cursorFromY),
                new(SetTutorialPivot(now.cursorToX, (FocusPivot)now.focusPivot), now.cursorToY), CursorRotation((TutorialCursorPos)now.cursorPos));
        else tutorial.DestroyCursor();
        if (CommonManager.isInstance && cm.pageManager != null && now.footerIcon.Count > 0)
            cm.pageManager.dataPageCommon.footer.SetIconColorEach(now.footerIcon.ConvertAll(static isLit => !isLit));
    }

    /// <summary>Returns the highlighted area on the canvas.</summary>
    private static Rect PlaceOf(TutorialData now)
    {
        bool isTall = now.isFocus_iPadPro3rd && SetCanvasBounds.instance.IsIpadPro3rd();
        var (place, size) = isTall
            ? (new Vector2(now.focusPosX_iPadPro3rd, now.focusPosY_iPadPro3rd), new Vector2(now.focusWidth_iPadPro3rd, now.focusHeight_iPadPro3rd))
            : (new Vector2(now.focusPosX, now.focusPosY), new Vector2(now.focusWidth, now.focusHeight));
        place.x = SetTutorialPivot(place.x, (FocusPivot)now.focusPivot);
        return new(place.x - size.x / 2, place.y - size.y / 2, size.x, size.y);
    }

    /// <summary>Whether a point of the screen is highlighted. While an event is being prepared, no point is.</summary>
    public bool IsLit(Vector2 point)
    {
        var canvas = touchMaskCollider.transform.parent.parent;
        var camera = Camera.Seeing(canvas.sceneObject.layer);
        return camera != null && !touchMaskCollider.enabled && sm.getNowPlayTutorialData is { } now
            && PlaceOf(now).Contains(canvas.ToLocal(camera.ToWorld(point)));
    }

    /// <summary>Converts a distance from the edge of the visible area to one from the centre of the canvas.</summary>
    public static float SetTutorialPivot(float x, FocusPivot pivot)
    {
        float half = VerticalResolution.seenWidth / 2;
        return pivot switch { FocusPivot.Left => x - half, FocusPivot.Right => x + half, _ => x };
    }

    private static float CursorRotation(TutorialCursorPos place) => place switch
    {
        TutorialCursorPos.TopLeft => -135,
        TutorialCursorPos.BottomLeft => -45,
        TutorialCursorPos.BottomRight => 45,
        _ => 135,
    };
}
