using Net;
using static SelectGashaData;

/// <summary>What can be drawn from now.</summary>
public partial class ExternalData
{
    /// <summary>The draw for friend points comes last.</summary>
    private const uint LastPlace = 99;

    /// <summary>In their order. In the tutorial only its own can be seen.</summary>
    public List<GashaOffer> GetGashaOffers()
    {
        if (isTutorialOpen) return [.. OpenRare(static type => type == GashaType.Tutorial).Select(OfferOf)];
        var now = TimeUtility.GetNow();
        IEnumerable<GashaOffer> offers =
        [
            .. nm.GetOpenGashaStepUp().Where(series => series.gashaRareData.gasha_rare_type == (int)GashaType.Stepup).Select(OfferOf),
            .. nm.GetOpenGashaFree().Where(series => series.gashaRareData.gasha_rare_type == (int)GashaType.DailyFree).Select(OfferOf),
            .. OpenRare(static type => type is GashaType.DailySingle or GashaType.DailyEventOneMulti).Where(isPlayRareDayliyGasha).Select(OfferOf),
            .. OpenRare(static type => type is GashaType.Single or GashaType.EventOneMulti).Where(isPlayRareLimitGasha).Select(OfferOf),
            .. OpenRare(static type => type == GashaType.Event).Select(OfferOf),
            .. OpenRare(static type => type == GashaType.Rare).Where(draw => !IsOpenUseJewelTicketGasha(draw.gasha_rare_id)).Select(OfferOf),
            .. Lines(nm.startUpData.m_gasha_friend).Select(OfferOf),
            .. Lines(nm.startUpData.m_gasha_g_ticket).Where(static draw => draw.GetSheets().Count > 0).Select(OfferOf),
        ];
        return [.. offers.Where(offer => offer.begin <= now && now <= offer.end).OrderBy(static offer => offer.sortNo)];
    }

    /// <summary>Nothing is asked for it this time.</summary>
    public bool IsFirstFree(SelectGashaData way) => way.currency == GameConfig.PresentItemType.Jewel && GetRareGashaData(way.gasha_id) is { first_free_flag: not 0, first_free_count: > 0 };

    /// <summary>How often it can still be done; null for always.</summary>
    public int? GetGashaLimit(SelectGashaData way)
    {
        if (way.currency != GameConfig.PresentItemType.Jewel) return null;
        var draw = GetRareGashaData(way.gasha_id);
        return (GashaType)draw.gasha_rare_type switch
        {
            GashaType.EventOneMulti or GashaType.Single => isPlayRareLimitGashaCount(draw),
            GashaType.DailySingle or GashaType.DailyEventOneMulti => isPlayRareDayliyGashaCount(draw),
            GashaType.DailyFree => 1,
            _ => null,
        };
    }

    private IEnumerable<GashaRareData> OpenRare(Predicate<GashaType> isWanted) => Lines(nm.startUpData.m_gasha_rare).Where(draw => isWanted((GashaType)draw.gasha_rare_type));

    private static GashaOffer OfferOf(GashaRareData draw) => (GashaType)draw.gasha_rare_type switch
    {
        GashaType.EventOneMulti or GashaType.DailyEventOneMulti => OfferOf(draw, Several(draw)),
        GashaType.DailySingle or GashaType.Single => OfferOf(draw, One(draw)),
        _ when draw.continuity_flag == 0 => OfferOf(draw, One(draw)),
        _ => OfferOf(draw, One(draw), Several(draw)),
    };

    private static GashaOffer OfferOf(GashaRareData draw, params SelectGashaData[] ways) =>
        new(draw.name, draw.ticker, draw.banner_chara_ids, draw.front_banner_id, draw.news_id, draw.sort_no, draw.op_date, draw.ed_date, ways);

    private static GashaOffer OfferOf(StepupRareGashaData series)
    {
        var way = Several(series.gashaRareData);
        way.gasha_stepup_id = series.gasha_stepup_id;
        return OfferOf(series.gashaRareData, way);
    }

    private static GashaOffer OfferOf(FreeRareGashaData series)
    {
        var way = series.gashaRareData.continuity_consume_num < 2 ? One(series.gashaRareData) : Several(series.gashaRareData);
        way.gasha_free_id = series.gasha_free_id;
        return OfferOf(series.gashaRareData, way) with { begin = series.op_date, end = series.ed_date };
    }

    private static GashaOffer OfferOf(GashaFriendData draw) => new(draw.name, draw.ticker, draw.banner_chara_ids, draw.front_banner_id, draw.news_id, LastPlace, draw.op_date, draw.ed_date,
        [.. new uint[] { 1, 10 }.Select(count => new SelectGashaData
        {
            gasha_type = (int)GashaType.Friend, gasha_id = draw.gasha_friend_id, play_count = count, used = count * draw.once_consume_num, name = draw.name, body = draw.confirm_message,
        })]);

    /// <summary>With the tickets of which it takes more first. Some can be had for jewels too.</summary>
    private GashaOffer OfferOf(GashaTicketOpenData draw)
    {
        var ways = draw.GetSheets().AsEnumerable().Reverse().Select(sheet => new SelectGashaData
        {
            gasha_type = (int)GashaType.Ticket, gasha_id = draw.gasha_g_ticket_id, g_ticket_id = sheet.type_g_ticket_id, used = sheet.type_once_consume_num, name = draw.name, body = draw.confirm_message,
        }).ToList();
        if (ways.Count == 1 && GetRareGashaData(draw.gasha_rare_id) is { gasha_rare_id: not 0, once_consume_num: > 0 } rare) ways.Add(One(rare));
        return new(draw.name, draw.ticker, draw.banner_chara_ids, draw.front_banner_id, draw.news_id, draw.sort_no, draw.op_date, draw.ed_date, [.. ways]);
    }

    private static SelectGashaData One(GashaRareData draw) => WayOf(draw, 1, draw.once_consume_num);

    private static SelectGashaData Several(GashaRareData draw) => WayOf(draw, draw.continuity_count, draw.continuity_consume_num);

    private static SelectGashaData WayOf(GashaRareData draw, uint count, uint price) => new()
    {
        gasha_type = draw.gasha_rare_type, gasha_id = draw.gasha_rare_id, play_count = Math.Max(count, 1), used = price, name = draw.name, body = draw.confirm_message,
    };
}
