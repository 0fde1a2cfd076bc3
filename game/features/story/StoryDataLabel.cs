/// <summary>Words that appear one letter after the other, as far as the story's clip says.</summary>
public class StoryDataLabel : Component
{
    /// <summary>The share of the text that is shown.</summary>
    public float textLen;

    private UILabel label;
    private string textData;
    private int shown = -1;

    protected override void OnStart()
    {
        label = Get<UILabel>();
        textData = string.IsNullOrEmpty(label.languageID) ? label.text : ExternalData.instance.GetLanguageData(label.languageID);
        label.languageID = "";
        OnFrame();
    }

    protected override void OnFrame()
    {
        int letters = (int)MathF.Round(Math.Clamp(textLen, 0, 1) * textData.Length);
        if (letters == shown) return;
        label.text = textData[..letters];
        shown = letters;
    }
}
