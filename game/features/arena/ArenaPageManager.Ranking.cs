using Net;
using static CommonManager;
using static TransitMode;

/// <summary>Rankings: all players, friends, around the player, and the results of past rounds.</summary>
public partial class ArenaPageManager
{
    [Serializable]
    public class DataPageArenaRanking
    {
        public InfiniteScrollRankingGeneralList scrollList;
        public UILabel rankLabel;
        /// <summary>The buttons for the other rankings. Hidden for past rounds.</summary>
        public SceneObject tabs;
        public UISprite totalTab, friendTab, aroundTab;
    }

    public DataPageArenaRanking dataPageArenaRanking = new();
    public InfiniteScrollRecordListList recordList;
    public ArenaOpponentDeck opponent;
    public ArenaListItem opponentTeam;

    private PvPRankingData ranked = new() { u_chara = new() };
    /// <summary>Whether the player returns from a team, so that the list keeps its position.</summary>
    private bool hasSeenTeam;

    private sealed class PageArenaRanking(ArenaPageManager manager, Transform root) : PageBase(manager, root)
    {
        private const string TabOn = "tarnwold_tab_on", TabOff = "tarnwold_tab_off";

        private readonly DataPageArenaRanking data = manager.dataPageArenaRanking;

        public override bool isOnTransitMode(TransitMode mode) =>
            mode is Arena_RankingGeneral or Arena_RankingFriend or Arena_RankingAround or Arena_RankingRecord;

        private void SetSettingArenaRankingHeader()
        {
            data.tabs.SetActive(page != Arena_RankingRecord);
            foreach (var (tab, own) in new[] { (data.totalTab, Arena_RankingGeneral), (data.friendTab, Arena_RankingFriend),
                (data.aroundTab, Arena_RankingAround) })
                tab.spriteName = page == own ? TabOn : TabOff;
        }

        public override void Start()
        {
            base.Start();
            SetSettingArenaRankingHeader();
            var ranking = page switch
            {
                Arena_RankingFriend => nm.rankingFriendData?.ranking_list,
                Arena_RankingAround => nm.rankingAroundData?.ranking_list,
                Arena_RankingRecord => nm.rankingLogData?.ranking_list,
                _ => nm.rankingTotalData?.ranking_list,
            } ?? new();
            data.scrollList.Initialize(ranking, !manager.hasSeenTeam);
            manager.hasSeenTeam = false;
            data.rankLabel.text = TellPlace((long)(ranking.GetValueOrDefault($"{ed.getPlayerId}")?.ranking ?? 0));
        }
    }

    private static string TellPlace(long place) => place > 0 ? ed.GetPlaceText(place) : "-";

    private sealed class PageArenaRankingRecordList(ArenaPageManager manager, Transform root) : PlainPage(manager, root, Arena_RankingRecordList, () =>
    {
        var rounds = nm.rankingLogListData?.m_pvp ?? new();
        manager.recordList.Initialize(rounds);
        if (rounds.Count == 0) cm.OpenConfirmDialog(ConfirmDialogType.NoLogListPvP, static close =>
        {
            close();
            sm.Go(Arena_Top);
        });
    });

    private sealed class PageArenaOpponentTeamConfirm(ArenaPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is Arena_OpponentTeamConfirm or Arena_RecordOpponentTeamConfirm;

        public override void Start()
        {
            base.Start();
            manager.opponent.Show(manager.ranked);
            manager.opponentTeam.SetOpponentDeckMembers(manager.ranked.u_chara.Values);
        }
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickArenaRankingHeader_GeneralButton() => OpenRanking(Arena_RankingGeneral);
    public void OnClickArenaRankingHeader_FriendButton() => OpenRanking(Arena_RankingFriend);
    public void OnClickArenaRankingHeader_AroundButton() => OpenRanking(Arena_RankingAround);

    /// <summary>Returns the id of the open arena. If there is none, returns 0 and tells the player.</summary>
    private static uint getPvPId()
    {
        if (ed.getOpenPvPId == 0) TellClosed();
        return ed.getOpenPvPId;
    }

    /// <summary>A ranking that was loaded recently isn't loaded again.</summary>
    private static void OpenRanking(TransitMode ranking)
    {
        Play(SE_Type.SE_SELECT);
        if (page == ranking) return;
        uint arena = getPvPId();
        if (arena == 0) return;
        var show = Then(() => sm.Go(ranking));
        switch (ranking)
        {
            case Arena_RankingGeneral when nm.CheckRankingTotalUpdateTime(): nm.RankingTotal(arena, show); break;
            case Arena_RankingFriend when nm.CheckRankingFriendUpdateTime(): nm.RankingFriend(arena, show); break;
            case Arena_RankingAround when nm.CheckRankingAroundUpdateTime(): nm.RankingAround(arena, show); break;
            default: sm.Go(ranking); break;
        }
    }

    public void OnClickArenaRankingHeader_RecordListButton()
    {
        if (nm.CheckRankingLogListUpdateTime()) nm.RankingLogList(Then(static () => sm.Go(Arena_RankingRecordList)));
        else sm.Go(Arena_RankingRecordList);
    }

    /// <summary>Opens the ranking of the current round, with the player's own place.</summary>
    [Offered]
    public void OnClickArenaRecordList_RecordButton()
    {
        Play(SE_Type.SE_SELECT);
        uint arena = getPvPId();
        if (arena == 0) return;
        if (nm.CheckRankingSelfUpdateTime()) nm.RankingSelf(arena, Then(static () => sm.Go(Arena_RankingGeneral)));
        else sm.Go(Arena_RankingGeneral);
    }

    public static void OnClickArenaRecordList_RecordButton(uint arena)
    {
        Play(SE_Type.SE_SELECT);
        if (nm.CheckRankingLog(arena)) nm.RankingLog(arena, Then(static () => sm.Go(Arena_RankingRecord)));
        else sm.Go(Arena_RankingRecord);
    }

    public void OpenOpponentTeamConfimation(PvPRankingData player)
    {
        Play(SE_Type.SE_SELECT);
        (ranked, hasSeenTeam) = (player, true);
        sm.Go(page == Arena_RankingRecord ? Arena_RecordOpponentTeamConfirm : Arena_OpponentTeamConfirm);
    }
}
