/// <summary>The league's notices on the home screen.</summary>
public partial class UIManager
{
    private partial void POPUP_ChangeFrameInfo()
    {
        var (frame, seen) = (ed.getFrameInfoData, ed.userInfo);
        if (frame.frame_id == 0) seen.UpdateLeagueFrameId(frame);
        else if (seen.IsChangeFrameInfo(frame)) EnqueuePOPUP_Action(() =>
        {
            seen.UpdateLeagueFrameId(frame); // not earlier, because the player may leave the page before the window opens
            CommonManager.instance.OpenChangeFrameInfoWindow(frame, DequeuePOPUP_Action);
        });
    }

    /// <summary>Tells the player that a new league has reset all titles, unless the player has already visited its top page.</summary>
    public partial void POPUP_LeagueResetTitle()
    {
        var (season, seen) = (ed.getCurrentLeagueSeasonId, ed.userInfo);
        if (season == 0 || ed.GetOpenLeagueSeasonType(ed.getLeagueOpenData) != RTPvPChampSeasonData.SeasonType.Prelim) return;
        seen.RenewLeagueNotices(ed.getLeagueOpenData.op_date);
        if (seen.leagueTitleResetDialogSeasonId.Count > 0 || seen.leaguePorposeDialogSeasonId.Contains(season)) return;
        EnqueuePOPUP_Action(() =>
        {
            seen.leagueTitleResetDialogSeasonId.Add(season);
            seen.Save();
            cm.OpenLeagueResetWindow(season, 3, DequeuePOPUP_Action);
        });
    }
}
