using static ExternalData;
using static TransitMode;

/// <summary>The opponent can be sent a friend request once after each battle.</summary>
public partial class LeagueResultPageManager
{
    [Serializable]
    public class DataLeagueFriendBattleResultFriendRequest
    {
        public Transform friendListItemAnchor;
        public InfiniteScrollLeagueMatchingRecordListItem recordItem;
        public SceneObject nextButton;
        public UILabel question;
    }

    public DataLeagueFriendBattleResultFriendRequest dataFriendBattleLeagueResultFriendRequest = new();

    private FriendListItem askedRow;
    /// <summary>Whether the server has sent the friend list.</summary>
    private bool hasFriendList;

    public void OpenFriendRequestConfirmWindow(FriendListItem row)
    {
        askedRow = row;
        sm.Go(LeagueResult_FriendRequestConfirm);
    }

    /// <param name="isOK">Whether to send a request. If false, the sent request is withdrawn.</param>
    [Offered]
    public void OpenFriendRequestConfirmWindow(FriendListItem row, bool isOK)
    {
        if (isOK) OpenFriendRequestConfirmWindow(row);
        else FriendPageManager.TakeBackFromOpponent(row);
    }

    private sealed class PageLeagueResultFriendRequestConfirm(LeagueResultPageManager manager)
        : PlainPage(manager, null, LeagueResult_FriendRequestConfirm, () => FriendPageManager.AskOpponent(manager.askedRow, static status =>
        {
            if (status == StatusCode.OK) um.isFinishLeagueResultFriendRequest = true;
            sm.Go(ed.isFriendBattle ? LeagueResult_FriendBattleFriendRequest : LeagueResult_Reward);
        }));

    private sealed class PageLeagueFriendBattleResultFriendRequest(LeagueResultPageManager manager)
        : PageBase(manager, manager.rootPageLeagueResultFriendBattleFriendRequest)
    {
        private readonly DataLeagueFriendBattleResultFriendRequest data = manager.dataFriendBattleLeagueResultFriendRequest;
        private bool isInitialized;

        public override bool isOnTransitMode(TransitMode mode) =>
            mode == LeagueResult_FriendBattleFriendRequest || mode == LeagueResult_FriendRequestConfirm && ed.isFriendBattle;

        public override void Start()
        {
            base.Start();
            backKey = _ => manager.OnClickFriendBattleNextButton();
        }

        /// <summary>The row is created when the friend list has arrived.</summary>
        public override void Update()
        {
            base.Update();
            if (!isOn || isInitialized || !manager.hasFriendList) return;
            isInitialized = true;
            if (GetOpponent() is not { } opponent) return;
            if (ed.IsExsistFriendData(opponent.player_id)) (data.question.languageID, data.question.text) = ("", ed.GetLanguageData("league_opponent"));
            data.recordItem.Copy(data.friendListItemAnchor).SetMatchingRecordItem(opponent, FriendListType.LeagueFriendBattleResultFriendRequest,
                ed.otherLeagueTeam.titlePoint);
        }
    }
}
