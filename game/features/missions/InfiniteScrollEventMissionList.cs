using Mission = InfiniteScrollMissionListItem.Mission;

/// <summary>The missions of an event or of the trials. Some are unlocked with event tokens; only the next of them is shown as locked.</summary>
public sealed class InfiniteScrollEventMissionList : InfiniteScrollMissionList
{
    private const int MostWithoutScrolling = 3;

    public SceneObject beginnerIconPrefab;

    private bool hasBeginnerIcons;

    protected override void SetMissions(List<Mission> missions, uint stageId, bool isNew)
    {
        uint gemId = NetworkManager.instance.GetStageLimitedGemId(stageId), gems = ed.getPlayerGemLimitedTotalCount(gemId);
        var next = missions.Where(IsLocked).MinBy(static mission => mission.missionInfo.openJewelLimitedTotalCount);
        hasBeginnerIcons = true;
        SetRecords(missions.FindAll(mission => !IsLocked(mission) || mission == next), isNew);
        if (ed.transitParamTo == (uint)TransitMode.Mission_Event_Mission) TellOpened(stageId, gemId, gems, missions);
        ShowAllOnce();

        bool IsLocked(Mission mission) => mission.missionInfo.openJewelLimitedTotalCount > gems;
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

    protected override void ShowRecord(InfiniteScrollMissionListItem row, Mission mission)
    {
        base.ShowRecord(row, mission);
        row.item.beginnerMark.SetActive(hasBeginnerIcons);
        UIManager.instance.CreateMissionListBeginnerIcon(mission.stage.id, mission.missionInfo, row.item.beginnerMark.transform, beginnerIconPrefab);
    }

    /// <summary>Returns whether the stage's mission with the next lower id is cleared.</summary>
    [Offered]
    public bool IsClearBeforeOpenMission(uint missionId) =>
        ed.GetCacheStageData(missionId)?.missionList.FindLast(id => id < missionId) is > 0 and var before && ed.IsMissionClear(before);
}
