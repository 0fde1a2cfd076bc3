using Net;

/// <summary>Answers of the gachas.</summary>
public partial class NetworkManager
{
    public class ResFree : CommonData
    {
        public OrderedDictionary<string, EventInfoData> gacha_event_info, gacha_bonus_event_info, gacha_addtion_event_info;
        public ItemSaveInfoData item_save_info;
        public OrderedDictionary<string, GashaRareCounterEachData> u_gasha_rare_counter_each;
        public OrderedDictionary<string, GashaUserFreeData> u_gasha_free;
        public string box_hash;
        public uint box_count;
    }

    public class ResEvent : CommonData
    {
        public OrderedDictionary<string, EventInfoData> gacha_event_info, gacha_bonus_event_info, gacha_addtion_event_info;
        public ItemSaveInfoData item_save_info;
        public OrderedDictionary<string, GashaRareCounterEachData> u_gasha_rare_counter_each;
        public string box_hash;
        public uint box_count;
    }

    public class ResFriend : CommonData
    {
        public OrderedDictionary<string, EventInfoData> gacha_event_info;
        public ItemSaveInfoData item_save_info;
    }

    public class ResRare : CommonData
    {
        public OrderedDictionary<string, EventInfoData> gacha_event_info, gacha_bonus_event_info, gacha_addtion_event_info;
        public ItemSaveInfoData item_save_info;
        public OrderedDictionary<string, GashaRareCounterEachData> u_gasha_rare_counter_each;
        public string box_hash;
        public uint box_count;
    }

    public class ResStepUp : CommonData
    {
        public OrderedDictionary<string, EventInfoData> gacha_event_info, gacha_bonus_event_info, gacha_addtion_event_info;
        public ItemSaveInfoData item_save_info;
        public OrderedDictionary<string, GashaRareCounterEachData> u_gasha_rare_counter_each;
        public OrderedDictionary<string, GashaUserStepupData> u_gasha_stepup;
        public string box_hash;
        public uint box_count;
    }

    public class ResTicket : CommonData
    {
        public OrderedDictionary<string, EventInfoData> gacha_event_info;
        public ItemSaveInfoData item_save_info;
    }

    public class ResTutorialGasha : CommonData
    {
        public OrderedDictionary<string, EventInfoData> gacha_event_info, gacha_bonus_event_info, gacha_addtion_event_info;
        public ItemSaveInfoData item_save_info;
        public OrderedDictionary<string, GashaRareCounterEachData> u_gasha_rare_counter_each;
        public string box_hash;
        public uint box_count;
    }

    public class ResLotteryWinConfirm : CommonData;
}
