namespace Net;

/// <summary>A received item or unit, in the server's reports of rewards, drops and draws.</summary>
public class EventInfoData : CharaUnitData
{
    public uint seq;
    public uint num;
    /// <summary>A <see cref="GameConfig.PresentItemType"/>.</summary>
    public uint type;
    public byte new_flag;
    public uint g_ticket_id;
    public uint lottery_id;
    /// <summary>The id of the event token or lottery ticket.</summary>
    public uint id;

    public EventInfoData() { }

    public EventInfoData(CharaUnitData unit) : base(unit) { }

    public EventInfoData(RewardCommon.Unit reward) : base(reward) { }

    public EventInfoData(Unit master) : base(master) { }

    public EventInfoData(uint id) : base(id) { }

    public EventInfoData(ItemPackageData package) : base(package) { }

    public EventInfoData(uint seq, uint num, byte new_flag, CharaUnitData unit) : base(unit)
    {
        this.seq = seq;
        this.num = num;
        this.new_flag = new_flag;
        type = (uint)GameConfig.PresentItemType.Charactor;
    }

    public EventInfoData(uint seq, uint num, uint type, uint g_ticket_id, uint id)
    {
        this.seq = seq;
        this.num = num;
        this.type = type;
        this.g_ticket_id = g_ticket_id;
        this.id = id;
    }
}
