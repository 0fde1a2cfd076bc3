/// <summary>What somebody says: the plate over the window is as wide as his name.</summary>
public class StoryDataDialogue : StoryDataTextWindow
{
    private const int Margin = 102;

    public UILabel m_nameText;
    public UISprite m_nameBg;

    protected override void OnAfterFrame()
    {
        base.OnAfterFrame();
        m_nameBg.width = (int)m_nameText.printedSize.x + Margin; // its language may just have given it a text
    }
}
