namespace Net;

/// <summary>A gacha paid with premium currency.</summary>
public class GashaRareData : ServerRecord
{
    public ushort gasha_rare_id, gasha_rare_type;
    public uint gasha_type;
    public ushort front_banner_id, top_banner_id;
    public string banner_chara_ids = "";
    public ushort news_id;
    public string name = "", ticker = "", detail_url = "", confirm_message = "";
    public ushort once_consume_num;
    public byte first_free_flag;
    public ushort first_free_count;
    public ushort continuity_count_limit;
    public byte continuity_flag;
    public ushort continuity_count, continuity_consume_num, continuity_fixed;
    public string once_addtion_item_package = "", continuity_addtion_item_package = "";
    public byte bonus_flag;
    public ushort bonus_count;
    public uint sort_no;
    public DateTime op_date, ed_date;
    public string special_attack_chara_ids = "";

    /// <summary>The first ones cost nothing, and one of them is left.</summary>
    public bool isFirstFree => first_free_flag != 0 && first_free_count != 0;

    /// <summary>What the next one costs, or several at once.</summary>
    public uint PriceOf(bool isSeveral) => isFirstFree ? 0u : isSeveral ? continuity_consume_num : once_consume_num;

    public List<uint> GetTokkouCharaIds() => GashaCharaIds.Read(special_attack_chara_ids);

    public GashaRareData Clone() => (GashaRareData)MemberwiseClone();
}

/// <summary>A gacha paid with friend points.</summary>
public class GashaFriendData : ServerRecord
{
    public ushort gasha_friend_id;
    public uint gasha_type;
    public ushort front_banner_id, top_banner_id;
    public string banner_chara_ids = "";
    public ushort news_id;
    public string name = "", ticker = "", detail_url = "", confirm_message = "";
    public ushort once_consume_num;
    public DateTime op_date, ed_date;
}

/// <summary>A free gacha that rotates over rare gachas.</summary>
public class GashaFreeData : ServerRecord
{
    public ushort gasha_free_id;
    public ushort base_gasha_rare_id, change_gasha_rare_id;
    public ushort rotation_num, loop_count_limit;
    public DateTime op_date, ed_date;
}

/// <summary>A free gacha together with the rare gacha that it shows.</summary>
public class FreeRareGashaData : ServerRecord
{
    public GashaRareData gashaRareData = new();
    public ushort gasha_free_id;
    public ushort base_gasha_rare_id, change_gasha_rare_id;
    public ushort rotation_num, loop_count_limit;
    public DateTime op_date, ed_date;
}

public class GashaStepupData : ServerRecord
{
    public ushort gasha_stepup_id;
    /// <summary>The rare gachas of the steps.</summary>
    public string gasha_rare_ids = "";
    public ushort loop_count_limit;
    public DateTime op_date, ed_date;
}

/// <summary>A step-up gacha together with the rare gacha that it shows.</summary>
public class StepupRareGashaData : ServerRecord
{
    public GashaRareData gashaRareData = new();
    public string[] gasha_rare_ids = [];
    public ushort gasha_stepup_id;
    public ushort loop_count_limit;
    public DateTime op_date, ed_date;
}
