using static CommonManager;

/// <summary>The buttons in a player's row.</summary>
public partial class FriendListItem
{
    public void OnClickRequestOK()
    {
        Choose(SE_Type.SE_SELECT);
        if (SceneManager.IsExsistNowScene(SceneList.SceneLeagueResult))
            SceneManager.instance.GetPageManager<LeagueResultPageManager>().OpenFriendRequestConfirmWindow(this);
        else if (SceneManager.IsExsistNowScene(SceneList.SceneLeague))
            SceneManager.instance.GetPageManager<LeaguePageManager>().OpenFriendRequestConfirmWindow(this);
        else FriendPageManager.OpenFriendRequestConfirmWindow(this, true);
    }

    public void OnClickRequestCancel() => FriendPageManager.OpenFriendRequestConfirmWindow(Choose(SE_Type.SE_SELECT), false);

    public void OnClickAcceptOK() => FriendPageManager.OpenFriendAcceptConfirmWindow(Choose(SE_Type.SE_SELECT), true);

    public void OnClickAcceptCanel() => FriendPageManager.OpenFriendAcceptConfirmWindow(Choose(SE_Type.SE_CANCEL_AUDIO), false);

    /// <summary>Invites the player into the room. The message contains the data to join it.</summary>
    public void OnClickInvaitMail()
    {
        Choose(SE_Type.SE_SELECT);
        var (mission, room) = (ed.userInfo.selectMissionData, MultiplayManager.instance);
        NetworkManager.instance.Send(friendData.player_id, ed.playerParamInfo.sendMailId, (uint)mission.mission_id, room.LobbyId, room.RoomPassword, room.regionCode, answer =>
        {
            var status = (StatusCode)answer.status_code;
            if (status == StatusCode.ContainedNgwordMail) CommonManager.instance.OpenConfirmDialog(ConfirmDialogType.FriendInvaitMailNGWord, static close =>
            {
                close();
                SceneManager.instance.Go(TransitMode.MailBox_MailEdit);
            });
            else if (status == StatusCode.NoDataPlayerId)
                CommonManager.instance.OpenNotice(ed.GetLanguageData("friend_no_longer", nameValue.text), null);
            else if (NetworkManager.IsConflictResponseOk(status)) CommonManager.instance.OpenConfirmDialog(ConfirmDialogType.FriendInvaitMailApply, close =>
            {
                close();
                mission.SetInvitedFriend(friendData.player_id);
                ShowInvited(true);
            }, nameValue.text);
        });
    }

    private void ShowInvited(bool isInvited) => inviteButton.SetOpen(!isInvited, ed.GetLanguageData("friend_invited"));

    /// <summary>Shows the player's team before a friend battle.</summary>
    public void OnClickTeamDetail()
    {
        if (!SceneManager.IsExsistNowScene(SceneList.SceneLeague)) return;
        Play(SE_Type.SE_SELECT);
        uint from = ed.transitParamTo;
        NetworkManager.instance.Detail(friendData.player_id, answer =>
        {
            if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code) && ed.transitParamTo == from)
                SceneManager.instance.GetPageManager<LeaguePageManager>().OpenFriendListTeamDetailWindow(this, (TransitMode)from);
        });
    }

    /// <summary>Disables the request button, since the player was already asked.</summary>
    public void CloseRequest() => requestButton.isEnabled = false;

    private FriendListItem Choose(SE_Type sound)
    {
        Play(sound);
        (ed.selectPlayerId, ed.selectFriendData) = (friendData.player_id, friendData);
        return this;
    }
}
