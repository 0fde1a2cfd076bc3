using static TransitMode;
using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>The rewards for titles and places at the end of a cycle.</summary>
public partial class LeaguePageManager
{
    [Serializable]
    public class DataPageLeagueRewardTitleHeader
    {
        public LeagueRewardTitleLeagueTab leagueTab;
        public UIGrid leagueTabGrid;
    }

    [Serializable]
    public class DataPageLeagueLeagueReward
    {
        public InfiniteScrollLeagueRewardList scrollList;
    }

    [Serializable]
    public class DataPageLeagueTitleReward
    {
        public InfiniteScrollLeagueRewardList scrollList;
        public UILabel leagueLabel;
        /// <summary>Says why the list is empty: titles are only won in the preliminaries, and the academy's titles have no rewards.</summary>
        public UILabel nonPeriodicLabel;
    }

    [Serializable]
    public class DataPageLeagueRankingReward
    {
        public InfiniteScrollLeagueRewardList scrollList;
        public UILabel nonPeriodicLabel, rankingLabel;
    }

    public DataPageLeagueRewardTitleHeader dataPageLeagueRewardTitleHeader = new();
    public DataPageLeagueLeagueReward dataPageLeagueLeagueReward = new();
    public DataPageLeagueTitleReward dataPageLeagueTitleReward = new();
    public DataPageLeagueRankingReward dataPageLeagueRankingReward = new();

    /// <summary>The id of the academy, the league for beginners.</summary>
    private const uint Academy = 1;

    private PageLeagueRewardTitle pageLeagueRewardTitle;
    private PageLeagueRewardTitleHeader pageLeagueRewardTitleHeader;

    /// <summary>Says why a list is empty, and where its rewards can still be seen.</summary>
    private static string ClosedText(string reason, SeasonType season) =>
        $"{ed.GetLeagueClosedText(reason, season)}\n{ed.GetLanguageData("league_rewards_all")}";

    /// <summary>All rewards of the cycle. Available at any time.</summary>
    private sealed class PageLeagueRewardLeague(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRewardLeague)
    {
        private readonly DataPageLeagueLeagueReward data = manager.dataPageLeagueLeagueReward;

        public override bool isOnTransitMode(TransitMode mode) => mode == League_RewardLeague;

        public override void SetPage()
        {
            var leagues = ed.GetLeagueLeagueRewards(ed.selectedCycleId);
            leagues.Remove(Academy);
            data.scrollList.Initialize([.. leagues.Values, .. ed.GetLeagueRankingRewards(ed.selectedCycleId).Values]);
        }
    }

    /// <summary>The tabs of the leagues.</summary>
    private sealed class PageLeagueRewardTitleHeader(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueRewardTitleHeader)
    {
        private readonly DataPageLeagueRewardTitleHeader data = manager.dataPageLeagueRewardTitleHeader;
        private readonly List<LeagueRewardTitleLeagueTab> leagueTabs = [];

        public override bool isOnTransitMode(TransitMode mode) => mode == League_RewardTitle;

        public void CreateLeagueTab(List<uint> leagues)
        {
            if (leagueTabs.Count == leagues.Count) return;
            foreach (var old in leagueTabs) Component.DestroyImmediate(old.sceneObject);
            leagueTabs.Clear();
            foreach (uint league in leagues)
            {
                var tab = data.leagueTab.Copy(data.leagueTabGrid.transform);
                tab.SetLeagueTab(league);
                leagueTabs.Add(tab);
            }
            data.leagueTabGrid.Reposition();
        }

        public void SelectLeagueTab(uint league)
        {
            foreach (var tab in leagueTabs) tab.SelectLeagueTab(league);
        }
    }

    private sealed class PageLeagueRewardTitle(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRewardTitle)
    {
        private readonly PageLeagueRewardTitleHeader header = manager.pageLeagueRewardTitleHeader;
        private readonly DataPageLeagueTitleReward data = manager.dataPageLeagueTitleReward;
        private uint leagueId;

        public enum LeagueIdOffset { Plus, Minus }

        private static bool isPrelim => ed.selectedSeasonType == SeasonType.Prelim;

        public override bool isOnTransitMode(TransitMode mode) => mode == League_RewardTitle;

        public override void Start()
        {
            base.Start();
            var leagues = ed.GetLeagueLeagueIds();
            if (!leagues.Contains(leagueId)) leagueId = leagues.Skip(isPrelim && leagues.Count > 1 ? 1 : 0).FirstOrDefault();
            header.CreateLeagueTab(leagues);
            header.SelectLeagueTab(leagueId);
        }

        public override void SetPage()
        {
            data.nonPeriodicLabel.text = isPrelim ? ed.GetLanguageData("league_academy_rewards") : ClosedText("league_titles_closed", SeasonType.Prelim);
            data.leagueLabel.text = ed.GetLanguageData(ed.GetLeagueLeagueDataFromLeagueId(leagueId)?.leagueNameLangId ?? "");
            data.scrollList.Initialize(isPrelim && leagueId != Academy ? [.. ed.GetLeagueTitleRewards(ed.selectedCycleId, leagueId).Values] : []);
        }

        public void ChangePage(uint league)
        {
            if (league == leagueId) return;
            leagueId = league;
            header.SelectLeagueTab(leagueId);
            ReopenPage();
        }

        /// <summary>Selects the next or previous league. After the last one comes the first.</summary>
        public void ChangePage(LeagueIdOffset offset) => ChangePage(ed.GetLeagueId(leagueId, offset == LeagueIdOffset.Plus ? 1 : -1, true));
    }

    private sealed class PageLeagueRewardRanking(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRewardRanking)
    {
        private readonly DataPageLeagueRankingReward data = manager.dataPageLeagueRankingReward;

        public override bool isOnTransitMode(TransitMode mode) => mode == League_RewardRanking;

        public override void SetPage()
        {
            data.rankingLabel.text = ed.GetPlaceText(ed.selectedSeasonType == SeasonType.Final ? ed.selectedLeagueRank : 0);
            data.nonPeriodicLabel.text = ClosedText("league_places_closed", SeasonType.Final);
            data.scrollList.Initialize(ed.selectedSeasonType == SeasonType.Final ? [.. ed.GetLeagueRankingRewards(ed.selectedCycleId).Values] : []);
        }
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void ChangeRewardTitlePage(uint league) => pageLeagueRewardTitle.ChangePage(league);

    public void OnClickLeagueRewardTitle_LeftLeagueId() => pageLeagueRewardTitle.ChangePage(PageLeagueRewardTitle.LeagueIdOffset.Minus);

    public void OnClickLeagueRewardTitle_RightLeagueId() => pageLeagueRewardTitle.ChangePage(PageLeagueRewardTitle.LeagueIdOffset.Plus);

    public void OnClickLeagueSelectReward_Back() => sm.Go(League_Top);

    public void OnClickLeagueSelectReward_RewardLeague() => sm.Go(League_RewardLeague);

    public void OnClickLeagueSelectReward_RewardTitle() => sm.Go(League_RewardTitle);

    public void OnClickLeagueSelectReward_RewardRanking() => sm.Go(League_RewardRanking);

    public void OnClickLeagueRewardHeader_RewardLeague() => OpenIfOther(League_RewardLeague);

    public void OnClickLeagueRewardHeader_RewardTitle() => OpenIfOther(League_RewardTitle);

    public void OnClickLeagueRewardHeader_RewardRanking() => OpenIfOther(League_RewardRanking);
}
