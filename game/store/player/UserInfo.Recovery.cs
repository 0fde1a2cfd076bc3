using Net;

/// <summary>Calculates the stamina and energy that recover between the server's answers. Bought points above the limit are kept.</summary>
public partial class UserInfo
{
    private const int MostFriendPoints = 2500;

    private PlayerStatusData status => playerData?.u_status;

    /// <summary>Starts counting from the values that the server has just sent.</summary>
    public void BeginRecovery()
    {
        staminaLastUpdate = GrowingSince(status.stamina_next_recovery_time, status.stamina_recovery_time);
        _pvpLastUpdate = GrowingSince(status.pvp_energy_next_recovery_time, status.pvp_energy_recovery_time);
        leagueLastUpdate = GrowingSince(status.league_energy_next_recovery_time, status.league_energy_recovery_time);
    }

    /// <summary>Returns the time at which the next point began to recover.</summary>
    public static int GrowingSince(uint next, uint interval) => TimeUtility.GetNowTime() + (int)next - (int)interval;

    /// <summary>Adds the recovered points and returns the number of seconds until the next one. The caller stores the start time.</summary>
    public int UpdateStamina(int last)
    {
        if (status == null) return 0;
        int points = Recover(status.stamina_recovery_time, last, (int)status.stamina_next_recovery_time, out int left);
        if (points == 0 || IsMaxStamina()) return left;
        status.stamina = Add(status.stamina, points, GetStamina());
        status.stamina_next_recovery_time += (uint)points * status.stamina_recovery_time;
        return left;
    }

    public int UpdatePvPEnergy()
    {
        if (status == null) return 0;
        int points = Recover(status.pvp_energy_recovery_time, _pvpLastUpdate, (int)status.pvp_energy_next_recovery_time, out int left);
        status.pvp_energy = Add(status.pvp_energy, points, GameConfig.PVP_STAMINA_MAX);
        _pvpLastUpdate += points * (int)status.pvp_energy_recovery_time;
        return left;
    }

    public uint GetStamina() => GetStamina(status?.player_rank ?? 1);

    public static uint GetStamina(uint rank) => ExternalData.instance.GetRankTable((int)rank).stamina;

    public bool IsMaxStamina() => status != null && status.stamina >= GetStamina();

    /// <summary>
    /// Returns the points that have recovered since a time. Without an interval, nothing recovers, and the server's remaining time is returned.
    /// </summary>
    private static int Recover(uint interval, int since, int next, out int left)
    {
        left = next;
        if (interval == 0) return 0;
        int passed = Math.Max(0, TimeUtility.GetNowTime() - since), points = passed / (int)interval;
        left = points > 0 ? (int)interval : (int)interval - passed;
        return points;
    }

    private static uint Add(uint value, int points, uint cap) => Math.Max(value, (uint)Math.Min(value + (long)points, cap));
}

[Offered]
public partial class UserInfo
{
    public int UpdateLeagueStamina()
    {
        if (status == null) return 0;
        int points = Recover(status.league_energy_recovery_time, leagueLastUpdate, (int)status.league_energy_next_recovery_time, out int left);
        status.league_energy = Add(status.league_energy, points, GameConfig.LEAGUE_STAMINA_MAX);
        leagueLastUpdate += points * (int)status.league_energy_recovery_time;
        return left;
    }

    /// <summary>Returns the maximum cost of a team.</summary>
    public int GetDeckCost() => GetDeckCost(status?.player_rank ?? 1);

    public static int GetDeckCost(uint rank) => ExternalData.instance.playerParamInfo.GetCost(rank);

    public int GetMaxFp() => MostFriendPoints;

    /// <summary>Moves the displayed value one point towards the real one.</summary>
    public void UpdateStaminaForDisplay()
    {
        if (status == null) return;
        staminaForDisplay = Math.Clamp(staminaForDisplay + Math.Sign(status.stamina - (long)staminaForDisplay), 0, (int)Math.Max(GetStamina(), status.stamina));
    }

    /// <summary>Stores a value that is applied later.</summary>
    public void ReserveStamina(int stamina, int lastStaminaTime) =>
        (isStaminaReserved, reservedStamina, reservedLastStaminaTime) = (true, stamina, lastStaminaTime);

    public void ApplyReservedStamina()
    {
        if (!isStaminaReserved || status == null) return;
        isStaminaReserved = false;
        (status.stamina, staminaLastUpdate) = ((uint)reservedStamina, reservedLastStaminaTime);
        Save();
    }
}
