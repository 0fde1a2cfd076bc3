using Net;

/// <summary>Answers of the league.</summary>
public partial class NetworkManager
{
    public class ResRtPvP2CheckTitleReward : CommonData
    {
    }

    public class ResRtPvP2LogCurrent : CommonData
    {
        public OrderedDictionary<string, RtPvP2LogCurrentData> log_list = new();
    }

    public class ResRtPvP2LogPast : CommonData
    {
        public OrderedDictionary<string, RtPvP2LogPastData> log_list = new();
    }

    public class ResRtPvP2LogPastDetail : CommonData
    {
        public RtPvP2RankingData prelim_league = new(), final_league = new();
    }

    public class ResRtPvP2PracticeLogCurrent : CommonData
    {
        public uint win_count, lose_count, draw_count;
        public OrderedDictionary<string, RtPvP2LogCurrentData> log_list = new();
    }

    public class ResRtPvP2PracticeResult : CommonData;

    public class ResRtPvP2PracticeStartGuest : CommonData;

    public class ResRtPvP2PracticeStartHost : CommonData;

    public class ResRtPvP2RRankingLog : CommonData
    {
        public OrderedDictionary<string, RtPvP2RankingData> ranking_list = new();
    }

    public class ResRtPvP2RRankingTotal : CommonData
    {
        public OrderedDictionary<string, RtPvP2RankingData> ranking_list = new();
    }

    public class ResRtPvP2Result : CommonData
    {
        public WinResultInfoData win_result_info = new();
        public DrawResultInfoData draw_result_info = new();
        public LoseResultInfoData lose_result_info = new();
        public uint sa_correction_title_pt, sa_correction_ranking_pt;
        public OrderedDictionary<string, RtPvP2Data> u_rtpvp2 = new();
        public uint sa_correction_jewel_special;
        public PlayerStatusData u_status = new();
    }

    public class ResRtPvP2StartGuest : CommonData;

    public class ResRtPvP2StartHost : CommonData;

    public class ResRtPvP2TRankingAround : CommonData
    {
        public OrderedDictionary<string, RtPvP2RankingData> ranking_list = new();
    }

    public class ResRtPvP2TRankingTotal : CommonData
    {
        public OrderedDictionary<string, RtPvP2RankingData> ranking_list = new();
    }

    public class ResRtPvP2Top : CommonData
    {
        public OrderedDictionary<string, RtPvP2Data> u_rtpvp2 = new();
    }

    public class ResRtPvP2TopLight : CommonData
    {
        public OrderedDictionary<string, RtPvP2LightData> u_rtpvp2_light = new();
    }
}
