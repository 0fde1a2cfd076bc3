using Net;
using static TransitMode;

/// <summary>Shows a player's team over the list that contains the player.</summary>
public partial class LeaguePageManager
{
    public enum TeamDetailType { FriendList, Ranking, FriendBattle }

    [Serializable]
    public class DataPageLeagueTeamDetail
    {
        public FriendListItem friendListItem;
        public LeagueLeaguePlate leaguePlate;
        public List<UnitIconBase> unitIcons = [];
        /// <summary>Opponents can be sent a friend request. In rankings, their teams can only be viewed.</summary>
        public SceneObject friendListRoot, rankingRoot;
        public UIButton friendRequestButton;
    }

    public DataPageLeagueTeamDetail dataPageLeagueTeamDetail = new();

    private PageLeagueTeamDetail pageLeagueTeamDetail;

    private sealed class PageLeagueTeamDetail(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueTeamDetail)
    {
        /// <summary>The team window for each list.</summary>
        private static readonly Dictionary<TransitMode, TransitMode> Windows = new()
        {
            [League_RecordMatching] = League_TeamDetailFriendList, [League_FriendBattleRecordMatching] = League_TeamDetailFriendListFriendBattle,
            [League_RankingTitleTotal] = League_TeamDetailRankingTitleTotal, [League_RankingTitleMy] = League_TeamDetailRankingTitleMy,
            [League_RankingWorldTotal] = League_TeamDetailRankingWorldTotal,
            [League_RankingWorldFriend] = League_TeamDetailRankingWorldFriend, [League_RankingWorldMy] = League_TeamDetailRankingWorldMy,
            [League_RankingWorldRecordTotal] = League_TeamDetailRankingWorldRecordTotal,
            [League_RankingWorldRecordFriend] = League_TeamDetailRankingWorldRecordFriend,
            [League_RankingWorldRecordMy] = League_TeamDetailRankingWorldRecordMy, [League_MyPastRecord] = League_TeamDetailMyPastRankingTotal,
            [League_GeneralPastRecord] = League_TeamDetailPastRankingWorldTotal, [League_MatchingFriendBattle] = League_TeamDetailFriendBattle,
        };

        private readonly DataPageLeagueTeamDetail data = manager.dataPageLeagueTeamDetail;
        private FriendData friendData;
        private TeamDetailType teamDetailType;
        private TransitMode list;

        public override bool isOnTransitMode(TransitMode mode) => Windows.ContainsValue(mode);

        public void Open(FriendData player, TeamDetailType type, TransitMode from)
        {
            if (!Windows.TryGetValue(from, out var window)) return;
            (friendData, teamDetailType, list) = (player, type, from);
            sm.Go(window);
        }

        public void Close() => sm.Go(list);

        public override void Start()
        {
            base.Start();
            friendData ??= DescribeTeam().ToFriendData(); // no player was selected
            data.friendListItem.SetFriendState(friendData, ExternalData.FriendListType.LeagueTeamDetail);
            data.leaguePlate.SetLeaguePlate(friendData.rtpvp2_title_id);
            for (int place = 0; place < data.unitIcons.Count; place++)
            {
                if (friendData.charas.ElementAtOrDefault(place) is { chara_id: not 0 } unit) data.unitIcons[place].EditUnitData(unit.Clone());
                else data.unitIcons[place].DisableIcon();
            }
            data.friendListRoot.SetActive(teamDetailType == TeamDetailType.FriendList);
            data.rankingRoot.SetActive(teamDetailType != TeamDetailType.FriendList);
            data.friendRequestButton.SetOpen(!ExternalData.IsCPUData(friendData.player_id), ed.GetLanguageData("friend_of_computer"));
            if (ed.IsExsistFriendData(friendData.player_id)) data.friendRequestButton.isEnabled = false;
        }

        public void OnClickTarnwoldFriendRequestOK() => FriendPageManager.AskOpponent(data.friendListItem, status =>
        {
            if (status == StatusCode.OK) Close();
        });
    }

    // ---- which team is shown ------------------------------------------------------------------------------------

    public void OpenFriendListTeamDetailWindow(FriendListItem row, TransitMode from) =>
        pageLeagueTeamDetail.Open(row.friendData, from == League_MatchingFriendBattle ? TeamDetailType.FriendBattle : TeamDetailType.FriendList, from);

    public void OpenRankingTeamDetailWindow(LeagueRankingItem row, TransitMode from) => pageLeagueTeamDetail.Open(row.friendData, TeamDetailType.Ranking, from);

    public void OnClickLeagueTeamDetail_YesButton() => pageLeagueTeamDetail.OnClickTarnwoldFriendRequestOK();

    public void OnClickLeagueTeamDetail_NoButton() => OnClickLeagueTeamDetail_CloseButton();

    public void OnClickLeagueTeamDetail_CloseButton()
    {
        Play(SE_Type.SE_SELECT);
        pageLeagueTeamDetail.Close();
    }
}
