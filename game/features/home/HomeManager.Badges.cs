using static ExternalData.AchievementPopupState;
using AchievementsCategory = DadododAchievementsAsset.AchievementsCategory;

/// <summary>The numbers of gifts, rewards and messages, and the marks for something new.</summary>
public partial class HomeManager
{
    private const int MostShown = 99;

    public UILabel presentCount, achievementsRewardCount, panelMissionRewardCount, mailCount;
    public UISprite presentCountBG, achievementsRewarCountBg, panelMissionRewarCountBg, mailCountBG;
    public UITexture achievementsNewTexture, panelMissionNewTexture;
    public SceneObject panelMissionObj, beginnerObject;

    public AchievementsPopup achievementsPopupPrefab;

    private AchievementsPopup achievementsPopup;

    /// <summary>Announces a beginner's task, or shows its progress.</summary>
    public void UpdateBeginnerAchievementPopup(ExternalData.AchievementProgress progress)
    {
        if (achievementsPopup == null) achievementsPopup = achievementsPopupPrefab.Copy(rootPageHome);
        // The player may have left the home page during the animation.
        ed.beginnerPopupState = ed.beginnerPopupState switch { opening => opened, closing => closed, var state => state };
        var key = new Net.AchievementKeyData(progress.id, false);
        if (ed.beginnerPopupState == opened) achievementsPopup.UpdateAchievementData(key);
        else if (ed.beginnerPopupState is before or closed) achievementsPopup.Open(key);
    }

    /// <summary>
    /// Announces a new player's first tasks one after another, completed ones first, since no list shows them. Nothing is announced during lessons.
    /// </summary>
    private void AnnounceFirstTask()
    {
        var tasks = ed.achievementsDataList.FindAll(static task => task.category == (int)AchievementsCategory.Tutorial && !ed.IsReceiveAchievement(KeyOf(task)));
        if (ed.isNowTutorialPlay || tasks.Count == 0) return;
        var next = tasks.Find(static task => ed.IsCompleteAchievement(KeyOf(task))) ?? tasks[0];
        UpdateBeginnerAchievementPopup(new(next.category) { id = (uint)next.id });

        static Net.AchievementKeyData KeyOf(DadododAchievementsData task) => new((uint)task.id, false);
    }

    public void UpdateHomePresentBoxButton() => ShowCount(presentCount, presentCountBG, ed.getPresentBoxCount);

    public void UpdateAchievementButton()
    {
        bool isOpen = Scenes.Exists(nameof(SceneList.SceneAchievements));
        ShowCount(achievementsRewardCount, achievementsRewarCountBg, isOpen ? nm.achievement_badge_count : 0);
        achievementsNewTexture.sceneObject.SetActive(isOpen && !ed.isNowTutorialPlay && HasNews(static category =>
            category != AchievementsCategory.Tutorial && !ExternalData.IsPanelMissionCategory((int)category)));
    }

    public void UpdatePanelMissionBadge(uint count)
    {
        bool isOpen = Scenes.Exists(nameof(SceneList.ScenePanelMission));
        ShowCount(panelMissionRewardCount, panelMissionRewarCountBg, isOpen ? count : 0);
        panelMissionNewTexture.sceneObject.SetActive(isOpen && !ed.isTutorialOpen
            && HasNews(static category => ExternalData.IsPanelMissionCategory((int)category)));
    }

    private void UpdateBadges()
    {
        UpdateHomePresentBoxButton();
        beginnerObject.SetActive(false);
        ShowNewMail();
        panelMissionObj.SetActive(ed.isPanelMissionActive);
        UpdatePanelMissionBadge(nm.panel_badge_count);
        UpdateAchievementButton();
    }

    private void ShowNewMail() => ShowCount(mailCount, mailCountBG, (uint)ed.getUnreadMailCount);

    private static void ShowCount(UILabel label, UISprite ground, uint count)
    {
        label.sceneObject.SetActive(count > 0);
        ground.enabled = count > 0;
        label.text = count > MostShown ? $"{MostShown:#,0}+" : $"{count:#,0}";
    }

    /// <summary>Returns whether there are new tasks. A category only counts from a certain rank of the player.</summary>
    private static bool HasNews(Predicate<AchievementsCategory> isMeant) => Enum.GetValues<AchievementsCategory>().Any(category =>
        isMeant(category) && ed.achievementsCategoryDataList.Find(row => row.category == (int)category) is { } row &&
        (row.rank < 0 || ed.getPlayerRank >= row.rank) && ed.ExistNewAchievementInCategory((int)category));
}
