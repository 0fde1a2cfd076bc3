using Net;
using static GameConfig;
using static NetworkManager;

namespace Server;

/// <summary>The gift box.</summary>
internal sealed partial class Api
{
    private void AddPresents()
    {
        Tell<BoxListRequestBodyData, ResBoxList>((request, visit) => new ResBoxList
        {
            u_box = new(visit.player.presents.Select(entry => KeyValuePair.Create(entry.Key, Describe(entry.Value, request.language)))),
        });
        Change<GetRequestBodyData, ResGet>(Receive);
    }

    private BoxData Describe(BoxData present, string language)
    {
        var shown = present.Clone();
        shown.message_title = Note.Tell(present.message_title, tables, language);
        return shown;
    }

    /// <summary>Gifts for which the player has no room stay in the box. Tokens and tickets of events also expire there.</summary>
    private ResGet Receive(GetRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        var gains = new Gains(player, tables);
        HashSet<ulong> received = [], expired = [];
        foreach (ulong number in (request.box_no_list ?? []).Distinct())
        {
            if (!player.presents.TryGetValue($"{number}", out var present)) return Refuse<ResGet>(StatusCode.Conflict); // received in another window
            bool hasExpired = Tables.HasEndedSince(EndOf(present), present.in_date);
            if (!hasExpired && !gains.Fits(present)) continue;
            (hasExpired ? expired : received).Add(number);
            if (!hasExpired) gains.Add([present]);
        }
        player.TakeOut(received, expired);
        if (received.Count > 0) EndLesson(player, TutorialProgress.Mission2);
        return new ResGet { get_box_no_list = [.. received], expired_box_no_list = [.. expired], item_save_info = gains.Changes };
    }

    private DateTime EndOf(BoxData present) => present.ItemType switch
    {
        PresentItemType.Gem_Limited => tables.LimitedGems.Find(gem => gem.jewel_limited_id == present.id)?.expire_date,
        PresentItemType.GashaTicket => tables.TicketEnds.Find(ticket => ticket.g_ticket_id == present.g_ticket_id)?.expire_date,
        _ => null,
    } ?? Tables.Never;
}
