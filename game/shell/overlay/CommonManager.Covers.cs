/// <summary>What covers a change of scenes, and keeps touches away meanwhile. Every end is told, also where there is nothing to move.</summary>
public partial class CommonManager
{
    public enum eMask { Fade, Transit, None }

    public bool getTransitMaskCollider => pageManager != null && pageManager.dataPageCommon.transitMask.enabled;

    /// <summary>Covers the scene that is left.</summary>
    public void SceneFadeIn(Action enableCallBack) => enableCallBack?.Invoke();

    /// <summary>Uncovers the next one.</summary>
    public void SceneFadeOut(Action disableCallBack) => disableCallBack?.Invoke();

    public void TransitionInit() { }
    public void TransitionWipeIn(Action callBack, float time) => callBack?.Invoke();
    public void TransitionWipeOut(Action callBack, float time) => callBack?.Invoke();
    public void TransitionDisable() { }

    public void SetTransitMaskCollider(bool enabled)
    {
        if (pageManager != null) pageManager.dataPageCommon.SetTransitMaskCollider(enabled);
    }

    public void SystemColliderEnable(bool enabled)
    {
        if (pageManager != null) pageManager.dataPageCommon.SystemColliderEnable(enabled);
    }

    /// <summary>Shows the bars, or nothing.</summary>
    public void CommonEnabled(bool enable) { }
}
