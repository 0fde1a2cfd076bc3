using static GameConfig;
using static MissionListItem;
using Mission = InfiniteScrollMissionListItem.Mission;

/// <summary>The missions of a stage. Some event missions are unlocked with event tokens; only the next of them is shown as locked.</summary>
public class InfiniteScrollMissionList : InfiniteScrollCommonListBase<Mission, InfiniteScrollMissionListItem>
{
    private const int MostWithoutScrolling = 3;

    public SceneObject beginnerIconPrefab;

    private bool hasBeginnerIcons;

    public MissionListViewMode mode { get; private set; }

    /// <summary>Missions that aren't in the tables are left out.</summary>
    /// <param name="progress">In the stage's order, which isn't that of the ids: some missions were added later.</param>
    /// <param name="isNew">If false, the list keeps its scroll position.</param>
    public void Initialize(StageData stage, OrderedDictionary<int, bool> progress, bool isNew)
    {
        if (isNew) mode = MissionListViewMode.Main;
        uint gemId = NetworkManager.instance.GetStageLimitedGemId((uint)stage.id), gems = ed.getPlayerGemLimitedTotalCount(gemId);
        var missions = (stage.sortType == 0 ? progress : progress.Reverse())
            .Select(mission => new Mission((uint)mission.Key, ed.GetMissionInfo((uint)mission.Key), mission.Value, stage,
                ed.GetLimitedMission((uint)mission.Key)))
            .Where(static mission => mission.missionInfo != null && IsNextLesson(mission.missionId)).ToList();
        uint firstLocked = missions.Where(IsLocked).Select(static mission => mission.missionId).DefaultIfEmpty().Min();
        hasBeginnerIcons = true;
        SetRecords(missions.FindAll(mission => !IsLocked(mission) || mission.missionId == firstLocked), isNew);
        if (ed.transitParamTo == (uint)TransitMode.Mission_Event_Mission) TellOpened((uint)stage.id, gemId, gems, missions);
        if (StageKind.Of(stage.category).isEvent) ShowAllOnce();

        bool IsLocked(Mission mission) => mission.missionInfo.openJewelLimitedTotalCount > gems;
    }

    /// <summary>Returns false for a tutorial mission whose predecessor isn't cleared yet.</summary>
    private static bool IsNextLesson(uint missionId)
    {
        int lesson = TutorialMissionIds.IndexOf((int)missionId);
        return lesson < 1 || ed.IsMissionClear((uint)TutorialMissionIds[lesson - 1]);
    }

    /// <summary>
    /// Names the missions that tokens have unlocked since the last visit. Missions that were already cleared, perhaps on another device, are left out.
    /// </summary>
    private static void TellOpened(uint stageId, uint gemId, uint gems, List<Mission> missions)
    {
        var opened = missions.FindAll(mission => mission.missionInfo.openJewelLimitedTotalCount > 0 && mission.missionInfo.openJewelLimitedTotalCount <= gems);
        int added = ed.userInfo.GetUnlockMissionCount(stageId, gemId, opened.Count);
        if (added < 1 || !CommonManager.isInstance) return;
        ed.userInfo.SetUnlockMissionCount(stageId, gemId, opened.Count);
        string titles = string.Join("\n", opened.OrderByDescending(static mission => mission.missionInfo.openJewelLimitedTotalCount).Take(added).Reverse()
            .Where(static mission => !ed.IsMissionClear(mission.missionId))
            .Select(static mission => ed.GetLanguageData(mission.missionInfo.langMissionTitleId)));
        if (titles != "") CommonManager.instance.OpenNotice("", ed.GetLanguageData("system_1205", titles), "", static close => close());
    }

    /// <summary>Scrolls through a long list once, before beginners are shown where to start.</summary>
    private void ShowAllOnce()
    {
        if (ed.isNowTutorialPlay || ed.getPlayerRank >= ed.beginnerSignCommonParameters.beginnerMaxPlayerRank
            || ed.userInfo.IsBeginnerSignScrollStageId() || max <= MostWithoutScrolling) return;
        ed.userInfo.AddBeginnerSignScrollStageId();
        hasBeginnerIcons = false;
        UpdateListState();
        SetAutoScroll(max - 1, () =>
        {
            hasBeginnerIcons = true;
            UpdateListState();
        });
    }

    /// <summary>Switches all rows to their overview, their goals or their rewards.</summary>
    public void ModeChange(MissionListViewMode mode)
    {
        this.mode = mode;
        UpdateListState();
    }

    /// <summary>Returns whether the stage's mission with the next lower id is cleared.</summary>
    [Offered]
    public bool IsClearBeforeOpenMission(uint missionId) =>
        ed.GetCacheStageData(missionId)?.missionList.FindLast(id => id < missionId) is > 0 and var before && ed.IsMissionClear(before);

    /// <summary>Says that there is no stage, then opens the home page.</summary>
    [Offered]
    public void BackHomeCommonDialog() => CommonManager.instance.OpenConfirmDialog(CommonManager.ConfirmDialogType.StageNoList, static close =>
    {
        SceneManager.instance.Go(TransitMode.Home_Home);
        close();
    });

    protected override void ShowRecord(InfiniteScrollMissionListItem row, Mission mission)
    {
        row.SetData(mission, mode);
        row.item.beginnerMark.SetActive(hasBeginnerIcons);
        if (StageKind.Of(mission.stage.category).isEvent)
            UIManager.instance.CreateMissionListBeginnerIcon(mission.stage.id, mission.missionInfo, row.item.beginnerMark.transform,
                beginnerIconPrefab);
    }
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
