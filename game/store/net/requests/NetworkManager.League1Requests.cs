using Net;

/// <summary>The first league, of which players only see the world rankings.</summary>
public partial class NetworkManager
{
    public class RtPvPCheckTitleRewardRequestBodyData() : RequestBody<ResRtPvPCheckTitleReward>("api/rtpvp/checktitlereward.json");

    public class RtPvPLogCurrentBodyData() : RequestBody<ResRtPvPLogCurrent>("api/rtpvp/logcurrent.json")
    {
        public uint rtpvp_id;
    }

    public class RtPvPPracticeLogCurrentBodyData() : RequestBody<ResRtPvPPracticeLogCurrent>("api/rtpvp/practicelogcurrent.json");

    public class RtPvPPracticeResultRequestBodyData() : RequestBody<ResRtPvPPracticeResult>("api/rtpvp/practiceresult.json")
    {
        public string hash;
        public uint result, giveup_type;
    }

    public class RtPvPPracticeStartGuestRequestBodyData() : RequestBody<ResRtPvPPracticeStartGuest>("api/rtpvp/practicestartguest.json");

    public class RtPvPPracticeStartHostRequestBodyData() : RequestBody<ResRtPvPPracticeStartHost>("api/rtpvp/practicestarthost.json")
    {
        public ulong opponent_player_id;
        public string hash;
    }

    public class RtPvPResultRequestBodyData() : RequestBody<ResRtPvPResult>("api/rtpvp/result.json")
    {
        public string hash;
        public uint result, giveup_type, turn, cattack;
        public string result_info;
    }

    public class RtPvPRRankingAroundBodyData() : RequestBody<ResRtPvPRRankingAround>("api/rtpvp/rrankingaround.json")
    {
        public uint rtpvp_id;
    }

    public class RtPvPRRankingFriendBodyData() : RequestBody<ResRtPvPRRankingFriend>("api/rtpvp/rrankingfriend.json")
    {
        public uint rtpvp_id;
    }

    public class RtPvPRRankingLogBodyData() : RequestBody<ResRtPvPRRankingLog>("api/rtpvp/rrankinglog.json")
    {
        public uint rtpvp_id;
    }

    public class RtPvPRankingLogListBodyData() : RequestBody<ResRtPvPRankingLogList>("api/rtpvp/rrankingloglist.json");

    public class RtPvPRRankingTotalBodyData() : RequestBody<ResRtPvPRRankingTotal>("api/rtpvp/rrankingtotal.json")
    {
        public uint rtpvp_id;
    }

    public class RtPvPStartGuestRequestBodyData() : RequestBody<ResRtPvPStartGuest>("api/rtpvp/startguest.json")
    {
        public uint rtpvp_id;
    }

    public class RtPvPStartHostRequestBodyData() : RequestBody<ResRtPvPStartHost>("api/rtpvp/starthost.json")
    {
        public uint rtpvp_id;
        public ulong opponent_player_id;
        public string hash;
    }

    public class RtPvPTopRequestBodyData() : RequestBody<ResRtPvPTop>("api/rtpvp/top.json")
    {
        public uint rtpvp_id;
    }

    public class RtPvPTRankingAroundBodyData() : RequestBody<ResRtPvPTRankingAround>("api/rtpvp/trankingaround.json")
    {
        public uint rtpvp_id, title_id;
    }

    public class RtPvPTRankingTotalBodyData() : RequestBody<ResRtPvPTRankingTotal>("api/rtpvp/trankingtotal.json")
    {
        public uint rtpvp_id, title_id;
    }
}
