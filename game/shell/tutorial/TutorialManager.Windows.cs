using System.Collections;
using static TutorialPageManager.PageDescriptionBase;

/// <summary>The windows that explain something. If a window can't open, for example during the tutorial, the next one of the queue opens.</summary>
public partial class TutorialManager
{
    private bool isFree => tpm != null && tpm.isReady && !isTutorialPlay;

    public bool isDescriptionPageActive => tpm != null && tpm.isReady && tpm.pageDescriptionDisplay.isOpenWindow;

    public bool IsOpenDescriptionPage() => tpm != null && tpm.isOpenDescriptionDisplay;
    public bool IsOpenAchievementPage() => tpm != null && tpm.transitMode == TransitMode.Tutorial_BeginnerAchievement;

    private Routine opening;

    /// <summary>Whether a window is open, or waits until the previous one has closed.</summary>
    public bool isWindowDue => IsOpenDescriptionPage() || opening is { isDone: false };

    /// <summary>Returns whether the page has news to show.</summary>
    public bool PlayNewsDisplayEvent() => isFree && tpm.OpenNewsWindow(ed.transitParam);

    public void PlayDescriptionDisplayEvent()
    {
        if (isFree) tpm.OpenDescriptionWindow(ed.transitParam);
    }

    /// <summary>The window opens when the previous one has closed.</summary>
    public void OpenCustomDialog(string title, string text) => Show(title, text, DisplayKind.CutomMessage);

    /// <summary>Adds up rewards that were received together, and shows them in one window.</summary>
    public void OpenReceivedRewards(List<Net.BoxData> rewards, Action closed)
    {
        var sum = new ExternalData.ReceiveRewardData();
        sum.AddRewards(rewards);
        ed.SetAllGetRewardDialogCallback = closed;
        OpenCustomDialog("ui_present_0006", "[(STYLE)Alignment=Center,FontSize=24,Height=700,WindowType=3,RemoveIndention=false,CloseButtonColor=1]\n" +
            $"{sum.GetMessage()}\n[(SPACE)30]\n{ed.GetLanguageData("system_564")}\n" +
            $"[(YESBUTTON)<{ed.GetLanguageData("common_name_257")},orange,Link=callback={nameof(ed.OpenAllGetRewardDialog)}>]");
        tpm.closeButtonCallBack = ed.OpenAllGetRewardDialog; // for the back key
    }

    /// <summary>Shows where a material can be found.</summary>
    public void OpenExceedLimitWindow(string title, string text) => Show(title, text, DisplayKind.ExceedLimit);

    public void OpenPhantomInfoWindow(string title, string text) => Show(title, text, DisplayKind.PhantomInfo);

    public void OpenLotteryWinDisplay(string text) => Show("", text, DisplayKind.LotteryTicket);

    /// <summary>Also works during the tutorial.</summary>
    public void DebugOpenLotteryWinDisplay(string text)
    {
        if (tpm != null) tpm.pageDescriptionDisplay.Open("", text, DisplayKind.LotteryTicket);
    }

    public void OpenLimitedGemMessage(List<uint> ids) => WarnOf(ids, ObjectType.LimitedGemIcons, "common_name_540", "Link=app?scene=SceneTavolen&to=2323");

    public void OpenLimitedGashaTicketMessage(List<uint> ids) => WarnOf(ids, ObjectType.TicketIcons, "common_name_3", "Link=app?scene=SceneGacha&to=1800");

    private void WarnOf(List<uint> ids, ObjectType kind, string place, string link) => Show("system_1199", ed.GetLimitedDialogMessage(ids, kind,
        ed.GetLanguageData("common_name_449"), "green", "Link=close", ed.GetLanguageData(place), "orange", link), DisplayKind.CutomMessage);

    /// <summary>Shows a message about the beginners' panels with a link to them, until all rewards have been collected.</summary>
    public void OpenRankAchievementDialog()
    {
        const int panel = (int)DadododAchievementsAsset.AchievementsCategory.BeginnerPanel;
        if (ed.getAchievementProgress(panel).isAllcompleteAndGetRewards) UIManager.instance.DequeuePOPUP_Action();
        else TellOfTasks(panel, nameof(TutorialPageManager.OpenPanelMissionTopPage));
    }

    /// <summary>Shows a message about the tasks of a rank with a link to them, unless they are all done already.</summary>
    public void OpenRankAllAchievementDialog(int category)
    {
        if (ed.getAchievementProgress(category).isAllcomplete) UIManager.instance.DequeuePOPUP_Action();
        else TellOfTasks(category, nameof(TutorialPageManager.OpenAchievementTopPage));
    }

    private void TellOfTasks(int category, string way)
    {
        string about = ed.GetLanguageData(ed.GetAchievementDescriptionId(category)), close = ed.GetLanguageData("common_name_449"),
            go = ed.GetLanguageData("tasks_go");
        Show("", $"{about}[(YESORNOBUTTON)<{close},green,Link=close>,<{go},orange,Link=callback={way}>]", DisplayKind.CutomMessage);
    }

    /// <summary>Shows a single task with its rewards.</summary>
    public void OpenAchievementDialog(DadododAchievementsData achievement, Net.AchievementKeyData key)
    {
        if (!isFree) return;
        ed.userInfo.RemoveNewBeginner((uint)achievement.id);
        tpm.pageBeginnerAchievement.OpenAchievement(achievement, key);
    }

    /// <summary>Opens an explanation that the player has asked for. If there is none, the callback is called immediately.</summary>
    public void OpenDescriptionDialog(int id, Action closed)
    {
        if (!isFree || !tpm.OpenDescriptionWindow(id)) closed?.Invoke();
        else tpm.closeButtonCallBack = closed;
    }

    public void OpenHelpWindow(HelpDirectoryBase article, Action closed)
    {
        if (!isFree)
        {
            closed?.Invoke();
            return;
        }
        tpm.closeButtonCallBack = closed;
        tpm.pageDescriptionDisplay.Open(article.TitleLangId, article.LangId, DisplayKind.Help);
    }

    private void Show(string title, string text, DisplayKind kind)
    {
        if (isFree && text is not ("" or "0")) opening = StartRoutine(Open());
        else UIManager.instance.DequeuePOPUP_Action();

        IEnumerator Open()
        {
            while (isDescriptionPageActive) yield return null;
            tpm.pageDescriptionDisplay.Open(title, text, kind);
        }
    }
}

[Offered]
public partial class TutorialManager
{
    public void OpenDescriptionDialog(TransitMode page)
    {
        if (isFree) tpm.OpenDescriptionWindow(page);
    }

    /// <summary>Whether the announcement of a completed task is visible or waiting.</summary>
    public bool IsReserveAchievementTelop => tpm != null && tpm.hasAchievementTelop;
}
