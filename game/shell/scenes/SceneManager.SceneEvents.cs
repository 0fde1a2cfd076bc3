using System.Collections;
using static GameConfig;
using static SceneList;

/// <summary>The work between two scenes: sets the background and the battle mode, and unloads scenes and assets that aren't needed any more.</summary>
public partial class SceneManager
{
    private IEnumerator PlaySceneEvent(SceneList target, TransitParam _nextScene)
    {
        var (scene, page) = (PageBook.Of(target), PageBook.Of((TransitMode)_nextScene.to));
        if (CommonManager.isInstance) cm.SetEnableBackground(scene.hasBackground, _nextScene);
        ed.paramMode = page.mode ?? scene.mode ?? ed.paramMode;
        ForgetLeft();
        ForgetFor(target);
        if (target != SceneLeague) ed.isMatched = false;

        ABRManager.UnloadNonReferencedAssetBundle();
        if (target != SceneUnitDetail && !WasIn(SceneUnitDetail)) ForgetPictures(); // the list behind the details still needs its pictures
        if (TtPResourceManager.isInstance) TtPResourceManager.instance.DestroyResources();
        ForgetNewMarks(target);
        yield return null; // the unloaded objects are destroyed before the next scene starts
        bool isLargeChange = target is SceneHome or SceneBattle || WasIn(SceneBattle);
        if (isLargeChange && Drawing.device != null) // without graphics, there is little to unload
        {
            yield return null; // objects that they have referenced are destroyed, too
            ABRManager.UnloadUnusedAssets();
        }
        if (target is SceneHome or SceneMission) ABRManager.instance.LoadStageBannerStoryTextures();
    }

    private static void ForgetPictures()
    {
        ResourceManager.instance.clearCaches();
        UnitIconManager.instance.DestoryTextures();
        StageBannerManager.instance.DestoryTextures();
    }

    // ---- which scenes stay loaded -------------------------------------------------------------------------------

    private void ForgetLeft()
    {
        if (WasIn(SceneOnDemand)) DestroyScene(nameof(SceneOnDemand));
        if (WasIn(SceneSkillViewer)) DestroyScene(nameof(SceneSkillViewer));
        if (WasIn(SceneBattle)) ForgetAll();
    }

    private void ForgetFor(SceneList target)
    {
        bool isFromUnits = WasIn(SceneUnit) || WasIn(SceneUnitDetail);
        switch (target)
        {
            case SceneNotes:
                ForgetAll();
                ClearBackKeyCallback();
                break;
            case SceneDownLoader or SceneTitle or SceneConnect or SceneGacha or SceneLeagueResult or SceneBoot or SceneBattle:
                ForgetAll();
                break;
            case SceneLeague:
                ForgetAll();
                if (!ed.ModifiedCharaTeamLeagueData()) ed.CacheCharaTeamLeagueData(); // unsaved changes still have to be sent
                break;
            case SceneHome or SceneOtherMenu or SceneShop:
                ForgetAllBut(SceneHome);
                ClearBackScene();
                break;
            case SceneTavolen when !isFromUnits:
                ForgetAllBut(SceneHome);
                ClearBackScene();
                break;
            case SceneMission:
                ForgetAllBut(SceneBattleResult);
                ClearBackScene();
                break;
            case SceneGachaResult: ForgetAllBut(SceneGachaResult, SceneUnitDetail); break;
            case SceneGashaView: DestroyScene(nameof(SceneGacha)); break;
            case SceneBattleResult:
                DestroyScene(nameof(SceneBattle));
                DestroyScene(nameof(SceneStoryPlayer));
                break;
            case SceneTower:
                if (!isFromUnits) ed.CacheCharaTeamTowerData();
                break;
            case SceneLocation:
                if (!ed.ModifiedCharaTeamMissionData()) ed.CacheCharaTeamMissionData(); // changes since the last save still have to be sent
                break;
            case SceneArena:
                if (!ed.ModifiedCharaTeamPvPData()) ed.CacheCharaTeamPvPData();
                break;
            default:
                if (target != SceneSkillViewer) DestroyScene(nameof(SceneSkillViewer));
                if (WasIn(SceneLeagueResult) && target == SceneUnit) DestroyScene(nameof(SceneLeagueResult));
                break;
        }
    }

    private bool WasIn(SceneList scene) => tempScene?.scene == scene.ToString();

    private void ForgetAll()
    {
        var kept = GetNowSceneCache();
        if (kept != null) kept.transitStacks.Clear();
        ClearSceneObject();
        ClearBackScene();
    }

    private void ForgetAllBut(params SceneList[] kept)
    {
        foreach (var scene in scenes.Keys.ToArray())
        {
            if (!Array.Exists(kept, name => name.ToString() == scene)) DestroyScene(scene);
        }
    }

    /// <summary>Removes the marks for new units when the player goes to fight. Some menus also reset the selected mission's mode.</summary>
    private static void ForgetNewMarks(SceneList target)
    {
        if (target is SceneLeague or SceneTower or SceneMission or SceneArena)
        {
            ed.userInfo.newCharas.Clear();
            ed.userInfo.newCharaMaterials.Clear();
            ed.userInfo.newAlbums.Clear();
            ed.userInfo.Save();
        }
        if (target is SceneOtherMenu or SceneTavolen or SceneGacha or SceneShop) ed.ResetMissionPlayMode();
    }
}
