using Net;

public partial class ExternalData
{
    /// <summary>A mission with the goals that were reached.</summary>
    public class MissionClearData : Net.MissionData
    {
        public List<MissionSubData> mission_sub;

        public MissionClearData() : this(0, 0, []) { }

        public MissionClearData(uint missionId, byte clearFlag, List<uint> subMissionIds)
        {
            mission_id = missionId;
            clear_flag = clearFlag;
            mission_sub = subMissionIds.Select(id => new MissionSubData(missionId, id)).ToList();
        }

        public MissionClearData(Net.MissionData mission, List<MissionSubData> subMissions)
        {
            mission_id = mission.mission_id;
            clear_flag = mission.clear_flag;
            mission_sub = subMissions;
        }
    }

    /// <summary>A story scene of a mission, and when it is shown.</summary>
    public class MissionStoryData(uint missionId, int type, uint storyId)
    {
        public uint mission_id = missionId;
        public int type = type;
        public uint story_id = storyId;

        public MissionStoryData() : this(0, 0, 0) { }
    }
}
