using Net;
using static NetworkManager;

namespace Server;

/// <summary>All that the server keeps of a player. The record is what the client is given.</summary>
internal sealed partial class Player
{
    /// <summary>Lower ones belong to the computer's players.</summary>
    public const ulong FirstId = 10_000_000_001;

    public ulong id;
    /// <summary>Names the installation that plays as him.</summary>
    public string device = "";
    public string? country;
    /// <summary>The one in which he played last; empty for one that the game doesn't speak.</summary>
    public string language = "";
    public DateTime registered, lastLogin, staminaSince, energySince, leagueSince;
    /// <summary>When he asked for something last.</summary>
    public DateTime lastSeen;
    /// <summary>Until when his things have been looked through for what has run out.</summary>
    public DateTime lapsedUntil;
    public uint loginTotal, loginContinuity;
    /// <summary>On which days he has come, each with its place in the row: a clock that jumps brings none of them twice.</summary>
    public Dictionary<DateTime, uint> loginDays = [];
    /// <summary>By month, the last rank that he had.</summary>
    public Dictionary<int, uint> ranks = [];
    /// <summary>What the news and the events said when he was last here.</summary>
    public string knownNews = "", knownEvents = "";
    /// <summary>How many letters of his first days have come.</summary>
    public uint loginLetters;
    public Welcome welcome = new();
    /// <summary>How often friends and others have taken his unit with them since he was last here, and what he gets for it.</summary>
    public uint helpedFriends, helpedOthers, helpPoints;
    public ulong lastUnit;
    public ResPlayer record = new();
    /// <summary>What was written to him alone, and he has read.</summary>
    public HashSet<ulong> readNotes = [];
    public OrderedDictionary<string, OrderedDictionary<string, AchievementData>> achievements = new();
    /// <summary>His friends, those whom he has asked, and those who have asked him.</summary>
    public List<ulong> friends = [], asked = [], askedBy = [];
    /// <summary>Friends that he marked, and how many have come since he last looked.</summary>
    public List<ulong> favourites = [];
    public uint newFriends;
    public OrderedDictionary<string, MailData> letters = new();
    public ulong lastLetter;
    /// <summary>Payments that have brought their jewels, the last ones of them.</summary>
    public List<string> orders = [];
    public OpenBattle? battle;
    /// <summary>Those with whom he has fought in a room.</summary>
    public HashSet<ulong> met = [];
    /// <summary>The missions on which he has gone along with somebody.</summary>
    public HashSet<uint> accompanied = [];
    /// <summary>He is in the tower.</summary>
    public OpenBattle? climb;
    public ArenaStanding arena = new();
    public LeagueStanding league = new();

    public PlayerStatusData status => record.u_status;

    public string MailHash => $"{lastLetter}-{letters.Count}";

    public ushort NewLetters => (ushort)letters.Values.Count(static letter => letter.new_flag != 0);

    private const ulong FirstPublicId = 100_000_000, PublicIds = 900_000_000;

    /// <summary>What players show each other: nine digits.</summary>
    public static ulong PublicIdOf(ulong id) => FirstPublicId + id % PublicIds;

    /// <summary>The player who shows it, if there is one.</summary>
    public static ulong IdOf(ulong publicId) => FirstId + (publicId - FirstPublicId + PublicIds - FirstId % PublicIds) % PublicIds;

    private const int MostMoves = 100;

    /// <summary>How jewels came and went, the last ones of it.</summary>
    public List<JewelMove> jewelMoves = [];

    public void NoteJewels(long change)
    {
        if (change == 0) return;
        jewelMoves.Add(new() { date = Clock.Now, change = change });
        if (jewelMoves.Count > MostMoves) jewelMoves.RemoveAt(0);
    }

    private const int MostDays = 60;

    public bool HasComeOn(DateTime day) => lastLogin == day || loginDays.ContainsKey(day);

    /// <summary>A new day continues the row in which the day before stands.</summary>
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

    /// <summary>After it come the numbers of a player's units. In a room those of several stand side by side, so nobody else's have them.</summary>
    public static ulong BeforeUnitsOf(ulong id) => (id - FirstId + 1) * UnitsOfEach;

    /// <summary>The units of a new record are numbered from 1.</summary>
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

    /// <summary>The album shows a scout as the player's own from now on. Answers whether he is new: whoever was only met still is.</summary>
    public bool EnterBook(uint scout)
    {
        if (record.u_chara_book.GetValueOrDefault($"{scout}") is { get_flag: not 0 }) return false;
        record.u_chara_book[$"{scout}"] = new CharaBookData(scout, 1);
        return true;
    }

    /// <summary>A new rank fills the bar, and brings as many points for the arena as its bar holds, also beyond it.</summary>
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

    /// <summary>What was bought goes last.</summary>
    public bool PayJewels(uint price)
    {
        if (Jewels < price) return false;
        uint free = Math.Min(price, status.stone_free);
        status.stone_free -= free;
        status.stone_purchase -= price - free;
        NoteJewels(-(long)price);
        return true;
    }

    /// <summary>Pays with a kind of item; the id tells which ticket or limited gem.</summary>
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

    /// <summary>How many he has of a kind that is only counted.</summary>
    public uint StockOf(uint id) => record.u_chara_material.GetValueOrDefault($"{id}")?.num ?? 0;

    public bool PayStamina(uint points) => Pay(ref status.stamina, ref status.stamina_over, points);

    /// <summary>Each arena battle costs a point.</summary>
    public bool PayArenaEnergy() => Pay(ref status.pvp_energy, ref status.pvp_energy_over, 1);

    /// <summary>What the player has beyond a full bar goes first.</summary>
    private static bool Pay(ref uint bar, ref uint over, uint points)
    {
        if (bar + over < points) return false;
        uint first = Math.Min(points, over);
        over -= first;
        bar -= points - first;
        return true;
    }

    /// <summary>Adds what has recovered since the last time, and says when the next point comes.</summary>
    public void Recover(Tables tables)
    {
        BeginRounds(tables);
        status.stamina_recovery_time = (uint)tables.Parameters.secondPerStamina;
        status.pvp_energy_recovery_time = status.league_energy_recovery_time = (uint)tables.Parameters.secondPerArenaTicket;
        uint most = tables.Rank(status.player_rank).stamina;
        // Points beyond the bar fill it first: time would fill it beside them, and the player had both.
        uint moved = Math.Min(status.stamina_over, most - Math.Min(most, status.stamina));
        (status.stamina, status.stamina_over) = (status.stamina + moved, status.stamina_over - moved);
        Recover(ref status.stamina, most, status.stamina_recovery_time, ref staminaSince, out status.stamina_next_recovery_time);
        Recover(ref status.pvp_energy, GameConfig.PVP_STAMINA_MAX, status.pvp_energy_recovery_time, ref energySince, out status.pvp_energy_next_recovery_time);
        Recover(ref status.league_energy, GameConfig.LEAGUE_STAMINA_MAX, status.league_energy_recovery_time, ref leagueSince,
            out status.league_energy_next_recovery_time);
    }

    /// <summary>Letters, offers and events that have ended begin anew, for him too; an event's tokens and tickets are gone.</summary>
    private void BeginRounds(Tables tables)
    {
        var since = lapsedUntil;
        lapsedUntil = Clock.Now;
        if (since == default || since >= lapsedUntil) return; // he is new, or the clock was ahead
        foreach (var draw in tables.Draws.Where(draw => Tables.HasEndedSince(draw.ed_date, since)))
            if (record.u_gasha_rare_counter_each.GetValueOrDefault($"{draw.gasha_rare_id}") is { } counter) (counter.counter_all, counter.counter_daily) = (0, 0);
        foreach (var offer in tables.Exchanges.Where(offer => Tables.HasEndedSince(offer.ed_date, since)))
            record.u_jewel_shop.Remove($"{offer.jewel_shop_id}");
        foreach (var ticket in tables.TicketEnds.Where(ticket => Tables.HasEndedSince(ticket.expire_date, since)))
            record.u_g_ticket.Remove($"{ticket.g_ticket_id}");
        foreach (var gem in tables.LimitedGems.Where(gem => Tables.HasEndedSince(gem.expire_date, since)))
        {
            if (record.u_jewel_limited.TryGetValue($"{gem.jewel_limited_id}", out var own)) own.num = 0; // what they have opened stays open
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

/// <summary>What a player is told when he comes: it stays the same until his session ends or another day begins.</summary>
internal sealed class Welcome
{
    public Guid session;
    public bool hasRowBonus, hasTotalBonus;
    public uint helpedFriends, helpedOthers, helpPoints;
    /// <summary>He was away for long.</summary>
    public LoginBonusComebackInfoData? comeback;
}

/// <summary>A battle that has begun: what it may bring is settled already.</summary>
internal sealed class OpenBattle
{
    public DateTime began = Clock.Now;
    public string hash = "";
    /// <summary>The game's, when it began: no other can go on with it.</summary>
    public string? version;
    public uint mission;
    /// <summary>The stamina that its player has paid; null where it wasn't noted yet.</summary>
    public uint? price;
    public ulong[] team = [];
    /// <summary>Whose scout helps, and what both are paid for it.</summary>
    public ulong helper;
    public uint friendPoints;
    /// <summary>The scouts of others who come along: the album knows them after the victory.</summary>
    public uint[] met = [];
    /// <summary>By how much campaigns raised what it pays when it began.</summary>
    public Dictionary<GameConfig.MissionCampaignType, float> promises = [];
    /// <summary>How often he went on for a jewel.</summary>
    public int continues;
    public DropUnitData[] drops = [];
    public DropGemData[] gems = [];
    /// <summary>Who fights along, and how lucky his leader is. Empty for those who fight alone.</summary>
    public Dictionary<ulong, uint> companions = [];
    /// <summary>Somebody else has set out with him: he gets what he picks up, and hasn't won the mission.</summary>
    public bool isGuest;
    /// <summary>A guest has had his share of the victory: the host's stamina is spent.</summary>
    public bool hasPaidGuest;
    /// <summary>Who waits on each map, or floor of the tower.</summary>
    public uint[] enemySets = [];
}

/// <summary>What the server remembers of a player in the arena. His points stand in his record.</summary>
internal sealed class ArenaStanding
{
    /// <summary>The round in which he was last there, counted in months.</summary>
    public int round;
    public OrderedDictionary<string, PvPOpponentPhantomData> phantoms = new();
    /// <summary>By arena, how its last round ended for him, and which one that was.</summary>
    public OrderedDictionary<string, PastArena> past = new();
    /// <summary>The battle that has begun, and against whom.</summary>
    public string? battle;
    public ulong opponent;
    /// <summary>By how much a campaign raised its points when it began.</summary>
    public float promise;
}

/// <summary>What the server remembers of a player in the league.</summary>
internal sealed class LeagueStanding
{
    /// <summary>The cycle in which he was last there, counted in months.</summary>
    public int round;
    public RtPvP2Data standing = new();
    public LeagueBattle? battle;
    /// <summary>A host has prepared it for him.</summary>
    public LeagueBattle? offered;
    /// <summary>The last ones in which he was the first to tell.</summary>
    public List<LeagueBattle> won = [];
    /// <summary>His last battles, the latest first, and those against friends.</summary>
    public List<RtPvP2LogCurrentData> matches = [], practiceMatches = [];
    public uint lastMatch;
    public RtPvP2PracticeData practice = new();
    /// <summary>By cycle, how its last one ended for him.</summary>
    public OrderedDictionary<string, PastLeague> past = new();
}

/// <summary>A league battle that has begun. Both players know its key.</summary>
internal sealed class LeagueBattle
{
    public string hash = "";
    public DateTime began;
    public ulong opponent;
    public bool isPractice;
    /// <summary>The guest has begun it, too. Before that nobody can win or lose it.</summary>
    public bool isJoined;
    /// <summary>In thousandths, by how much campaigns raised what it pays when it began.</summary>
    public Dictionary<GameConfig.RtPvP2CampaignType, ushort> promises = [];
    /// <summary>How it ended for the other one, if he was the first to say so.</summary>
    public GameConfig.LeagueResultType? toldByOther;
    /// <summary>What a victory has brought, and its number in the player's list.</summary>
    public uint titlePoints, rankPoints, coins, number;
}

internal sealed class PastLeague
{
    /// <summary>Of which year the cycle was, counted in months; 0 for those of long ago.</summary>
    public int round;
    public bool hasPlayed;
    public RtPvP2Data end = new();
    public RtPvP2RankingData row = new();
    /// <summary>Only the clock can lead back to them.</summary>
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
