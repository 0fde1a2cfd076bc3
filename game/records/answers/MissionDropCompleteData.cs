namespace Net;

/// <summary>The player's collection of a mission: which of its drops were already found.</summary>
public class MissionDropCompleteData : ServerRecord
{
    public uint mission_id;
    public byte drop_normal_1_flag, drop_normal_2_flag, drop_normal_3_flag;
    public byte drop_luck_flag, drop_complete_flag;

    public MissionDropCompleteData() { }

    public MissionDropCompleteData(uint mission_id) => this.mission_id = mission_id;

    public MissionDropCompleteData Clone() => (MissionDropCompleteData)MemberwiseClone();

    /// <summary>Returns the drops that were found in the meantime.</summary>
    public static MissionDropCompleteData GetOnChanged(MissionDropCompleteData before, MissionDropCompleteData after) =>
        new(after.mission_id)
    {
        drop_normal_1_flag = (byte)(after.drop_normal_1_flag & ~before.drop_normal_1_flag),
        drop_normal_2_flag = (byte)(after.drop_normal_2_flag & ~before.drop_normal_2_flag),
        drop_normal_3_flag = (byte)(after.drop_normal_3_flag & ~before.drop_normal_3_flag),
        drop_luck_flag = (byte)(after.drop_luck_flag & ~before.drop_luck_flag),
        drop_complete_flag = (byte)(after.drop_complete_flag & ~before.drop_complete_flag),
    };
}
