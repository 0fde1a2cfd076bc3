using Net;
using static DadododAchievementsAsset;
using static SceneList;
using static TransitMode;

/// <summary>Announces completed tasks one after the other, while nothing else is going on.</summary>
public partial class TutorialPageManager
{
    /// <summary>In these scenes, the announcements have to wait.</summary>
    private static readonly SceneList[] QuietScenes =
        [SceneGachaResult, SceneGashaView, SceneBattle, SceneBattleLoader, SceneStoryPlayer, SceneAchievements, SceneSkillViewer];

    /// <summary>Beginners' tasks have their own windows. While one of them is the next in the list, others are only announced in these scenes.</summary>
    private static readonly SceneList[] BesideBeginners = [SceneBattleResult, SceneUnitDetail, SceneLeagueResult];

    private readonly List<AchievementKeyData> reserveAchievementTelop = [];

    [Offered]
    public bool hasAchievementTelop => reserveAchievementTelop.Count > 0 || pageAchievementTelop.isOn || pagePanelMissionTelop.isOn || pageBeginnerAchievement.isOn;

    /// <summary>The reward for a whole panel isn't announced, because it has its own celebration.</summary>
    public void AddAchievementTelop(List<AchievementKeyData> keys) =>
        reserveAchievementTelop.AddRange(keys.Where(static key => !ed.IsExsistAllClearRewardData((int)key.achievement_id)));

    protected override void OnFrame()
    {
        base.OnFrame();
        if (reserveAchievementTelop.Count > 0 && isQuiet) OpenAchievementTelop();
    }

    private void OpenAchievementTelop()
    {
        reserveAchievementTelop.RemoveAll(ed.IsReceiveAchievement);
        if (reserveAchievementTelop.Find(static key => CategoryOf(key) != AchievementsCategory.Tutorial) is not { } next) return;
        if (next != reserveAchievementTelop[0] && !ed.isDisableBeginnerAchievement && !Array.Exists(BesideBeginners, SceneManager.IsExsistNowScene)) return;
        reserveAchievementTelop.Remove(next);
        (ExternalData.IsPanelMissionCategory((int)CategoryOf(next)) ? pagePanelMissionTelop : pageAchievementTelop).Open(next);
    }

    private static AchievementsCategory CategoryOf(AchievementKeyData key) =>
        (AchievementsCategory)(ed.achievementsDataList.Find(achievement => achievement.id == key.achievement_id)?.category ?? 0);

    private bool isQuiet => transitMode == Tutorial_None && !ed.isDisableTelop && nowPage >= (uint)Home_Home
        && !PageBook.Of((TransitMode)nowPage).isQuiet && !tutorial.isTutorialPlay &&
        !pagePanelMissionTelop.activateRoot.isActiveSelf && !pageAchievementTelop.activateRoot.isActiveSelf
        && !Array.Exists(QuietScenes, SceneManager.IsExsistNowScene) && !sm.isTransiting &&
        !(CommonManager.isInstance && cm.isAnyDialogOpen) && !(UIManager.isInstance && UIManager.instance.isStillTelling)
        && sm.GetNowSceneCache() is var scene && scene != null && scene.isReady && scene.isExplained && scene.IsAllPageIn();
}
