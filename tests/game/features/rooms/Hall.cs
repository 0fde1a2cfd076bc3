using Server;

namespace Tests.Features;

/// <summary>Some players who can meet, without a server. Each signs in with his id.</summary>
internal sealed class Hall
{
    private readonly List<MultiplayClient> players = [];

    /// <summary>Where the game's own player can join them: <c>MultiplayManager.instance.CreateClient(hall.service, …)</c>.</summary>
    public readonly MortalService service = new();

    /// <summary>The service can end, with all lines, and begin anew: it knows nobody then. Its time is that of the game.</summary>
    internal sealed class MortalService : IRoomService
    {
        private readonly List<IRoomLine> lines = [];
        private readonly Queue<(int due, Action leave)> kept = [];
        private NearRoomService living;

        public MortalService() => Begin();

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

        /// <summary>The patience with whoever says nothing from now on can be ended at any time.</summary>
        public Action Watch()
        {
            var leaves = kept.Select(static place => place.leave).ToArray();
            return () => Array.ForEach(leaves, static leave => leave());
        }
    }

    /// <summary>Somebody who is in a lobby, and says nothing by himself.</summary>
    /// <param name="way">To the service, if it isn't a straight one.</param>
    public MultiplayClient Add(int id, string lobby = "here", string paramsJson = "", IRoomService way = null)
    {
        var player = new MultiplayClient(way ?? service, $"{id}", $"player {id}") { session = () => $"{id}", regionCode = "us", OnReceiveInfo = static (_, _) => { } };
        players.Add(player);
        player.Connect(lobby, paramsJson);
        Step();
        return player;
    }

    /// <summary>All players live on for some frames, and the game with them.</summary>
    public void Step(int frames = 2)
    {
        for (; frames > 0; frames--)
        {
            World.Step();
            StepOthers();
        }
    }

    /// <summary>Whoever has lost his line has no place any more. All others have said meanwhile that they are there.</summary>
    public void LosePatience()
    {
        var losePatience = service.Watch();
        Step(Time.FramesPerSecond * 5 / 4);
        losePatience();
        Step();
    }

    /// <summary>For who lets the game move on himself.</summary>
    public void StepOthers()
    {
        service.Step();
        players.ForEach(static player => player.Step());
    }
}
