/// <summary>A unit's pictures and callbacks for cut-ins. Methods that set a picture return false if there is none.</summary>
public partial class CharacterUnit
{
    private Texture cutInIcon => controller == null ? null : controller.cutInIcon;
    private Texture rareCutInIcon => controller == null ? null : controller.rareCutInIcon;
    private Texture limitedCutInIcon => controller == null ? null : controller.limitedCutInIcon;

    public bool SetCutInEffect(SpriteEffectController effect) => PutInto(effect, 0, cutInIcon);

    public bool SetRareCutInEffect(SpriteEffectController effect) => PutInto(effect, 1, rareCutInIcon);

    public bool SeLimitedtCutInEffect(SpriteEffectController effect) => PutInto(effect, 2, limitedCutInIcon);

    public void SetChainEffect(SpriteEffectController effect, int index) => PutInto(effect, index, controller == null ? null : controller.chainIcon);

    private static bool PutInto(SpriteEffectController effect, int slot, Texture picture)
    {
        if (effect == null || picture == null) return false;
        effect.TextureChange(slot, picture);
        return true;
    }

    public bool IsCutInIcon() => cutInIcon != null;

    public bool IsRareCutInIcon() => rareCutInIcon != null;

    public bool IsLimitedCutInIcon() => limitedCutInIcon != null;

    public void SetCutInCallBack(Action callback)
    {
        if (controller != null) controller.SetCutInCallBack(callback);
    }

    public void SetCutInSevenCallBack(Action callback)
    {
        if (controller != null) controller.SetCutInSevenCallBack(callback);
    }

    public void SetCriMovieCallback(Action<int> callback)
    {
        if (controller != null) controller.criMovieCallBack = callback;
    }
}
