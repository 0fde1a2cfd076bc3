/// <summary>A large picture of a story: its clip turns it, brings it to the front, and changes to another one.</summary>
public class StoryDataTexture : UITexture, IStoryElement
{
    /// <summary>The pictures that <see cref="atlasId"/> chooses from.</summary>
    public List<LoadStoryDataTexture> textureList = [];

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
        ResetTexture();
        if (mainTexture == null) mainTexture = Texture.white; // its clip gives it a colour, and fades it
        if (isEndless) mainTexture.wrap = TextureWrap.Repeat;
        parentStoryDataList = sceneObject.GetAbove<StoryDataList>();
    }

    /// <summary>After the list has changed. The chosen picture appears when it has come.</summary>
    public void ResetTexture()
    {
        foreach (var picture in textureList) picture.CreateTexture(ShowChosen);
    }

    private void ShowChosen()
    {
        if (this != null && textureList.ElementAtOrDefault((int)atlasId) is { } chosen && chosen.texture != null) material = chosen.material;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        textureList.ForEach(static picture => picture.Destroy());
        textureList.Clear();
    }

    protected override void OnAfterFrame()
    {
        StoryMotion.Follow(this, depthAnime, m_rotation);
        if (animeFlag && atlasId >= 0) ShowChosen();
        storyDataAudio.Play(parentStoryDataList);
        if (material == null) return;
        double time = Time.now;
        material.SetVector("_MyTime", new((float)(time / 20 % 1), (float)(time % 1), (float)(2 * time % 1),
            (float)(3 * time % 1))); // what flickers or flows by itself
    }
}
