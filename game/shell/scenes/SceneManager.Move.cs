using System.Collections;
using static SceneList;

/// <summary>The change from one scene to another: closes the pages, covers the screen, deactivates the old scene and activates the new one.</summary>
public partial class SceneManager
{
    /// <summary>Whether the scene is changing. Other changes are refused until it has ended.</summary>
    private bool isMoveNext;

    private IEnumerator moveNextScene(bool _isBack, TransitParam _param, Action _callback)
    {
        if (isMoveNext || string.IsNullOrEmpty(_param?.scene))
        {
            _callback?.Invoke();
            yield break;
        }
        isMoveNext = true;
        ed.transitParam = _param;
        var left = GetNowSceneCache();
        if (left != null)
        {
            if (_isBack && CommonManager.isInstance && cm.pageManager != null && cm.pageManager.transitMode != TransitMode.Common_In)
                cm.pageManager.TransitPage(TransitMode.Common_In);
            left.TransitPage(TransitMode.Transit_NONE);
            while (left != null && !left.pages.IsAllPageOut()) yield return null;
        }
        if (CommonManager.isInstance && cm.isFadeEffect)
        {
            bool isCovered = false;
            cm.SceneFadeIn(() => isCovered = true);
            while (!isCovered) yield return null;
        }
        yield return SwitchScene(_isBack, _param);
        isMoveNext = false;
        _callback?.Invoke();
    }

    private IEnumerator SwitchScene(bool _isBack, TransitParam _param)
    {
        InputManager.Delete();
        if (!_isBack) AddBackSceneEvent(_param.scene);
        var left = GetNowSceneCache();
        if (left != null) left.SetActive(false);
        if (!PageBook.Of(_param.scene).savesTeams) ed.LeaveTeamWithoutLeader(); // the list of teams may have moved on after they were saved
        EffectResourceManager.FreeInstanceEffect();
        if (ed.GetTransitModeDataList((TransitMode)_param.to) is { isResetStageData: true }) ed.ResetStageData();
        PlaySceneBGM(_param);
        if (!Enum.TryParse(_param.scene, out SceneList target)) target = None;
        if (CommonManager.isInstance) SetLayers(target);
        (tempScene, nowScene) = (nowScene, _param);

        yield return PlaySceneEvent(target, _param);
        var kept = GetNowSceneCache();
        if (kept == null)
        {
            Scenes.Load(_param.scene);
            yield break;
        }
        kept.SetActive(true);
        InputManager.Create();
        if (kept.mainCamera != null) InputManager.getInstance.SetVR(kept.mainCamera.Get<VirtualResolution>());
    }

    /// <summary>Shows the layers of the overlay that the scene uses.</summary>
    private static void SetLayers(SceneList target)
    {
        var layers = PageBook.Of(target).layers;
        Show(cm.LastLayer, layers.HasFlag(Layers.Scenery));
        Show(cm.CommonLayer, layers.HasFlag(Layers.Bars));
        Show(cm.StoryLayer, layers.HasFlag(Layers.Stories));
        Show(cm.SystemLayer, true);

        static void Show(SceneObject layer, bool isOn)
        {
            if (layer != null) layer.SetActive(isOn);
        }
    }
}
