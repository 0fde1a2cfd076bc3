using Net;
using static GameConfig;
using static NetworkManager;
using SeasonType = RTPvPChampSeasonData.SeasonType;

namespace Server;

/// <summary>League battles: the opponents and the rewards.</summary>
internal sealed partial class Api
{
    private const uint Thousandths = 1000, MostTitlePoints = 9999999;

    /// <summary>The number of victories whose rewards are stored until the opponent has reported a result, too.</summary>
    private const int MostUntold = 10;

    /// <summary>The shortest time in which one of the computer's teams can be beaten. Real players may give up at once.</summary>
    internal static readonly TimeSpan ShortestVictory = TimeSpan.FromSeconds(20);

    private void AddLeagueBattles()
    {
        Tell<RtPvP2MatchingRequestBodyData, CommonData>(static (request, _) => request.rtpvp2_id == OpenCycle ? new CommonData()
            : Refuse<CommonData>(StatusCode.ClosedRtpvp2Cycle));
        Change<RtPvP2StartHostRequestBodyData, ResRtPvP2StartHost>((request, visit) => InLeague(request.rtpvp2_id, visit,
            () => CanPlay(visit.player) ? BeginLeagueBattle<ResRtPvP2StartHost>(visit, request.opponent_player_id, request.hash,
                isPractice: false) : Refuse<ResRtPvP2StartHost>(StatusCode.ClosedRtpvp2Season)));
        Change<RtPvP2PracticeStartHostRequestBodyData, ResRtPvP2PracticeStartHost>((request, visit) => InLeague(request.rtpvp2_id, visit,
            () => BeginLeagueBattle<ResRtPvP2PracticeStartHost>(visit, request.opponent_player_id, request.hash, isPractice: true)));
        // The server has checked the final's hours for the host. They may end before the guest joins.
        Change<RtPvP2StartGuestRequestBodyData, ResRtPvP2StartGuest>((request, visit) => InLeague(request.rtpvp2_id, visit,
            () => IsQualified(visit.player) ? JoinLeagueBattle<ResRtPvP2StartGuest>(visit, isPractice: false)
                : Refuse<ResRtPvP2StartGuest>(StatusCode.ClosedRtpvp2Season)));
        Change<RtPvP2PracticeStartGuestRequestBodyData, ResRtPvP2PracticeStartGuest>((request, visit) => InLeague(request.rtpvp2_id, visit,
            () => JoinLeagueBattle<ResRtPvP2PracticeStartGuest>(visit, isPractice: true)));
        Change<RtPvP2ResultRequestBodyData, ResRtPvP2Result>(SettleLeagueBattle);
        Change<RtPvP2PracticeResultRequestBodyData, ResRtPvP2PracticeResult>((request, visit) =>
        {
            var league = visit.player.league;
            if (league.battle is not { } battle || EndBattle(visit, request.hash, request.result, isPractice: true) is not { } outcome)
                return Refuse<ResRtPvP2PracticeResult>(StatusCode.ConflictGuest);
            if (outcome == LeagueResultType.Win) league.practice.win_count++;
            else if (outcome == LeagueResultType.Lose) league.practice.lose_count++;
            else league.practice.draw_count++;
            if (battle.toldByOther == LeagueResultType.Win && outcome == LeagueResultType.Draw) TakeBackPractice(visit, battle.opponent);
            return new ResRtPvP2PracticeResult();
        });
    }

    /// <summary>Corrects the list of the player who has reported first, as <see cref="TakeBack"/> does for ranked matches.</summary>
    private void TakeBackPractice(Visit visit, ulong opponent)
    {
        if (store.Find(opponent) is not { league: var league } other
            || league.practiceMatches.Find(match => match.player_id == visit.player.id) is not { result: (ushort)LeagueResultType.Win } row) return;
        row.result = (ushort)LeagueResultType.Draw;
        league.practice.win_count--;
        league.practice.draw_count++;
        visit.Change(other);
    }

    /// <summary>Whether the player can play now. The final is only open in its hours.</summary>
    private static bool CanPlay(Player player) => IsQualified(player) && (SeasonOf(player) != SeasonType.Final || new OpenMarks(FinalHours)[Clock.Now.Hour]);

    /// <summary>The final is only for players who have reached it.</summary>
    private static bool IsQualified(Player player) => SeasonOf(player) != SeasonType.Final || player.league.standing.final_status == (byte)FinalStatus.Complete;

    /// <summary>The host prepares the battle for both players. Until the guest joins, it can't be won, and it doesn't replace the guest's own battle.</summary>
    private T BeginLeagueBattle<T>(Visit visit, ulong opponent, string hash, bool isPractice) where T : CommonData, new()
    {
        bool isPlayer = opponent >= Player.FirstId;
        if (string.IsNullOrEmpty(hash) || opponent == visit.player.id || !isPlayer && tables.LeagueOpponent(opponent) == null)
            return Refuse<T>(StatusCode.Conflict);
        // Players who haven't entered the room, or have just left it, can't be drawn into a match.
        if (isPlayer && !companionsOf(visit.player.id).Contains(opponent)) return Refuse<T>(StatusCode.ConflictGuest);
        var other = isPlayer ? store.Find(opponent) : null;
        visit.player.league.battle = Prepare(visit.player, opponent);
        if (other == null) return new T();
        other.league.offered = Prepare(other, visit.player.id);
        visit.Change(other);
        return new T();

        LeagueBattle Prepare(Player one, ulong against) => new() { hash = hash, began = Clock.Now, opponent = against, opponentInfo = InfoOf(against),
            isPractice = isPractice, isJoined = !isPlayer,
            promises = Enum.GetValues<RtPvP2CampaignType>().ToDictionary(static kind => kind, kind => LeagueFactor(SeasonOf(one), kind)) };
    }

    /// <summary>Refuses to join if the host has gone on to another match.</summary>
    private T JoinLeagueBattle<T>(Visit visit, bool isPractice) where T : CommonData, new()
    {
        var league = visit.player.league;
        if (league.offered is not { } battle || battle.isPractice != isPractice || OpponentIn(battle) is not { } host)
            return Refuse<T>(StatusCode.ConflictGuest);
        battle.isJoined = host.league.battle!.isJoined = true;
        (league.battle, league.offered) = (battle, null);
        visit.Change(host);
        return new T();
    }

    /// <summary>Null if the battle is over for the opponent.</summary>
    private Player? OpponentIn(LeagueBattle battle) => store.Find(battle.opponent) is { } other && other.league.battle?.hash == battle.hash ? other : null;

    /// <summary>
    /// Adds the battle to the player's list, and returns its result. Null if the player has already reported it, if the opponent never joined, or if it can't
    /// have ended like that yet.
    /// </summary>
    private LeagueResultType? EndBattle(Visit visit, string hash, uint result, bool isPractice)
    {
        var (league, outcome) = (visit.player.league, (LeagueResultType)result);
        if (league.battle is not { isJoined: true } battle || battle.hash != hash || battle.isPractice != isPractice || !Enum.IsDefined(outcome)) return null;
        // If the clock was set back in the meantime, the battle's length is unknown.
        bool isTooEarly = battle.began <= Clock.Now && Clock.Now < battle.began + ShortestVictory;
        if (outcome != LeagueResultType.Lose && battle.opponent < Player.FirstId && isTooEarly) return null;
        // If the players report results that don't match, it is unknown who is right, so it is a draw. But both have lost if both connections broke.
        if (battle.toldByOther is { } told && told != Opposite(outcome) && outcome != LeagueResultType.Lose) outcome = LeagueResultType.Draw;
        var list = isPractice ? league.practiceMatches : league.matches;
        list.Insert(0, new RtPvP2LogCurrentData
        {
            seq = ++league.lastMatch, player_id = battle.opponent, player_name = NameOf(battle.opponent),
            opponent_info = battle.opponentInfo ?? InfoOf(battle.opponent),
            frame_id = store.Find(battle.opponent)?.record.rtpvp2_frame_id ?? 0, result = (ushort)outcome,
            final_title_flag = TitleOfPlayer(battle.opponent) == tables.LeagueTitles[^1].titleId, cpu_only_flag = battle.opponent < Player.FirstId,
        });
        if (list.Count > MostMatches) list.RemoveAt(MostMatches);
        league.battle = null;
        if (OpponentIn(battle) is { } other)
        {
            other.league.battle!.toldByOther = outcome;
            visit.Change(other);
        }
        return outcome;
    }

    private static LeagueResultType Opposite(LeagueResultType outcome) => outcome switch
    {
        LeagueResultType.Win => LeagueResultType.Lose,
        LeagueResultType.Lose => LeagueResultType.Win,
        _ => outcome,
    };

    private ResRtPvP2Result SettleLeagueBattle(RtPvP2ResultRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        EndOldCycle(player);
        if (player.league.battle is not { } battle || EndBattle(visit, request.hash, request.result, isPractice: false) is not { } outcome)
            return Refuse<ResRtPvP2Result>(StatusCode.ConflictGuest);
        if (battle.toldByOther == LeagueResultType.Win && outcome == LeagueResultType.Draw) TakeBack(visit, battle, request);
        var answer = PayLeagueBattle(player, battle, outcome, request);
        AddExperience(visit, tables.LeagueBonus(LeaguePoints.Experience, LeagueCause.Outcome, outcome, 1));
        if (player.league.standing.title_id > LastAcademyTitle) player.record.rtpvp2_academy_flag = 0;
        (answer.u_rtpvp2, answer.u_status) = (Standings(player), player.status);
        return answer;
    }

    /// <summary>
    /// Two players can't both have won, so it was a draw for both. The one who reported first has been paid for a victory, which is corrected here.
    /// </summary>
    private void TakeBack(Visit visit, LeagueBattle battle, RtPvP2ResultRequestBodyData request)
    {
        if (store.Find(battle.opponent) is not { } other || other.league.won.Find(won => won.hash == battle.hash) is not { } won) return;
        var (own, status) = (other.league.standing, other.status);
        other.league.won.Remove(won);
        (own.win_count, own.total_win_count) = ((ushort)(own.win_count - 1), own.total_win_count - 1);
        own.title_pt -= Math.Min(own.title_pt, won.titlePoints);
        own.title_id = TitleOf(own.title_pt).titleId;
        own.ranking_pt -= Math.Min(own.ranking_pt, won.rankPoints);
        status.jewel_special -= Math.Min(status.jewel_special, won.coins);
        if (other.league.matches.Find(match => match.seq == won.number) is { } row) row.result = (ushort)LeagueResultType.Draw;
        PayLeagueBattle(other, won, LeagueResultType.Draw, request);
        visit.Change(other);
    }

    /// <summary>Counts a battle for the season in which it began, unless a new month has begun since.</summary>
    private ResRtPvP2Result PayLeagueBattle(Player player, LeagueBattle battle, LeagueResultType outcome, RtPvP2ResultRequestBodyData request)
    {
        var (own, season) = (player.league.standing, SeasonOf(player, RoundOf(battle.began) == OpenRound ? battle.began : Clock.Now));
        var (titlePoints, rankPoints, coins) = (own.title_pt, own.ranking_pt, player.status.jewel_special);
        CountOutcome(own, outcome);
        // A player who has done everything that is possible before the final only practises.
        bool isDone = season == SeasonType.Prelim && own.final_status != (byte)FinalStatus.NotAchievedTitle;
        var answer = new ResRtPvP2Result { sa_correction_title_pt = Thousandths, sa_correction_ranking_pt = Thousandths,
            sa_correction_jewel_special = Thousandths };
        if (!isDone)
        {
            AddLeagueBonuses(answer, player, season);
            PayLeagueBattle(answer, player, new(tables, own, outcome, TitleOfPlayer(battle.opponent), request, LuckOf(player),
                kind => Math.Max(battle.promises.GetValueOrDefault(kind), LeagueFactor(season, kind))), season);
        }
        if (outcome != LeagueResultType.Win || battle.opponent < Player.FirstId || battle.toldByOther != null) return answer;
        (battle.titlePoints, battle.rankPoints, battle.coins) = (own.title_pt - titlePoints, own.ranking_pt - rankPoints, player.status.jewel_special - coins);
        battle.number = player.league.lastMatch;
        player.league.won.Add(battle);
        if (player.league.won.Count > MostUntold) player.league.won.RemoveAt(0);
        return answer;
    }

    /// <summary>Only the team's best bonus unit counts, for each kind of points.</summary>
    private void AddLeagueBonuses(ResRtPvP2Result answer, Player player, SeasonType season)
    {
        var cycle = tables.LeagueCycle(OpenCycle);
        uint id = season switch { SeasonType.Prelim => cycle.seasonId_p, SeasonType.Final => cycle.seasonId_f, SeasonType.Exhibition => cycle.seasonId_e, _ => 0 };
        answer.sa_correction_title_pt = Find(static unit => unit.isPoint * unit.titlePointRate);
        answer.sa_correction_ranking_pt = Find(static unit => unit.isPoint * unit.rankPointRate);
        answer.sa_correction_jewel_special = Find(static unit => unit.isReward * unit.leagueCoinRate);

        uint Find(Func<SpecialAttackInputParam, int> rate) => Math.Max(Thousandths,
            FindBonus(StageCategory.RTPvPChamp, (int)id, MembersOf(player.record.u_chara_team_rtpvp2.Current()), player, rate));
    }

    private static void CountOutcome(RtPvP2Data own, LeagueResultType outcome)
    {
        bool isWon = outcome == LeagueResultType.Win, isLost = outcome == LeagueResultType.Lose;
        own.wins_count = isWon ? (ushort)(own.wins_count + 1) : (ushort)0;
        own.loses_count = isLost ? (ushort)(own.loses_count + 1) : (ushort)0;
        if (isWon) (own.win_count, own.total_win_count) = ((ushort)(own.win_count + 1), own.total_win_count + 1);
        else if (isLost) own.lose_count++;
        else own.draw_count++;
    }

    private void PayLeagueBattle(ResRtPvP2Result answer, Player player, LeaguePay pay, SeasonType season)
    {
        var own = player.league.standing;
        pay.Coins(answer);
        new Gains(player, tables).Add([new BoxData(PresentItemType.Gem_Special, Raise(pay.total, answer.sa_correction_jewel_special))]);
        if (season is SeasonType.Academy or SeasonType.Prelim)
        {
            pay.Titles(answer);
            own.title_pt = Math.Min(own.title_pt + Raise(pay.total, answer.sa_correction_title_pt), MostTitlePoints);
            own.title_id = Math.Max(own.title_id, TitleOf(own.title_pt).titleId);
            var cycle = tables.LeagueCycle(OpenCycle);
            if (season == SeasonType.Prelim && own.title_id >= cycle.prelimTitleId_Global)
                own.final_status = (byte)(FinalPlacesTaken(0) < cycle.prelimCount_Global ? FinalStatus.Complete : FinalStatus.NotAchievedJoin);
        }
        if (season != SeasonType.Final) return;
        pay.Ranks(answer);
        own.ranking_pt = pay.isLost ? own.ranking_pt - pay.total
            : own.ranking_pt + Raise(pay.total, answer.sa_correction_ranking_pt);
    }

    private static uint LuckOf(Player player) =>
        (uint)MembersOf(player.record.u_chara_team_rtpvp2.Current()).Sum(member => (long)player.record.u_chara[$"{member}"].luck);

    private uint TitleOfPlayer(ulong id) => tables.LeagueOpponent(id)?.titleId ?? store.Find(id)?.league.standing.title_id ?? 0;
}
