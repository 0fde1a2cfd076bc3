using Net;

/// <summary>What battles and draws bring.</summary>
public partial class ExternalData
{
    /// <summary>Notes the units of a battle or a draw for the pages that show them. A single one that was drawn is always introduced.</summary>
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
        /// <summary>New to the player, and the first of its kind in this result.</summary>
        public bool isNew, isFirst;
        public bool isExpress;
    }

    /// <summary>A reward for a lucky or a completed set of drops; the unit is set when the reward is one.</summary>
    public class DropCompleteEventData
    {
        public BoxData boxData;
        public Unit unit;
        public bool isNew, isFirst;
    }

    /// <summary>The drop goals of a mission.</summary>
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

    /// <summary>The drop goals before a result, and those that the result reached.</summary>
    public class DroppedCompleteData
    {
        public DropCompleteData old, dropped;

        public DroppedCompleteData() { }

        public DroppedCompleteData(uint missionId) => (old, dropped) = (new(missionId), new(missionId));

        public DroppedCompleteData(MissionDropCompleteData old, MissionDropCompleteData dropped) =>
            (this.old, this.dropped) = (new(old), new(dropped));
    }

    /// <summary>Limited gems that the last result gave for clearing, hosting and clearing everything.</summary>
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
