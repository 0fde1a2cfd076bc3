/// <summary>What the league has to say when a player comes home.</summary>
public partial class UIManager
{
    private partial void POPUP_ChangeFrameInfo()
    {
        var frame = ed.getFrameInfoData;
        if (ed.userInfo.UpdateLeagueFrameId(frame) && frame.frame_id != 0)
            EnqueuePOPUP_Action(() => CommonManager.instance.OpenChangeFrameInfoWindow(frame, DequeuePOPUP_Action));
    }

    /// <summary>The league has begun anew, and with it the titles.</summary>
    [Offered]
    public void POPUP_LeagueResetTitle()
    {
        uint season = ed.getCurrentLeagueSeasonId;
        if (season == 0 || ed.userInfo.leagueTitleResetDialogSeasonId.Contains(season) ||
            ed.GetCurrentLeagueSeasonType(ed.getLeagueOpenData) != RTPvPChampSeasonData.SeasonType.Prelim) return;
        EnqueuePOPUP_Action(() =>
        {
            ed.userInfo.leagueTitleResetDialogSeasonId.Add(season);
            ed.userInfo.Save();
            cm.OpenLeagueResetWindow(season, 3, DequeuePOPUP_Action);
        });
    }
}
