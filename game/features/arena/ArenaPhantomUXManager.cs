using System.Collections;

/// <summary>The entrance of phantoms that have just come. Its cover blocks all touches, and is always removed with it.</summary>
public sealed class ArenaPhantomUXManager : Component
{
    public enum CutInPattern { None = 0, Only_B = 1, Only_A = 2, Mix_AB = 100 }

    public MixUXcontroller ux;
    /// <summary>The delay in seconds, so that the player can see the page first.</summary>
    public float arenaUXStartDelay;

    public void PlayCutIn(CutInPattern pattern)
    {
        if (pattern == CutInPattern.None) return;
        sceneObject.SetActive(true);
        LockBars(true);
        StartRoutine(LoadUX((int)pattern));
    }

    private IEnumerator LoadUX(int ranks)
    {
        yield return new WaitSeconds(arenaUXStartDelay);
        ux.PlayPhantomUX(ranks, StopUX);
    }

    public void StopUX()
    {
        ux.Reset();
        sceneObject.SetActive(false);
    }

    protected override void OnDisabled() => LockBars(false);

    /// <summary>The bars are in front of the cover, and leaving the page would skip the entrance.</summary>
    private static void LockBars(bool isLocked)
    {
        if (CommonManager.isInstance) CommonManager.instance.pageManager.dataPageCommon.FooterColliderEnableWithoutUICamera(isLocked);
    }
}
