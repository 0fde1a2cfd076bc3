/// <summary>The stamina and the arena energy that battles cost, and that recover with time.</summary>
public partial class ExternalData
{
    public uint getStamina => status == null ? 0 : status.stamina + status.stamina_over;

    public uint getMaxStamina => GetRankTable((int)getPlayerRank).stamina;

    public uint getPvPStamina => status == null ? 0 : status.pvp_energy + status.pvp_energy_over;
}

[Offered]
public partial class ExternalData
{
    /// <summary>The number of seconds in which one point recovers.</summary>
    public uint staminaReoveryTime => status?.stamina_recovery_time ?? 0;

    /// <summary>The number of seconds between the server's answer and the next point.</summary>
    public uint staminaNextRecoveryTime
    {
        get => status?.stamina_next_recovery_time ?? 0;
        set
        {
            if (status != null) status.stamina_next_recovery_time = value;
        }
    }

    public void addStamina(uint amount)
    {
        if (status != null) status.stamina += amount;
    }
}
