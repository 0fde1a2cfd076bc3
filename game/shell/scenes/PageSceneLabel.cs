/// <summary>A label of a page that code fills.</summary>
public class PageSceneLabel : Component
{
    public UILabel label;

    [Awaiting("headings that are written by code")]
    public void setLabelText(string text) => label.text = text;
}
