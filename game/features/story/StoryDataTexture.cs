/// <summary>A large picture in a story. The clip can rotate it, change its depth, and replace it.</summary>
public class StoryDataTexture : UITexture, IStoryElement
{
    /// <summary>The pictures that <see cref="atlasId"/> chooses from.</summary>
    public List<LoadStoryDataTexture> textureList = [];

    public bool animeFlag;

    /// <summary>Whether the picture is repeated beyond its edges, so that it can move without end.</summary>
    public bool isEndless;

    public StoryDataAudio storyDataAudio = new();

    // Animated by the clip.
    [NotKept] public float atlasId, depthAnime, m_rotation;

    private StoryDataList parentStoryDataList;

    public StoryDataAudio audio => storyDataAudio;

    protected override void OnCreated()
    {
        depthAnime = depth;
        m_rotation = transform.localEulerAngles.z;
        ResetTexture();
        if (mainTexture == null) mainTexture = Texture.white; // the clip colours and fades it
        if (isEndless) mainTexture.wrap = TextureWrap.Repeat;
        parentStoryDataList = sceneObject.GetAbove<StoryDataList>();
    }

    /// <summary>Has to be called after a change of the list. The selected picture appears when it is loaded.</summary>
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
            (float)(3 * time % 1))); // for materials that flicker or flow
    }
}
