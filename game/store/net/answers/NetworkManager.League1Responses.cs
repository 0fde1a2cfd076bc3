using Net;

/// <summary>Answers of the first league.</summary>
public partial class NetworkManager
{
    public class ResRtPvPCheckTitleReward : CommonData
    {
    }

    public class ResRtPvPLogCurrent : CommonData
    {
        public OrderedDictionary<string, RtPvPLogCurrentData> log_list = new();
    }

    public class ResRtPvPPracticeLogCurrent : CommonData
    {
        public uint win_count, lose_count, draw_count;
        public OrderedDictionary<string, RtPvPLogCurrentData> log_list = new();
    }

    public class ResRtPvPPracticeResult : CommonData;

    public class ResRtPvPPracticeStartGuest : CommonData;

    public class ResRtPvPPracticeStartHost : CommonData;

    public class ResRtPvPRRankingAround : CommonData
    {
        public OrderedDictionary<string, RtPvPRankingData> ranking_list = new();
    }

    public class ResRtPvPRRankingFriend : CommonData
    {
        public OrderedDictionary<string, RtPvPRankingData> ranking_list = new();
    }

    public class ResRtPvPRRankingLog : CommonData
    {
        public OrderedDictionary<string, RtPvPRankingData> ranking_list = new();
    }

    public class ResRtPvPRRankingTotal : CommonData
    {
        public OrderedDictionary<string, RtPvPRankingData> ranking_list = new();
    }

    public class ResRtPvPRankingLogList : CommonData
    {
        public OrderedDictionary<string, RtPvP2OpenData> m_rtpvp_list = new();
    }

    public class ResRtPvPResult : CommonData
    {
        public WinResultInfoData win_result_info = new();
        public DrawResultInfoData draw_result_info = new();
        public LoseResultInfoData lose_result_info = new();
        public uint sa_correction_title_pt, sa_correction_ranking_pt;
        public OrderedDictionary<string, RtPvP2Data> u_rtpvp = new();
        public byte rtpvp_cpu_flag;
        public uint sa_correction_jewel_special;
        public PlayerStatusData u_status = new();
    }

    public class ResRtPvPStartGuest : CommonData;

    public class ResRtPvPStartHost : CommonData;

    public class ResRtPvPTRankingAround : CommonData
    {
        public OrderedDictionary<string, RtPvPRankingData> ranking_list = new();
    }

    public class ResRtPvPTRankingTotal : CommonData
    {
        public OrderedDictionary<string, RtPvPRankingData> ranking_list = new();
    }

    public class ResRtPvPTop : CommonData
    {
        public byte demoted_flag;
        public OrderedDictionary<string, RtPvPData> u_rtpvp = new();
    }
}
