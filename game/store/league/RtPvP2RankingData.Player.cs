namespace Net;

public partial class RtPvP2RankingData
{
    public RtPvP2PlayerInfoData getRtPvPInfo => ExternalData.GetConvertRtPvPPlayerInfo(rtpvp2_info);
}
