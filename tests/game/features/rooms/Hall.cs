using Server;

namespace Tests.Features;

/// <summary>Some players who can meet, without a server. Each signs in with his id.</summary>
internal sealed class Hall
{
    private readonly List<MultiplayClient> players = [];

    /// <summary>Where the game's own player can join them: <c>MultiplayManager.instance.CreateClient(hall.service, …)</c>.</summary>
    public readonly MortalService service = new();

    /// <summary>The service can end, with all lines, and begin anew: it knows nobody then.</summary>
    internal sealed class MortalService : IRoomService
    {
        private readonly List<IRoomLine> lines = [];
        private readonly List<Action> kept = [];
        private NearRoomService living;

        public MortalService() => Begin();

        private void Begin() => living = new(new RoomHall(static session => new(session, $"player {session}"), kept.Add, static () => [1]));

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

        /// <summary>Whoever has lost his connection until now has no place any more.</summary>
        public void LosePatience()
        {
            kept.ForEach(static leave => leave());
            kept.Clear();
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

    /// <summary>For who lets the game move on himself.</summary>
    public void StepOthers() => players.ForEach(static player => player.Step());
}
