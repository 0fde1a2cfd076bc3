using Net;
using Server;
using Viewer;
using static TransitMode;

namespace Tests.Games;

/// <summary>Co-op missions from the team's page through a room to the battle, with a player on another device.</summary>
public sealed class CoopRoadTests : VisitorTest
{
    private static ExternalData store => ExternalData.instance;
    private static LocationPageManager page => SceneManager.instance.GetPageManager<LocationPageManager>();
    private static MultiplayManager mine => MultiplayManager.instance;

    private readonly MultiplayClient taro;
    private readonly ServerRoomService service;
    private string heard = "";

    public CoopRoadTests()
    {
        service = new(this);
        taro = SignUp("Taro", "another device");
        mine.CreateClient(service, $"{store.getPlayerId}", store.getPlayerName, static () => store.getSSId, NetworkManager.instance.SignInAgain);
        WaitFor(() => taro.isInLobby && mine.regionCode != "");
    }

    /// <summary>A connection to the server's rooms, which can be opened again after the server has restarted.</summary>
    private sealed class ServerRoomService(CoopRoadTests test) : IRoomService
    {
        private readonly List<IRoomLine> lines = [];

        public IRoomLine Open(string address)
        {
            lines.Add(new NearRoomService(test.server.hall).Open(address));
            return lines[^1];
        }

        public void Break() => lines.ForEach(static line => line.Close());
    }

    private MultiplayClient SignUp(string name, string device)
    {
        Ask(new NetworkManager.RegistRequestBodyData { player_name = name }, "", device: device);
        var session = SignIn();
        var units = Ask(new NetworkManager.PlayerRequestBodyData(), session.ssid, device: device).u_chara.Values.Take(2).ToList();
        var player = new MultiplayClient(service, $"{session.player_id}", name)
        {
            session = () => session.ssid, regionCode = "us", signIn = done =>
            {
                session = SignIn();
                done();
            },
        };
        player.ExcuteConnect("48151", Json.Write(new MultiJoinPlayerData { player_id = session.player_id, player_name = name, u_chara_multi = units }));
        return player;

        NetworkManager.ResAuth SignIn() => Ask(new NetworkManager.AuthRequestBodyData(), "", device: device);
    }

    private static T Ask<T>(NetworkManager.RequestBody<T> request, string session, int number = 1, string device = "another device") where T : CommonData
    {
        (request.uuid, request.ssid, request.request_id) = (device, session, number);
        using var client = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        var answer = client.PostAsync(NetworkManager.instance.kvqURL + request.path,
            new StringContent(HttpConnect.GetEncryptValue(Json.Write(request)))).Result;
        return HttpConnect.JsonToObject<T>(answer.Content.ReadAsStringAsync().Result, true);
    }

    private void WaitFor(Func<bool> isSo) => StepUntil(() =>
    {
        taro.Step();
        if (taro.CurrentRoom?.MasterPlayer is { DataJson: { } text } master) (heard, master.DataJson) = (text, null);
        return isSo();
    });

    private void WaitFor(TransitMode mode)
    {
        WaitFor(() => (TransitMode)store.transitParamTo == mode);
        World.Step(90);
    }

    private static void Touch(string name)
    {
        string hindrance = Finger.Click(name, World.Step);
        Assert.True(hindrance == null, hindrance);
        World.Step(60);
    }

    private void OpenRoom()
    {
        store.userInfo.roomSetting = new(true, "48151", false, "", "");
        UIManager.instance.OnClickMultiMode();
        WaitFor(Location_Top_mission_Host_Setting);
        Touch("OkButton");
        WaitFor(Location_Top_mission_Host_standby);
    }

    private void Join()
    {
        WaitFor(() => taro.RoomInfoList?.Count == 1);
        taro.SetJoinRoom(taro.RoomInfoList.Values.Single(), "");
        WaitFor(() => mine.PlayerCountInRoom == 2 && heard.Contains("Taro"));
        World.Step(2);
    }

    private void BecomeFriends()
    {
        ulong own = store.getPlayerId;
        Assert.Equal(200, Ask(new NetworkManager.RequestRequestBodyData { partner_player_id = own }, taro.session(), 4).status_code);
        int answer = 0;
        NetworkManager.instance.Accept(ulong.Parse(taro.UserId), heard => answer = heard.status_code);
        WaitFor(() => answer == 200);
    }

    [Fact]
    public void HostOpensARoomRemovesAGuestAndStartsTheMission()
    {
        OpenRoom();
        var data = page.dataPageLocationStandby;
        Assert.Equal(("48151", false, false), (data.RoomIdValue.text, data.MissionStartButtonMulti.isEnabled, data.members[1].kickButton.isActiveAndEnabled));
        Join();
        Assert.Equal(("Taro", true), (data.members[1].playerName.text, data.MissionStartButtonMulti.isEnabled));
        Assert.Contains(null, store.getCurrentTeamCharaDatas); // also with free places in the team
        Assert.True(store.CanBe(ExternalData.DeserializeMultiPlayerList(heard[nameof(JsonDataKind.MultiPlayerList).Length..])));
        Touch("member2/kickButton");
        WaitFor(() => taro.LastLeaveCause == LeaveCause.Kicked && !data.members[1].kickButton.isActiveAndEnabled);

        heard = "";
        BecomeFriends();
        store.friendListType = ExternalData.FriendListType.FriendInviteMailList;
        SceneManager.instance.Go(Friend_Top_FriendInviteMailList);
        WaitFor(Friend_Top_FriendInviteMailList);
        Touch("SortObject");
        Join();
        World.Step(60);
        Assert.Equal((Friend_Top_FriendInviteMailList, Common_SortFilterWindow),
            ((TransitMode)store.transitParamTo, CommonManager.instance.pageManager.transitMode)); // the host finishes sorting first
        SceneManager.instance.BackAction();
        WaitFor(Location_Top_mission_Host_standby); // the host sees that the invited friend has come
        int answer = 0;
        NetworkManager.instance.StartMultiHost(store.missionId, [], [ulong.Parse(taro.UserId)], heard => answer = heard.status_code,
            heard => answer = heard.status_code);
        WaitFor(() => answer != 0);
        Assert.Equal((200, taro.UserId), (answer, NetworkManager.instance.startMultiHostData.guest_player_info_list.Keys.Single()));
        var plan = NetworkManager.instance.startMultiHostData;
        foreach (bool isSecond in (bool[])[false, true]) // each player is paid only once
        {
            answer = 0;
            NetworkManager.instance.ResultMultiHost(plan.hash, [], 10, [], [], [], heard => answer = heard.status_code);
            if (isSecond) WaitFor(() => CommonManager.instance.pageManager.transitMode == Common_ConfirmDialogWindow || answer != 0);
            else WaitFor(() => answer != 0);
            Assert.Equal(!isSecond, answer == 200);
            var his = Ask(new NetworkManager.ResultMultiGuestRequestBodyData { hash = plan.guest_player_info_list[taro.UserId].hash },
                taro.session(), isSecond ? 3 : 2);
            Assert.Equal(!isSecond, his.status_code == 200);
        }
        Assert.Equal(("", true), (store.userInfo.hash, store.IsMissionClear(store.missionId)));
        taro.SetLeaveRoom(LeaveCause.MySelf); // the server notices it first: the host can't start with a guest who has left
        UIManager.instance.OnClickSelectMissionStageMultiHost();
        WaitFor(static () => CommonManager.instance.pageManager.transitMode == Common_ConfirmDialogWindow);
        World.Step(60);
        Assert.Contains(store.GetLanguageData("system_523"), CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
        Touch("rootPageConfirmDialogWindow/CommonButton(Clone)");
        WaitFor(() => taro.RoomInfoList is { Count: 1 }); // other players can join again
        Assert.Empty(errors);
    }

    /// <summary>The next guest moves up to the place that the host is touching.</summary>
    [Fact]
    public void HostWhoRemovesAGuestJustAsHeLeavesKeepsTheNextOne()
    {
        OpenRoom();
        Join();
        var yuna = SignUp("Yuna", "a third device");
        yuna.Step();
        yuna.SetJoinRoom(yuna.RoomInfoList.Values.Single(), "");
        yuna.Step();
        WaitFor(() => heard.Contains("Yuna"));
        World.Step(60);
        var member = page.dataPageLocationStandby.members[1];
        var button = Finger.PointOf(member.kickButton.Get<BoxCollider>());
        Touches.Press(0, button);
        taro.SetLeaveRoom(LeaveCause.MySelf);
        WaitFor(() => member.playerName.text == "Yuna");
        Touches.Release(0, button);
        World.Step(60);
        yuna.Step();
        Assert.True(yuna.isInRoom);
        Touch("member2/kickButton");
        WaitFor(() =>
        {
            yuna.Step();
            return yuna.LastLeaveCause == LeaveCause.Kicked;
        });
        Assert.Empty(errors);
    }

    /// <param name="meanwhile">What happens while the host writes the invitation.</param>
    private void ChooseFriends(Action meanwhile = null)
    {
        BecomeFriends();
        page.OnClickMailSendButton();
        WaitFor(MailBox_MailEdit);
        meanwhile?.Invoke();
        SceneManager.instance.GetPageManager<MailBoxPageManager>().OnClickNextButton();
        WaitFor(Friend_Top_FriendInviteMailList);
    }

    /// <summary>This closes the player's other room.</summary>
    private void OpenRoomInSecondWindow()
    {
        string device = store.userInfo.consumekey, session = Ask(new NetworkManager.AuthRequestBodyData(), "", device: device).ssid;
        var second = new MultiplayClient(service, $"{store.getPlayerId}", store.getPlayerName) { session = () => session, regionCode = "us" };
        second.ExcuteConnect("48151", "");
        WaitFor(() =>
        {
            second.Step();
            return second.isInLobby;
        });
        second.SetCreateRoom("another", 3, "", "");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // invitations would lead nowhere
    public void HostWithAnotherRoomInASecondWindowReadsThatThisOneIsClosed(bool isInviting)
    {
        OpenRoom();
        if (isInviting) ChooseFriends();
        OpenRoomInSecondWindow();
        WaitFor(static () => CommonManager.instance.pageManager.transitMode == Common_ConfirmDialogWindow);
        World.Step(60);
        Assert.Contains(store.GetLanguageData("ui_location_0001"), CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
        Touch("rootPageConfirmDialogWindow/CommonButton(Clone)");
        WaitFor(Location_Top_mission_Host_Setting);
        Assert.Empty(errors);
    }

    /// <summary>Otherwise, the list of friends would lead back to the closed room while the home page is still loading.</summary>
    [Fact]
    public void HostWhoseRoomClosesBeforeTheAnswerToLeaveItGetsHome()
    {
        OpenRoom();
        ChooseFriends();
        Touch("0_home");
        WaitFor(static () => CommonManager.instance.pageManager.transitMode == Common_DialogWindow);
        OpenRoomInSecondWindow();
        WaitFor(static () => !mine.isCurrentRoom);
        World.Step(60);
        Touch("rootPageDialogWindow/CommonButton(Clone):2");
        WaitFor(Home_Home);
        Assert.Empty(errors);
    }

    [Fact]
    public void HostWhoHasSpentTheStaminaInASecondWindowReadsThatTheGameStartsAgain()
    {
        OpenRoom();
        Join();
        string device = store.userInfo.consumekey, session = Ask(new NetworkManager.AuthRequestBodyData(), "", device: device).ssid;
        Assert.Equal(200, Ask(new NetworkManager.ModStaminaRequestBodyData(), session, device: device).status_code);
        UIManager.instance.OnClickSelectMissionStageMultiHost();
        WaitFor(static () => CommonManager.instance.pageManager.transitMode == Common_ConfirmDialogWindow);
        World.Step(60);
        Assert.Contains(store.GetLanguageData("system_507"), CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
        Assert.Empty(errors);
    }

    private void BeginBattle()
    {
        taro.OnReceiveInfo = static (_, _) => { };
        OpenRoom();
        Join();
        UIManager.instance.OnClickSelectMissionStageMultiHost();
        WaitFor(static () => GameManager.instance != null && GameManager.instance.GetPhase() == GameManager.Phase.RefreshWait);
    }

    [Theory]
    [InlineData(false, "battle_host_leads")]
    [InlineData(true, "battle_cut_off")]
    public void HostLeftAloneReadsWhoseConnectionBroke(bool isOwn, string words)
    {
        Features.BreakingService line = new(new NearRoomService(server.hall));
        mine.CreateClient(line, $"{store.getPlayerId}", store.getPlayerName, static () => store.getSSId);
        BeginBattle();
        if (isOwn)
        {
            line.losesAll = true;
            line.Break();
        }
        else taro.SetLeaveRoom(LeaveCause.MySelf);
        WaitFor(static () => CommonManager.instance.IsOpenNotificationConfirmDialog());
        World.Step(60);
        Assert.Contains(store.GetLanguageData(words, "Taro"), CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
        Assert.Empty(errors);
    }

    /// <summary>The host may be paying to continue after a defeat. Without the notice, the battle would wait forever.</summary>
    [Fact]
    public void NoticeThatAGuestHasLeftReturnsAfterALostRequest()
    {
        BeginBattle();
        taro.SetLeaveRoom(LeaveCause.MySelf);
        WaitFor(static () => CommonManager.instance.IsOpenNotificationConfirmDialog());
        CommonManager.instance.OpenNetwokError(static () => { });
        World.Step(60);
        Touch("rootPageNetworkError/CommonButton(Clone)");
        Touch("rootPageConfirmDialogWindow/CommonButton(Clone)");
        WaitFor(static () => GameManager.instance.GetPhase() == GameManager.Phase.Touch);
        Assert.Empty(errors);
    }

    /// <summary>Otherwise the battle would go on until the server hears of it.</summary>
    [Fact]
    public void HostWhoHasGivenUpIsNotToldToFightOnAlone()
    {
        BeginBattle();
        NetworkManager.instance.kvqURL = "http://127.0.0.1:1/"; // where no server is
        GameManager.instance.bpMng.OnClickGiveUpYesButton();
        World.Step(60);
        taro.SetLeaveRoom(LeaveCause.MySelf);
        World.Step(60);
        NetworkManager.instance.kvqURL = server.address;
        Touch("rootPageNetworkError/CommonButton(Clone)");
        WaitFor(Mission_Story_Stage_Normal);
        Assert.Empty(errors);
    }

    /// <summary>Without guests, the host is told if the server can't be reached either. The battle would continue after that notice.</summary>
    [Fact]
    public void HostWhoGivesUpBeforeTheServerIsMissedIsNotToldToFightOn()
    {
        BeginBattle();
        taro.SetLeaveRoom(LeaveCause.MySelf);
        WaitFor(static () => CommonManager.instance.IsOpenNotificationConfirmDialog());
        World.Step(60);
        NetworkManager.instance.kvqURL = "http://127.0.0.1:1/"; // where no server is
        Finger.Click("rootPageConfirmDialogWindow/CommonButton(Clone)", World.Step);
        StepUntil(static () => !GameManager.instance.isDialog);
        GameManager.instance.bpMng.OnClickGiveUpYesButton();
        World.Step(60);
        Assert.DoesNotContain(store.GetLanguageData("battle_no_server"), CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
        Assert.Empty(errors);
    }

    /// <summary>A server that has restarted doesn't know yet who is in a room.</summary>
    [Fact]
    public void ReconnectingGuestIsTakenIntoTheBattle()
    {
        OpenRoom();
        Join();
        var yuna = SignUp("Yuna", "a third device");
        yuna.Step();
        yuna.SetJoinRoom(yuna.RoomInfoList.Values.Single(), "");
        yuna.Step();
        WaitFor(() => heard.Contains("Yuna"));
        BeginServerAnew();
        service.Break();
        UIManager.instance.OnClickSelectMissionStageMultiHost();
        StepUntil(static () => NetworkManager.instance.resData.status_code == (int)StatusCode.ConflictGuest);
        WaitFor(() => taro.isInRoom && mine.Client.isInRoom);
        double backAt = Time.now;
        WaitFor(() => Time.now > backAt + 3); // the host asks the server again
        bool isTold = false;
        taro.OnUpdate = () => isTold |= taro.CurrentRoom?.MasterPlayer?.DataJson?.StartsWith(nameof(JsonDataKind.MultiPlayerList)) == true;
        WaitFor(() =>
        {
            yuna.Step();
            return heard.StartsWith(nameof(JsonDataKind.GuestInfoList));
        });
        Assert.Contains(yuna.UserId, heard);
        Assert.True(isTold); // the list of players was sent again, as a guest who is back only now may have missed it
        Assert.Empty(errors);
    }

    /// <summary>The guest hasn't received the answer yet, but the others already see the guest in the room, and start together.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)] // before any other player has restored the room
    public void GuestWhoEntersDuringAServerRestartGetsIn(bool isFirst)
    {
        OpenRoom();
        WaitFor(() => taro.RoomInfoList?.Count == 1);
        taro.SetJoinRoom(taro.RoomInfoList.Values.Single(), "");
        StepUntil(static () => mine.PlayerCountInRoom == 2);
        mine.Client.SetVisible(false);
        BeginServerAnew();
        service.Break();
        mine.enabled = !isFirst;
        double brokenAt = Time.now;
        WaitFor(() => Time.now > brokenAt + 5);
        mine.enabled = true;
        WaitFor(() => taro.isInRoom && mine.Client.isInRoom);
        Assert.Equal((2, 2), (taro.LocalPlayer.number, mine.PlayerCountInRoom));
        Assert.Empty(errors);
    }

    /// <summary>The host hasn't noticed the guest's absence, and sends the list of players only to new members.</summary>
    [Fact]
    public void GuestWhoLeftDuringAServerRestartCanReturn()
    {
        OpenRoom();
        Join();
        BeginServerAnew();
        service.Break();
        taro.SetLeaveRoom(LeaveCause.MySelf);
        WaitFor(() => mine.Client.isInRoom && taro.RoomInfoList?.Count == 1);
        heard = "";
        taro.SetJoinRoom(taro.RoomInfoList.Values.Single(), "");
        double askedAt = Time.now;
        WaitFor(() => heard.Contains("Taro") || Time.now > askedAt + 5);
        Assert.Contains("Taro", heard);
        Assert.Equal(2, mine.PlayerCountInRoom);
        Assert.Empty(errors);
    }

    /// <summary>Otherwise the others would wait for this player in their battle, and the player would wait for them.</summary>
    [Theory]
    [InlineData(true)] // the host only receives this after the start
    [InlineData(false)]
    public void PlayerWhoEntersDuringTheStartIsNotInTheBattle(bool isFirst)
    {
        OpenRoom();
        Join();
        var yuna = SignUp("Yuna", "a third device");
        yuna.Step();
        var room = yuna.RoomInfoList.Values.Single();
        if (isFirst) yuna.SetJoinRoom(room, "");
        UIManager.instance.OnClickSelectMissionStageMultiHost();
        if (!isFirst) yuna.SetJoinRoom(room, "");
        WaitFor(() => heard.StartsWith(nameof(JsonDataKind.GuestInfoList)));
        yuna.Step();
        Assert.Equal((isFirst, isFirst ? LeaveCause.None : LeaveCause.NotExist), (yuna.isInRoom, yuna.LastLeaveCause));
        Assert.Equal([$"{store.getPlayerId}", taro.UserId, MultiplayClient.Nobody], mine.MultiList);
        Assert.DoesNotContain(yuna.UserId, heard);
        Assert.Empty(errors);
    }

    [Fact]
    public void RoomIsClosedWithItsTrial()
    {
        StageClosingTests.ChooseTrialAtMidnight();
        OpenRoom();
        Join();
        StageClosingTests.BeginDay();
        UIManager.instance.OnClickSelectMissionStageMultiHost();
        WaitFor(static () => CommonManager.instance.pageManager.transitMode == Common_ConfirmDialogWindow);
        World.Step(60);
        Touch("rootPageConfirmDialogWindow/CommonButton(Clone)");
        WaitFor(() => taro.LastLeaveCause == LeaveCause.Deleted);
        WaitFor(Mission_Event_Stage_Trial);
        Assert.Empty(errors);
    }

    [Fact]
    public void NoRoomOpensIfThePageIsLeftWhileTheTeamIsSaved()
    {
        UIManager.instance.OnClickMultiMode();
        WaitFor(Location_Top_mission_Host_Setting);
        store.RemoveCurrentTeamCharaNo(store.getCurrentTeamCharaDatas[1].chara_no);
        page.OnClickOkButton();
        SceneManager.instance.Go(Unit_LocationAddMulti_Mission_Host);
        WaitFor(Unit_LocationAddMulti_Mission_Host);
        Assert.False(SceneManager.instance.isConnectOpen);
        Assert.Empty(errors);
    }

    [Fact]
    public void BrokenConnectionOnlyDelaysTheOpeningOfARoom()
    {
        var service = new Features.Hall().service;
        mine.CreateClient(service, $"{store.getPlayerId}", store.getPlayerName, static () => "77");
        UIManager.instance.OnClickMultiMode();
        WaitFor(Location_Top_mission_Host_Setting);
        Finger.Click("OkButton", World.Step);
        WaitFor(static () => mine.CurrentPlayerState == MultiplayPlayer.ActionStateCode.Entering);
        service.BeginAnew();
        WaitFor(Location_Top_mission_Host_standby);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData("null")]
    [InlineData("{}")]
    [InlineData("{\"chara_id\":999999}")]
    [InlineData("{\"chara_id\":10013,\"chara_level\":4000000000}")]
    public void GuestWithInvalidUnitsIsRemoved(string scout)
    {
        taro.ExecuteDisconnect();
        taro.ExcuteConnect("48151", $"{{\"player_id\":{taro.UserId},\"u_chara_multi\":[{scout}]}}");
        store.userInfo.roomSetting = new(true, "48151", false, "", "");
        UIManager.instance.OnClickMultiMode();
        WaitFor(Location_Top_mission_Host_Setting);
        Touch("OkButton");
        WaitFor(() => taro.RoomInfoList?.Count == 1);
        taro.SetJoinRoom(taro.RoomInfoList.Values.Single(), "");
        WaitFor(() => taro.LastLeaveCause == LeaveCause.Kicked);
        Assert.Equal(1, mine.PlayerCountInRoom);
        Assert.Empty(errors);
    }

    [Fact]
    public void GuestIsToldWhyTheRoomIsLost()
    {
        store.SetMissionPlayMode(ExternalData.MissionPlayMode.MultiGuest);
        foreach (var (end, text) in new[] { (Location_Kickout, "ui_location_0003"), (Location_GuestRoomBreakUp, "ui_location_0000") })
        {
            visitor.Go(Location_Top_mission_Guest_Setting);
            SceneManager.instance.Go(end);
            WaitFor(static () => CommonManager.instance.pageManager.transitMode == Common_ConfirmDialogWindow);
            Assert.Contains(store.GetLanguageData(text), CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
            World.Step(60);
            Touch("rootPageConfirmDialogWindow/CommonButton(Clone)");
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void PlayerWhoClosedTheGameIsToldOnceAboutTheMission()
    {
        (store.userInfo.hash, store.userInfo.dateData) = ("left", null); // the day's greeting has been shown
        store.SetMissionPlayMode(ExternalData.MissionPlayMode.MultiGuest);
        new SceneObject("downloads").Add<DownLoaderPageManager>().CheckSpecialLoginBonus();
        WaitFor(static () => CommonManager.instance.pageManager.transitMode == Common_ConfirmDialogWindow);
        Assert.Contains(store.GetLanguageData("rooms_guest_back"), CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
        World.Step(60);
        Touch("rootPageConfirmDialogWindow/CommonButton(Clone)");
        WaitFor(Home_Home);
        Assert.Equal("", store.userInfo.hash);
    }

    [Fact]
    public void StampsAreSentOneAfterAnother()
    {
        List<uint> sent = [];
        visitor.Go(Location_Top);
        CommonManager.instance.multiStampCallback = sent.Add;
        CommonManager.instance.OpenMultiStampMenu();
        World.Step(60);
        Touch("stamp2");
        Finger.Click("stamp3", World.Step); // too soon after the first
        World.Step(60);
        Touch("stamp3");
        World.Step(100);
        Touch("rootPageMultiStamp/RightButton");
        Touch("stamp1:2");
        Assert.Equal([2u, 3, 9], sent);
        var sheet = CommonManager.instance.battleMultiStamp.controller.rollListAdviser;
        foreach (var (down, page) in new[] { (60, "2/2"), (0, "1/2") }) // a drag that starts downwards doesn't turn the page
        {
            var start = Finger.PointOf(sheet.centerOnChild.centered.Get<BoxCollider>());
            Touches.Press(0, start);
            World.Step();
            foreach (int aside in new[] { 0, 200, 400 })
            {
                Touches.Move(0, start + new Vector2(aside, -down));
                World.Step();
            }
            Touches.Release(0, start);
            World.Step(60);
            Assert.Equal(page, sheet.pageLabel.text);
        }
        Touch("rootPageMultiStamp/close");
        Assert.False(CommonManager.instance.isOpenMultiStampMenu);
        Assert.Empty(errors);
    }

    private void FollowInvitation()
    {
        taro.SetCreateRoom($"Rm_u{taro.UserId}_r1_c10090_l5_s1001_t0_m100101_1", 3, "kite5", "");
        WaitFor(() => taro.isInRoom);
        store.SetSelectMailData(new() { partner_player_id = ulong.Parse(taro.UserId), room_id = "48151", room_pass = "kite5",
            mission_id = 100101, cluster_name = "us" });
        store.SetMissionPlayMode(ExternalData.MissionPlayMode.MultiGuest);
        mine.FollowLetter("us");
        visitor.Go(Location_Top_mission_Guest_Setting);
        Touch("OkButton");
        WaitFor(() => taro.CurrentRoom.PlayerCount == 2);
        taro.SendPlayerParameters(taro.LocalPlayer, new() { [MultiPlayEventKey.DataJson] = "MultiPlayerList{}" });
        WaitFor(Location_Top_mission_Guest_standby);
    }

    private void SetOutWithTaro()
    {
        string own = $"{store.getPlayerId}";
        var start = Ask(new NetworkManager.StartMultiHostRequestBodyData { mission_id = 100101, guest_player_id_list = [store.getPlayerId] }, taro.session(), 2);
        OrderedDictionary<string, NetworkManager.ResStartSolo> guests = new()
        {
            [own] = new() { hash = start.guest_player_info_list[own].hash, enemy_sets = start.enemy_sets },
        };
        taro.SendPlayerParameters(taro.LocalPlayer, new() { [MultiPlayEventKey.DataJson] = $"{JsonDataKind.GuestInfoList}{StringUtil.Serialize(guests)}" });
    }

    /// <summary>A battle with others goes on behind the question, so the next map may load when the player has answered.</summary>
    [Fact]
    public void GuestWhoGivesUpWhileAMapLoadsCanUseTheHomePage()
    {
        FollowInvitation();
        SetOutWithTaro();
        WaitFor(static () => GameManager.instance != null && GameManager.instance.process != null);
        GameManager.instance.AddLoadRoutine(LoadSlowly());
        World.Step(300);
        Assert.True(SceneManager.instance.isConnectOpen);
        GameManager.instance.GameGiveUpExit();
        WaitFor(Home_Home);
        Assert.False(SceneManager.instance.isConnectOpen);
        Assert.Empty(errors);

        static System.Collections.IEnumerator LoadSlowly()
        {
            while (true) yield return null;
        }
    }

    [Fact]
    public void GuestIsRewardedForAVictory()
    {
        FollowInvitation();
        SetOutWithTaro();
        WaitFor(static () => GameManager.instance != null && GameManager.instance.process != null);
        var (unit, gifts) = (store.getCurrentTeamLeaderData.Clone(), NetworkManager.instance.box_count);
        SceneManager.instance.GetPageManager<BattlePageManager>().ClearBattleExit();
        WaitFor(BattleResult_GuestReward);
        var trained = store.GetPlayerCharaData(unit.chara_no);
        Assert.True((trained.chara_level, trained.chara_exp).CompareTo((unit.chara_level, unit.chara_exp)) > 0);
        Assert.Equal((gifts + 3, ""), (NetworkManager.instance.box_count, UserInfo.Load(store.userInfo.saveSlot).hash)); // the next start reports no open battle
        Assert.Empty(errors);
    }

    [Fact]
    public void InvalidPlayerListsOfAHostAreIgnored()
    {
        FollowInvitation();
        foreach (string list in (string[])["{\"multi_host\":{\"u_chara_multi\":[null]}}", "{\"multi_host\":{\"u_chara_multi\":null}}", "{\"multi_host\":null,\"multi_guest\":null}"])
        {
            taro.SendPlayerParameters(taro.LocalPlayer, new() { [MultiPlayEventKey.DataJson] = $"MultiPlayerList{list}" });
            World.Step(60);
        }
        Assert.Equal(Location_Top_mission_Guest_standby, (TransitMode)store.transitParamTo);
        Assert.Empty(errors);
    }

    [Fact]
    public void InvitationLeadsIntoItsRoom()
    {
        FollowInvitation();
        Assert.Equal(("48151", "kite5"), (page.dataPageLocationStandby.RoomIdValue.text, page.dataPageLocationStandby.PasswordValue.text));
        taro.SetRequestKick(2);
        WaitFor(() => CommonManager.instance.pageManager.transitMode == Common_ConfirmDialogWindow);
        Assert.Equal(Location_Kickout, (TransitMode)store.transitParamTo);
        Assert.Empty(errors);
    }

    [Fact]
    public void PasswordFromTheSettingsIsOnlyKnownToInvitedFriends()
    {
        UIManager.instance.OnClickMultiMode();
        WaitFor(Location_Top_mission_Host_Setting);
        Touch("room/action");
        var settings = CommonManager.instance.pageManager.dataPageRoomSettingWindow;
        Touch("roomIdOnButton");
        settings.roomIdInput.value = "48151";
        Touch("passwordOnButton");
        settings.passwordInput.value = "kite5";
        Touch("rootPageRoomSettingWindow/window(Clone)/CommonButton(Clone)");
        Touch("OkButton");
        WaitFor(Location_Top_mission_Host_standby);
        WaitFor(() => taro.RoomInfoList?.Count == 1);
        var room = taro.RoomInfoList.Values.Single();
        taro.SetJoinRoom(room, "");
        WaitFor(() => taro.LastLeaveCause == LeaveCause.WrongPass);

        ChooseFriends();
        Touch("invite");
        WaitFor(static () => CommonManager.instance.pageManager.transitMode == Common_ConfirmDialogWindow);
        var letter = Ask(new NetworkManager.MailListRequestBodyData(), taro.session(), 5).u_mail.Values.Single(static letter => letter.mission_id != 0);
        Assert.Equal((store.missionId, "48151", "us"), (letter.mission_id, letter.room_id, letter.cluster_name));
        taro.SetJoinRoom(room, letter.room_pass);
        WaitFor(static () => mine.PlayerCountInRoom == 2);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // the friend now waits for another mission, in a room with the same number
    public void OutdatedInvitationSaysThatTheRoomIsGone(bool hasOther)
    {
        if (hasOther) taro.SetCreateRoom($"Rm_u{taro.UserId}_r1_c10090_l5_s1001_t0_m100102_1", 3, "", "");
        WaitFor(() => taro.isInRoom == hasOther);
        store.SetSelectMailData(new() { partner_player_id = ulong.Parse(taro.UserId), room_id = "48151", mission_id = 100101, cluster_name = "us" });
        store.SetMissionPlayMode(ExternalData.MissionPlayMode.MultiGuest);
        mine.FollowLetter("us");
        visitor.Go(Location_Top_mission_Guest_Setting);
        Touch("OkButton");
        WaitFor(static () => CommonManager.instance.pageManager.transitMode == Common_ConfirmDialogWindow);
        World.Step(30);
        Assert.Contains(store.GetLanguageData("system_87"), CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
        Assert.Empty(errors);
    }

    /// <summary>Otherwise the others would wait for this player in their battle.</summary>
    [Theory]
    [InlineData(false)] // the unit's details are still opening when the battle can begin
    [InlineData(true)] // the battle has already begun to open
    public void GuestWhoHoldsAUnitAsTheHostStartsComesAlong(bool isLate)
    {
        FollowInvitation();
        SetOutWithTaro();
        WaitFor(() => isLate ? NetworkManager.instance.resData is NetworkManager.ResStartMultiGuest : SceneManager.instance.isConnectOpen);
        var (icon, unit) = (new SceneObject("unit").Add<UnitIconBase>(), store.getCurrentTeamLeaderData);
        (icon.id, icon.charaData) = (unit.chara_id, unit);
        icon.OnLongPress();
        WaitFor(static () => SceneManager.IsExsistNowScene(SceneList.SceneBattle));
        Assert.Empty(errors);
    }

    /// <summary>The page of units first loads the league's tables. The question whether to leave the room must not open after the mission has begun.</summary>
    [Fact]
    public void GuestWhoTapsUnitsAsTheHostStartsComesAlong()
    {
        FollowInvitation();
        var units = Finger.PointOf(World.FindAll<CommonFooterObject>().Single(static button => button.name == "1_units").footerCollider);
        Touches.Press(0, units);
        SetOutWithTaro();
        WaitFor(static () => SceneManager.instance.isConnectOpen); // the mission has begun
        Touches.Release(0, units);
        WaitFor(static () =>
        {
            Assert.NotEqual(Common_DialogWindow, CommonManager.instance.pageManager.transitMode);
            return SceneManager.IsExsistNowScene(SceneList.SceneBattle);
        });
        Assert.Empty(errors);
    }

    /// <summary>The game restarts after a request that the server has refused. The others must not wait for the player in their battle.</summary>
    [Fact]
    public void RestartingTheGameLeavesTheRoom()
    {
        FollowInvitation();
        SceneManager.instance.Go(Boot_Top);
        WaitFor(() => taro.CurrentRoom.PlayerCount == 1);
    }

    /// <summary>The shop loads its banners before it opens. The page of the room stays open meanwhile.</summary>
    [Fact]
    public void LeavingARoomForTheShopIsNotReportedAsALostConnection()
    {
        OpenRoom();
        SceneManager.instance.DisconnectMultiPlay();
        World.Step(60);
        Assert.Equal(Location_Top_mission_Host_standby, (TransitMode)store.transitParamTo);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // the player is looking at a unit, and goes home from there
    public void LeavingARoomIsNotReportedAsALostConnection(bool isAtUnit)
    {
        FollowInvitation();
        World.Step(60);
        if (isAtUnit)
        {
            SceneManager.instance.Go(UnitDetail_Status);
            WaitFor(UnitDetail_Status);
            Touch("0_home");
        }
        else UIManager.instance.OnClickBackButton();
        World.Step(60);
        WaitFor(static () => CommonManager.instance.pageManager.transitMode == Common_DialogWindow);
        World.Step(60);
        Touch("rootPageDialogWindow/CommonButton(Clone):2");
        WaitFor(() => taro.CurrentRoom.PlayerCount == 1);
        World.Step(120);
        Assert.NotEqual(Location_ConnectOut, (TransitMode)store.transitParamTo);
        Assert.Empty(errors);
    }

    /// <summary>The guest would wait for a host who is waiting on the list of friends.</summary>
    [Theory]
    [InlineData(false)] // the guest comes while the host writes the invitation
    [InlineData(true)] // the guest comes while the host looks at a friend
    public void HostSeesGuestWhoCameBeforeTheListWasOpen(bool isAtFriend)
    {
        OpenRoom();
        ChooseFriends(isAtFriend ? null : Join);
        if (isAtFriend)
        {
            SceneManager.instance.GetPageManager<FriendPageManager>().dataPageFriendTop.friendList.GetAllBelow<InfiniteScrollFriendListItem>()[0].OnClickSelectFriend();
            WaitFor(Friend_Detail);
            Join();
            SceneManager.instance.BackAction();
        }
        WaitFor(Location_Top_mission_Host_standby);
        Assert.Equal("Taro", page.dataPageLocationStandby.members[1].playerName.text);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(false)] // the guest leaves while the host writes the invitation
    [InlineData(true)] // the guest leaves while the host is choosing a friend
    public void HostWhoseGuestHasLeftCanInviteAnother(bool isAtList)
    {
        OpenRoom();
        Join();
        ChooseFriends(isAtList ? null : Leave);
        if (isAtList) Leave();
        Assert.Equal(Friend_Top_FriendInviteMailList, (TransitMode)store.transitParamTo);
        heard = "";
        Join();
        WaitFor(Location_Top_mission_Host_standby);
        Assert.Empty(errors);

        void Leave()
        {
            taro.SetLeaveRoom(LeaveCause.MySelf);
            WaitFor(() => mine.PlayerCountInRoom == 1);
            World.Step(60);
        }
    }

    /// <summary>The page of a friend opens from the list of those who can be invited.</summary>
    [Theory]
    [InlineData("0_home")]
    [InlineData("jewellCollider")] // leads to the shop
    public void HostIsAskedBeforeAFriendsPageIsLeftWithTheRoom(string button)
    {
        OpenRoom();
        BecomeFriends();
        Join();
        store.friendListType = ExternalData.FriendListType.FriendInviteMailList;
        SceneManager.instance.Go(Friend_Top_FriendInviteMailList);
        WaitFor(Friend_Top_FriendInviteMailList);
        SceneManager.instance.GetPageManager<FriendPageManager>().dataPageFriendTop.friendList.GetAllBelow<InfiniteScrollFriendListItem>()[0].OnClickSelectFriend();
        WaitFor(Friend_Detail);
        Touch(button);
        WaitFor(static () => CommonManager.instance.pageManager.transitMode == Common_DialogWindow);
        Assert.Equal((2, Friend_Detail), (mine.PlayerCountInRoom, (TransitMode)store.transitParamTo));
        Assert.Empty(errors);
    }
}
