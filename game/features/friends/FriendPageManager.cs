using System.Collections;
using static ExternalData;
using static TransitMode;

/// <summary>Friends: their lists and messages, friend requests, and the unit that others can borrow.</summary>
public partial class FriendPageManager : ManagerPageBase
{
    public Transform rootPageFriendTop, rootPageFriendDetail, rootPageSearchFriend, rootPageHelperSetting;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneFriend);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageFriendTop(this, rootPageFriendTop));
        pages.AddPage(new PageFriendDetail(this, rootPageFriendDetail));
        pages.AddPage(new PageFriendMultiTop(this, rootPageFriendMultiTop));
        pages.AddPage(new PageSearchFriend(this, rootPageSearchFriend));
        pages.AddPage(new PageHelperSetting(this, rootPageHelperSetting));
        OpenScene(Friend_Top);
    }

    /// <summary>Opens a list, or loads it again if it is open.</summary>
    private static void ReloadFriendList(FriendListType list)
    {
        ed.friendListType = list;
        sm.Go(list switch
        {
            FriendListType.Request => Friend_Top_Request,
            FriendListType.Accept => Friend_Top_Accept,
            FriendListType.MailBox => Friend_Top_MailBox,
            FriendListType.FriendInviteMailList => Friend_Top_FriendInviteMailList,
            _ => Friend_Top,
        });
    }
}
