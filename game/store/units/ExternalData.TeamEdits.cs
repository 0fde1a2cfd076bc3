using Net;

/// <summary>
/// Changes to teams. They are made on the device, and sent to the server when the player leaves the page, if the teams differ from those that were sent last.
/// </summary>
public partial class ExternalData
{
    /// <summary>Whether the members have changed. If that adds a bond, it is shown once.</summary>
    public bool isMemberChangeConnectSkillAnimFlag { get; set; } = true;

    // ---- the places of a mission team, except the helper's ------------------------------------------------------

    public void AddTeamCharaNo(int place, ulong chara_no)
    {
        if (currentTeam is { } team) SetMember(team, place, chara_no);
    }

    /// <summary>Removes a unit from the first place where the current team contains it.</summary>
    public void RemoveCurrentTeamCharaNo(ulong chara_no)
    {
        if (chara_no == 0 || currentTeam is not { } team) return;
        int place = Enumerable.Range(0, TeamPlaces).FirstOrDefault(place => Member(team, place) == chara_no, -1);
        SetMember(team, place, 0);
    }

    public void RemoveAllCurrentTeamCharaNos() => Empty(currentTeam);

    private static void Empty(CharaTeamMissionData team)
    {
        for (int place = 0; team != null && place < TeamPlaces; place++) SetMember(team, place, 0);
    }

    private static ulong Member(CharaTeamMissionData team, int place) => place switch
    {
        0 => team.member1_chara_no,
        1 => team.member2_chara_no,
        2 => team.member3_chara_no,
        3 => team.member4_chara_no,
        5 => team.member5_chara_no,
        _ => 0,
    };

    private static void SetMember(CharaTeamMissionData team, int place, ulong chara_no)
    {
        switch (place)
        {
            case 0: team.member1_chara_no = chara_no; break;
            case 1: team.member2_chara_no = chara_no; break;
            case 2: team.member3_chara_no = chara_no; break;
            case 3: team.member4_chara_no = chara_no; break;
            case 5: team.member5_chara_no = chara_no; break;
        }
    }

    // ---- the same by locations, which are places counted from 1 -------------------------------------------------

    public void SetMissionTeamLocation(ulong chara_no, int location) => AddTeamCharaNo(location - 1, chara_no);

    public void DeleteTeamCharaData(ulong chara_no) => RemoveCurrentTeamCharaNo(chara_no);

    /// <summary>Returns 0 if there is no unit. The last member's place isn't searched.</summary>
    public int GetCharaNoLocationId(ulong chara_no) => chara_no == 0 ? 0 : getCurrentTeamCharaNos.Take(FriendPlace + 1).ToList().IndexOf(chara_no) + 1;

    /// <summary>Exchanges the two selected units. The last member has the fifth location in lists, but the sixth in the team.</summary>
    public void ChangeMissionTeamLocation()
    {
        if (selectCharaList is not [var one, var other]) return;
        if (GetCharaNoLocationId(other.chara_no) is not 0 and int location) other.location_id = location;
        DeleteTeamCharaData(one.chara_no);
        DeleteTeamCharaData(other.chara_no);
        SetMissionTeamLocation(other.chara_no, Stored(one.location_id));
        SetMissionTeamLocation(one.chara_no, Stored(other.location_id));

        static int Stored(int location) => location == GameConfig.friendLocation ? TeamPlaces : location;
    }

    public void DeleteMissionTeamLocation()
    {
        if (selectCharaList.Count > 0) DeleteTeamCharaData(selectCharaList[0].chara_no);
    }

    /// <summary>Fills the list of selected units with the current team.</summary>
    public void SetUnitAddMultiDeckMembers() => CollectTeam(getCurrentTeamCharaDatas);

    // ---- the teams that were sent last --------------------------------------------------------------------------

    public OrderedDictionary<string, CharaTeamMissionData> CopyMissionTeams() => Copies(missionTeams, team => team.Clone());
    public OrderedDictionary<string, CharaTeamPvPData> CopyArenaTeams() => Copies(arenaTeams, team => team.Clone());
    public OrderedDictionary<string, CharaTeamLeagueData> CopyLeagueTeams() => Copies(leagueTeams, team => team.Clone());

    public void CacheCharaTeamMissionData() => charaTeamMissionTemp = CopyMissionTeams();
    public void CacheCharaTeamPvPData() => charaTeamPvPTemp = CopyArenaTeams();
    public void CacheCharaTeamLeagueData() => charaTeamLeagueTemp = CopyLeagueTeams();
    public void CacheCharaTeamTowerData() => charaTeamTowerTemp = userInfo.towerTeams?.ConvertAll(team => team.Clone()) ?? [];

    public void ClearCharaTeamMissionData() => charaTeamMissionTemp = null;

    public bool ModifiedCharaTeamMissionData() => Differ(missionTeams, charaTeamMissionTemp);
    public bool ModifiedCharaTeamPvPData() => Differ(arenaTeams, charaTeamPvPTemp);
    public bool ModifiedCharaTeamLeagueData() => Differ(leagueTeams, charaTeamLeagueTemp);

    public bool ModifiedCharaTeamTowerData()
    {
        return userInfo.towerTeams != null && charaTeamTowerTemp != null
            && !userInfo.towerTeams.Select(Numbers).SequenceEqual(charaTeamTowerTemp.Select(Numbers));

        static (uint, ulong, ulong, ulong, ulong, ulong, ulong) Numbers(TowerTeamData team) =>
            (team.teamNo, team.member1CharaNo, team.member2CharaNo, team.member3CharaNo, team.member4CharaNo, team.member5CharaNo, team.member6CharaNo);
    }

    private static OrderedDictionary<string, T> Copies<T>(OrderedDictionary<string, T> teams, Func<T, T> copy) =>
        new((teams ?? new()).Select(team => KeyValuePair.Create(team.Key, copy(team.Value))));

    /// <summary>Added or removed teams are ignored.</summary>
    private static bool Differ<T>(OrderedDictionary<string, T> teams, OrderedDictionary<string, T> sent) where T : CharaTeam => teams != null && sent != null && teams.Any(team =>
        sent.TryGetValue(team.Key, out var old) && ((old.team_no, old.main_team_flag) != (team.Value.team_no, team.Value.main_team_flag)
            || !old.members.SequenceEqual(team.Value.members)));
}

[Offered]
public partial class ExternalData
{
    public void AddTeamCharaNo(uint number, ulong chara_no, int place)
    {
        if (missionTeams?.GetValueOrDefault(GetMissionTeamName(number)) is { } team) SetMember(team, place, chara_no);
    }

    public bool isMemberChange { get; set; }
    public void RemoveTeamCharaNo(uint number, int place) => AddTeamCharaNo(number, 0, place);
    public void RemoveAllTeamCharaNos(uint number) => Empty(missionTeams?.GetValueOrDefault(GetMissionTeamName(number)));
}
