using Net;

/// <summary>The windows of the league that lie over other scenes.</summary>
public partial class CommonManager
{
    /// <summary>The player's frame has changed.</summary>
    public void OpenChangeFrameInfoWindow(RtPvP2FrameInfoData frame, Action callback) => callback();

    public void OpenLeagueResetWindow(uint seasonId, uint titleId, Action callback) => callback();
}
