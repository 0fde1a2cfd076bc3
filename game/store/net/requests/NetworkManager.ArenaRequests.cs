using Net;

/// <summary>The arena.</summary>
public partial class NetworkManager
{
    public class OpponentListRequestBodyData() : RequestBody<ResOpponentList>("api/pvp/opponentlist.json");

    public class RankingAroundRequestBodyData() : RequestBody<ResRankingTotal>("api/pvp/rankingaround.json")
    {
        public uint pvp_id;
    }

    public class RankingFriendRequestBodyData() : RequestBody<ResRankingFriend>("api/pvp/rankingfriend.json")
    {
        public uint pvp_id;
    }

    public class RankingLogRequestBodyData() : RequestBody<ResRankingLog>("api/pvp/rankinglog.json")
    {
        public uint pvp_id;
    }

    public class RankingLogListRequestBodyData() : RequestBody<ResRankingLogList>("api/pvp/rankingloglist.json");

    public class RankingSelfRequestBodyData() : RequestBody<ResRankingSelf>("api/pvp/rankingself.json")
    {
        public uint pvp_id;
    }

    public class RankingTotalRequestBodyData() : RequestBody<ResRankingTotal>("api/pvp/rankingtotal.json")
    {
        public uint pvp_id;
    }

    public class PvPResultRequestBodyData() : RequestBody<ResPvPResult>("api/pvp/result.json")
    {
        public string hash;
        public uint win_lose;
        public int damage_to, damage_from;
        public short turn;
    }

    public class PvPStartRequestBodyData() : RequestBody<ResPvPStart>("api/pvp/start.json")
    {
        public uint pvp_id;
        public ulong opponent_player_id;
        public uint[] camp_pvp_ids = [];
    }

    public class PvPTopBodyData() : RequestBody<ResPvPTop>("api/pvp/top.json");
}
