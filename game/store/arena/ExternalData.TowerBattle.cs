using Net;

/// <summary>The tower as it is played: three teams, one after another.</summary>
public partial class ExternalData
{
    private const int TowerTeams = 3;

    /// <summary>The six members, null in empty places.</summary>
    public List<CharaData> GetTowerTeamCharaDatas(uint teamNo)
    {
        if (userInfo.towerTeams?.ElementAtOrDefault((int)teamNo - 1) is not { } team) return [];
        ulong[] members = [team.member1CharaNo, team.member2CharaNo, team.member3CharaNo, team.member4CharaNo, team.member5CharaNo,
            team.member6CharaNo];
        return members.Select(GetPlayerCharaData).ToList();
    }

    public List<CharaData> GetTowerTeamAllCharaDatas() =>
        Enumerable.Range(1, TowerTeams).SelectMany(team => GetTowerTeamCharaDatas((uint)team)).ToList();

    /// <summary>No team has fought yet.</summary>
    public void ResetUsedTowerTeams() => (userInfo.towerUsedTeams, userInfo.towerDefeat) = ([0, 0, 0], 0);

    /// <summary>How far the player has come; the maps of other towers stay.</summary>
    public void UpdateSRoadInfo(OrderedDictionary<string, SRoadData> towers)
    {
        foreach (var (key, tower) in towers ?? new()) (userInfo.playerData.u_sroad ??= new())[key] = tower;
    }
}
