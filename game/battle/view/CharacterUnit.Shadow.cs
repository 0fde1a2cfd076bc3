/// <summary>The shadow that walks ahead while a player chooses. Nobody sees it until it is built.</summary>
public partial class CharacterUnit
{
    public bool isShadowUnit => false;
    public Vector2 shadowPosition => _shadowPosition;

    public void UpdateShadowPosition() { }

    public void UpdateBlowPosition(Vector2 point) { }

    public void ShadowUnitReset(bool cancelSE) { }

    public void ShadowUnitReset_NoEffect() { }
}
