using System.Collections;
using AchievementsCategory = DadododAchievementsAsset.AchievementsCategory;

/// <summary>
/// Windows that open one after another when the player arrives. An action opens one window, whose closing calls
/// <see cref="DequeuePOPUP_Action()"/>, or calls it itself if there is nothing to show.
/// </summary>
public partial class UIManager
{
    private readonly Queue<Action> popUpActions = new();

    /// <summary>Changes when the queue is given up: what still waits for its turn then doesn't open any more.</summary>
    private int arrivals;

    /// <summary>All windows of an arrival have been seen.</summary>
    public bool isEndHomePopupAction { get; private set; }

    /// <summary>They are being shown.</summary>
    public bool isHomeDescriptionEnabled { get; set; }

    /// <summary>Some window tells something, be it one of them or one that the player has opened.</summary>
    public bool isTelling => TutorialManager.isInstance && tm.isDescriptionPageActive
        || WebviewPageManager.instance is var web && web != null && web.isOpenWebviewActivePage;

    public void ResetEndHomePopupAction() => isEndHomePopupAction = false;

    public void EnqueuePOPUP_Action(Action action) => popUpActions.Enqueue(action);

    public void DequeuePOPUP_Action() => DequeuePOPUP_Action(null);

    /// <summary>Opens the next window; without one, does something else.</summary>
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

    /// <summary>The windows of an arrival at home. On his first day a player meets one at a time, and none when the guide has just let him go.</summary>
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

    // ---- what opens ---------------------------------------------------------------------------------------------

    /// <summary>The news open once a day, and then when the server has told of new ones.</summary>
    private void POPUP_NewsOrEventNews()
    {
        var web = WebviewPageManager.instance;
        if (web == null) return;
        if (ed.userInfo.IsFirstNewsOfDay()) EnqueuePOPUP_Action(web.POPUP_News);
        else if (web.isOpenTransitWebview) EnqueuePOPUP_Action(static () => { }); // its closing goes on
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

    /// <summary>First the beginner's tasks are shown; whoever has done them all is invited to the league's practice matches, unless he has them behind him.</summary>
    private void POPUP_BeginnerAchievement()
    {
        const int panel = (int)AchievementsCategory.BeginnerPanel;
        if (!ed.IsSawBeginnerPanelMission) EnqueuePOPUP_Action(OpenBeginnerAchievement);
        else if (!ed.IsSawCanChallengeLeagueDialog && ed.getAchievementProgress(panel).isAllcompleteAndGetRewards
            && ed.GetCurrentLeagueSeasonType(ed.getLeagueOpenData) == RTPvPChampSeasonData.SeasonType.Academy)
        {
            ed.SetSawCanChallengeLeagueDialog();
            EnqueueWindow(() => tm.OpenCustomDialog("",
                ed.GetLanguageData("system_943", ed.GetLanguageData("common_name_449"), ed.GetLanguageData("ui_other_0053"))));
        }
    }

    /// <summary>The tasks of a rank that the player has reached.</summary>
    private void POPUP_AchievementRank(AchievementsCategory rank)
    {
        if (ed.GetAchievementDescriptionId((int)rank) is not ("" or "0") && ed.IsSawAchievementOpenRank((int)rank))
            EnqueuePOPUP_Action(() => OpenRankAchievement((int)rank));
    }

    private partial void POPUP_ChangeFrameInfo();
    public partial void POPUP_LeagueResetTitle();

    /// <summary>Once a day, if nothing else opens: there is something to draw for nothing.</summary>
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

    /// <summary>Opens a window when the one before has left, unless the player has left meanwhile.</summary>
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
            if (TutorialManager.isInstance) tm.OpenBeginnerPanelDialog();
            else DequeuePOPUP_Action();
        });
    }

    /// <summary>Tasks that are done and not yet paid, those of panels or all others. What lies on a board that is still to come can't be fetched.</summary>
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
            nm.achievement_badge_count = CountRewards(isPanel: false);
            ed.CreateNoReceiveAchievementList();
            CountTasksAtHome();
            if (TutorialManager.isInstance) tm.OpenRankAllAchievementDialog(category);
            else DequeuePOPUP_Action();
        });
    }
}
