/// <summary>A window with a title, a text and buttons at its lower edge.</summary>
public partial class CommonDialogBase : Component
{
    public UISprite baseBg, titleBg;
    public UIPanel contents;
    public UILabel titleLabel, bodyLabel;
    public SceneObject buttonPrefab;
    /// <summary>How far the buttons stand above the lower edge.</summary>
    public int buttonOffsetY;
}
