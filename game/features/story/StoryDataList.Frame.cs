/// <summary>The frame around every story: its edges, the button to skip it, the sign that a tap continues, and its own wipe.</summary>
public partial class StoryDataList
{
    public const string GetResourcesPathLetterBox = "Prefabs/Story/StoryLetterBox";

    private const float CurtainTime = 1;

    private SceneObject screenTap;
    private BattleWipe wipe;

    private void MakeFrame()
    {
        var frame = Assets.Load<SceneObject>(GetResourcesPathLetterBox).Copy(transform);
        frame.SetLayer(sceneObject.layer);
        var parts = frame.Get<StoryLetterBox>();
        (screenTap, wipe) = (parts.screenTap, parts.wipe);
        parts.skip.onClick.Add(this, nameof(Skip));
        screenTap.SetActive(false);
    }
}
