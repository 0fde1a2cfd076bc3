/// <summary>The goals of a mission, one below the other.</summary>
public sealed class MissionGoals : Component
{
    public List<MissionGoal> goals;
    /// <summary>Says what they are.</summary>
    [Optional] public SceneObject heading;
    /// <summary>Lies under them and what follows. Without goals it is so much lower.</summary>
    [Optional] public UISprite sheet;
    public int sheetRoom;

    private int sheetHeight;

    protected override void OnCreated()
    {
        if (sheet != null) sheetHeight = sheet.height;
    }

    public void Initialize(uint missionId, MissionInfo missionInfo)
    {
        bool isEmpty = missionInfo is not { subMission.Count: > 0 };
        if (heading != null) heading.SetActive(!isEmpty);
        if (sheet != null) sheet.height = sheetHeight - (isEmpty ? sheetRoom : 0);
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
