using System.Collections;
using static TransitMode;
using static TutorialDataAsset;

/// <summary>What the guide says, and the windows that explain pages. It lies over every scene.</summary>
public partial class TutorialPageManager : ManagerPageBase
{
    /// <summary>A touch anywhere plays the next event; or nothing can be touched while one is prepared.</summary>
    public BoxCollider touchEventCollider, touchMaskCollider;

    public Transform rootPageNaviCharaMessageLeft, rootPageNaviCharaMessageRight, rootPagePanelMissionTelop;

    public NaviMessageWindow naviMessageWindowLeft, naviMessageWindowRight;

    public PageNaviCharaMessage pageNaviCharaMessageLeft { get; private set; }
    public PageNaviCharaMessage pageNaviCharaMessageRight { get; private set; }

    /// <summary>What has been shown on the present page already.</summary>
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

    /// <summary>A guide speaks, at this height or near it: what has to be seen meanwhile stays free.</summary>
    public void Say(bool isRight, BattleTutorialEvent.Navi guide, string message, float y, List<Rect> free, bool isTouchAwaited = true)
    {
        var (page, window) = isRight ? (pageNaviCharaMessageRight, naviMessageWindowRight) : (pageNaviCharaMessageLeft, naviMessageWindowLeft);
        window.SetNaviMessage(message, guide.nameLangId, guide.image, isTouchAwaited);
        window.transform.localPosition = new(0, window.FindRoom(y, free), 0);
        page.Open();
    }

    /// <summary>The guide's words, at the left or at the right.</summary>
    public sealed class PageNaviCharaMessage(TutorialPageManager manager, Transform root, TransitMode own) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == own;

        public void Open() => mpb.TransitPage(own);

        public void Close() => mpb.TransitPage(Tutorial_None);
    }

    /// <summary>Remembers for a page which windows it has shown.</summary>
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
