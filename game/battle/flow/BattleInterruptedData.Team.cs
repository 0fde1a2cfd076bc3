namespace Net;

public partial class BattleInterruptedData
{
    /// <summary>Saves the places of the player's team. Units that have swapped places are saved in their original order.</summary>
    public void SetSelectBuddys(IReadOnlyList<GameManager.BuddyUnit> buddies) => deck = [.. buddies.Select(Record)];

    /// <summary>Saves the boost that a defeated boss has given, if it is still active.</summary>
    public void BossBoostRecord(BossBoostData boost) => bossBoost = boost.isBoost ? [boost.Record()] : [];

    public void BossBoostReflect(BossBoostData boost)
    {
        if (bossBoost is [var saved, ..]) boost.Reflect(saved);
    }

    private static InterruptedBuddy Record(GameManager.BuddyUnit buddy)
    {
        var saved = new InterruptedBuddy { change = buddy.change };
        var place = buddy.isFront ? buddy.front.mapPosition : Vector2.zero;
        if (buddy.isFront) saved.GetUnit(!buddy.change).Record(buddy.front, place);
        if (buddy.isBack) saved.GetUnit(buddy.change).Record(buddy.back, place);
        return saved;
    }
}
