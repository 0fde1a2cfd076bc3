using static TransitMode;

/// <summary>Rankings: by title points within a title, and by ranking points among everybody.</summary>
public partial class LeaguePageManager
{
    private PageLeagueRankingPlateScroller pageLeagueRankingPlateScroller;
    private PageLeagueRankingTitleHeader pageLeagueRankingTitleHeader;

    private sealed class PageLeagueSelectRanking(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueSelectRanking)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == League_SelectRanking;
    }

    /// <summary>The league is chosen, then the title.</summary>
    private sealed class PageLeagueRankingPlateScroller(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRankingPlateScroller)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is League_RankingTitleSelectLeague or League_RankingTitleSelectTitle;
    }

    private sealed class PageLeagueRankingTitleOver(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueRankingTitleOver)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is >= League_RankingTitleSelectLeague and <= League_RankingTitleMy;
    }

    private sealed class PageLeagueRankingTitleHeader(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueRankingTitleHeader)
    {
        public override bool isOnTransitMode(TransitMode mode) =>
            mode is League_RankingTitleTotal or League_RankingTitleMy or League_TeamDetailRankingTitleTotal or League_TeamDetailRankingTitleMy;
    }

    private sealed class PageLeagueRankingWorldOver(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueRankingWorldOver)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is >= League_RankingWorldTotal and <= League_RankingWorldRecord;
    }

    private sealed class PageLeagueRankingScroller(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRankingScroller)
    {
        public override bool isOnTransitMode(TransitMode mode) =>
            mode is >= League_RankingTitleTotal and <= League_RankingWorldRecordMy
                or >= League_TeamDetailRankingTitleTotal and <= League_TeamDetailRankingWorldRecordMy;
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickLeagueSelectRanking_Back()
    {
        PlaySelect();
        Open(League_Top);
    }

    public void OnClickLeagueSelectRanking_RankingTitle() => OnClickLeagueRankingWorldOver_TitleButton();
    public void OnClickLeagueSelectRanking_RankingWorld() => OnClickLeagueRankingTitleOver_WorldButton();
    public void OnClickLeagueRankingWorldHeader_TotalButton() => OnClickLeagueRankingTitleOver_WorldButton();

    public void OnClickLeagueRankingTitleOver_WorldButton()
    {
        PlaySelect();
        OpenLeagueRankingWorldTotal();
    }

    public void OnClickLeagueRankingWorldOver_TitleButton()
    {
        PlaySelect();
        OpenLeagueRankingTitleSelectLeague();
    }

    public void OnClickLeagueRankingTitleHeader_TotalButton()
    {
        PlaySelect();
        OpenLeagueRankingTitleTotal();
    }

    public void OnClickLeagueRankingTitleHeader_MyButton()
    {
        PlaySelect();
        OpenLeagueRankingTitleMy();
    }

    public void OpenLeagueRankingTitleSelectLeague() => Open(League_RankingTitleSelectLeague);

    public void OpenLeagueRankingTitleSelectTitle() => Open(League_RankingTitleSelectTitle);

    public void OpenLeagueRankingTitleTotal()
    {
        if (CheckLeagueOnButton(League_RankingTitleTotal))
            nm.RtPvP2TRankingTotal(ed.selectedCycleId, ed.selectedTitleRankingTitleId, Then(static () => Open(League_RankingTitleTotal)));
    }

    public void OpenLeagueRankingTitleMy()
    {
        if (CheckLeagueOnButton(League_RankingTitleMy))
            nm.RtPvP2TRankingAround(ed.selectedCycleId, ed.selectedTitleRankingTitleId, Then(static () => Open(League_RankingTitleMy)));
    }

    public void OpenLeagueRankingWorldTotal()
    {
        if (CheckLeagueOnButton(League_RankingWorldTotal)) nm.RtPvP2RRankingTotal(ed.selectedCycleId, Then(static () => Open(League_RankingWorldTotal)));
    }
}
