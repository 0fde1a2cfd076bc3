using Net;
using Viewer;
using static ExternalData;
using static TransitMode;
using Code = MultiplayPlayer.ActionStateCode;

namespace Tests.Games;

/// <summary>The pages for friends, mails and rooms, by touches where the buttons are drawn, with a server behind them.</summary>
public sealed class FriendRoadTests : VisitorTest
{
    private const string Yes = "rootPageFriendDialogWindow/CommonButton(Clone):2";

    private static ExternalData store => ExternalData.instance;
    private static NetworkManager nm => NetworkManager.instance;
    private static FriendPageManager page => SceneManager.instance.GetPageManager<FriendPageManager>();
    private static int rows => page.dataPageFriendTop.friendList.GetAllBelow<FriendListItem>().Count;

    /// <summary>Opens the list and waits until its rows are there.</summary>
    private void Open(FriendListType list, TransitMode mode)
    {
        store.friendListType = list;
        visitor.Go(mode);
        WaitFor(() => rows > 0);
    }

    private static void Touch(string name)
    {
        string hindrance = Finger.Click(name, World.Step);
        Assert.True(hindrance == null, hindrance);
        World.Step(60);
    }

    private static void WaitFor(Func<bool> isSo)
    {
        StepUntil(isSo);
        World.Step(90); // until everything is at rest
    }

    private static void WaitFor(TransitMode mode) => WaitFor(() => (TransitMode)store.transitParamTo == mode);

    private static void ReadNotice()
    {
        WaitFor(() => CommonManager.instance.pageManager.transitMode == Common_ConfirmDialogWindow);
        Touch("rootPageConfirmDialogWindow/CommonButton(Clone)");
    }

    [Fact]
    public void RequestIsAcceptedAndTheFriendMarkedAndRemoved()
    {
        Open(FriendListType.Accept, Friend_Top_Accept);
        ulong partner = nm.acceptListData.accept_list.Values.Single().player_id;
        Touch("accept");
        Touch(Yes);
        World.Step(16 * 60); // meanwhile the list asks the server for other requests
        ReadNotice(); // they are friends now
        ReadNotice(); // and there are no other requests
        WaitFor(Friend_Menu_Top);

        Open(FriendListType.List, Friend_Top);
        Touch("friend_row(Clone)");
        WaitFor(Friend_Detail);
        Assert.Equal(partner, store.selectPlayerId);
        Touch("favorite");
        WaitFor(() => !page.dataPageFriendDetail.leagueFriendDetail.removeButton.isEnabled);
        Touch("favorite");
        WaitFor(() => page.dataPageFriendDetail.leagueFriendDetail.removeButton.isEnabled);
        Touch("remove");
        Touch(Yes);
        WaitFor(Friend_Top);
        WaitFor(() => nm.friendListData.friend_list.Count == 0);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData("accept")]
    [InlineData("turnDown")]
    public void AnsweredPlayerIsFoundWithTheNewFriendState(string answer)
    {
        Open(FriendListType.Accept, Friend_Top_Accept);
        var (partner, publicId) = nm.acceptListData.accept_list.Values.Select(static player => (player.player_id, player.public_id)).Single();
        Touch(answer);
        Touch(Yes);
        ReadNotice();
        ReadNotice(); // there are no other requests
        WaitFor(Friend_Menu_Top);
        Visitor.Ask(heard => nm.FriendFavorite((ushort)GameConfig.FriendListFavoriteType.On, partner, heard));
        visitor.Go(Friend_SearchFriend);
        page.dataSearchFriend.uiInputFriendId.value = $"{publicId}";
        Touch("find");
        WaitFor(Friend_Detail);
        var found = page.dataPageFriendDetail.leagueFriendDetail;
        Assert.Equal($"{publicId}", found.userIdLabel.text); // in the form that players type
        Assert.Equal((answer == "accept", answer == "turnDown", false),
            (found.removeButton.isActiveAndEnabled, found.requestButton.isActiveAndEnabled, found.receiveOkButton.isActiveAndEnabled));
        Assert.Equal(answer == "turnDown", found.removeButton.isEnabled); // a favourite is protected, also before the list of friends was loaded
        if (answer == "accept")
        {
            Touch("favorite"); // the explanation of the disabled button asks for this
            WaitFor(() => found.removeButton.isEnabled);
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void DecliningAllRequestsKeepsOneThatIsNotInTheListYet()
    {
        Open(FriendListType.Accept, Friend_Top_Accept);
        Visitor.Ask(nm.AddFriendRequest);
        World.Step(60);
        Touch("turnDown");
        WaitFor(static () => nm.acceptListData.accept_list.Count == 2); // the list stays as it is while the question is open
        Touch("rootPageFriendDialogWindow/CommonButton(Clone)");
        Touch("AllAcceptCancelButton");
        Touch("rootPageDialogWindow/CommonButton(Clone):2");
        WaitFor(static () => nm.acceptListData.accept_list.Count < 2);
        Assert.Equal((1, 1), (nm.acceptListData.accept_list.Count, rows));
        Assert.Empty(errors);
    }

    /// <summary>The league's pages look friends up in the list that was fetched last.</summary>
    [Fact]
    public void RemovedFriendIsForgottenAndAMissingPlayerIsNoFatalError()
    {
        Open(FriendListType.Accept, Friend_Top_Accept);
        ulong partner = nm.acceptListData.accept_list.Values.Single().player_id;
        bool isAnswered = false;
        nm.SupportList(_ => nm.Accept(partner, _ => nm.FriendList(_ => isAnswered = true)));
        StepUntil(() => isAnswered);
        Assert.True(store.IsExsistFriendData(partner) && nm.CheckUpdateSupportList()); // a friend's help counts for more, so the helpers are fetched again
        nm.FriendDelete(partner, _ => isAnswered = false);
        StepUntil(() => !isAnswered);
        Assert.False(store.IsExsistFriendData(partner));

        StatusCode? told = null;
        UIManager.RequestFriend(new FriendData { player_id = ulong.MaxValue, player_name = "Nobody" }, status => told = status);
        ReadNotice();
        Assert.Equal(StatusCode.NoDataPlayerId, told);
        Assert.Empty(errors);
    }

    [Fact]
    public void PlayerIsFoundByIdAndAskedForFriendship()
    {
        ulong publicId = 0;
        nm.SupportList(_ => publicId = nm.supportListData.support_list.Values.First().public_id);
        StepUntil(() => publicId != 0);
        store.friendListType = FriendListType.List;
        visitor.Go(Friend_SearchFriend);
        var input = page.dataSearchFriend.uiInputFriendId;
        input.value = $"My number: {publicId} (rank 43)";
        Assert.Equal($"{publicId}", input.value);
        input.isSelected = true;
        Keys.Press(Key.Home);
        World.Step();
        Keys.Type("7"); // the field is full
        World.Step();
        input.isSelected = false;
        Assert.Equal($"{publicId}", input.value);
        Touch("find");
        WaitFor(Friend_Detail);
        Assert.Equal(store.GetLanguageData("ticker_40"), CommonManager.instance.commonTips.tips.text);
        Touch("request");
        Touch(Yes);
        ReadNotice();
        WaitFor(Friend_Top_Request);
        Assert.Empty(errors);
    }

    [Fact]
    public void MailsCanBeReadProtectedAndDeleted()
    {
        var home = SceneManager.instance.GetPageManager<HomeManager>();
        Assert.Equal(("1", $"{store.getPresentBoxCount}"), (home.mailCount.text, home.presentCount.text));
        store.friendListType = FriendListType.List; // left over from the last visit
        home.OnClickMailButton();
        WaitFor(static () => page != null && rows > 0);
        var all = page.dataPageFriendTop.AllMailDeleteButton;
        Assert.Equal((false, 1), (all.isEnabled, store.getUnreadMailCount)); // opening the list doesn't mark mails as read
        Assert.Equal(1, UserInfo.Load(store.userInfo.saveSlot).unreadMails); // in case the player closes the game here
        foreach (bool isProtected in (bool[])[true, false])
        {
            Touch("friend_row(Clone)");
            WaitFor(MailBox_MailDetail);
            Touch("lock");
            WaitFor(Friend_Top_MailBox);
            WaitFor(() => rows > 0);
            Assert.Equal((isProtected, !isProtected), (nm.mailListData.u_mail.Values.Single().protect_flag == 1, all.isEnabled));
        }
        Touch("AllMailDeleteButton");
        Touch("rootPageDialogWindow/CommonButton(Clone):2");
        ReadNotice(); // no mail is left
        WaitFor(Friend_Menu_Top);
        Assert.Equal((0, 0), (store.userInfo.readedMails.Count, store.getUnreadMailCount));
        Assert.Empty(errors);
    }

    [Fact]
    public void ChosenHelperIsLentToOthers()
    {
        visitor.Go(Friend_HelperSetting);
        page.OnClickHelperSelect();
        WaitFor(Unit_HelperSelect);
        var icon = World.FindAll<UnitIconBase>()
            .First(static icon => icon.charaNo != 0 && icon.charaNo != store.helperCharaNo && Finger.IsInFront(icon.Get<BoxCollider>()));
        ulong unit = icon.charaNo;
        icon.OnClick();
        WaitFor(Friend_HelperSetting);
        MustAnswer(nm.Player);
        Assert.Equal(unit, store.helperCharaNo);
        Assert.Empty(errors);
    }

    private static string RoomOf(int host) => $"Rm_u{host}_r1_c10090_l5_s1001_t0_m100101_1";

    private void OpenRooms(IRoomService way)
    {
        MultiplayManager.instance.CreateClient(way, $"{store.getPlayerId}", "Aki", static () => "77");
        World.Step(2);
        store.SetMissionPlayMode(MissionPlayMode.MultiGuest);
        visitor.Go(Friend_MultiTop);
        WaitFor(static () => isAnyRoomSeen);
    }

    private static bool isAnyRoomSeen => page.dataPageFriendMultiTop.roomList.GetAllBelow<InfiniteScrollMultiRoomListItem>().Count > 0;

    [Theory]
    [InlineData(true)] // the player entered when the others were already starting
    [InlineData(false)] // the host doesn't answer at all
    public void PlayerRejectedByARoomIsToldAndCanLookForAnother(bool isTold)
    {
        var hall = new Features.Hall();
        var host = hall.Add(5, "_0");
        host.SetCreateRoom(RoomOf(5), 3, "", "");
        OpenRooms(hall.service);
        Touch("room_row(Clone)");
        hall.Step(30);
        Assert.Equal(2, host.CurrentRoom.PlayerCount);
        host.SetVisible(!isTold);
        if (isTold) host.SendPlayerParameters(host.LocalPlayer, new() { [MultiPlayEventKey.DataJson] = "GuestInfoList{\"5\":{}}" });
        hall.Step((isTold ? 1 : 16) * 60);
        Assert.Equal(1, host.CurrentRoom.PlayerCount);
        Assert.Contains(store.GetLanguageData("system_87"), CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
        ReadNotice();
        if (isTold) ReadNotice(); // there is no other room
        Assert.Equal((!isTold, false), (isAnyRoomSeen, SceneManager.instance.isConnectOpen));
        host.SetVisible(true);
        hall.Step(30);
        Assert.True(isAnyRoomSeen); // as soon as there is a room
        Assert.Empty(errors);
    }

    [Fact]
    public void RemovedGuestWaitsForThePlayersOfTheNextRoom()
    {
        var hall = new Features.Hall();
        var host = hall.Add(5, "_0");
        host.SetCreateRoom(RoomOf(5), 3, "", "");
        OpenRooms(hall.service);
        Touch("room_row(Clone)");
        hall.Step(30);
        host.SendPlayerParameters(host.LocalPlayer, new() { [MultiPlayEventKey.DataJson] = "MultiPlayerList{}" });
        host.SetRequestKick(2); // arrives together with the list
        ReadNotice();
        Touch("room_row(Clone)");
        hall.Step(30);
        Assert.Equal((2, Friend_MultiTop), (host.CurrentRoom.PlayerCount, (TransitMode)store.transitParamTo));
        Assert.Empty(errors);
    }

    /// <summary>The list still shows the host's last room.</summary>
    [Fact]
    public void HostWhoNowWaitsForAnotherMissionIsNotJoined()
    {
        var hall = new Features.Hall();
        var host = hall.Add(5, "_0");
        host.SetCreateRoom(RoomOf(5), 3, "", "");
        hall.Step();
        OpenRooms(hall.service);
        host.SetLeaveRoom(LeaveCause.MySelf);
        host.SetCreateRoom(RoomOf(5).Replace("100101", "100102"), 3, "", "");
        hall.Step(60);
        Touch("room_row(Clone)");
        hall.Step(30);
        Assert.Equal(1, host.CurrentRoom.PlayerCount);
        ReadNotice();
        Assert.True(isAnyRoomSeen); // the list now shows the new room
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData("100102")] // another room waits for another mission
    [InlineData(null)]
    public void WaitingPlayerSeesTheFirstRoomForTheMission(string otherMission)
    {
        var hall = new Features.Hall();
        if (otherMission != null) hall.Add(6, "_0").SetCreateRoom(RoomOf(6).Replace("100101", otherMission), 3, "", "");
        MultiplayManager.instance.CreateClient(hall.service, $"{store.getPlayerId}", "Aki", static () => "77");
        World.Step(2);
        store.SetMissionPlayMode(MissionPlayMode.MultiGuest);
        (store.missionId, MultiplayManager.instance.connectCaller) = (100101, MultiplayManager.CallerType.SelectPlayMode);
        visitor.Go(Friend_MultiTop);
        ReadNotice();
        foreach (bool isThere in (bool[])[false, true])
        {
            if (isThere) hall.Add(5, "_0").SetCreateRoom(RoomOf(5), 3, "", "");
            hall.Step(30);
            hall.service.BeginAnew(); // the connection breaks
            hall.Step(10 * Time.FramesPerSecond);
            Assert.Equal((isThere, false), (isAnyRoomSeen, SceneManager.instance.isConnectOpen));
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void RoomIsEnteredOnlyWithItsPassword()
    {
        var hall = new Features.Hall();
        var (full, host) = (hall.Add(6, "_0"), hall.Add(5, "_0"));
        full.SetCreateRoom(RoomOf(6), 1, "", "");
        host.SetCreateRoom(RoomOf(5), 3, "kite5", "");
        var lines = new Features.BreakingService(hall.service);
        OpenRooms(lines);
        var typed = CommonManager.instance.pageManager.dataPageRoomIDInputWindow.roomIdInput;
        foreach (string password in (string[])["kit", "kite6"])
        {
            Touch("room_row(Clone)"); // the full room isn't listed
            typed.value = password;
            Touch("rootPageRoomIDInputWindow/CommonButton(Clone):2");
            ReadNotice();
        }
        lines.Break(); // a broken connection isn't reported as a closed room
        hall.Step(20);
        Assert.True(SceneManager.instance.isConnectOpen);
        hall.Step(5 * 60);
        Touch("room_row(Clone)");
        typed.value = "kite5";
        lines.Break(); // the typed password stays
        hall.Step(5 * 60);
        Touch("rootPageRoomIDInputWindow/CommonButton(Clone):2");
        hall.Step(30);
        Assert.Equal(2, host.CurrentRoom.PlayerCount);
        Assert.Equal(Friend_MultiTop, (TransitMode)store.transitParamTo); // until the host has sent the list of players
        host.SendPlayerParameters(host.LocalPlayer, new() { [MultiPlayEventKey.DataJson] = "MultiPlayerList{}" });
        host.SetInfoData(new() { [MultiPlayEventKey.InfoType] = (int)BattleInfoType.Point }, Code.Waiting, Code.Waiting); // arrives together with the message before
        WaitFor(Location_Top_mission_Guest_standby);
        host.SetDeleteRoom();
        ReadNotice();
        WaitFor(Home_Home);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(1)] // the only open room is full
    [InlineData(0)]
    public void TypedRoomNumberSurvivesABrokenConnection(int count)
    {
        var hall = new Features.Hall();
        var (open, full) = (hall.Add(5, "_0"), hall.Add(6, "_0"));
        open.SetCreateRoom(RoomOf(5), 3, "", "");
        full.SetCreateRoom(RoomOf(6), 1, "", "");
        hall.Step();
        var lines = new Features.BreakingService(hall.service);
        OpenRooms(lines);
        Touch("number");
        var typed = CommonManager.instance.pageManager.dataPageRoomIDInputWindow.roomIdInput;
        typed.value = "48151";
        open.SetVisible(false);
        full.SetVisible(count > 0);
        lines.Break();
        hall.Step(10 * 60);
        Assert.Equal((Common_RoomIDInputWindow, "48151"), (CommonManager.instance.pageManager.transitMode, typed.value));
        Touch("rootPageRoomIDInputWindow/CommonButton(Clone)");
        if (count == 0) ReadNotice();
        Assert.Equal((count, false), (MultiplayManager.instance.RoomCount, isAnyRoomSeen));
        Assert.Empty(errors);
    }

    [Fact]
    public void EachSearchShowsTheNextRooms()
    {
        var rooms = Enumerable.Range(0, 45).Select(static number => new RoomInfoData { player_id = (ulong)number }).ToList();
        var window = new RoomWindow();
        Assert.Equal((20ul, 36ul), (window.GetRoomList(rooms, 7)[0].player_id, window.GetRoomList(rooms, 7)[0].player_id));
        Assert.Equal([0ul, 1, 2], window.GetRoomList(rooms[..3], 7).Select(static room => room.player_id));
        Assert.Empty(window.GetRoomList([], 7));
    }
}
