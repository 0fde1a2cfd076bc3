using Net;

/// <summary>The league.</summary>
public partial class NetworkManager
{
    public class RtPvP2CheckTitleRewardRequestBodyData() : RequestBody<ResRtPvP2CheckTitleReward>("api/rtpvp2/checktitlereward.json");

    public class RtPvP2LogCurrentBodyData() : RequestBody<ResRtPvP2LogCurrent>("api/rtpvp2/logcurrent.json")
    {
        public uint rtpvp2_id;
    }

    public class RtPvP2LogPastBodyData() : RequestBody<ResRtPvP2LogPast>("api/rtpvp2/logpast.json");

    public class RtPvP2LogPastDetailBodyData() : RequestBody<ResRtPvP2LogPastDetail>("api/rtpvp2/logpastdetail.json")
    {
        public uint rtpvp2_id;
    }

    public class RtPvP2MatchingRequestBodyData() : RequestBody<CommonData>("api/rtpvp2/matching.json")
    {
        public uint rtpvp2_id, season_id;
        public byte result;
    }

    public class RtPvP2PracticeLogCurrentBodyData() : RequestBody<ResRtPvP2PracticeLogCurrent>("api/rtpvp2/practicelogcurrent.json")
    {
        public uint rtpvp2_id;
    }

    public class RtPvP2PracticeResultRequestBodyData() : RequestBody<ResRtPvP2PracticeResult>("api/rtpvp2/practiceresult.json")
    {
        public string hash;
        public uint result, giveup_type;
    }

    public class RtPvP2PracticeStartGuestRequestBodyData() : RequestBody<ResRtPvP2PracticeStartGuest>("api/rtpvp2/practicestartguest.json")
    {
        public uint rtpvp2_id;
    }

    public class RtPvP2PracticeStartHostRequestBodyData() : RequestBody<ResRtPvP2PracticeStartHost>("api/rtpvp2/practicestarthost.json")
    {
        public uint rtpvp2_id;
        public ulong opponent_player_id;
        public string hash;
    }

    public class RtPvP2ResultRequestBodyData() : RequestBody<ResRtPvP2Result>("api/rtpvp2/result.json")
    {
        public string hash;
        public uint result, giveup_type, turn, cattack;
        public string result_info;
    }

    public class RtPvP2RRankingLogBodyData() : RequestBody<ResRtPvP2RRankingLog>("api/rtpvp2/rrankinglog.json")
    {
        public uint rtpvp2_id;
    }

    public class RtPvP2RRankingTotalBodyData() : RequestBody<ResRtPvP2RRankingTotal>("api/rtpvp2/rrankingtotal.json")
    {
        public uint rtpvp2_id;
    }

    public class RtPvP2StartGuestRequestBodyData() : RequestBody<ResRtPvP2StartGuest>("api/rtpvp2/startguest.json")
    {
        public uint rtpvp2_id, season_id;
    }

    public class RtPvP2StartHostRequestBodyData() : RequestBody<ResRtPvP2StartHost>("api/rtpvp2/starthost.json")
    {
        public uint rtpvp2_id, season_id;
        public ulong opponent_player_id;
        public string hash;
    }

    public class RtPvP2TopRequestBodyData() : RequestBody<ResRtPvP2Top>("api/rtpvp2/top.json")
    {
        public uint rtpvp2_id;
    }

    public class RtPvP2TopLightRequestBodyData() : RequestBody<ResRtPvP2TopLight>("api/rtpvp2/toplight.json")
    {
        public uint rtpvp2_id;
    }

    public class RtPvP2TRankingAroundBodyData() : RequestBody<ResRtPvP2TRankingAround>("api/rtpvp2/trankingaround.json")
    {
        public uint rtpvp2_id, title_id;
    }

    public class RtPvP2TRankingTotalBodyData() : RequestBody<ResRtPvP2TRankingTotal>("api/rtpvp2/trankingtotal.json")
    {
        public uint rtpvp2_id, title_id;
    }

    public enum RtPvP2MatchingStatus { SearchStart = 1, Cancel = 3, SearchCancel, Failed = 6 }
}
