using Net;
using static ExternalData;
using static TransitMode;

/// <summary>The details of a player, and the mark for favourites.</summary>
public partial class FriendPageManager
{
    [Serializable]
    public class DataPageFriendDetail
    {
        public LeagueFriendDetail leagueFriendDetail;

        internal FriendData friendDetailData = new();
    }

    public DataPageFriendDetail dataPageFriendDetail = new();

    private LeagueFriendDetail.Caller caller;

    public void OpenFriendDetail(FriendData friend, LeagueFriendDetail.Caller from)
    {
        (dataPageFriendDetail.friendDetailData, caller) = (friend, from);
        sm.Go(Friend_Detail);
    }

    /// <summary>The local list is changed after the server has agreed.</summary>
    public void OnClickFriendFavorite(FriendData player)
    {
        Play(SE_Type.SE_SELECT);
        var friend = ed.IsExsistFriendData(player.player_id) ? ed.GetFriendData(player.player_id) : player;
        bool isMarked = friend.favorite_flag != 0;
        nm.FriendFavorite((ushort)(isMarked ? GameConfig.FriendListFavoriteType.Off : GameConfig.FriendListFavoriteType.On), player.player_id, answer =>
        {
            if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
            friend.favorite_flag = (byte)(isMarked ? 0 : 1);
            ed.SetFriendData(friend);
            dataPageFriendDetail.leagueFriendDetail.ResetFavoriteButton();
        });
    }

    private sealed class PageFriendDetail(FriendPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageFriendDetail data = manager.dataPageFriendDetail;

        public override bool isOnTransitMode(TransitMode mode) => mode == Friend_Detail;

        public override void Start()
        {
            base.Start();
            if (ed.friendListType == FriendListType.LeagueRecordMatching)
            {
                if (sm.tempScene?.scene != nameof(SceneList.SceneFriendMenu))
                {
                    (data.friendDetailData, manager.caller) = (ed.selectFriendData, LeagueFriendDetail.Caller.MatchingList);
                    CommonTips.TipsStringType = CommonTips.TipsChange.Friend_Tarnwold_Detail;
                    if (CommonManager.isInstance) cm.SetCommonTips();
                }
                ed.searchFriend = ed.selectFriendData;
            }
            data.leagueFriendDetail.SetFriendDetail(data.friendDetailData, manager.caller);
        }
    }
}
