using Net;
using Utility;
using static NetworkManager;

namespace Server;

/// <summary>The arenas, of which a different one is open each month, and their rankings.</summary>
internal sealed partial class Api
{
    private const int MostRanked = 100, RankedAbove = 2, RankedAround = 10, MonthsOfYear = 12;

    /// <summary>The round from which the rounds of each arena are counted. All earlier ones count as the first.</summary>
    private const int FirstRound = 2026 * MonthsOfYear;

    /// <summary>The first id of the computer's players in the arena. Their ids look like those of real players, and follow those of the helpers.</summary>
    private const ulong FirstArenaPlayer = 90000001000;

    private void AddArena()
    {
        Change<PvPTopBodyData, ResPvPTop>(EnterArena);
        Tell<OpponentListRequestBodyData, ResOpponentList>(OfferOpponents);
        Change<PvPStartRequestBodyData, ResPvPStart>(BeginArenaBattle);
        Change<PvPResultRequestBodyData, ResPvPResult>(SettleArenaBattle);
        Tell<RankingSelfRequestBodyData, ResRankingSelf>((request, visit) => Ranked(request.pvp_id, new ResRankingSelf { ranking = RankOf(visit.player) }));
        Tell<RankingTotalRequestBodyData, ResRankingTotal>((request, visit) =>
            Ranked(request.pvp_id, new ResRankingTotal { ranking_list = List(Rank(visit.player, OpenRound).Take(MostRanked)) }));
        Tell<RankingAroundRequestBodyData, ResRankingTotal>((request, visit) =>
            Ranked(request.pvp_id, new ResRankingTotal { ranking_list = List(Around(visit.player, Rank(visit.player, OpenRound))) }));
        Tell<RankingFriendRequestBodyData, ResRankingFriend>((request, visit) => Ranked(request.pvp_id, new ResRankingFriend
        {
            ranking_list = List(AmongFriends(visit.player, Rank(visit.player, OpenRound))),
        }));
        Tell<RankingLogListRequestBodyData, ResRankingLogList>((_, visit) => new ResRankingLogList
        {
            m_pvp = new(visit.player.arena.past.Where(past => past.Value.round != visit.player.arena.round).Select(past =>
                KeyValuePair.Create(past.Key, new PvPLogListData { pvp_id = uint.Parse(past.Key), times = (ushort)TimesOf(past.Value.round) }))),
        });
        Tell<RankingLogRequestBodyData, ResRankingLog>((request, visit) => visit.player.arena.past.TryGetValue($"{request.pvp_id}", out var past)
            ? new ResRankingLog { ranking_list = List(Rank(visit.player, past.round)) }
            : Refuse<ResRankingLog>(StatusCode.NotOpenPvp));
    }

    // ---- which arena is open ------------------------------------------------------------------------------------

    internal static int RoundOf(DateTime day) => day.Year * MonthsOfYear + day.Month - 1;

    private uint ArenaOf(int round) => (uint)tables.Arenas[round % tables.Arenas.Count].arenaData.PvPId;

    private static int OpenRound => RoundOf(Clock.Now);

    private uint OpenArena => ArenaOf(OpenRound);

    /// <summary>Returns the number of the round among the rounds of its arena.</summary>
    private int TimesOf(int round) => Math.Max(0, round - FirstRound) / tables.Arenas.Count + 1;

    /// <summary>Adds this month's arena and the next one, for players who play past midnight.</summary>
    private void OpenArenas(ResStartUp start)
    {
        var first = new DateTime(Clock.Now.Year, Clock.Now.Month, 1);
        for (int ahead = 0; ahead < Math.Min(2, tables.Arenas.Count); ahead++, first = first.AddMonths(1))
        {
            uint id = ArenaOf(RoundOf(first));
            start.m_pvp[$"{id}"] = new PvPData { pvp_id = id, op_date = first, ed_date = first.AddMonths(1).AddSeconds(-1) };
        }
    }

    private ResPvPTop EnterArena(PvPTopBodyData request, Visit visit)
    {
        EndOldRound(visit.player);
        string arena = $"{OpenArena}";
        InvitePhantoms(visit.player);
        var rewards = PhantomRewardsNow.Select(reward => KeyValuePair.Create($"{reward.phantom_rank}",
            new PvPPhantomRewardData { pvp_id = OpenArena, phantom_rank = reward.phantom_rank, item_package = reward.item_package,
                limit_get_num = reward.limit_get_num }));
        return new ResPvPTop { m_pvp_phantom_reward = new() { [arena] = new(rewards) }, u_pvp_phantom = new() { [arena] = visit.player.arena.phantoms },
            u_pvp = visit.player.record.u_pvp, ranking = RankOf(visit.player) };
    }

    /// <summary>
    /// Pays for the player's last round and begins a new one. If the clock was only ahead, the player continues in the earlier round. A battle that isn't over
    /// yet counts for the new round.
    /// </summary>
    private void EndOldRound(Player player)
    {
        var (standing, now) = (player.arena, OpenRound);
        if (standing.round == now) return;
        uint last = ArenaOf(standing.round), next = ArenaOf(now);
        var kept = standing.past.GetValueOrDefault($"{next}");
        if (standing.round != 0 && player.record.u_pvp.ContainsKey($"{last}"))
        {
            ulong paidPlace = standing.past.GetValueOrDefault($"{last}") is { } before && before.round == standing.round ? before.end.ranking : ulong.MaxValue;
            var end = Rank(player, standing.round).Find(row => row.id == player.id).row;
            standing.past[$"{last}"] = new PastArena { round = standing.round, end = end };
            var band = tables.Arenas.First(arena => arena.arenaData.PvPId == last).arenaRankingRewards.Find(band => (ulong)band.rankingStart <= end.ranking && end.ranking <= (ulong)band.rankingEnd);
            if (band != null && (ulong)band.rankingEnd < paidPlace) player.Give(band, new("arena_rank_gift", end.ranking));
        }
        player.record.u_pvp.Remove($"{last}");
        player.record.u_pvp.Remove($"{next}"); // from a round long ago
        if (kept?.round == now)
            player.record.u_pvp[$"{next}"] = new PlayerPvPData { pvp_id = next, pvp_point = kept.end.pvp_point,
                win_count = kept.end.win_count, lose_count = kept.end.lose_count };
        foreach (var phantom in standing.phantoms.Values) phantom.pvp_id = next;
        standing.round = now;
    }

    // ---- the ranking --------------------------------------------------------------------------------------------

    private T Ranked<T>(uint arena, T answer) where T : CommonData, new() => arena == OpenArena ? answer : Refuse<T>(StatusCode.ClosedPvp);

    private static OrderedDictionary<string, PvPRankingData> List(IEnumerable<(ulong id, PvPRankingData row)> ranked) =>
        new(ranked.Select(static entry => KeyValuePair.Create($"{entry.id}", entry.row)));

    /// <summary>Returns the players who can be ranked: the newest ones, the player's friends, and the player.</summary>
    private IEnumerable<Player> RankedWith(Player player) =>
        store.FindOthers(player.id, MostRanked).Union(player.friends.Select(store.Find).OfType<Player>()).Append(player);

    /// <summary>Returns those of them who took part, with their results.</summary>
    private IEnumerable<(Player player, T standing)> RankedWith<T>(Player player, Func<Player, T?> standingOf) where T : class
    {
        foreach (var other in RankedWith(player))
            if (standingOf(other) is { } standing) yield return (other, standing);
    }

    private static IEnumerable<(ulong id, T row)> AmongFriends<T>(Player player, List<(ulong id, T row)> ranked) =>
        ranked.Where(entry => entry.id == player.id || player.friends.Contains(entry.id));

    /// <summary>Returns the rows above and below the player. Empty if the player isn't ranked.</summary>
    private static IEnumerable<(ulong id, T row)> Around<T>(Player player, List<(ulong id, T row)> ranked)
    {
        int own = ranked.FindIndex(entry => entry.id == player.id);
        return own < 0 ? [] : ranked.Skip(own - RankedAbove).Take(2 * RankedAround + 1);
    }

    private uint RankOf(Player player) => (uint)Rank(player, OpenRound).Find(row => row.id == player.id).row.ranking;

    /// <summary>Ranks all players who took part, and the player. Players with the same points share a place.</summary>
    private List<(ulong id, PvPRankingData row)> Rank(Player player, int round)
    {
        var rows = RankedWith(player, other => FindInArena(other, round) ?? (other == player ? DescribeInArena(other, new()) : null))
            .Select(static entry => (entry.player.id, row: entry.standing))
            .Concat(Computers(round, player, Contest.Arena).Select(entry => (entry.id, row: SoFar(entry.id, entry.row, round))))
            .OrderByDescending(static entry => entry.row.pvp_point)
            .ThenByDescending(static entry => entry.row.win_count + entry.row.lose_count).ThenBy(static entry => entry.id).ToList();
        for (int place = 0; place < rows.Count; place++)
            rows[place].row.ranking = place > 0 && rows[place].row.pvp_point == rows[place - 1].row.pvp_point ? rows[place - 1].row.ranking : (ulong)place + 1;
        return rows;
    }

    /// <summary>
    /// Returns the computer's players, including those who lend units, with their results at the end of the round. The results of past rounds don't change,
    /// since they depend on the rank that the player had then.
    /// </summary>
    /// <param name="contest">Arena and league have different results.</param>
    private IEnumerable<(ulong id, PvPRankingData row)> Computers(int round, Player viewer, Contest contest)
    {
        uint now = viewer.status.player_rank, rank = round < OpenRound ? viewer.ranks.GetValueOrDefault(round, now) : now;
        return tables.ArenaPlayers.Select(static (row, place) => (id: FirstArenaPlayer + (ulong)place, row))
            .Concat(tables.Helpers.Select(helper => (id: helper.player_id, row: Enrol(KeepUp(helper, rank)))))
            .Select((entry, place) => (entry.id, InRound(new RandomMT((uint)((round * MostRanked + place) * 2 + (int)contest)), Named(entry.row, viewer))));
    }

    private enum Contest { Arena, League }

    /// <summary>
    /// Ranks a helper like the strongest of the computer's players whose leader isn't above the helper's level, and adds two units of that player's team.
    /// </summary>
    private PvPRankingData Enrol(FriendData helper)
    {
        var row = tables.ArenaPlayers.Last(row => row.u_chara.Values.First().chara_level <= helper.chara_level).Clone();
        var forms = tables.Forms(helper.chara_id);
        (row.player_name, row.player_rank, row.rtpvp2_frame_id) = (helper.player_name, helper.player_rank, helper.rtpvp2_frame_id);
        row.u_chara = ListTeam([helper, .. row.u_chara.Values.Where(unit => !forms.Contains(unit.chara_id)).Take(2)]);
        return row;
    }

    /// <summary>
    /// Varies the results from month to month, differently for each of the computer's players. <see cref="Random"/> isn't used because its results are too
    /// similar for neighbouring seeds.
    /// </summary>
    private static PvPRankingData InRound(RandomMT fate, PvPRankingData row)
    {
        float luck = fate.Next(70, 121) / 100f;
        (row.pvp_point, row.win_count, row.lose_count) = ((uint)(row.pvp_point * luck), (uint)(row.win_count * luck), (uint)(row.lose_count / luck));
        return row;
    }

    /// <summary>Returns the results up to now, battle by battle.</summary>
    private static PvPRankingData SoFar(ulong id, PvPRankingData end, int round)
    {
        var (now, lastDay) = (end.Clone(), DateTime.DaysInMonth(Clock.Now.Year, Clock.Now.Month));
        (now.win_count, now.lose_count) = Outcomes(end, Fought(end.win_count + end.lose_count, id, round, 1, lastDay));
        (now.pvp_point, now.end_point) = (end.pvp_point * Worth(now) / Worth(end), end.pvp_point);
        return now;

        static uint Worth(PvPRankingData row) => 6 * row.win_count + row.lose_count;
    }

    /// <summary>Spreads the victories evenly over the round, beginning with a victory.</summary>
    private static (uint won, uint lost) Outcomes(PvPRankingData end, uint fought)
    {
        uint all = end.win_count + end.lose_count, won = (end.win_count * fought + all - 1) / all;
        return (won, fought - won);
    }

    /// <summary>
    /// Returns how many battles between two days of a round one of the computer's players has finished. Some players are faster than others, and half of them
    /// finish one right at the start. All battles are finished on the last evening, so that the places shown then are those that are paid.
    /// </summary>
    private static uint Fought(uint all, ulong id, int round, int from, int to)
    {
        const double Evening = 0.75;
        if (round != OpenRound) return all;
        double share = Passed(from, to + Evening);
        var fate = new Random((int)(id % 10000) * 100 + round + from);
        return share == 0 ? 0 : Math.Min(all, (uint)(all * Math.Pow(share, fate.Next(85, 121) / 100.0) + 2 * fate.NextDouble()));
    }

    /// <summary>Returns which share of the time between two days of this month has passed.</summary>
    private static double Passed(double from, double to) =>
        Math.Clamp(((Clock.Now - new DateTime(Clock.Now.Year, Clock.Now.Month, 1)).TotalDays + 1 - from) / (to - from), 0, 1);

    /// <summary>Returns a copy with the player's name in the viewer's language.</summary>
    private PvPRankingData Named(PvPRankingData row, Player viewer)
    {
        var named = row.Clone();
        named.player_name = tables.Text(viewer.language, row.player_name);
        return named;
    }

    /// <summary>Null if the player didn't take part in that round.</summary>
    private PvPRankingData? FindInArena(Player player, int round)
    {
        string arena = $"{ArenaOf(round)}";
        if (player.arena.round == round) return DescribeInArena(player, player.record.u_pvp.GetValueOrDefault(arena) ?? new());
        return player.arena.past.GetValueOrDefault(arena) is { } past && past.round == round ? past.end.Clone() : null;
    }

    private static PvPRankingData DescribeInArena(Player player, PlayerPvPData standing) => new()
    {
        player_name = player.record.player_name, player_rank = player.status.player_rank, pvp_point = standing.pvp_point,
        end_point = standing.pvp_point, win_count = standing.win_count, lose_count = standing.lose_count,
        rtpvp2_frame_id = player.record.rtpvp2_frame_id, u_chara = ListTeam(UnitsOf(player, player.record.u_chara_team_pvp.Current())),
    };

    private static OrderedDictionary<string, PvPMemberCharaData> ListTeam(IEnumerable<CharaUnitData> team) => new(team.Select(static (unit, place) =>
        KeyValuePair.Create($"{place + 1}", new PvPMemberCharaData(unit) { member_no = (ulong)place + 1 })));

    private static IEnumerable<CharaData> UnitsOf(Player player, CharaTeam team) => MembersOf(team).Select(member => player.record.u_chara[$"{member}"]);
}
