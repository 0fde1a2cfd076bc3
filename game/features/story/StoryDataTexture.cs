/// <summary>A large picture of a story: its clip turns it, brings it to the front, and changes to another one.</summary>
public class StoryDataTexture : UITexture, IStoryElement
{
    /// <summary>The pictures that <see cref="atlasId"/> chooses from.</summary>
    public List<Texture> textureList = [];

    public bool animeFlag;

    /// <summary>It goes on beyond its edges, so that it can drift without end.</summary>
    public bool isEndless;

    public StoryDataAudio storyDataAudio = new();

    // What a clip moves.
    [NotKept] public float atlasId, depthAnime, m_rotation;

    private StoryDataList parentStoryDataList;

    public StoryDataAudio audio => storyDataAudio;

    protected override void OnCreated()
    {
        depthAnime = depth;
        m_rotation = transform.localEulerAngles.z;
        if (textureList.Count > 0) mainTexture = textureList[0];
        else if (mainTexture == null) mainTexture = Texture.white; // its clip gives it a colour, and fades it
        if (isEndless) mainTexture.wrap = TextureWrap.Repeat;
        parentStoryDataList = sceneObject.GetAbove<StoryDataList>();
    }

    protected override void OnAfterFrame()
    {
        StoryMotion.Follow(this, depthAnime, m_rotation);
        if (animeFlag && atlasId >= 0 && atlasId < textureList.Count) mainTexture = textureList[(int)atlasId];
        storyDataAudio.Play(parentStoryDataList);
        if (material == null) return;
        double time = Time.now;
        material.SetVector("_MyTime", new((float)(time / 20 % 1), (float)(time % 1), (float)(2 * time % 1), (float)(3 * time % 1))); // what flickers or flows by itself
    }
}
