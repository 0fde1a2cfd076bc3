using Net;

/// <summary>The teams that the player has selected, and their leaders.</summary>
public partial class ExternalData
{
    private ulong _helperCharaNo;

    private CharaTeamMissionData currentTeam => missionTeams.Current();

    public string getCurrentTeamName => NameOf(missionTeams);

    public string getCurrentPvPTeamName => NameOf(arenaTeams);

    public int currentLeagueTeamNo => NumberOf(NameOf(leagueTeams));

    /// <summary>The members of the team by their places in a battle. The fifth place belongs to the helper and is 0 here.</summary>
    public List<ulong> getCurrentTeamCharaNos => currentTeam is { } team
        ? Owned(team.member1_chara_no, team.member2_chara_no, team.member3_chara_no, team.member4_chara_no, 0, team.member5_chara_no) : [];

    /// <summary>The five members, with null for empty places. Empty if there is no team.</summary>
    public CharaData[] getCurrentTeamCharaDatas => currentTeam is { } team ? team.members.Select(GetPlayerCharaData).ToArray() : [];

    public List<ulong> getCurrentPvPTeamCharaNos => currentArenaTeam is { } team ? Owned(team.members) : [];

    public List<ulong> currentLeagueTeamCharaNos =>
        leagueTeams?.GetValueOrDefault($"{currentLeagueTeamNo}") is { } team ? Owned(team.members) : [];

    /// <summary>An empty unit if there is no team.</summary>
    public CharaData getCurrentTeamLeaderData => getCurrentTeamCharaDatas.FirstOrDefault() ?? new();

    public bool IsLeaderChara(ulong chara_no) => Leads(getCurrentTeamCharaNos, chara_no);
    public bool IsPvPLeaderChara(ulong chara_no) => Leads(getCurrentPvPTeamCharaNos, chara_no);
    public bool IsLeagueLeaderChara(ulong chara_no) => Leads(currentLeagueTeamCharaNos, chara_no);

    public bool IsSelectLeaderChara() => selectCharaList.Count > 0 && IsLeaderChara(selectCharaList[0].chara_no);
    public bool IsSelectPvPLeaderChara() => selectCharaList.Count > 0 && IsPvPLeaderChara(selectCharaList[0].chara_no);
    public bool IsSelectLeagueLeaderChara() => selectCharaList.Count > 0 && IsLeagueLeaderChara(selectCharaList[0].chara_no);

    public bool IsExsistCurrentTeamMember(ulong chara_no) => getCurrentTeamCharaNos.Contains(chara_no);
    public bool IsExsistCurrentPvPTeamMember(ulong chara_no) => getCurrentPvPTeamCharaNos.Contains(chara_no);
    public bool IsExsistCurrentLeagueTeamMember(ulong chara_no) => currentLeagueTeamCharaNos.Contains(chara_no);

    [Offered]
    public bool IsCurrentTeamExsitCharaId(uint chara_id) => getCurrentTeamCharaDatas.Any(chara => chara?.chara_id == chara_id);

    /// <summary>Whether the unit is in any stored team. The teams of the tower don't count.</summary>
    public bool IsExsistAllTeamMember(ulong chara_no)
    {
        if (unitListCategory == UnitListCategory.Material) return false;
        if (userInfo.playerData is not { u_chara_team_mission: { } missions, u_chara_team_pvp: { } arenas, u_chara_team_rtpvp2: { } leagues }) return false;
        return IsIn(missions, chara_no) || IsIn(arenas, chara_no) || IsIn(leagues, chara_no);
    }

    private static bool IsIn<T>(OrderedDictionary<string, T> teams, ulong chara_no) where T : CharaTeam =>
        teams?.Values.Any(team => team.members.Contains(chara_no)) == true;

    /// <summary>Returns the name of what the unit is needed for: a kind of team, or being lent to other players.</summary>
    public string FindUse(ulong chara_no) => GetLanguageData(userInfo.playerData switch
    {
        { } player when IsIn(player.u_chara_team_mission, chara_no) => "comnon_name_477",
        { } player when IsIn(player.u_chara_team_pvp, chara_no) => "common_name_55",
        { } player when IsIn(player.u_chara_team_rtpvp2, chara_no) => "common_name_633",
        _ when GetTowerTeamContainsCharacter(chara_no) > 0 => "common_name_561",
        _ when chara_no == helperCharaNo => "team_helper",
        _ => "comnon_name_477",
    });

    // ---- the unit that other players borrow ---------------------------------------------------------------------

    /// <summary>If the player hasn't selected one, the leader is lent.</summary>
    public ulong helperCharaNo
    {
        get
        {
            if (userInfo.playerData is not { } player) return 0;
            if (player.support_chara_no == 0) player.support_chara_no = _helperCharaNo = getCurrentTeamLeaderData?.chara_no ?? 0;
            return player.support_chara_no;
        }
        set
        {
            if (userInfo.playerData is { } player) (_helperCharaNo, player.support_chara_no) = (player.support_chara_no, value);
        }
    }

    /// <summary>Returns true once after each change.</summary>
    public bool isChangeHelperCharaNo
    {
        get
        {
            ulong now = helperCharaNo;
            if (_helperCharaNo == now) return false;
            _helperCharaNo = now;
            return true;
        }
    }

    public CharaData getHelperCharaData => GetPlayerCharaData(helperCharaNo);

    // ---- members ------------------------------------------------------------------------------------------------

    /// <summary>Units that the player no longer has leave an empty place.</summary>
    private List<ulong> Owned(params ulong[] members) => members.Select(no => IsExsistCharaData(no) ? no : 0).ToList();

    private static bool Leads(List<ulong> team, ulong chara_no) => team.Count > 0 && team[0] == chara_no;

    private static string NameOf<T>(OrderedDictionary<string, T> teams) where T : CharaTeam =>
        teams?.FirstOrDefault(static team => team.Value.main_team_flag != 0).Key;
}
