using System.Text.Json.Serialization;

/// <summary>What must outlast a battle, or a program that ends within one.</summary>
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

    /// <summary>Whoever is at home has no battle any more.</summary>
    public void TransitHomeReset() => ClearMissionHash(true);

    // ---- luck ---------------------------------------------------------------------------------------------------

    /// <summary>Keeps the leaders' luck of the team that sets out.</summary>
    public void SaveCurrentTeamLuck(TransitMode page) => playerLucks = ExternalData.instance.GetCurrentTeamLucks(page);

    public void ResetCurrentTeamLuck() => playerLucks = new() { [$"{playerId}"] = 0 };

    /// <summary>Whoever has left the room brings no luck any more.</summary>
    public void DecideCurrentTeamLuckDropRate(IEnumerable<ulong> playersWhoLeft)
    {
        foreach (ulong player in playersWhoLeft) playerLucks.Remove($"{player}");
    }

    [JsonIgnore] public int getCurrentTeamLuckDropRate => playerLucks.Values.Sum(ExternalData.GetLuckDropRate);

    // ---- points of the tower ------------------------------------------------------------------------------------

    public bool IsGetTowerTavolenPoint(uint missionId, uint mapId) => MapsOf(missionId).Contains($"{mapId}");

    public void GetTowerTavolenPoint(uint missionId, uint mapId)
    {
        var maps = MapsOf(missionId);
        if (!maps.Contains($"{mapId}")) isGetTowerTavolenPoint[$"{missionId}"] = string.Join(',', [.. maps, $"{mapId}"]);
    }

    private string[] MapsOf(uint missionId) => isGetTowerTavolenPoint.GetValueOrDefault($"{missionId}", "").Split(',', StringSplitOptions.RemoveEmptyEntries);

    // ---- missions that have opened since their list was seen ----------------------------------------------------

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
