namespace Net;

/// <summary>A draw that is paid with tickets, of up to two kinds.</summary>
public class GashaTicketOpenData : ServerRecord
{
    public ushort gasha_g_ticket_id;
    public uint gasha_type;
    public ushort front_banner_id, top_banner_id;
    public string banner_chara_ids = "";
    public ushort news_id;
    public string name = "", ticker = "", detail_url = "", confirm_message = "";
    public uint type1_g_ticket_id;
    public ushort type1_once_consume_num;
    public uint type2_g_ticket_id;
    public ushort type2_once_consume_num;
    /// <summary>The draw whose content the tickets give.</summary>
    public ushort gasha_rare_id;
    public uint sort_no;
    public DateTime op_date, ed_date;
    public string special_attack_chara_ids = "";

    private static readonly DateTime Never = new(9999, 12, 31);

    public bool isInfinity => ed_date > Never;

    public bool IsUseJewelTicketGasha() => gasha_rare_id != 0;

    public List<uint> GetTokkouCharaIds() => GashaCharaIds.Read(special_attack_chara_ids);

    /// <summary>Returns the accepted kinds of tickets, cheapest first.</summary>
    public List<GashaTicketSheet> GetSheets()
    {
        GashaTicketSheet[] sheets = [new(type1_g_ticket_id, type1_once_consume_num), new(type2_g_ticket_id, type2_once_consume_num)];
        return sheets.Where(sheet => sheet.type_g_ticket_id != 0)
            .OrderBy(sheet => sheet.type_once_consume_num).ThenBy(sheet => sheet.type_g_ticket_id).ToList();
    }
}

public class GashaTicketSheet(uint ticketId, ushort consumeNum) : ServerRecord
{
    public uint type_g_ticket_id = ticketId;
    public ushort type_once_consume_num = consumeNum;

    public GashaTicketSheet() : this(0, 0) { }
}
