using System.Collections;
using static TransitMode;
using static TutorialDataAsset;

/// <summary>The guide's messages, and the windows that explain pages. They are shown above every scene.</summary>
public partial class TutorialPageManager : ManagerPageBase
{
    /// <summary>
    /// The first collider covers the screen while a touch anywhere plays the next event. The second one blocks touches while an event is being prepared.
    /// </summary>
    public BoxCollider touchEventCollider, touchMaskCollider;

    public Transform rootPageNaviCharaMessageLeft, rootPageNaviCharaMessageRight, rootPagePanelMissionTelop;

    public NaviMessageWindow naviMessageWindowLeft, naviMessageWindowRight;

    public PageNaviCharaMessage pageNaviCharaMessageLeft { get; private set; }
    public PageNaviCharaMessage pageNaviCharaMessageRight { get; private set; }

    /// <summary>What the current page has already shown.</summary>
    public readonly PreviousInfo previousDescription = new(), previousNews = new();

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParent();
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitialize) yield return null;
        touchEventCollider.enabled = touchMaskCollider.enabled = false;
        pages.AddPage(pageNaviCharaMessageLeft = new(this, rootPageNaviCharaMessageLeft, Tutorial_NaviMessageLeft));
        pages.AddPage(pageNaviCharaMessageRight = new(this, rootPageNaviCharaMessageRight, Tutorial_NaviMessageRight));
        pages.AddPage(pageDescriptionDisplay = new(this, rootPageDescriptionDisplay));
        pages.AddPage(pageAchievementTelop = new(this, rootPageAchievementTelop, Tutorial_AchievementTelop, dataPageAchievementTelop));
        pages.AddPage(pagePanelMissionTelop = new(this, rootPagePanelMissionTelop, Tutorial_PanelMissionTelop, dataPagePanelMissionTelop));
        pages.AddPage(pageBeginnerAchievement = new(this, rootPageBeginnerAchievement));
        TransitPage(Tutorial_None);
        isReady = true;
    }

    public void OnClickTouchEvent()
    {
        if (!isTouchEvent || CommonManager.isInstance && cm.isOpenNetworkErrorDialogOpen) return;
        touchMaskCollider.enabled = true;
        ed.NextLocalTutorial();
        tutorial.PlayTutorialEvent(false);
    }

    /// <summary>Shows a message of a guide, at the given height or close to it, so that the given areas stay visible.</summary>
    public void Say(bool isRight, BattleTutorialEvent.Navi guide, string message, float y, List<Rect> free, bool isTouchAwaited = true)
    {
        var (page, window) = isRight ? (pageNaviCharaMessageRight, naviMessageWindowRight) : (pageNaviCharaMessageLeft, naviMessageWindowLeft);
        window.SetNaviMessage(message, guide.nameLangId, guide.image, isTouchAwaited);
        window.transform.localPosition = new(0, window.FindRoom(y, free), 0);
        page.Open();
    }

    /// <summary>The guide's message on the left or on the right.</summary>
    public sealed class PageNaviCharaMessage(TutorialPageManager manager, Transform root, TransitMode own) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == own;

        public void Open() => mpb.TransitPage(own);

        public void Close() => mpb.TransitPage(Tutorial_None);
    }

    /// <summary>Stores which windows the current page has already shown.</summary>
    public sealed class PreviousInfo
    {
        public readonly List<uint> noList = [];
        public TransitMode transitMode { get; private set; } = Common_None;

        public void CheckTransitAndClear(TransitMode mode)
        {
            if (mode != transitMode) noList.Clear();
            transitMode = mode;
        }
    }
}
