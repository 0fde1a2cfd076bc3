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
            pages =
            [
                new(Achievements_PageTopMenu) { title = "common_name_615", back = Home_Home },
                new(Achievements_PageListNotAchieved) { findTitle = static () => getAchievementCategoryLanguage, back = Achievements_PageTopMenu },
                new(Achievements_PageListAchieved) { findTitle = static () => getAchievementCategoryLanguage, back = Achievements_PageTopMenu },
                new(Achievements_PageApplyRewardConfirm) { findTitle = static () => getAchievementCategoryLanguage, back = Achievements_PageListNotAchieved },
                new(Achievements_PageRewardConfirm) { findTitle = static () => getAchievementCategoryLanguage, back = Achievements_PageListAchieved },
                new(Achievements_PageLockRewardConfirm) { findTitle = static () => getAchievementCategoryLanguage, back = Achievements_PageTopMenu },
                new(Achievements_PageApplyAllRewardConfirm) { findTitle = static () => getAchievementApplyAllRewardLanguage, back = Achievements_PageTopMenu },
            ],
        },
        new(ScenePanelMission)
        {
            pages =
            [
                new(PanelMission_Top) { title = "common_name_849", back = Home_Home },
            ],
        },
    ];
}
