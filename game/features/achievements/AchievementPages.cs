using AchievementsCategory = DadododAchievementsAsset.AchievementsCategory;
using Net;
using static GameConfig;
using static SceneLabelContentsData;
using static SceneList;
using static TransitMode;

/// <summary>The pages of tasks.</summary>
internal static class AchievementPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneAchievements)
        {
            mode = BattleMode.Normal,
            pages =
            [
                new(Achievements_PageTopMenu) { title = "common_name_615", back = Home_Home, tip = "ticker_90", enter = ShowTop },
                new(Achievements_PageListNotAchieved) { findTitle = static () => getAchievementCategoryLanguage, back = Achievements_PageTopMenu, findTip = getAchievementsCategoryTips, enter = ShowCategory },
                new(Achievements_PageListAchieved) { findTitle = static () => getAchievementCategoryLanguage, back = Achievements_PageTopMenu, findTip = getAchievementsCategoryTips },
                new(Achievements_PageApplyRewardConfirm) { findTitle = static () => getAchievementCategoryLanguage, back = Achievements_PageListNotAchieved, findTip = getAchievementsCategoryTips },
                new(Achievements_PageRewardConfirm) { findTitle = static () => getAchievementCategoryLanguage, back = Achievements_PageListAchieved, findTip = getAchievementsCategoryTips },
                new(Achievements_PageLockRewardConfirm) { findTitle = static () => getAchievementCategoryLanguage, back = Achievements_PageTopMenu, findTip = getAchievementsCategoryTips },
                new(Achievements_BeginnerAchievement) { enter = static _ => { } }, // a window within its scene, like the next one
                new(Achievements_AchievementConfirm) { enter = static _ => NetworkManager.instance.AchievementList(static _ => { }) }, // updates the tasks
                new(Achievements_PageApplyAllRewardConfirm) { findTitle = static () => getAchievementApplyAllRewardLanguage, back = Achievements_PageTopMenu },
                new(Achievements_PageListHeader), new(Achievements_ReloadPage),
            ],
        },
        new(ScenePanelMission)
        {
            takesUpdates = true,
            pages =
            [
                new(PanelMission_Top) { title = "PanelMission_Top", back = Home_Home, findTip = TipOfPanels },
            ],
        },
    ];

    /// <summary>The beginner's panels have their own tip, since they unlock the league.</summary>
    private static string TipOfPanels() => ExternalData.instance.isCompleteBeginnerAchievement ? "ticker_96" : "ticker_137";

    private static string getAchievementsCategoryTips() => (AchievementsCategory)ExternalData.instance.achieveCategory switch
    {
        AchievementsCategory.RankC => "ticker_92",
        AchievementsCategory.RankB => "ticker_93",
        AchievementsCategory.RankA => "ticker_94",
        AchievementsCategory.Daily => "ticker_91",
        AchievementsCategory.Limited => "ticker_95",
        _ => "ticker_96",
    };

    private static void ShowTop(TransitParam link)
    {
        if (TutorialManager.isInstance) TutorialPageManager.OpenAchievementTopPage();
        else SceneManager.instance.Go(link);
    }

    private static void ShowCategory(TransitParam link)
    {
        ExternalData.instance.achieveCategory = (int)link.data;
        NetworkManager.instance.AchievementList(answer =>
        {
            if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) SceneManager.instance.Go(link);
        });
    }
}
