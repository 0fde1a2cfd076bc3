using Net;
using static CommonManager;
using static ExternalData;
using static TransitMode;

/// <summary>Players who have taken part in the battle can be sent a friend request.</summary>
public partial class BattleResultPageManager
{
    [Serializable]
    public class DataPageBattleResultFirstMeeting
    {
        public FriendListItem friendRowPrefab;
        public UIGrid FriendListGrid;
        public SceneObject FirstMeetingDialog;
        public UILabel DialogLabel;
    }

    public DataPageBattleResultFirstMeeting dataPageBattleResultFirstMeeting = new();

    private partial void AddFirstMeetingPage() => pages.AddPage(new PageBattleResultFirstMeeting(this, rootPageBattleResultFirstMeeting));

    private static IEnumerable<FriendData> companions =>
        ed.getFirstMeetingPlayerList.Where(static player => player is { player_id: not 0 } or { isManagementSupport: true });

    /// <summary>
    /// Whether there are no players to ask. The game's own helpers would have to refuse. After a co-op mission, all players are shown, including friends.
    /// </summary>
    private static bool IsSkipFriendFirstMeeting => ed.isTutorialOpen || !companions.Any() ||
        ed.GetMissionPlayMode() == MissionPlayMode.Solo
            && companions.All(static player => player.isManagementSupport || ed.IsExsistFriendData(player.player_id));

    public void OnClickPageBattleResultGuestReward()
    {
        dataPageBattleResultGuestReward.okButton.sceneObject.SetActive(false);
        dataPageBattleResultGuestReward.dropCompleteController.StartFade(DropCompleteController.FadeType.Out);
        nm.FriendList(answer =>
        {
            if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
            if (IsSkipFriendFirstMeeting) CloseFirstMeeting();
            else sm.Go(BattleResult_FirstMeeting);
        });
    }

    public void OnClickFirstMeetingOk() => CloseFirstMeeting();

    [Offered]
    public void SkipFirstMeeting() => CloseFirstMeeting();

    /// <summary>Asks the player once for a review of the game, if there is a page for it.</summary>
    private void CloseFirstMeeting()
    {
        string store = ed.getStoreURL;
        if (store == "" || !CommonManager.isInstance || ed.IsOpenReview(playedMission)) SetMoveNextScecen();
        else cm.OpenCommonDialog(CommonDialogType.ApplicationReviewConfirm, close =>
        {
            close();
            UIManager.OpenBrowser(store);
            SetMoveNextScecen();
        }, close =>
        {
            close();
            SetMoveNextScecen();
        });
    }

    private sealed class PageBattleResultFirstMeeting(BattleResultPageManager manager, Transform root) : PageBase(manager, root)
    {
        private const int MostRows = 2;

        private readonly DataPageBattleResultFirstMeeting data = manager.dataPageBattleResultFirstMeeting;

        public override bool isOnTransitMode(TransitMode mode) => mode == BattleResult_FirstMeeting;

        public override void Start()
        {
            base.Start();
            int bonus = ed.missionResultData.meetBonusNum;
            data.FirstMeetingDialog.SetActive(bonus > 0);
            data.DialogLabel.text = ed.GetLanguageData("system_175", bonus);
            while (data.FriendListGrid.transform.childCount > 0) Component.DestroyImmediate(data.FriendListGrid.transform.GetChild(0).sceneObject);
            foreach (var player in companions.Take(MostRows))
            {
                var row = data.friendRowPrefab.Copy(data.FriendListGrid.transform);
                row.Get<BoxCollider>().enabled = false; // only its button can be tapped
                row.SetFriendState(player, FriendListType.ResultFriendRequest);
            }
            data.FriendListGrid.Reposition();
        }
    }
}
