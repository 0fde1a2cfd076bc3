using static CommonManager;
using static TransitMode;

/// <summary>Finds a player by id, and shows the player's own id.</summary>
public partial class FriendPageManager
{
    [Serializable]
    public class DataSearchFriend
    {
        public UIInput uiInputFriendId;
        /// <summary>The second one says what to enter, while the field is empty.</summary>
        public UILabel PlayerIdLabel, sampleInputLabel;
    }

    private const int LongestNumber = 9;

    public DataSearchFriend dataSearchFriend = new();

    /// <summary>The text in the field. When it is full, another digit doesn't push one out.</summary>
    private string typedNumber = "";

    /// <summary>The field only accepts digits. If a pasted text has too many of them, the first ones are used.</summary>
    public void OnChangeSerchIdText()
    {
        var input = dataSearchFriend.uiInputFriendId;
        bool hasRoom = input.value.Length <= LongestNumber || typedNumber.Length < LongestNumber;
        input.value = typedNumber = hasRoom ? string.Concat(input.value.Take(LongestNumber)) : typedNumber;
    }

    public void OnClickSerchStartButton()
    {
        if (!ulong.TryParse(dataSearchFriend.uiInputFriendId.value, out ed.searchId)) Tell(ConfirmDialogType.NothingSearchFriend);
        else if (ed.searchId == ed.getPublicId) Tell(ConfirmDialogType.SearchMySelf);
        else nm.Search(ed.searchId, answer =>
        {
            var status = (StatusCode)answer.status_code;
            if (status == StatusCode.NoDataPlayerId) Tell(ConfirmDialogType.NothingSearchFriend);
            else if (NetworkManager.IsConflictResponseOk(status))
            {
                ed.selectPlayerId = ed.searchFriend.player_id;
                CommonTips.TipsStringType = CommonTips.TipsChange.Friend_Other_Detail;
                OpenFriendDetail(ed.searchFriend, LeagueFriendDetail.Caller.SerchId);
            }
        });
    }

    public void OnClickIdCopyButton()
    {
        try
        {
            ClipboardHelper.SetClipBoard($"{ed.getPublicId}");
            Tell(ConfirmDialogType.IdCopySuccess);
        }
        catch (Exception failure)
        {
            Log.Error("The number can't be copied", failure);
            Tell(ConfirmDialogType.IdCopyError);
        }
    }

    private static void Tell(ConfirmDialogType notice) => cm.OpenConfirmDialog(notice, static close => close());

    private sealed class PageSearchFriend(FriendPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Friend_SearchFriend;

        public override void Start()
        {
            base.Start();
            manager.dataSearchFriend.uiInputFriendId.value = "";
            manager.dataSearchFriend.PlayerIdLabel.text = $"{ed.getPublicId:D}";
        }

        public override void Update()
        {
            base.Update();
            var input = manager.dataSearchFriend.uiInputFriendId;
            manager.dataSearchFriend.sampleInputLabel.enabled = input.value == "" && !input.isSelected;
        }
    }
}
