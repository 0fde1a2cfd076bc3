using Net;
using static ExternalData;
using static TransitMode;
using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>Rankings: by title points within a title, and by rank points among all players, for the current and past cycles.</summary>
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
    public class DataPageLeagueRankingWorldHeader
    {
        public UISprite rankingTotalButton, rankingFriendButton, rankingMyButton, rankingRecordButton;
    }

    [Serializable]
    public class DataPageLeagueRankingScroller
    {
        /// <summary>Says why the list is empty.</summary>
        public UILabel nonPeriodicLabel;
        public UILabel rankingLabel;
        public InfiniteScrollLeagueRankingList scrollList;
    }

    [Serializable]
    public class DataPageLeagueRankingWorldRecord
    {
        public InfiniteScrollLeagueRankingWorldRecordList scrollList;
    }

    public DataPageLeagueRankingPlateScroller dataPageLeagueRankingPlateScroller = new();
    public DataPageLeagueRankingTitleHeader dataPageLeagueRankingTitleHeader = new();
    public DataPageLeagueRankingWorldHeader dataPageLeagueRankingWorldHeader = new();
    public DataPageLeagueRankingScroller dataPageLeagueRankingScroller = new();
    public DataPageLeagueRankingWorldRecord dataPageLeagueRankingWorldRecord = new();

    /// <summary>The past cycle whose ranking is shown.</summary>
    private uint recordCycleId;

    private static bool isRecordRanking => page is >= League_RankingWorldRecordTotal and <= League_RankingWorldRecordMy;

    private static void LightTab(UISprite tab, bool isOn) => tab.spriteName = isOn ? "tarnwold_tab_on" : "tarnwold_tab_off";

    /// <summary>The player selects a league, then one of its titles.</summary>
    private sealed class PageLeagueRankingPlateScroller(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRankingPlateScroller)
    {
        private readonly InfiniteScrollLeagueRankingPlateList list = manager.dataPageLeagueRankingPlateScroller.scrollList;

        public override bool isOnTransitMode(TransitMode mode) => mode is League_RankingTitleSelectLeague or League_RankingTitleSelectTitle;

        public override void Start()
        {
            base.Start();
            ShowList(page);
        }

        /// <summary>Until the leagues have slid out, a second tap on one of them still selects a league, not its first title.</summary>
        public override void SetPage()
        {
            ed.selectedRankingPlateType = page == League_RankingTitleSelectTitle ? LeagueRankingPlateType.Title : LeagueRankingPlateType.League;
            list.Initialize([.. Plates().Reverse()]);
        }

        private static IEnumerable<LeagueRankingPlateInfo> Plates() => ed.selectedRankingPlateType == LeagueRankingPlateType.League
            ? ed.GetLeagueLeagueTitles.Where(static league => league.Value.Count > 0)
                .Select(static league => Plate(league.Key, league.Value[0], league.Key == ed.selectedLeagueLeagueId))
            : (ed.GetLeagueLeagueTitles.GetValueOrDefault(ed.selectedTitleRankingLeagueId) ?? [])
                .Select(static title => Plate(ed.selectedTitleRankingLeagueId, title, title == ed.selectedLeagueTitleId));

        private static LeagueRankingPlateInfo Plate(uint league, uint title, bool isOwn) =>
            new() { seasonId = ed.selectedSeasonId, leagueId = league, titleId = title, isSelected = isOwn };
    }

    /// <summary>The tabs of a title's ranking: from the top, or around the player.</summary>
    private sealed class PageLeagueRankingTitleHeader(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueRankingTitleHeader)
    {
        private readonly DataPageLeagueRankingTitleHeader data = manager.dataPageLeagueRankingTitleHeader;

        public override bool isOnTransitMode(TransitMode mode) =>
            mode is League_RankingTitleTotal or League_RankingTitleMy or League_TeamDetailRankingTitleTotal or League_TeamDetailRankingTitleMy;

        /// <summary>The tab around the player is only available for the player's own title.</summary>
        public override void Start()
        {
            base.Start();
            data.rankingMyButton.Get<UIButton>().SetOpen(ed.selectedLeagueTitleId == ed.selectedTitleRankingTitleId, ed.GetLanguageData("league_other_title"));
            SetLeagueRankingTitleHeader();
        }

        private void SetLeagueRankingTitleHeader()
        {
            LightTab(data.rankingTotalButton, page is League_RankingTitleTotal or League_TeamDetailRankingTitleTotal);
            LightTab(data.rankingMyButton, page is League_RankingTitleMy or League_TeamDetailRankingTitleMy);
        }
    }

    /// <summary>
    /// The tabs of the world ranking: all players, friends, around the player, and past cycles. Rankings of past cycles have the same tabs.
    /// </summary>
    private sealed class PageLeagueRankingWorldHeader(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueRankingWorldHeader)
    {
        private readonly DataPageLeagueRankingWorldHeader data = manager.dataPageLeagueRankingWorldHeader;

        public override bool isOnTransitMode(TransitMode mode) =>
            mode is >= League_RankingWorldTotal and <= League_RankingWorldRecord or >= League_TeamDetailRankingWorldTotal and <= League_TeamDetailRankingWorldRecordMy;

        public override void Start()
        {
            base.Start();
            if (page is < League_RankingWorldTotal or > League_RankingWorldRecord) return; // a team is shown over one of them
            LightTab(data.rankingTotalButton, page is League_RankingWorldTotal or League_RankingWorldRecordTotal);
            LightTab(data.rankingFriendButton, page is League_RankingWorldFriend or League_RankingWorldRecordFriend);
            LightTab(data.rankingMyButton, page is League_RankingWorldMy or League_RankingWorldRecordMy);
            LightTab(data.rankingRecordButton, page == League_RankingWorldRecord);
        }
    }

    private sealed class PageLeagueRankingWorldRecord(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRankingWorldRecord)
    {
        private readonly DataPageLeagueRankingWorldRecord data = manager.dataPageLeagueRankingWorldRecord;

        public override bool isOnTransitMode(TransitMode mode) => mode == League_RankingWorldRecord;

        public override void SetPage()
        {
            ed.ConvertLeagueRankingWorldRecordInfos();
            data.scrollList.Initialize(ed.leagueRankingWorldRecordInfos);
        }
    }

    private sealed class PageLeagueRankingScroller(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRankingScroller)
    {
        private static readonly Dictionary<TransitMode, LeagueRankingType> Rankings = new()
        {
            [League_RankingTitleTotal] = LeagueRankingType.TitleTotal, [League_RankingTitleMy] = LeagueRankingType.TitleMy,
            [League_RankingWorldTotal] = LeagueRankingType.WorldTotal, [League_RankingWorldFriend] = LeagueRankingType.WorldFriend,
            [League_RankingWorldMy] = LeagueRankingType.WorldMy,
            [League_RankingWorldRecordTotal] = LeagueRankingType.WorldRecordTotal,
            [League_RankingWorldRecordFriend] = LeagueRankingType.WorldFriend, [League_RankingWorldRecordMy] = LeagueRankingType.WorldMy,
        };

        private readonly DataPageLeagueRankingScroller data = manager.dataPageLeagueRankingScroller;
        private TransitMode ranked = League_RankingWorldTotal;

        public override bool isOnTransitMode(TransitMode mode) =>
            Rankings.ContainsKey(mode) || mode is >= League_TeamDetailRankingTitleTotal and <= League_TeamDetailRankingWorldRecordMy;

        /// <summary>When a team is shown over the list, the list stays as it is.</summary>
        public override void Start()
        {
            base.Start();
            if (!Rankings.ContainsKey(page)) return;
            ranked = page;
            ShowList(page);
        }

        /// <summary>
        /// Title rankings are only available in the preliminaries, world rankings in the final. Rankings of past cycles are always available.
        /// </summary>
        public override void SetPage()
        {
            var ranking = Rankings[ranked];
            bool isTitle = ranking is LeagueRankingType.TitleTotal or LeagueRankingType.TitleMy;
            var season = isTitle ? SeasonType.Prelim : SeasonType.Final;
            bool isOpen = isRecordRanking || ed.selectedSeasonType == season;
            data.nonPeriodicLabel.text = !isOpen ? ed.GetLeagueClosedText(isTitle ? "system_1089" : "system_1093", season) : ed.GetLanguageData(ranking switch
            {
                LeagueRankingType.WorldFriend => "league_no_friend_place",
                LeagueRankingType.WorldMy => !isRecordRanking && ed.isCompleteJoinFinal ? "league_no_match" : "league_no_place",
                _ => "arena_nobody",
            });
            data.rankingLabel.text = !isOpen ? ed.GetPlaceText(0) : ranking switch
            {
                LeagueRankingType.TitleTotal => ed.getMyTRankingTotalText,
                LeagueRankingType.TitleMy => ed.getMyTRankingAroundText,
                LeagueRankingType.WorldTotal => ed.getMyRRankingTotalText,
                LeagueRankingType.WorldFriend => ed.getMyRRankingFriendText,
                LeagueRankingType.WorldMy => ed.getMyRRankingAroundText,
                _ => ed.getMyRRankingRecordTotalText,
            };
            var players = isOpen ? ed.GetLeagueRankingInfos((int)ranking) : [];
            data.scrollList.Initialize(players, hasRankPoints: !isTitle);
            if (ranking is LeagueRankingType.TitleMy or LeagueRankingType.WorldMy
                && players.Find(static player => player.playerId == ed.getPlayerId) is { } own) data.scrollList.SetViewRanking(own.rank);
        }
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    /// <summary>A league opens its titles, a title opens its ranking.</summary>
    public void ChooseRanking(LeagueRankingPlateInfo plate)
    {
        Play(SE_Type.SE_SELECT);
        (ed.selectedTitleRankingLeagueId, ed.selectedTitleRankingTitleId) = (plate.leagueId, plate.titleId);
        if (ed.selectedRankingPlateType == LeagueRankingPlateType.League) OpenLeagueRankingTitleSelectTitle();
        else OpenLeagueRankingTitleTotal();
    }

    public void OnClickLeagueSelectRanking_Back() => sm.Go(League_Top);

    public void OnClickLeagueSelectRanking_RankingTitle() => OnClickLeagueRankingWorldOver_TitleButton();
    public void OnClickLeagueSelectRanking_RankingWorld() => OnClickLeagueRankingTitleOver_WorldButton();

    public void OnClickLeagueRankingTitleOver_WorldButton()
    {
        Play(SE_Type.SE_SELECT);
        OpenLeagueRankingWorldTotal();
    }

    public void OnClickLeagueRankingWorldOver_TitleButton()
    {
        Play(SE_Type.SE_SELECT);
        OpenLeagueRankingTitleSelectLeague();
    }

    public void OnClickLeagueRankingTitleHeader_TotalButton() => OpenLeagueRankingTitleTotal();

    public void OnClickLeagueRankingTitleHeader_MyButton() => OpenLeagueRankingTitleMy();

    public void OnClickLeagueRankingWorldHeader_TotalButton()
    {
        if (isRecordRanking) OpenWorldRanking(League_RankingWorldRecordTotal, (cycle, heard) => nm.RtPvPRRankingLog(heard, cycle));
        else OpenWorldRanking(League_RankingWorldTotal, nm.RtPvP2RRankingTotal);
    }

    public void OnClickLeagueRankingWorldHeader_FriendButton() =>
        OpenWorldRanking(isRecordRanking ? League_RankingWorldRecordFriend : League_RankingWorldFriend, nm.RtPvPRRankingFriend);

    public void OnClickLeagueRankingWorldHeader_MyButton() =>
        OpenWorldRanking(isRecordRanking ? League_RankingWorldRecordMy : League_RankingWorldMy, nm.RtPvPRRankingAround);

    public void OnClickLeagueRankingWorldHeader_RecordButton()
    {
        if (CheckLeagueOnButton(League_RankingWorldRecord)) nm.RtPvPRankingLogList(Then(static () => sm.Go(League_RankingWorldRecord)));
    }

    /// <summary>Opens a world ranking of the selected past cycle, or of the current one.</summary>
    private void OpenWorldRanking(TransitMode ranking, Action<uint, Action<CommonData>> ask)
    {
        Play(SE_Type.SE_SELECT);
        if (CheckLeagueOnButton(ranking)) ask(isRecordRanking ? recordCycleId : ed.selectedCycleId, Then(() => sm.Go(ranking)));
    }

    public void ChooseRecord(LeagueRankingWorldRecordInfo season)
    {
        Play(SE_Type.SE_SELECT);
        (ed.rankingWorldRecordTitle, recordCycleId) = (season.title, season.seasonId);
        nm.RtPvPRRankingLog(Then(static () => sm.Go(League_RankingWorldRecordTotal)), recordCycleId);
    }

    public void OpenLeagueRankingTitleSelectLeague() => sm.Go(League_RankingTitleSelectLeague);

    public void OpenLeagueRankingTitleSelectTitle() => sm.Go(League_RankingTitleSelectTitle);

    public void OpenLeagueRankingTitleTotal()
    {
        if (CheckLeagueOnButton(League_RankingTitleTotal))
            nm.RtPvP2TRankingTotal(ed.selectedCycleId, ed.selectedTitleRankingTitleId, Then(static () => sm.Go(League_RankingTitleTotal)));
    }

    public void OpenLeagueRankingTitleMy()
    {
        if (CheckLeagueOnButton(League_RankingTitleMy))
            nm.RtPvP2TRankingAround(ed.selectedCycleId, ed.selectedTitleRankingTitleId, Then(static () => sm.Go(League_RankingTitleMy)));
    }

    public void OpenLeagueRankingWorldTotal()
    {
        if (CheckLeagueOnButton(League_RankingWorldTotal)) nm.RtPvP2RRankingTotal(ed.selectedCycleId, Then(static () => sm.Go(League_RankingWorldTotal)));
    }
}
