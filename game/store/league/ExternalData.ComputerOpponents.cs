using Net;
using RTPvPChamp;
using RTPvPChampMatching;
using static RTPvPChampCPUAsset;
using static RTPvPChampMatching.DataInputInfo;
using static RTPvPChampMatching.MatchingRole;
using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>The computer's league teams, and which of them the player meets.</summary>
public partial class ExternalData
{
    private const int LeagueTeamSize = 6, MostMatchingSteps = 999;

    private List<RTPvPChampCPUData> ComputerPlayers => leagueCPUDataList[userInfo.region_code];

    public List<RTPvPChampCPUData> GetCPUCategpryDataList(CPUCategory category) => ComputerPlayers.FindAll(player => player.cpuCategory == (int)category);

    // ---- which players are computer players ---------------------------------------------------------------------

    /// <param name="isTutorial">Whether to check the opponents of the first lessons, or all other computer players.</param>
    public bool isCpuPlayer(ulong playerId, bool isTutorial) =>
        ComputerPlayers.Exists(player => player.id == playerId && player.isPractuceGame == isTutorial);

    public bool isS10CPUPlayer(ulong playerId) => GetCPUCategpryDataList(CPUCategory.S10).Exists(player => player.id == playerId);

    public bool isCPULimitedPlayer(ulong playerId) => GetCPUCategpryDataList(CPUCategory.CPULimited).Exists(player => player.id == playerId);

    public string GetCPUPlayerName(FriendData friend) =>
        IsCPUDataStatus(friend.player_id, false) ? GetLeagueCPUData(friend.player_id).GetUserName(language) : friend.player_name;

    public bool isJoinS10LimitBattle => isCompleteJoinFinal || isCompletePrelimTitle;

    public bool IsS10CPU(ulong playerId) => isCpuPlayer(playerId, false) && isJoinS10LimitBattle;

    // ---- when the player meets one ------------------------------------------------------------------------------

    /// <summary>Whether the player has lost so often that the next opponent is a computer player.</summary>
    [Offered]
    public bool IsMatchingCPU(LeagueTeam team) =>
        GetLeagueLeagueDataFromTitleId(team.titleId) is { losingStreak: >= 0 } league && Math.Min(team.winningStreak, 0) <= -league.losingStreak;

    /// <summary>Whether the player has the highest title, during the preliminaries.</summary>
    public bool isPlayS10Battle => selectedSeasonType == SeasonType.Prelim && IsLastLeagueTitleData(openLeagueTitleId);

    /// <summary>Whether the last battle gave no title points because the player can't get any more.</summary>
    public bool isS10LimitedBattleResult => GetCurrentLeagueSeasonType(getLeagueOpenData) == SeasonType.Prelim && isJoinS10LimitBattle &&
        (win_result_info?.title_pt?.total_pt ?? 0) == 0 && (draw_result_info?.title_pt?.total_pt ?? 0) == 0;

    /// <summary>Returns the number of battles against computer players since the last human opponent of the season.</summary>
    public int GetCPUBattleCount() => userInfo.cpuBattleSeasonId == selectedSeasonId ? userInfo.cpuBattleCount : 0;

    public void AddCPUBattleCount()
    {
        (userInfo.cpuBattleCount, userInfo.cpuBattleSeasonId) = (GetCPUBattleCount() + 1, selectedSeasonId);
        userInfo.Save();
    }

    public void ResetCPUBattleCount()
    {
        (userInfo.cpuBattleSeasonId, userInfo.cpuBattleCount) = (0, 0);
        userInfo.Save();
    }

    public int getCpuLimitedPreviousCpuId => userInfo.cpuLimitedPreviousCpuId;

    public int getCpuLimitedPreviousTrendPT => userInfo.cpuLimitedPreviousTrendPT;

    public void SetPreviousCpuData(LeagueTeam team)
    {
        (userInfo.cpuLimitedPreviousCpuId, userInfo.cpuLimitedPreviousTrendPT) = ((int)team.playerID, GetTeamTrendPoint(team.teamCharacters));
        userInfo.Save();
    }

    // ---- which one the player meets -----------------------------------------------------------------------------

    /// <summary>In the academy, the opponents follow in a fixed order. Later, they are chosen at random, if possible from the player's own league.</summary>
    public RTPvPChampCPUData getLeagueCPUData
    {
        get
        {
            bool isAcademy = !isCompleteLeagueTutorialBattle;
            var players = GetCPUCategpryDataList(isAcademy ? CPUCategory.Academy
                : IsLastLeagueTitleData(openLeagueTitleId) ? CPUCategory.S10 : CPUCategory.Exhibition_Prelim);
            if (players.Count == 0) return NewComputerPlayer();
            if (isAcademy) return players[(int)(selectedLeagueTotalMatchCount % players.Count)];
            var own = players.FindAll(player => GetLeagueId(player.titleId) == selectedLeagueLeagueId);
            return AnyOf(own.Count > 0 ? own : players);
        }
    }

    /// <summary>Returns the opponent for a practice battle. A table of steps selects teams of similar strength. Null if none is left.</summary>
    public RTPvPChampCPUData getCPUMatchingData(int trendPoint, int previousId, int previousTrendPoint)
    {
        var all = GetCPUCategpryDataList(CPUCategory.CPULimited).OrderBy(player => player.getTrentPT).ToList();
        var steps = matchingAssetData.GetSeasonTypeMatchingDataListData(SeasonType.None) ?? [];
        var (players, step) = (all, steps.Find(step => step.m_Id == 0));
        if (step == null) return null;
        int most = Math.Min(playerParamInfo.pvpChampCPUMatchingTimeOut, MostMatchingSteps) + 2;
        for (int i = 0; i < most && step is { m_Role: not (Role.CpuBattle or Role.BackToTop or Role.None) }; i++)
        {
            int? value = step.m_MatchinigConditionData.m_CompareTarget switch
            {
                RTPvPChampMatchingCompareData.LoseNum => (int)selectedLeagueLosingStreak,
                RTPvPChampMatchingCompareData.TrendPoint => trendPoint,
                RTPvPChampMatchingCompareData.CPU_PreviousFlag => previousId,
                RTPvPChampMatchingCompareData.CPU_PreviousEnemyTrendPT => previousTrendPoint,
                RTPvPChampMatchingCompareData.CPU_ComparisonEnemyTrendPT => players.Find(player => player.id == previousId)?.getTrentPT ?? 0,
                RTPvPChampMatchingCompareData.CPU_EnemyListCount => players.Count,
                RTPvPChampMatchingCompareData.CheckCPUBattleCount => GetCPUBattleCount(),
                _ => null,
            };
            if (value != null) step.m_MatchinigConditionData.SetCompareTargetValue(value.Value);
            if (step.m_Role == Role.CPU_TrendPTSection) players = all;
            int next = step.m_Role == Role.CheckTimeOutFlag ? step.transitYes : step.GetNextCPUIdAndAction(trendPoint, previousTrendPoint, ref players);
            step = steps.Find(step => step.m_Id == next);
        }
        if (players.Count == 0) return null;
        var chosen = AnyOf(players);
        MultiLeagueFilter.SetCPUMatchingTime(chosen.id);
        return chosen;
    }

    private static RTPvPChampCPUData AnyOf(List<RTPvPChampCPUData> players) => players[Random.Shared.Next(players.Count)];

    /// <summary>Uses the computer's team as the opponent's. If there is none, the tables are out of date and the game restarts.</summary>
    public CharaData[] CreateLeagueCPUOtherTeamData()
    {
        var player = isExhibitionCPUBattle ? getCPUMatchingData(getTeamTrendPoint, getCpuLimitedPreviousCpuId, getCpuLimitedPreviousTrendPT) : getLeagueCPUData;
        if (player == null)
        {
            NetworkManager.TellOfNewData();
            return Enumerable.Range(0, LeagueTeamSize).Select(_ => new CharaData()).ToArray();
        }
        otherLeagueTeam = TeamOf(player);
        return otherLeagueTeam.teamCharacters;
    }

    /// <summary>Uses the computer player with this id as the opponent. Returns false if there is none.</summary>
    public bool SetComputerOpponent(ulong playerId)
    {
        if (ComputerPlayers.Find(player => player.id == playerId) is not { } player) return false;
        otherLeagueTeam = TeamOf(player);
        return true;
    }

    private LeagueTeam TeamOf(RTPvPChampCPUData player) => new()
    {
        playerID = player.id, playerName = player.GetUserName(language), playerRank = player.rank, titleId = player.titleId, titlePoint = player.titlePoint,
        seasonId = getCurrentLeagueSeasonId, totalLevel = (uint)player.chara_level.Sum(level => level),
        teamCharacters = MembersOf(player),
    };

    /// <summary>Returns the team without units that the season's rules forbid. If none were left, the whole team is returned.</summary>
    private CharaData[] MembersOf(RTPvPChampCPUData player)
    {
        CharaData[] all = [.. Enumerable.Range(0, LeagueTeamSize).Select(place => Member(player, place))];
        CharaData[] allowed = [.. all.Select(chara => IsThere(chara) && IsLeftOut(chara) ? new CharaData() : chara).OrderBy(static chara => !IsThere(chara))];
        return IsThere(allowed[0]) ? allowed : all;

        bool IsLeftOut(CharaData chara) =>
            teamSpecialRuleList.Exists(rule => rule is AttributeRegulation && rule.IsViolateOnTeamBrigade(GetMaster(chara.chara_id)));
    }

    private CharaData Member(RTPvPChampCPUData player, int place)
    {
        var chara = new CharaData
        {
            chara_id = player.chara_id[place], chara_level = player.chara_level[place], plus_s = player.chara_hp[place], plus_a = player.chara_atk[place],
            plus_sp = player.chara_sp[place], luck = player.chara_luck[place], ability_count = player.ability_count[place],
        };
        chara.exlimit_count = GetExLimitCountFromLevel(chara);
        return chara;
    }

    // ---- the strength of a team ---------------------------------------------------------------------------------

    public int GetTeamTrendPoint(CharaData[] team) => team.Where(IsThere).Sum(chara => GetMaster(chara.chara_id).GetTotalTrendPoint());

    public int GetTeamTrendPoint(List<Unit> team) => team?.Where(unit => unit != null).Sum(unit => unit.GetTotalTrendPoint()) ?? 0;

    public int getTeamTrendPoint => GetTeamTrendPoint([.. currentLeagueTeamCharaDatas]);

    /// <summary>Returns all values in a range around the given one.</summary>
    [Offered]
    public List<int> GetTargetTrendPTList(int trendPoint, int minus, int plus) =>
        Enumerable.Range(trendPoint - Math.Abs(minus), Math.Abs(minus) + Math.Abs(plus) + 1).ToList();
}
