/// <summary>Makes effects from what was fetched. Has none until it is built.</summary>
public partial class EffectSpriteCreate : SingleObject<EffectSpriteCreate>
{
    public bool IsEffect(string name) => false;

    /// <summary>Null when there is none of the name.</summary>
    public SpriteEffectController CreateEffect(string name) => null;

    /// <summary>One with words; it may still be under way.</summary>
    public SpriteEffectController CreateSyncEffect(string name) => null;

    public void AddLoadGimmick(Gimmick.MapPoint point) { }

    public SpriteEffectController CreateGimmickEffect(Gimmick.MapPoint point) => null;

    public SpriteEffectController CreateGimmickEffect(int effectId) => null;
}
