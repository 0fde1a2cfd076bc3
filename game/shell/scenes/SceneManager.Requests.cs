/// <summary>How one asks for another scene or page. Nobody waits for it.</summary>
public partial class SceneManager
{
    private bool isBack;

    /// <summary>The change that is under way leads back.</summary>
    public bool isSceneBack => isBack;

    public bool isTransitMaskCollider => CommonManager.isInstance && cm.getTransitMaskCollider;

    public void LoadScene(SceneList _nextSceneName, TransitMode _nextTransit, bool _isBackKey, bool _LeaveMultiPlay, Action _startCallback)
    {
        _startCallback?.Invoke();
        MoveTo(new TransitParam(_nextSceneName, _nextTransit));
    }

    public void LoadScene(TransitParam _param, bool _isBackKey, bool _LeaveMultiPlay) => MoveTo(_param);

    /// <summary>A step back.</summary>
    public void LoadScene(Action _callback) => _callback?.Invoke();

    /// <summary>To a page of this scene.</summary>
    public void TransitTo(TransitMode _from, bool _isBackKey, bool _LeaveMultiPlay, Action _startCallback)
    {
        _startCallback?.Invoke();
        MoveTo(new TransitParam(nowScene.scene, _from, 0, 0, 0));
    }

    public void TransitTo(TransitMode _from, bool _isBackKey, bool _LeaveMultiPlay) => TransitTo(_from, _isBackKey, _LeaveMultiPlay, null);

    public void TransitTo(TransitMode _from, Action _startCallback) => TransitTo(_from, false, false, _startCallback);

    /// <summary>Goes on to where a download has interrupted the way to a scene.</summary>
    public void ReturnOnDemand() { }

    /// <summary>The same for the way to a page.</summary>
    public void ReturnLastOnDemand() { }

    public void UpdateLastOnDemandParam(TransitMode transitMode) { }

    public void SetTransitMaskCollider(bool _enabled)
    {
        if (!CommonManager.isInstance) return;
        cm.SetTransitMaskCollider(_enabled);
        isTransitBackButton = _enabled;
    }

    public void SetTransitBackButton(bool _enabled) => isTransitBackButton = _enabled;

    private void MoveTo(TransitParam target)
    {
        var left = GetNowSceneCache();
        bool isSameScene = nowScene != null && nowScene.scene == target.scene;
        ed.transitParam = target;
        if (isSameScene && left != null)
        {
            left.TransitPage((TransitMode)target.to);
            nowScene = target;
            return;
        }
        if (left != null) left.SetActive(false);
        (tempScene, nowScene) = (nowScene, target);
        var kept = GetNowSceneCache();
        if (kept != null) kept.SetActive(true);
        else Scenes.Load(target.scene);
    }
}
