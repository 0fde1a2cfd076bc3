/// <summary>The parts of a story's frame.</summary>
public sealed class StoryLetterBox : Component
{
    public SceneObject screenTap;
    public UIButton skip;
    public BattleWipe wipe;
}
