using Net;
using static SelectGashaData;

/// <summary>A draw that is open now, whatever it is paid with: a row of the page of draws.</summary>
public sealed class GashaOffer
{
    private const uint FriendSortNo = 99;

    /// <summary>Which of its pages confirms it and which call sends it.</summary>
    public GashaType kind { get; private init; }
    public uint id { get; private init; }
    /// <summary>What it is about, for the name on its small banner.</summary>
    public uint category { get; private init; }
    public string name { get; private init; }
    public string ticker { get; private init; }
    public string units { get; private init; }
    public ushort frontBannerId { get; private init; }
    public ushort topBannerId { get; private init; }
    public ushort newsId { get; private init; }
    public uint sortNo { get; private init; }
    public DateTime from { get; private init; }
    public DateTime to { get; private init; }

    // What it was made of; a step and a free one hold their draw for jewels, too.
    public GashaRareData rare { get; private init; }
    public StepupRareGashaData step { get; private init; }
    public FreeRareGashaData free { get; private init; }
    public GashaFriendData friend { get; private init; }
    public GashaTicketOpenData ticket { get; private init; }

    private static ExternalData ed => ExternalData.instance;

    public bool isOpen => TimeUtility.IsOpenDateTime(from, to);

    public bool isFree => free != null || rare is { isFirstFree: true };

    /// <summary>It tells who of those whom it can bring is worth more somewhere.</summary>
    public bool tellsBonus => kind is not (GashaType.Friend or GashaType.Tutorial or GashaType.None);

    /// <summary>Who can come, as far as the draw names him. Numbers that no unit has are passed over.</summary>
    public IEnumerable<Unit> FindUnits()
    {
        foreach (string part in units.Split(','))
            if (uint.TryParse(part, out uint id) && ed.units.TryGetValue(id, out var unit)) yield return unit;
    }

    /// <summary>All that can be drawn now, in the order of their sort numbers. In the first lessons only the lesson's own.</summary>
    public static List<GashaOffer> FindOpen()
    {
        var start = ExternalData.nm.startUpData;
        var paid = start?.m_gasha_rare?.Values.Select(static draw => Of(draw)).ToList() ?? [];
        IEnumerable<GashaOffer> all = ed.isTutorialOpen ? paid.Where(static draw => draw.kind == GashaType.Tutorial) :
        [
            .. ExternalData.nm.GetOpenGashaStepUp().Select(static step => Of(step.gashaRareData, step: step))
                .Where(static draw => draw.kind == GashaType.Stepup),
            .. ExternalData.nm.GetOpenGashaFree().Select(static free => Of(free.gashaRareData, free: free))
                .Where(static draw => draw.kind == GashaType.DailyFree),
            .. paid.Where(static draw => IsOffered(draw)),
            .. start?.m_gasha_friend?.Values.Select(Of) ?? [],
            .. ed.GetOpenTicketGasha().Select(Of),
        ];
        return [.. all.Where(static draw => draw.isOpen).OrderBy(static draw => draw.sortNo)];
    }

    /// <summary>One that tickets draw from stands in the list as theirs.</summary>
    private static bool IsOffered(GashaOffer draw) => draw.kind switch
    {
        GashaType.DailySingle or GashaType.DailyEventOneMulti => ed.isPlayRareDayliyGasha(draw.rare),
        GashaType.Single or GashaType.EventOneMulti => ed.isPlayRareLimitGasha(draw.rare),
        GashaType.Event => true,
        GashaType.Rare => !ed.IsOpenUseJewelTicketGasha(draw.rare.gasha_rare_id),
        _ => false,
    };

    private static GashaOffer Of(GashaRareData draw, StepupRareGashaData step = null, FreeRareGashaData free = null) => new()
    {
        kind = (GashaType)draw.gasha_rare_type, id = draw.gasha_rare_id, category = draw.gasha_type, name = draw.name, ticker = draw.ticker,
        units = draw.banner_chara_ids,
        frontBannerId = draw.front_banner_id, topBannerId = draw.top_banner_id, newsId = draw.news_id, sortNo = draw.sort_no,
        // A free one is there while its series and its own record are open.
        from = free?.op_date > draw.op_date ? free.op_date : draw.op_date, to = free?.ed_date < draw.ed_date ? free.ed_date : draw.ed_date,
        rare = draw, step = step, free = free,
    };

    private static GashaOffer Of(GashaFriendData draw) => new()
    {
        kind = GashaType.Friend, id = draw.gasha_friend_id, category = draw.gasha_type, name = draw.name, ticker = draw.ticker, units = draw.banner_chara_ids,
        frontBannerId = draw.front_banner_id, topBannerId = draw.top_banner_id, newsId = draw.news_id, sortNo = FriendSortNo,
        from = draw.op_date, to = draw.ed_date, friend = draw,
    };

    private static GashaOffer Of(GashaTicketOpenData draw) => new()
    {
        kind = GashaType.Ticket, id = draw.gasha_g_ticket_id, category = draw.gasha_type, name = draw.name, ticker = draw.ticker, units = draw.banner_chara_ids,
        frontBannerId = draw.front_banner_id, topBannerId = draw.top_banner_id, newsId = draw.news_id, sortNo = draw.sort_no,
        from = draw.op_date, to = draw.ed_date, ticket = draw,
    };
}
