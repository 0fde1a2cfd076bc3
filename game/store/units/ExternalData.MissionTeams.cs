using Net;
using static GameConfig;

/// <summary>The mission teams: members, cost, hit points, and the luck of their leaders.</summary>
public partial class ExternalData
{
    public const int TeamPlaces = 6, FriendPlace = 4;

    /// <summary>The places in the front row. The first two belong to leaders.</summary>
    private static readonly int[] Vanguards = [0, 2, FriendPlace];

    private static readonly TransitMode[] SoloDepartures =
    [
        TransitMode.Location_Top_mission_Solo_Setting, TransitMode.Location_Top_ChangePosition_mission_Solo_Setting,
        TransitMode.Location_SubMission, TransitMode.Location_SubMission_Mission_Solo,
    ];

    private static readonly TransitMode[] Rooms =
    [
        TransitMode.Location_Top_mission_Host_standby, TransitMode.Location_Top_mission_Guest_standby,
        TransitMode.Location_Top_mission_Guest_mode_standby, TransitMode.Location_SubMission_Mission_Host,
        TransitMode.Location_SubMission_Mission_Guest, TransitMode.Location_SubMission_Mission_Guest_mode,
    ];

    private OrderedDictionary<string, CharaTeamMissionData> missionTeams => userInfo.playerData?.u_chara_team_mission;

    // ---- selection ----------------------------------------------------------------------------------------------

    public int getMissionTeamCount => missionTeams?.Count ?? 0;

    public string GetMissionTeamName(uint number) => NameOfTeam(number, getMissionTeamCount);

    public string GetMissionTeamName(int number) => GetMissionTeamName((uint)number);

    public int getCurrentMissionTeamNo => NumberOf(getCurrentTeamName);

    public void SetCurrentMissionTeam(int number)
    {
        if (missionTeams?.GetValueOrDefault(GetMissionTeamName(number)) is not { } next || next == currentTeam) return;
        if (currentTeam is { } last) last.main_team_flag = 0;
        next.main_team_flag = 1;
        MembersHaveChanged();
    }

    /// <summary>
    /// Replaces a current team that has no leader by the last one that had a leader. Teams without a leader can only be current while the player browses the
    /// teams.
    /// </summary>
    public void LeaveTeamWithoutLeader()
    {
        if (currentTeam is not { member1_chara_no: 0 }) return;
        var led = missionTeams.Values.Where(static team => team.member1_chara_no != 0).ToList();
        uint last = charaTeamMissionTemp.Current()?.team_no ?? 0;
        if ((led.Find(team => team.team_no == last) ?? led.FirstOrDefault()) is { } next) SetCurrentMissionTeam((int)next.team_no);
    }

    private static int NumberOf(string name) => name == null ? 1 : int.TryParse(name, out int number) ? number : 0;

    // ---- members ------------------------------------------------------------------------------------------------

    /// <summary>Returns six units by their places. Empty places have an empty unit.</summary>
    public List<CharaData> GetTeamCharaDatas(uint number, bool isFriendData) => missionTeams?.GetValueOrDefault(GetMissionTeamName(number)) is { } team
        ? Places(team, isFriendData).Select(chara => chara ?? new()).ToList() : [];

    /// <summary>The current team at the start of a battle, including the helper, with null for empty places.</summary>
    public CharaData[] getCurrentTeamAddFriendCharaDatas => currentTeam is { } team ? Places(team, true) : [];

    public Unit[] getCurrentMissionTeamVanguards =>
        CurrentVanguards().Select(chara => chara is { chara_id: not 0 } ? GetUnit(chara.chara_id, paramMode) : null).ToArray();

    public List<CharaData> getCurrentMissionTeamVanguardList =>
        CurrentVanguards().Where(chara => chara is { chara_id: not 0 }).Select(chara => chara.Clone()).ToList();

    private IEnumerable<CharaData> CurrentVanguards()
    {
        var team = GetTeamCharaDatas((uint)getCurrentMissionTeamNo, true);
        return Vanguards.Select(team.ElementAtOrDefault);
    }

    private CharaData[] Places(CharaTeamMissionData team, bool isFriendData)
    {
        var places = new CharaData[TeamPlaces];
        for (int place = 0; place < TeamPlaces; place++)
            if (place != FriendPlace) places[place] = GetPlayerCharaData(Member(team, place));
        if (isFriendData && userInfo.isFriendData) places[FriendPlace] = userInfo.friendData.GetCharaData();
        return places;
    }

    // ---- cost ---------------------------------------------------------------------------------------------------

    public uint getMaxTeamCost => GetRankTable((int)getPlayerRank).cost;

    public int GetMissionTeamCost(uint number) => GetTeamCharaDatas(number, false).Sum(CostOf);

    public int GetCurrentTeamCost() => GetMissionTeamCost((uint)getCurrentMissionTeamNo);

    /// <summary>Includes the helper.</summary>
    public int getCurrentTeamCost => getCurrentTeamAddFriendCharaDatas.Sum(CostOf);

    /// <summary>Returns the first team that costs too much, or -1.</summary>
    public int GetTeamCostOverDeckIndex()
    {
        for (uint number = 1; number <= getMissionTeamCount; number++)
            if (GetMissionTeamCost(number) > getMaxTeamCost) return (int)number;
        return -1;
    }

    /// <summary>Whether a unit with this cost is too expensive to replace the selected one.</summary>
    public bool IsLocationChangeCostOver(int cost) =>
        selectCharaList.Count > 0 && getPlayerTeamCost - GetCurrentTeamCost() + CostOf(GetPlayerCharaData(selectCharaList[0].chara_no)) < cost;

    /// <summary>Whether a unit with this cost is too expensive to join the selected ones.</summary>
    public bool IsLocationChangeCostOverMulti(int cost) => getPlayerTeamCost - getSelectCharaCost < cost;

    private int CostOf(CharaData chara) => chara == null ? 0 : GetMaster(chara.chara_id).GetCostWithAbility(chara);

    // ---- hit points ---------------------------------------------------------------------------------------------

    /// <summary>Includes the helper when the player fights alone. The helper gets no bonus from campaigns.</summary>
    public int GetMissionTeamHP(uint number)
    {
        int sum = GetTeamCharaDatas(number, false).Sum(HpOf);
        if (!userInfo.isFriendData || !SoloDepartures.Contains((TransitMode)transitParamTo)) return sum;
        var friend = userInfo.friendData.GetCharaData();
        return sum + GetUnit(friend.chara_id, paramMode).GetHpWithPlusAndAbility(friend.chara_level, friend);
    }

    /// <summary>Returns how much a leader's luck raises the drop rate, in tenths of a percent.</summary>
    public static int GetLuckDropRate(uint luck) => ((int)luck * 10 + 2) / 3;

    /// <summary>Returns the luck of all leaders in the battle, by their players.</summary>
    public OrderedDictionary<string, uint> GetCurrentTeamLucks(TransitMode page)
    {
        var lucks = new OrderedDictionary<string, uint>();
        if (Rooms.Contains(page))
        {
            foreach (var player in (multi_player_list.multi_guest?.Values ?? Enumerable.Empty<MultiJoinPlayerData>()).Prepend(multi_player_list.multi_host))
                if (player?.u_chara_multi is [{ } leader, ..]) lucks[$"{player.player_id}"] = leader.luck;
        }
        else if (getCurrentTeamLeaderData is { chara_id: not 0 } leader) lucks[$"{getPlayerId}"] = leader.luck;
        return lucks;
    }
}

[Offered]
public partial class ExternalData
{
    public CharaData[] getCurrentTeamLeaders =>
        currentTeam is { } team ? [GetPlayerCharaData(team.member1_chara_no), GetPlayerCharaData(team.member3_chara_no)] : [];

    /// <summary>Returns the numbers of the members by their places. The helper has none.</summary>
    public List<ulong> GetTeamCharaNos(uint number) => GetTeamCharaDatas(number, false).ConvertAll(chara => chara.chara_no);

    public void SetUpLocationCostInfo()
    {
        totalCost = getCurrentTeamCost;
        currentCost = userInfo.GetDeckCost();
        usedCost = totalCost - currentCost;
        currentUseUnits = getCurrentTeamCharaNos;
    }

    // ---- luck ---------------------------------------------------------------------------------------------------

    public uint getCurrentTeamLeaderLuck => getCurrentTeamLeaderData is { chara_id: not 0 } leader ? leader.luck : 0;

    public int getCurrentTarnwoldTeamNo => NumberOf(NameOf(leagueTeams));
    public List<ulong> GetCurrentUseUnits() => currentUseUnits;
    public int GetCurrentTeamHP() => GetMissionTeamHP((uint)getCurrentMissionTeamNo);
}
