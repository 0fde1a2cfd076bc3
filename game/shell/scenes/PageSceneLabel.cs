/// <summary>A label of a page whose text is set by code.</summary>
public class PageSceneLabel : Component
{
    public UILabel label;

    [Offered]
    public void setLabelText(string text) => label.text = text;
}
