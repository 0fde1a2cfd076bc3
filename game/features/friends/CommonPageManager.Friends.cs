using Net;
using static TransitMode;

/// <summary>A question about another player, with that player's row above the text.</summary>
public partial class CommonPageManager
{
    [Serializable]
    public sealed class DataPageFriendDialogWindow : CommonDialogSetting
    {
        public FriendListItem friendListItemPrefab;
        public Transform friendParent;

        /// <summary>
        /// The distance of the row from the window's upper edge, the distance of the text from the row, and the window's height for a single line.
        /// </summary>
        private const int RowDepth = 160, TextDepth = 100, Height = 440;
        private static readonly Vector3 RowScale = new(0.85f, 0.85f, 1);

        private FriendListItem friendListItem;

        public void Show(FriendData friend)
        {
            if (friendListItem == null)
            {
                friendListItem = friendListItemPrefab.Copy(friendParent);
                friendListItem.transform.localScale = RowScale;
                foreach (var collider in friendListItem.GetAllBelow<BoxCollider>()) collider.enabled = false;
                AddTweenAlpha(friendListItem.transform);
            }
            friendListItem.SetDialogFriendState(friend);
        }

        public override void UpdateUI()
        {
            base.UpdateUI();
            int height = windowBg.height = originalBg.height = Height + bodyLabel.height - bodyLabel.fontSize - bodyLabel.spacingY; // Height includes one line
            float y = height / 2 - RowDepth;
            friendParent.localPosition = friendParent.localPosition with { y = y };
            bodyLabel.transform.localPosition = bodyLabel.transform.localPosition with { y = y - TextDepth };
        }
    }

    public Transform rootPageFriendDialogWindow;
    public DataPageFriendDialogWindow dataPageFriendDialogWindow = new();

    public PageFriendDialogWindow pageFriendDialogWindow { get; private set; }

    public sealed class PageFriendDialogWindow(CommonPageManager manager, Transform root)
        : DialogPage(manager, root, Common_FriendDialogWindow, manager.dataPageFriendDialogWindow)
    {
        public void Open(FriendData friend, string title, string body, string yesText, string noText, Action<Action> yesCallback, Action<Action> noCallback,
            bool closesPage = false)
        {
            manager.dataPageFriendDialogWindow.Show(friend);
            dialog.SetState(title, body, yesText, noText, FreeBackKey(yesCallback), FreeBackKey(noCallback), false);
            Open(isScroll: false, closesPage);
            backKey = _ => OnClickNo();
        }
    }
}

public partial class CommonManager
{
    public void OpenCommonFriendDialog(FriendData friend, string title, string body, string yesText, string noText, Action<Action> yesCallback,
        Action<Action> noCallback, bool closesPage = false)
    {
        if (isReady) pageManager.pageFriendDialogWindow.Open(friend, title, body, yesText, noText, yesCallback, noCallback, closesPage);
    }

    [Offered]
    public void CloseCommonFriendDialog()
    {
        if (isReady) pageManager.pageFriendDialogWindow.Close();
    }
}
