using static ExternalData.AchievementPopupState;
using AchievementsCategory = DadododAchievementsAsset.AchievementsCategory;

/// <summary>How many presents and rewards wait, and whether there is something new.</summary>
public partial class HomeManager
{
    private const int MostShown = 99;

    public UILabel presentCount, achievementsRewardCount, panelMissionRewardCount, mailCount;
    public UISprite presentCountBG, achievementsRewarCountBg, panelMissionRewarCountBg, mailCountBG;
    public UITexture achievementsNewTexture, panelMissionNewTexture;
    public SceneObject panelMissionObj, beginnerObject;

    public AchievementsPopup achievementsPopupPrefab;

    private AchievementsPopup achievementsPopup;

    /// <summary>Announces a beginner's task, or shows how far it has come.</summary>
    public void UpdateBeginnerAchievementPopup(ExternalData.AchievementProgress progress)
    {
        if (achievementsPopup == null)
        {
            achievementsPopup = achievementsPopupPrefab.Copy(rootPageHome);
            // The last one may have gone with its home while it slid.
            ed.beginnerPopupState = ed.beginnerPopupState switch { opening => opened, closing => closed, var state => state };
        }
        var key = new Net.AchievementKeyData(progress.id, false);
        if (ed.beginnerPopupState == opened) achievementsPopup.UpdateAchievementData(key);
        else if (ed.beginnerPopupState is before or closed) achievementsPopup.Open(key);
    }

    /// <summary>No list shows a newcomer's first tasks, so home does, one after the other, and those first that pay already. Whoever is led has no time for them.</summary>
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

    /// <summary>A category begins to count at a rank.</summary>
    private static bool HasNews(Predicate<AchievementsCategory> isMeant) => Enum.GetValues<AchievementsCategory>().Any(category =>
        isMeant(category) && ed.achievementsCategoryDataList.Find(row => row.category == (int)category) is { } row &&
        (row.rank < 0 || ed.getPlayerRank >= row.rank) && ed.ExistNewAchievementInCategory((int)category));
}
