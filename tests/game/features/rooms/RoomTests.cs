using static MultiplayPlayer;
using Code = MultiplayPlayer.ActionStateCode;

namespace Tests.Features;

/// <summary>Players in one room, and what happens to it when one of them leaves.</summary>
public sealed class RoomTests : WorldTest
{
    private const int Second = 60;

    private readonly Hall hall = new();

    private static string NameOf(int host) => $"Rm_u{host}_r1_7";

    /// <summary>Has the first player open a room, and the others enter it.</summary>
    private MultiplayClient[] Meet(int count, string password = "")
    {
        var players = Enumerable.Range(1, count).Select(id => hall.Add(id)).ToArray();
        players[0].SetCreateRoom(NameOf(1), 3, password, "");
        hall.Step();
        foreach (var guest in players[1..]) guest.SetJoinRoom(guest.RoomInfoList[NameOf(1)], password);
        hall.Step();
        Assert.All(players, player => Assert.Equal((count, Code.Entered), (player.CurrentRoom.PlayerCount, player.LocalPlayer.ActionState)));
        return players;
    }

    /// <summary>Enters the first player's room with a connection whose messages the test sends itself.</summary>
    private IRoomLine EnterRoom(string player)
    {
        var line = hall.service.Open(null);
        line.Send(new RoomMessage.Hello(player, "", "us", "here"));
        line.Send(new RoomMessage.Enter(NameOf(1), ""));
        return line;
    }

    /// <summary>Only the guest's connection can break.</summary>
    private (MultiplayClient host, MultiplayClient guest, BreakingService lines) MeetOverABadLine()
    {
        var lines = new BreakingService(hall.service);
        var (host, guest) = (hall.Add(1), hall.Add(2, way: lines));
        Meet(host, guest);
        return (host, guest, lines);
    }

    private void Meet(MultiplayClient host, MultiplayClient guest)
    {
        host.SetCreateRoom(NameOf(1), 3, "", "");
        hall.Step();
        guest.SetJoinRoom(guest.RoomInfoList[NameOf(1)], "");
        hall.Step();
    }

    [Fact]
    public void RoomIsFoundEnteredAndClosed()
    {
        var players = Meet(3, "kite5");
        var late = hall.Add(4);
        var listing = late.RoomInfoList[NameOf(1)];
        Assert.Equal(RoomListing.Secret, listing.properties[RoomsCustomPropaties.Password]);
        late.SetJoinRoom(listing, "kite6");
        hall.Step();
        Assert.Equal(LeaveCause.WrongPass, late.LastLeaveCause);
        late.SetJoinRoom(listing, "kite5");
        hall.Step();
        Assert.Equal((LeaveCause.Full, Code.InLobby), (late.LastLeaveCause, late.LocalPlayer.ActionState));

        Assert.False(players[1].SetRequestKick(3));
        Assert.True(players[0].SetRequestKick(3));
        hall.Step();
        Assert.Equal((LeaveCause.Kicked, 2), (players[2].LastLeaveCause, players[0].CurrentRoom.PlayerCount));
        players[0].SetVisible(false);
        hall.Step();
        Assert.Empty(late.RoomInfoList);
        late.SetJoinRoom(listing, "kite5");
        hall.Step();
        Assert.Equal(LeaveCause.NotExist, late.LastLeaveCause);

        Assert.True(players[0].SetDeleteRoom());
        hall.Step();
        Assert.Equal((LeaveCause.Deleted, null), (players[1].LastLeaveCause, players[1].CurrentRoom));
        Assert.Empty(errors);
    }

    [Fact]
    public void InvalidMessagesOfAGuestAreIgnored()
    {
        var players = Meet(2);
        players[1].SendPlayerParameters(players[1].LocalPlayer,
            new() { [MultiPlayEventKey.OrderList] = (string[])["2", "2", "2"], [MultiPlayEventKey.action] = "a text" });
        players[1].SendPlayerParameters(players[0].LocalPlayer, new() { [MultiPlayEventKey.DataJson] = "GuestInfoList{}" });
        players[1].SetRequestSyncSingle("Gov", Code.GameOver);
        hall.Step();
        Assert.Null(players[0].LocalPlayer.DataJson);
        Assert.Null(players[0].OrderedIds);
        Assert.Equal(0, players[0].CurrentRoom.Players[2].action);
        Assert.Equal(Code.Entered, players[0].LocalPlayer.ActionState);
        players[0].SetOrderedIdsList(3); // the battle has begun
        players[1].SetRequestSyncSingle("Gov", Code.GameOver);
        players[1].SetRequestSyncSingle("Gov", Code.InLobby); // this state would mean that the host has lost the room
        hall.Step();
        Assert.Equal(Code.GameOver, players[0].LocalPlayer.ActionState);
        Assert.True(players[0].isInRoom);
    }

    /// <summary>Otherwise a modified program could move the units of other players.</summary>
    [Fact]
    public void GuestCanOnlyMoveOwnUnits()
    {
        var players = Meet(2);
        var line = EnterRoom("3");
        hall.Step();
        List<string> heard = [];
        foreach (var player in players)
        {
            player.SetOrderedIdsList(3);
            player.OnReceiveInfo = (mover, _) => heard.Add($"{mover.UserId} to {player.UserId}");
        }
        foreach (int mover in (int[])[1, 2, 3]) line.Send(new RoomMessage.Say(MultiPlayEventCode.SendInfo, new() { [MultiPlayEventKey.TargetID] = mover }));
        hall.Step();
        Assert.Equal(["3 to 1", "3 to 2"], heard);
    }

    [Fact]
    public void StepIsReachedWhenAllPlayersHaveAnswered()
    {
        var players = Meet(3);
        int reached = 0;
        players[0].SetRequestSync("Bst", () => reached++, Code.Ready);
        players[1].Step();
        players[0].Step();
        Assert.Equal(0, reached);
        hall.Step();
        Assert.Equal(1, reached);
        Assert.All(players, player => Assert.All(player.CurrentRoom.Players.Values, static seen => Assert.Equal(Code.Ready, seen.ActionState)));

        players[1].ExecuteDisconnect(); // this player won't answer
        players[0].SetRequestSync("Ctn", () => reached++, Code.Continue);
        hall.Step(5 * Second);
        Assert.Equal(1, reached);
        hall.Step(2 * Second);
        Assert.Equal((2, Code.Ready), (reached, players[0].LocalPlayer.ActionState));
    }

    [Fact]
    public void HostPlaysForPlayersWhoHaveLeft()
    {
        var players = Meet(3);
        foreach (var player in players) player.SetOrderedIdsList(3);
        Assert.Equal(["1", "2", "3"], players[2].OrderedIds);
        players[1].SetLeaveRoom(LeaveCause.MySelf);
        hall.Step();
        Assert.All((MultiplayClient[])[players[0], players[2]], static player => Assert.Equal(["1", "1", "3"], player.OrderedIds));
        players[0].SetRequestSync("Bst", null, Code.Ready);
        hall.Step(17 * Second);
        Assert.Equal(["1", "1", "3"], players[0].OrderedIds); // the third player is silent, but still there
        Assert.Equal((1, "2", ""), (players[2].leftIdsCount, players[2].PullLeftPlayerId(), players[2].PullLeftPlayerId()));
    }

    [Fact]
    public void RemovedPlayerIsGoneWhateverTheProgramSends()
    {
        var host = Meet(2)[0];
        var stubborn = EnterRoom("3");
        hall.Step();
        Assert.Equal(("3", "player 3"), (host.CurrentRoom.Players[3].UserId, host.CurrentRoom.Players[3].NickName));
        stubborn.Send(new RoomMessage.Say(MultiPlayEventCode.RequestLeave, new() { [MultiPlayEventKey.TargetID] = 2 }, 1)); // only the host can do this
        host.SetRequestKick(3);
        hall.Step();
        stubborn.Send(new RoomMessage.Say(MultiPlayEventCode.SymbolChat, new() { [MultiPlayEventKey.ChatSymbol] = 1 }, 2));
        hall.Step();
        Assert.Equal([1, 2], host.CurrentRoom.Players.Keys);
        Assert.Empty(host.ChatLogs);

        // A player can't be in a room twice: the new entry replaces the old one.
        var again = hall.Add(2);
        again.SetJoinRoom(again.RoomInfoList[NameOf(1)], "");
        hall.Step();
        Assert.Equal([1, 4], host.CurrentRoom.Players.Keys);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PlayersReturnToTheirRoomAfterAConnectionLoss(bool isServiceNew)
    {
        var lines = new BreakingService(hall.service);
        var host = new MultiplayClient(lines, "1", "host") { session = static () => "1", regionCode = "us" };
        host.ExcuteConnect("here", "");
        Step(2);
        host.SetCreateRoom(NameOf(1), 3, "", "");
        Step(2);
        var guest = hall.Add(2);
        guest.SetJoinRoom(guest.RoomInfoList[NameOf(1)], "");
        Step(2);
        if (isServiceNew) hall.service.BeginAnew();
        else lines.Break();
        Step(1);
        Assert.Equal((Code.Disconnect, 2), (host.LocalPlayer.ActionState, host.CurrentRoom.PlayerCount));
        guest.SendChatSymbol(ChatSymbol.Symbol01);
        hall.Step(3 * Second + 10); // the guest comes back first
        Assert.Equal(1, guest.CurrentRoom.master);
        Step(10);
        Assert.Equal((2, 1, Code.Entered), (host.CurrentRoom.PlayerCount, host.CurrentRoom.master, host.LocalPlayer.ActionState));
        Assert.Equal([(2, ChatSymbol.Symbol01)], host.ChatLogs); // no message is lost or received twice

        lines.Break();
        hall.LosePatience();
        Step(1);
        Assert.Equal((1, Code.TempMaster), (guest.CurrentRoom.PlayerCount, guest.LocalPlayer.ActionState));
        Step(3 * Second);
        Assert.Equal((null, LeaveCause.Deleted), (guest.CurrentRoom, guest.LastLeaveCause));

        void Step(int frames)
        {
            for (; frames > 0; frames--)
            {
                hall.Step(1);
                host.Step();
            }
        }
    }

    [Fact]
    public void SlowServiceHasTimeToAnswer()
    {
        var lines = new BreakingService(hall.service) { delay = 4000 }; // longer than the time between two attempts
        var player = hall.Add(1, way: lines);
        hall.Step(5 * Second);
        player.SetCreateRoom(NameOf(1), 3, "", "");
        hall.Step(5 * Second);
        Assert.True(player.isInRoom);
        lines.Break();
        hall.Step(12 * Second);
        Assert.Equal((true, 1), (player.isInRoom, player.CurrentRoom?.PlayerCount));
    }

    [Fact]
    public void HostWhoMissedTheAnswerCanOpenTheRoomAgain()
    {
        var lines = new BreakingService(hall.service);
        var host = hall.Add(1, way: lines);
        host.SetCreateRoom(NameOf(1), 3, "", "");
        lines.Break();
        hall.Step(4 * Second);
        Assert.True(host.isInLobby);
        host.SetCreateRoom(NameOf(1), 3, "", "");
        hall.Step();
        Assert.True(host.isInRoom);
        lines.Break();
        hall.LosePatience();
        hall.Step(4 * Second);
        Assert.True(host.isInRoom); // there was no other player who could have gone on
    }

    /// <summary>The others already see the guest in the room, and may have started the battle.</summary>
    [Fact]
    public void GuestWhoMissedTheAnswerStillGetsIn()
    {
        var lines = new BreakingService(hall.service);
        var (host, guest) = (hall.Add(1), hall.Add(2, way: lines));
        host.SetCreateRoom(NameOf(1), 3, "", "");
        hall.Step();
        guest.SetJoinRoom(guest.RoomInfoList[NameOf(1)], "");
        lines.Break();
        hall.Step();
        host.SetVisible(false);
        host.SendPlayerParameters(host.LocalPlayer, new() { [MultiPlayEventKey.DataJson] = "they set out" });
        hall.Step(4 * Second);
        Assert.Equal((true, 2, "they set out"), (guest.isInRoom, guest.LocalPlayer.number, guest.CurrentRoom?.MasterPlayer.DataJson));
        guest.SendChatSymbol(ChatSymbol.Symbol02);
        hall.Step();
        Assert.Equal(ChatSymbol.Symbol02, host.CurrentRoom.Players[2].LastSymbol);
    }

    /// <summary>The room that the player enters isn't in the list any more when its host has hidden it.</summary>
    [Fact]
    public void MissingRoomsAreNotReportedWhileOneIsEntered()
    {
        var (host, lines, rooms) = (hall.Add(1), new BreakingService(hall.service), MultiplayManager.instance);
        host.SetCreateRoom(NameOf(1), 3, "", "");
        rooms.CreateClient(lines, "2", "Aki", static () => "2").regionCode = "us";
        rooms.ConnectStart("here", "");
        hall.Step();
        lines.losesAll = true;
        Assert.True(rooms.JoinRoom(rooms.RoomInfoList.Values.Single(), ""));
        host.SetVisible(false);
        for (int frame = 0; frame < 5 * Second; frame++)
        {
            hall.Step(1);
            Assert.False(UIManager.instance.CheckRoomList(null));
        }
        Assert.Equal((0, false), (rooms.RoomCount, rooms.isFailed));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)] // the guest would wait there for a player who has won, and win too
    [InlineData(true, true)] // as if for another battle
    [InlineData(true, false, true)]
    [InlineData(true, true, true)]
    public void GuestCannotReturnAfterThePlaceWasGivenUp(bool isRoomClosed, bool isOpenedAgain, bool isServiceNew = false)
    {
        var (host, guest, lines) = MeetOverABadLine();
        Assert.True(guest.isInRoom);
        lines.Break();
        if (isServiceNew)
        {
            hall.service.BeginAnew();
            lines.losesAll = true;
            hall.Step(4 * Second); // only the host comes back
            Assert.True(host.isInRoom);
        }
        hall.LosePatience();
        lines.losesAll = false;
        if (isRoomClosed) host.SetLeaveRoom(LeaveCause.MySelf);
        if (isOpenedAgain) host.SetCreateRoom(NameOf(1), 3, "", "");
        hall.Step((isServiceNew ? 12 : 4) * Second);
        Assert.Equal((null, LeaveCause.NotExist), (guest.CurrentRoom, guest.LastLeaveCause));
        Assert.Equal(isRoomClosed && !isOpenedAgain ? null : 1, host.CurrentRoom?.PlayerCount);
    }

    /// <summary>The room of a friend battle has the same name each time, and its places have the same numbers.</summary>
    [Fact]
    public void GuestCannotReturnIntoThePlaceOfAnotherPlayer()
    {
        var lines = new BreakingService(hall.service);
        var (host, guest, next) = (hall.Add(1), hall.Add(2, way: lines), hall.Add(3));
        Meet(host, guest);
        lines.Break();
        host.SetLeaveRoom(LeaveCause.MySelf);
        hall.Step();
        Meet(host, next); // though the old room still waits for the guest
        hall.Step(4 * Second);
        Assert.False(guest.isInRoom);
        Assert.Equal(["1", "3"], host.CurrentRoom.Players.Values.Select(static player => player.UserId));
    }

    /// <summary>After a restart, the first player who returns tells the service who was in the room. A guest could win a match with a false list.</summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "3")]
    [InlineData(5, "1")]
    public void GuestCannotRestoreARoomWithoutItsHost(int number, string player)
    {
        var host = Meet(1)[0];
        var line = Enter();
        line.Send(new RoomMessage.Enter(NameOf(1), ""));
        RoomMessage.Entered entered = null;
        while (line.Receive() is { } news) entered = news as RoomMessage.Entered ?? entered;
        hall.service.BeginAnew();
        Enter().Send(new RoomMessage.Return(entered.room, entered.number, entered.ticket, [new(number, player, "", "")]));
        hall.Step(4 * Second);
        Assert.True(host.isInRoom);

        IRoomLine Enter()
        {
            var opened = hall.service.Open(null);
            opened.Send(new RoomMessage.Hello("2", "", "us", "here"));
            return opened;
        }
    }

    /// <summary>The others have continued without this player, even if the service still keeps the place.</summary>
    [Fact]
    public void DeviceThatSleepsWhileReconnectingIsTooLate()
    {
        var (host, guest, lines) = MeetOverABadLine();
        lines.Break();
        hall.Step();
        Time.Sleep(MultiplayClient.MISSING_INTERVAL / 1000 + 1);
        hall.Step();
        Assert.Equal((null, MultiplayClient.DisconnectCause.StoodStill), (guest.CurrentRoom, MultiplayClient.LastDisconnectedCause));
    }

    /// <summary>Otherwise the player would wait for the others forever.</summary>
    [Fact]
    public void PlayerWhoseConnectionStaysAwayGivesUpTheRoom()
    {
        var (_, guest, lines) = MeetOverABadLine();
        lines.Break();
        lines.losesAll = true;
        hall.Step(10 * Second);
        Assert.NotNull(guest.CurrentRoom);
        hall.Step(20 * Second);
        Assert.Null(guest.CurrentRoom);
    }

    [Fact]
    public void PlayerWhoStoppedReconnectingIsNotInTheRoom()
    {
        var (host, guest, lines) = MeetOverABadLine();
        lines.Break();
        lines.losesAll = true;
        hall.Step(16 * Second);
        (lines.losesAll, lines.delay) = (false, 3000);
        hall.Step(14 * Second);
        Assert.Equal((true, 1), (guest.isInLobby, host.CurrentRoom.PlayerCount));
        guest.SetCreateRoom(NameOf(2), 3, "", "");
        hall.Step(4 * Second);
        Assert.True(guest.isInRoom);
    }

    /// <summary>The guest only replaces the host, who has hidden the room and left.</summary>
    [Fact]
    public void ReturningGuestDoesNotShowAHiddenRoom()
    {
        var lines = new BreakingService(hall.service);
        var (host, guest, third, late) = (hall.Add(1), hall.Add(2, way: lines), hall.Add(3), hall.Add(4));
        host.SetCreateRoom(NameOf(1), 4, "", "");
        hall.Step();
        foreach (var player in (MultiplayClient[])[guest, third])
        {
            player.SetJoinRoom(player.RoomInfoList[NameOf(1)], "");
            hall.Step();
        }
        lines.Break();
        host.SetVisible(false);
        host.SetLeaveRoom(LeaveCause.MySelf);
        for (int frame = 0; frame < 4 * Second; frame++)
        {
            hall.Step(1);
            Assert.Empty(late.RoomInfoList);
        }
    }

    /// <summary>The connection is back, but the answer that leads back into the room hasn't arrived yet.</summary>
    [Fact]
    public void DecisionsMadeWhileReconnectingAreKept()
    {
        var (hostsWay, guestsWay) = (new BreakingService(hall.service), new BreakingService(hall.service));
        var (host, guest, late) = (hall.Add(1, way: hostsWay), hall.Add(2, way: guestsWay), hall.Add(3));
        Meet(host, guest);
        foreach (var way in (BreakingService[])[hostsWay, guestsWay])
        {
            way.Break();
            way.delay = 1000;
        }
        hall.Step(3 * Second + 10);
        Assert.Equal((Code.Connecting, Code.Connecting), (host.LocalPlayer.ActionState, guest.LocalPlayer.ActionState));
        host.SetVisible(false);
        guest.SetLeaveRoom(LeaveCause.MySelf);
        hall.Step(3 * Second);
        Assert.Equal((null, true, 1), (guest.CurrentRoom, guest.isInLobby, host.CurrentRoom.PlayerCount));
        Assert.Empty(late.RoomInfoList);

        host.SetVisible(true);
        hall.service.BeginAnew();
        hall.Step(6 * Second);
        Assert.True(host.CurrentRoom.IsVisible); // as the other players see it
        Assert.Single(guest.RoomInfoList);
    }

    [Fact]
    public void NewPlayerWithAReusedNumberIsHeard()
    {
        var host = hall.Add(1);
        host.SetCreateRoom(NameOf(1), 3, "", "");
        hall.Step();
        var guest = Join(2);
        for (int i = 0; i < 5; i++) guest.SendChatSymbol(ChatSymbol.Symbol01);
        guest.SetLeaveRoom(LeaveCause.MySelf);
        hall.Step();
        hall.service.BeginAnew(); // the service now knows only those who are still there
        hall.Step(4 * Second);
        guest = Join(3);
        guest.SendChatSymbol(ChatSymbol.Symbol02);
        hall.Step();
        Assert.Equal((2, ChatSymbol.Symbol02), host.ChatLogs.Last());

        MultiplayClient Join(int id)
        {
            var player = hall.Add(id);
            player.SetJoinRoom(player.RoomInfoList[NameOf(1)], "");
            hall.Step();
            return player;
        }
    }

    /// <summary>The service learns from the host that the guest was there, and keeps the place.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void GuestWhoLeftDuringARestartCanEnterAgain(bool closesGame)
    {
        var players = Meet(2);
        var (host, guest) = (players[0], players[1]);
        host.LocalPlayer.DataJson = "GuestInfoList{}";
        host.SendPlayerParameters(host.LocalPlayer, host.LocalPlayer.GetPlayerInfo());
        for (int i = 0; i < 5; i++) guest.SendChatSymbol(ChatSymbol.Symbol01);
        hall.Step(2 * Second);
        hall.service.BeginAnew();
        hall.Step();
        guest.SetLeaveRoom(LeaveCause.MySelf);
        if (closesGame) guest.ExecuteDisconnect();
        hall.Step(4 * Second);
        if (closesGame) guest = hall.Add(2);
        Assert.True(host.isInRoom && guest.isInLobby);
        guest.SetJoinRoom(guest.RoomInfoList[NameOf(1)], "");
        hall.Step();
        guest.SendChatSymbol(ChatSymbol.Symbol02);
        hall.Step(2 * Second);
        Assert.Equal((ChatSymbol.Symbol02, "GuestInfoList{}"), (host.ChatLogs.Last().symbol, guest.CurrentRoom.Players[1].DataJson));
    }

    /// <summary>Each message claims to follow one that was lost. With the next message, that one isn't needed any more.</summary>
    [Fact]
    public void EarlyMessagesOfAFaultyPlayerDoNotPileUp()
    {
        var host = Meet(1)[0];
        var line = EnterRoom("2");
        for (int lost = 0; lost < 50; lost += 10)
        {
            line.Send(new RoomMessage.Say(MultiPlayEventCode.SymbolChat, [], lost + 5, new() { [1] = new(0, lost) }));
            hall.Step();
        }
        Assert.Single(host.CurrentRoom.Players[2].early);
    }

    /// <summary>The player is connected but never confirms any message, so the others would repeat more and more of them.</summary>
    [Fact]
    public void RepeatedMessagesToAnUnresponsivePlayerAreLimited()
    {
        var host = Meet(1)[0];
        var line = EnterRoom("2");
        hall.Step();
        for (int i = 0; i < 5000; i++) host.SendChatSymbol(ChatSymbol.Symbol01);
        while (line.Receive() != null) { }
        int heard = 0;
        for (int second = 0; second < 9; second++)
        {
            line.Send(new RoomMessage.Say(MultiPlayEventCode.RequestSync, new() { [MultiPlayEventKey.SyncKey] = "" }));
            hall.Step(Second);
            while (line.Receive() != null) heard++;
        }
        Assert.InRange(heard, 1000, 1100);
    }

    /// <summary>A player who returns has something new to send at once.</summary>
    [Fact]
    public void LostMessagesArriveBeforeLaterOnes()
    {
        var lines = new BreakingService(hall.service);
        var host = hall.Add(1, way: lines);
        host.SetCreateRoom(NameOf(1), 3, "", "");
        hall.Step(2);
        var guest = hall.Add(2);
        guest.SetJoinRoom(guest.RoomInfoList[NameOf(1)], "");
        hall.Step(2);
        foreach (var player in (MultiplayClient[])[host, guest]) player.SetOrderedIdsList(3);
        host.SendChatSymbol(ChatSymbol.Symbol01);
        lines.losesAll = true;
        host.SendChatSymbol(ChatSymbol.Symbol02);
        host.SendChatSymbol(ChatSymbol.Symbol03);
        lines.Break();
        lines.losesAll = false;
        hall.Step(4 * Second);
        Assert.Equal([(1, ChatSymbol.Symbol01), (1, ChatSymbol.Symbol02), (1, ChatSymbol.Symbol03)], guest.ChatLogs);
    }
}
