using Net;

/// <summary>The drops of battles and the results of draws.</summary>
public partial class ExternalData
{
    /// <summary>Stores the units of a battle or a draw for the pages that show them. A single drawn unit is always presented.</summary>
    public void SetCharaDropResultDatas(OrderedDictionary<string, EventInfoData> drop_event_info, bool isGasha)
    {
        dropResultDataList = GetDropResults(Lines(drop_event_info).Select(CreateNetCharaData).Where(chara => chara != null), isGasha);
        isOneTimeGasha = isGasha && dropResultDataList.Count == 1;
        isMultiGasha = isGasha && dropResultDataList.Count > 1;
        if (isOneTimeGasha) dropResultDataList[0].isFirst = true;
        if (!isGasha) dropResultDataList.ForEach(drop => drop.isExpress = false);
    }

    /// <summary>A unit that dropped.</summary>
    public class DropResultData
    {
        public CharaData charaData;
        public Unit unit;
        /// <summary>Whether the unit is new to the player, and whether it is the first of its kind in this result.</summary>
        public bool isNew, isFirst;
        public bool isExpress;
    }

    /// <summary>A reward for lucky drops or for a complete set of drops. If the reward is a unit, its record is set.</summary>
    public class DropCompleteEventData
    {
        public BoxData boxData;
        public Unit unit;
        public bool isNew, isFirst;
    }

    /// <summary>The player's collection of a mission: which of its drops were already found.</summary>
    public class DropCompleteData : ServerRecord
    {
        public uint mission_id;
        public bool drop_normal_1_flag, drop_normal_2_flag, drop_normal_3_flag, drop_luck_flag, drop_complete_flag;

        public DropCompleteData() { }

        public DropCompleteData(uint missionId) => mission_id = missionId;

        public DropCompleteData(MissionDropCompleteData source)
        {
            mission_id = source.mission_id;
            drop_normal_1_flag = source.drop_normal_1_flag != 0;
            drop_normal_2_flag = source.drop_normal_2_flag != 0;
            drop_normal_3_flag = source.drop_normal_3_flag != 0;
            drop_luck_flag = source.drop_luck_flag != 0;
            drop_complete_flag = source.drop_complete_flag != 0;
        }

        public bool[] GetDropNormalFlagArray() => [drop_normal_1_flag, drop_normal_2_flag, drop_normal_3_flag];
    }

    /// <summary>The collection before a battle, and what was found in the battle.</summary>
    public class DroppedCompleteData
    {
        public DropCompleteData old, dropped;

        public DroppedCompleteData() { }

        public DroppedCompleteData(uint missionId) => (old, dropped) = (new(missionId), new(missionId));

        public DroppedCompleteData(MissionDropCompleteData old, MissionDropCompleteData dropped) =>
            (this.old, this.dropped) = (new(old), new(dropped));
    }

    /// <summary>The event tokens of the last result: for clearing the mission, for hosting it, and for clearing everything.</summary>
    public class LimitedTavolenDropData
    {
        public OrderedDictionary<string, EventInfoData> jewel_limited_clear = new(), jewel_limited_host = new();
        public OrderedDictionary<string, EventInfoData> jewel_limited_allclear = new();

        public bool canOpen =>
            jewel_limited_clear is { Count: > 0 } || jewel_limited_host is { Count: > 0 } || jewel_limited_allclear is { Count: > 0 };

        public void Set(
            OrderedDictionary<string, EventInfoData> clear, OrderedDictionary<string, EventInfoData> host,
            OrderedDictionary<string, EventInfoData> allclear)
        {
            jewel_limited_clear = clear;
            jewel_limited_host = host;
            jewel_limited_allclear = allclear;
        }
    }
}
