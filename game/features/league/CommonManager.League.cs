using Net;

/// <summary>The league's windows that are shown over other scenes.</summary>
public partial class CommonManager
{
    private CommonPageManager.PageCommonLeagueMatching leagueMatching => pageManager == null ? null : pageManager.pageCommonLeagueMatching;

    /// <param name="cancelHandler">Called when the player cancels the search.</param>
    public void OpenLeagueMatching(Action cancelHandler) => leagueMatching?.Open(cancelHandler);

    public partial void CloseLeagueMatching() => leagueMatching?.Close();

    /// <summary>Shows the opponent, then calls back.</summary>
    public void StartLeagueMatchingEffect(Action callback)
    {
        if (leagueMatching is { } page) page.StartEffect(callback);
        else callback();
    }

    public bool IsMatchingMyTeamFinished => leagueMatching is not { isMyTeamFinished: false };

    public bool IsMatchingTeamInitializing => leagueMatching is { isTeamInitializing: true };

    /// <summary>Tells the player about a changed frame.</summary>
    public void OpenChangeFrameInfoWindow(RtPvP2FrameInfoData frame, Action callback) => pageManager.pageChangeFrameInfoWindow.Open(frame, callback);

    /// <summary>Tells the player that a new cycle has begun, and which title it gives to all players.</summary>
    public void OpenLeagueResetWindow(uint seasonId, uint titleId, Action callback) => pageManager.pageLeagueResetDialogWindow.Open(titleId, callback);
}
