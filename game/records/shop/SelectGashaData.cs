/// <summary>The gacha that the player has chosen.</summary>
public partial class SelectGashaData
{
    public enum GashaType { None = -1, Friend, Rare, Event, Tutorial, EventOneMulti, Stepup, DailySingle, DailyEventOneMulti, Single, DailyFree, Ticket }
}
