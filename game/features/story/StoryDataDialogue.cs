/// <summary>Words that a character says. The plate with the character's name is as wide as the name.</summary>
public partial class StoryDataDialogue : StoryDataTextWindow
{
    private const int Margin = 102;

    public UILabel m_nameText;
    public UISprite m_nameBg;

    protected override void OnAfterFrame()
    {
        base.OnAfterFrame();
        m_nameBg.width = (int)m_nameText.printedSize.x + Margin; // the text for the language may only just have been set
    }
}

[Offered]
public partial class StoryDataDialogue
{
    /// <summary>Resets the layout: the window is above the lower edge, and the name on a plate over its left corner.</summary>
    public static void SetDefault(StoryDataDialogue dialogue)
    {
        var (window, words, name, plate) = (dialogue.m_cildWindow, dialogue.m_cildText, dialogue.m_nameText, dialogue.m_nameBg);
        bool isNamed = name.text != "";
        if (dialogue.Get<UIPanel>() is var panel && panel != null) panel.depth = 40;

        window.type = plate.type = ImageType.Sliced;
        name.pivot = plate.pivot = Pivot.TopLeft;
        window.transform.localPosition = new(0, -355);
        words.transform.localPosition = new(-335, -285);
        name.transform.localPosition = new(-298, -220);
        plate.transform.localPosition = new(-364, -205);

        window.SetSize(isNamed ? 736 : 750, 238);
        words.SetSize(670, 150);
        name.SetSize(24, 24);
        (name.fontSize, name.overflow) = (28, LabelOverflow.ResizeFreely);
        plate.SetSize(name.width + 112, 63);
        plate.sceneObject.SetActive(isNamed);
        (window.depth, words.depth, name.depth, plate.depth) = (0, 1, 2, 1);
    }
}
