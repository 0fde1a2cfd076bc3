using System.Collections;
using AchievementsCategory = DadododAchievementsAsset.AchievementsCategory;

/// <summary>
/// Windows that open one after the other when the player arrives on a page. Each action opens one window, and <see cref="DequeuePOPUP_Action()"/> is called
/// when it closes. If there is nothing to show, the action has to call it itself.
/// </summary>
public partial class UIManager
{
    private readonly Queue<Action> popUpActions = new();

    /// <summary>Increased when the queue is cleared, so that windows that are still waiting don't open any more.</summary>
    private int arrivals;

    /// <summary>Whether the player has closed all windows.</summary>
    public bool isEndHomePopupAction { get; private set; }

    /// <summary>Whether the windows are being shown.</summary>
    public bool isHomeDescriptionEnabled { get; set; }

    /// <summary>Whether an explanation or a web page is open, including those that the player has opened.</summary>
    public bool isTelling => TutorialManager.isInstance && tm.isDescriptionPageActive
        || WebviewPageManager.instance is var web && web != null && web.isOpenWebviewActivePage;

    /// <summary>Whether such a window is open, or home has more of them to open.</summary>
    public bool isStillTelling => isHomeDescriptionEnabled || isTelling;

    public void ResetEndHomePopupAction() => isEndHomePopupAction = false;

    public void EnqueuePOPUP_Action(Action action) => popUpActions.Enqueue(action);

    public void DequeuePOPUP_Action() => DequeuePOPUP_Action(null);

    /// <summary>Opens the next window. If there is none, calls the fallback.</summary>
    public void DequeuePOPUP_Action(Action fallback)
    {
        if (popUpActions.TryDequeue(out var next)) next();
        else fallback?.Invoke();
    }

    public void InitializePOPUP()
    {
        popUpActions.Clear();
        isHomeDescriptionEnabled = false;
        arrivals++;
    }

    /// <summary>Opens the windows for the home page. On the first day, only one is shown at a time, and none directly after the tutorial.</summary>
    public void POPUP_StartQueues()
    {
        isHomeDescriptionEnabled = true;
        if (TutorialManager.isInstance && tm.hasLetGo) tm.Arrive();
        else
        {
            foreach (var look in homeWindows)
            {
                look();
                if (ed.isFirstDay && popUpActions.Count > 0) break;
            }
        }
        EnqueuePOPUP_Action(POPUP_End);
        DequeuePOPUP_Action();
    }

    private Action[] homeWindows => field ??=
    [
        POPUP_NewsOrEventNews, POPUP_LotteryWinDialog, POPUP_NewsDisplay, POPUP_DescriptionDisplay, POPUP_CloseToExpireGemLimited,
        POPUP_CloseToExpireGashaTicket,
        POPUP_BeginnerAchievement, () => POPUP_AchievementRank(AchievementsCategory.RankB), () => POPUP_AchievementRank(AchievementsCategory.RankA),
        POPUP_ChangeFrameInfo, POPUP_LeagueResetTitle, POPUP_DescriptionDisplay_NotOherPopup,
    ];

    public void POPUP_StartAchievementQueues()
    {
        POPUP_AchievementRank(AchievementsCategory.RankC);
        POPUP_AchievementRank(AchievementsCategory.RankB);
        POPUP_AchievementRank(AchievementsCategory.RankA);
        DequeuePOPUP_Action();
    }

    public void POPUP_StartLeagueQueues() => DequeuePOPUP_Action();

    // ---- the windows --------------------------------------------------------------------------------------------

    /// <summary>The news open once a day, and whenever the server has announced new ones.</summary>
    private void POPUP_NewsOrEventNews()
    {
        var web = WebviewPageManager.instance;
        if (web == null) return;
        if (ed.userInfo.IsFirstNewsOfDay()) EnqueuePOPUP_Action(web.POPUP_News);
        else if (web.isOpenTransitWebview) EnqueuePOPUP_Action(static () => { }); // the next window opens when it closes
        else if (ed.isNewsOpen) EnqueuePOPUP_Action(web.POPUP_News);
        else if (ed.isEventNewsOpen) EnqueuePOPUP_Action(web.POPUP_EventNews);
    }

    private void POPUP_LotteryWinDialog()
    {
        if (ed.GetLotteryWinMessage(false) is { Length: > 0 } message) EnqueueWindow(() => tm.OpenLotteryWinDisplay(message));
    }

    private void POPUP_NewsDisplay()
    {
        if (!TutorialManager.isInstance || tm.tpm == null || !tm.tpm.IsOpenNowNewsWindow()) return;
        foreach (var news in ed.GetAllNewsData(ed.transitParamTo).OrderBy(static news => news.sort_no).ThenBy(static news => news.news_id))
            EnqueueWindow(() => tm.tpm.OpenNowNewsWindow(news));
    }

    private void POPUP_DescriptionDisplay()
    {
        if (TutorialManager.isInstance && tm.tpm != null && tm.tpm.IsOpenNowDescriptionWindow()) EnqueueWindow(tm.tpm.OpenNowDescriptionWindow);
    }

    private void POPUP_CloseToExpireGemLimited()
    {
        var now = TimeUtility.GetNow();
        if (ed.isFirstDay || ed.GetCloseToExpireLimitedGemList(now) is not { Count: > 0 } gems) return;
        EnqueueWindow(() =>
        {
            tm.OpenLimitedGemMessage(gems);
            foreach (uint gem in gems) ed.UpdateCloseToExpireAlertDate(gem, now);
        });
    }

    private void POPUP_CloseToExpireGashaTicket()
    {
        var now = TimeUtility.GetNow();
        if (ed.isFirstDay || ed.GetCloseToExpireGashaTicketList(now) is not { Count: > 0 } tickets) return;
        EnqueueWindow(() =>
        {
            tm.OpenLimitedGashaTicketMessage(tickets);
            foreach (uint ticket in tickets) ed.UpdateCloseToExpireAlertDate_GashaTicket(ticket, now);
        });
    }

    /// <summary>
    /// Opens the beginners' tasks, if the player hasn't seen them yet. When they are all done, the player is invited once to the practice matches of the
    /// league, unless they are already over.
    /// </summary>
    private void POPUP_BeginnerAchievement()
    {
        const int panel = (int)AchievementsCategory.BeginnerPanel;
        if (!ed.IsSawBeginnerPanelMission) EnqueuePOPUP_Action(OpenBeginnerAchievement);
        else if (!ed.IsSawCanChallengeLeagueDialog && ed.getAchievementProgress(panel).isAllcompleteAndGetRewards
            && ed.GetCurrentLeagueSeasonType(ed.getLeagueOpenData) == RTPvPChampSeasonData.SeasonType.Academy)
        {
            EnqueueWindow(() =>
            {
                ed.SetSawCanChallengeLeagueDialog();
                tm.OpenCustomDialog("", ed.GetLanguageData("system_943", ed.GetLanguageData("common_name_449"), ed.GetLanguageData("ui_other_0053")));
            });
        }
    }

    /// <summary>Opens the tasks of a rank that the player has reached.</summary>
    private void POPUP_AchievementRank(AchievementsCategory rank)
    {
        if (ed.GetAchievementDescriptionId((int)rank) is not ("" or "0") && ed.IsSawAchievementOpenRank((int)rank))
            EnqueuePOPUP_Action(() => OpenRankAchievement((int)rank));
    }

    private partial void POPUP_ChangeFrameInfo();
    public partial void POPUP_LeagueResetTitle();

    /// <summary>Opens a message about free draws, once a day and only if no other window opens.</summary>
    private void POPUP_DescriptionDisplay_NotOherPopup()
    {
        if (!ed.isFirstDay && popUpActions.Count == 0 && TutorialManager.isInstance && tm.tpm != null && nm.startUpData?.m_gasha_free?.Values.Any(ed.isPlayFreeGasha) == true)
            EnqueuePOPUP_Action(tm.tpm.OpenNowDailyOnceDescriptionWindow);
    }

    private void POPUP_End()
    {
        (isEndHomePopupAction, isHomeDescriptionEnabled) = (true, false);
        if (CommonManager.isInstance && CommonManager.instance.pageManager != null)
            CommonManager.instance.pageManager.dataPageCommon.SystemColliderEnable(false);
        DequeuePOPUP_Action();
    }

    /// <summary>Opens a window when the previous one has closed, unless the player has left the page in the meantime.</summary>
    private void EnqueueWindow(Action open)
    {
        if (TutorialManager.isInstance) EnqueuePOPUP_Action(() => StartRoutine(Wait(open)));
    }

    private IEnumerator Wait(Action open)
    {
        int arrival = arrivals;
        while (isTelling) yield return null;
        if (arrival == arrivals) open();
    }

    // ---- tasks --------------------------------------------------------------------------------------------------

    private void OpenBeginnerAchievement()
    {
        ed.achieveCategory = (int)AchievementsCategory.BeginnerPanel;
        int arrival = arrivals;
        nm.AchievementList(answer =>
        {
            if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code) || arrival != arrivals) return;
            ed.SetSawBeginnerPanelMission();
            if (TutorialManager.isInstance) tm.OpenRankAchievementDialog();
            else DequeuePOPUP_Action();
        });
    }

    /// <summary>
    /// Returns the number of completed tasks with rewards that haven't been collected, either on panels or elsewhere. Panels that aren't open yet don't count.
    /// </summary>
    public static uint CountRewards(bool isPanel) => (uint)ed.u_achievementList.Count(known => known is { achieved_flag: not 0, send_flag: 0 } &&
        ed.GetAchievementCategory(known.achievement_id) is { } kind and not AchievementsCategory.Tutorial
        && ExternalData.IsPanelMissionCategory((int)kind) == isPanel && (!isPanel || ed.FindPrize((int)kind) != null));

    private static partial void CountTasksAtHome();

    private void OpenRankAchievement(int category)
    {
        int arrival = arrivals;
        nm.AchievementList(answer =>
        {
            if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code) || arrival != arrivals) return;
            ed.userInfo.AddSawAchievementOpenRank(category);
            nm.achievement_badge_count = CountRewards(isPanel: false);
            ed.CreateNoReceiveAchievementList();
            CountTasksAtHome();
            if (TutorialManager.isInstance) tm.OpenRankAllAchievementDialog(category);
            else DequeuePOPUP_Action();
        });
    }
}
