using Net;

/// <summary>The arena teams: selection, members, cost, HP and changes.</summary>
public partial class ExternalData
{
    private OrderedDictionary<string, CharaTeamPvPData> arenaTeams => userInfo.playerData?.u_chara_team_pvp;

    private CharaTeamPvPData currentArenaTeam => arenaTeams.Current();

    private CharaTeamPvPData ArenaTeam(uint number) => arenaTeams?.GetValueOrDefault(GetPvPTeamName(number));

    // ---- selection ----------------------------------------------------------------------------------------------

    public int getPvPTeamCount => arenaTeams?.Count ?? 0;

    public string GetPvPTeamName(uint number) => number == 0 ? "1" : NameOfTeam(number, getPvPTeamCount);

    public string GetPvPTeamName(int number) => GetPvPTeamName((uint)Math.Max(number, 0));

    public int getCurrentPvPTeamNo => NumberOf(getCurrentPvPTeamName);

    public void SetCurrentPvPTeam(int number)
    {
        if (arenaTeams?.GetValueOrDefault(GetPvPTeamName(number)) is not { } next || next == currentArenaTeam) return;
        if (currentArenaTeam is { } last) last.main_team_flag = 0;
        next.main_team_flag = 1;
        MembersHaveChanged();
    }

    // ---- members ------------------------------------------------------------------------------------------------

    /// <summary>Returns three units. Empty places have an empty unit.</summary>
    public List<CharaData> GetPvPTeamCharaDatas(uint number) =>
        ArenaTeam(number) is { } team ? team.members.Select(no => GetPlayerCharaData(no) ?? new()).ToList() : [];

    public List<CharaData> getCurrentPvPTeamVanguardList =>
        GetPvPTeamCharaDatas((uint)getCurrentPvPTeamNo).Where(IsThere).Select(chara => chara.Clone()).ToList();

    /// <summary>Returns the unit's place in the current team, counted from 1. 0 if it isn't in the team.</summary>
    public int GetCharaNoPvPLocationId(ulong chara_no) => getCurrentPvPTeamCharaNos.IndexOf(chara_no) + 1;

    // ---- cost and HP --------------------------------------------------------------------------------------------

    public uint GetPvPTeamTotalHp(uint number) => (uint)GetPvPTeamCharaDatas(number).Sum(HpOf);

    public uint GetPvPOpponentTeamTotalHp(List<CharaData> team) => (uint)team.Sum(HpOf);

    public List<PvPOopponentData> getOpponentDatas => nm.opponentListData?.opponent_list?.Values.Where(opponent => opponent != null).ToList() ?? [];

    // ---- changes (places are counted from 0, locations from 1) --------------------------------------------------

    public void AddPvPTeamCharaNo(int place, ulong chara_no) => Put(currentArenaTeam, place, chara_no, ArenaPlace);

    public void RemoveCurrentPvPTeamCharaNo(ulong chara_no) => TakeOut(currentArenaTeam, chara_no, ArenaPlace);

    public void RemoveAllCurrentPvPTeamCharaNos() => TakeOutAll(currentArenaTeam, ArenaPlace);

    public void DeletePvPTeamCharaData(ulong chara_no) => RemoveCurrentPvPTeamCharaNo(chara_no);

    public void SetPvPTeamLocation(ulong chara_no, int location) => AddPvPTeamCharaNo(location - 1, chara_no);

    public void DeletePvPTeamLocation()
    {
        if (selectCharaList.Count > 0) DeletePvPTeamCharaData(selectCharaList[0].chara_no);
    }

    /// <summary>Exchanges the two selected units. A unit from outside the team replaces the other one.</summary>
    public void ChangePvPTeamLocation()
    {
        if (selectCharaList is not [var one, var other]) return;
        if (other.chara_no != 0) other.location_id = GetCharaNoPvPLocationId(other.chara_no);
        DeletePvPTeamCharaData(one.chara_no);
        DeletePvPTeamCharaData(other.chara_no);
        SetPvPTeamLocation(other.chara_no, one.location_id);
        SetPvPTeamLocation(one.chara_no, other.location_id);
    }

    public void SetUnitPvPAddMultiDeckMembers() => CollectTeam(getCurrentPvPTeamCharaDatas);
}

[Offered]
public partial class ExternalData
{
    public void AddPvPTeamCharaNo(uint number, ulong chara_no, int place) => Put(ArenaTeam(number), place, chara_no, ArenaPlace);

    public List<ulong> GetPvPTeamCharaNos(uint number) => GetPvPTeamCharaDatas(number).ConvertAll(chara => chara.chara_no);

    public Unit[] getCurrentPvPTeamVanguards => Enumerable.Range(0, ArenaTeamSize).Select(GetPvPTeamCharaDatas((uint)getCurrentPvPTeamNo).ElementAtOrDefault)
        .Select(chara => IsThere(chara) ? GetUnit(chara.chara_id, paramMode) : null).ToArray();

    public uint GetPvPTeamTotalCost(uint number) => (uint)GetPvPTeamCharaDatas(number).Where(IsThere).Sum(CostOf);

    public void RemoveAllPvPTeamCharaNos(uint number) => TakeOutAll(ArenaTeam(number), ArenaPlace);

    /// <summary>The leader of the mission team is also the leader in the arena.</summary>
    public CharaData getCurrentPvPTeamLeaderData => getCurrentTeamLeaderData ?? new();

    public uint GetPvPOpponentTeamTotalCost(List<CharaData> team) => (uint)team.Sum(CostOf);
    public void RemovePvPTeamCharaNo(uint number, int place) => AddPvPTeamCharaNo(number, 0, place);
}
