/// <summary>Shows a title and a text while a finger holds it.</summary>
public partial class PopupMsgButton : Component
{
    public string titleText, contentText;
}
