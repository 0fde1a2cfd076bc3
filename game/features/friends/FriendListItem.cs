using Net;
using static ExternalData;

/// <summary>A player in a list: his unit, his name, and what the list is about.</summary>
public class FriendListItem : LanguageUtil
{
    private const float NameBesidePlate = -40;

    public UnitIconBase unitIcon;
    public UILabel nameValue, rankValue, friendPointValue, timeUnitValue;
    public SceneObject leaguePlateParent, cSkillNoticeTextObj, newMark, friendPointObj, timeObj;
    public SceneObject baseBg, managementSupportBg;

    /// <param name="vanguards">The front row that he could join.</param>
    public void SetFriendState(FriendData friend, Unit[] vanguards)
    {
        unitIcon.EditUnitData(friend.GetCharaData());
        nameValue.text = ed.GetCPUPlayerName(friend);
        rankValue.text = $"{friend.player_rank}";
        leaguePlateParent.SetActive(friend.rtpvp2_title_id != 0);
        nameValue.transform.localPosition = nameValue.transform.localPosition with { x = NameBesidePlate };
        baseBg.SetActive(!friend.isManagementSupport);
        managementSupportBg.SetActive(friend.isManagementSupport);
        ShowKind(friend, vanguards);
    }

    /// <summary>In a question about him: who he is, and when he was here last.</summary>
    public void SetDialogFriendState(FriendData friend)
    {
        SetFriendState(friend, []);
        foreach (var group in (SceneObject[])[cSkillNoticeTextObj, newMark, friendPointObj]) group.SetActive(false);
        timeObj.SetActive(friend.last_access_date > DateTime.UnixEpoch);
        timeUnitValue.text = ed.GetLastTimeText(friend.last_access_date);
    }

    private void ShowKind(FriendData friend, Unit[] vanguards)
    {
        bool isHelper = ed.friendListType == FriendListType.FriendSelect;
        cSkillNoticeTextObj.SetActive(friend.add_friend_point != 0 && CommonManager.IsConnectSkillNoticed(vanguards, friend.chara_id));
        newMark.SetActive(ed.friendListType == FriendListType.List && !ed.userInfo.IsNewFriend(friend.player_id));
        friendPointObj.SetActive(isHelper);
        timeObj.SetActive(true);
        friendPointValue.text = ed.IsCampaignFPValue() ? $"[FFFF00]{MathF.Ceiling(ed.GetCampaignFPValue() * friend.add_friend_point)}[-]" : $"{friend.add_friend_point}";
        timeUnitValue.text = isHelper ? TimeOf(friend) : ed.GetLastTimeText(friend.last_access_date);
    }

    /// <summary>How long a friend can still be taken along.</summary>
    private static string TimeOf(FriendData friend)
    {
        if (!friend.IsFriend()) return ed.GetLanguageData("common_name_60");
        var left = friend.hidden_date - TimeUtility.GetNow();
        if (left.Days >= 1) return "";
        return left.Hours < 1 ? string.Format(ed.GetLanguageData("common_name_180"), Math.Max(0, left.Minutes)) : string.Format(ed.GetLanguageData("common_name_179"), left.Hours);
    }
}

/// <summary>The row itself: a tap chooses the player.</summary>
public class InfiniteScrollFriendListItem : InfiniteScrollItemBase
{
    public FriendListItem item;

    private FriendData friend;

    public void SetFriendData(FriendData friend, Unit[] vanguards)
    {
        this.friend = friend;
        item.SetFriendState(friend, vanguards);
    }

    public void OnClickSelectFriend()
    {
        if (ed.friendListType == FriendListType.FriendSelect) TakeAlong();
        else if (sm.GetPageManager<FriendPageManager>() is var page && page != null) page.OnClickFriend(friend);
    }

    private void TakeAlong()
    {
        (ed.selectPlayerId, ed.selectFriendData) = (friend.player_id, friend);
        ed.userInfo.AddNewFriend(friend.player_id);
        am.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ed.getSEVolume, false);
        if (ed.GetMissionPlayMode() != MissionPlayMode.Solo) return;
        ed.userInfo.friendData = friend;
        ed.isMemberChangeConnectSkillAnimFlag = true;
        sm.LoadScene(SceneList.SceneLocation, TransitMode.Location_Top_mission_Solo_Setting, false, false, null);
    }

    private static SceneManager sm => SceneManager.instance;
}
