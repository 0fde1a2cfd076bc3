/// <summary>The goals of a mission, one below the other.</summary>
public sealed class MissionGoals : Component
{
    public List<MissionGoal> goals;

    public void Initialize(uint missionId, MissionInfo missionInfo)
    {
        for (int i = 0; i < goals.Count; i++)
        {
            var goal = missionInfo?.subMission.ElementAtOrDefault(i);
            goals[i].sceneObject.SetActive(goal != null);
            if (goal != null) goals[i].Show(goal, i + 1, ExternalData.instance.IsSubMissionClear(missionId, goal.id));
        }
    }

    public void SetReached(int place, bool isReached)
    {
        if (place < goals.Count) goals[place].SetReached(isReached);
    }
}
