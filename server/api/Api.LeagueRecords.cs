using Net;
using static NetworkManager;

namespace Server;

/// <summary>The league's rankings, the player's latest battles, and the results of past cycles.</summary>
internal sealed partial class Api
{
    private const int MostMatches = 30;

    /// <summary>The badges of a past cycle: not played, in the preliminaries, in the final.</summary>
    private const int Absent = 1, Qualifier = 2, Finalist = 3;

    private void AddLeagueRecords()
    {
        Tell<RtPvP2LogCurrentBodyData, ResRtPvP2LogCurrent>(static (_, visit) =>
            new ResRtPvP2LogCurrent { log_list = ListMatches(visit.player.league.matches) });
        Tell<RtPvP2PracticeLogCurrentBodyData, ResRtPvP2PracticeLogCurrent>(static (_, visit) =>
        {
            var league = visit.player.league;
            return new ResRtPvP2PracticeLogCurrent
            {
                win_count = league.practice.win_count, lose_count = league.practice.lose_count, draw_count = league.practice.draw_count,
                log_list = ListMatches(league.practiceMatches),
            };
        });
        Tell<RtPvP2RRankingTotalBodyData, ResRtPvP2RRankingTotal>((request, visit) => new ResRtPvP2RRankingTotal
        {
            ranking_list = List(RankLeague(visit.player, LastRoundOf(request.rtpvp2_id)).Take(MostRanked)),
        });
        Tell<RtPvP2RRankingLogBodyData, ResRtPvP2RRankingLog>((request, visit) => new ResRtPvP2RRankingLog
        {
            ranking_list = List(RankLeague(visit.player, LastRoundOf(request.rtpvp2_id)).Take(MostRanked)),
        });
        Tell<RtPvP2TRankingTotalBodyData, ResRtPvP2TRankingTotal>((request, visit) => new ResRtPvP2TRankingTotal
        {
            ranking_list = List(RankTitle(visit.player, request.title_id).Take(MostRanked)),
        });
        Tell<RtPvP2TRankingAroundBodyData, ResRtPvP2TRankingAround>((request, visit) =>
            new ResRtPvP2TRankingAround { ranking_list = List(Around(visit.player, RankTitle(visit.player, request.title_id))) });
        Tell<RtPvPRRankingLogBodyData, ResRtPvPRRankingLog>((request, visit) => new ResRtPvPRRankingLog
        {
            ranking_list = ListByFirstNames(RankLeague(visit.player, LastRoundOf(request.rtpvp_id)).Take(MostRanked)),
        });
        Tell<RtPvPRRankingAroundBodyData, ResRtPvPRRankingAround>((request, visit) => new ResRtPvPRRankingAround
        {
            ranking_list = ListByFirstNames(Around(visit.player, RankLeague(visit.player, LastRoundOf(request.rtpvp_id)))),
        });
        Tell<RtPvPRRankingFriendBodyData, ResRtPvPRRankingFriend>((request, visit) => new ResRtPvPRRankingFriend
        {
            ranking_list = ListByFirstNames(AmongFriends(visit.player, RankLeague(visit.player, LastRoundOf(request.rtpvp_id)))),
        });
        Tell<RtPvPRankingLogListBodyData, ResRtPvPRankingLogList>((_, visit) => new ResRtPvPRankingLogList
        {
            m_rtpvp_list = new(DecidedRounds(visit.player).Select(static round => KeyValuePair.Create($"{CycleOf(round)}", DescribeCycle(round)))),
        });
        Tell<RtPvP2LogPastBodyData, ResRtPvP2LogPast>(static (_, visit) => new ResRtPvP2LogPast
        {
            log_list = new(visit.player.league.past.Where(past => past.Value.round != visit.player.league.round).Reverse()
                .Select(static past => KeyValuePair.Create(past.Key, new RtPvP2LogPastData
            {
                rtpvp2_id = uint.Parse(past.Key), league_badge = !past.Value.hasPlayed ? Absent : past.Value.row.ranking > 0 ? Finalist : Qualifier,
            }))),
        });
        Tell<RtPvP2LogPastDetailBodyData, ResRtPvP2LogPastDetail>(static (request, visit) =>
        {
            if (!visit.player.league.past.TryGetValue($"{request.rtpvp2_id}", out var past) || !past.hasPlayed) return new ResRtPvP2LogPastDetail();
            return new ResRtPvP2LogPastDetail { prelim_league = past.row, final_league = past.row.ranking > 0 ? past.row : new() };
        });
    }

    private static OrderedDictionary<string, RtPvP2LogCurrentData> ListMatches(List<RtPvP2LogCurrentData> matches) =>
        new(matches.Select(static match => KeyValuePair.Create($"{match.seq}", match)));

    // ---- rankings -----------------------------------------------------------------------------------------------

    /// <summary>Returns the player's place in the cycle of the last visit.</summary>
    private uint Place(Player player) => PlaceOf(player.id, player, player.league.round);

    private uint PlaceOf(ulong id, Player viewer, int round) => RankLeague(viewer, round).Find(row => row.id == id).row?.ranking ?? 0;

    /// <summary>Ranks all players who have rank points. Past cycles keep their results.</summary>
    private List<(ulong id, RtPvP2RankingData row)> RankLeague(Player player, int round) =>
        RankLeague(player, round, static standing => standing.ranking_pt > 0, static standing => standing.ranking_pt);

    /// <summary>Ranks all players with a title by their title points.</summary>
    private List<(ulong id, RtPvP2RankingData row)> RankTitle(Player player, uint title) =>
        RankLeague(player, OpenRound, standing => standing.title_id == title, static standing => standing.title_pt);

    /// <summary>
    /// Returns the computer's players with their results. They start like all players, win titles in the preliminaries, and the best of them win rank points in
    /// the final.
    /// </summary>
    private IEnumerable<(ulong id, PvPRankingData row, RtPvP2Data standing)> LeagueComputers(int round, Player viewer)
    {
        const uint FinalPart = 4;
        uint outOfAcademy = tables.LeagueTitles.First(static title => title.titleId > LastAcademyTitle).titlePoint;
        foreach (var (id, end) in Computers(round, viewer, Contest.League))
        {
            uint all = end.win_count + end.lose_count, final = all / FinalPart, prelims = all - final;
            bool isFinalist = TitleOf(end.pvp_point).titleId >= tables.LeagueCycle(CycleOf(round)).prelimTitleId_Global;
            uint foughtFirst = Fought(prelims, id, round, PrelimFrom, isFinalist ? PlacesGone - 1 : PrelimTo);
            uint foughtLast = Fought(final, id, round, FinalFrom, FinalTo);
            var (won, lost) = Outcomes(end, foughtFirst + foughtLast);
            uint first = end.pvp_point < outOfAcademy ? 0 : outOfAcademy, points = first + (end.pvp_point - first) * foughtFirst / prelims;
            yield return (id, end, new RtPvP2Data
            {
                title_pt = points, title_id = TitleOf(points).titleId, win_count = (ushort)won, lose_count = (ushort)lost,
                ranking_pt = isFinalist ? end.pvp_point / FinalPart * foughtLast / final : 0,
            });
        }
    }

    private static RtPvP2Data? Find(Player player, int round) =>
        player.league.round == round ? player.league.standing
            : player.league.past.GetValueOrDefault($"{CycleOf(round)}") is { } past && past.round == round ? past.end : null;

    /// <summary>Returns the cycles of the last year whose final is over and in which one of the ranked players took part, latest first.</summary>
    private IEnumerable<int> DecidedRounds(Player player)
    {
        var players = RankedWith(player).ToList();
        int last = OpenRound - (Clock.Now.Day > FinalTo ? 0 : 1);
        return Enumerable.Range(0, MonthsOfYear - 1).Select(ago => last - ago).Where(round => players.Exists(other => Find(other, round) != null));
    }

    /// <summary>Players with the same points share a place.</summary>
    private List<(ulong id, RtPvP2RankingData row)> RankLeague(Player player, int round, Func<RtPvP2Data, bool> isRanked, Func<RtPvP2Data, uint> measure)
    {
        var players = RankedWith(player, other => Find(other, round) is { } standing && isRanked(standing) ? standing : null)
            .Select(entry => (entry.player.id, points: measure(entry.standing), row: RowOf(entry.player, entry.standing, 0)));
        var computers = LeagueComputers(round, player).Where(entry => isRanked(entry.standing))
            .Select(entry => (entry.id, points: measure(entry.standing), row: RowOf(entry.row, entry.standing)));
        var rows = players.Concat(computers).OrderByDescending(static entry => entry.points).ThenBy(static entry => entry.id).ToList();
        for (int place = 0; place < rows.Count; place++)
            rows[place].row.ranking = place > 0 && rows[place].points == rows[place - 1].points ? rows[place - 1].row.ranking : (uint)place + 1;
        return rows.ConvertAll(static entry => (entry.id, entry.row));
    }

    private static OrderedDictionary<string, RtPvP2RankingData> List(IEnumerable<(ulong id, RtPvP2RankingData row)> ranked) =>
        new(ranked.Select(static entry => KeyValuePair.Create($"{entry.id}", entry.row)));

    private static OrderedDictionary<string, RtPvPRankingData> ListByFirstNames(IEnumerable<(ulong id, RtPvP2RankingData row)> ranked) =>
        new(ranked.Select(static entry => KeyValuePair.Create($"{entry.id}", new RtPvPRankingData(entry.row))));

    private static RtPvP2RankingData RowOf(Player player, RtPvP2Data standing, uint place) => new()
    {
        player_name = player.record.player_name, ranking = place, win_count = standing.win_count, lose_count = standing.lose_count,
        draw_count = standing.draw_count,
        frame_id = player.record.rtpvp2_frame_id, rtpvp2_info = InfoOf(player.status.player_rank, standing, LeagueTeamOf(player)),
    };

    private static RtPvP2RankingData RowOf(PvPRankingData row, RtPvP2Data standing) => new()
    {
        player_name = row.player_name, win_count = standing.win_count, lose_count = standing.lose_count, frame_id = row.rtpvp2_frame_id,
        rtpvp2_info = InfoOf(row.player_rank, standing, row.u_chara.Values),
    };

    // ---- a player in one line -----------------------------------------------------------------------------------

    private string NameOf(ulong id) => tables.LeagueOpponent(id)?.userName ?? store.Find(id)?.record.player_name ?? "";

    private string InfoOf(ulong id)
    {
        if (tables.LeagueOpponent(id) is { } computer)
            return InfoOf(computer.rank, new RtPvP2Data { title_pt = computer.titlePoint, title_id = computer.titleId },
                computer.chara_id.Select((unit, place) => new CharaData(unit)
            {
                chara_level = computer.chara_level[place], luck = computer.chara_luck[place], ability_count = computer.ability_count[place],
            }));
        return store.Find(id) is { } player ? InfoOf(player.status.player_rank, player.league.standing, LeagueTeamOf(player)) : "";
    }

    private static IEnumerable<CharaUnitData> LeagueTeamOf(Player player) =>
        MembersOf(player.record.u_chara_team_rtpvp2.Current()).Select(member => player.record.u_chara[$"{member}"]);

    /// <summary>Writes version, player and team as the client reads them: first one value of all six units, then the next value.</summary>
    private static string InfoOf(uint rank, RtPvP2Data standing, IEnumerable<CharaUnitData> team)
    {
        var units = team.Concat(Enumerable.Range(0, 6).Select(static _ => new CharaData())).Take(6).ToList();
        return string.Join(',', new object[] { 1, rank, standing.title_pt, standing.title_id, standing.ranking_pt, standing.ranking }
            .Concat(units.Select(static unit => (object)unit.chara_id)).Concat(units.Select(static unit => (object)unit.chara_level))
            .Concat(units.Select(static unit => (object)unit.ability_count)).Concat(units.Select(static unit => (object)unit.luck))
            .Concat(units.Select(static unit => (object)unit.plus_s)).Concat(units.Select(static unit => (object)unit.plus_a))
            .Concat(units.Select(static unit => (object)unit.plus_d)).Concat(units.Select(static unit => (object)unit.plus_sp))
            .Concat(units.Select(static unit => (object)unit.exlimit_count)).Concat(units.Select(static unit => (object)unit.grade)));
    }
}
