using Net;
using static GameConfig;
using static NetworkManager;
using SeasonType = RTPvPChampSeasonData.SeasonType;

namespace Server;

/// <summary>The league: a cycle a month, who stands where in it, and what its end brings.</summary>
internal sealed partial class Api
{
    private const uint LastAcademyTitle = 2;

    private const int FirstSeasonBanner = 900;

    /// <summary>Days of the month on which preliminaries and final begin and end. Before, between and after them teams meet for practice.</summary>
    private const int PrelimFrom = 3, PrelimTo = 24, FinalFrom = 26, FinalTo = 28;

    /// <summary>The day on which the last place in the final is taken: the computer's players take them one after another.</summary>
    private const int PlacesGone = 22;

    /// <summary>When the final is open. The gaps come every six hours, so that they are alike for players all over the world.</summary>
    private const string FinalHours = "111001111001111001111001";

    /// <summary>The articles about the league, and about what a cycle brings.</summary>
    private const ushort LeagueNews = 4, LeagueRewardNews = 5;

    /// <summary>News that wait for a button open on no page by themselves.</summary>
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

    /// <summary>When a cycle was on last, or the present month.</summary>
    private static int LastRoundOf(uint cycle)
    {
        int now = OpenRound;
        return now - (now + 1 - (int)(cycle % MonthsOfYear)) % MonthsOfYear;
    }

    /// <summary>This month's and the next one, for those who play past midnight.</summary>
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
            // The first exhibition is against the computer, later ones against each other.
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

    /// <summary>They fill from day to day, and in the last days there are none.</summary>
    private uint FinalPlacesTaken(byte own)
    {
        uint all = tables.LeagueCycle(OpenCycle).prelimCount;
        return Math.Min(all, (uint)(all * Passed(PrelimFrom, PlacesGone)) + (own == (byte)FinalStatus.Complete ? 1u : 0));
    }

    private RTPvPChampTitleData TitleOf(uint points) => tables.LeagueTitles.Last(title => title.titlePoint <= points);

    /// <summary>
    /// Pays for the cycle in which the player was last there, and lets him begin anew, but for the academy, which has no end.
    /// When the clock was only ahead, he goes on where he stood, and is paid for what is still to come. A match that isn't over yet counts for the new cycle.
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
        if (kept?.round != now) league.past.Remove($"{cycle}"); // of last year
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
        foreach (var old in player.league.past.Values.SkipLast(3)) old.matches = []; // hardly a clock is ahead for longer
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
