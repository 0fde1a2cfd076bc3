using Net;

/// <summary>The first league, of which little is asked any more.</summary>
public partial class NetworkManager
{
    public class RtPvPCheckTitleRewardRequestBodyData() : Request<ResRtPvPCheckTitleReward>("api/rtpvp/checktitlereward.json");

    public class RtPvPLogCurrentBodyData() : Request<ResRtPvPLogCurrent>("api/rtpvp/logcurrent.json")
    {
        public uint rtpvp_id;
    }

    public class RtPvPPracticeLogCurrentBodyData() : Request<ResRtPvPPracticeLogCurrent>("api/rtpvp/practicelogcurrent.json");

    public class RtPvPPracticeResultRequestBodyData() : Request<ResRtPvPPracticeResult>("api/rtpvp/practiceresult.json")
    {
        public string hash;
        public uint result, giveup_type;
    }

    public class RtPvPPracticeStartGuestRequestBodyData() : Request<ResRtPvPPracticeStartGuest>("api/rtpvp/practicestartguest.json");

    public class RtPvPPracticeStartHostRequestBodyData() : Request<ResRtPvPPracticeStartHost>("api/rtpvp/practicestarthost.json")
    {
        public ulong opponent_player_id;
        public string hash;
    }

    public class RtPvPResultRequestBodyData() : Request<ResRtPvPResult>("api/rtpvp/result.json")
    {
        public string hash;
        public uint result, giveup_type, turn, cattack;
        public string result_info;
    }

    public class RtPvPRRankingAroundBodyData() : Request<ResRtPvPRRankingAround>("api/rtpvp/rrankingaround.json")
    {
        public uint rtpvp_id;
    }

    public class RtPvPRRankingFriendBodyData() : Request<ResRtPvPRRankingFriend>("api/rtpvp/rrankingfriend.json")
    {
        public uint rtpvp_id;
    }

    public class RtPvPRRankingLogBodyData() : Request<ResRtPvPRRankingLog>("api/rtpvp/rrankinglog.json")
    {
        public uint rtpvp_id;
    }

    public class RtPvPRankingLogListBodyData() : Request<ResRtPvPRankingLogList>("api/rtpvp/rrankingloglist.json");

    public class RtPvPRRankingTotalBodyData() : Request<ResRtPvPRRankingTotal>("api/rtpvp/rrankingtotal.json")
    {
        public uint rtpvp_id;
    }

    public class RtPvPStartGuestRequestBodyData() : Request<ResRtPvPStartGuest>("api/rtpvp/startguest.json")
    {
        public uint rtpvp_id;
    }

    public class RtPvPStartHostRequestBodyData() : Request<ResRtPvPStartHost>("api/rtpvp/starthost.json")
    {
        public uint rtpvp_id;
        public ulong opponent_player_id;
        public string hash;
    }

    public class RtPvPTopRequestBodyData() : Request<ResRtPvPTop>("api/rtpvp/top.json")
    {
        public uint rtpvp_id;
    }

    public class RtPvPTRankingAroundBodyData() : Request<ResRtPvPTRankingAround>("api/rtpvp/trankingaround.json")
    {
        public uint rtpvp_id, title_id;
    }

    public class RtPvPTRankingTotalBodyData() : Request<ResRtPvPTRankingTotal>("api/rtpvp/trankingtotal.json")
    {
        public uint rtpvp_id, title_id;
    }
}
