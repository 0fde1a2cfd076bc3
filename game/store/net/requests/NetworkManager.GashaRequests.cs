using Net;

/// <summary>Draws.</summary>
public partial class NetworkManager
{
    public class EventRequestBodyData() : RequestBody<ResEvent>("api/gasha/event.json")
    {
        public uint gasha_rare_id, gasha_count, consume_stone;
    }

    public class FreeRequestBodyData() : RequestBody<ResFree>("api/gasha/free.json")
    {
        public ushort gasha_free_id;
        public uint gasha_rare_id;
    }

    public class FriendRequestBodyData() : RequestBody<ResFriend>("api/gasha/friend.json")
    {
        public uint gasha_friend_id, gasha_count, consume_friend_point;
    }

    public class TicketRequestBodyData() : RequestBody<ResTicket>("api/gasha/gticket.json")
    {
        public ushort gasha_g_ticket_id;
        public uint g_ticket_id;
        public ushort consume_g_ticket_num;
    }

    public class RareRequestBodyData() : RequestBody<ResRare>("api/gasha/rare.json")
    {
        public uint gasha_rare_id, gasha_count, consume_stone;
    }

    public class StepupRequestBodyData() : RequestBody<ResStepUp>("api/gasha/stepup.json")
    {
        public ushort gasha_stepup_id;
        public uint gasha_rare_id, gasha_count, consume_stone;
    }

    public class TutorialGashaRequestBodyData() : RequestBody<ResTutorialGasha>("api/gasha/tutorial.json")
    {
        public uint gasha_rare_id, gasha_count, consume_stone;
    }
}
