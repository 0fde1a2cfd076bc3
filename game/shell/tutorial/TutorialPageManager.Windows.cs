using System.Collections;
using Net;
using static DescriptionDisplayData;
using static TransitMode;

/// <summary>The explanations and news that pages open by themselves. If one can't open, the next window of the queue opens.</summary>
public partial class TutorialPageManager
{
    /// <summary>Called when the player has closed a window that was opened on request.</summary>
    [NotKept] public Action closeButtonCallBack;

    private static uint nowPage => ed.transitParamTo;

    // ---- explanations -------------------------------------------------------------------------------------------

    /// <summary>Whether an explanation may open on a page now.</summary>
    /// <param name="isOpen">Whether it is about to open. If so, it is stored that it was shown today or in this season.</param>
    /// <param name="isInfinite">Whether it can be shown again.</param>
    public static bool IsOpenDescriptionState2(DescriptionDisplayData description, TransitMode mode, bool isOpen, bool isInfinite = false)
    {
        if (!description.enabled || !description.isTransitMode(mode)) return false;
        int seen = ed.userInfo.GetPlayDescriptionCount(description.id);
        if (!isInfinite && description.count >= 0 && seen >= Math.Max(1, description.count)) return false;
        if (description.country == (int)(SystemConfig.isJapanRom ? Country.GlobalOnly : Country.JapanOnly)) return false;
        if (!ed.IsDescriptionOpen(description.id)) return false;
        if (!VersionUtility.CompareTo(description.appVersion, NetworkManager.appVersion, VersionUtility.Parts)) return false;
        if (ed.transitParamScene == nameof(SceneList.SceneLeague) && ed.isChangeLeagueSeason) return false;
        if (description.dayLimit >= 1
            && !ed.userInfo.UpdatePlayDescriptionDate(description.id, description.dayLimit, description.dayofweek, false)) return false;
        if (!description.IsSubState(isOpen, isInfinite)) return false;
        if (isOpen && description.dayLimit >= 1) ed.userInfo.UpdatePlayDescriptionDate(description.id, description.dayLimit, description.dayofweek, true);
        return true;
    }

    /// <summary>Returns an explanation that the current page opens by itself, and that it hasn't shown since the player came to it.</summary>
    private DescriptionDisplayData FindDescription(Predicate<DescriptionDisplayData> isMeant, bool isOpen) => ed.descriptionDisplayDataList.Find(description =>
        isMeant(description) && !previousDescription.noList.Contains((uint)description.id)
            && IsOpenDescriptionState2(description, (TransitMode)nowPage, isOpen));

    private bool OpenDescription(Predicate<DescriptionDisplayData> isMeant)
    {
        previousDescription.CheckTransitAndClear((TransitMode)nowPage);
        if (FindDescription(isMeant, true) is not { } next) return false;
        previousDescription.noList.Add((uint)next.id);
        pageDescriptionDisplay.Open(next);
        return true;
    }

    private static bool IsOnceADay(DescriptionDisplayData description) => (SubState)description.subState == SubState.Single;

    /// <summary>Opens the explanation of the current page. On the home page, it opens with the windows of the queue instead.</summary>
    public bool OpenDescriptionWindow(TransitParam target) => (TransitMode)(target?.to ?? 0) != Home_Home && OpenDescription(static _ => true);

    public bool OpenDescriptionWindow(int id) => Open(ed.descriptionDisplayDataList.Find(description => description.id == id));

    public bool OpenDescriptionWindow(TransitMode mode) => Open(ed.descriptionDisplayDataList.Find(description => description.isTransitMode(mode)));

    private bool Open(DescriptionDisplayData description)
    {
        if (description != null) pageDescriptionDisplay.Open(description);
        return description != null;
    }

    public bool IsOpenNowDescriptionWindow() => FindDescription(static description => !IsOnceADay(description), false) != null;

    public void OpenNowDescriptionWindow()
    {
        if (!OpenDescription(static description => !IsOnceADay(description))) um.DequeuePOPUP_Action();
    }

    public void OpenNowDailyOnceDescriptionWindow()
    {
        if (!OpenDescription(IsOnceADay)) um.DequeuePOPUP_Action();
    }

    /// <summary>Whether the player has seen all explanations of the current page.</summary>
    [Offered]
    public static bool isNowPlayDescriptionNo => ed.descriptionDisplayDataList.TrueForAll(static description =>
        !description.enabled || !description.isTransitMode((TransitMode)nowPage) || ed.userInfo.GetPlayDescriptionCount(description.id) > 0);

    [Offered]
    public void ClearPreviousDescriptionNo() => previousDescription.noList.Clear();

    /// <summary>Shows the next text. After the last one, closes the window.</summary>
    public void OnClickDescriptionEvent()
    {
        if (!isOpenDescriptionDisplay) return;
        Play(SE_Type.SE_CANCEL_AUDIO);
        if (!pageDescriptionDisplay.isDescriptionEnd)
        {
            pageDescriptionDisplay.NextDescriptionPage();
            return;
        }
        pageDescriptionDisplay.Close();
        StartRoutine(CloseDescriptionEvent());
        RunCloseCallback();
    }

    public void OnClickDescriptionPrevious()
    {
        if (!isOpenDescriptionDisplay) return;
        Play(SE_Type.SE_SELECT);
        pageDescriptionDisplay.PreviousDescriptionPage();
    }

    public bool isUnderDialog => CommonManager.isInstance && (cm.isOpenCommonDialogOpen || cm.isOpenNetworkErrorDialogOpen);

    /// <summary>Closes the window, because a question or a lost connection is more important. What follows the window waits for the player's answer.</summary>
    private void GiveWay()
    {
        AllClose();
        StartRoutine(GoOn());

        IEnumerator GoOn()
        {
            while (pageDescriptionDisplay.isOpenWindow || isUnderDialog) yield return null;
            RunCloseCallback();
            if (pageDescriptionDisplay.displayKind is not (PageDescriptionBase.DisplayKind.PhantomInfo or PageDescriptionBase.DisplayKind.Help)) CheckDrawDescriptionPage();
        }
    }

    /// <summary>
    /// Opens the next explanation when the window has closed. If it was about a lottery, first reports to the server that the player has seen the prize.
    /// </summary>
    private IEnumerator CloseDescriptionEvent()
    {
        while (pageDescriptionDisplay.isOpenWindow) yield return null;
        switch (pageDescriptionDisplay.displayKind)
        {
            case PageDescriptionBase.DisplayKind.PhantomInfo or PageDescriptionBase.DisplayKind.Help: break;
            case PageDescriptionBase.DisplayKind.LotteryTicket when ed.getLotteryId != 0:
                nm.LotteryWinConfirm(ed.getLotteryId, answer =>
                {
                    if (answer.status_code == (int)StatusCode.OK) ed.ResetPlayerLotteryWinData();
                    CheckDrawDescriptionPage();
                });
                break;
            default: CheckDrawDescriptionPage(); break;
        }
    }

    private void CheckDrawDescriptionPage()
    {
        if ((TransitMode)nowPage == Home_Home) OpenNowDescriptionWindow();
        else tutorial.PlayDescriptionDisplayEvent();
    }

    public bool isOpenDescriptionDisplay => transitMode == Tutorial_DescriptionDisplay;

    /// <summary>Closes the explanation if it is open.</summary>
    public void CheckOpenDescriptionDisplay()
    {
        if (isOpenDescriptionDisplay) AllClose();
    }

    // ---- news ---------------------------------------------------------------------------------------------------

    /// <summary>News are shown during their period, as often as they define.</summary>
    public bool IsOpenNewsState(NewsData news) => news != null && ed.IsNewsOpen(news.news_id) &&
        ed.userInfo.GetPlayNewsCount(news.news_id) < Math.Max(1, (int)news.count) && !previousNews.noList.Contains(news.news_id);

    public bool IsOpenNowNewsWindow() => ed.GetAllNewsData(nowPage).Exists(IsOpenNewsState);

    /// <summary>Returns whether the page has news to show.</summary>
    public bool OpenNewsWindow(TransitParam target) => OpenNews(ed.GetNewsData(target?.to ?? 0));

    public void OpenNowNewsWindow(NewsData news)
    {
        if (!OpenNews(news)) um.DequeuePOPUP_Action();
    }

    private bool OpenNews(NewsData news)
    {
        previousNews.CheckTransitAndClear((TransitMode)nowPage);
        var web = WebviewPageManager.instance;
        if (web == null || !web.isReady || !IsOpenNewsState(news)) return false;
        previousNews.noList.Add(news.news_id);
        web.OpenNewsDetailWebview(news.news_id);
        return true;
    }

    public void AllClose()
    {
        if (transitMode != Tutorial_None) TransitPage(Tutorial_None);
    }
}
