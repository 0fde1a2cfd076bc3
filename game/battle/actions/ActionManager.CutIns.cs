/// <summary>Cut-ins and what else actions show. While a cut-in is there, only it and those who join go on.</summary>
public partial class ActionManager
{
    /// <summary>One at a time: who asks for another one meanwhile sees this one again.</summary>
    private SpriteEffectController cutInEffect;
    private SpriteEffectController limitedCutInEffect, chainEffect, followEffect;
    private MovieCutIn secretCutInEffect;
    private CutInLabel cutInLabel;

    /// <summary>A cut-in holds the battle up.</summary>
    public bool IsEffect() => cutInEffect != null || limitedCutInEffect != null || secretCutInEffect is { isOver: false };

    /// <summary>Moves the cut-in on; false without one.</summary>
    public bool IsEffectUpdate()
    {
        if (!IsEffect()) return false;
        secretCutInEffect?.SecretCutInUpdate();
        Pause(cutInEffect, false);
        Pause(limitedCutInEffect, false);
        if (chainEffect != null)
        {
            chainEffect.Pause(false);
            currentInfo?.ChainUpdate();
        }
        if (cutInLabel != null) cutInLabel.isPause = false;
        return true;
    }

    public void ActionPauseUpdate(bool pause)
    {
        Pause(cutInEffect, pause);
        Pause(limitedCutInEffect, pause);
        secretCutInEffect?.Pause(pause);
        Pause(chainEffect, pause);
        if (cutInLabel != null) cutInLabel.isPause = pause;
    }

    private static void Pause(SpriteEffectController effect, bool pause)
    {
        if (effect != null) effect.Pause(pause);
    }

    private void ForgetEffects()
    {
        cutInEffect = limitedCutInEffect = chainEffect = followEffect = null;
        secretCutInEffect = null;
        cutInLabel = null;
    }
}
