using System.Collections;
using static TransitMode;
using static TutorialDataAsset;

/// <summary>
/// Guides new players step by step. Each stage is a list of events, which are played one after the other. The server stores the current stage, but not the
/// event. After a restart, the stage begins again.
/// </summary>
public partial class TutorialManager : SingleObject<TutorialManager>
{
    public enum TutorialState { None, Play, Wait, End, Connect }

    [Optional] public TutorialPageManager tpm;

    /// <summary>Called when the screen is touched anywhere.</summary>
    [NotKept] public Action touchCallBack;

    private TutorialState tutorialState;
    private bool nextPage;
    private uint nowScene;

    /// <summary>Whether the tutorial has just ended. The next time the home page opens, it then shows no windows.</summary>
    public bool hasLetGo { get; private set; }

    private static ExternalData ed => ExternalData.instance;
    private static SceneManager sm => SceneManager.instance;

    /// <summary>Whether the player hasn't completed the tutorial. Everything that it doesn't need is locked.</summary>
    public bool isTutorialPlay => tutorialState == TutorialState.Play || !ed.isFinishedTutorial;

    /// <summary>Whether a button of the tutorial was pressed, and the page to which it leads is open.</summary>
    public bool isPlayNextPage => tpm != null && nextPage && sm.nowScene?.to != nowScene;

    protected override IEnumerator OnStartRoutine()
    {
        InputManager.Create();
        yield break;
    }

    protected override void OnFrame()
    {
        if (tpm != null) tpm.mainCamera.sceneObject.SetActive(!ed.isNowTutorialPlay || !tpm.isUnderDialog); // dialogs hide the guide and its blocked areas
        if (touchCallBack != null && InputManager.getInstance.isTouch_Touch) touchCallBack();
        if (tutorialState != TutorialState.Play) return;
        foreach (var touch in Touches.all)
            if (touch.phase == TouchPhase.Ended && !touch.isDragging && tpm.IsLit(touch.start)) TutorialEventButton.OnClick(touch.pressed);
    }

    /// <summary>Plays the current event.</summary>
    /// <param name="isStartEvent">Whether the home page has just opened. Stages only start there.</param>
    public void PlayTutorialEvent(bool isStartEvent)
    {
        nextPage = false;
        if (tpm == null || !tpm.isReady) return;
        if (sm.getNowPlayTutorialData is not { } now)
        {
            tpm.touchMaskCollider.enabled = false;
            return;
        }
        switch ((Categorys)now.category)
        {
            case Categorys.StartEvent when isStartEvent:
                tpm.touchMaskCollider.enabled = true;
                tutorialState = TutorialState.Play;
                ed.NextLocalTutorial();
                PlayTutorialEvent(false);
                break;
            case Categorys.TouchEvent or Categorys.FocusEvent:
                tutorialState = TutorialState.Play;
                tpm.OpenNaviMessageWindow(now);
                break;
            case Categorys.Wait:
                tutorialState = TutorialState.Wait;
                tpm.OpenNaviTutorialData(now);
                break;
            case Categorys.Connect:
                tutorialState = TutorialState.Connect;
                tpm.OpenNaviTutorialData(now);
                break;
            case Categorys.EndEvent:
                EndStage(now);
                break;
        }
    }

    private void EndStage(TutorialData last)
    {
        tutorialState = TutorialState.End;
        if (CommonManager.isInstance) CommonManager.instance.SetTransitMaskCollider(true);
        ed.SetPlayerTutorialProgress(ed.getPlayerNextTutorialProgress);
        hasLetGo = ed.isFinishedTutorial;
        if (hasLetGo) TutorialEndAPICall();
        else StartRoutine(GoHome());
        TutorialEventButton.Reset();
        tpm.OpenNaviTutorialData(last);
        UpdateLocalTutorialProgress();
    }

    /// <summary>Waits until no other page is being opened, because that can't be interrupted.</summary>
    private static IEnumerator GoHome()
    {
        while (sm.isTransiting || sm.isConnectOpen) yield return null;
        if (!SceneManager.IsExsistNowScene(SceneList.SceneBoot)) sm.Go(Home_Home); // otherwise, the game is starting again
    }

    /// <summary>Called after the last stage. The home page opens in the same way as after a start of the game.</summary>
    private void TutorialEndAPICall() => NetworkManager.instance.StartUp(answer =>
    {
        if (!NetworkManager.IsStartUpConflictResponseOk((StatusCode)answer.status_code)) return;
        sm.Go(Connect_Connecting);
        if (CommonManager.isInstance && CommonManager.instance.pageManager != null)
            CommonManager.instance.pageManager.dataPageCommon.FooterColliderEnable(false);
    }, _ => CommonManager.instance.OpenConfirmDialog(CommonManager.ConfirmDialogType.NetworkConflict, close =>
    {
        close();
        TutorialEndAPICall();
    }));

    /// <summary>Called when a button of the tutorial was pressed. The next event waits for the page to which the button leads.</summary>
    public void PlayNextPage()
    {
        if (tpm == null) return;
        (nextPage, nowScene) = (true, sm.nowScene?.to ?? 0);
        tpm.touchMaskCollider.enabled = true;
        ed.NextLocalTutorial();
        CloseTutorialEvent();
    }

    /// <summary>Called when the player has done what the current event was waiting for.</summary>
    public void PlayNextEvent()
    {
        if (tpm != null) tpm.OnClickTouchEvent();
    }

    /// <summary>Called by screens when the player has done something that a lesson may be waiting for. If so, continues the lesson and returns true.</summary>
    public static bool Tell()
    {
        if (!isInstance || sm.getNowPlayTutorialData is not { category: (ushort)Categorys.Wait } || !ed.isNowTutorialPlay) return false;
        instance.PlayNextEvent();
        return true;
    }

    /// <summary>Called when the player has returned to the home page.</summary>
    public void Arrive() => hasLetGo = false;

    public void CloseTutorialEvent()
    {
        CloseDialog();
        DestroyGuidance();
    }

    public void CloseDialog()
    {
        if (tpm != null) tpm.TransitPage(Tutorial_None);
    }

    /// <summary>Loads the events of the player's current stage. After the last stage, there are none.</summary>
    public void UpdateLocalTutorialProgress()
    {
        ed.LoadCurrentTutorialList();
        if (ed.currentTutorialList is not { Count: > 0 }) AttributionManager.TutorialEvent(ed.playerParamInfo.GetTrackEventToken("tutorial"));
    }
}
