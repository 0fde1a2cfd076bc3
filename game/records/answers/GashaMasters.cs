namespace Net;

/// <summary>A draw that is paid with jewels.</summary>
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

    /// <summary>Whether the next draw is one of the free ones at the start.</summary>
    public bool isFirstFree => first_free_flag != 0 && first_free_count != 0;

    /// <summary>Returns the price of the next draw, or of several at once.</summary>
    public uint PriceOf(bool isSeveral) => isFirstFree ? 0u : isSeveral ? continuity_consume_num : once_consume_num;

    public List<uint> GetTokkouCharaIds() => GashaCharaIds.Read(special_attack_chara_ids);

    public GashaRareData Clone() => (GashaRareData)MemberwiseClone();
}

/// <summary>A draw that is paid with friend points.</summary>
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

/// <summary>A free draw, which gives the content of another draw at the end of each round.</summary>
public class GashaFreeData : ServerRecord
{
    public ushort gasha_free_id;
    public ushort base_gasha_rare_id, change_gasha_rare_id;
    public ushort rotation_num, loop_count_limit;
    public DateTime op_date, ed_date;
}

/// <summary>A free draw, together with the draw whose content it uses.</summary>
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
    /// <summary>The draws of the steps: ids separated by commas.</summary>
    public string gasha_rare_ids = "";
    public ushort loop_count_limit;
    public DateTime op_date, ed_date;
}

/// <summary>A step-up draw, together with the draw of the current step.</summary>
public class StepupRareGashaData : ServerRecord
{
    public GashaRareData gashaRareData = new();
    public string[] gasha_rare_ids = [];
    public ushort gasha_stepup_id;
    public ushort loop_count_limit;
    public DateTime op_date, ed_date;
}
