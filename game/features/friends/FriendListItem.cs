using Net;
using static ExternalData;
using static InfiniteScrollItemBase;

/// <summary>A player in a list: a unit, a name, and details that depend on the list.</summary>
public partial class FriendListItem : LanguageUtil
{
    private const float NameBesidePlate = -40, PlateBesideRank = 20, PlateBesideButtons = 2, SmallPlate = 0.8f, PlateAlone = -113, SignBesideName = 28;
    /// <summary>The position and size of the plate if there is nothing else on the right.</summary>
    private const float PlateAtEdge = 232, LargePlate = 1.2f;
    private const int LongestPreview = 14;

    public UnitIconBase unitIcon;
    public LeagueRankingFrame rankingFrame;
    public LeagueLeaguePlate leaguePlate;
    public UILabel nameValue, rankValue, timeUnitValue, friendPointValue, mailStringValue, requestLabel;
    public SceneObject RankParent, leaguePlateParent, cSkillNoticeTextObj, newMark, vsMark, protectMark, friendSign;
    /// <summary>Groups of controls. Each list shows one of them.</summary>
    public SceneObject timeObj, friendPointObj, mailBoxObj, sendRequestObj, receiveRequestObj, invaitMailObj, resultFriendRequestObj, teamDetailObj;
    public UIButton inviteButton, requestButton;

    /// <summary>The player in the row.</summary>
    public FriendData friendData { get; private set; }

    /// <param name="list">The kind of list that contains the row.</param>
    /// <param name="vanguards">The front row that the player's unit could join.</param>
    public void SetFriendState(FriendData friend, FriendListType list, Unit[] vanguards = null)
    {
        ShowPlayer(friend, PageBook.Of((TransitMode)ed.transitParamTo).units.findLabel());
        cSkillNoticeTextObj.SetActive(friend.add_friend_point != 0 && CommonManager.IsConnectSkillNoticed(vanguards ?? [], friend.chara_id));
        ShowKind(friend, list);
    }

    /// <summary>Shows the player in a question, with the last visit.</summary>
    public void SetDialogFriendState(FriendData friend)
    {
        ShowPlayer(friend, SortType.Level);
        unitIcon.SetBoxCollider(false); // the question has to be answered first
        if (friend.last_access_date > DateTime.UnixEpoch) ShowLastVisit(friend);
    }

    /// <summary>Shows the player's new frame.</summary>
    public void SetChangeFrameState(FriendData friend)
    {
        ShowPlayer(friend, SortType.Level);
        ShowKind(friend, FriendListType.ChangeFrame);
    }

    /// <summary>Shows who has sent a message, and how it begins.</summary>
    public void SetMailState(MailData mail)
    {
        ShowPlayer(new FriendData(ed.GetMailData(mail.partner_player_id)), SortType.Level);
        RankParent.SetActive(false);
        PlacePlate(PlateAlone);
        mailBoxObj.SetActive(true);
        string text = ed.ConvertMailMessage(mail.message);
        if (text.Length > LongestPreview) text = text[..(LongestPreview - (char.IsHighSurrogate(text[LongestPreview - 1]) ? 1 : 0))] + "...";
        mailStringValue.text = string.Concat(text.Where(static letter => letter is not ('\t' or '\r' or '\n')));
        protectMark.SetActive(mail.protect_flag == 1);
        newMark.SetActive(!ed.userInfo.readedMails.Contains(mail.mail_no));
    }

    private void ShowPlayer(FriendData friend, SortType sortType)
    {
        friendData = friend;
        unitIcon.EditUnitData(friend.GetCharaData(), sortType, friendData: friend);
        leaguePlate.SetLeaguePlate(friend.rtpvp2_title_id);
        DisableAllFriendIconItem();
        RankParent.SetActive(true);
        rankValue.text = $"{friend.player_rank:#,0}";
        nameValue.text = ed.GetCPUPlayerName(friend);
        ShowPlate(true);
        PlacePlate(PlateBesideRank);
        SetFriendDataFrame(friend);
    }

    private void DisableAllFriendIconItem()
    {
        foreach (var part in (SceneObject[])[cSkillNoticeTextObj, newMark, vsMark, friendSign, timeObj, friendPointObj, mailBoxObj, sendRequestObj,
            receiveRequestObj, invaitMailObj, resultFriendRequestObj, teamDetailObj])
            part.SetActive(false);
    }

    private void SetFriendDataFrame(FriendData friend)
    {
        if (friend.isManagementSupport) rankingFrame.SetManagementSupport();
        else rankingFrame.SetFrame(friend.rtpvp2_frame_id);
    }

    private void ShowPlate(bool isShown)
    {
        leaguePlateParent.SetActive(isShown);
        nameValue.transform.localPosition = nameValue.transform.localPosition with { x = isShown ? NameBesidePlate : 0 };
    }

    private void PlacePlate(float x, float size = 1)
    {
        var plate = leaguePlateParent.transform;
        (plate.localPosition, plate.localScale) = (plate.localPosition with { x = x }, new(size, size, 1));
    }

    private void ShowKind(FriendData friend, FriendListType list)
    {
        switch (list)
        {
            case FriendListType.List:
                ShowTime(ed.GetLastTimeText(friend.last_access_date));
                PlacePlate(PlateAtEdge, LargePlate);
                newMark.SetActive(!ed.userInfo.IsNewFriend(friend.player_id));
                break;
            case FriendListType.Request:
                ShowLastVisit(friend);
                sendRequestObj.SetActive(true);
                break;
            case FriendListType.Accept:
                ShowLastVisit(friend);
                PlacePlate(PlateBesideButtons, SmallPlate);
                receiveRequestObj.SetActive(true);
                break;
            case FriendListType.FriendSelect:
                ShowTime(TimeLeft(friend));
                friendSign.SetActive(friend.IsFriend());
                friendSign.transform.localPosition = nameValue.transform.localPosition + new Vector3(nameValue.printedSize.x + SignBesideName, 0, 0);
                friendPointObj.SetActive(true);
                friendPointValue.text = ed.IsCampaignFPValue()
                    ? $"[FFFF00]{MathF.Ceiling(ed.GetCampaignFPValue() * friend.add_friend_point)}[-]" : $"{friend.add_friend_point:#,0}";
                break;
            case FriendListType.FriendInviteMailList:
                invaitMailObj.SetActive(true);
                ShowInvited(ed.userInfo.selectMissionData.IsInvitedFriend(friend.player_id));
                break;
            case FriendListType.ResultFriendRequest:
                SetResultFriendRequestState(friend, true);
                break;
            case FriendListType.LeagueRecordMatching:
                RankParent.SetActive(false);
                ShowPlate(false);
                vsMark.SetActive(true);
                break;
            case FriendListType.LeagueTeamDetail: ShowPlate(false); break;
            case FriendListType.LeagueResultRequest:
                ShowPlate(false);
                vsMark.SetActive(true);
                SetResultFriendRequestState(friend, !IsCPUData(friend.player_id) && !ed.IsCPUDataStatus(friend.player_id, true)
                    && !UIManager.instance.isFinishLeagueResultFriendRequest);
                break;
            case FriendListType.LeagueFriendBattleMatcing:
                teamDetailObj.SetActive(true);
                PlacePlate(PlateBesideButtons, SmallPlate);
                break;
            case FriendListType.ChangeFrame:
                RankParent.SetActive(false);
                ShowPlate(false);
                nameValue.text = "";
                break;
            case FriendListType.LeagueFriendBattleResultFriendRequest:
                SetResultFriendRequestState(friend, !UIManager.instance.isFinishLeagueResultFriendRequest);
                break;
        }
    }

    /// <summary>Says that the time is that of the last visit, since a request itself has none.</summary>
    private void ShowLastVisit(FriendData player) =>
        ShowTime(ed.GetLanguageData("friend_last_visit", ed.GetLastTimeText(player.last_access_date)));

    private void ShowTime(string time)
    {
        timeObj.SetActive(true);
        timeUnitValue.text = time;
    }

    /// <param name="isOpen">Whether the player can still be asked.</param>
    private void SetResultFriendRequestState(FriendData player, bool isOpen)
    {
        bool isFriend = ed.IsExsistFriendData(player.player_id);
        resultFriendRequestObj.SetActive(true);
        requestButton.isEnabled = isOpen && !isFriend;
        requestLabel.text = ed.GetLanguageData(isFriend ? "common_name_58" : "system_134");
    }

    /// <summary>Returns for how long a friend can still help.</summary>
    private static string TimeLeft(FriendData friend)
    {
        if (!friend.IsFriend()) return ed.GetLanguageData("common_name_60");
        var left = friend.hidden_date - TimeUtility.GetNow();
        if (left.Days >= 1) return "";
        string time = left.Hours < 1 ? ed.GetLanguageData("common_name_180", Math.Max(0, left.Minutes))
            : ed.GetLanguageData("common_name_179", left.Hours);
        return ed.GetLanguageData("friend_can_help", time);
    }
}
