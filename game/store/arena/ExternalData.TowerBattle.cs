using Net;

/// <summary>Battles in the tower, in which three teams fight one after another.</summary>
public partial class ExternalData
{
    private const int TowerTeams = 3;

    /// <summary>Returns the six members, with null for empty places.</summary>
    public List<CharaData> GetTowerTeamCharaDatas(uint teamNo)
    {
        if (userInfo.towerTeams?.ElementAtOrDefault((int)teamNo - 1) is not { } team) return [];
        ulong[] members = [team.member1CharaNo, team.member2CharaNo, team.member3CharaNo, team.member4CharaNo, team.member5CharaNo,
            team.member6CharaNo];
        return members.Select(GetPlayerCharaData).ToList();
    }

    public List<CharaData> GetTowerTeamAllCharaDatas() =>
        Enumerable.Range(1, TowerTeams).SelectMany(team => GetTowerTeamCharaDatas((uint)team)).ToList();

    /// <summary>Called before any team has fought.</summary>
    public void ResetUsedTowerTeams() =>
        (userInfo.towerUsedTeams, userInfo.towerDefeat, userInfo.towerSentTeams, isDefeatTowerTeam) = ([0, 0, 0], 0, [], false);

    /// <summary>Restores the teams that a saved battle began with.</summary>
    public void TakeUpTowerBattle(BattleInterruptedData battle)
    {
        ulong[] members = [.. battle.startUnits.Select(static chara => chara?.chara_no ?? 0)];
        userInfo.towerTeams = [.. members.Chunk(TeamPlaces).Select(static (team, place) =>
        {
            var record = new TowerTeamData { teamNo = (uint)place + 1 };
            for (int member = 0; member < team.Length; member++) TowerPlace(record, member) = team[member];
            return record;
        })];
        (userInfo.towerUsedTeams, userInfo.towerDefeat, userInfo.towerSentTeams) = ([.. battle.towerUsedTeams], battle.towerDefeat, [.. battle.towerSentTeams]);
    }

    /// <summary>Stores the player's progress. The progress in other towers stays unchanged.</summary>
    public void UpdateSRoadInfo(OrderedDictionary<string, SRoadData> towers)
    {
        foreach (var (key, tower) in towers ?? new()) (userInfo.playerData.u_sroad ??= new())[key] = tower;
    }
}
