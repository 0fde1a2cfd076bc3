/// <summary>The gacha that the player has chosen.</summary>
public partial class SelectGashaData
{
    public enum GashaType { None = -1, Friend, Rare, Event, Tutorial, EventOneMulti, Stepup, DailySingle, DailyEventOneMulti, Single, DailyFree, Ticket }

    /// <summary>A <see cref="GashaType"/>.</summary>
    public int gasha_type = (int)GashaType.None;
    public uint gasha_id;
    public ushort gasha_stepup_id, gasha_free_id;
}
