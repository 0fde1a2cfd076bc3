/// <summary>A window with a title and a text. Its buttons are created when it is opened.</summary>
public class CommonDialogBase : Component
{
    public UISprite baseBg, titleBg;
    public UIPanel contents;
    public UILabel titleLabel, bodyLabel;
    public SceneObject buttonPrefab;
    /// <summary>The distance between the buttons and the window's lower edge.</summary>
    public int buttonOffsetY;

    [NotKept] public CommonButton[] buttons = [];

    /// <summary>Returns null if the window already has buttons.</summary>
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

/// <summary>A window that can show its title in a box outside of its frame.</summary>
public sealed class CommonWindowBase : CommonDialogBase
{
    public SceneObject titleBox;
}
