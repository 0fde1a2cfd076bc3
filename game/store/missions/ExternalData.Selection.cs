using Net;
using static GameConfig;
using StageProgress = System.Collections.Generic.OrderedDictionary<int, bool>;

/// <summary>The mission that the player has selected or is playing. It is stored in the player's record, so that an interrupted battle can continue.</summary>
public partial class ExternalData
{
    public uint missionId
    {
        get => userInfo.missionId;
        set => userInfo.missionId = value;
    }

    /// <summary>A <see cref="StageCategory"/>.</summary>
    public int stageTypeIndex
    {
        get => userInfo.stageTypeIndex;
        set => userInfo.stageTypeIndex = value;
    }

    public int stageId
    {
        get => userInfo.stageId;
        set => userInfo.stageId = value;
    }

    public MissionPlayMode GetMissionPlayMode() => (MissionPlayMode)userInfo.missionMode;

    public void SetMissionPlayMode(MissionPlayMode _mode) => userInfo.missionMode = (ushort)_mode;

    public void ResetMissionPlayMode() => SetMissionPlayMode(MissionPlayMode.None);

    public List<int> enemySetIds => userInfo.enemySets?.ConvertAll(id => (int)id) ?? [];

    public List<DropUnitData> missionDrops => userInfo.dropUnitsData ?? [];

    public List<DropGemData> missionGemDrops => userInfo.dropGemsData ?? [];

    /// <summary>Arena battles use the player's first mission.</summary>
    public uint getPvPMissionId => playerMissions.Count == 0 ? 0 : playerMissions.GetAt(0).Key;

    public bool isInterrupted => userInfo.selectMissionData?.isInterrupted == true;

    // ---- the selected stage -------------------------------------------------------------------------------------

    /// <summary>Half of the usual amount during a campaign.</summary>
    public int getSelectMissionStamina
    {
        get
        {
            if (userInfo.selectMissionData is not { } chosen || GetMissionInfo((uint)chosen.mission_id) is not { } mission) return 0;
            return IsStaminaHalfCampaign((uint)chosen.stage_id) ? mission.stamina / 2 : mission.stamina;
        }
    }

    public bool isExistStageMissionList => userInfo.selectMissionData is { } chosen &&
        GetProgressMissions((StageCategory)stageTypeIndex)?.GetValueOrDefault(chosen.stage_id)?.Count > 0;

    /// <summary>Returns 0 after the last mission.</summary>
    public uint GetNextMissionId(StageProgress _missionList, uint nowMissionId)
    {
        int next = _missionList.IndexOf((int)nowMissionId) + 1;
        return next > 0 && next < _missionList.Count ? (uint)_missionList.GetAt(next).Key : 0;
    }

    /// <summary>Whether the mission is opened by event tokens.</summary>
    public bool IsJudgmentOpenMission(uint _missionId) => GetMissionInfo(_missionId) is { openJewelLimitedTotalCount: not 0 };

    public void ResetStageData() { }

    // ---- interrupted battles ------------------------------------------------------------------------------------

    /// <summary>Whether the battle can continue. There is only one attempt.</summary>
    public bool IsAvailableMilestone()
    {
        BattleMode? mode = GetMissionPlayMode() switch
        {
            MissionPlayMode.Solo => battleMode,
            MissionPlayMode.PvP => BattleMode.PvP,
            MissionPlayMode.Tower => BattleMode.Tower,
            MissionPlayMode.League or MissionPlayMode.FriendBattle => BattleMode.League,
            _ => null,
        };
        battleMode = mode ?? battleMode;
        return mode != null && BattleInterruptedData.CheckVersion() && !string.IsNullOrEmpty(userInfo.hash) && userInfo.rejoinCount == 0;
    }

    /// <summary>Called when the battle is over or was given up.</summary>
    public void DeleteMissionSaveData()
    {
        (userInfo.hash, userInfo.rejoinCount) = ("", 0);
        userInfo.dropUnitsData?.Clear();
        userInfo.dropGemsData?.Clear();
    }

    // ---- stories ------------------------------------------------------------------------------------------------

    /// <summary>Starts the story that the mission shows at this point. If there is none, calls the second callback.</summary>
    public void SetMissionStoryMode(uint _missionId, StoryMode _mode, Action _StoryStart, Action _StoryCancel)
    {
        var mission = GetMissionInfo(_missionId);
        int? story = _mode switch
        {
            StoryMode.Talk => mission?.talkEventId ?? 0,
            StoryMode.Epilogue => mission?.epilogueEventId ?? 0,
            StoryMode.Prologue => mission?.prologueEventId ?? 0,
            _ => null,
        };
        if (story < 1)
        {
            _StoryCancel?.Invoke();
            return;
        }
        if (story != null) missionStoryData = new(_missionId, (int)_mode, (uint)story);
        _StoryStart?.Invoke();
    }

    public List<StageData> GetAllHasDemoStageData(StageCategory _category) => StagesOf(_category).FindAll(stage => stage.missionList.Exists(id =>
        GetMissionInfo(id) is { } mission && (mission.prologueEventId > 0 || mission.talkEventId > 0 || mission.epilogueEventId > 0)));
}

[Offered]
public partial class ExternalData
{
    public List<uint> missionIds
    {
        get => userInfo.missionIds;
        set => userInfo.missionIds = value;
    }

    public bool isMissionSelected => GetMissionPlayMode() != MissionPlayMode.None;

    public uint GetMissionId(int battleType, int type, int stageIndex, int missionIndex) =>
        stageInfo.GetMissionId((StageInfo.Type)type, stageIndex, missionIndex);

    public MissionInfo GetMissionInfo(int battleType, int type, int stageIndex, int missionIndex) =>
        stageInfo.GetMissionInfo((StageInfo.Type)type, stageIndex, missionIndex);
}
