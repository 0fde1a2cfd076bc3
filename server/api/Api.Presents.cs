using static NetworkManager;

namespace Server;

/// <summary>The box of presents.</summary>
internal sealed partial class Api
{
    private void AddPresents()
    {
        Tell<BoxListRequestBodyData, ResBoxList>((_, visit) =>
            new ResBoxList { u_box = visit.player.presents, box_hash = visit.player.BoxHash, box_count = (uint)visit.player.presents.Count });
        Change<GetRequestBodyData, ResGet>(Receive);
    }

    /// <summary>What there is no room for stays in the box.</summary>
    private ResGet Receive(GetRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        var gains = new Gains(player, tables);
        var received = new List<ulong>();
        foreach (ulong number in request.box_no_list ?? [])
        {
            if (!player.presents.TryGetValue($"{number}", out var present) || !gains.Fits(present)) continue;
            player.presents.Remove($"{number}");
            gains.Add([present]);
            received.Add(number);
        }
        return new ResGet { get_box_no_list = [.. received], box_hash = player.BoxHash, box_count = (uint)player.presents.Count,
            item_save_info = gains.Changes };
    }
}
