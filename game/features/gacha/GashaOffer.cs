using Net;
using static SelectGashaData;

/// <summary>A draw that is open now, whatever it costs. Each one is a row in the list of draws.</summary>
public sealed class GashaOffer
{
    private const uint FriendSortNo = 99;

    /// <summary>Decides which page confirms the draw, and which request sends it.</summary>
    public GashaType gashaRareType { get; private init; }
    public uint id { get; private init; }
    /// <summary>The kind that is named on the small banner.</summary>
    public uint category { get; private init; }
    public string name { get; private init; }
    public string ticker { get; private init; }
    public string units { get; private init; }
    public ushort frontBannerId { get; private init; }
    public ushort topBannerId { get; private init; }
    public ushort newsId { get; private init; }
    public uint SortNo { get; private init; }
    public DateTime from { get; private init; }
    public DateTime to { get; private init; }

    // The data from which it was created. Step-up and free draws also have that of the draw for jewels.
    public GashaRareData rare { get; private init; }
    public StepupRareGashaData step { get; private init; }
    public FreeRareGashaData free { get; private init; }
    public GashaFriendData friend { get; private init; }
    public GashaTicketOpenData ticket { get; private init; }

    private static ExternalData ed => ExternalData.instance;

    public bool isOpen => TimeUtility.IsOpenDateTime(from, to);

    public bool isFree => free != null || rare is { isFirstFree: true };

    /// <summary>Whether the draw shows which of its units have a bonus.</summary>
    public bool tellsBonus => gashaRareType is not (GashaType.Friend or GashaType.Tutorial or GashaType.None);

    /// <summary>Returns the units that the draw names. Unknown ids are skipped.</summary>
    public IEnumerable<Unit> FindUnits()
    {
        foreach (string part in units.Split(','))
            if (uint.TryParse(part, out uint id) && ed.units.TryGetValue(id, out var unit)) yield return unit;
    }

    /// <summary>Returns all current draws in the order of their sort numbers. During the first lessons, these are only the lesson's own.</summary>
    public static List<GashaOffer> FindOpen()
    {
        var start = ExternalData.nm.startUpData;
        var paid = start?.m_gasha_rare?.Values.Select(static draw => Of(draw)).ToList() ?? [];
        IEnumerable<GashaOffer> all = ed.isTutorialOpen ? paid.Where(static draw => draw.gashaRareType == GashaType.Tutorial) :
        [
            .. ExternalData.nm.GetOpenGashaStepUp().Select(static step => Of(step.gashaRareData, step: step))
                .Where(static draw => draw.gashaRareType == GashaType.Stepup),
            .. ExternalData.nm.GetOpenGashaFree().Select(static free => Of(free.gashaRareData, free: free))
                .Where(static draw => draw.gashaRareType == GashaType.DailyFree),
            .. paid.Where(static draw => IsOffered(draw)),
            .. start?.m_gasha_friend?.Values.Select(Of) ?? [],
            .. ed.GetOpenTicketGasha().Select(Of),
        ];
        return [.. all.Where(static draw => draw.isOpen).OrderBy(static draw => draw.SortNo)];
    }

    /// <summary>A draw that also takes tickets is listed as a ticket draw.</summary>
    private static bool IsOffered(GashaOffer draw) => draw.gashaRareType switch
    {
        GashaType.DailySingle or GashaType.DailyEventOneMulti => ed.isPlayRareDayliyGasha(draw.rare),
        GashaType.Single or GashaType.EventOneMulti => ed.isPlayRareLimitGasha(draw.rare),
        GashaType.Event => true,
        GashaType.Rare => !ed.IsOpenUseJewelTicketGasha(draw.rare.gasha_rare_id),
        _ => false,
    };

    private static GashaOffer Of(GashaRareData draw, StepupRareGashaData step = null, FreeRareGashaData free = null) => new()
    {
        gashaRareType = (GashaType)draw.gasha_rare_type, id = draw.gasha_rare_id, category = draw.gasha_type, name = draw.name, ticker = draw.ticker,
        units = draw.banner_chara_ids,
        frontBannerId = draw.front_banner_id, topBannerId = draw.top_banner_id, newsId = draw.news_id, SortNo = draw.sort_no,
        // A free draw is open while both its series and its own record are.
        from = free?.op_date > draw.op_date ? free.op_date : draw.op_date, to = free?.ed_date < draw.ed_date ? free.ed_date : draw.ed_date,
        rare = draw, step = step, free = free,
    };

    private static GashaOffer Of(GashaFriendData draw) => new()
    {
        gashaRareType = GashaType.Friend, id = draw.gasha_friend_id, category = draw.gasha_type, name = draw.name, ticker = draw.ticker,
        units = draw.banner_chara_ids,
        frontBannerId = draw.front_banner_id, topBannerId = draw.top_banner_id, newsId = draw.news_id, SortNo = FriendSortNo,
        from = draw.op_date, to = draw.ed_date, friend = draw,
    };

    private static GashaOffer Of(GashaTicketOpenData draw) => new()
    {
        gashaRareType = GashaType.Ticket, id = draw.gasha_g_ticket_id, category = draw.gasha_type, name = draw.name, ticker = draw.ticker,
        units = draw.banner_chara_ids,
        frontBannerId = draw.front_banner_id, topBannerId = draw.top_banner_id, newsId = draw.news_id, SortNo = draw.sort_no,
        from = draw.op_date, to = draw.ed_date, ticket = draw,
    };
}
