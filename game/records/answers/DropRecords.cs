namespace Net;

/// <summary>The unit drops of a map: which enemies drop, and what.</summary>
public class DropUnitData : ServerRecord
{
    public uint map_id;
    public uint[] enemy = [], ids = [];
}

public class DropGemData : ServerRecord
{
    public uint map_id;
    public uint[] enemy = [], ids = [];
    public ushort[] rarity = [];
}

/// <summary>Enemies whose drops the player hasn't picked up.</summary>
public class ExcludeDropUnitData : ServerRecord
{
    public uint map_id;
    public uint[] enemy = [];
}

public class ExcludeDropGemData : ServerRecord
{
    public uint map_id;
    public uint[] enemy = [];
}

/// <summary>The battle of a co-op guest, as sent to the host.</summary>
public class GuestPlayerinfoData : ServerRecord
{
    public ulong player_id;
    public string hash = "";
    public DropUnitData[] drop_units;
    public DropGemData[] drop_gems;
}

/// <summary>The items received on one map.</summary>
public class MapEventInfoData : ServerRecord
{
    public uint map_id;
    public OrderedDictionary<string, EventInfoData> info = new();

    public MapEventInfoData() { }

    public MapEventInfoData(uint map_id, OrderedDictionary<string, EventInfoData> info)
    {
        this.map_id = map_id;
        this.info = info;
    }
}

public class MissionSubEventInfoData : ServerRecord
{
    public uint mission_sub_id;
    public OrderedDictionary<string, EventInfoData> info = new();
}

/// <summary>The result of one skipped battle.</summary>
public class MissionSkipData : ServerRecord
{
    public OrderedDictionary<string, EventInfoData> drop_event_info = new();
    public int sa_correction_jewel_rare;
    public ItemSaveInfoData item_save_info = new();
    public OrderedDictionary<string, MissionDropCompleteData> u_mission_drop_complete = new();
    public OrderedDictionary<string, EventInfoData> drop_luck_event_info = new(), drop_complete_event_info = new();
    public OrderedDictionary<string, EventInfoData> mission_bonus_event_info = new();
    public OrderedDictionary<string, MapEventInfoData> rare_map_event_info = new();
    public OrderedDictionary<string, EventInfoData> jewel_limited_clear_reward_event_info = new();
}

/// <summary>The changes to the player's possessions. Parts that are null haven't changed.</summary>
public class ItemSaveInfoData : ServerRecord
{
    public PlayerStatusData u_status;
    public ulong[] delete_chara_no_list = [];
    public OrderedDictionary<string, CharaData> u_chara;
    public OrderedDictionary<string, CharaMaterialData> u_chara_material;
    public OrderedDictionary<string, CharaBookData> u_chara_book;
    public OrderedDictionary<string, GashaTicketPossessData> u_g_ticket;
    public OrderedDictionary<string, JewelLimitedData> u_jewel_limited;
    public OrderedDictionary<string, LotteryData> u_lottery;
}
