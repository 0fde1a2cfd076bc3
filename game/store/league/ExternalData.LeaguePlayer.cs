using Net;

/// <summary>The player's standing in the league. The server sends parts of it with several answers.</summary>
public partial class ExternalData
{
    public RtPvP2Data GetPlayerLeagueData(uint cycleId) => u_rtpvp?.GetValueOrDefault(IdText.Of(cycleId));

    /// <summary>Null if no league is open, or before the first battle in it.</summary>
    public RtPvP2Data selectedLeaguePlayerLeagueData => GetPlayerLeagueData(getOpenLeagueCycleId);

    /// <summary>Stores the energy that the server has sent, and the time since which the next point recovers.</summary>
    [Offered]
    public void SetLeaguePlayerData(PlayerStatusData status, bool isAutoSave)
    {
        if (userInfo.playerData?.u_status is not { } own) return;
        userInfo.leagueLastUpdate = UserInfo.GrowingSince(status.league_energy_next_recovery_time, status.league_energy_recovery_time);
        own.league_energy = status.league_energy;
        own.league_energy_next_recovery_time = status.league_energy_next_recovery_time;
        own.league_energy_over = status.league_energy_over;
        own.league_energy_recovery_time = status.league_energy_recovery_time;
        if (isAutoSave) userInfo.Save();
    }

    public void SetLeaguePlayerData(OrderedDictionary<string, PlayerRtPvP2Data> cycles)
    {
        foreach (var (key, cycle) in cycles ?? new())
        {
            var own = LeagueRecord(key);
            (own.final_count, own.final_status) = (cycle.final_count, cycle.final_status);
        }
        if (selectedLeaguePlayerLeagueData is { } open) open.title_id = userInfo.playerData.rtpvp2_title_id;
    }

    /// <summary>The records of the first league contain nothing about finals.</summary>
    public void SetLeaguePlayerData(OrderedDictionary<string, RtPvPData> cycles)
    {
        foreach (var (key, cycle) in cycles ?? new()) cycle.CopyTo(LeagueRecord(key));
    }

    public void SetLeagueLightData(OrderedDictionary<string, RtPvP2LightData> cycles)
    {
        foreach (var (key, cycle) in cycles ?? new())
        {
            var own = LeagueRecord(key);
            (own.final_count, own.ranking) = (cycle.final_count, cycle.ranking);
        }
    }

    /// <summary>Adds the change of the player's rank to the result of a battle.</summary>
    public void SetRtPvP2Data(PlayerStatusData status, bool isAutoSave)
    {
        var old = userInfo.playerData?.u_status ?? new();
        leagueResultData?.SetUserData(old.player_rank, status.player_rank, status.player_exp - old.player_exp, old.player_exp);
        userInfo.SetPlayerStatusData(status);
        if (isAutoSave) userInfo.Save();
    }

    /// <summary>Stores the matching points of this season. A part of them is carried over to the next one.</summary>
    public void SetLeagueMatchingPoint()
    {
        userInfo.nextMatchingPt = selectedLeaguePlayerLeagueData is { } player ? 2 * player.win_count - player.lose_count : 0;
        userInfo.Save();
    }

    /// <summary>Carries a part of the matching points over to a new season, once.</summary>
    public void ChangeSeasonLeagueMatchingPoint()
    {
        if (getLeagueOpenData is not { } open || open.op_date == userInfo.matchingPtSince) return;
        userInfo.matchingPtSince = open.op_date;
        var league = playerParamInfo.league;
        userInfo.matchingPt = Math.Clamp(userInfo.nextMatchingPt - league.matchingPtNextSeason, 0, (int)league.maxMatchingPoint);
        userInfo.Save();
    }

    private RtPvP2Data LeagueRecord(string key)
    {
        if (!(u_rtpvp ??= new()).TryGetValue(key, out var record)) u_rtpvp[key] = record = new();
        return record;
    }
}
