using System.Collections;
using Net;
using static CommonManager;
using static ExternalData;
using static InfiniteScrollItemBase;
using static TransitMode;

/// <summary>Friends, requests and helpers.</summary>
public partial class FriendPageManager : ManagerPageBase
{
    [Serializable]
    public class DataPageFriendTop
    {
        public InfiniteScrollFriendList friendList;
        public SceneObject SortObject, FriendInfoObject, AllRequestCancelButton, AllAcceptCancelButton;
        public UILabel SortLabel, FriendInfoLabel, FriendInfoValue;
        public SceneObject sortOrderUp, sortOrderDown;
    }

    private const int MostRequests = 50;

    public Transform rootPageFriendTop, rootPageSearchFriend, rootPageHelperSetting;
    public DataPageFriendTop dataPageFriendTop = new();
    public CommonSortFilterWindow sortFilterWindow;

    private PageFriendTop pageFriendTop;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneFriend);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(pageFriendTop = new PageFriendTop(this, rootPageFriendTop));
        pages.AddPage(new PageSearchFriend(this, rootPageSearchFriend));
        pages.AddPage(new PageHelperSetting(this, rootPageHelperSetting));
        OpenScene(Friend_Top);
    }

    private static void PlaySelect() => am.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ed.getSEVolume, false);

    /// <summary>The list has changed on the server.</summary>
    private void ReloadFriendList() => pageFriendTop.Load();

    public void OnClickSortButton()
    {
        if (CommonManager.isInstance) cm.OpenSortFilterWindow(sortFilterWindow, pageFriendTop.SortEnterCallback);
    }

    /// <summary>Which list it is, whoever opens the scene has said before.</summary>
    private sealed class PageFriendTop(FriendPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageFriendTop data = manager.dataPageFriendTop;

        private static SFState choice => ed.sortFilterState;

        public override bool isOnTransitMode(TransitMode mode) => mode is >= Friend_Top and <= Friend_Top_FirstMeeting or >= Friend_SortPanel and <= Friend_Top_Invite_TypeFilter;

        public override void Start()
        {
            base.Start();
            var type = ed.friendListType;
            ed.LoadPrevSortState(type);
            data.SortObject.SetActive(type is FriendListType.List or FriendListType.FriendSelect);
            data.AllRequestCancelButton.SetActive(type == FriendListType.Request);
            data.AllAcceptCancelButton.SetActive(type == FriendListType.Accept);
            data.FriendInfoObject.SetActive(false);
            ShowChoice();
            data.friendList.Initialize([], SortType.None, SortOrder.up, null, []);
            Load();
        }

        /// <summary>The helpers of a mission stay the same until it is over; all others are asked for anew.</summary>
        public void Load()
        {
            switch (ed.friendListType)
            {
                case FriendListType.FriendSelect:
                    ed.SetCampaignFPValue((uint)ed.stageId);
                    if (nm.supportListData != null) ShowHelpers();
                    else nm.SupportList(answer => Take(answer, ShowHelpers));
                    break;
                case FriendListType.List:
                    nm.FriendList(answer => Take(answer, () =>
                        Show(nm.friendListData.friend_list, "common_name_444", (int)ed.getFriendListMax, ConfirmDialogType.FriendNoList)));
                    break;
                case FriendListType.Request:
                    nm.RequestList(answer => Take(answer, () =>
                        Show(nm.requestListData.request_list, "comnon_name_489", MostRequests, ConfirmDialogType.RequestNoList)));
                    break;
                case FriendListType.Accept:
                    nm.AcceptList(answer => Take(answer, () =>
                        Show(nm.acceptListData.accept_list, "comnon_name_487", MostRequests, ConfirmDialogType.AcceptNoList)));
                    break;
            }
        }

        private static void Take(CommonData answer, Action show)
        {
            if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) show();
        }

        private void ShowHelpers() =>
            data.friendList.InitializeSupportList(nm.supportListData.support_list, (SortType)choice.data.sortType, (SortOrder)choice.data.sortOrder, choice.getFilter());

        /// <summary>Only friends are sorted; requests stand as they came, the newest first. Nobody sends the player back.</summary>
        private void Show(OrderedDictionary<string, FriendData> players, string caption, int most, ConfirmDialogType nobody)
        {
            int count = players?.Count ?? 0;
            data.FriendInfoObject.SetActive(true);
            data.FriendInfoLabel.text = ed.GetLanguageData(caption);
            data.FriendInfoValue.text = $"{(count < most ? "[ffffff]" : "[ff0000]")}{count}[-] / {most}";
            bool isFriends = ed.friendListType == FriendListType.List;
            data.friendList.Initialize(players?.Values ?? Enumerable.Empty<FriendData>(), isFriends ? (SortType)choice.data.sortType : SortType.None,
                isFriends ? (SortOrder)choice.data.sortOrder : SortOrder.down, isFriends ? choice.getFilter() : null, []);
            if (count == 0 && CommonManager.isInstance) cm.OpenConfirmDialog(nobody, static close =>
            {
                close();
                sm.LoadScene(SceneList.SceneFriendMenu, Friend_Menu_Top, false, false, null);
            });
        }

        public void SortEnterCallback()
        {
            ShowChoice();
            data.friendList.ListFilter(choice.getFilter());
            data.friendList.ListSort((SortType)choice.data.sortType, (SortOrder)choice.data.sortOrder);
        }

        private void ShowChoice()
        {
            data.SortLabel.text = ed.GetLanguageData(sortTypeStrings.GetValueOrDefault((SortType)choice.data.sortType)?.buttonString ?? "");
            data.sortOrderUp.SetActive(choice.data.sortOrder == (int)SortOrder.up);
            data.sortOrderDown.SetActive(choice.data.sortOrder == (int)SortOrder.down);
        }
    }
}
