using Net;

/// <summary>The windows of the league that lie over other scenes.</summary>
public partial class CommonManager
{
    private CommonPageManager.PageCommonLeagueMatching leagueMatching => pageManager == null ? null : pageManager.pageCommonLeagueMatching;

    /// <param name="cancelHandler">Hears that the player doesn't want to wait any longer.</param>
    public void OpenLeagueMatching(Action cancelHandler) => leagueMatching?.Open(cancelHandler);

    public partial void CloseLeagueMatching() => leagueMatching?.Close();

    /// <summary>Shows the opponent, and calls back when he has been seen.</summary>
    public void StartLeagueMatchingEffect(Action callback)
    {
        if (leagueMatching is { } page) page.StartEffect(callback);
        else callback();
    }

    public bool IsMatchingMyTeamFinished => leagueMatching is not { isMyTeamFinished: false };

    public bool IsMatchingTeamInitializing => leagueMatching is { isTeamInitializing: true };

    /// <summary>The player's frame has changed.</summary>
    public void OpenChangeFrameInfoWindow(RtPvP2FrameInfoData frame, Action callback) => pageManager.pageChangeFrameInfoWindow.Open(frame, callback);

    /// <summary>A new season has begun with a title for everybody.</summary>
    public void OpenLeagueResetWindow(uint seasonId, uint titleId, Action callback) => pageManager.pageLeagueResetDialogWindow.Open(titleId, callback);
}
