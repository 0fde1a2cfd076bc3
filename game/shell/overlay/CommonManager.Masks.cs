/// <summary>Blocks touches during transitions.</summary>
public partial class CommonManager
{
    public enum eMask { Fade, Transit, None }

    /// <summary>The cameras that receive touches on the background, on bars and windows, and on questions.</summary>
    [Optional] public UICamera lastCamera, commonCamera, systemCamera;

    public bool getTransitMaskCollider => pageManager != null && pageManager.dataPageCommon.transitMask.enabled;

    /// <summary>Whether a page of the scene is moving or the scene is covered.</summary>
    public bool IsTransitMaskNeeded
    {
        get
        {
            var scene = sm.GetNowSceneCache();
            return scene != null && !scene.pages.IsAllTweenDeactive() || systemFade != null && systemFade.InOperation;
        }
    }

    /// <summary>Disables the bars while a page is moving. The cover blocks all other touches, except those on questions, which are above it.</summary>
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
