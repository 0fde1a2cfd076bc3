using Net;
using static CommonManager;
using static ExternalData;
using static TransitMode;

/// <summary>A message that the player has received. It can be protected or deleted, or followed into the sender's room.</summary>
public partial class MailBoxPageManager
{
    [Serializable]
    public class DataPageMailDetail
    {
        public UILabel userName, mailMessage, date, lockLabel;
        public MailInvitation invitation;
        /// <summary>Only shown for invitations.</summary>
        public SceneObject way;
        public UIButton CbsDeleteButton, joinButton;
    }

    private const int MostProtected = 20;
    private const uint Protect = 1, Unprotect = 2;

    public DataPageMailDetail dataPageMailDetail = new();

    private static MailData mail => ed.selectMailData;
    private static StageData stage => ed.GetCacheStageData(mail.mission_id);
    private static MissionInfo mission => ed.GetMissionInfo(mail.mission_id);

    public void OnMailDetailLockButton()
    {
        bool isProtected = mail.protect_flag != 0;
        if (!isProtected && ed.getProtectMailNum >= MostProtected) cm.OpenConfirmDialog(ConfirmDialogType.MailProtectMax, static close => close());
        else nm.Protect(isProtected ? Unprotect : Protect, mail.mail_no, OpenChangedLetters);
    }

    public void OnMailDetailDeleteButton()
    {
        cm.OpenCommonDialog(CommonDialogType.MailDeleteConfirm, static close =>
        {
            close();
            nm.MailDelete([mail.mail_no], OpenChangedLetters);
        }, static close => close());
    }

    private static void OpenChangedLetters(CommonData answer)
    {
        if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) OpenList(FriendListType.MailBox, Friend_Top_MailBox);
    }

    /// <summary>The next pages take the room and its password from the message.</summary>
    public void OnClickMailDetailMissionJump()
    {
        nm.TapMulti(NetworkManager.TapMultiScene.mail_guest_start, static answer =>
        {
            if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
            UIManager.instance.SetSelectStageData(0, stage, static () => { });
            UIManager.instance.SetSelectMissionData(mail.mission_id, null);
            ed.SetMissionPlayMode(MissionPlayMode.MultiGuest);
            MultiplayManager.instance.FollowLetter(mail.cluster_name);
            sm.Go(Location_Top_mission_Guest_Setting);
        });
    }

    private sealed class PageMailDetail(MailBoxPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageMailDetail data = manager.dataPageMailDetail;

        public override bool isOnTransitMode(TransitMode mode) => mode == MailBox_MailDetail;

        public override void Start()
        {
            base.Start();
            data.userName.text = ed.GetMailData(mail.partner_player_id).player_name;
            data.mailMessage.text = ed.ConvertMailMessage(mail.message);
            data.date.text = ed.GetLastTimeText(mail.in_date);
            data.way.SetActive(mail.mission_id != 0);
            data.invitation.SetMission(stage, mission);
            data.invitation.SetRoomData(mail.room_id, mail.room_pass);
            SetMailDetailButtonState();
            data.joinButton.SetOpen(MultiplayManager.hasRooms && stage != null && mission != null && !mail.room_closed, ed.GetLanguageData("system_87"));
            if (mail.mail_no != 0) ed.SetMailReaded(mail.mail_no);
        }

        private void SetMailDetailButtonState()
        {
            data.CbsDeleteButton.SetOpen(mail.protect_flag == 0, ed.GetLanguageData("mail_is_protected"));
            data.lockLabel.text = ed.GetLanguageData(mail.protect_flag != 0 ? "common_name_505" : "common_name_448");
        }
    }
}
