using static ExternalData;
using static TransitMode;
using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>Rankings: by title points within a title, and by rank points among everybody.</summary>
public partial class LeaguePageManager
{
    [Serializable]
    public class DataPageLeagueRankingPlateScroller
    {
        public InfiniteScrollLeagueRankingPlateList scrollList;
    }

    [Serializable]
    public class DataPageLeagueRankingTitleHeader
    {
        public UISprite rankingTotalButton, rankingMyButton;
    }

    [Serializable]
    public class DataPageLeagueRankingScroller
    {
        /// <summary>Says when the ranking is open, if it isn't.</summary>
        public SceneObject nonPeriodicRoot;
        public UILabel nonPeriodicLabel, rankingLabel;
        public InfiniteScrollLeagueRankingList scrollList;
    }

    public DataPageLeagueRankingPlateScroller dataPageLeagueRankingPlateScroller = new();
    public DataPageLeagueRankingTitleHeader dataPageLeagueRankingTitleHeader = new();
    public DataPageLeagueRankingScroller dataPageLeagueRankingScroller = new();

    private static void LightTab(UISprite tab, bool isOn) => tab.spriteName = isOn ? "tarnwold_tab_on" : "tarnwold_tab_off";

    /// <summary>The league is chosen, then the title.</summary>
    private sealed class PageLeagueRankingPlateScroller(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRankingPlateScroller)
    {
        private readonly InfiniteScrollLeagueRankingPlateList list = manager.dataPageLeagueRankingPlateScroller.scrollList;

        public override bool isOnTransitMode(TransitMode mode) => mode is League_RankingTitleSelectLeague or League_RankingTitleSelectTitle;

        public override void Start()
        {
            base.Start();
            ed.selectedRankingPlateType = page == League_RankingTitleSelectTitle ? LeagueRankingPlateType.Title : LeagueRankingPlateType.League;
            ShowList(page);
        }

        public override void SetPage() => list.Initialize([.. Plates().Reverse()]);

        private static IEnumerable<LeagueRankingPlateInfo> Plates() => ed.selectedRankingPlateType == LeagueRankingPlateType.League
            ? ed.GetLeagueLeagueTitles.Where(static league => league.Value.Count > 0)
                .Select(static league => Plate(league.Key, league.Value[0], league.Key == ed.selectedLeagueLeagueId))
            : (ed.GetLeagueLeagueTitles.GetValueOrDefault(ed.selectedTitleRankingLeagueId) ?? [])
                .Select(static title => Plate(ed.selectedTitleRankingLeagueId, title, title == ed.selectedLeagueTitleId));

        private static LeagueRankingPlateInfo Plate(uint league, uint title, bool isOwn) =>
            new() { seasonId = ed.selectedSeasonId, leagueId = league, titleId = title, isSelected = isOwn };
    }

    /// <summary>From the top, or around the player.</summary>
    private sealed class PageLeagueRankingTitleHeader(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueRankingTitleHeader)
    {
        private readonly DataPageLeagueRankingTitleHeader data = manager.dataPageLeagueRankingTitleHeader;

        public override bool isOnTransitMode(TransitMode mode) =>
            mode is League_RankingTitleTotal or League_RankingTitleMy or League_TeamDetailRankingTitleTotal or League_TeamDetailRankingTitleMy;

        /// <summary>The player is only found among those of his own title.</summary>
        public override void Start()
        {
            base.Start();
            LightTab(data.rankingTotalButton, page is League_RankingTitleTotal or League_TeamDetailRankingTitleTotal);
            LightTab(data.rankingMyButton, page is League_RankingTitleMy or League_TeamDetailRankingTitleMy);
            data.rankingMyButton.Get<UIButton>().isEnabled = ed.selectedLeagueTitleId == ed.selectedTitleRankingTitleId;
        }
    }

    private sealed class PageLeagueRankingScroller(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRankingScroller)
    {
        private static readonly Dictionary<TransitMode, LeagueRankingType> Rankings = new()
        {
            [League_RankingTitleTotal] = LeagueRankingType.TitleTotal, [League_RankingTitleMy] = LeagueRankingType.TitleMy,
            [League_RankingWorldTotal] = LeagueRankingType.WorldTotal,
        };

        private readonly DataPageLeagueRankingScroller data = manager.dataPageLeagueRankingScroller;

        public override bool isOnTransitMode(TransitMode mode) =>
            Rankings.ContainsKey(mode) || mode is >= League_TeamDetailRankingTitleTotal and <= League_TeamDetailRankingWorldRecordMy;

        /// <summary>A team that is looked at lies over the list.</summary>
        public override void Start()
        {
            base.Start();
            if (Rankings.ContainsKey(page)) ShowList(page);
        }

        public override void SetPage()
        {
            var ranking = Rankings[page];
            bool isWorld = ranking == LeagueRankingType.WorldTotal, isOpen = ed.selectedSeasonType == (isWorld ? SeasonType.Final : SeasonType.Prelim);
            data.nonPeriodicRoot.SetActive(!isOpen);
            data.nonPeriodicLabel.text = ed.GetLanguageData(isWorld ? "system_1093" : "system_1089");
            data.rankingLabel.text = ranking switch
            {
                LeagueRankingType.TitleTotal => ed.getMyTRankingTotalText,
                LeagueRankingType.TitleMy => ed.getMyTRankingAroundText,
                _ => ed.getMyRRankingTotalText,
            };
            data.scrollList.Initialize(isOpen ? ed.GetLeagueRankingInfos((int)ranking) : []);
            if (ranking == LeagueRankingType.TitleMy && ed.getMyTRankingAroundData is { } own) data.scrollList.SetViewRanking(own.ranking);
        }
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    /// <summary>A league leads to its titles, and a title to its players.</summary>
    public void ChooseRanking(LeagueRankingPlateInfo plate)
    {
        PlaySelect();
        (ed.selectedTitleRankingLeagueId, ed.selectedTitleRankingTitleId) = (plate.leagueId, plate.titleId);
        if (ed.selectedRankingPlateType == LeagueRankingPlateType.League) OpenLeagueRankingTitleSelectTitle();
        else OpenLeagueRankingTitleTotal();
    }

    public void OnClickLeagueSelectRanking_Back()
    {
        PlaySelect();
        Open(League_Top);
    }

    public void OnClickLeagueSelectRanking_RankingTitle() => OnClickLeagueRankingWorldOver_TitleButton();
    public void OnClickLeagueSelectRanking_RankingWorld() => OnClickLeagueRankingTitleOver_WorldButton();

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
