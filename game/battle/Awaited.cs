using Net;

// What is still being built answers neutrally here. Whoever builds a member takes its line away; the last one takes the file.

public partial class GameManager
{
    /// <summary>Shows the areas on the ground while a turn begins.</summary>
    public void SetGimmickView(bool isShown) { }
}

public partial class BattleVSGaugeModule
{
    public void SetPvPMode(bool isOn) { }
}

public partial class BossBoostData
{
    public MileStone Record() => new();
}

public partial class BattleTutorialManager
{
    public bool isTutorialUpdate => false;
}

public partial class BattlePageManager
{
    public void UpdateCharaDetail() { }
}

public partial class BossBattleManager
{
    public void CreateBoss(CharacterUnit unit, BossBase.Camp camp, bool isSkip) { }
}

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

namespace Gimmick
{
    /// <summary>Makes field effects by their kind.</summary>
    public static partial class Create
    {
        public static IGimmick Get(Type type) => null;
    }

    public partial class StatusSupport
    {
        public static void GlobalUpdate() { }
    }
}
