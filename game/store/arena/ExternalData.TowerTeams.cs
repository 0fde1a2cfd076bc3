using Net;

/// <summary>The three teams of the tower. They are stored on the device, and each unit can be in only one of them.</summary>
public partial class ExternalData
{
    private const uint MaxTowerDefeats = 2;

    private TowerTeamData TowerTeam(uint number) => userInfo.towerTeams?.ElementAtOrDefault((int)number - 1);

    private static IEnumerable<uint> TowerTeamNumbers => Enumerable.Range(1, TowerTeams).Select(number => (uint)number);

    /// <summary>A unit's place in one of the teams.</summary>
    public class TowerSelectCharaData(ulong chara_no, int location_id, uint team_no) : SelectUICharaData(chara_no, location_id)
    {
        public uint team_no = team_no;

        public TowerSelectCharaData(SelectUICharaData entry, uint team_no) : this(entry.chara_no, entry.location_id, team_no) { }
    }

    // ---- members ------------------------------------------------------------------------------------------------

    public string GetTowerTeamName(uint number) => NameOfTeam(number, TowerTeams);

    public string GetTowerTeamName(int number) => NameOfTeam(number, TowerTeams);

    public List<ulong> GetTowerTeamCharaNos(uint number) => GetTowerTeamCharaDatas(number).ConvertAll(chara => chara?.chara_no ?? 0);

    /// <summary>Returns the numbers of all members, for the server.</summary>
    public string GetTowerTeamAllCharaNos() => string.Join(',', TowerTeamNumbers.SelectMany(GetTowerTeamCharaNos));

    public bool ExistCharacterInTowerTeam(uint number) => GetTowerTeamCharaDatas(number).Exists(chara => chara != null);

    public bool ExistCharacterInOneOfTowerTeams() => TowerTeamNumbers.Any(ExistCharacterInTowerTeam);

    public bool ExistCharacterInAllTowerTeams() => TowerTeamNumbers.All(ExistCharacterInTowerTeam);

    /// <summary>Returns the number of the team that contains a unit, or 0.</summary>
    public int GetTowerTeamContainsCharacter(ulong chara_no) => (int)TowerTeamNumbers.FirstOrDefault(number => GetTowerTeamCharaNos(number).Contains(chara_no));

    public int GetTowerTeamHP(uint number) => GetTowerTeamCharaDatas(number).Sum(HpOf);

    [Offered]
    public Unit[] getCurrentTowerTeamVanguards
    {
        get
        {
            var team = GetTowerTeamCharaDatas(currentTowerTeamNo);
            return Vanguards.Select(team.ElementAtOrDefault).Select(chara => IsThere(chara) ? GetUnit(chara.chara_id, paramMode) : null).ToArray();
        }
    }

    public List<CharaData> getCurrentTowerTeamVanguardList
    {
        get
        {
            var team = GetTowerTeamCharaDatas(currentTowerTeamNo);
            return Vanguards.Select(team.ElementAtOrDefault).Where(IsThere).Select(chara => chara.Clone()).ToList();
        }
    }

    // ---- changes (locations are places, counted from 1) ---------------------------------------------------------

    /// <summary>Removes units that the player no longer has. Returns whether there were any.</summary>
    public bool TrimTowerTeam(uint number, bool isAutoSave)
    {
        bool isChanged = false;
        for (int place = 0; TowerTeam(number) is { } team && place < TeamPlaces; place++)
        {
            ulong no = TowerPlace(team, place);
            if (no == 0 || IsExsistCharaData(no)) continue;
            TowerPlace(team, place) = 0;
            isChanged = true;
        }
        if (isAutoSave) userInfo.Save();
        return isChanged;
    }

    public bool TrimAllTowerTeams(bool isAutoSave)
    {
        bool isChanged = TowerTeamNumbers.Count(number => TrimTowerTeam(number, false)) > 0;
        if (isAutoSave) userInfo.Save();
        return isChanged;
    }

    [Offered]
    public void SetTowerTeamCharaDatas(List<ulong> members, uint number, bool isAutoSave)
    {
        foreach (var (place, chara_no) in members.Index()) Put(TowerTeam(number), place, chara_no, TowerPlace);
        if (isAutoSave) userInfo.Save();
    }

    public void SetTowerTeamCharaData(ulong chara_no, int location, uint number) => Put(TowerTeam(number), location - 1, chara_no, TowerPlace);

    public void RemoveTowerTeamCharaData(ulong chara_no)
    {
        foreach (uint number in TowerTeamNumbers)
            if (TakeOut(TowerTeam(number), chara_no, TowerPlace)) return;
    }

    public void RemoveAllTowerTeamCharaNos(uint number) => TakeOutAll(TowerTeam(number), TowerPlace);

    public void RemoveTowerTeamSelectCharaData()
    {
        if (selectCharaList.Count > 0) RemoveTowerTeamCharaData(selectCharaList[0].chara_no);
    }

    public void SelectTowerTeamAllCharacterDatas() => CollectTeam(GetTowerTeamCharaDatas(currentTowerTeamNo));

    /// <summary>Returns a unit with its current place. A unit that isn't in any team is returned unchanged.</summary>
    public TowerSelectCharaData GetTowerSelectCharaData(TowerSelectCharaData entry)
    {
        if (entry.chara_no == 0) return entry;
        foreach (uint number in TowerTeamNumbers)
        {
            int place = GetTowerTeamCharaNos(number).IndexOf(entry.chara_no);
            if (place >= 0) return new(entry.chara_no, place + 1, number);
        }
        return entry;
    }

    /// <summary>Exchanges the two selected units, even between teams.</summary>
    public void ChangeTowerTeamLocation()
    {
        if (selectCharaList is not [var one, var selected]) return;
        var other = GetTowerSelectCharaData(new(selected, currentTowerTeamNo));
        RemoveTowerTeamCharaData(other.chara_no);
        RemoveTowerTeamCharaData(one.chara_no);
        SetTowerTeamCharaData(other.chara_no, one.location_id, currentTowerTeamNo);
        SetTowerTeamCharaData(one.chara_no, other.location_id, other.team_no);
    }

    // ---- the current battle -------------------------------------------------------------------------------------

    public void DefeatUsedTowerTeam() => isDefeatTowerTeam = true;

    /// <summary>Stores that a team enters the battle. After a defeat, it is the next team, otherwise it replaces the last one.</summary>
    public void UpdateUsedTowerTeam(uint number)
    {
        if (userInfo.towerUsedTeams is not { Count: TowerTeams }) userInfo.towerUsedTeams = [0, 0, 0];
        if (isDefeatTowerTeam) userInfo.towerDefeat = Math.Min(userInfo.towerDefeat + 1, MaxTowerDefeats);
        userInfo.towerUsedTeams[(int)userInfo.towerDefeat] = number;
        isDefeatTowerTeam = false;
    }

    /// <summary>Stores that the player has chosen a team. The server rewards all teams that were sent, including those that were replaced.</summary>
    public void SendTowerTeam(uint number)
    {
        userInfo.towerSentTeams = [.. (userInfo.towerSentTeams ?? []).Where(sent => sent != number), number];
        userInfo.Save();
    }

    /// <summary>Returns the teams that have fought, for the server.</summary>
    public string GetUsedTowerTeam() => string.Join(',', (userInfo.towerUsedTeams ?? []).TakeWhile(number => number != 0));

    public string GetTowerAnalysis() => "";
}
