using static BattleInfoConnecter;

/// <summary>Turns touches into moves. Nobody chooses anything until it is built.</summary>
public partial class BattleTouchManager : RoutineManagerBase
{
    public enum ItemRangeMode { Unused, Single, Team }

    /// <summary>A move was chosen.</summary>
    public bool isFix => false;
    public bool isSelectUnit => false;

    public void Initialize() { }

    public void Destroy() { }

    public void TouchUpdate() { }

    public void Reset() { }

    public void Disable() { }

    public void SetCurrentBuddy(GameManager.BuddyUnit buddy) { }

    public void SetPlayerDeck(IEnumerable<CharacterUnit> units) { }

    public void SetTargetDeck(IEnumerable<CharacterUnit> units) { }

    public void ChangeItemRangeMode(ItemRangeMode mode) { }

    public ConnectInfo GetSendInfo() => default;
}
