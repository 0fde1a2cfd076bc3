/// <summary>The draw that the player has chosen: what it gives and what it costs.</summary>
public partial class SelectGashaData
{
    public enum GashaType { None = -1, Friend, Rare, Event, Tutorial, EventOneMulti, Stepup, DailySingle, DailyEventOneMulti, Single, DailyFree, Ticket }

    /// <summary>A <see cref="GashaType"/>.</summary>
    public int gasha_type = (int)GashaType.None;
    public uint gasha_id;
    public ushort gasha_stepup_id, gasha_free_id;

    /// <summary>How many units it gives.</summary>
    public uint play_count = 1;
    /// <summary>The question before it.</summary>
    public string body = "";
    /// <summary>The price, and what the player had when it was offered.</summary>
    public uint used, total;
    public byte bonus_flag;
    public uint bonus_count;

    public uint g_ticket_id, ticket_gasha_id;
    public bool is_gold;

    /// <summary>Its letters have been opened. Whoever comes back to it is asked for the next ones.</summary>
    public bool isDrawn;

    /// <summary>Several at once, for so many times the price.</summary>
    public void SetFriendGashaData(uint play_count) => (this.play_count, used) = (play_count, used * play_count);
}
