using Net;

/// <summary>When the league is open.</summary>
public partial class ExternalData
{
    /// <summary>The league that is open now; of several the first. Null without one.</summary>
    public RtPvP2OpenData getLeagueOpenData => m_rtpvp_open?.Values.FirstOrDefault(open => TimeUtility.IsOpenDateTime(open.op_date, open.ed_date));

    public uint getOpenLeagueCycleId => getLeagueOpenData?.rtpvp2_id ?? InvalidCycleId;
}
