/// <summary>Cut-ins and other effects of actions. During a cut-in, only the cut-in itself and the joining units are updated.</summary>
public partial class ActionManager
{
    /// <summary>There is only one at a time. If another one is requested in the meantime, this one plays again.</summary>
    private SpriteEffectController cutInEffect;
    private SpriteEffectController limitedCutInEffect, chainEffect, followEffect;
    private MovieCutIn secretCutInEffect;
    private CutInLabel cutInLabel;

    /// <summary>Whether a cut-in stops the battle.</summary>
    public bool IsEffect() => cutInEffect != null || limitedCutInEffect != null || secretCutInEffect is { isOver: false };

    /// <summary>Updates the cut-in. Returns false if there is none.</summary>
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
        if (cutInLabel != null) cutInLabel.Pause = false;
        return true;
    }

    public void ActionPauseUpdate(bool pause)
    {
        Pause(cutInEffect, pause);
        Pause(limitedCutInEffect, pause);
        secretCutInEffect?.Pause(pause);
        Pause(chainEffect, pause);
        if (cutInLabel != null) cutInLabel.Pause = pause;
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
