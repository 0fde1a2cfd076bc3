using static MissionListItem;

/// <summary>The missions of a stage.</summary>
public class InfiniteScrollMissionList : InfiniteScrollRows<InfiniteScrollMissionListItem.Mission, InfiniteScrollMissionListItem>
{
    public MissionListViewMode mode { get; private set; }

    /// <summary>Missions that nobody knows are left out.</summary>
    /// <param name="isNew">Else the player comes back, and finds the list where he left it.</param>
    public void Initialize(StageData stage, OrderedDictionary<int, bool> progress, bool isNew)
    {
        if (isNew) mode = MissionListViewMode.Main;
        var missions = stage.sortType == 0 ? progress.OrderBy(static mission => mission.Key) : progress.OrderByDescending(static mission => mission.Key);
        SetRecords([.. missions.Select(mission => new InfiniteScrollMissionListItem.Mission((uint)mission.Key, ed.GetMissionInfo((uint)mission.Key), mission.Value, stage))
            .Where(static mission => mission.missionInfo != null)], isNew);
    }

    /// <summary>Turns all rows.</summary>
    public void ModeChange(MissionListViewMode mode)
    {
        this.mode = mode;
        Refresh();
    }

    protected override void ShowRecord(InfiniteScrollMissionListItem row, InfiniteScrollMissionListItem.Mission mission) => row.SetData(mission, mode);
}

public class InfiniteScrollMissionListItem : InfiniteScrollItemBase
{
    public record Mission(uint missionId, MissionInfo missionInfo, bool clear, StageData stage);

    public MissionListItem item;

    private Mission mission;

    public void SetData(Mission mission, MissionListViewMode mode)
    {
        this.mission = mission;
        item.SetState(mission);
        item.ModeChange(mode);
    }

    public void OnClickSelectMission()
    {
        am.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ed.getSEVolume, false);
        UIManager.instance.SetSelectMissionData(mission.missionId, static () => SceneManager.instance.TransitTo(TransitMode.Mission_PlayMode, null));
    }
}
