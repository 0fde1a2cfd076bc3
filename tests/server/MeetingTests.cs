using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Runtime.CompilerServices;
using Net;
using static MultiplayPlayer.ActionStateCode;
using static NetworkManager;

namespace Tests.Servers;

/// <summary>Players meet over the server's own lines.</summary>
public sealed class MeetingTests : ServedTest
{
    /// <summary>Milliseconds. The limit is only for tests that fail.</summary>
    private const int LongestEntry = 60_000;

    private readonly List<MultiplayClient> players = [];

    /// <summary>Somebody who signs in again when the server has forgotten him.</summary>
    private MultiplayClient Connect(string name, string device)
    {
        string session = "";
        SignIn();
        var player = new MultiplayClient(new SocketRoomService(() => server.address), name, name) { session = () => session, regionCode = "us", signIn = done =>
        {
            SignIn();
            done();
        } };
        players.Add(player);
        player.Connect("here", "");
        return player;

        void SignIn() => session = Send(new AuthRequestBodyData(), device).ssid;
    }

    /// <summary>What is said on a line arrives in its own time. While somebody waits for a busy server to let him in, the game's time stands still.</summary>
    private void Until(Func<bool> isDone) => StepUntil(() =>
    {
        int waited = 0;
        do
        {
            Thread.Sleep(1);
            players.ForEach(static player => player.Step());
        }
        while (players.Exists(static player => player.LocalPlayer.ActionState is Connecting or Entering) && ++waited < LongestEntry);
        return isDone();
    });

    /// <summary>Aki has opened a room, and somebody is in it with her.</summary>
    private (MultiplayClient host, MultiplayClient guest) Meet(string name, string device)
    {
        var (host, guest) = (Connect("Aki", consumekey), Connect(name, device));
        Until(() => host.isInLobby && guest.isInLobby);
        host.SetCreateRoom("Rm_", 3, "", "");
        Until(() => guest.RoomInfoList?.Count == 1);
        guest.SetJoinRoom(guest.RoomInfoList["Rm_"], "");
        Until(() => host.CurrentRoom?.PlayerCount == 2 && guest.isInRoom);
        return (host, guest);
    }

    [Fact]
    public void TwoMeetAndAStrangerDoesnt()
    {
        SignUp("Aki");
        Send(new RegistRequestBodyData { player_name = "Taro" }, "another device");
        var taro = Send(new AuthRequestBodyData(), "another device");
        var (host, guest, stranger) = (Connect("Aki", consumekey), Connect("Taro", "another device"), Connect("Taro", "a guess"));
        Until(() => host.isInLobby && guest.isInLobby && !stranger.isRunning);
        host.LocalPlayer.position = new(1, 2.5f, 3);
        host.SetCreateRoom("Rm_u1_r1_", 3, "", "多謝");
        Until(() => guest.RoomInfoList.Count == 1);
        guest.SetJoinRoom(guest.RoomInfoList["Rm_u1_r1_"], "");
        Until(() => host.CurrentRoom?.PlayerCount == 2 && guest.isInRoom);
        // The server tells who somebody is, whatever he says.
        Assert.Equal(($"{ed.getPlayerId}", $"{taro.player_id}", "多謝"),
            (guest.CurrentRoom.MasterPlayer.UserId, host.CurrentRoom.Players[2].UserId, guest.CurrentRoom.properties[RoomListing.Comment]));

        Until(() => guest.CurrentRoom.MasterPlayer.position == host.LocalPlayer.position);
        MultiplayPlayer moved = null;
        guest.OnReceiveInfo = (sender, _) => moved = sender;
        host.SetInfoData(new() { [RoomKey.PosX] = 0.1f, [RoomKey.turn] = 3 }, EndAction, Playing);
        Until(() => moved != null);
        Assert.Equal((new Vector3(0.1f, 2.5f, 3), 3, EndAction, Playing), (moved.position, moved.turn, moved.ActionState, guest.LocalPlayer.ActionState));
        host.SetDeleteRoom();
        host.Disconnect(); // what was said before still arrives
        Until(() => guest.CurrentRoom == null);
        Assert.Equal(LeaveCause.Deleted, guest.LastLeaveCause);
    }

    [Fact]
    public void WhoeverClosesTheProgramIsGoneAtOnce()
    {
        SignUp("Aki");
        Join("Taro", "his");
        var (host, guest) = Meet("Taro", "his");
        guest.SayGoodbye();
        Until(() => host.CurrentRoom.PlayerCount == 1);
    }

    [Fact]
    public void OnlyThoseOfABattleTouchItAndEachIsPaidForHisPart()
    {
        const uint Mission = 200101;
        SignUp("Aki");
        var (taro, mallory) = (Join("Taro", "his"), Join("Mallory", "hers"));
        var (host, guest) = Meet("Taro", "his");
        int number = 1;
        int As<T>(ResAuth who, RequestBody<T> request) where T : CommonData => Send(request, "", who.ssid, ++number).status_code;
        var aki = ed.userInfo.authData;

        Assert.Equal(200, As(aki, new RtPvP2TopRequestBodyData { rtpvp2_id = (uint)global::Server.Clock.Now.Month }));
        RtPvP2PracticeStartHostRequestBodyData Duel(ulong opponent, string hash) =>
            new() { rtpvp2_id = (uint)global::Server.Clock.Now.Month, opponent_player_id = opponent, hash = hash };
        RtPvP2PracticeStartGuestRequestBodyData follow = new() { rtpvp2_id = (uint)global::Server.Clock.Now.Month };
        Assert.Equal((492, 200, 200), (As(taro, follow), As(aki, Duel(taro.player_id, "theirs")), As(taro, follow))); // the host begins
        Assert.Equal((492, 492), (As(mallory, Duel(aki.player_id, "hers")), As(taro, Duel(aki.player_id, "his")))); // not in the room, and not its host
        Assert.Equal((200, 200), (As(aki, new RtPvP2PracticeResultRequestBodyData { hash = "theirs", result = 1 }),
            As(taro, new RtPvP2PracticeResultRequestBodyData { hash = "theirs", result = 1 })));
        Assert.Equal(3, Send(new RtPvP2PracticeLogCurrentBodyData(), "", taro.ssid).log_list.Values.Single().result); // both can't have won
        Assert.Equal((200, 200), (As(aki, Duel(taro.player_id, "broken")), As(taro, follow)));
        Assert.Equal((200, 200), (As(aki, new RtPvP2PracticeResultRequestBodyData { hash = "broken", result = 2 }),
            As(taro, new RtPvP2PracticeResultRequestBodyData { hash = "broken", result = 2 })));
        Assert.Equal(2, Send(new RtPvP2PracticeLogCurrentBodyData(), "", taro.ssid).log_list.Values.First().result); // but both lose if both lines break

        Assert.Equal(492, As(taro, new StartMultiHostRequestBodyData { mission_id = Mission, guest_player_id_list = [aki.player_id] }));
        string Begin() => Send(new StartMultiHostRequestBodyData { mission_id = Mission, guest_player_id_list = [taro.player_id] }, "",
            aki.ssid, ++number).guest_player_info_list.Values.Single().hash;

        // Whoever lost his program in it begins a new run, and has paid for nothing. But then nobody is paid.
        string hash = Begin();
        var status = Send(new PlayerRequestBodyData(), "", aki.ssid).u_status;
        var now = Send(new DateRequestBodyData(), "", aki.ssid, ++number).u_status;
        Assert.True(now.stamina > status.stamina);
        Assert.Equal((0u, 0u), (now.stamina_over, now.stamina_next_recovery_time)); // the bar is full: time would add to what lies beyond it
        Assert.Equal((409, 409), (As(aki, new ResultMultiHostRequestBodyData { hash = hash }), As(taro, new ResultMultiGuestRequestBodyData { hash = hash })));

        hash = Begin();
        Assert.Equal((409, 409), (As(taro, new ResultSoloRequestBodyData { hash = hash }), As(taro, new ResultMultiHostRequestBodyData { hash = hash })));
        var thanks = Send(new ResultMultiGuestRequestBodyData { hash = hash, language = "en" }, "", taro.ssid, ++number);
        Assert.Equal((200, 2, 3u), (thanks.status_code,
            thanks.item_save_info.u_chara.Values.Count(static unit => unit.chara_exp > 0 || unit.chara_level > 1), thanks.box_count));

        Assert.All((OrderedDictionary<string, EventInfoData>[])[thanks.jewel_limited_clear_reward_event_info,
            thanks.jewel_limited_allclear_reward_event_info], static gems => Assert.Equal(1u, gems.Values.Single().num));

        Assert.Empty(Send(new PlayerRequestBodyData(), "", taro.ssid).u_mission_drop_complete ?? new()); // only the host collects

        // What a guest was paid for isn't given back.
        uint left = Send(new PlayerRequestBodyData(), "", aki.ssid).u_status.stamina;
        Assert.Equal((left, 409), (Send(new DateRequestBodyData(), "", aki.ssid, ++number).u_status.stamina,
            As(aki, new ResultMultiHostRequestBodyData { hash = hash })));
    }

    /// <summary>A host's program can say what it likes as soon as somebody is in his room.</summary>
    [Fact]
    public void AMatchIsWonOnceByOneOfTwoWhoHaveBegunIt()
    {
        SetClock(new DateTime(global::Server.Clock.Now.Year, global::Server.Clock.Now.Month, 10, 12, 0, 0));
        SignUp("Aki");
        var (aki, taro) = (ed.userInfo.authData, Join("Taro", "his"));
        Meet("Taro", "his");
        int number = 1;
        uint cycle = (uint)global::Server.Clock.Now.Month;
        T As<T>(ResAuth who, RequestBody<T> request) where T : CommonData => Send(request, "", who.ssid, ++number);
        int Begin(string hash, ulong opponent = 0) => As(aki, new RtPvP2StartHostRequestBodyData
        {
            rtpvp2_id = cycle, opponent_player_id = opponent == 0 ? taro.player_id : opponent, hash = hash,
        }).status_code;
        int Follow() => As(taro, new RtPvP2StartGuestRequestBodyData { rtpvp2_id = cycle }).status_code;
        int Tell(ResAuth who, string hash, uint result) => As(who, new RtPvP2ResultRequestBodyData { hash = hash, result = result, turn = 9 }).status_code;
        int Win(ResAuth who, string hash) => Tell(who, hash, 1);
        (int won, int lost, int drawn, uint title, uint points, uint coins) Look(ResAuth who)
        {
            var own = As(who, new RtPvP2TopRequestBodyData { rtpvp2_id = cycle }).u_rtpvp2.Values.Single();
            return (own.win_count, own.lose_count, own.draw_count, own.title_id, own.title_pt, As(who, new DateRequestBodyData()).u_status.jewel_special);
        }

        Assert.Equal((0, 0), (Look(aki).won, Look(taro).won));
        Assert.Equal((200, 492, 492), (Begin("alone"), Win(aki, "alone"), Tell(aki, "alone", 2)));
        Assert.Equal((200, 492), (Begin("over", 201), Follow())); // whoever comes too late would lose to somebody who isn't there
        Assert.Equal((200, 200, 200), (Begin("both"), Follow(), Win(aki, "both")));
        Assert.Equal(1, Look(aki).won);
        Assert.Equal(200, Win(taro, "both"));
        Assert.Equal((0, 0, 1), (Look(aki).won, Look(aki).lost, Look(aki).drawn));
        Assert.Equal(Look(taro), Look(aki));
        Assert.Equal((200, 200, 200), (Begin("theirs"), Follow(), Begin("another")));
        Assert.Equal((492, 492, 200, 1), (Win(aki, "theirs"), Win(aki, "another"), Win(taro, "theirs"), Look(taro).won));
    }

    [Fact]
    public void AnInvitationIsOpenAsLongAsItsWriterWaitsForThatMission()
    {
        SignUp("Aki");
        var (aki, taro) = (ed.userInfo.authData, Join("Taro", "his"));
        int number = 1;
        Send(new RequestRequestBodyData { partner_player_id = taro.player_id }, "", aki.ssid, ++number);
        Send(new AcceptRequestBodyData { partner_player_id = aki.player_id }, "", taro.ssid, ++number);
        var host = Connect("Aki", consumekey);
        Until(() => host.isInLobby);
        Send(new SendRequestBodyData { partner_player_id = taro.player_id, message = "1", mission_id = 100101, room_id = host.LobbyId,
            cluster_name = host.regionCode }, "", aki.ssid, ++number);
        foreach (var (room, isClosed) in new[] { ("Rm_m100101_", false), ("Rm_m100102_", true) })
        {
            host.SetCreateRoom(room, 3, "", "");
            Until(() => host.isInRoom);
            Assert.Equal(isClosed, Send(new MailListRequestBodyData(), "", taro.ssid, ++number).u_mail.Values.Single(static mail => mail.mission_id != 0).room_closed);
            host.SetLeaveRoom(LeaveCause.MySelf);
            Until(() => host.RoomInfoList?.Count == 0);
        }
    }

    [Fact]
    public void WhoeverSaysTooMuchAtOnceLosesHisLineAndNobodyElse()
    {
        SignUp("Aki");
        Join("Mallory", "hers");
        var (host, flood) = Meet("Mallory", "hers");
        flood.SendPlayerParameters(flood.LocalPlayer, new() { [RoomKey.DataJson] = new string('x', 70_000) }); // nobody has to hear that
        Until(() => !flood.isInRoom);
        Assert.True(host.isInRoom);
    }

    /// <summary>A few letters can cost others much: an answer, or news for a whole lobby.</summary>
    [Fact]
    public void WhoeverSaysManyShortThingsIsHeardLater()
    {
        const int Answers = 1000;
        var talker = new SocketRoomService(() => server.address).Open(null);
        talker.Send(new RoomMessage.AskRegions());
        Assert.True(SpinWait.SpinUntil(() => talker.Receive() is RoomMessage.Regions, LongestEntry));
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < Answers; i++) talker.Send(new RoomMessage.AskRegions());
        int heard = 0;
        Assert.True(SpinWait.SpinUntil(() => talker.Receive() != null && ++heard == Answers, LongestEntry));
        Assert.True(watch.Elapsed.TotalSeconds > 2);
    }

    /// <summary>What he says can be read, but lies too deep to be told to the others.</summary>
    [Fact]
    public void WhoeverMakesTheServerStumbleLeavesNothingBehind()
    {
        SignUp("Aki");
        var host = Connect("Aki", consumekey);
        Until(() => host.isInLobby);
        host.SetCreateRoom("Rm_", 3, "", "");
        Until(() => host.isInRoom);
        string session = Join("Mallory", "hers").ssid;
        object deep = 1;
        for (int i = 0; i < 61; i++) deep = new List<object> { deep };
        var line = Enter();
        line.Send(new RoomMessage.Say(MultiPlayEventCode.SymbolChat, new() { [RoomKey.turn] = deep }));
        Assert.True(SpinWait.SpinUntil(() => line.Receive() == null && !line.isOpen, LongestEntry));
        Enter(); // whoever had her place goes back into the lobby, if he is still there
        Assert.Empty(LobbiesOf(server.hall).Values.Single().visitors);

        IRoomLine Enter()
        {
            var opened = new SocketRoomService(() => server.address).Open(null);
            opened.Send(new RoomMessage.Hello(session, "", "us", "here"));
            opened.Send(new RoomMessage.Enter("Rm_", ""));
            Assert.True(SpinWait.SpinUntil(() => opened.Receive() is RoomMessage.Entered, LongestEntry));
            return opened;
        }
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "lobbies")]
    private static extern ref Dictionary<(string region, string name), global::Server.RoomHall.Lobby> LobbiesOf(global::Server.RoomHall hall);

    /// <summary>Whoever repeats something says more than he has heard: the server would break his line, each time that he is back.</summary>
    [Theory]
    [InlineData(MultiPlayEventCode.RequestSync, RoomKey.SyncKey)]
    [InlineData(MultiPlayEventCode.SendInfo, RoomKey.DataJson)]
    public void NobodyLosesHisLineByWhatAGuestMakesHimRepeat(MultiPlayEventCode code, RoomKey key)
    {
        SignUp("Aki");
        Join("Taro", "his");
        var (host, guest) = Meet("Taro", "his");
        host.OnReceiveInfo = guest.OnReceiveInfo = static (_, _) => { };
        var mallory = new SocketRoomService(() => server.address).Open(null);
        mallory.Send(new RoomMessage.Hello(Join("Mallory", "hers").ssid, "", "us", "here"));
        mallory.Send(new RoomMessage.Enter("Rm_", ""));
        Until(() => host.CurrentRoom.PlayerCount == 3);
        RoomTable table = new() { [key] = "" };
        if (code == MultiPlayEventCode.SendInfo) table[RoomKey.TargetID] = 3;
        RoomMessage.Say word = new(code, table);
        table[key] = new string('x', (1 << 16) - word.Write().Length);
        mallory.Send(word);
        mallory.Send(new RoomMessage.Say(MultiPlayEventCode.SymbolChat, []));
        Until(() => host.ChatLogs.Count == 1);
        host.SendChatSymbol(ChatSymbol.Symbol01);
        Until(() => guest.ChatLogs.Contains((1, ChatSymbol.Symbol01)));
    }

    /// <summary>As when a tunnel's far end is gone: it still takes all that is said.</summary>
    [Fact]
    public void ALineOnWhichNothingComesAnyMoreIsBroken()
    {
        SignUp("Aki");
        bool isStuck = false;
        using var tunnel = new TcpListener(IPAddress.Loopback, 0);
        tunnel.Start();
        _ = Carry();
        var service = new SocketRoomService(() => $"http://localhost:{((IPEndPoint)tunnel.LocalEndpoint).Port}/", patience: 1);
        IRoomLine line = null;
        Assert.True(SpinWait.SpinUntil(() =>
        {
            if (line is not { isOpen: true }) (line = service.Open(null)).Send(new RoomMessage.AskRegions()); // a busy computer may be late for the first
            return line.Receive() is RoomMessage.Regions;
        }, LongestEntry));
        Volatile.Write(ref isStuck, true);
        Assert.True(SpinWait.SpinUntil(() => !line.isOpen, LongestEntry));

        async Task Carry()
        {
            using var near = await tunnel.AcceptTcpClientAsync();
            _ = Carry();
            using var far = new TcpClient("localhost", new Uri(server.address).Port);
            await Task.WhenAll(Pass(near, far), Pass(far, near));
        }

        async Task Pass(TcpClient from, TcpClient to)
        {
            var piece = new byte[4096];
            while (await from.GetStream().ReadAsync(piece) is > 0 and var count)
            {
                if (!Volatile.Read(ref isStuck)) await to.GetStream().WriteAsync(piece.AsMemory(0, count));
            }
        }
    }

    [Fact]
    public void AServerThatBeginsAnewFindsThePlayersInTheirRoom()
    {
        SignUp("Aki");
        Join("Taro", "his");
        var (host, guest) = Meet("Taro", "his");
        server.Dispose();
        Assert.True(SpinWait.SpinUntil(() => // until then no time passes: whoever notices first would give up their room
        {
            players.ForEach(static player => player.Step());
            return !host.isInRoom && !guest.isInRoom;
        }, LongestEntry));
        guest.SendChatSymbol(ChatSymbol.Symbol01);
        Until(() => guest.RetryCount > 0);
        Start(); // it knows neither the room nor a session
        Until(() => host.isInRoom && guest.isInRoom && host.ChatLogs.Count == 1 && guest.CurrentRoom.PlayerCount == 2);
        Until(() => host.isMaster);
    }

    /// <summary>He tells what the others are like.</summary>
    [Fact]
    public void NobodyIsKeptFromComingBackByWhatAGuestSaysOfHimself()
    {
        SignUp("Aki");
        var host = Connect("Aki", consumekey);
        Until(() => host.isInLobby);
        host.SetCreateRoom("Rm_", 3, "", "");
        Until(() => host.isInRoom);
        var mallory = new SocketRoomService(() => server.address).Open(null);
        RoomMessage.Hello hello = new(Join("Mallory", "hers").ssid, "", "us", "here");
        mallory.Send(hello with { paramsJson = new string('x', (1 << 16) - hello.Write().Length) });
        mallory.Send(new RoomMessage.Enter("Rm_", ""));
        Until(() => host.CurrentRoom.PlayerCount == 2);
        server.Dispose();
        Assert.True(SpinWait.SpinUntil(() =>
        {
            host.Step();
            return !host.isInRoom;
        }, LongestEntry));
        Start();
        Until(() => host.isInRoom);
    }
}
