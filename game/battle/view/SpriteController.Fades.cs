public abstract partial class SpriteController
{
    public virtual void UiFadeOut() { }

    public virtual void UiFadeIn() { }
}
