namespace Net;

/// <summary>How often the player has used a draw, in total and today.</summary>
public class GashaRareCounterEachData : ServerRecord
{
    public uint gasha_rare_id;
    public uint counter_all;
    public ushort counter_daily;
    public DateTime up_date;
}

public class GashaUserFreeData : ServerRecord
{
    public ushort gasha_free_id;
    public ushort counter;
}

public class GashaUserStepupData : ServerRecord
{
    public ushort gasha_stepup_id;
    public ushort stepup_count;
}

public class GashaTicketPossessData : ServerRecord
{
    public uint g_ticket_id;
    public uint g_ticket_num;
}

public class GashaTicketExpireData : ServerRecord
{
    public uint g_ticket_id;
    public DateTime expire_date;
}

/// <summary>The player's tickets for one lottery.</summary>
public class LotteryData : ServerRecord
{
    public uint lottery_id;
    public ushort count;

    public bool isLottery => count != 0;
}

/// <summary>A lottery prize that the player won and hasn't confirmed yet.</summary>
public class LotteryWinData : ServerRecord
{
    public uint lottery_id;
    public uint reward_id;
    public ushort num;
}
