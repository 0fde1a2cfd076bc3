/// <summary>The player's progress in the story and in the current events.</summary>
public class MissionProgress
{
    public Stage storyMissionCurrent, storyMissionNext;
    public List<Stage> eventMission = [];

    public class Stage
    {
        public int stageId;
        public uint missionId;
        /// <summary>1 if the mission is cleared.</summary>
        public int clear;
        /// <summary>In Unix seconds.</summary>
        public int openDate, closeDate;

        public Stage() { }

        public Stage(int stageId, uint missionId, int clear, int openDate = 0, int closeDate = 0)
        {
            this.stageId = stageId;
            this.missionId = missionId;
            this.clear = clear;
            this.openDate = openDate;
            this.closeDate = closeDate;
        }
    }
}
