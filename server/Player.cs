using Net;
using static NetworkManager;

namespace Server;

/// <summary>Everything that the server stores about a player. The record is the part that the client receives.</summary>
internal sealed partial class Player
{
    /// <summary>Lower numbers belong to the computer's opponents in the league.</summary>
    public const ulong FirstId = 10_000_000_001;

    public ulong id;
    /// <summary>The id of the installation on which this player plays.</summary>
    public string device = "";
    public string? country;
    /// <summary>The language of the player's latest request. Empty if the game doesn't support it.</summary>
    public string language = "";
    public DateTime registered, lastLogin, staminaSince, energySince, leagueSince;
    /// <summary>When the player's latest request came.</summary>
    public DateTime lastSeen;
    /// <summary>Draws, offers and items that ended before this time have already been reset or removed.</summary>
    public DateTime lapsedUntil;
    public uint loginTotal, loginContinuity;
    /// <summary>The days on which the player came, each with its number in the row of consecutive days. If the clock jumps, no day counts twice.</summary>
    public Dictionary<DateTime, uint> loginDays = [];
    /// <summary>The player's last rank in each month.</summary>
    public Dictionary<int, uint> ranks = [];
    /// <summary>The versions of the news and of the events that the player was told about on the last visit.</summary>
    public string knownNews = "", knownEvents = "";
    /// <summary>How many letters of the first days the player has received.</summary>
    public uint loginLetters;
    public Welcome welcome = new();
    /// <summary>How often friends and others have taken the player's unit along since the last visit, and the friend points for it.</summary>
    public uint helpedFriends, helpedOthers, helpPoints;
    public ulong lastUnit;
    public ResPlayer record = new();
    /// <summary>The personal notices that the player has read.</summary>
    public HashSet<ulong> readNotes = [];
    public OrderedDictionary<string, OrderedDictionary<string, AchievementData>> achievements = new();
    /// <summary>The player's friends, the players who were sent a request for friendship, and those who have sent one.</summary>
    public List<ulong> friends = [], asked = [], askedBy = [];
    /// <summary>The friends marked as favourites, and how many friends were added since the player last opened the list.</summary>
    public List<ulong> favourites = [];
    public uint newFriends;
    public OrderedDictionary<string, MailData> letters = new();
    public ulong lastLetter;
    /// <summary>The latest payments whose jewels were delivered.</summary>
    public List<string> orders = [];
    public OpenBattle? battle;
    /// <summary>The players whom this player has fought beside in a room.</summary>
    public HashSet<ulong> met = [];
    /// <summary>The missions in which the player has been a guest.</summary>
    public HashSet<uint> accompanied = [];
    /// <summary>The battle in the tower. Null if there is none.</summary>
    public OpenBattle? climb;
    public ArenaStanding arena = new();
    public LeagueStanding league = new();

    public PlayerStatusData status => record.u_status;

    public string MailHash => $"{lastLetter}-{letters.Count}";

    public ushort NewLetters => (ushort)letters.Values.Count(static letter => letter.new_flag != 0);

    private const ulong FirstPublicId = 100_000_000, PublicIds = 900_000_000;

    /// <summary>The nine-digit number by which players find each other.</summary>
    public static ulong PublicIdOf(ulong id) => FirstPublicId + id % PublicIds;

    /// <summary>Converts a public number back to the player's id. The player may not exist.</summary>
    public static ulong IdOf(ulong publicId) => FirstId + (publicId - FirstPublicId + PublicIds - FirstId % PublicIds) % PublicIds;

    private const int MostMoves = 100;

    /// <summary>The latest changes to the number of jewels.</summary>
    public List<JewelMove> jewelMoves = [];

    public void NoteJewels(long change)
    {
        if (change == 0) return;
        jewelMoves.Add(new() { date = Clock.Now, change = change });
        if (jewelMoves.Count > MostMoves) jewelMoves.RemoveAt(0);
    }

    private const int MostDays = 60;

    public bool HasComeOn(DateTime day) => lastLogin == day || loginDays.ContainsKey(day);

    /// <summary>Counts a visit. The day continues the row if the player also came on the day before.</summary>
    public void ComeOn(DateTime day)
    {
        var before = day.AddDays(-1);
        if (!HasComeOn(day))
        {
            loginTotal++;
            loginDays[day] = (lastLogin == before ? loginContinuity : loginDays.GetValueOrDefault(before)) + 1;
            if (loginDays.Count > MostDays) loginDays.Remove(loginDays.Keys.MaxBy(other => (day - other).Duration()));
        }
        (lastLogin, loginContinuity) = (day, loginDays.GetValueOrDefault(day, loginContinuity));
        ranks[Api.RoundOf(day)] = status.player_rank;
    }

    public uint Jewels => status.stone_free + status.stone_purchase;

    private const ulong UnitsOfEach = 1_000_000;

    /// <summary>
    /// The player's units have the numbers that follow. They are unique among all players, because a room holds the units of several players.
    /// </summary>
    public static ulong BeforeUnitsOf(ulong id) => (id - FirstId + 1) * UnitsOfEach;

    /// <summary>Renumbers the units of a new record, which are numbered from 1.</summary>
    public void NumberFirstUnits()
    {
        var units = record.u_chara.Values.ToList();
        record.u_chara.Clear();
        foreach (var unit in units) record.u_chara[$"{Move(ref unit.chara_no)}"] = unit;
        Move(ref record.support_chara_no);
        foreach (var team in record.u_chara_team_mission.Values) MoveAll(ref team.member1_chara_no, ref team.member2_chara_no, ref team.member3_chara_no);
        foreach (var team in record.u_chara_team_pvp.Values) MoveAll(ref team.member1_chara_no, ref team.member2_chara_no, ref team.member3_chara_no);
        foreach (var team in record.u_chara_team_rtpvp2.Values) MoveAll(ref team.member1_chara_no, ref team.member2_chara_no, ref team.member3_chara_no);
        lastUnit = record.u_chara.Values.Max(static unit => unit.chara_no);

        ulong Move(ref ulong number) => number == 0 ? 0 : number += BeforeUnitsOf(id);

        void MoveAll(ref ulong first, ref ulong second, ref ulong third)
        {
            Move(ref first);
            Move(ref second);
            Move(ref third);
        }
    }

    public CharaData AddUnit(CharaUnitData unit)
    {
        lastUnit = Math.Max(lastUnit, BeforeUnitsOf(id)) + 1;
        var own = new CharaData(unit) { chara_no = lastUnit };
        own.luck = Math.Max(own.luck, 1);
        record.u_chara[$"{own.chara_no}"] = own;
        EnterBook(own.chara_id);
        return own;
    }

    /// <summary>Marks the unit as owned in the album. Returns whether it is new, which it still is if the player has only met it before.</summary>
    public bool EnterBook(uint scout)
    {
        if (record.u_chara_book.GetValueOrDefault($"{scout}") is { get_flag: not 0 }) return false;
        record.u_chara_book[$"{scout}"] = new CharaBookData(scout, 1);
        return true;
    }

    /// <summary>A new rank fills the stamina bar, and adds a full bar of arena energy, even beyond the maximum.</summary>
    public void AddExperience(uint experience, Tables tables)
    {
        status.player_exp += experience;
        uint before = status.player_rank;
        while (status.player_rank < tables.LastRank && status.player_exp >= tables.Rank(status.player_rank).totalExp) status.player_rank++;
        if (status.player_rank == before) return;
        status.stamina = Math.Max(status.stamina, tables.Rank(status.player_rank).stamina);
        uint points = Math.Min(status.pvp_energy + status.pvp_energy_over + GameConfig.PVP_STAMINA_MAX, GameConfig.PVP_OVER_STAMINA_MAX);
        (status.pvp_energy, status.pvp_energy_over) = (GameConfig.PVP_STAMINA_MAX, points - GameConfig.PVP_STAMINA_MAX);
    }

    public bool PayJewel() => PayJewels(1);

    /// <summary>Uses purchased jewels last.</summary>
    public bool PayJewels(uint price)
    {
        if (Jewels < price) return false;
        uint free = Math.Min(price, status.stone_free);
        status.stone_free -= free;
        status.stone_purchase -= price - free;
        NoteJewels(-(long)price);
        return true;
    }

    /// <summary>Pays with any kind of item. The id says which ticket or event token.</summary>
    public bool Pay(GameConfig.PresentItemType type, uint id, long price) => price is >= 0 and <= uint.MaxValue && type switch
    {
        GameConfig.PresentItemType.Jewel => PayJewels((uint)price),
        GameConfig.PresentItemType.GashaTicket => record.u_g_ticket.TryGetValue($"{id}", out var ticket) && Take(ref ticket.g_ticket_num, price),
        GameConfig.PresentItemType.Gem_Limited => record.u_jewel_limited.TryGetValue($"{id}", out var gem) && Take(ref gem.num, price),
        _ => ItemKind.Of(type).purse is { } purse && Take(ref purse(status), price),
    };

    private static bool Take(ref uint purse, long price)
    {
        if (purse < price) return false;
        purse -= (uint)price;
        return true;
    }

    public bool PayCoins(uint coins) => Take(ref status.coin, coins);

    /// <summary>How many units the player has of a kind that is only counted.</summary>
    public uint StockOf(uint id) => record.u_chara_material.GetValueOrDefault($"{id}")?.num ?? 0;

    public bool PayStamina(uint points) => Pay(ref status.stamina, ref status.stamina_over, points);

    /// <summary>Each arena battle costs one point.</summary>
    public bool PayArenaEnergy() => Pay(ref status.pvp_energy, ref status.pvp_energy_over, 1);

    /// <summary>Uses the points beyond a full bar first.</summary>
    private static bool Pay(ref uint bar, ref uint over, uint points)
    {
        if (bar + over < points) return false;
        uint first = Math.Min(points, over);
        over -= first;
        bar -= points - first;
        return true;
    }

    /// <summary>Adds the points that have recovered since the last call, and sets the time until the next one.</summary>
    public void Recover(Tables tables)
    {
        BeginRounds(tables);
        status.stamina_recovery_time = (uint)tables.Parameters.secondPerStamina;
        status.pvp_energy_recovery_time = status.league_energy_recovery_time = (uint)tables.Parameters.secondPerArenaTicket;
        uint most = tables.Rank(status.player_rank).stamina;
        // Points beyond the bar fill it first. Otherwise the bar would refill with time while they remain, and the player would get both.
        uint moved = Math.Min(status.stamina_over, most - Math.Min(most, status.stamina));
        (status.stamina, status.stamina_over) = (status.stamina + moved, status.stamina_over - moved);
        Recover(ref status.stamina, most, status.stamina_recovery_time, ref staminaSince, out status.stamina_next_recovery_time);
        Recover(ref status.pvp_energy, GameConfig.PVP_STAMINA_MAX, status.pvp_energy_recovery_time, ref energySince, out status.pvp_energy_next_recovery_time);
        Recover(ref status.league_energy, GameConfig.LEAGUE_STAMINA_MAX, status.league_energy_recovery_time, ref leagueSince,
            out status.league_energy_next_recovery_time);
    }

    /// <summary>Resets the player's counters for draws, offers and events that have ended and start again, and removes expired tokens and tickets.</summary>
    private void BeginRounds(Tables tables)
    {
        var since = lapsedUntil;
        lapsedUntil = Clock.Now;
        if (since == default || since >= lapsedUntil) return; // the player is new, or the clock was ahead
        foreach (var draw in tables.Draws.Where(draw => Tables.HasEndedSince(draw.ed_date, since)))
            if (record.u_gasha_rare_counter_each.GetValueOrDefault($"{draw.gasha_rare_id}") is { } counter) (counter.counter_all, counter.counter_daily) = (0, 0);
        foreach (var offer in tables.Exchanges.Where(offer => Tables.HasEndedSince(offer.ed_date, since)))
            record.u_jewel_shop.Remove($"{offer.jewel_shop_id}");
        foreach (var ticket in tables.TicketEnds.Where(ticket => Tables.HasEndedSince(ticket.expire_date, since)))
            record.u_g_ticket.Remove($"{ticket.g_ticket_id}");
        foreach (var gem in tables.LimitedGems.Where(gem => Tables.HasEndedSince(gem.expire_date, since)))
        {
            if (record.u_jewel_limited.TryGetValue($"{gem.jewel_limited_id}", out var own)) own.num = 0; // the total stays, and with it what it has opened
            foreach (var offer in tables.LimitedExchanges.Where(offer => offer.jewel_limited_id == gem.jewel_limited_id))
                record.u_jewel_shop_limited.Remove($"{offer.jewel_shop_limited_id}");
        }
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

/// <summary>What a player is told on a visit. It stays the same until the session ends or another day begins.</summary>
internal sealed class Welcome
{
    public Guid session;
    public bool hasRowBonus, hasTotalBonus;
    public uint helpedFriends, helpedOthers, helpPoints;
    /// <summary>Set if the player was away for a long time.</summary>
    public LoginBonusComebackInfoData? comeback;
}

/// <summary>A battle that has begun. What it can pay is already fixed.</summary>
internal sealed class OpenBattle
{
    public DateTime began = Clock.Now;
    public string hash = "";
    /// <summary>The version of the game that began the battle. Other versions can't continue it.</summary>
    public string? version;
    public uint mission;
    /// <summary>The stamina that the player has paid. Null in records from before it was stored.</summary>
    public uint? price;
    public ulong[] team = [];
    /// <summary>The player whose unit helps, and the friend points that both players get for it.</summary>
    public ulong helper;
    public uint friendPoints;
    /// <summary>The units of other players in this battle. They appear in the album after the victory.</summary>
    public uint[] met = [];
    /// <summary>The factors of the campaigns that were open when the battle began.</summary>
    public Dictionary<GameConfig.MissionCampaignType, float> promises = [];
    /// <summary>How often the player has continued for a jewel.</summary>
    public int continues;
    public DropUnitData[] drops = [];
    public DropGemData[] gems = [];
    /// <summary>The other players in the battle, with the luck of their leaders. Empty for a player who fights alone.</summary>
    public Dictionary<ulong, uint> companions = [];
    /// <summary>Whether another player is the host. A guest keeps what was picked up, but hasn't won the mission.</summary>
    public bool isGuest;
    /// <summary>Whether a guest has already been paid for the victory. The host's stamina isn't returned then.</summary>
    public bool hasPaidGuest;
    /// <summary>The enemy set of each map, or of each floor of the tower.</summary>
    public uint[] enemySets = [];
}

/// <summary>What the server stores about a player in the arena. The points are in the player's record.</summary>
internal sealed class ArenaStanding
{
    /// <summary>The round of the player's last visit, counted in months.</summary>
    public int round;
    public OrderedDictionary<string, PvPOpponentPhantomData> phantoms = new();
    /// <summary>The player's result in the last round of each arena, with the number of that round.</summary>
    public OrderedDictionary<string, PastArena> past = new();
    /// <summary>The battle that has begun, and its opponent.</summary>
    public string? battle;
    public ulong opponent;
    /// <summary>The factor of the campaign that was open when the battle began.</summary>
    public float promise;
}

/// <summary>What the server stores about a player in the league.</summary>
internal sealed class LeagueStanding
{
    /// <summary>The cycle of the player's last visit, counted in months.</summary>
    public int round;
    public RtPvP2Data standing = new();
    public LeagueBattle? battle;
    /// <summary>A battle that a host has prepared for this player.</summary>
    public LeagueBattle? offered;
    /// <summary>The latest victories that this player reported before the opponent did.</summary>
    public List<LeagueBattle> won = [];
    /// <summary>The latest matches and practice matches, newest first.</summary>
    public List<RtPvP2LogCurrentData> matches = [], practiceMatches = [];
    public uint lastMatch;
    public RtPvP2PracticeData practice = new();
    /// <summary>The player's last result in each cycle.</summary>
    public OrderedDictionary<string, PastLeague> past = new();
}

/// <summary>A league battle that has begun. Both players have its key.</summary>
internal sealed class LeagueBattle
{
    public string hash = "";
    public DateTime began;
    public ulong opponent;
    /// <summary>The opponent's points and team when the battle began. Null in old records.</summary>
    public string? opponentInfo;
    public bool isPractice;
    /// <summary>Whether the guest has begun it, too. Until then, it can be neither won nor lost.</summary>
    public bool isJoined;
    /// <summary>The factors of the campaigns that were open when the battle began, in thousandths.</summary>
    public Dictionary<GameConfig.RtPvP2CampaignType, ushort> promises = [];
    /// <summary>The opponent's result, if the opponent reported first.</summary>
    public GameConfig.LeagueResultType? toldByOther;
    /// <summary>What a victory has paid, and its number in the player's list of matches.</summary>
    public uint titlePoints, rankPoints, coins, number;
}

internal sealed class PastLeague
{
    /// <summary>When the cycle was, counted in months, since it returns every year. 0 in old records.</summary>
    public int round;
    public bool hasPlayed;
    public RtPvP2Data end = new();
    public RtPvP2RankingData row = new();
    /// <summary>Only needed if the clock was ahead and is set back into this cycle.</summary>
    public List<RtPvP2LogCurrentData> matches = [];
}

internal sealed class PastArena
{
    public int round;
    public PvPRankingData end = new();
}

internal sealed class JewelMove
{
    public DateTime date;
    public long change;
}
