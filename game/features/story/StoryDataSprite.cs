/// <summary>A sprite in a story. The clip can rotate it, change its depth, and replace its picture.</summary>
public class StoryDataSprite : UISprite, IStoryElement
{
    /// <summary>The pictures that <see cref="atlasId"/> chooses from.</summary>
    public List<string> spriteList = [];

    public bool animeFlag;
    public StoryDataAudio storyDataAudio = new();

    // Animated by the clip.
    [NotKept] public float atlasId, depthAnime, m_rotation;

    private StoryDataList parentStoryDataList;

    public StoryDataAudio audio => storyDataAudio;

    protected override void OnCreated()
    {
        depthAnime = depth;
        m_rotation = transform.localEulerAngles.z;
        if (spriteList.Count > 0) spriteName = spriteList[0];
        parentStoryDataList = sceneObject.GetAbove<StoryDataList>();
    }

    protected override void OnAfterFrame()
    {
        StoryMotion.Follow(this, depthAnime, m_rotation);
        if (animeFlag && atlasId >= 0 && atlasId < spriteList.Count) spriteName = spriteList[(int)atlasId];
        storyDataAudio.Play(parentStoryDataList);
    }
}
