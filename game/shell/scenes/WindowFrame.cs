/// <summary>Fills the area beside the game if the window is wider than the widest canvas, or higher than the highest one.</summary>
public sealed class WindowFrame : Component
{
    private const float Widest = SystemConfig.UNIVERSAL_SCREEN_WIDTH / SystemConfig.BASE_SCREEN_HEIGHT,
        Narrowest = SystemConfig.BASE_SCREEN_WIDTH / SystemConfig.VERTICAL_SCREEN_HEIGHT;

    public Camera frameCamera;
    public UITexture mountains;

    protected override void OnFrame()
    {
        bool isSeen = (float)Screen.width / Screen.height is > Widest or < Narrowest;
        if (isSeen == frameCamera.enabled) return;
        frameCamera.enabled = isSeen;
        mountains.mainTexture = isSeen ? Assets.Load<Texture>("backgroundCommon") : null;
    }
}
