public abstract partial class SpriteController
{
    private static UnitUiMoveEffectControl Panels => UnitUiMoveEffectControl.instance;

    public virtual void UiFadeOut()
    {
        if (Panels != null) Panels.FadeOut();
    }

    public virtual void UiFadeIn()
    {
        if (Panels != null) Panels.FadeIn();
    }
}
