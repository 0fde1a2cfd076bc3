/// <summary>The draw that the player has selected: what it gives, and what it costs.</summary>
public partial class SelectGashaData
{
    public enum GashaType { None = -1, Friend, Rare, Event, Tutorial, EventOneMulti, Stepup, DailySingle, DailyEventOneMulti, Single, DailyFree, Ticket }

    /// <summary>A <see cref="GashaType"/>.</summary>
    public int gasha_type = (int)GashaType.None;
    public uint gasha_id;
    public ushort gasha_stepup_id, gasha_free_id;

    /// <summary>The number of units that it gives.</summary>
    public uint play_count = 1;
    /// <summary>The question that is shown before the draw.</summary>
    public string body = "";
    /// <summary>The price, and the amount that the player had when the draw was offered.</summary>
    public uint used, total;
    public byte bonus_flag;
    public uint bonus_count;

    public uint g_ticket_id, ticket_gasha_id;
    public bool is_gold;

    /// <summary>Whether the draw has already been made. A player who returns to it is asked about the next one.</summary>
    public bool isDrawn;

    /// <summary>Sets the number of draws at once, and multiplies the price by it.</summary>
    public void SetFriendGashaData(uint play_count) => (this.play_count, used) = (play_count, used * play_count);
}
