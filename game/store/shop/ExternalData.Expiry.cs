using System.Text;
using Net;
using static TutorialPageManager.PageDescriptionBase;

/// <summary>Tickets and event tokens that expire. The player is warned in time, once a day for each of them.</summary>
public partial class ExternalData
{
    private static readonly TimeSpan BetweenWarnings = TimeSpan.FromDays(1);

    // ---- draws for tickets --------------------------------------------------------------------------------------

    public GashaTicketOpenData[] GetOpenTicketGasha() => GetOpenTicketGasha(TimeUtility.GetNow());

    public GashaTicketOpenData[] GetOpenTicketGasha(DateTime now) =>
        nm.startUpData?.GetGashaTicketOpenDatas().Where(gasha => IsOpenDateTime(gasha.op_date, gasha.ed_date, now)).ToArray() ?? [];

    public bool IsExistOpenTicketGasha(DateTime now) => GetOpenTicketGasha(now).Length > 0;

    /// <summary>Whether a draw for jewels can also be paid with tickets.</summary>
    public bool IsOpenUseJewelTicketGasha(int gashaId) => GetOpenTicketGasha().Any(gasha => gasha.gasha_rare_id == gashaId);

    public string GetGashaTicketSmallIconName(uint ticketId) => $"gasha_ticket_icon_{GetGashaTicketIconId(ticketId):D4}";

    // ---- event tokens -------------------------------------------------------------------------------------------

    public JewelLimitedMasterData getReleaseGemLimitedOpenData(uint gemId) => OpenGems.FirstOrDefault(gem => gem.jewel_limited_id == gemId);

    public List<uint> getReleaseGemLimitedOpenList => userInfo.playerData?.u_jewel_limited == null ? []
        : OpenGems.Order(Comparer<JewelLimitedMasterData>.Create(CompareToLimitedGemExpireDate)).Select(gem => (uint)gem.jewel_limited_id).ToList();

    /// <summary>The event tokens whose shops sell something now, in the order in which they close.</summary>
    public List<JewelLimitedMasterData> GetLimitedCoinDataList
    {
        get
        {
            var offers = nm.GetTavolenProductLimitedCount();
            return getReleaseGemLimitedOpenList.Where(gem => offers.GetValueOrDefault((ushort)gem) > 0).Select(getReleaseGemLimitedOpenData).ToList();
        }
    }

    private static IEnumerable<JewelLimitedMasterData> OpenGems =>
        nm.startUpData?.m_jewel_limited_open?.Values.Where(gem => TimeUtility.IsOpenDateTime(gem.op_date, gem.expire_date)) ?? [];

    // ---- items that expire soon ---------------------------------------------------------------------------------

    /// <summary>Sorts the items by the time when they expire.</summary>
    public static int CompareToGashaTicketExpireDate(GashaTicketExpireData one, GashaTicketExpireData other) =>
        Nullable.Compare<(DateTime, uint)>(one == null ? null : (one.expire_date, one.g_ticket_id),
            other == null ? null : (other.expire_date, other.g_ticket_id));

    public static int CompareToLimitedGemExpireDate(JewelLimitedMasterData one, JewelLimitedMasterData other) =>
        Nullable.Compare<(DateTime, ushort)>(one == null ? null : (one.expire_date, one.jewel_limited_id),
            other == null ? null : (other.expire_date, other.jewel_limited_id));

    /// <summary>Returns the tickets that the player has to be warned about.</summary>
    public List<uint> GetCloseToExpireGashaTicketList(DateTime now)
    {
        if (nm.startUpData?.m_gasha_g_ticket == null) return [];
        return nm.startUpData.GetGashaTicketExpireDatas().Order(Comparer<GashaTicketExpireData>.Create(CompareToGashaTicketExpireDate))
            .Where(ticket => GetGashaTicketPossess(ticket.g_ticket_id) != 0 && CheckCloseToExpireAlertDate_GashaTicket(ticket.g_ticket_id, now) &&
                IsNear(ticket.expire_date, playerParamInfo.gashaExpireCaution))
            .Select(ticket => ticket.g_ticket_id).Distinct().ToList();
    }

    /// <summary>Returns the event tokens that the player has to be warned about.</summary>
    public List<uint> GetCloseToExpireLimitedGemList(DateTime now) =>
        (nm.startUpData?.m_jewel_limited_open?.Values ?? Enumerable.Empty<JewelLimitedMasterData>())
            .Order(Comparer<JewelLimitedMasterData>.Create(CompareToLimitedGemExpireDate))
            .Where(gem => gem.jewel_limited_id != 0 && getPlayerGemLimited(gem.jewel_limited_id) != 0
                && CheckCloseToExpireAlertDate(gem.jewel_limited_id, now) &&
                IsNear(gem.expire_date, playerParamInfo.gemLimitedExpireCaution))
            .Select(gem => (uint)gem.jewel_limited_id).Distinct().ToList();

    private static bool IsNear(DateTime end, int seconds) => end - TimeUtility.GetNow() is var rest && rest > TimeSpan.Zero
        && rest < TimeSpan.FromSeconds(seconds);

    /// <summary>
    /// Returns the text of the warning window: the icons, the amount and remaining time of each item, and two buttons, each with its caption, colour and link.
    /// </summary>
    public string GetLimitedDialogMessage(List<uint> ids, ObjectType kind, params string[] buttons)
    {
        if (ids.Count == 0) return "";
        var (icons, lineOf) = kind switch
        {
            ObjectType.TicketIcons => ("TICKETICONS", (Func<uint, string>)(id => Line(GetGashaTicketName(id), GetGashaTicketPossess(id),
                nm.startUpData?.m_g_ticket_expire?.Values.FirstOrDefault(ticket => ticket.g_ticket_id == id)?.expire_date))),
            ObjectType.LimitedGemIcons => ("LIMITEDGEMICONS", id => Line(GetGemLimitedName(id), getPlayerGemLimited(id), getReleaseGemLimitedOpenData(id)?.expire_date)),
            _ => ("", static _ => "名称を設定する"), // a placeholder for new kinds
        };
        var layout = playerParamInfo.limitedDialogParam;
        var text = new StringBuilder();
        text.Append($"[(STYLE)Alignment=Center,FontSize=26,Height={layout.GetDialogHeight(ids.ConvertAll(static id => (int)id))},WindowType=0,RemoveIndention=true,Close=close,CloseButtonColor=1]");
        text.Append($"[({icons}){string.Join(',', ids)}][(SPACE){layout.GetIconHeight(ids.Count)}][(SPACE){layout.stringSpace}]");
        foreach (uint id in ids) text.Append($"[(TEXT)#000000,26,Center,{lineOf(id)}]\n");
        return text.Append(string.Format("[(YESORNOBUTTON)<{0},{1},{2}>,<{3},{4},{5}>]", buttons)).ToString();

        string Line(string name, uint own, DateTime? end) => $"{GetNameAndNumber(name, own)}\u3000{(end is { } known ? GetRemainTime(known) : "")}";
    }

    // ---- once a day ---------------------------------------------------------------------------------------------

    /// <summary>Whether the last warning was at least a day ago. True if there was none.</summary>
    public bool CheckCloseToExpireAlertDate_GashaTicket(uint ticketId, DateTime now) =>
        now - userInfo.GetAlertGashaTicketDate(ticketId, now - BetweenWarnings) >= BetweenWarnings;

    public bool CheckCloseToExpireAlertDate(uint gemId, DateTime now) =>
        now - userInfo.GetAlertGemLimitedDate(gemId, now - BetweenWarnings) >= BetweenWarnings;

    /// <summary>Stores that the player has been warned.</summary>
    public void UpdateCloseToExpireAlertDate_GashaTicket(uint ticketId, DateTime now)
    {
        if (CheckCloseToExpireAlertDate_GashaTicket(ticketId, now)) ResetCloseToExpireGashaTicketAlertDate(ticketId);
    }

    public void UpdateCloseToExpireAlertDate(uint gemId, DateTime now)
    {
        if (CheckCloseToExpireAlertDate(gemId, now)) ResetCloseToExpireGemLimitedAlertDate(gemId);
    }

    public void ResetCloseToExpireGashaTicketAlertDate(uint ticketId)
    {
        ResetCloseToExpireAlertDate(out var date);
        userInfo.SetAlertGashaTicketDate(ticketId, date);
    }

    public void ResetCloseToExpireGemLimitedAlertDate(uint gemId)
    {
        ResetCloseToExpireAlertDate(out var date);
        userInfo.SetAlertGemLimitedDate(gemId, date);
    }

    /// <summary>Returns the last midnight, so that the next warning comes on the next day, and not a day later.</summary>
    public static void ResetCloseToExpireAlertDate(out DateTime date) => date = TimeUtility.GetNow().AddTicks(-1).Date;

    public string GetGashaDialogName(uint ticketId) => GetGashaTicketMasterData(ticketId).dialogName;
}

[Offered]
public partial class ExternalData
{
    /// <summary>Returns true once a day while tickets for an open draw expire soon, even if the player has none.</summary>
    public bool CheckAlertGashaTicketExipireDate()
    {
        var now = TimeUtility.GetNow();
        if (alert_g_ticket_date == now.Date) return false;
        var ends = nm.startUpData?.GetGashaTicketExpireDatas() ?? [];
        bool isDue = GetOpenTicketGasha(now).SelectMany(static gasha => gasha.GetSheets())
            .Any(sheet => Array.Find(ends, end => end.g_ticket_id == sheet.type_g_ticket_id) is { } end
                && IsNear(end.expire_date, playerParamInfo.gashaExpireCaution));
        if (isDue) alert_g_ticket_date = now.Date;
        return isDue;
    }

    public string GetGashaStrTextureName(uint ticketId) => GetGashaTicketMasterData(ticketId).strTexName;
}
