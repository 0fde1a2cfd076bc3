using System.Collections;
using static TransitMode;
using static TutorialDataAsset;

/// <summary>
/// Leads new players from step to step: each stage is a list of events, of which one is played at a time. The server knows the stage; the
/// event is forgotten with the run, and the stage then begins again.
/// </summary>
public partial class TutorialManager : SingleObject<TutorialManager>
{
    public enum TutorialState { None, Play, Wait, End, Connect }

    [Optional] public TutorialPageManager tpm;

    /// <summary>Runs when the screen is touched anywhere.</summary>
    [NotKept] public Action touchCallBack;

    private TutorialState tutorialState;
    private bool nextPage;
    private uint nowScene;

    /// <summary>The guide has just let the player go, and nothing shall stand between him and home.</summary>
    public bool hasLetGo { get; private set; }

    private static ExternalData ed => ExternalData.instance;
    private static SceneManager sm => SceneManager.instance;

    /// <summary>The player hasn't reached the tutorial's end: what it doesn't need is locked.</summary>
    public bool isTutorialPlay => tutorialState == TutorialState.Play || !ed.isFinishedTutorial;

    /// <summary>A button of the tutorial was pressed, and the page that it leads to is there.</summary>
    public bool isPlayNextPage => tpm != null && nextPage && sm.nowScene?.to != nowScene;

    protected override IEnumerator OnStartRoutine()
    {
        InputManager.Create();
        yield break;
    }

    protected override void OnFrame()
    {
        if (tpm != null) tpm.mainCamera.sceneObject.SetActive(!ed.isNowTutorialPlay || !tpm.isUnderDialog); // the guide and his walls make room
        if (touchCallBack != null && InputManager.getInstance.isTouch_Touch) touchCallBack();
        if (tutorialState != TutorialState.Play) return;
        foreach (var touch in Touches.all)
            if (touch.phase == TouchPhase.Ended && !touch.isDragging && tpm.IsLit(touch.start)) TutorialEventButton.OnClick(touch.pressed);
    }

    /// <summary>Plays the present event.</summary>
    /// <param name="isStartEvent">Home begins: only then does a stage.</param>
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

    /// <summary>Somebody may still be on his way to another page, and can't be called back.</summary>
    private static IEnumerator GoHome()
    {
        while (sm.isTransiting || sm.isConnectOpen) yield return null;
        if (!SceneManager.IsExsistNowScene(SceneList.SceneBoot)) sm.Go(Home_Home); // else the game begins anew
    }

    /// <summary>The last stage is over: the player comes home again as after every start.</summary>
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

    /// <summary>A button of the tutorial was pressed: the next event waits for the page that it leads to.</summary>
    public void PlayNextPage()
    {
        if (tpm == null) return;
        (nextPage, nowScene) = (true, sm.nowScene?.to ?? 0);
        tpm.touchMaskCollider.enabled = true;
        ed.NextLocalTutorial();
        CloseTutorialEvent();
    }

    /// <summary>What the present event has waited for is done.</summary>
    public void PlayNextEvent()
    {
        if (tpm != null) tpm.OnClickTouchEvent();
    }

    /// <summary>A screen has done something that a lesson may wait for. True if one did, and leads on.</summary>
    public static bool Tell()
    {
        if (!isInstance || sm.getNowPlayTutorialData is not { category: (ushort)Categorys.Wait } || !ed.isNowTutorialPlay) return false;
        instance.PlayNextEvent();
        return true;
    }

    /// <summary>He has come home.</summary>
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

    /// <summary>Takes the list of the stage that the player has reached. After the last one there is none.</summary>
    public void UpdateLocalTutorialProgress()
    {
        ed.LoadCurrentTutorialList();
        if (ed.currentTutorialList is not { Count: > 0 }) AttributionManager.TutorialEvent(ed.playerParamInfo.GetTrackEventToken("tutorial"));
    }
}
