using static CommonManager;
using static ExternalData;
using static TransitMode;

/// <summary>The invitation. Its text is fixed; the next page lists the players who can get it.</summary>
public partial class MailBoxPageManager
{
    [Serializable]
    public class DataPageMailEdit
    {
        public UILabel mailLabel;
        public MailInvitation invitation;
    }

    private const int MostBytes = 256;

    public DataPageMailEdit dataPageMailEdit = new();

    [Offered]
    public void OnChangeMailEdit()
    {
        var label = dataPageMailEdit.mailLabel;
        if (NetworkManager.LenByte(label.text) <= MostBytes) return;
        label.text = ed.mailText = label.text[..^1];
    }

    public void OnClickNextButton()
    {
        ed.mailText = dataPageMailEdit.mailLabel.text;
        if (ed.GetMissionPlayMode() is MissionPlayMode.Solo or MissionPlayMode.MultiHost or MissionPlayMode.MultiGuest)
            OpenList(FriendListType.FriendInviteMailList, Friend_Top_FriendInviteMailList);
        else OpenList(FriendListType.MailBox, Friend_Top_MailBox);
    }

    /// <summary>Asks before the message is discarded.</summary>
    public void OnClickCancelButton()
    {
        cm.OpenCommonDialog(CommonDialogType.MailCancel, static close =>
        {
            close();
            ed.mailText = "";
            switch (ed.GetMissionPlayMode())
            {
                case MissionPlayMode.MultiGuest: sm.Go(Location_Top_mission_Guest_standby); break;
                case MissionPlayMode.MultiHost: sm.BackAction(); break;
                case MissionPlayMode.Solo: OpenList(FriendListType.FriendSelect, Friend_Top_Support); break;
                default: OpenList(FriendListType.MailBox, Friend_Top_MailBox); break;
            }
        }, static close => close());
    }

    private sealed class PageMailEdit(MailBoxPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageMailEdit data = manager.dataPageMailEdit;

        public override bool isOnTransitMode(TransitMode mode) => mode is >= MailBox_Top and <= MailBox_MailEditTop;

        public override void Start()
        {
            base.Start();
            var (room, chosen) = (ed.userInfo.roomSetting, ed.userInfo.selectMissionData);
            bool hasNumber = room is { isRoom: true };
            data.invitation.SetRoomData(hasNumber ? room.roomId : "", hasNumber && room.isPassword ? room.password : "");
            data.invitation.SetMission(ed.GetStageData((GameConfig.StageCategory)chosen.category, chosen.stage_id), ed.GetMissionInfo((uint)chosen.mission_id));
            data.mailLabel.text = ed.ConvertMailMessage(ed.playerParamInfo.sendMailId);
        }
    }
}
