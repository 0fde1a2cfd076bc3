using Net;
using static GameConfig;

/// <summary>The missions that the player has cleared, with their goals and special drops.</summary>
public partial class ExternalData
{
    /// <summary>Missions that are already known stay unchanged, since battles have updated them.</summary>
    public void SetMissionClearData(OrderedDictionary<string, Net.MissionData> _u_mission_data,
        OrderedDictionary<string, OrderedDictionary<string, MissionSubData>> _u_mission_sub)
    {
        foreach (var (key, mission) in _u_mission_data ?? new())
        {
            if (playerMissions.ContainsKey(mission.mission_id)) continue;
            var cleared = _u_mission_sub?.GetValueOrDefault(key)?.Values.Where(sub => $"{sub.mission_id}" == key).ToList() ?? [];
            playerMissions.Add(mission.mission_id, new(mission, cleared));
        }
    }

    public List<uint> GetSubMissionClearData(uint _mission_id) =>
        playerMissions.GetValueOrDefault(_mission_id)?.mission_sub?.Select(sub => sub.mission_sub_id).Distinct().ToList() ?? [];

    /// <summary>Returns the three goals of a mission. Missing ones are named "NO DATA".</summary>
    public List<SubMissionData> GetSubMissionProgress(uint missionId)
    {
        var goals = GetMissionInfo(missionId)?.subMission ?? [];
        var cleared = GetSubMissionClearData(missionId);
        return Enumerable.Range(0, 3).Select(goals.ElementAtOrDefault).Select(goal => goal == null ? new SubMissionData { name = "NO DATA" }
            : new() { id = (uint)goal.id, name = GetLanguageData(goal.langSubMissionNameId), clear = cleared.Contains((uint)goal.id) }).ToList();
    }

    public static bool IsNewMission(OrderedDictionary<uint, MissionClearData> missions, uint missionId) => !missions.ContainsKey(missionId);

    public bool IsNewMission(uint missionId) => IsNewMission(playerMissions, missionId);

    public static bool IsClearMission(OrderedDictionary<uint, MissionClearData> missions, uint missionId) =>
        missions.TryGetValue(missionId, out var mission) && IsClearMission(mission);

    public static bool IsClearMission(MissionClearData mission) => mission.clear_flag == 1;

    // ---- special drops ------------------------------------------------------------------------------------------

    /// <summary>Stores the special drops that a battle has added, and the rewards for them.</summary>
    public void UpdateMissionDropComplete(OrderedDictionary<string, MissionDropCompleteData> _u_mission_drop_complete,
        OrderedDictionary<string, EventInfoData> _drop_luck_event_info, OrderedDictionary<string, EventInfoData> _drop_complete_event_info)
    {
        currentDroppedCompleteDatas.Clear();
        currentDropLuckRewards.Clear();
        currentDropCompleteRewards.Clear();
        if (userInfo.playerData == null) return;
        var all = userInfo.playerData.u_mission_drop_complete ??= new();
        var now = _u_mission_drop_complete?.Values.FirstOrDefault() ?? all.GetValueOrDefault($"{userInfo.missionId}");
        if (now != null)
        {
            var before = all.GetValueOrDefault($"{now.mission_id}") ?? new() { mission_id = now.mission_id };
            all[$"{now.mission_id}"] = now;
            currentDroppedCompleteDatas[now.mission_id] = new(before, MissionDropCompleteData.GetOnChanged(before, now));
        }
        if (_drop_luck_event_info != null) SetDropLuckEventData([.. _drop_luck_event_info.Values], dropResultDataList);
        if (_drop_complete_event_info != null) SetDropCompleteEventData([.. _drop_complete_event_info.Values]);
    }

    /// <summary>Each unit is shown as new only once, either as a normal or as a lucky drop.</summary>
    public void SetDropLuckEventData(List<EventInfoData> infoDatas, List<DropResultData> dropResultDatas)
    {
        var seen = dropResultDatas.Where(drop => drop.isNew).Select(drop => drop.charaData.chara_id).ToHashSet();
        currentDropLuckRewards = infoDatas.ConvertAll(line =>
        {
            var reward = new DropCompleteEventData { boxData = new(line) };
            if (line.type != (int)PresentItemType.Charactor) return reward;
            reward.unit = GetUnit(line.chara_id, BattleMode.Normal);
            reward.isNew = !IsGetAlbumChara(line.chara_id);
            reward.isFirst = reward.isNew && seen.Add(line.chara_id);
            return reward;
        });
    }

    public void SetDropCompleteEventData(List<EventInfoData> infoDatas) =>
        currentDropCompleteRewards = infoDatas.ConvertAll(line => new DropCompleteEventData { boxData = new(line) });

    /// <summary>Returns what the player has collected in a mission. Null before the first drop.</summary>
    public DropCompleteData GetMissionDropCompleteData(uint missionId) =>
        userInfo.playerData?.u_mission_drop_complete?.GetValueOrDefault($"{missionId}") is { } drops ? new(drops) : null;

    /// <summary>Returns what the last battle has added.</summary>
    public DroppedCompleteData GetDroppedCompleteData(uint missionId) =>
        currentDroppedCompleteDatas.GetValueOrDefault(missionId) ?? new(missionId);

    public bool IsDropCompleted(uint missionId) => GetDroppedCompleteData(missionId).dropped.drop_complete_flag;

    public bool ExistCurrentDropLuckRewards() =>
        currentDropLuckRewards.Count > 0 && currentDropLuckRewards.TrueForAll(reward => IsValidBoxDataType(reward.boxData));

    public bool ExistCurrentDropCompleteRewards() =>
        currentDropCompleteRewards.Count > 0 && currentDropCompleteRewards.TrueForAll(reward => IsValidBoxDataType(reward.boxData));

    public static bool IsValidBoxDataType(BoxData boxData) => IsValidPresentItemType(boxData.type);

    [Offered]
    public static bool IsValidEventInfoType(EventInfoData data) => IsValidPresentItemType(data.type);

    public static bool IsValidPresentItemType(uint type) => ItemKind.Of((PresentItemType)type).type != PresentItemType.None;
}
