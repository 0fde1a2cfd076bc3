/// <summary>A way to draw: from what, how many at once, and for how much. The chosen one leads from page to page.</summary>
public partial class SelectGashaData
{
    public enum GashaType { None = -1, Friend, Rare, Event, Tutorial, EventOneMulti, Stepup, DailySingle, DailyEventOneMulti, Single, DailyFree, Ticket }

    /// <summary>A <see cref="GashaType"/>.</summary>
    public int gasha_type = (int)GashaType.None;
    public uint gasha_id;
    public ushort gasha_stepup_id, gasha_free_id;
    /// <summary>Pays for it, if tickets do.</summary>
    public uint g_ticket_id;
    public uint play_count = 1;
    /// <summary>The price of all together.</summary>
    public uint used;
    public string name = "", body = "";

    /// <summary>Draws with a price in jewels may be free at first.</summary>
    public GameConfig.PresentItemType currency => (GashaType)gasha_type switch
    {
        GashaType.Friend => GameConfig.PresentItemType.FriendPoint,
        GashaType.Ticket => GameConfig.PresentItemType.GashaTicket,
        _ => GameConfig.PresentItemType.Jewel,
    };
}

/// <summary>Something that can be drawn from now, with the ways to do it.</summary>
/// <param name="units">Those who are named on its page.</param>
/// <param name="bannerId">Its picture.</param>
public sealed record GashaOffer(string name, string ticker, string units, ushort bannerId, ushort newsId, uint sortNo, DateTime begin, DateTime end, SelectGashaData[] ways)
{
    public uint id => ways[0].gasha_id;
    public SelectGashaData.GashaType type => (SelectGashaData.GashaType)ways[0].gasha_type;
}
