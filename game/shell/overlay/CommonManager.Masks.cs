/// <summary>What keeps touches away while something is on its way.</summary>
public partial class CommonManager
{
    public enum eMask { Fade, Transit, None }

    /// <summary>The touches on scenery, on bars and windows, and on questions.</summary>
    [Optional] public UICamera lastCamera, commonCamera, systemCamera;

    public bool getTransitMaskCollider => pageManager != null && pageManager.dataPageCommon.transitMask.enabled;

    /// <summary>A page of the scene moves, or it is covered.</summary>
    public bool IsTransitMaskNeeded
    {
        get
        {
            var scene = sm.GetNowSceneCache();
            return scene != null && !scene.pages.IsAllTweenDeactive() || systemFade != null && systemFade.InOperation;
        }
    }

    /// <summary>The bars wait for the page. The cover takes all touches itself, but for those on questions, which lie over it.</summary>
    public void UpdateTransitMask() => MaskEvent(IsTransitMaskNeeded ? eMask.Fade : eMask.None);

    public void MaskEvent(eMask mask)
    {
        if (lastCamera != null) lastCamera.enabled = mask is not (eMask.Fade or eMask.Transit);
        if (commonCamera != null) commonCamera.enabled = mask is not (eMask.Fade or eMask.Transit);
        if (systemCamera != null) systemCamera.enabled = mask != eMask.Transit;
    }

    public void SetTransitMaskCollider(bool enabled)
    {
        if (pageManager != null) pageManager.dataPageCommon.SetTransitMaskCollider(enabled);
    }

    public void SystemColliderEnable(bool enabled)
    {
        if (pageManager != null) pageManager.dataPageCommon.SystemColliderEnable(enabled);
    }
}
