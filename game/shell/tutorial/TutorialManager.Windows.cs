using System.Collections;
using static TutorialPageManager.PageDescriptionBase;

/// <summary>The windows that explain something. While a newcomer is led, and whenever one can't open, the next one of the queue comes.</summary>
public partial class TutorialManager
{
    private bool isFree => tpm != null && tpm.isReady && !isTutorialPlay;

    public bool isDescriptionPageActive => tpm != null && tpm.isReady && tpm.pageDescriptionDisplay.isSeen;

    public bool IsOpenDescriptionPage() => tpm != null && tpm.isOpenDescriptionDisplay;
    public bool IsOpenAchievementPage() => tpm != null && tpm.transitMode == TransitMode.Tutorial_BeginnerAchievement;

    /// <summary>True if the page has news to show.</summary>
    public bool PlayNewsDisplayEvent() => isFree && tpm.OpenNewsWindow(ed.transitParam);

    public void PlayDescriptionDisplayEvent()
    {
        if (isFree) tpm.OpenDescriptionWindow(ed.transitParam);
    }

    /// <summary>When the window before has left.</summary>
    public void OpenCustomDialog(string title, string text) => Show(title, text, DisplayKind.CutomMessage);

    /// <summary>Adds up what was received together, however much it is.</summary>
    public void OpenReceivedRewards(List<Net.BoxData> rewards, Action closed)
    {
        var sum = new ExternalData.ReceiveRewardData();
        sum.AddRewards(rewards);
        ed.SetAllGetRewardDialogCallback = closed;
        OpenCustomDialog("ui_present_0006", "[(STYLE)Alignment=Center,FontSize=24,Height=700,WindowType=3,RemoveIndention=false,CloseButtonColor=1]\n" +
            $"{sum.GetMessage()}\n[(SPACE)30]\n{ed.GetLanguageData("system_564")}\n" +
            $"[(YESBUTTON)<{ed.GetLanguageData("common_name_257")},orange,Link=callback={nameof(ed.OpenAllGetRewardDialog)}>]");
        tpm.closeButtonCallBack = ed.OpenAllGetRewardDialog; // with the back key
    }

    /// <summary>Where a material can be found.</summary>
    public void OpenExceedLimitWindow(string title, string text) => Show(title, text, DisplayKind.ExceedLimit);

    public void OpenPhantomInfoWindow(string title, string text) => Show(title, text, DisplayKind.PhantomInfo);

    public void OpenLotteryWinDisplay(string text) => Show("", text, DisplayKind.LotteryTicket);

    /// <summary>Also while a newcomer is led.</summary>
    public void DebugOpenLotteryWinDisplay(string text)
    {
        if (tpm != null) tpm.pageDescriptionDisplay.Open("", text, DisplayKind.LotteryTicket);
    }

    public void OpenLimitedGemMessage(List<uint> ids) => WarnOf(ids, ObjectType.LimitedGemIcons, "common_name_540", "Link=app?scene=SceneTavolen&to=2323");

    public void OpenLimitedGashaTicketMessage(List<uint> ids) => WarnOf(ids, ObjectType.TicketIcons, "common_name_3", "Link=app?scene=SceneGacha&to=1800");

    private void WarnOf(List<uint> ids, ObjectType kind, string place, string link) => Show("system_1199", ed.GetLimitedDialogMessage(ids, kind,
        ed.GetLanguageData("common_name_449"), "green", "Link=close", ed.GetLanguageData(place), "orange", link), DisplayKind.CutomMessage);

    /// <summary>Tells beginners of their panels and leads them there, until all of them are paid.</summary>
    public void OpenBeginnerPanelDialog()
    {
        const int panel = (int)DadododAchievementsAsset.AchievementsCategory.BeginnerPanel;
        if (ed.getAchievementProgress(panel).isAllcompleteAndGetRewards) UIManager.instance.DequeuePOPUP_Action();
        else TellOfTasks(panel, nameof(TutorialPageManager.OpenPanelMissionTopPage));
    }

    /// <summary>Tells of the tasks of a rank and leads there, unless the player has done them all before he came home.</summary>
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

    /// <summary>One task with what it pays.</summary>
    public void OpenAchievementDialog(DadododAchievementsData achievement, Net.AchievementKeyData key)
    {
        if (!isFree) return;
        ed.userInfo.RemoveNewBeginner((uint)achievement.id);
        tpm.pageBeginnerAchievement.OpenAchievement(achievement, key);
    }

    /// <summary>An explanation that the player has asked for. Without one the callback comes at once.</summary>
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
        if (isFree && text is not ("" or "0")) StartRoutine(Open());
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

    /// <summary>A task that was just done is told, or waits for it.</summary>
    public bool IsReserveAchievementTelop => tpm != null && tpm.hasAchievementTelop;
}
