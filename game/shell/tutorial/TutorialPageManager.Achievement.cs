using Net;
using static TransitMode;

/// <summary>A task in a window of its own: how far the player is, what it pays, and the way there.</summary>
public partial class TutorialPageManager
{
    [Serializable]
    public sealed class DataPageBeginnerAchievement
    {
        public UILabel titleLabel, nameLabel, hintLabel, progressLabel, rewardLabel;
        public UIProgressBar progressSlider;
        public PaymentItemDialog rewardsItem;
        public SceneObject stamp, jumpButotn, receiveButton;
        public UIGrid buttons;
    }

    public Transform rootPageBeginnerAchievement;
    public DataPageBeginnerAchievement dataPageBeginnerAchievement = new();

    /// <summary>Where the task can be done.</summary>
    private string sceneString;

    public PageBeginnerAchievement pageBeginnerAchievement { get; private set; }

    public sealed class PageBeginnerAchievement(TutorialPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageBeginnerAchievement data = manager.dataPageBeginnerAchievement;
        private DadododAchievementsData achievementData;
        private AchievementKeyData achievementKeyData;

        public override bool isOnTransitMode(TransitMode mode) => mode == Tutorial_BeginnerAchievement;

        public void OpenAchievement(DadododAchievementsData achievement, AchievementKeyData key)
        {
            (achievementData, achievementKeyData) = (achievement, key);
            manager.sceneString = nm.startUpData?.m_achievement_open?.Values.FirstOrDefault(open => open.achievement_id == achievement.id)?.scene ?? "";
            manager.TransitPage(Tutorial_BeginnerAchievement);
        }

        public override void Start()
        {
            base.Start();
            sm.SetBackKeyCallback(Close);
            if (CommonManager.isInstance) cm.pageManager.dataPageCommon.SystemColliderEnable(true);
            var category = ed.achievementsCategoryDataList.Find(row => row.category == achievementData.category);
            data.titleLabel.text = category == null ? "" : ed.GetLanguageData(category.categoryLangID);
            data.nameLabel.text = ed.GetAchievementTitle(achievementData);
            data.hintLabel.text = ed.GetLanguageData(achievementData.languageId);
            data.rewardLabel.text = data.rewardsItem.SetPaymentItemDialog(BoxData.GetConvertRewardDataToBoxData(achievementData.rewardData));
            float ratio = ed.GetAchievementRatio(achievementKeyData);
            data.progressSlider.value = ratio;
            data.progressLabel.text = ratio >= 1 ? ed.GetLanguageData("system_576") : FormattableString.Invariant($"{ratio * 100:0}%");
            bool isComplete = ed.IsCompleteAchievement(achievementKeyData);
            data.stamp.SetActive(isComplete);
            data.receiveButton.SetActive(isComplete && !ed.IsReceiveAchievement(achievementKeyData));
            data.jumpButotn.SetActive(!isComplete && TransitParam.GetSceneJumpParam(manager.sceneString) is { } target && Scenes.Exists(target.scene));
            data.buttons.Reposition();
        }

        public override void End()
        {
            base.End();
            sm.ClearBackKeyCallback();
            if (CommonManager.isInstance) cm.pageManager.dataPageCommon.SystemColliderEnable(false);
        }

        public void Close() => manager.TransitPage(Tutorial_None);

        public void Receive() => ed.ReceiveAchievements([achievementKeyData], rewards =>
        {
            Close();
            cm.OpenPaymentDialog(ExternalData.PaymentItemType.AchievementReward, "", rewards, null);
        });
    }

    public void OnClickRankAchievementClose()
    {
        am.SE_UI_play(AudioManager.SE_Type.SE_CANCEL_AUDIO, ed.getSEVolume, false);
        pageBeginnerAchievement.Close();
    }

    public void OnClickAchievementReceive()
    {
        am.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ed.getSEVolume, false);
        pageBeginnerAchievement.Receive();
    }

    public void OnClickBeginnerAchievementJump()
    {
        am.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ed.getSEVolume, false);
        pageBeginnerAchievement.Close();
        um.LoadSceneFromString(sceneString);
    }

    // ---- the pages of tasks -------------------------------------------------------------------------------------

    public static void OpenAchievementTopPage() => OpenTasks(SceneList.SceneAchievements, Achievements_PageTopMenu, null);

    /// <summary>The client counts better than the server what waits there.</summary>
    public static void OpenPanelMissionTopPage() =>
        OpenTasks(SceneList.ScenePanelMission, PanelMission_Top, static () => nm.panel_badge_count = UIManager.CountRewards(isPanel: true));

    /// <summary>The server tells first how far the player is.</summary>
    private static void OpenTasks(SceneList scene, TransitMode page, Action opened) => nm.AchievementList(answer =>
    {
        if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
        sm.LoadScene(scene, page, false, false, null);
        opened?.Invoke();
    });
}
