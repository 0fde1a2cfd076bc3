using System.Collections;
using Net;
using static DadododAchievementsAsset;
using static TransitMode;

/// <summary>A window for a single task, with the player's progress, the rewards and a link to where the task can be done.</summary>
public partial class TutorialPageManager
{
    [Serializable]
    public sealed class DataPageBeginnerAchievement : DataDescriptionBase
    {
        public UILabel titleLabel, progressLabel, rewardLabel, closeLabel;
        /// <summary>The objects above and below the explanation. They move apart if it is long.</summary>
        public Transform above, below;
        public UIProgressBar progressSlider;
        public PaymentItemDialog rewardsItem;
        public TweenScale stamp;
        public SceneObject jumpButotn, receiveButton;
        public UIGrid buttons;
    }

    public Transform rootPageBeginnerAchievement;
    public DataPageBeginnerAchievement dataPageBeginnerAchievement = new();

    /// <summary>The link to where the task can be done.</summary>
    private string sceneString;

    public PageBeginnerAchievement pageBeginnerAchievement { get; private set; }

    public sealed class PageBeginnerAchievement(TutorialPageManager manager, Transform root)
        : PageDescriptionBase(manager, root, manager.dataPageBeginnerAchievement)
    {
        private const int Width = 654, MostWidth = 714, Height = 760, LeastText = 60, MostText = 400;
        /// <summary>Used for texts that don't define their own style.</summary>
        private const string UsualStyle = "[(STYLE)Alignment=Center,FontSize=24]";
        private const float StampDelay = 0.1f;

        private readonly DataPageBeginnerAchievement data = manager.dataPageBeginnerAchievement;
        private DadododAchievementsData achievementData;
        private AchievementKeyData achievementKeyData;
        private int opened;

        protected override int placedNumber => achievementData.value1;

        public override bool isOnTransitMode(TransitMode mode) => mode == Tutorial_BeginnerAchievement;

        public void OpenAchievement(DadododAchievementsData achievement, AchievementKeyData key)
        {
            (achievementData, achievementKeyData) = (achievement, key);
            manager.sceneString = ExternalData.GetOpenDataFromMaster(achievement.id)?.scene ?? "";
            manager.TransitPage(Tutorial_BeginnerAchievement);
        }

        public override void Start()
        {
            base.Start();
            backKey = _ => Close();
            var category = ed.achievementsCategoryDataList.Find(row => row.category == achievementData.category);
            data.titleLabel.text = category == null ? "" : ed.GetLanguageData(category.categoryLangID);
            data.headerLabel.text = ed.GetAchievementTitle(achievementData);
            data.rewardLabel.text = data.rewardsItem.SetPaymentItemDialog(BoxData.GetConvertRewardDataToBoxData(achievementData.rewardData));
            ShowProgress();
            bool isComplete = ed.IsCompleteAchievement(achievementKeyData);
            data.stamp.sceneObject.SetActive(false);
            data.receiveButton.SetActive(isComplete && !ed.IsReceiveAchievement(achievementKeyData));
            data.jumpButotn.SetActive(!isComplete && TransitParam.GetSceneJumpParam(manager.sceneString) is { } target && Scenes.Exists(target.scene));
            data.buttons.Reposition();
            displayKind = DisplayKind.Achievement;
            manager.StartRoutine(Explain(++opened, isComplete));
        }

        /// <summary>For the tasks of new players, shows how many of them are done.</summary>
        private void ShowProgress()
        {
            bool isBeginnerTrial = (AchievementsCategory)achievementData.category == AchievementsCategory.Tutorial;
            var progress = ed.getAchievementProgress(achievementData.category);
            data.closeLabel.text = ed.GetLanguageData(isBeginnerTrial && progress.isAllcomplete ? "system_775" : "common_name_449");
            if (isBeginnerTrial)
            {
                var (done, all) = progress.tasks;
                data.progressSlider.value = all < 1 ? 0 : (float)done / all;
                data.progressLabel.text = $"{done:#,0}{ed.GetLanguageData("comnon_name_464")}{all:#,0}";
                return;
            }
            float ratio = ed.GetAchievementRatio(achievementKeyData);
            data.progressSlider.value = ratio;
            data.progressLabel.text = ratio >= 1 ? ed.GetLanguageData("system_576") : FormattableString.Invariant($"{ratio * 100:0}%");
        }

        /// <summary>The window appears when its pictures have been loaded. After that, a completed task gets its stamp.</summary>
        private IEnumerator Explain(int opening, bool isComplete)
        {
            PauseTweens(true);
            LoadDescriptionText(achievementData.languageId, UsualStyle);
            var pictures = new Dictionary<string, Texture>();
            yield return LoadPictures(pictures);
            if (opening != opened || manager == null) yield break;
            data.windowBg.width = Math.Clamp(intDescriptionStyleValue("Width"), Width, MostWidth);
            int text = (int)SetDescriptionBody(pictures), wanted = intDescriptionStyleValue("Height");
            MakeRoom(wanted > 0 ? wanted - Height + LeastText : text);
            data.buttons.sceneObject.SetActive(!isExistCloseButton);
            PauseTweens(false);
            if (isComplete) yield return WaitingSetStamp(opening);
        }

        private IEnumerator WaitingSetStamp(int opening)
        {
            while (!isPageIn || isTweenActive) yield return null;
            yield return new WaitSeconds(StampDelay);
            if (opening != opened) yield break;
            data.stamp.sceneObject.SetActive(true);
            data.stamp.ResetToBeginning();
            data.stamp.PlayForward();
            Play(SE_Type.SE_LOGIN_MARK);
        }

        private void MakeRoom(int text)
        {
            int height = Math.Clamp(text, LeastText, MostText), half = (height - LeastText) / 2;
            data.windowBg.height = Height + 2 * half;
            (data.above.localPosition, data.below.localPosition) = (new(0, half), new(0, -half));
            data.rootParent.panel.clipSize = new(data.rootParent.panel.clipSize.x, height);
            data.rootParent.ResetPosition();
        }

        public override void End()
        {
            base.End();
            opened++;
        }

        /// <summary>Closes the window. The text may define a link that opens next.</summary>
        public void Close()
        {
            string link = closeLink;
            Leave();
            if (link is not ("" or "close")) manager.UrlWorkFromString(link, "");
        }

        public void Leave()
        {
            closeLink = "";
            manager.TransitPage(Tutorial_None);
        }

        /// <summary>Closes the window before the request, because it would cover the notice of a lost connection.</summary>
        public void Receive()
        {
            if (!isOnTransitMode(manager.transitMode)) return; // a second tap, while the window is closing
            Leave();
            ed.ReceiveAchievements([achievementKeyData], static rewards =>
                cm.OpenPaymentDialog(ExternalData.PaymentItemType.AchievementWindowReward, "", rewards, null, "common_name_449"));
        }
    }

    public void OnClickRankAchievementClose()
    {
        Play(SE_Type.SE_CANCEL_AUDIO);
        pageBeginnerAchievement.Close();
    }

    /// <summary>Called for a window of the queue. Closes it and opens the next one.</summary>
    [Offered]
    public void OnClickBeginnerAchievementCancel()
    {
        OnClickRankAchievementClose();
        um.DequeuePOPUP_Action();
    }

    public void OnClickAchievementReceive() => pageBeginnerAchievement.Receive();

    public void OnClickBeginnerAchievementJump()
    {
        Play(SE_Type.SE_SELECT);
        pageBeginnerAchievement.Leave();
        um.LoadSceneFromString(sceneString);
    }

    // ---- the pages of tasks -------------------------------------------------------------------------------------

    public static void OpenAchievementTopPage() => OpenTasks(Achievements_PageTopMenu, null);

    /// <summary>The badge is counted here, because the client's number is more accurate than the server's.</summary>
    public static void OpenPanelMissionTopPage() =>
        OpenTasks(PanelMission_Top, static () => nm.panel_badge_count = UIManager.CountRewards(isPanel: true));

    /// <summary>Requests the player's progress from the server before the page opens.</summary>
    private static void OpenTasks(TransitMode page, Action opened) => nm.AchievementList(answer =>
    {
        if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
        sm.Go(page);
        opened?.Invoke();
    });
}
