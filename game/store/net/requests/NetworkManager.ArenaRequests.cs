using Net;

/// <summary>The arena.</summary>
public partial class NetworkManager
{
    public class OpponentListRequestBodyData() : Request<ResOpponentList>("api/pvp/opponentlist.json");

    public class RankingAroundRequestBodyData() : Request<ResRankingTotal>("api/pvp/rankingaround.json")
    {
        public uint pvp_id;
    }

    public class RankingFriendRequestBodyData() : Request<ResRankingFriend>("api/pvp/rankingfriend.json")
    {
        public uint pvp_id;
    }

    public class RankingLogRequestBodyData() : Request<ResRankingLog>("api/pvp/rankinglog.json")
    {
        public uint pvp_id;
    }

    public class RankingLogListRequestBodyData() : Request<ResRankingLogList>("api/pvp/rankingloglist.json");

    public class RankingSelfRequestBodyData() : Request<ResRankingSelf>("api/pvp/rankingself.json")
    {
        public uint pvp_id;
    }

    public class RankingTotalRequestBodyData() : Request<ResRankingTotal>("api/pvp/rankingtotal.json")
    {
        public uint pvp_id;
    }

    public class PvPResultRequestBodyData() : Request<ResPvPResult>("api/pvp/result.json")
    {
        public string hash;
        public uint win_lose;
        public int damage_to, damage_from;
        public short turn;
    }

    public class PvPStartRequestBodyData() : Request<ResPvPStart>("api/pvp/start.json")
    {
        public uint pvp_id;
        public ulong opponent_player_id;
        public uint[] camp_pvp_ids = [];
    }

    public class PvPTopBodyData() : Request<ResPvPTop>("api/pvp/top.json");
}
