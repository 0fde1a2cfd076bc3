using Net;
using static SceneList;
using static TransitMode;

/// <summary>Tasks that were just done are told one after the other, where nothing else goes on.</summary>
public partial class TutorialPageManager
{
    /// <summary>Here they wait.</summary>
    private static readonly SceneList[] QuietScenes =
        [SceneGachaResult, SceneGashaView, SceneBattle, SceneBattleLoader, SceneStoryPlayer, SceneAchievements, SceneSkillViewer];

    private readonly List<AchievementKeyData> reserveAchievementTelop = [];

    /// <summary>The prize for a whole board has a celebration of its own.</summary>
    public void AddAchievementTelop(List<AchievementKeyData> keys) =>
        reserveAchievementTelop.AddRange(keys.Where(static key => !ed.IsExsistAllClearRewardData((int)key.achievement_id)));

    protected override void OnFrame()
    {
        base.OnFrame();
        if (reserveAchievementTelop.Count == 0 || !isQuiet) return;
        var next = reserveAchievementTelop[0];
        reserveAchievementTelop.RemoveAt(0);
        pagePanelMissionTelop.Open(next);
    }

    private bool isQuiet => transitMode == Tutorial_None && !ed.isDisableTelop && nowPage >= (uint)Home_Home && !tutorial.isTutorialPlay &&
        !pagePanelMissionTelop.activateRoot.isActiveSelf && !Array.Exists(QuietScenes, SceneManager.IsExsistNowScene) && !sm.isTransiting &&
        !(CommonManager.isInstance && cm.isAnyDialogOpen) && sm.GetNowSceneCache() is var scene && scene != null && scene.isReady && scene.IsAllPageIn();
}
