/// <summary>A window with words that no character says.</summary>
public class StoryDataTextWindow : StoryDataLibrary, IStoryElement
{
    public StoryDataLabel m_cildText;
    public UISprite m_cildWindow;
    public StoryDataAudio storyDataAudio = new();

    /// <summary>Animated by the clip.</summary>
    [NotKept] public float m_rotation;

    private StoryDataList parentStoryDataList;

    public StoryDataAudio audio => storyDataAudio;

    protected override void OnStart() => parentStoryDataList = sceneObject.GetAbove<StoryDataList>();

    protected override void OnAfterFrame()
    {
        var turned = new Vector3(0, 0, m_rotation);
        if (transform.localEulerAngles != turned) transform.localEulerAngles = turned;
        storyDataAudio.Play(parentStoryDataList);
    }
}
