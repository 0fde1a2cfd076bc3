/// <summary>Gives a beginner sign the colour of the sprite that it is attached to.</summary>
public class BeginnerSignColor : Component
{
    public UITexture uiTexture;

    private UISprite parentUiTexture;

    protected override void OnStart()
    {
        parentUiTexture = transform.parent.Get<UISprite>();
        TakeTint();
    }

    protected override void OnFrame() => TakeTint();

    private void TakeTint()
    {
        if (parentUiTexture == null) return;
        Color own = uiTexture.color, wanted = parentUiTexture.color;
        if ((own.r, own.g, own.b) != (wanted.r, wanted.g, wanted.b)) uiTexture.color = wanted;
    }
}
