/// <summary>The goals of a mission, one below the other.</summary>
public sealed class CommonMissionSpacialRewardItems : Component
{
    public List<MissionGoal> goals;
    /// <summary>The heading of the list.</summary>
    [Optional] public SceneObject heading;
    /// <summary>
    /// The background of the list and of what follows. It begins at the edge, which is moved down by <see cref="room"/> if there are no goals.
    /// </summary>
    [Optional] public UISprite sheet;
    [Optional] public SceneObject edge;
    public int room;

    private bool isLowered;

    public void Initialize(uint missionId, MissionInfo missionInfo)
    {
        bool isEmpty = missionInfo is not { subMission.Count: > 0 };
        if (heading != null) heading.SetActive(!isEmpty);
        if (sheet != null && isEmpty != isLowered) Lower(isEmpty ? room : -room);
        isLowered = isEmpty;
        for (int i = 0; i < goals.Count; i++)
        {
            var goal = missionInfo?.subMission.ElementAtOrDefault(i);
            goals[i].sceneObject.SetActive(goal != null);
            if (goal != null) goals[i].Show(goal, i + 1, ExternalData.instance.IsSubMissionClear(missionId, goal.id));
        }
    }

    private void Lower(int way)
    {
        edge.transform.localPosition += new Vector3(0, -way);
        sheet.height -= way;
    }

    public void SetSubMissionEnable(int place, bool isReached, bool isNew = false)
    {
        if (place < goals.Count) goals[place].SetReached(isReached, isNew);
    }
}
