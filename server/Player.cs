using static NetworkManager;

namespace Server;

/// <summary>All that the server keeps of a player. The record is what the client is given.</summary>
internal sealed class Player
{
    /// <summary>Lower ones belong to the computer's players.</summary>
    public const ulong FirstId = 10_000_000_001;

    private const uint StaminaSeconds = 180, EnergySeconds = 1800, MostEnergy = 5;

    public ulong id;
    /// <summary>Names the installation that plays as him.</summary>
    public string device;
    public DateTime registered, lastLogin, staminaSince, energySince;
    public uint loginTotal, loginContinuity;
    public ulong lastUnit, lastPresent;
    public ResPlayer record = new();
    public OrderedDictionary<string, BoxData> presents = new();
    public OrderedDictionary<string, OrderedDictionary<string, AchievementData>> achievements = new();
    public List<ulong> friends = [];
    public OpenBattle battle;

    public PlayerStatusData status => record.u_status;

    public CharaData AddUnit(uint unitId, uint level = 1)
    {
        var unit = new CharaData { chara_id = unitId, chara_level = level, skill_level = 1, ability_count = 0, luck = 1, chara_no = ++lastUnit, grade = 1 };
        record.u_chara[$"{unit.chara_no}"] = unit;
        record.u_chara_book[$"{unitId}"] = new CharaBookData(unitId, 1);
        return unit;
    }

    /// <summary>Adds what has recovered since the last time, and says when the next point comes.</summary>
    public void Recover(Tables tables)
    {
        uint most = tables.Rank(status.player_rank).stamina;
        Recover(ref status.stamina, most, StaminaSeconds, ref staminaSince, out status.stamina_next_recovery_time);
        status.stamina_recovery_time = StaminaSeconds;
        Recover(ref status.pvp_energy, MostEnergy, EnergySeconds, ref energySince, out status.pvp_energy_next_recovery_time);
        (status.league_energy, status.league_energy_next_recovery_time) = (status.pvp_energy, status.pvp_energy_next_recovery_time);
        status.pvp_energy_recovery_time = status.league_energy_recovery_time = EnergySeconds;
    }

    private static void Recover(ref uint points, uint most, uint seconds, ref DateTime since, out uint next)
    {
        var now = Clock.Now;
        if (points >= most || since > now) since = now;
        uint gained = (uint)((now - since).TotalSeconds / seconds);
        since = since.AddSeconds((double)gained * seconds);
        if (points < most) points = Math.Min(most, points + gained);
        next = points >= most ? 0 : seconds - (uint)(now - since).TotalSeconds;
    }
}

/// <summary>A battle that has begun: what it will pay is settled already.</summary>
internal sealed class OpenBattle
{
    public string hash;
    public uint mission;
    public ulong helper;
    public DropUnitData[] units = [];
}
