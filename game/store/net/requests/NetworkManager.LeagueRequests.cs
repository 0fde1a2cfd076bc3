using Net;

/// <summary>The league.</summary>
public partial class NetworkManager
{
    public class RtPvP2CheckTitleRewardRequestBodyData() : Request<ResRtPvP2CheckTitleReward>("api/rtpvp2/checktitlereward.json");

    public class RtPvP2LogCurrentBodyData() : Request<ResRtPvP2LogCurrent>("api/rtpvp2/logcurrent.json")
    {
        public uint rtpvp2_id;
    }

    public class RtPvP2LogPastBodyData() : Request<ResRtPvP2LogPast>("api/rtpvp2/logpast.json");

    public class RtPvP2LogPastDetailBodyData() : Request<ResRtPvP2LogPastDetail>("api/rtpvp2/logpastdetail.json")
    {
        public uint rtpvp2_id;
    }

    public class RtPvP2MatchingRequestBodyData() : Request<CommonData>("api/rtpvp2/matching.json")
    {
        public uint rtpvp2_id, season_id;
        public byte result;
    }

    public class RtPvP2PracticeLogCurrentBodyData() : Request<ResRtPvP2PracticeLogCurrent>("api/rtpvp2/practicelogcurrent.json")
    {
        public uint rtpvp2_id;
    }

    public class RtPvP2PracticeResultRequestBodyData() : Request<ResRtPvP2PracticeResult>("api/rtpvp2/practiceresult.json")
    {
        public string hash;
        public uint result, giveup_type;
    }

    public class RtPvP2PracticeStartGuestRequestBodyData() : Request<ResRtPvP2PracticeStartGuest>("api/rtpvp2/practicestartguest.json")
    {
        public uint rtpvp2_id;
    }

    public class RtPvP2PracticeStartHostRequestBodyData() : Request<ResRtPvP2PracticeStartHost>("api/rtpvp2/practicestarthost.json")
    {
        public uint rtpvp2_id;
        public ulong opponent_player_id;
        public string hash;
    }

    public class RtPvP2ResultRequestBodyData() : Request<ResRtPvP2Result>("api/rtpvp2/result.json")
    {
        public string hash;
        public uint result, giveup_type, turn, cattack;
        public string result_info;
    }

    public class RtPvP2RRankingLogBodyData() : Request<ResRtPvP2RRankingLog>("api/rtpvp2/rrankinglog.json")
    {
        public uint rtpvp2_id;
    }

    public class RtPvP2RRankingTotalBodyData() : Request<ResRtPvP2RRankingTotal>("api/rtpvp2/rrankingtotal.json")
    {
        public uint rtpvp2_id;
    }

    public class RtPvP2StartGuestRequestBodyData() : Request<ResRtPvP2StartGuest>("api/rtpvp2/startguest.json")
    {
        public uint rtpvp2_id, season_id;
    }

    public class RtPvP2StartHostRequestBodyData() : Request<ResRtPvP2StartHost>("api/rtpvp2/starthost.json")
    {
        public uint rtpvp2_id, season_id;
        public ulong opponent_player_id;
        public string hash;
    }

    public class RtPvP2TopRequestBodyData() : Request<ResRtPvP2Top>("api/rtpvp2/top.json")
    {
        public uint rtpvp2_id;
    }

    public class RtPvP2TopLightRequestBodyData() : Request<ResRtPvP2TopLight>("api/rtpvp2/toplight.json")
    {
        public uint rtpvp2_id;
    }

    public class RtPvP2TRankingAroundBodyData() : Request<ResRtPvP2TRankingAround>("api/rtpvp2/trankingaround.json")
    {
        public uint rtpvp2_id, title_id;
    }

    public class RtPvP2TRankingTotalBodyData() : Request<ResRtPvP2TRankingTotal>("api/rtpvp2/trankingtotal.json")
    {
        public uint rtpvp2_id, title_id;
    }

    public enum RtPvP2MatchingStatus { SearchStart = 1, Cancel = 3, SearchCancel, Failed = 6 }
}
