/// <summary>A unit's pictures in cut-ins. None until it is built; each answers whether there was one.</summary>
public partial class CharacterUnit
{
    public bool SetCutInEffect(SpriteEffectController effect) => false;

    public bool SetRareCutInEffect(SpriteEffectController effect) => false;

    public bool SeLimitedtCutInEffect(SpriteEffectController effect) => false;

    public void SetChainEffect(SpriteEffectController effect, int index) { }

    public bool IsCutInIcon() => false;

    public bool IsRareCutInIcon() => false;

    public bool IsLimitedCutInIcon() => false;

    public void SetCutInCallBack(Action callback) { }

    public void SetCutInSevenCallBack(Action callback) { }

    public void SetCriMovieCallBack(Action<int> callback) { }
}
