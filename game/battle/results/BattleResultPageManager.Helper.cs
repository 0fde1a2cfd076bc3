using Net;
using static AudioManager;
using static CommonManager;
using static TransitMode;

/// <summary>Who has helped and isn't a friend yet can be asked to become one.</summary>
public partial class BattleResultPageManager
{
    [Serializable]
    public class DataPageBattleResultFirstMeeting
    {
        public UnitIconBase unitIcon;
        public UILabel playerName, rankValue, question;
    }

    public DataPageBattleResultFirstMeeting dataPageBattleResultFirstMeeting = new();

    private static FriendData helper => ed.userInfo.friendData;

    /// <summary>He is a friend already, or nobody has helped.</summary>
    private static bool IsSkipFriendFirstMeeting => ed.isTutorialOpen || ed.GetMissionPlayMode() != ExternalData.MissionPlayMode.Solo ||
        helper is not { player_id: not 0 } || ed.IsExsistFriendData(helper.player_id);

    public void OnClickPageBattleResultGuestReward()
    {
        Play(SE_Type.SE_SELECT);
        nm.FriendList(answer =>
        {
            if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
            if (IsSkipFriendFirstMeeting) CloseFirstMeeting();
            else Open(BattleResult_FirstMeeting);
        });
    }

    public void OnClickFriendRequest()
    {
        Play(SE_Type.SE_SELECT);
        UIManager.RequestFriend(helper, _ => CloseFirstMeeting());
    }

    public void OnClickFirstMeetingOk()
    {
        Play(SE_Type.SE_SELECT);
        CloseFirstMeeting();
    }

    /// <summary>Once the player is asked what he thinks of the game, where there is a place to say it.</summary>
    private void CloseFirstMeeting()
    {
        string store = ed.getStoreURL;
        if (store == "" || !CommonManager.isInstance || ed.IsOpenReview()) SetMoveNextScecen();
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
        private readonly DataPageBattleResultFirstMeeting data = manager.dataPageBattleResultFirstMeeting;

        public override bool isOnTransitMode(TransitMode mode) => mode == BattleResult_FirstMeeting;

        public override void Start()
        {
            base.Start();
            data.unitIcon.EditUnitData(helper.GetCharaData());
            data.playerName.text = helper.player_name;
            data.rankValue.text = $"{helper.player_rank}";
            data.question.text = string.Format(ed.GetLanguageData("system_458"), helper.player_name);
        }
    }
}
