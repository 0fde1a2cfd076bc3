using Net;

/// <summary>The stage of the open league, and its items.</summary>
public partial class ExternalData
{
    public StageData openLeagueStageData => GetOpenSeasonData is { } season ? GetStageData((int)season.stageId) : null;

    public uint openLeagueStageId => (uint)(openLeagueStageData?.id ?? 0);

    /// <summary>Stores what is open, so that pages can continue with it if it changes meanwhile.</summary>
    public void SelectOpenLeague() =>
        (selectedLeagueStageId, selectedSeasonId, selectedCycleId) = (openLeagueStageId, getCurrentLeagueSeasonId, getOpenLeagueCycleId);

    public StageData GetLeagueStageData(uint stageId) => GetTowerStageData(stageId);

    public StageData selectedLeagueStageData => GetLeagueStageData(openLeagueStageId);

    public uint selectedLeagueMissionId => selectedLeagueStageData?.missionList.FirstOrDefault() ?? 0;

    public MissionInfo selectedLeagueMissionInfo => GetMissionInfo(selectedLeagueMissionId);

    /// <summary>Prepares a league battle. Returns false if no league is open.</summary>
    public bool SetLeagueMissionData()
    {
        SelectOpenLeague();
        if (!isExistSelectedLeague) return false;
        if (selectedLeagueStageData is { } stage && selectedLeagueMissionInfo is { } mission) ChooseMission(stage, stage.missionList[0], mission);
        return true;
    }

    // ---- items --------------------------------------------------------------------------------------------------

    public RTPvPChampItemInfo GetLeagueItemDatas(uint seasonId) => leagueItemDatas.GetValueOrDefault(seasonId);

    /// <summary>Whether there are other kinds of items than those that the player has last seen.</summary>
    public bool IsLeagueItemUpdate(uint seasonId)
    {
        if (GetLeagueItemDatas(seasonId) is not { } now) return false;
        var seen = userInfo.leagueItemInfo ?? new();
        return !Potions(now).SetEquals(Potions(seen)) || !now.GetExTypes().SequenceEqual(seen.GetExTypes());

        static HashSet<BattleItemManager.PotionType> Potions(LeagueItemInfo items) => items.itemDatas.Select(item => item.potionType).ToHashSet();
    }
}

[Offered]
public partial class ExternalData
{
    public StageOpenData GetLeagueStageOpenData(uint stageId) => GetTowerStageOpenData(stageId);
    public uint selectedLeagueStamina => (uint)(selectedLeagueMissionInfo?.stamina ?? 0);
}
