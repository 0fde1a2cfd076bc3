/// <summary>A text that appears letter by letter, controlled by the story's clip.</summary>
public class StoryDataLabel : UILabel, IStoryElement
{
    public bool animeFlag;
    public StoryDataAudio storyDataAudio = new();

    // Animated by the clip. The first value is the part of the text that is shown.
    [NotKept] public float textLen, depthAnime, m_rotation;

    private StoryDataList parentStoryDataList;
    private string textData = "";

    public StoryDataAudio audio => storyDataAudio;

    public bool isBeingWritten => animeFlag && textLen is > 0 and < 1;

    protected override void OnCreated()
    {
        depthAnime = depth;
        m_rotation = transform.localEulerAngles.z;
        parentStoryDataList = sceneObject.GetAbove<StoryDataList>();
    }

    protected override void OnStart()
    {
        base.OnStart(); // loads the font
        textData = string.IsNullOrEmpty(languageID) ? text : ExternalData.instance.GetLanguageData(languageID);
        languageID = "";
        text = textData;
        EvenLines();
        if (animeFlag) text = textData = wrappedText; // keeps words from moving to the next line while they appear
        Write();
    }

    protected override void OnAfterFrame()
    {
        StoryMotion.Follow(this, depthAnime, m_rotation);
        Write();
        storyDataAudio.Play(parentStoryDataList);
    }

    /// <summary>Makes all lines about equally long, since that reads best. Japanese texts are broken after a phrase, others by narrowing the label.</summary>
    private void EvenLines()
    {
        const int Step = 8;
        var (lines, letters, widest) = (lineCount, finalFontSize, width);
        if (lines < 2) return;
        if (textData.Any(static letter => letter is >= 'ぁ' and <= 'ヿ'))
        {
            foreach (int end in PhraseEnds().OrderBy(end => Math.Abs(2 * end - textData.Length)))
            {
                text = $"{textData[..end].TrimEnd()}\n{textData[end..].TrimStart()}";
                if (lineCount > lines) continue;
                textData = text;
                return;
            }
            text = textData;
            return;
        }
        while (width > widest / 2 && lineCount == lines && finalFontSize == letters) width -= Step;
        if (lineCount != lines || finalFontSize != letters) width += Step;
    }

    private IEnumerable<int> PhraseEnds()
    {
        for (int i = 1; i < textData.Length; i++)
            if ("、。！？…』」".Contains(textData[i - 1]) && !"、。！？…』」".Contains(textData[i])) yield return i;
    }

    private void Write()
    {
        if (!animeFlag || textLen > 1) return;
        int letters = (int)MathF.Round(Math.Max(textLen, 0) * textData.Length);
        if (letters > 0 && letters < textData.Length && char.IsHighSurrogate(textData[letters - 1])) letters++;
        if (text.Length != letters) text = textData[..letters];
    }
}
