using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Runtime.CompilerServices;
using Net;
using static MultiplayPlayer.ActionStateCode;
using static NetworkManager;

namespace Tests.Servers;

/// <summary>Tests how players meet in rooms over real connections to the server.</summary>
public sealed class MeetingTests : ServedTest
{
    /// <summary>In milliseconds. Reached only if a test fails.</summary>
    private const int LongestEntry = 60_000;

    private readonly List<MultiplayClient> players = [];

    /// <summary>Connects a client that signs in again when the server has lost its session.</summary>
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
        player.ExcuteConnect("here", "");
        return player;

        void SignIn() => session = Send(new AuthRequestBodyData(), device).ssid;
    }

    /// <summary>Messages need real time to arrive. While a client waits for a busy server to let it in, no game time passes, so nothing times out.</summary>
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

    private MultiplayClient OpenRoom()
    {
        SignUp("Aki");
        var host = Connect("Aki", consumekey);
        Until(() => host.isInLobby);
        host.SetCreateRoom("Rm_", 3, "", "");
        Until(() => host.isInRoom);
        return host;
    }

    /// <summary>Aki opens a room, and another player joins it.</summary>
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
    public void SignedInPlayersMeetInARoomAndOthersAreRefused()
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
        // The server sets the id of a player, whatever the client sends.
        Assert.Equal(($"{ed.getPlayerId}", $"{taro.player_id}", "多謝"),
            (guest.CurrentRoom.MasterPlayer.UserId, host.CurrentRoom.Players[2].UserId, guest.CurrentRoom.properties[RoomsCustomPropaties.Comment]));

        Until(() => guest.CurrentRoom.MasterPlayer.position == host.LocalPlayer.position);
        MultiplayPlayer moved = null;
        guest.OnReceiveInfo = (sender, _) => moved = sender;
        host.SetInfoData(new() { [MultiPlayEventKey.PosX] = 0.1f, [MultiPlayEventKey.turn] = 3 }, EndAction, Playing);
        Until(() => moved != null);
        Assert.Equal((new Vector3(0.1f, 2.5f, 3), 3, EndAction, Playing), (moved.position, moved.turn, moved.ActionState, guest.LocalPlayer.ActionState));
        host.SetDeleteRoom();
        host.ExecuteDisconnect(); // earlier messages still arrive
        Until(() => guest.CurrentRoom == null);
        Assert.Equal(LeaveCause.Deleted, guest.LastLeaveCause);
    }

    [Fact]
    public void PlayerWhoClosesTheGameLeavesTheRoomAtOnce()
    {
        SignUp("Aki");
        Join("Taro", "his");
        var (host, guest) = Meet("Taro", "his");
        guest.SayGoodbye();
        Until(() => host.CurrentRoom.PlayerCount == 1);
    }

    [Fact]
    public void OnlyParticipantsCanFinishABattleAndAreRewarded()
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
        Assert.Equal((492, 200, 200), (As(taro, follow), As(aki, Duel(taro.player_id, "theirs")), As(taro, follow))); // the guest can start only after the host
        // The first player isn't in the room, the second isn't its host.
        Assert.Equal((492, 492), (As(mallory, Duel(aki.player_id, "hers")), As(taro, Duel(aki.player_id, "his"))));
        Assert.Equal((200, 200), (As(aki, new RtPvP2PracticeResultRequestBodyData { hash = "theirs", result = 1 }),
            As(taro, new RtPvP2PracticeResultRequestBodyData { hash = "theirs", result = 1 })));
        foreach (var who in new[] { aki, taro })
            Assert.Equal(3, Send(new RtPvP2PracticeLogCurrentBodyData(), "", who.ssid).log_list.Values.Single().result); // a draw, as both can't have won
        Assert.Equal((200, 200), (As(aki, Duel(taro.player_id, "broken")), As(taro, follow)));
        Assert.Equal((200, 200), (As(aki, new RtPvP2PracticeResultRequestBodyData { hash = "broken", result = 2 }),
            As(taro, new RtPvP2PracticeResultRequestBodyData { hash = "broken", result = 2 })));
        Assert.Equal(2, Send(new RtPvP2PracticeLogCurrentBodyData(), "", taro.ssid).log_list.Values.First().result); // both lose if both connections break

        Assert.Equal(492, As(taro, new StartMultiHostRequestBodyData { mission_id = Mission, guest_player_id_list = [aki.player_id] }));
        GuestPlayerinfoData Begin() => Send(new StartMultiHostRequestBodyData { mission_id = Mission, guest_player_id_list = [taro.player_id] }, "",
            aki.ssid, ++number).guest_player_info_list.Values.Single();
        static uint[] CardsIn(GuestPlayerinfoData battle) => [.. battle.drop_units.SelectMany(static map => map.ids)];

        // If the host's game crashes in the battle, the next start returns the stamina. Then neither player is rewarded.
        string hash = Begin().hash;
        var status = Send(new PlayerRequestBodyData(), "", aki.ssid).u_status;
        var now = Send(new DateRequestBodyData(), "", aki.ssid, ++number).u_status;
        Assert.True(now.stamina > status.stamina);
        Assert.Equal((0u, 0u), (now.stamina_over, now.stamina_next_recovery_time)); // the bar is full, and recovery would add to the stamina beyond it
        Assert.Equal((409, 409), (As(aki, new ResultMultiHostRequestBodyData { hash = hash }), As(taro, new ResultMultiGuestRequestBodyData { hash = hash })));

        var battle = Begin();
        for (int tries = 0; CardsIn(battle).Length == 0; battle = Begin())
        {
            Assert.True(++tries < 100, "the guest never finds a card");
            Send(new DateRequestBodyData(), "", aki.ssid, ++number);
        }
        hash = battle.hash;
        Assert.Equal((409, 409), (As(taro, new ResultSoloRequestBodyData { hash = hash }), As(taro, new ResultMultiHostRequestBodyData { hash = hash })));
        var thanks = Send(new ResultMultiGuestRequestBodyData { hash = hash, language = "en" }, "", taro.ssid, ++number);
        Assert.Equal((200, 2, 3u), (thanks.status_code,
            thanks.item_save_info.u_chara.Values.Count(static unit => unit.chara_exp > 0 || unit.chara_level > 1), thanks.box_count));

        Assert.Equal(409, As(taro, new ResultMultiGuestRequestBodyData { hash = hash })); // a guest is rewarded once
        Assert.Equal(CardsIn(battle), thanks.drop_event_info.Values.Select(static card => card.chara_id));
        Assert.All((OrderedDictionary<string, EventInfoData>[])[thanks.jewel_limited_clear_reward_event_info,
            thanks.jewel_limited_allclear_reward_event_info], static gems => Assert.Equal(1u, gems.Values.Single().num));

        Assert.Empty(Send(new PlayerRequestBodyData(), "", taro.ssid).u_mission_drop_complete ?? new()); // only the host collects units

        // The stamina isn't returned after a guest was rewarded.
        uint left = Send(new PlayerRequestBodyData(), "", aki.ssid).u_status.stamina;
        Assert.Equal((left, 409), (Send(new DateRequestBodyData(), "", aki.ssid, ++number).u_status.stamina,
            As(aki, new ResultMultiHostRequestBodyData { hash = hash })));
    }

    /// <summary>The other units of a team don't move up into its empty places.</summary>
    [Fact]
    public void OnlyUnitsInASharedBattleAreTrained()
    {
        SignUp("Aki");
        var (aki, taro) = (ed.userInfo.authData, Join("Taro", "his"));
        Meet("Taro", "his");
        int number = 1;
        T As<T>(ResAuth who, RequestBody<T> request) where T : CommonData => Send(request, "", who.ssid, ++number);
        ulong[] LeavePlacesEmpty(ResAuth who)
        {
            var player = As(who, new PlayerRequestBodyData());
            ulong[] units = [.. player.u_chara.Values.Select(static unit => unit.chara_no)];
            var teams = player.u_chara_team_mission;
            foreach (var team in teams.Values)
                (team.member1_chara_no, team.member2_chara_no, team.member3_chara_no, team.member4_chara_no, team.member5_chara_no) =
                    (units[0], 0, units[1], 0, units[2]);
            Assert.Equal(200, As(who, new TeamMissionRequestBodyData { u_chara_team_mission = teams }).status_code);
            return units;
        }
        var (own, his) = (LeavePlacesEmpty(aki), LeavePlacesEmpty(taro));
        string hash = As(aki, new StartMultiHostRequestBodyData { mission_id = 200101, guest_player_id_list = [taro.player_id] }).hash;
        // The answer also contains units that were found in the battle.
        IEnumerable<ulong> FindTrained(ulong[] units, ResChanges answer) => units.Where(unit => answer.item_save_info.u_chara.ContainsKey($"{unit}"));
        Assert.Equal(his[..1], FindTrained(his, As(taro, new ResultMultiGuestRequestBodyData { hash = hash })));
        Assert.Equal(own[..2], FindTrained(own, As(aki, new ResultMultiHostRequestBodyData { hash = hash })));

        const ulong JustLeft = 7; // the host then leads this guest's units, and not two more of its own
        hash = As(aki, new StartMultiHostRequestBodyData { mission_id = 200101, guest_player_id_list = [taro.player_id, JustLeft] }).hash;
        Assert.Equal(own[..1], FindTrained(own, As(aki, new ResultMultiHostRequestBodyData { hash = hash })));
    }

    /// <summary>Otherwise a modified client could report any result as soon as another player is in its room.</summary>
    [Fact]
    public void MatchCountsOnceAndOnlyIfBothPlayersStartedIt()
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
        Assert.Equal((200, 492), (Begin("over", 201), Follow())); // a late guest would lose to a host who has left
        Assert.Equal((200, 200, 200), (Begin("both"), Follow(), Win(aki, "both")));
        Assert.Equal(1, Look(aki).won);
        Assert.Equal(200, Win(taro, "both"));
        Assert.Equal((0, 0, 1), (Look(aki).won, Look(aki).lost, Look(aki).drawn));
        Assert.Equal(Look(taro), Look(aki));
        var matches = new[] { aki, taro }.Select(who => As(who, new RtPvP2LogCurrentBodyData()).log_list.Values.First()).ToList();
        Assert.Equal((3, 3, 0u), (matches[0].result, matches[1].result, matches[1].getOpponentInfo.title_pt)); // the points before the match
        Assert.Equal((200, 200, 200), (Begin("theirs"), Follow(), Begin("another")));
        Assert.Equal((492, 492, 200, 1), (Win(aki, "theirs"), Win(aki, "another"), Win(taro, "theirs"), Look(taro).won));

        // In the final, guests need a place there, too.
        SetClock(new DateTime(global::Server.Clock.Now.Year, global::Server.Clock.Now.Month, 27, 12, 0, 0));
        foreach (var who in new[] { aki, taro }) Assert.NotEqual(0u, As(who, new ModRtPvP2RequestBodyData { title_pt = 5000, rtpvp2_final_status = (byte)(who == aki ? 1 : 0) }).player_id);
        Assert.Equal((200, 476), (Begin("final"), Follow()));
    }

    [Fact]
    public void InvitationIsOpenWhileItsSenderWaitsForThatMission()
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
    public void OversizedMessageDisconnectsOnlyItsSender()
    {
        SignUp("Aki");
        Join("Mallory", "hers");
        var (host, flood) = Meet("Mallory", "hers");
        flood.SendPlayerParameters(flood.LocalPlayer, new() { [MultiPlayEventKey.DataJson] = new string('x', 70_000) }); // more than a message may contain
        Until(() => !flood.isInRoom);
        Assert.True(host.isInRoom);
    }

    /// <summary>A short message can be expensive: it may need an answer, or an update for a whole lobby.</summary>
    [Fact]
    public void ManyShortMessagesAreDelayed()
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

    /// <summary>The server can read this message, but it is nested too deeply to be written for the other players.</summary>
    [Fact]
    public void PlayerIsRemovedIfTheirMessageCausesAnError()
    {
        OpenRoom();
        string session = Join("Mallory", "hers").ssid;
        object deep = 1;
        for (int i = 0; i < 61; i++) deep = new List<object> { deep };
        var line = Enter();
        line.Send(new RoomMessage.Say(MultiPlayEventCode.SymbolChat, new() { [MultiPlayEventKey.turn] = deep }));
        Assert.True(SpinWait.SpinUntil(() => line.Receive() == null && !line.isOpen, LongestEntry));
        Enter(); // returns the earlier connection of this player to the lobby, if the server still has it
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

    /// <summary>A repeated message is longer than the received one. If it exceeded the limit, the server would disconnect the player again and again.</summary>
    [Theory]
    [InlineData(MultiPlayEventCode.RequestSync, MultiPlayEventKey.SyncKey)]
    [InlineData(MultiPlayEventCode.SendInfo, MultiPlayEventKey.DataJson)]
    public void RepeatingALongMessageDoesNotDisconnectPlayers(MultiPlayEventCode code, MultiPlayEventKey key)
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
        if (code == MultiPlayEventCode.SendInfo) table[MultiPlayEventKey.TargetID] = 3;
        RoomMessage.Say word = new(code, table);
        table[key] = new string('x', (1 << 16) - word.Write().Length);
        mallory.Send(word);
        mallory.Send(new RoomMessage.Say(MultiPlayEventCode.SymbolChat, []));
        Until(() => host.ChatLogs.Count == 1);
        host.SendChatSymbol(ChatSymbol.Symbol01);
        Until(() => guest.ChatLogs.Contains((1, ChatSymbol.Symbol01)));
    }

    /// <summary>Simulates a tunnel whose far end is gone, but which still accepts data.</summary>
    [Fact]
    public void ConnectionWithoutIncomingDataIsClosed()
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
            // A busy computer may be too slow for the first connection.
            if (line is not { isOpen: true }) (line = service.Open(null)).Send(new RoomMessage.AskRegions());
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
    public void PlayersReturnToTheirRoomAfterAServerRestart()
    {
        SignUp("Aki");
        Join("Taro", "his");
        var (host, guest) = Meet("Taro", "his");
        server.Dispose();
        Assert.True(SpinWait.SpinUntil(() => // without steps of the game, as otherwise the first player to notice it would give up the room
        {
            players.ForEach(static player => player.Step());
            return !host.isInRoom && !guest.isInRoom;
        }, LongestEntry));
        guest.SendChatSymbol(ChatSymbol.Symbol01);
        Until(() => guest.RetryCount > 0);
        Start(); // the new server knows neither the room nor the sessions
        Until(() => host.isInRoom && guest.isInRoom && host.ChatLogs.Count == 1 && guest.CurrentRoom.PlayerCount == 2);
        Until(() => host.isMaster);
    }

    /// <summary>A host who reconnects sends the data of its guests.</summary>
    [Fact]
    public void LongGuestDataDoesNotPreventTheHostFromReconnecting()
    {
        var host = OpenRoom();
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
