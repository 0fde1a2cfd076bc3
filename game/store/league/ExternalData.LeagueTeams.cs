using Net;

/// <summary>The league teams: selection, members and changes.</summary>
public partial class ExternalData
{
    private OrderedDictionary<string, CharaTeamLeagueData> leagueTeams => userInfo.playerData?.u_chara_team_rtpvp2;

    private CharaTeamLeagueData currentLeagueTeam => leagueTeams?.GetValueOrDefault(currentLeagueTeamName);

    // ---- selection ----------------------------------------------------------------------------------------------

    public int leagueTeamCount => leagueTeams?.Count ?? 0;

    public string GetLeagueTeamName(int number) => NameOfTeam(number, leagueTeamCount);

    public string currentLeagueTeamName => GetLeagueTeamName(currentLeagueTeamNo);

    public void SetCurrentLeagueTeamNo(int number)
    {
        if (leagueTeams?.GetValueOrDefault(GetLeagueTeamName(number)) is not { } next || next == currentLeagueTeam) return;
        if (currentLeagueTeam is { } last) last.main_team_flag = 0;
        next.main_team_flag = 1;
        MembersHaveChanged();
    }

    // ---- members ------------------------------------------------------------------------------------------------

    /// <summary>Returns six units by their places, with null for empty places. If there is no team, the list is empty.</summary>
    public List<CharaData> GetLeagueTeamCharaDatas(int number) =>
        leagueTeams?.GetValueOrDefault(GetLeagueTeamName(number)) is { } team ? team.members.Select(GetPlayerCharaData).ToList() : [];

    public List<CharaData> currentLeagueTeamCharaDatas => GetLeagueTeamCharaDatas(currentLeagueTeamNo);

    /// <summary>Whether the team has a leader and an empty place, and the player has other units for it.</summary>
    public bool hasRoomInLeagueTeam => currentLeagueTeamCharaDatas.Count(IsThere) is > 0 and < LeagueTeamSize and var members
        && userCharas.Values.Count(chara => GetMaster(chara.chara_id).CanBattle) > members;

    public List<ulong> GetLeagueTeamCharaNos(int number) => GetLeagueTeamCharaDatas(number).ConvertAll(chara => chara?.chara_no ?? 0);

    /// <summary>Empty places have an empty unit.</summary>
    [Offered]
    public Unit[] getCurrentRtPvPTeamVanguards
    {
        get
        {
            var team = currentLeagueTeamCharaDatas;
            return Vanguards.Select(team.ElementAtOrDefault).Select(chara => IsThere(chara) ? GetUnit(chara.chara_id, paramMode) : new()).ToArray();
        }
    }

    public List<CharaData> getCurrentRtPvPTeamVanguardList
    {
        get
        {
            var team = currentLeagueTeamCharaDatas;
            return Vanguards.Select(team.ElementAtOrDefault).Where(IsThere).Select(chara => chara.Clone()).ToList();
        }
    }

    public int GetLeagueTeamHP(int number) => GetLeagueTeamCharaDatas(number).Sum(HpOf);

    /// <summary>Whether the opponent has sent a team.</summary>
    public bool isExistOtherLeagueTeam => otherLeagueTeam?.teamCharacters is [not null, ..];

    // ---- changes (locations are places, counted from 1) ---------------------------------------------------------

    public void SelectLeagueTeamAllCharacterDatas() => CollectTeam(currentLeagueTeamCharaDatas);

    public void DeleteLeagueTeamCharaData(ulong chara_no) => TakeOut(currentLeagueTeam, chara_no, LeaguePlace);

    public void SetLeagueTeamLocation(ulong chara_no, int location) => Put(currentLeagueTeam, location - 1, chara_no, LeaguePlace);

    public void RemoveAllCurrentLeagueTeamCharaNos() => TakeOutAll(currentLeagueTeam, LeaguePlace);

    public void DeleteLeagueTeamLocation()
    {
        if (selectCharaList.Count > 0) DeleteLeagueTeamCharaData(selectCharaList[0].chara_no);
    }

    /// <summary>Returns a unit with its place in the current team. A unit from outside the team is returned unchanged.</summary>
    public SelectUICharaData GetLeagueSelectCharaData(SelectUICharaData entry)
    {
        int place = entry.chara_no == 0 ? -1 : GetLeagueTeamCharaNos(currentLeagueTeamNo).IndexOf(entry.chara_no);
        return place < 0 ? entry : new(entry.chara_no, place + 1);
    }

    /// <summary>Exchanges the two selected units. A unit from outside the team replaces the other one.</summary>
    public void ChangeLeagueTeamLocation()
    {
        if (selectCharaList is not [var one, var selected]) return;
        var other = GetLeagueSelectCharaData(selected);
        DeleteLeagueTeamCharaData(one.chara_no);
        DeleteLeagueTeamCharaData(other.chara_no);
        SetLeagueTeamLocation(other.chara_no, one.location_id);
        SetLeagueTeamLocation(one.chara_no, other.location_id);
    }
}
