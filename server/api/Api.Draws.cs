using Net;
using static GameConfig;
using static NetworkManager;
using static SelectGashaData;

namespace Server;

/// <summary>Draws of units: for jewels, friend points or tickets, in series, and for free once a day.</summary>
internal sealed partial class Api
{
    /// <summary>The kinds of draws that belong to events. Free draws, draws for tickets and the draw of the lessons have paths of their own.</summary>
    private static readonly GashaType[] OfEvents = [GashaType.Event, GashaType.EventOneMulti, GashaType.DailySingle,
        GashaType.DailyEventOneMulti, GashaType.Single];

    private void AddDraws()
    {
        Change<RareRequestBodyData, ResRare>((request, visit) =>
            Draw<ResRare>([GashaType.Rare], request.gasha_rare_id, request.gasha_count, request.consume_stone, visit));
        Change<EventRequestBodyData, ResEvent>((request, visit) =>
            Draw<ResEvent>(OfEvents, request.gasha_rare_id, request.gasha_count, request.consume_stone, visit));
        Change<TutorialGashaRequestBodyData, ResTutorialGasha>((request, visit) =>
            visit.player.record.tutorial_id >= (int)TutorialProgress.Gasha ? Refuse<ResTutorialGasha>(StatusCode.ClosedGasha)
            : FindFirstGuest(visit.player, request.gasha_rare_id) is { } guest ? ShowAgain(guest, visit.player)
            : Draw<ResTutorialGasha>([GashaType.Tutorial], request.gasha_rare_id, 1, 0, visit));
        Change<StepupRequestBodyData, ResStepUp>(DrawStep);
        Change<FreeRequestBodyData, ResFree>(DrawFree);
        Change<FriendRequestBodyData, ResFriend>((request, visit) =>
        {
            var draw = tables.FriendDraws.Find(draw => draw.gasha_friend_id == request.gasha_friend_id);
            var refusal = IsOpen(draw?.op_date, draw?.ed_date);
            if (draw == null || refusal != StatusCode.OK) return Refuse<ResFriend>(refusal);
            if (!HasRoom(visit.player, request.gasha_count) || !visit.player.Pay(PresentItemType.FriendPoint, 0,
                (long)draw.once_consume_num * request.gasha_count)) return Refuse<ResFriend>(StatusCode.Conflict);
            var gains = new Gains(visit.player, tables);
            var lines = gains.Add(Choose(draw.gasha_type, request.gasha_count, 0));
            Count(visit, Deed.Draw, times: request.gasha_count);
            return new ResFriend { gacha_event_info = lines, item_save_info = gains.Changes };
        });
        Change<TicketRequestBodyData, ResTicket>(DrawByTicket);
    }

    private static StatusCode IsOpen(DateTime? from, DateTime? to) =>
        from == null ? StatusCode.NotOpenGasha : from > Clock.Now || to < Clock.Now ? StatusCode.ClosedGasha : StatusCode.OK; // ended draws open again

    /// <summary>One free place is enough for several units, as after missions.</summary>
    private static bool HasRoom(Player player, uint count) => count is > 0 and <= MostUnits && player.record.u_chara.Count < player.status.chara_list_max;

    /// <summary>Chooses units of a pool by their weights. The last ones are guaranteed to have the pool's highest rarity.</summary>
    private List<BoxData> Choose(uint pool, uint count, uint sure, Predicate<uint>? isOffered = null)
    {
        var units = tables.PoolOf(pool);
        int rarest = units.chara_id.Max(id => tables.Unit(id).rare);
        return Enumerable.Range(0, (int)count).Select(place =>
        {
            var offered = units.chara_id.Zip(units.weight, static (id, weight) => (id, weight))
                .Where(unit => (place < count - sure || tables.Unit(unit.id).rare == rarest) && isOffered?.Invoke(unit.id) != false).ToList();
            long chance = dice.NextInt64(offered.Sum(static unit => unit.weight));
            uint id = offered.First(unit => (chance -= unit.weight) < 0).id;
            return new BoxData { type = (uint)PresentItemType.Charactor, num = 1, chara_id = id };
        }).ToList();
    }

    /// <param name="kinds">The kinds of draws that the called path allows.</param>
    /// <param name="agreed">The price that the player has read.</param>
    private T Draw<T>(GashaType[] kinds, uint id, uint count, uint agreed, Visit visit) where T : ResCountedGasha, new()
    {
        var (player, draw) = (visit.player, tables.Draws.Find(draw => draw.gasha_rare_id == id && kinds.Contains((GashaType)draw.gasha_rare_type)));
        var refusal = IsOpen(draw?.op_date, draw?.ed_date);
        if (draw == null || refusal != StatusCode.OK) return Refuse<T>(refusal);
        var counter = Of(player.record.u_gasha_rare_counter_each, id);
        if (counter.up_date != Clock.Now.Date) counter.counter_daily = 0;
        bool isSeveral = count > 1;
        if (isSeveral && (draw.continuity_flag == 0 || count != draw.continuity_count) || !HasRoom(player, count)) return Refuse<T>(StatusCode.Conflict);
        var kind = (GashaType)draw.gasha_rare_type;
        bool isOver = kind switch
        {
            GashaType.Tutorial => counter.counter_all > 0,
            GashaType.Single => counter.counter_all + count > draw.continuity_count_limit,
            GashaType.EventOneMulti => counter.counter_all + count > draw.continuity_count_limit * draw.continuity_count,
            GashaType.DailySingle or GashaType.DailyEventOneMulti => counter.counter_daily >= draw.continuity_count_limit,
            _ => false,
        };
        if (isOver) return Refuse<T>(StatusCode.ClosedGasha);
        bool isFree = kind is GashaType.Tutorial or GashaType.DailyFree || draw.first_free_flag != 0 && counter.counter_all < draw.first_free_count;
        // Draws that only come in series have no price for a single one.
        uint price = isSeveral ? draw.continuity_consume_num : draw.once_consume_num;
        bool wasFree = draw.first_free_flag != 0 && agreed == 0; // the player has used the free ones in another window
        if (!isFree && (price == 0 || wasFree || !player.PayJewels(price))) return Refuse<T>(StatusCode.Conflict);

        (counter.gasha_rare_id, counter.counter_all, counter.counter_daily, counter.up_date) = (id, counter.counter_all + count,
            (ushort)(counter.counter_daily + count), Clock.Now.Date);
        var gains = new Gains(player, tables);
        // The first draw brings a unit that players don't start with.
        var known = kind == GashaType.Tutorial ? FirstScouts() : [];
        var lines = gains.Add(Choose(draw.gasha_type, count, isSeveral ? (uint)draw.continuity_fixed : 0, unit => !known.Contains(unit)));
        var addition = player.Give(isSeveral ? draw.continuity_addtion_item_package : draw.once_addtion_item_package, new("letters_gift", id));
        Count(visit, Deed.Draw, times: count);
        return new T
        {
            status_code = (int)StatusCode.OK, gacha_event_info = lines, gacha_addtion_event_info = addition, item_save_info = gains.Changes,
            u_gasha_rare_counter_each = new() { [$"{id}"] = counter },
        };
    }

    private HashSet<uint> FirstScouts() => [.. tables.MakeNewcomer().u_chara.Values.Select(static unit => unit.chara_id)];

    /// <summary>
    /// Returns the unit that the lesson's draw has already brought, if the connection or the program broke before the player saw it. The lesson starts again
    /// then.
    /// </summary>
    private CharaData? FindFirstGuest(Player player, uint draw)
    {
        if (player.record.u_gasha_rare_counter_each.GetValueOrDefault($"{draw}") is not { counter_all: > 0 }) return null;
        var known = FirstScouts();
        return player.record.u_chara.Values.LastOrDefault(unit => !known.Contains(unit.chara_id));
    }

    private ResTutorialGasha ShowAgain(CharaData guest, Player player)
    {
        var changes = new Gains(player, tables).Changes;
        changes.u_chara[$"{guest.chara_no}"] = guest;
        changes.u_chara_book[$"{guest.chara_id}"] = player.record.u_chara_book[$"{guest.chara_id}"];
        return new ResTutorialGasha
        {
            gacha_event_info = new() { ["1"] = new EventInfoData(1, 1, 1, guest) }, item_save_info = changes,
            u_gasha_rare_counter_each = new(),
        };
    }

    /// <summary>Each step is a different draw. After the last one, the series starts again, as often as its limit allows.</summary>
    private ResStepUp DrawStep(StepupRequestBodyData request, Visit visit)
    {
        var series = tables.StepDraws.Find(series => series.gasha_stepup_id == request.gasha_stepup_id);
        var refusal = IsOpen(series?.op_date, series?.ed_date);
        if (series == null || refusal != StatusCode.OK) return Refuse<ResStepUp>(refusal);
        string[] steps = series.gasha_rare_ids.Split(',');
        var way = Of(visit.player.record.u_gasha_stepup, series.gasha_stepup_id);
        if (series.loop_count_limit != 0 && way.stepup_count >= series.loop_count_limit * steps.Length) return Refuse<ResStepUp>(StatusCode.ClosedGasha);
        if (steps[way.stepup_count % steps.Length] != $"{request.gasha_rare_id}") return Refuse<ResStepUp>(StatusCode.Conflict);
        var answer = Draw<ResStepUp>([GashaType.Stepup], request.gasha_rare_id, request.gasha_count, request.consume_stone, visit);
        if (answer.status_code != (int)StatusCode.OK) return answer;
        (way.gasha_stepup_id, way.stepup_count) = (series.gasha_stepup_id, (ushort)(way.stepup_count + 1));
        answer.u_gasha_stepup = new() { [$"{way.gasha_stepup_id}"] = way };
        return answer;
    }

    /// <summary>There is one free draw a day. The last one of each round is better.</summary>
    private ResFree DrawFree(FreeRequestBodyData request, Visit visit)
    {
        var series = tables.FreeDraws.Find(series => series.gasha_free_id == request.gasha_free_id);
        var refusal = IsOpen(series?.op_date, series?.ed_date);
        if (series == null || refusal != StatusCode.OK) return Refuse<ResFree>(refusal);
        var (record, way) = (visit.player.record, Of(visit.player.record.u_gasha_free, series.gasha_free_id));
        int round = Math.Max((int)series.rotation_num, 1);
        if (series.loop_count_limit != 0 && way.counter >= series.loop_count_limit * round) return Refuse<ResFree>(StatusCode.ClosedGasha);
        uint offered = way.counter > 0 && way.counter % round == round - 1 ? series.change_gasha_rare_id : series.base_gasha_rare_id;
        bool isDone = new[] { series.base_gasha_rare_id, series.change_gasha_rare_id }
            .Any(id => record.u_gasha_rare_counter_each.GetValueOrDefault($"{id}") is { } drawn && drawn.up_date == Clock.Now.Date);
        if (isDone || request.gasha_rare_id != offered) return Refuse<ResFree>(StatusCode.Conflict);
        var draw = tables.Draws.Find(draw => draw.gasha_rare_id == offered);
        var answer = Draw<ResFree>([GashaType.DailyFree], offered, draw?.continuity_consume_num > 1 ? draw.continuity_count : 1u, 0, visit);
        if (answer.status_code != (int)StatusCode.OK) return answer;
        (way.gasha_free_id, way.counter) = (series.gasha_free_id, (ushort)(way.counter + 1));
        answer.u_gasha_free = new() { [$"{way.gasha_free_id}"] = way };
        return answer;
    }

    private ResTicket DrawByTicket(TicketRequestBodyData request, Visit visit)
    {
        var draw = tables.TicketDraws.Find(draw => draw.gasha_g_ticket_id == request.gasha_g_ticket_id);
        var refusal = IsOpen(draw?.op_date, draw?.ed_date);
        if (draw == null || refusal != StatusCode.OK) return Refuse<ResTicket>(refusal);
        uint price = request.g_ticket_id == 0 ? 0u
            : request.g_ticket_id == draw.type1_g_ticket_id ? draw.type1_once_consume_num
            : request.g_ticket_id == draw.type2_g_ticket_id ? draw.type2_once_consume_num : 0u;
        uint count = price == 0 ? 0 : request.consume_g_ticket_num / price;
        if (!HasRoom(visit.player, count) || !visit.player.Pay(PresentItemType.GashaTicket, request.g_ticket_id, (long)price * count))
            return Refuse<ResTicket>(StatusCode.Conflict);
        var gains = new Gains(visit.player, tables);
        gains.Changes.u_g_ticket[$"{request.g_ticket_id}"] = visit.player.record.u_g_ticket[$"{request.g_ticket_id}"];
        var lines = gains.Add(Choose(draw.gasha_type, count, 0));
        Count(visit, Deed.Draw, times: count);
        return new ResTicket { gacha_event_info = lines, item_save_info = gains.Changes };
    }
}
