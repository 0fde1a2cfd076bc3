using System.Collections;

/// <summary>What covers a change of scenes, and keeps touches away meanwhile. Every end is told, also where there is nothing to move.</summary>
public partial class CommonManager
{
    public enum eMask { Fade, Transit, None }

    public bool getTransitMaskCollider => pageManager != null && pageManager.dataPageCommon.transitMask.enabled;

    private const float FadeStep = 1 / 8f; // a frame's share of the way

    private Action fadeEnd;
    private int fades;

    /// <summary>Covers the scene that is left.</summary>
    public void SceneFadeIn(Action enableCallBack) => Fade(1, enableCallBack);

    /// <summary>Uncovers the next one.</summary>
    public void SceneFadeOut(Action disableCallBack)
    {
        isFadeEffect = true;
        Fade(0, disableCallBack);
    }

    /// <summary>Who waited for a fade that another one replaces hears of its end too.</summary>
    private void Fade(float goal, Action end)
    {
        if (systemFadeSprite == null)
        {
            end?.Invoke();
            return;
        }
        var replaced = fadeEnd;
        fadeEnd = end;
        StartRoutine(FadeTo(goal, ++fades));
        replaced?.Invoke();
    }

    private IEnumerator FadeTo(float goal, int fade)
    {
        while (systemFadeSprite.color.a != goal)
        {
            float alpha = systemFadeSprite.color.a;
            systemFadeSprite.color = systemFadeSprite.color.WithAlpha(alpha < goal ? Math.Min(goal, alpha + FadeStep) : Math.Max(goal, alpha - FadeStep));
            yield return null;
            if (fade != fades) yield break;
        }
        var end = fadeEnd;
        fadeEnd = null;
        end?.Invoke();
    }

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
