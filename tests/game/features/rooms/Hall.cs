using Server;

namespace Tests.Features;

/// <summary>Other players who can meet in rooms, without a server. Each signs in with an id.</summary>
internal sealed class Hall
{
    private readonly List<MultiplayClient> players = [];

    /// <summary>The service where the game's own player can join them: <c>MultiplayManager.instance.CreateClient(hall.service, …)</c>.</summary>
    public readonly RestartableService service = new();

    /// <summary>A service that can restart, which closes all connections and deletes all rooms. It uses the game's time.</summary>
    internal sealed class RestartableService : IRoomService
    {
        private readonly List<IRoomLine> lines = [];
        private readonly Queue<(int due, Action leave)> kept = [];
        private NearRoomService living;

        public RestartableService() => Begin();

        private void Begin() =>
            living = new(new RoomHall(static session => new(session, $"player {session}"), leave => kept.Enqueue((MultiplayClient.now + RoomHall.Patience, leave)),
                static () => [1]));

        public IRoomLine Open(string address)
        {
            lines.Add(living.Open(address));
            return lines[^1];
        }

        public void BeginAnew()
        {
            lines.ForEach(static line => line.Close());
            Begin();
        }

        public void Step()
        {
            while (kept.TryPeek(out var next) && next.due <= MultiplayClient.now) kept.Dequeue().leave();
        }

        /// <summary>Returns an action that gives up the places of all players who stay silent from now on.</summary>
        public Action Watch()
        {
            var leaves = kept.Select(static place => place.leave).ToArray();
            return () => Array.ForEach(leaves, static leave => leave());
        }
    }

    /// <summary>Adds a player in a lobby, whose messages come from the test.</summary>
    /// <param name="way">The connection to the service, if it isn't the direct one.</param>
    public MultiplayClient Add(int id, string lobby = "here", string paramsJson = "", IRoomService way = null)
    {
        var player = new MultiplayClient(way ?? service, $"{id}", $"player {id}") { session = () => $"{id}", regionCode = "us", OnReceiveInfo = static (_, _) => { } };
        players.Add(player);
        player.ExcuteConnect(lobby, paramsJson);
        Step();
        return player;
    }

    /// <summary>Runs the game and all players for some frames.</summary>
    public void Step(int frames = 2)
    {
        for (; frames > 0; frames--)
        {
            World.Step();
            StepOthers();
        }
    }

    /// <summary>Gives up the places of players without a connection. All others send a message in the meantime, and stay.</summary>
    public void LosePatience()
    {
        var losePatience = service.Watch();
        Step(Time.FramesPerSecond * 5 / 4);
        losePatience();
        Step();
    }

    /// <summary>Runs only the other players, for tests that run the game's frames themselves.</summary>
    public void StepOthers()
    {
        service.Step();
        players.ForEach(static player => player.Step());
    }
}
