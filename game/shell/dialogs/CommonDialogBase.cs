/// <summary>A window with a title and a text. Its buttons are made for whoever opens it.</summary>
public class CommonDialogBase : Component
{
    public UISprite baseBg, titleBg;
    public UIPanel contents;
    public UILabel titleLabel, bodyLabel;
    public SceneObject buttonPrefab;
    /// <summary>How far above the window's lower edge they stand.</summary>
    public int buttonOffsetY;

    [NotKept] public CommonButton[] buttons = [];

    /// <summary>Null if the window has some already.</summary>
    public CommonButton[] CreateButton(int number)
    {
        if (buttons.Length > 0) return null;
        buttons = new CommonButton[number];
        for (int i = 0; i < number; i++)
        {
            buttons[i] = buttonPrefab.Copy(transform).Get<CommonButton>();
            buttons[i].Init(baseBg.transform);
        }
        return buttons;
    }
}

/// <summary>May show its title in a box outside of its frame.</summary>
public sealed class CommonWindowBase : CommonDialogBase
{
    public SceneObject titleBox;
}
