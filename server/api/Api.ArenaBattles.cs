using Net;
using static GameConfig;
using static NetworkManager;

namespace Server;

/// <summary>Battles in the arena: the opponents and the rewards.</summary>
internal sealed partial class Api
{
    private const int OfferedOpponents = 6, StrongerOpponents = 2;
    private const uint Won = 1;

    /// <summary>For each rank of phantoms: the number of battles until one appears, and the number for which it stays.</summary>
    private static readonly (ushort comes, ushort stays)[] PhantomWays = [default, (3, 5), (8, 5)];

    private const string PhantomDay = "yyyy-MM-dd HH:mm:ss";

    private static bool IsArenaBattle(Player player, string hash) => player.arena.battle != null && player.arena.battle == hash;

    /// <summary>Returns opponents whose teams are about as strong as the player's: some weaker ones, and two stronger ones.</summary>
    private ResOpponentList OfferOpponents(OpponentListRequestBodyData request, Visit visit)
    {
        var all = Rank(visit.player, OpenRound);
        double own = BestStrengthOf(visit.player);
        var others = all.Where(row => row.id != visit.player.id && row.row.u_chara.Count > 0)
            .Select(entry => (entry, strength: StrengthOf(entry.row.u_chara.Values))).OrderBy(static other => other.strength).ToList();
        int first = others.Count(other => other.strength < own) + StrongerOpponents - OfferedOpponents;
        first = Math.Max(0, Math.Min(first, others.Count - OfferedOpponents));
        return new ResOpponentList { ranking = (uint)all.Find(row => row.id == visit.player.id).row.ranking,
            opponent_list = new(others.Skip(first).Take(OfferedOpponents)
                .Select(static other => KeyValuePair.Create($"{other.entry.id}", Oppose(other.entry.id, other.entry.row)))) };
    }

    /// <summary>Multiplies the sums of HP and attack, because a team shares its HP.</summary>
    private double StrengthOf(IEnumerable<CharaUnitData> team)
    {
        var (hp, attack) = (0.0, 0.0);
        foreach (var unit in team)
        {
            var master = tables.Unit(unit.chara_id);
            hp += master.GetHp(unit.chara_level) + unit.plus_s;
            attack += master.GetAtk(unit.chara_level) + unit.plus_a;
        }
        return hp * attack;
    }

    /// <summary>Considers all teams of the player, who could switch to the best one after seeing the opponents.</summary>
    private double BestStrengthOf(Player player) => player.record.u_chara_team_pvp.Values.Max(team => StrengthOf(UnitsOf(player, team)));

    private static PvPOopponentData Oppose(ulong id, PvPRankingData row)
    {
        var leader = row.u_chara.Values.First();
        return new PvPOopponentData
        {
            player_id = id, player_name = row.player_name, player_rank = row.player_rank, pvp_point = row.pvp_point, end_point = row.end_point,
            win_count = row.win_count, lose_count = row.lose_count, ranking = row.ranking,
            chara_id = leader.chara_id, chara_level = leader.chara_level, skill_level = leader.skill_level,
            ability_count = leader.ability_count, luck = leader.luck,
            plus_s = leader.plus_s, plus_a = leader.plus_a, plus_d = leader.plus_d, plus_sp = leader.plus_sp,
            exlimit_count = leader.exlimit_count, grade = leader.grade,
        };
    }

    private ResPvPStart BeginArenaBattle(PvPStartRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        if (request.pvp_id != OpenArena) return Refuse<ResPvPStart>(StatusCode.ClosedPvp);
        EndOldRound(player);
        if (FindTeam(request.opponent_player_id, player) is not { Count: > 0 } team || !player.PayArenaEnergy())
            return Refuse<ResPvPStart>(StatusCode.Conflict);
        player.Recover(tables); // starts the recovery if the energy was full
        (player.arena.battle, player.arena.opponent) = (NewKey(), request.opponent_player_id);
        player.arena.promise = Factor(PvPCampaignType.GetPointCampaign) ?? 0;
        return new ResPvPStart
        {
            u_status = player.status, hash = player.arena.battle,
            opponent_chara_list = new(team.Select(static (unit, place) => KeyValuePair.Create($"{place + 1}",
                new PvPOopponentCharaData(unit) { chara_no = (ulong)place + 1 }))),
        };
    }

    /// <summary>Returns the opponent's units. Null if there is no such opponent.</summary>
    private List<CharaUnitData>? FindTeam(ulong opponent, Player player)
    {
        if (FindPhantom(opponent, player) is { } phantom)
            return [.. phantom.chara_id.Select((id, place) => new CharaData(id) { chara_level = phantom.chara_level[place],
                luck = phantom.chara_luck[place] }).Where(static unit => unit.chara_id != 0)];
        return opponent == player.id ? null : Rank(player, OpenRound).Find(row => row.id == opponent).row?.u_chara.Values.ToList<CharaUnitData>();
    }

    private ResPvPResult SettleArenaBattle(PvPResultRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        if (!IsArenaBattle(player, request.hash)) return Refuse<ResPvPResult>(StatusCode.Conflict);
        bool isWon = request.win_lose == Won;
        var answer = new ResPvPResult { get_pvp_point = PointsFor(player, isWon), u_pvp = player.record.u_pvp, phantom_win_event_info = new() };
        MeetPhantoms(player, isWon, answer);
        EndOldRound(player);
        string arena = $"{OpenArena}";
        if (!player.record.u_pvp.TryGetValue(arena, out var standing)) player.record.u_pvp[arena] = standing = new PlayerPvPData { pvp_id = OpenArena };
        var (before, isFirst) = (standing.pvp_point, standing.win_count + standing.lose_count == 0);
        answer.sa_correction_pvp_point = FindBonus(StageCategory.Arena, (int)OpenArena, MembersOf(player.record.u_chara_team_pvp.Current()), player,
            static unit => unit.isPoint == 0 ? 0 : unit.arenaPoint);
        standing.pvp_point += Raise(answer.get_pvp_point, answer.sa_correction_pvp_point);
        if (isWon) standing.win_count++;
        else standing.lose_count++;
        answer.pvp_floor_event_info = PayFloors(player, isFirst ? -1 : before, standing.pvp_point);
        int battles = (int)(standing.win_count + standing.lose_count);
        if (tables.MatchBonus[battles] is { } reward) player.Give(reward, new("arena_battles_gift", battles));
        if (isWon) Count(visit, Deed.Arena);
        player.arena.battle = null;
        answer.ranking = RankOf(player);
        return answer;
    }

    private uint PointsFor(Player player, bool isWon) => (uint)(PlainPointsFor(player, isWon)
        * Math.Max(player.arena.promise, Factor(PvPCampaignType.GetPointCampaign) ?? 1));

    private uint PlainPointsFor(Player player, bool isWon)
    {
        if (FindPhantom(player.arena.opponent, player) is { } phantom) return isWon ? phantom.winPvPPoint : phantom.losePvPPoint;
        if (!isWon) return ArenaPoints.ForDefeat;
        var all = Rank(player, player.arena.round);
        return ArenaPoints.ForVictory(PointsOf(player.id), PointsOf(player.arena.opponent));

        uint PointsOf(ulong id) => all.Find(row => row.id == id).row?.end_point ?? 0;
    }

    /// <summary>Pays for the floors that were reached since the last battle. A floor is reached with the points that complete the one below.</summary>
    private OrderedDictionary<string, PvPFloorEventInfo> PayFloors(Player player, long before, uint now)
    {
        var arena = tables.Arenas.First(arena => arena.arenaData.PvPId == OpenArena);
        var paid = new OrderedDictionary<string, PvPFloorEventInfo>();
        foreach (var reward in arena.arenaFloorRewards)
        {
            if (arena.arenaPoints.Find(point => point.floor == reward.floor - 1) is not { } needed || needed.apt <= before || needed.apt > now) continue;
            paid[$"{reward.floor}"] = new PvPFloorEventInfo { pvp_floor_id = (uint)reward.floor,
                info = player.Give(reward, new("arena_floor_gift", reward.floor)) };
        }
        return paid;
    }

    // ---- phantoms -----------------------------------------------------------------------------------------------

    /// <summary>Empty on Tuesdays, when the phantoms rest and the arena's guide talks instead.</summary>
    private List<PvPPhantomRewardData> PhantomRewardsNow => Clock.Now.DayOfWeek == DayOfWeek.Tuesday ? [] : tables.PhantomRewards;

    /// <summary>Null unless the phantom has appeared for the player.</summary>
    private ArenaPhantomData? FindPhantom(ulong id, Player player) =>
        player.arena.phantoms.Values.Any(phantom => phantom.phantom_id == id && phantom.encount_count == 0)
            ? tables.Phantoms.Find(phantom => phantom.phantomId == id) : null;

    /// <summary>Chooses a phantom for each rank that has none, if one belongs to the floor on which teams are as strong as the player's.</summary>
    private void InvitePhantoms(Player player)
    {
        double strength = BestStrengthOf(player);
        uint points = tables.ArenaPlayers.FindLast(row => StrengthOf(row.u_chara.Values) <= strength)?.pvp_point ?? 0;
        var arena = tables.Arenas.First(arena => arena.arenaData.PvPId == OpenArena);
        int floor = arena.arenaPoints.Find(point => point.apt > points)?.floor ?? arena.arenaData.floorMax;
        foreach (var reward in PhantomRewardsNow)
        {
            var known = player.arena.phantoms.GetValueOrDefault($"{reward.phantom_rank}");
            if (known is { phantom_id: not 0 }) continue;
            var guests = tables.Phantoms.FindAll(phantom => phantom.phantomRank == reward.phantom_rank && phantom.startFloor <= floor
                && floor <= phantom.endFloor);
            if (guests.Count == 0) continue;
            known ??= player.arena.phantoms[$"{reward.phantom_rank}"] = new PvPOpponentPhantomData { pvp_id = OpenArena,
                phantom_rank = reward.phantom_rank, last_get_date = DateTime.UnixEpoch.ToString(PhantomDay) };
            known.phantom_id = guests[dice.Next(guests.Count)].phantomId;
            (known.encount_count, known.escape_count) = PhantomWays[reward.phantom_rank];
        }
        if (Factor(PvPCampaignType.EncountPvPPhantom) != null) foreach (var phantom in player.arena.phantoms.Values) phantom.encount_count = 0;
    }

    /// <summary>Phantoms appear after a number of battles, and leave after some more or when they are beaten.</summary>
    private void MeetPhantoms(Player player, bool isWon, ResPvPResult answer)
    {
        bool areResting = PhantomRewardsNow.Count == 0;
        foreach (var phantom in player.arena.phantoms.Values.Where(static phantom => phantom.phantom_id != 0))
        {
            bool isBeaten = isWon && phantom.encount_count == 0 && phantom.phantom_id == player.arena.opponent;
            if (isBeaten) PayPhantom(player, phantom, answer);
            if (areResting && !isBeaten) continue;
            if (phantom.encount_count > 0) phantom.encount_count--;
            else if (isBeaten || --phantom.escape_count == 0) phantom.phantom_id = 0;
        }
    }

    private void PayPhantom(Player player, PvPOpponentPhantomData phantom, ResPvPResult answer)
    {
        var reward = tables.PhantomRewards.First(reward => reward.phantom_rank == phantom.phantom_rank);
        string now = Clock.Now.ToString(PhantomDay);
        if (phantom.last_get_date[..PhantomDay.IndexOf(' ')] != now[..PhantomDay.IndexOf(' ')]) phantom.get_num = 0;
        if (phantom.get_num >= reward.limit_get_num) return;
        (phantom.get_num, phantom.last_get_date) = ((ushort)(phantom.get_num + 1), now);
        var presents = reward.GetPhantomRewardBoxData();
        player.Give(presents, new("arena_phantom_gift"));
        if (presents.Count > 0) answer.phantom_win_event_info[$"{phantom.phantom_id}"] = presents[^1];
    }
}
