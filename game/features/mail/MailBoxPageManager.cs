using System.Collections;
using static ExternalData;
using static TransitMode;

/// <summary>Messages between friends: the selected one, and invitations into a room.</summary>
public partial class MailBoxPageManager : ManagerPageBase
{
    public Transform rootPageMailEdit, rootPageMailDetail;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneMailBox);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageMailEdit(this, rootPageMailEdit));
        pages.AddPage(new PageMailDetail(this, rootPageMailDetail));
        OpenScene(MailBox_MailEdit);
    }

    private static void OpenList(FriendListType list, TransitMode page)
    {
        ed.friendListType = list;
        sm.Go(page);
    }
}
