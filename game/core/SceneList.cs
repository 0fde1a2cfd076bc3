/// <summary>The scenes, with the names by which they are loaded and linked to.</summary>
public enum SceneList
{
    SceneEvolve, SceneNotes, SceneFriendMenu, SceneFriend, SceneGacha, SceneGachaResult, SceneGashaView, SceneHome, SceneLobby,
    SceneLocation, SceneMission, SceneShop, SceneUnit, SceneUnitDetail, SceneUnitMenu, SceneBattle, SceneBattleLoader, SceneBoot,
    SceneConnect, SceneDownLoader, SceneOnDemand, SceneOtherMenu, SceneTitle, SceneArena, SceneMix, SceneBattleResult,
    SceneStoryPlayer, ScenePresentBox, SceneMailBox, SceneTavolen, SceneTower, SceneAchievements, SceneLeague, SceneLeagueResult,
    SceneLauncher, SceneSkillViewer, SceneDebugAPI, SceneCommonManager, ScenePanelMission, Back, None, SceneConfirmation,
}
