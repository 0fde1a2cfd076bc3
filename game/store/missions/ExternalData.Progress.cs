using System.Text;
using Net;
using static GameConfig;
using ClearedMissions = System.Collections.Generic.OrderedDictionary<int, System.Collections.Generic.OrderedDictionary<int, bool>>;
using StageProgress = System.Collections.Generic.OrderedDictionary<int, bool>;

/// <summary>
/// The player's progress, which is calculated from the cleared missions after each result. A stage is listed if the player can see it, and has missions if the
/// player can enter it.
/// </summary>
public partial class ExternalData
{
    public void ApplyAllStageData()
    {
        SetStoryMissionProgress();
        SetHardMissionProgress();
        SetEventMissionProgress(StageCategory.Event);
        SetEventMissionProgress(StageCategory.Trial);
        SetSRoadMissionProgress();
        SetSideStoryMissionProgress();
        SetSideStoryHardMissionProgress();
        newDungeonListUpdateTime = TimeUtility.GetNowTime();
    }

    /// <summary>The story is listed up to the first stage that isn't cleared, and in this stage up to the first such mission.</summary>
    public void SetStoryMissionProgress()
    {
        progressStoryStages.Clear();
        foreach (var stage in GetPlayableStages(StageCategory.Story))
        {
            bool isCleared = IsLastMissionClear(stage);
            progressStoryStages.TryAdd(stage.id, isCleared);
            if (!isCleared) break;
        }
        ListChain(StageCategory.Story, progressStoryStages, progressStoryMissions, isStory: true);
    }

    /// <summary>Each cleared stage of the story opens the next hard one. The tutorial has no hard stage.</summary>
    public void SetHardMissionProgress()
    {
        progressHardStages.Clear();
        var hard = StagesOf(StageCategory.StoryHard);
        int next = 0;
        foreach (var story in GetPlayableStages(StageCategory.Story).Where(static stage => stage.subCategory != (int)StageInfo.SubCategory.Tutorial))
        {
            if (!IsLastMissionClear(story) || next == hard.Count) break;
            var stage = hard[next];
            if (!stage.enabled || stage.missionList.Count == 0) break;
            bool isCleared = IsLastMissionClear(stage);
            if (progressHardStages.TryAdd(stage.id, isCleared) && !isCleared)
            {
                userInfo.SetHardMissionState(UserInfo.HardMissionState.OpenNow);
                break;
            }
            next++;
        }
        ListChain(StageCategory.StoryHard, progressHardStages, progressHardMissions);
    }

    /// <summary>Events and trials are independent of each other, so all of them are listed.</summary>
    public void SetEventMissionProgress(StageCategory category)
    {
        if (category == StageCategory.Trial) ListAll(category, progressTrialStages, progressTrialMissions);
        else ListAll(category, progressEventStages, progressEventMissions);
    }

    public void SetSRoadMissionProgress() => ListAll(StageCategory.SRoad, progressSRoadStages, progressSRoadMissions);

    public void SetSideStoryMissionProgress()
    {
        progressSideStoryStages.Clear();
        foreach (var stage in GetPlayableStages(StageCategory.SideStory)) progressSideStoryStages.TryAdd(stage.id, IsLastMissionClear(stage));
        ListChain(StageCategory.SideStory, progressSideStoryStages, progressSideStoryMissions);
    }

    /// <summary>Each stage belongs to a side story, which has to be cleared first.</summary>
    public void SetSideStoryHardMissionProgress()
    {
        progressSideStoryHardStages.Clear();
        foreach (var stage in StagesOf(StageCategory.SideStoryHard))
            if (stage.missionList.Count > 0 && progressSideStoryStages.GetValueOrDefault((int)stage.openStageId))
                progressSideStoryHardStages.TryAdd(stage.id, IsLastMissionClear(stage));
        ListChain(StageCategory.SideStoryHard, progressSideStoryHardStages, progressSideStoryHardMissions);
    }

    // ---- the record of a mission --------------------------------------------------------------------------------

    public bool IsMissionClear(uint missionId) => playerMissions.TryGetValue(missionId, out var mission) && mission.clear_flag != 0;

    /// <summary>
    /// Stores the result of a mission, including the goals that were reached before. The caller has to update the progress by <see
    /// cref="ApplyAllStageData"/>.
    /// </summary>
    public void UpdateMissionProgress(uint missionId, byte clearFlag, List<uint> subMissionIds)
    {
        foreach (var sub in userInfo.selectMissionData?.subMisisons ?? [])
            if (sub.clear && !subMissionIds.Contains(sub.id)) subMissionIds.Add(sub.id);
        KeepMission(missionId, clearFlag, subMissionIds);
        if (userInfo.playerData?.u_mission_sub is { } cleared)
            cleared[$"{missionId}"] = ResourceManager.Index(subMissionIds, id => $"{id}", id => new MissionSubData(missionId, id));
    }

    /// <summary>Only changes whether the mission is cleared.</summary>
    public void UpdatePlayerMissionData(uint missionId, byte clearFlag) =>
        KeepMission(missionId, clearFlag, playerMissions.GetValueOrDefault(missionId)?.mission_sub.Select(sub => sub.mission_sub_id).ToList() ?? []);

    public OrderedDictionary<string, Net.MissionData> getPlayerMissionClearData => userInfo.playerData?.u_mission;

    private void KeepMission(uint missionId, byte clearFlag, List<uint> subMissionIds)
    {
        playerMissions[missionId] = new(missionId, clearFlag, subMissionIds);
        if (getPlayerMissionClearData is { } missions) missions[$"{missionId}"] = new() { mission_id = missionId, clear_flag = clearFlag };
    }

    // ---- lists --------------------------------------------------------------------------------------------------

    /// <summary>Returns the stages of a category, in the order of the table.</summary>
    public List<StageData> GetStageDatas(StageCategory category) => [.. StagesOf(category)];

    private List<StageData> StagesOf(StageCategory category) => stageInfo.stages.ElementAtOrDefault((int)category)?.stageList ?? NoStages;

    private static readonly List<StageData> NoStages = [];

    private IEnumerable<StageData> GetPlayableStages(StageCategory category) =>
        StagesOf(category).Where(stage => stage.enabled && stage.missionList.Count > 0);

    private bool IsLastMissionClear(StageData stage) => IsClearMission(playerMissions, stage.missionList[^1]);

    /// <summary>Lists the missions of each stage up to the first that isn't cleared. In the story, the whole list ends there.</summary>
    private void ListChain(StageCategory category, StageProgress stages, ClearedMissions missions, bool isStory = false)
    {
        missions.Clear();
        foreach (int id in stages.Keys)
        {
            var listed = missions[id] = new();
            foreach (uint mission in GetStageData(category, id).missionList)
            {
                bool isCleared = IsClearMission(playerMissions, mission);
                if (!listed.TryAdd((int)mission, isCleared) || isCleared) continue;
                userInfo.AddNewMission(mission);
                if (isStory) return;
                break;
            }
        }
    }

    /// <summary>Lists all missions of all stages, except cleared ones that can only be cleared once.</summary>
    private void ListAll(StageCategory category, StageProgress stages, ClearedMissions missions)
    {
        stages.Clear();
        missions.Clear();
        foreach (var stage in StagesOf(category))
        {
            if (!stage.enabled || !stages.TryAdd(stage.id, stage.missionList.TrueForAll(mission => IsClearMission(playerMissions, mission)))) continue;
            var listed = missions[stage.id] = new();
            foreach (uint mission in stage.missionList)
            {
                if (IsNewMission(mission)) userInfo.AddNewMission(mission);
                bool isCleared = IsClearMission(playerMissions, mission);
                if (!isCleared || GetMissionInfo(mission)?.onlyOnce != true) listed.TryAdd((int)mission, isCleared);
            }
        }
    }
}

[Offered]
public partial class ExternalData
{
    /// <summary>For developers: writes the client's and the server's records of the player's missions to a file in the game's folder.</summary>
    public void DumpMissionClear()
    {
        var text = new StringBuilder("現在のｷｬｯｼｭしているクリア情報\n");
        foreach (var (key, mission) in playerMissions)
            text.Append($"ステージ{key}\tミッション{mission.mission_id}\tクリア{mission.clear_flag}\tサブミッション個数{mission.mission_sub.Count}\n");
        text.Append("\n\n\nサーバーからのクリア情報\n");
        foreach (var (key, mission) in getPlayerMissionClearData ?? new()) text.Append($"キー{key}\tミッション{mission.mission_id}\tクリア{mission.clear_flag}\n");
        File.WriteAllText(Path.Combine(Folders.data, "DumpMission.txt"), text.ToString());
    }

    public void ApplyAllData() => ApplyAllStageData();
    public void ResetStageListUpdateTimer() => newDungeonListUpdateTime = 0;
}
