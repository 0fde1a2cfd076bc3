namespace Net;

public partial class BattleInterruptedData
{
    /// <summary>Keeps the player's places; units that have changed are kept as they were before.</summary>
    public void SetSelectBuddys(IReadOnlyList<GameManager.BuddyUnit> buddies) => deck = [.. buddies.Select(Record)];

    /// <summary>A boost that the boss has given, as long as it lasts.</summary>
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
