using static CommonManager;
using static TransitMode;

/// <summary>Finding a player by his number, and the player's own one.</summary>
public partial class FriendPageManager
{
    [Serializable]
    public class DataSearchFriend
    {
        public UIInput SerchIdInput;
        public UILabel PlayerIdLabel;
    }

    public DataSearchFriend dataSearchFriend = new();

    public void OnClickSerchStartButton()
    {
        PlaySelect();
        if (!ulong.TryParse(dataSearchFriend.SerchIdInput.value, out ed.searchId)) Tell(ConfirmDialogType.NothingSearchFriend);
        else if (ed.searchId == ed.getPublicId) Tell(ConfirmDialogType.SearchMySelf);
        else nm.Search(ed.searchId, static answer =>
        {
            var status = (StatusCode)answer.status_code;
            if (status == StatusCode.NoDataPlayerId) Tell(ConfirmDialogType.NothingSearchFriend);
            else if (NetworkManager.IsConflictResponseOk(status))
            {
                var found = ed.searchFriend;
                Ask(found, "system_134", "system_450", null, null, () => UIManager.RequestFriend(found, null), null);
            }
        });
    }

    public void OnClickIdCopyButton()
    {
        PlaySelect();
        ClipboardHelper.SetClipBoard($"{ed.getPublicId}");
        Tell(ConfirmDialogType.IdCopySuccess);
    }

    private static void Tell(ConfirmDialogType notice) => cm.OpenConfirmDialog(notice, static close => close());

    private sealed class PageSearchFriend(FriendPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Friend_SearchFriend;

        public override void Start()
        {
            base.Start();
            manager.dataSearchFriend.SerchIdInput.value = "";
            manager.dataSearchFriend.PlayerIdLabel.text = $"{ed.getPublicId:#,0}";
        }
    }
}

public partial class UIManager
{
    /// <summary>Asks a player to be a friend, and says how that went.</summary>
    /// <param name="told">The player has read it.</param>
    public static void RequestFriend(Net.FriendData partner, Action told) => nm.Request(partner.player_id, answer =>
    {
        ConfirmDialogType? notice = (StatusCode)answer.status_code switch
        {
            StatusCode.OK => ConfirmDialogType.FriendRequestApply,
            StatusCode.AlreadyFriendRequest => ConfirmDialogType.FriendAlreadyRequest,
            StatusCode.FullMyFriendList => ConfirmDialogType.FullMyFriendList,
            StatusCode.FullMyFriendRequestList => ConfirmDialogType.FullMyFriendRequestList,
            StatusCode.FullPartnerFriendAcceptList => ConfirmDialogType.FullPartnerFriendRequestList,
            StatusCode.FullPartnerFriendList => ConfirmDialogType.FullPartnerFriendList,
            StatusCode.AlreadyFriend => ConfirmDialogType.FriendAlready,
            _ => null,
        };
        if (notice == null) NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code);
        else if (!CommonManager.isInstance) told?.Invoke();
        else cm.OpenConfirmDialog(notice.Value, close =>
        {
            close();
            told?.Invoke();
        }, partner.player_name);
    });
}
