using Net;
using static CommonManager;
using static ExternalData;
using static InfiniteScrollItemBase;
using static TransitMode;

/// <summary>The lists of players and of messages. The caller has to select the list before it opens the page.</summary>
public partial class FriendPageManager
{
    [Serializable]
    public class DataPageFriendTop
    {
        public InfiniteScrollFriendList friendList;
        public SceneObject SortObject, FriendInfoObject;
        public UILabel SortLabel, FriendInfoLabel, FriendInfoValue;
        public SceneObject sortOrderUp, sortOrderDown;
        public UIButton AllRequestCancelButton, AllAcceptCancelButton, AllMailDeleteButton;
    }

    private const int MostRequests = 50;

    public DataPageFriendTop dataPageFriendTop = new();

    private static SFState choice => ed.sortFilterState;

    public void OnClickSortButton()
    {
        if (CommonManager.isInstance) cm.OpenSortFilterWindow(SortEnterCallback);
    }

    private void SortEnterCallback()
    {
        ShowChoice();
        dataPageFriendTop.friendList.ListFilter(choice.getFilter());
        dataPageFriendTop.friendList.ListSort((SortType)choice.data.sortType, (SortOrder)choice.data.sortOrder);
    }

    private void ShowChoice()
    {
        var data = dataPageFriendTop;
        bool isLongestFirst = choice.data is { sortType: (int)SortType.LastPlay, sortOrder: (int)SortOrder.down };
        data.SortLabel.text = ed.GetLanguageData(isLongestFirst ? "friend_longest_away"
            : sortTypeStrings.GetValueOrDefault((SortType)choice.data.sortType)?.buttonString ?? "");
        data.sortOrderUp.SetActive(choice.data.sortOrder == (int)SortOrder.up);
        data.sortOrderDown.SetActive(choice.data.sortOrder == (int)SortOrder.down);
    }

    private sealed class PageFriendTop(FriendPageManager manager, Transform root) : PageBase(manager, root)
    {
        private const float BelowCaption = -18;

        private readonly DataPageFriendTop data = manager.dataPageFriendTop;

        /// <summary>Changes with each visit, so that late answers for an earlier one are ignored.</summary>
        private int visit;
        private FriendListType? shown;
        private int requests;

        public override bool isOnTransitMode(TransitMode mode) =>
            mode is >= Friend_Top and <= Friend_Top_FirstMeeting or >= Friend_SortPanel and <= Friend_Top_Invite_TypeFilter
            || mode == Friend_FriendConfirm && ed.friendListType == FriendListType.List;

        public override void Start()
        {
            base.Start();
            var type = ed.friendListType;
            bool isSorted = type is FriendListType.List or FriendListType.FriendSelect or FriendListType.FriendInviteMailList;
            if (isSorted || type == FriendListType.ResultFriendRequest) LoadChoice(type);
            data.SortObject.SetActive(isSorted);
            ShowBulkButton(data.AllRequestCancelButton, type == FriendListType.Request);
            ShowBulkButton(data.AllAcceptCancelButton, type == FriendListType.Accept);
            ShowBulkButton(data.AllMailDeleteButton, type == FriendListType.MailBox);
            data.FriendInfoObject.SetActive(false);
            data.friendList.Clear(type != shown || type == FriendListType.FriendSelect && !sm.isSceneBack); // each mission has its own helpers
            data.friendList.nobodyPasses.SetActive(false);
            shown = type;
            visit++;
            Load(type);
        }

        /// <summary>
        /// Requests that arrive while the list is open are added. The list isn't updated when a request disappears: the player has just answered it, and is
        /// reading the result.
        /// </summary>
        public override void Update()
        {
            base.Update();
            if (isOn && shown == FriendListType.FriendInviteMailList) MeetGuest();
            if (!isOn || shown != FriendListType.Accept) return;
            int asked = visit;
            nm.LookForVisitors(() =>
            {
                // Loading would close a question that the player is reading.
                if (asked == visit && !cm.isAnyDialogOpen && ed.getAcceptFriendIdList.Count > requests) Load(FriendListType.Accept);
            });
        }

        /// <summary>
        /// Returns to the room when an invited player has joined it and is waiting for the host, or when it is closed. There the host reads why.
        /// </summary>
        private static void MeetGuest()
        {
            bool isClosed = ed.GetMissionPlayMode() == MissionPlayMode.MultiHost && !rooms.isCurrentRoom && rooms.LastLeaveCause != LeaveCause.MySelf;
            bool isGuestWaiting = um.hasNewGuest && rooms.PlayerCountInRoom > 1; // the guest may have left again
            bool isLeaving = sm.isTransiting || sm.isTransitMaskCollider; // the player may have chosen another page, which is still loading
            if ((isClosed || isGuestWaiting) && !isLeaving && !cm.isAnyDialogOpen) sm.Go(Location_Top_mission_Host_standby);
        }

        public override void End()
        {
            base.End();
            visit++;
        }

        private void LoadChoice(FriendListType type)
        {
            ed.LoadPrevSortState(type);
            if (!Enum.IsDefined((SortType)choice.data.sortType) || choice.data.sortType == (int)SortType.None) choice.data.sortType = (int)SortType.Attribute;
            manager.ShowChoice();
        }

        /// <summary>The button is disabled until the list is loaded.</summary>
        private static void ShowBulkButton(UIButton button, bool isShown)
        {
            button.sceneObject.SetActive(isShown);
            button.isEnabled = false;
        }

        /// <summary>The helpers of a mission stay the same until it is over. All other lists are loaded again.</summary>
        private void Load(FriendListType type)
        {
            switch (type)
            {
                case FriendListType.FriendSelect: LoadHelpers(); break;
                case FriendListType.List:
                    nm.FriendList(Take(() =>
                    {
                        SetFriendInfoValue("", ed.getFriendListCount, (int)ed.getFriendListMax);
                        ShowSorted(type, nm.friendListData.friend_list?.Values, ConfirmDialogType.FriendNoList);
                    }));
                    break;
                case FriendListType.FriendInviteMailList: nm.FriendList(Take(() => ShowSorted(type, nm.friendListData.friend_list?.Values,
                    ConfirmDialogType.FriendNoList))); break;
                case FriendListType.ResultFriendRequest: nm.FriendList(Take(() => ShowSorted(type, ed.getFirstMeetingPlayerList, null))); break;
                case FriendListType.Request:
                    nm.RequestList(Take(() => ShowRequests(type, nm.requestListData.request_list, "comnon_name_489", data.AllRequestCancelButton,
                        ConfirmDialogType.RequestNoList)));
                    break;
                case FriendListType.Accept:
                    nm.AcceptList(Take(() => ShowRequests(type, nm.acceptListData.accept_list, "comnon_name_487", data.AllAcceptCancelButton,
                        ConfirmDialogType.AcceptNoList)));
                    break;
                case FriendListType.MailBox:
                    nm.MailList(Take(ShowLetters));
                    break;
            }
        }

        private Action<CommonData> Take(Action show)
        {
            int asked = visit;
            return answer =>
            {
                if (asked == visit && manager != null && NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) show();
            };
        }

        private void SetFriendInfoValue(string caption, int count, int most)
        {
            data.FriendInfoObject.SetActive(true);
            data.FriendInfoLabel.text = ed.GetLanguageData(caption);
            data.FriendInfoValue.transform.localPosition = data.FriendInfoValue.transform.localPosition with { y = caption == "" ? 0 : BelowCaption };
            data.FriendInfoValue.text = $"{(count < most ? "[ffffff]" : GameConfig.LimitTint)}{count:#,0}[-] / {most:#,0}";
        }

        private void ShowSorted(FriendListType type, IEnumerable<FriendData> players, ConfirmDialogType? nobody)
        {
            FriendData[] shown = [.. players ?? []];
            data.friendList.Initialize(type, shown, (SortType)choice.data.sortType, (SortOrder)choice.data.sortOrder, choice.getFilter(), []);
            if (shown.Length == 0 && nobody != null) SendBack(nobody.Value);
        }

        private void ShowRequests(FriendListType type, OrderedDictionary<string, FriendData> players, string caption, UIButton all, ConfirmDialogType nobody)
        {
            int count = requests = players?.Count ?? 0;
            SetFriendInfoValue(caption, count, MostRequests);
            data.friendList.Initialize(type, players?.Values ?? Enumerable.Empty<FriendData>(), SortType.Attribute, SortOrder.down, null, []);
            all.isEnabled = count > 0;
            if (count == 0) SendBack(nobody);
        }

        private void ShowLetters()
        {
            MailData[] letters = [.. nm.mailListData.u_mail?.Values ?? Enumerable.Empty<MailData>()];
            SetFriendInfoValue("comnon_name_488", letters.Length, ed.playerParamInfo.maxMailSolt);
            ed.userInfo.readedMails.IntersectWith(letters.Select(static letter => letter.mail_no));
            ed.userInfo.unreadMails = letters.Length - ed.userInfo.readedMails.Count;
            ed.userInfo.Save(); // the server only counts letters that arrive from now on
            data.friendList.Initialize(letters);
            data.AllMailDeleteButton.SetOpen(ed.getAllDeleteMailList.Count > 0, ed.GetLanguageData("mail_all_stay"));
            if (letters.Length == 0) SendBack(ConfirmDialogType.FriendMailNoList);
        }

        /// <summary>Says that the list is empty, then returns to the previous page.</summary>
        private static void SendBack(ConfirmDialogType notice)
        {
            bool isInvitation = ed.friendListType == FriendListType.FriendInviteMailList;
            if (CommonManager.isInstance) cm.OpenConfirmDialog(notice, close =>
            {
                close();
                if (isInvitation) sm.Go(MailBox_MailEdit);
                else sm.Go(Friend_Menu_Top);
            }, $"{ed.getPublicId}");
        }

        // ---- helpers --------------------------------------------------------------------------------------------

        private void LoadHelpers()
        {
            ed.ResetCampaignFPValue();
            if (ed.isNowTutorialPlay) ShowHelpers(TutorialHelper());
            else
            {
                ed.SetCampaignFPValue((uint)ed.stageId);
                if (nm.supportListData != null) ShowHelpers(nm.supportListData.support_list);
                else nm.SupportList(Take(() => ShowHelpers(nm.supportListData.support_list)));
            }
            if (!CommonManager.isInstance || !sm.IsUseCommonHeader) return;
            cm.pageManager.dataPageCommon.footer.ResetFooter();
            cm.pageManager.dataPageCommon.footer.ForceFooter();
        }

        private void ShowHelpers(OrderedDictionary<string, FriendData> helpers) =>
            data.friendList.InitializeSupportList(helpers, (SortType)choice.data.sortType, (SortOrder)choice.data.sortOrder, choice.getFilter());

        /// <summary>In the tutorial, the game selects the helper.</summary>
        private static OrderedDictionary<string, FriendData> TutorialHelper()
        {
            bool isFirst = ed.missionId == GameConfig.TutorialMissionIds[0];
            var unit = ed.GetUnit(isFirst ? GameConfig.TUTORIAL_SUPPORT_CHARA_ID1 : GameConfig.TUTORIAL_SUPPORT_CHARA_ID2, GameConfig.BattleMode.Normal);
            var helpers = new OrderedDictionary<string, FriendData>();
            if (unit.id != 0) helpers["0"] = new FriendData
            {
                player_name = ed.GetUnitCodeNameLanguageData(unit.id), chara_id = unit.id,
                rtpvp2_title_id = ed.playerParamInfo.tutorialSupportCharaTitleId[isFirst ? 0 : 1],
            };
            return helpers;
        }
    }
}
