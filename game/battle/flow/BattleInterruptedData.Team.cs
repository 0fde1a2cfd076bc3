namespace Net;

public partial class BattleInterruptedData
{
    /// <summary>Keeps the player's places; units that have changed are kept as they were before.</summary>
    public void SetSelectBuddys(IReadOnlyList<GameManager.BuddyUnit> buddies) => deck = [.. buddies.Select(Record)];

    private static InterruptedBuddy Record(GameManager.BuddyUnit buddy)
    {
        var saved = new InterruptedBuddy { change = buddy.change };
        var place = buddy.isFront ? buddy.front.mapPosition : Vector2.zero;
        if (buddy.isFront) saved.GetUnit(!buddy.change).Record(buddy.front, place);
        if (buddy.isBack) saved.GetUnit(buddy.change).Record(buddy.back, place);
        return saved;
    }
}
