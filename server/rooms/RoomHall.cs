using static RoomMessage;

namespace Server;

/// <summary>
/// Where players meet: lobbies with their rooms. It carries what they say to each other and knows who is there, but nothing of what they play.
/// </summary>
/// <param name="playerOf">Who has signed in with a session; null for a stranger.</param>
/// <param name="patience">How long a place is kept for somebody whose connection broke.</param>
public sealed partial class RoomHall(Func<string, string> playerOf, TimeSpan patience)
{
    private const int LongestName = 400, MostPlayers = 8;

    /// <summary>All regions are this machine's. It has some so that players can choose.</summary>
    private static readonly string[] RegionCodes = ["us", "eu", "asia"];

    private readonly Func<string, string> playerOf = playerOf;
    private readonly Lock gate = new();
    private readonly Dictionary<(string region, string name), Lobby> lobbies = [];

    internal sealed class Lobby
    {
        public readonly List<Visitor> visitors = [];
        public readonly Dictionary<string, Room> rooms = [];

        public void Tell(Rooms news) => visitors.ForEach(visitor => visitor.tell(news));

        public void TellAll(Visitor visitor) => visitor.tell(new Rooms([.. rooms.Values.Where(static room => room.listing.isVisible).Select(static room => room.listing)], [], true));
    }

    private void SweepLobbies()
    {
        foreach (var (place, lobby) in lobbies)
        {
            if (lobby.visitors.Count + lobby.rooms.Count == 0) lobbies.Remove(place);
        }
    }

    /// <summary>Who is in a room with a player.</summary>
    public ICollection<ulong> CompanionsOf(ulong player)
    {
        string id = $"{player}";
        lock (gate)
        {
            var room = lobbies.Values.SelectMany(static lobby => lobby.rooms.Values).FirstOrDefault(room => room.members.Values.Any(member => member.player == id));
            return [.. room?.members.Values.Where(member => member.player != id).Select(static member => ulong.Parse(member.player)) ?? []];
        }
    }

    /// <summary>A connection, and how far it has come.</summary>
    public sealed class Visitor(RoomHall hall, Action<RoomMessage> tell)
    {
        internal readonly Action<RoomMessage> tell = tell;
        internal string player, name, paramsJson;
        internal Room room;
        internal int number;
        private Lobby lobby;

        public void Hear(RoomMessage message)
        {
            // Whoever knows sessions has a lock of his own, and may be asking the hall just now.
            if (message is Hello { session: { } session } && player == null) player = hall.playerOf(session);
            lock (hall.gate) Answer(message);
        }

        /// <summary>The connection is over. Who didn't leave his room before may come back to it.</summary>
        public void Leave()
        {
            lock (hall.gate)
            {
                lobby?.visitors.Remove(this);
                if (room != null) hall.WaitFor(room, number, this);
                (lobby, room) = (null, null);
                hall.SweepLobbies();
            }
        }

        private void Answer(RoomMessage message)
        {
            switch (message)
            {
                case AskRegions: tell(new Regions(new(RegionCodes.Select(static code => KeyValuePair.Create(code, ""))))); break;
                case Hello hello when lobby == null && room == null: Welcome(hello); break;
                case Open { room: { } listing } when room == null && lobby != null: OpenRoom(listing); break;
                case Enter enter when room == null && lobby != null: EnterRoom(enter); break;
                case RoomMessage.Leave when room != null:
                    room.Remove(number);
                    room = null;
                    lobby.visitors.Add(this);
                    lobby.TellAll(this);
                    break;
                case Show show when room?.master == number: room.Show(show.isVisible, number); break;
                case Say { table: not null } say when room != null: room.Tell(new Heard(number, say.code, say.table), number); break;
            }
        }

        private void Welcome(Hello hello)
        {
            if (player == null)
            {
                tell(new Refused(Refusal.Stranger));
                return;
            }
            (name, paramsJson) = (hello.name, hello.paramsJson);
            var place = (hello.region ?? "", hello.lobby ?? "");
            if (!hall.lobbies.TryGetValue(place, out lobby)) hall.lobbies[place] = lobby = new();
            lobby.visitors.Add(this);
            lobby.TellAll(this);
        }

        private void OpenRoom(RoomListing listing)
        {
            bool isFree = listing is { name.Length: > 0 and <= LongestName, maxPlayers: > 0 and <= MostPlayers, properties: not null } && !lobby.rooms.ContainsKey(listing.name);
            if (!isFree)
            {
                tell(new Refused(Refusal.Taken));
                return;
            }
            lobby.rooms[listing.name] = new Room(lobby, listing);
            Sit(lobby.rooms[listing.name], 1);
        }

        private void EnterRoom(Enter enter)
        {
            var target = lobby.rooms.GetValueOrDefault(enter.room ?? "");
            bool isReturning = enter.number != 0;
            if (target == null || (isReturning ? target.players.GetValueOrDefault(enter.number) != player : !target.listing.isVisible)) tell(new Refused(Refusal.NotExist));
            else if (!target.members.ContainsKey(enter.number) && target.listing.isFull) tell(new Refused(Refusal.Full));
            else Sit(target, isReturning ? enter.number : target.players.Count + 1);
        }

        private void Sit(Room target, int place)
        {
            lobby.visitors.Remove(this);
            (room, number) = (target, place);
            target.Add(this);
        }
    }
}
