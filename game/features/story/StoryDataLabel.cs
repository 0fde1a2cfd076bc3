/// <summary>Words that appear one letter after the other, as far as the story's clip says.</summary>
public class StoryDataLabel : UILabel, IStoryElement
{
    public bool animeFlag;
    public StoryDataAudio storyDataAudio = new();

    // What a clip moves. The first is the share of the text that is shown.
    [NotKept] public float textLen, depthAnime, m_rotation;

    private StoryDataList parentStoryDataList;
    private string textData = "";

    public StoryDataAudio audio => storyDataAudio;

    protected override void OnCreated()
    {
        depthAnime = depth;
        m_rotation = transform.localEulerAngles.z;
        parentStoryDataList = sceneObject.GetAbove<StoryDataList>();
    }

    protected override void OnStart()
    {
        base.OnStart(); // brings the font
        textData = string.IsNullOrEmpty(languageID) ? text : ExternalData.instance.GetLanguageData(languageID);
        languageID = "";
        text = textData;
        Write();
    }

    protected override void OnAfterFrame()
    {
        StoryMotion.Follow(this, depthAnime, m_rotation);
        Write();
        storyDataAudio.Play(parentStoryDataList);
    }

    private void Write()
    {
        if (!animeFlag || textLen > 1) return;
        int letters = (int)MathF.Round(Math.Max(textLen, 0) * textData.Length);
        if (letters > 0 && letters < textData.Length && char.IsHighSurrogate(textData[letters - 1])) letters++;
        if (text.Length != letters) text = textData[..letters];
    }
}
