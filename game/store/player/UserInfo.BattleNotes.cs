using System.Text.Json.Serialization;

/// <summary>Data that has to be kept after a battle, or if the program ends during one.</summary>
public partial class UserInfo
{
    // ---- the battle in progress ---------------------------------------------------------------------------------

    public void ResetMissionHash() => (hash, rejoinCount, specialAttackStartTime) = ("", 0, default);

    public void ClearMissionHash(bool isSaved)
    {
        if (string.IsNullOrEmpty(hash)) return;
        ResetMissionHash();
        if (isSaved) Save();
    }

    /// <summary>Ends the battle in progress when the player returns to home.</summary>
    public void TransitHomeReset() => ClearMissionHash(true);

    // ---- luck ---------------------------------------------------------------------------------------------------

    /// <summary>Stores the luck of the leaders when the team starts a battle.</summary>
    public void SaveCurrentTeamLuck(TransitMode page) => playerLucks = ExternalData.instance.GetCurrentTeamLucks(page);

    public void ResetCurrentTeamLuck() => playerLucks = new() { [$"{playerId}"] = 0 };

    /// <summary>Removes the luck of players who have left the room.</summary>
    public void DecideCurrentTeamLuckDropRate(IEnumerable<ulong> playersWhoLeft)
    {
        foreach (ulong player in playersWhoLeft) playerLucks.Remove($"{player}");
    }

    [JsonIgnore] public int getCurrentTeamLuckDropRate => playerLucks.Values.Sum(ExternalData.GetLuckDropRate);

    // ---- tower points -------------------------------------------------------------------------------------------

    public bool IsGetTowerTavolenPoint(uint missionId, uint mapId) => MapsOf(missionId).Contains($"{mapId}");

    public void GetTowerTavolenPoint(uint missionId, uint mapId)
    {
        var maps = MapsOf(missionId);
        if (!maps.Contains($"{mapId}")) isGetTowerTavolenPoint[$"{missionId}"] = string.Join(',', [.. maps, $"{mapId}"]);
    }

    private string[] MapsOf(uint missionId) => isGetTowerTavolenPoint.GetValueOrDefault($"{missionId}", "").Split(',', StringSplitOptions.RemoveEmptyEntries);

    // ---- missions that have opened since the player last saw their list -----------------------------------------

    public UnlockMissionCountData GetUnlockMissionCountData(uint stageId)
    {
        if (unlockMissionCountDatas.Find(stage => stage.IsStageData(stageId)) is { } known) return known;
        unlockMissionCountDatas.Add(new(stageId));
        return unlockMissionCountDatas[^1];
    }

    public int GetUnlockMissionCount(uint stageId, uint gemId) => GetUnlockMissionCountData(stageId).GetUnlockMissionCount(gemId);

    public int GetUnlockMissionCount(uint stageId, uint gemId, int now) => now - GetUnlockMissionCount(stageId, gemId);

    public void SetUnlockMissionCount(uint stageId, uint gemId, int now)
    {
        GetUnlockMissionCountData(stageId).SetUnlockMissionCount(gemId, now);
        Save();
    }

    // The same for whole stages.

    public int GetUnlockMissionCount(uint stageId) => unlockMissionCountList.GetValueOrDefault($"{stageId}");

    public int GetUnlockMissionCount(uint stageId, int now) => now - GetUnlockMissionCount(stageId);
}

[Offered]
public partial class UserInfo
{
    public void IncrementRejoinCount() => rejoinCount++;

    public void SetUnlockMissionCount(uint stageId, int now)
    {
        unlockMissionCountList[$"{stageId}"] = now;
        Save();
    }

    public void ResetUnlockMissionCount(uint stageId)
    {
        if (unlockMissionCountList.ContainsKey($"{stageId}")) unlockMissionCountList[$"{stageId}"] = 0;
    }
}
