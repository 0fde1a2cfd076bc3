using static MissionListItem;
using Mission = InfiniteScrollMissionListItem.Mission;

/// <summary>The missions of a stage.</summary>
public class InfiniteScrollMissionList : InfiniteScrollCommonListBase<Mission, InfiniteScrollMissionListItem>
{
    public MissionListViewMode mode { get; private set; }

    /// <summary>Missions that aren't in the tables are left out.</summary>
    /// <param name="progress">In the stage's order, which isn't that of the ids: some missions were added later.</param>
    /// <param name="isNew">If false, the list keeps its scroll position.</param>
    public void Initialize(StageData stage, OrderedDictionary<int, bool> progress, bool isNew)
    {
        if (isNew) mode = MissionListViewMode.Main;
        SetMissions([.. (stage.sortType == 0 ? progress : progress.Reverse())
            .Select(mission => new Mission((uint)mission.Key, ed.GetMissionInfo((uint)mission.Key), mission.Value, stage,
                ed.GetLimitedMission((uint)mission.Key)))
            .Where(static mission => mission.missionInfo != null && IsNextLesson(mission.missionId))], (uint)stage.id, isNew);
    }

    protected virtual void SetMissions(List<Mission> missions, uint stageId, bool isNew) => SetRecords(missions, isNew);

    /// <summary>Returns false for a tutorial mission whose predecessor isn't cleared yet.</summary>
    private static bool IsNextLesson(uint missionId)
    {
        int lesson = GameConfig.TutorialMissionIds.IndexOf((int)missionId);
        return lesson < 1 || ed.IsMissionClear((uint)GameConfig.TutorialMissionIds[lesson - 1]);
    }

    /// <summary>Switches all rows to their overview, their goals or their rewards.</summary>
    public void ModeChange(MissionListViewMode mode)
    {
        this.mode = mode;
        UpdateListState();
    }

    protected override void ShowRecord(InfiniteScrollMissionListItem row, Mission mission) => row.SetData(mission, mode);

    /// <summary>Says that there is no stage, then opens the home page.</summary>
    [Offered]
    public void BackHomeCommonDialog() => CommonManager.instance.OpenConfirmDialog(CommonManager.ConfirmDialogType.StageNoList, static close =>
    {
        SceneManager.instance.Go(TransitMode.Home_Home);
        close();
    });
}

public class InfiniteScrollMissionListItem : InfiniteScrollItemBase
{
    /// <param name="limitedMissionInfo">Null if the mission can be played any number of times.</param>
    public record Mission(uint missionId, MissionInfo missionInfo, bool clear, StageData stage, ExternalData.LimitedMissionInfo limitedMissionInfo);

    public MissionListItem item;

    private Mission mission;

    private bool takesTouches { set => Get<BoxCollider>().enabled = value; }

    public void SetData(Mission mission, MissionListViewMode mode)
    {
        this.mission = mission;
        item.SetState(mission);
        bool isOpen = item.SetOpenMissionState(mission.missionInfo, mission.stage.id);
        Get<UIButton>().SetOpen(isOpen, ed.GetLanguageData("mission_locked", item.openConditionLabel.text));
        if (isOpen) takesTouches = mission.limitedMissionInfo?.CanChallenge() != false;
        item.ModeChange(mode);
    }

    protected override void OnFrame()
    {
        if (item.SetRemainTime()) takesTouches = true;
    }

    public void OnClickSelectMission() =>
        UIManager.instance.SetSelectMissionData(mission.missionId, static () => SceneManager.instance.Go(TransitMode.Mission_PlayMode));
}
