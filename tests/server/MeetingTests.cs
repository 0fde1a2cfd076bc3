using static MultiplayPlayer.ActionStateCode;

namespace Tests.Servers;

/// <summary>Players meet over the server's own lines.</summary>
public sealed class MeetingTests : ServedTest
{
    private readonly List<MultiplayClient> players = [];

    private MultiplayClient Connect(string name, string session)
    {
        var player = new MultiplayClient(new SocketRoomService(() => server.address), name, name) { session = () => session, regionCode = "us" };
        players.Add(player);
        player.Connect("here", "");
        return player;
    }

    private void Until(Func<bool> isDone) => AnsweringServer.StepUntil(() =>
    {
        players.ForEach(static player => player.Step());
        return isDone();
    });

    [Fact]
    public void TwoMeetAndAStrangerDoesnt()
    {
        SignUp("Aki");
        Send(new NetworkManager.RegistRequestBodyData { player_name = "Taro" }, "another device");
        var taro = Send(new NetworkManager.AuthRequestBodyData(), "another device");
        var (host, guest, stranger) = (Connect("Aki", ed.getSSId), Connect("Taro", taro.ssid), Connect("Taro", "guessed"));
        Until(() => host.isInLobby && guest.isInLobby && !stranger.isRunning);
        host.SetCreateRoom("Rm_u1_r1_", 3, "", "多謝");
        Until(() => guest.RoomInfoList.Count == 1);
        guest.SetJoinRoom(guest.RoomInfoList["Rm_u1_r1_"], "");
        Until(() => host.CurrentRoom?.PlayerCount == 2 && guest.isInRoom);
        // The server tells who somebody is, whatever he says.
        Assert.Equal(($"{ed.getPlayerId}", $"{taro.player_id}", "多謝"),
            (guest.CurrentRoom.MasterPlayer.UserId, host.CurrentRoom.Players[2].UserId, guest.CurrentRoom.properties[RoomListing.Comment]));

        MultiplayPlayer moved = null;
        guest.OnReceiveInfo = (sender, _) => moved = sender;
        host.SetInfoData(new() { [RoomKey.PosX] = 0.1f, [RoomKey.turn] = 3 }, EndAction, Playing);
        Until(() => moved != null);
        Assert.Equal((0.1f, 3, EndAction, Playing), (moved.posX, moved.turn, moved.ActionState, guest.LocalPlayer.ActionState));
        host.SetDeleteRoom();
        host.Disconnect(); // what was said before still arrives
        Until(() => guest.CurrentRoom == null);
        Assert.Equal(LeaveCause.Deleted, guest.LastLeaveCause);
    }

    [Fact]
    public void WithoutAServerItIsTriedAgain()
    {
        SignUp("Aki");
        var player = Connect("Aki", ed.getSSId);
        Until(() => player.isInLobby);
        server.Dispose();
        Until(() => player.RetryCount > 1);
        Assert.NotEqual(InLobby, player.LocalPlayer.ActionState);
        Start();
        Until(() => !player.isRunning); // it doesn't know the old session any more
    }
}
