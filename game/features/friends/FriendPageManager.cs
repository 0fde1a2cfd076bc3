using System.Collections;
using static ExternalData;
using static InfiniteScrollItemBase;
using static TransitMode;

/// <summary>Friends, requests and helpers.</summary>
public partial class FriendPageManager : ManagerPageBase
{
    public Transform rootPageFriendTop;
    public InfiniteScrollFriendList friendList;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneFriend);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageFriendTop(this, rootPageFriendTop));
        OpenScene(Friend_Top);
    }

    /// <summary>Which list it is, whoever opens the scene has said before.</summary>
    private sealed class PageFriendTop(FriendPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is >= Friend_Top and <= Friend_Top_FirstMeeting or >= Friend_SortPanel and <= Friend_Top_Invite_TypeFilter;

        public override void Start()
        {
            base.Start();
            ed.LoadPrevSortState(ed.friendListType);
            if (ed.friendListType == FriendListType.FriendSelect) ShowHelpers();
        }

        private void ShowHelpers()
        {
            ed.SetCampaignFPValue((uint)ed.stageId);
            if (nm.supportListData != null) Show();
            else nm.SupportList(answer =>
            {
                if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) Show();
            });
        }

        private void Show()
        {
            var choice = ed.sortFilterState;
            manager.friendList.InitializeSupportList(nm.supportListData.support_list, (SortType)choice.data.sortType, (SortOrder)choice.data.sortOrder, choice.getFilter());
        }
    }
}
