/// <summary>A window with a title, a text and one or two buttons. It is as high as its text.</summary>
public partial class CommonDialogBase : Component
{
    private const int Margin = 156, ButtonRoom = 88;

    public UISprite baseBg, titleBg;
    public UILabel titleLabel, bodyLabel, yesLabel, noLabel;
    public Transform yes, no;

    private Action pressedYes, pressedNo;

    /// <param name="noText">Null for a window with one button.</param>
    public void Show(string title, string body, string yesText, Action pressedYes, string noText = null, Action pressedNo = null)
    {
        (this.pressedYes, this.pressedNo) = (pressedYes, pressedNo);
        titleBg.sceneObject.SetActive(!string.IsNullOrEmpty(title));
        (titleLabel.text, bodyLabel.text, yesLabel.text, noLabel.text) = (title, body, yesText, noText ?? "");
        int height = (int)bodyLabel.printedSize.y + Margin + ButtonRoom;
        baseBg.height = height;
        titleBg.transform.localPosition = new Vector3(0, height / 2);
        bodyLabel.transform.localPosition = new Vector3(0, height / 2 - 66);
        no.sceneObject.SetActive(noText != null);
        float low = -height / 2 + ButtonRoom;
        yes.localPosition = new Vector3(noText == null ? 0 : 150, low);
        no.localPosition = new Vector3(-150, low);
    }

    /// <summary>Each window answers once.</summary>
    public void OnClickYes() => Answer(pressedYes);

    public void OnClickNo() => Answer(pressedNo);

    private void Answer(Action pressed)
    {
        (pressedYes, pressedNo) = (null, null);
        pressed?.Invoke();
    }
}
