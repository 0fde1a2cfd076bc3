using static CommonManager;
using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>Sends the player home when the season or the cycle ends.</summary>
public partial class LeaguePageManager
{
    private bool isLeagueClosedSeason;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!isReady) return;
        if (isChangingPlaces) CarriedUnit.UpdateSelectedUnitIcon(() => dataPageLeagueBrigadeTeam.rollListAdviser.centerRow.places);
        if (isMatchDue || isServerAsked) return;
        if (!ed.isExistSelectedLeague || ed.getOpenLeagueCycleId != ed.selectedCycleId) EndCycle();
        else if (!ed.isChangeLeagueSeason && isSeasonOver) ChangeSeason();
    }

    /// <summary>
    /// Whether the server has registered a ranked match that is about to open. It is played even if the season ends now, since the opponent may already be on
    /// the field.
    /// </summary>
    private static bool isMatchDue => ed.isMatched && ed.userInfo.isMatchingHash;

    /// <summary>
    /// Whether a request is running, or is lost and can be repeated. If it registered a match after the search was cancelled, the player could neither fight nor
    /// leave the page.
    /// </summary>
    private static bool isServerAsked => sm.isConnectOpen || cm.isOpenNetworkErrorDialog;

    /// <summary>Whether the hall still shows an earlier season.</summary>
    private static bool isSeasonOver => ed.selectedSeasonType != SeasonType.Academy && ed.getCurrentLeagueSeasonId != ed.selectedSeasonId;

    /// <summary>An open window may have told the player already. If not, the player is told before the next match.</summary>
    private static void ChangeSeason()
    {
        ed.isChangeLeagueSeason = true;
        if (cm.isOpenCommonDialogForRTPvPChamp) return;
        LeaveRooms();
        if (TutorialManager.isInstance) tutorial.tpm.CheckOpenDescriptionDisplay();
        if (WebviewPageManager.instance is var web && web != null && web.isOpenTransitWebview) web.CloseWebview();
        TellAndLeave(ConfirmDialogType.ReturnHomeForChangeSeason);
    }

    private void EndCycle()
    {
        if (isLeagueClosedSeason) return;
        isLeagueClosedSeason = true;
        LeaveRooms();
        TellAndLeave(ConfirmDialogType.FinishCycle);
    }

    /// <summary>Cancels the search, or the match that was found.</summary>
    private static void LeaveRooms()
    {
        ed.isMatched = false;
        ed.DeleteLeagueSaveData(); // otherwise the next start would report a defeat
        StopConnection();
        cm.CloseLeagueMatching(); // otherwise the match would still be registered, and the sign for that would close the notice
    }

    private static void StopConnection()
    {
        var rooms = MultiplayManager.instance;
        rooms.SetUpdateCallback(null);
        rooms.ConnectStop();
        rooms.isFailed = true;
    }

    private static void TellAndLeave(ConfirmDialogType notice) => cm.OpenConfirmDialog(notice, static close =>
    {
        close();
        sm.Go(TransitMode.Home_Home);
    });
}
