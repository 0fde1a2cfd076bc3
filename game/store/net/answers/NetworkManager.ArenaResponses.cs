using Net;

/// <summary>Answers of the arena.</summary>
public partial class NetworkManager
{
    /// <summary>The arena's phantoms. Null until the player has opened the arena.</summary>
    public ResPvPTop pvpTopData { get; set; }

    public class ResPvPTop : CommonData
    {
        public OrderedDictionary<string, OrderedDictionary<string, PvPPhantomRewardData>> m_pvp_phantom_reward = new();
        public OrderedDictionary<string, OrderedDictionary<string, PvPOpponentPhantomData>> u_pvp_phantom = new();
        /// <summary>The player's arena record, which may have changed since the last full record if an old round has ended.</summary>
        public OrderedDictionary<string, PlayerPvPData> u_pvp;
        public uint ranking;
    }

    public class ResOpponentList : CommonData
    {
        public uint ranking;
        public OrderedDictionary<string, PvPOopponentData> opponent_list;
    }

    public class ResPvPStart : CommonData, ITellsRecord
    {
        public PlayerStatusData u_status;
        public string hash;
        public OrderedDictionary<string, PvPOopponentCharaData> opponent_chara_list;
    }

    public class ResPvPResult : CommonData
    {
        public uint sa_correction_pvp_point, get_pvp_point;
        public OrderedDictionary<string, PvPFloorEventInfo> pvp_floor_event_info;
        public OrderedDictionary<string, PlayerPvPData> u_pvp;
        public uint ranking;
        public OrderedDictionary<string, BoxData> phantom_win_event_info;
    }

    public class ResRankingSelf : CommonData
    {
        public uint ranking;
    }

    public class ResRankingTotal : CommonData
    {
        public OrderedDictionary<string, PvPRankingData> ranking_list;
    }

    public class ResRankingFriend : CommonData
    {
        public OrderedDictionary<string, PvPRankingData> ranking_list;
    }

    public class ResRankingLog : CommonData
    {
        public OrderedDictionary<string, PvPRankingData> ranking_list;
    }

    public class ResRankingLogList : CommonData
    {
        public OrderedDictionary<string, PvPLogListData> m_pvp;
    }
}
