using Net;

// What is still being built answers neutrally here. Whoever builds a member takes its line away; the last one takes the file.

public partial class BattleBoostManager
{
    public void UpdateReset() { }
}

/// <summary>Plays a story. There is nothing to tell until it is built.</summary>
public partial class StoryPlayer : SingleObject<StoryPlayer>
{
    public void Play(uint storyId, Action finished) => finished();
}

public partial class MultiplayManager
{
    public void CheckLeftPlayerAtMissionClear() { }
}
