using Net;
using static GameConfig;
using static NetworkManager;
using SeasonType = RTPvPChampSeasonData.SeasonType;

namespace Server;

/// <summary>The league: one cycle each month, the players' standings, and the rewards at the end.</summary>
internal sealed partial class Api
{
    private const uint LastAcademyTitle = 2;

    private const int FirstSeasonBanner = 900;

    /// <summary>The days of the month on which the preliminaries and the final begin and end. All other days are for exhibition matches.</summary>
    private const int PrelimFrom = 3, PrelimTo = 24, FinalFrom = 26, FinalTo = 28;

    /// <summary>The day on which the last place in the final is taken. The computer's players take the places one after another.</summary>
    private const int PlacesGone = 22;

    /// <summary>The hours in which the final is open. The pattern repeats every six hours, so that it is the same for players all over the world.</summary>
    private const string FinalHours = "111001111001111001111001";

    /// <summary>The articles about the league, and about the rewards of a cycle.</summary>
    private const ushort LeagueNews = 4, LeagueRewardNews = 5;

    /// <summary>News with this page never open by themselves, only with a button.</summary>
    private const ushort NoPage = ushort.MaxValue;

    private void AddLeague()
    {
        Change<RtPvP2TopRequestBodyData, ResRtPvP2Top>((request, visit) => InLeague(request.rtpvp2_id, visit,
            () => new ResRtPvP2Top { u_rtpvp2 = Standings(visit.player) }));
        Change<RtPvPTopRequestBodyData, ResRtPvPTop>((_, visit) => InLeague(OpenCycle, visit, () => new ResRtPvPTop
        {
            u_rtpvp = new(Standings(visit.player).Select(static own => KeyValuePair.Create(own.Key, new RtPvPData(own.Value)))),
        }));
        Tell<RtPvP2TopLightRequestBodyData, ResRtPvP2TopLight>((request, visit) => InLeague(request.rtpvp2_id, visit,
            () => new ResRtPvP2TopLight
        {
            u_rtpvp2_light = new(Standings(visit.player).Select(static own =>
                KeyValuePair.Create(own.Key, new RtPvP2LightData { rtpvp2_id = own.Value.rtpvp2_id, ranking = own.Value.ranking,
                    final_count = own.Value.final_count }))),
        }));
        Change<RtPvP2CheckTitleRewardRequestBodyData, ResRtPvP2CheckTitleReward>((request, visit) =>
        {
            EndOldCycle(visit.player);
            return new ResRtPvP2CheckTitleReward();
        });
        AddLeagueBattles();
        AddLeagueRecords();
    }

    // ---- which cycle is open ------------------------------------------------------------------------------------

    private static uint OpenCycle => CycleOf(OpenRound);

    private static uint CycleOf(int round) => (uint)(round % MonthsOfYear + 1);

    /// <summary>Returns the month in which a cycle was open last, which may be the present one.</summary>
    private static int LastRoundOf(uint cycle)
    {
        int now = OpenRound;
        return now - (now + 1 - (int)(cycle % MonthsOfYear)) % MonthsOfYear;
    }

    /// <summary>Returns this month's cycle and the next one, for players who play past midnight.</summary>
    internal static IEnumerable<RtPvP2OpenData> OpenLeagues()
    {
        int now = OpenRound;
        return [DescribeCycle(now), DescribeCycle(now + 1)];
    }

    private static RtPvP2OpenData DescribeCycle(int round)
    {
        var begin = new DateTime(round / MonthsOfYear, round % MonthsOfYear + 1, 1);
        var end = begin.AddMonths(1).AddSeconds(-1);
        return new RtPvP2OpenData
        {
            rtpvp2_id = CycleOf(round), news_id_e = LeagueNews, news_id_p = LeagueNews, news_id_f = LeagueNews,
            news_id_a = LeagueRewardNews, op_date = begin, ed_date = end,
            op_date_p = begin.AddDays(PrelimFrom - 1), ed_date_p = begin.AddDays(PrelimTo)
                .AddSeconds(-1), op_date_f = begin.AddDays(FinalFrom - 1), ed_date_f = begin.AddDays(FinalTo).AddSeconds(-1),
            hours = FinalHours,
            // The first exhibition is against the computer, later ones are against other players.
            op_date_c = $"{begin:yyyy-MM-dd HH:mm:ss}", ed_date_c = $"{begin.AddDays(PrelimFrom - 1).AddSeconds(-1):yyyy-MM-dd HH:mm:ss}",
        };
    }

    private static SeasonType SeasonOf(Player player) => SeasonOf(player, Clock.Now);

    private static SeasonType SeasonOf(Player player, DateTime time) => player.record.rtpvp2_academy_flag != 0 ? SeasonType.Academy : time.Day switch
    {
        >= PrelimFrom and <= PrelimTo => SeasonType.Prelim,
        >= FinalFrom and <= FinalTo => SeasonType.Final,
        _ => SeasonType.Exhibition,
    };

    private T InLeague<T>(uint cycle, Visit visit, Func<T> answer) where T : CommonData, new()
    {
        if (cycle != OpenCycle) return Refuse<T>(StatusCode.ClosedRtpvp2Cycle);
        EndOldCycle(visit.player);
        return answer();
    }

    // ---- the player's standing ----------------------------------------------------------------------------------

    private OrderedDictionary<string, RtPvP2Data> Standings(Player player)
    {
        var own = player.league.standing;
        own.ranking = own.ranking_pt == 0 ? 0 : Place(player);
        own.final_count = FinalPlacesTaken(own.final_status);
        player.record.u_rtpvp2[$"{own.rtpvp2_id}"] = new PlayerRtPvP2Data { rtpvp2_id = own.rtpvp2_id, final_status = own.final_status,
            final_count = own.final_count };
        player.record.rtpvp2_title_id = own.title_id;
        return new() { [$"{own.rtpvp2_id}"] = own };
    }

    /// <summary>The places are taken day by day, and in the last days none are left.</summary>
    private uint FinalPlacesTaken(byte own)
    {
        uint all = tables.LeagueCycle(OpenCycle).prelimCount;
        return Math.Min(all, (uint)(all * Passed(PrelimFrom, PlacesGone)) + (own == (byte)FinalStatus.Complete ? 1u : 0));
    }

    private RTPvPChampTitleData TitleOf(uint points) => tables.LeagueTitles.Last(title => title.titlePoint <= points);

    /// <summary>
    /// Pays for the player's last cycle and begins a new one. Players in the academy keep their points, since it has no end. If the clock was only ahead, the
    /// player continues in the earlier cycle, and is paid only for what is still missing. A match that isn't over yet counts for the new cycle.
    /// </summary>
    private void EndOldCycle(Player player)
    {
        var (league, now) = (player.league, OpenRound);
        if (league.round == now) return;
        uint cycle = OpenCycle;
        var kept = league.past.GetValueOrDefault($"{cycle}");
        if (league.round != 0) PayCycle(player, league.standing);
        league.won = [];
        league.matches = kept?.round == now ? kept.matches : [];
        uint points = player.record.rtpvp2_academy_flag != 0 ? league.standing.title_pt
            : tables.LeagueTitles.First(static title => title.titleId > LastAcademyTitle).titlePoint;
        if (kept?.round != now) league.past.Remove($"{cycle}"); // from last year
        var own = league.standing = kept?.round == now ? Json.Read<RtPvP2Data>(Json.Write(kept.end)) : new RtPvP2Data { rtpvp2_id = cycle };
        (own.title_id, own.title_pt) = (Math.Max(own.title_id, TitleOf(points).titleId), Math.Max(own.title_pt, points));
        player.record.rtpvp2_title_id = own.title_id;
        league.round = now;
    }

    private void PayCycle(Player player, RtPvP2Data end)
    {
        string cycle = $"{end.rtpvp2_id}";
        var before = player.league.past.GetValueOrDefault(cycle) is { } past && past.round == player.league.round ? past : null;
        bool isRanked = end.final_status == (byte)FinalStatus.Complete && end.ranking_pt > 0, hasPlayed = end.win_count + end.lose_count + end.draw_count > 0;
        uint place = isRanked ? Place(player) : 0, paidTitle = before is { hasPlayed: true } ? before.end.title_id : 0,
            paidPlace = before is { row.ranking: > 0 } ? before.row.ranking : uint.MaxValue;
        player.league.past[cycle] = new PastLeague { round = player.league.round, end = end, row = RowOf(player, end, place), hasPlayed = hasPlayed,
            matches = player.league.matches };
        foreach (var old in player.league.past.Values.SkipLast(3)) old.matches = []; // clocks are hardly ever ahead for longer
        foreach (var title in tables.LeagueTitleRewards(end.rtpvp2_id).Where(title => title.titleId > paidTitle && title.titleId <= end.title_id && hasPlayed))
            foreach (var reward in title.rewards)
                player.Give(reward, new("league_title_gift", $"title_{title.titleId}"));
        var band = isRanked ? tables.LeaguePlaces(end.rtpvp2_id).Find(band => band.rankingStartGlobal <= place && place <= band.rankingEndGlobal) : null;
        if (band?.rankingEndGlobal < paidPlace)
            foreach (var reward in band.rewards) player.Give(reward, new("league_rank_gift", place));
        player.record.rtpvp2_frame_id = band?.frameIdGlobal ?? 0;
        player.record.rtpvp2_frame_info = new RtPvP2FrameInfoData(player.record.rtpvp2_frame_id) { rtpvp2_id = end.rtpvp2_id, ranking = place };
    }
}
