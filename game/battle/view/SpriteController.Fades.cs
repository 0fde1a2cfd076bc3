public abstract partial class SpriteController
{
    private static UnitUiMoveEffectControl Panels =>
        GameManager.instance == null || GameManager.instance.container == null ? null : GameManager.instance.container.panelMoves;

    public virtual void UiFadeOut()
    {
        if (Panels != null) Panels.FadeOut();
    }

    public virtual void UiFadeIn()
    {
        if (Panels != null) Panels.FadeIn();
    }
}
