/// <summary>A label of a page that code fills.</summary>
public class PageSceneLabel : Component
{
    public UILabel label;

    [Offered]
    public void setLabelText(string text) => label.text = text;
}
