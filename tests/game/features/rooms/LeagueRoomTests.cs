using Net;

namespace Tests.Features;

/// <summary>Rooms of the league: the data in their names, the search for them, and the codes of friends' rooms.</summary>
public sealed class LeagueRoomTests : WorldTest
{
    private static MultiplayManager mine => MultiplayManager.instance;

    private readonly Hall hall = new();

    private void Enter(string lobby)
    {
        mine.CreateClient(hall.service, "77", "Aki", static () => "77").regionCode = "us";
        Assert.True(mine.ConnectStart(lobby, ""));
        hall.Step();
    }

    [Fact]
    public void ConnectionWorksOnceTheServiceIsAvailable()
    {
        var closed = hall.service.Open(null);
        closed.Close();
        var service = new LateService(hall.service, closed);
        mine.CreateClient(service, "77", "Aki", static () => "77");
        hall.Step();
        service.isOpen = true;
        Assert.False(mine.ConnectStart("", ""));
        mine.ConnectStop(); // a notice says that it didn't work
        hall.Step();
        Assert.True(mine.ConnectStart("", ""));
    }

    private sealed class LateService(IRoomService whole, IRoomLine closed) : IRoomService
    {
        public bool isOpen;

        public IRoomLine Open(string address) => isOpen ? whole.Open(address) : closed;
    }

    [Fact]
    public void RoomNameContainsWhatOthersSearchFor()
    {
        Enter("");
        Assert.True(mine.CreateRoom(56, new CharaData(7) { chara_level = 60, skill_level = 4, plus_sp = 9 }, 3, "kite5", "多謝", 12, 1, 3, 2, -5, 6));
        hall.Step();
        var room = MultiplayManager.GetRoomInfoData(hall.Add(2, mine.LobbyId).RoomInfoList.Values.Single());
        Assert.Equal((77ul, 56u, 7u, 60u, 4u, 9u, 12, 1, 3u, -5), (room.player_id, room.player_rank, room.chara_id, room.chara_level,
            room.skill_level, room.plus_sp, room.stageId, room.stageType, room.missionId, room.trendPoint));
        Assert.Equal((RoomListing.Secret, "多謝", 1, 3, (ushort)6), (room.password, room.comment, room.playerCount, room.maxPlayers, room.grade));

        var unknown = new RoomInfoData();
        foreach (string name in (string[])["Rm_", "_u", ""]) MultiplayManager.GetRoomInfoDataFromName(name, unknown); // names from another program
        Assert.Equal((0ul, 1u, false), (unknown.player_id, unknown.chara_id, unknown.isRoomData));
    }

    /// <summary>Otherwise a player could pose as a friend, or meet the same opponent in the league again and again.</summary>
    [Fact]
    public void RoomNameCannotClaimAnotherHost()
    {
        hall.Add(1).SetCreateRoom("Rm_u2_r1_", 2, "", "");
        var room = hall.Add(3).RoomInfoList.Values.Single();
        Assert.Equal((1ul, 1ul), (MultiplayManager.GetRoomInfoData(room).player_id, MultiplayManager.GetRoomInfoDataLeague(room).player_id));
    }

    [Fact]
    public void RoomCollectorSearchesEveryLobby()
    {
        foreach (int id in (int[])[1, 2]) hall.Add(id, RoomCollector.GetLobbyId((uint)id)).SetCreateRoom($"Rm_ss3_u{id}_r1_pl1_pt4_", 2, "", "");
        var collector = new RoomCollector(() => new(hall.service, "9", "") { session = static () => "9", regionCode = "us" });
        collector.StartGetRoomList(RoomCollector.MatchingId.KVQ, 4, 100);
        for (int frame = 0; frame < 600 && !collector.isDone; frame++)
        {
            hall.Step(1);
            collector.UpdateConnection();
        }
        Assert.True(collector.isDone);
        Assert.Equal((2, 4u), (collector.roomParams.Count, collector.roomParams.Last().room.titleId));
    }

    [Fact]
    public void RoomIdCanBeRestoredFromTheFriendsCode()
    {
        var hub = UIManager.instance;
        foreach (string id in (string[])["0100071", "1299999", "0000000"])
        {
            ExternalData.instance.userInfo.friendBattleRoomId = id;
            string code = hub.GetDisplayPW();
            Assert.Equal((7, id), (code.Length, hub.GetOriginalPW(code)));
        }
        Assert.Equal(("", "0000000", "0000000"), (hub.GetOriginalPW(""), hub.GetOriginalPW("12"), hub.GetOriginalPW("0000000")));
    }

    [Fact]
    public void PingIsTheAverageOfItsAttempts()
    {
        var ping = new MultiPing();
        Assert.False(ping.SendStart([], 3, 100));
        Assert.False(ping.SendStart(["localhost"], 0, 100));
        Assert.True(ping.SendStart(["no address", "127.0.0.1:80"], 2, 200));
        Assert.False(ping.isDoneAll);
        for (int frame = 0; frame < 120 && !ping.isDoneAll; frame++)
        {
            World.Step();
            ping.Step();
        }
        Assert.Equal((true, 200), (ping.isDoneAll, ping.pingResult[0])); // both were lost
    }
}
