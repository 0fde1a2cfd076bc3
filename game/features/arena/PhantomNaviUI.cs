using System.Globalization;
using static GameConfig;

/// <summary>The tickets for victories over phantoms, and how often the player has won them today. Replaces the guide while there are phantoms.</summary>
public sealed class PhantomNaviUI : LanguageUtil
{
    private const uint A = 2, B = 1;

    public UILabel topLabel, bottomLabel, leftPossesionLabel, rightPossesionLabel;
    public UISprite leftTicket, rightTicket;

    private static NetworkManager nm => NetworkManager.instance;

    /// <summary>Returns false if one of the ranks gives no ticket.</summary>
    public bool SetPhantomRewardInfoParam()
    {
        if (TicketOf(A) is not { } a || TicketOf(B) is not { } b) return false;
        topLabel.text = $"{ed.GetLanguageData("common_name_855")}\n{ed.GetLanguageData("common_name_853")}";
        bottomLabel.text = "";
        if (EndOf(a) is { } endA && EndOf(b) is { } endB)
        {
            var end = TimeUtility.CalcTimeDifference(endA < endB ? endA : endB);
            bottomLabel.text = $"{ed.GetLanguageData("common_name_854")}\n{end.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture)}";
        }
        topLabel.transform.localPosition = new(0, bottomLabel.text == "" ? 32 : 58);
        ShowReward(A, a, leftTicket, leftPossesionLabel);
        ShowReward(B, b, rightTicket, rightPossesionLabel);
        return true;
    }

    private static Net.BoxData TicketOf(uint rank) =>
        ed.GetPvPPhantomReward(rank)?.GetPhantomRewardBoxData().Find(static item => item.ItemType == PresentItemType.GashaTicket);

    /// <summary>Returns the time until which a ticket can be used.</summary>
    private static DateTime? EndOf(Net.BoxData ticket) =>
        Array.Find(nm.startUpData.GetGashaTicketExpireDatas(), end => end.g_ticket_id == ticket.g_ticket_id)?.expire_date;

    private static void ShowReward(uint rank, Net.BoxData ticket, UISprite icon, UILabel count)
    {
        icon.spriteName = ed.GetGashaTicketSmallIconName(ticket.g_ticket_id);
        var met = ed.GetPvPOpponentPhantom(rank);
        bool isToday = met != null && DateTime.TryParse(met.last_get_date, CultureInfo.InvariantCulture, out var day)
            && day.Date == nm.pvpTopData.date.Date;
        count.text = $"{PhantomRankNameAddColorDictionary[rank]} {(isToday ? met.get_num : 0):#,0}/{ed.GetPvPPhantomReward(rank).limit_get_num:#,0}";
    }
}
