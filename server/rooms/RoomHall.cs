using System.Security.Cryptography;
using System.Text;
using static RoomMessage;

namespace Server;

/// <summary>
/// Where players meet: lobbies with their rooms. It carries what they say to each other and knows who is there, but of what they play only whether
/// it is for points.
/// It believes nobody: names and numbers come from whoever knows sessions, and the way back into a room needs the ticket that was given there.
/// </summary>
/// <param name="guestOf">Who has signed in with a session, if it isn't a stranger.</param>
/// <param name="later">Calls back when a place has been kept long enough (<see cref="Patience"/>) for somebody who says nothing any more.</param>
/// <param name="key">Seals tickets; with the same one, those of an earlier run are good.</param>
public sealed partial class RoomHall(Func<string, RoomHall.Guest?> guestOf, Action<Action> later, Func<byte[]> key)
{
    public sealed record Guest(string id, string name);

    public const int LongestName = 400;

    /// <summary>Milliseconds for which a place is kept. A line can be silent for ten seconds before its player notices, and a far one takes long to come back.</summary>
    public const int Patience = 20000;

    private const int MostPlayers = 8, MostRooms = 500, MostProperties = 10, LongestProperty = 200, MostNumbers = 1000;

    /// <summary>Bytes that somebody may say of himself. Whoever comes back repeats them, for each of the others, in one message.</summary>
    private const int LongestParams = 1 << 13;

    /// <summary>All regions are this machine's. It has some so that players can choose.</summary>
    private static readonly string[] RegionCodes = ["us", "eu", "asia"];

    private readonly Func<string, Guest?> guestOf = guestOf;
    private readonly Lock gate = new();
    private readonly Dictionary<(string region, string name), Lobby> lobbies = [];

    /// <param name="isRanked">Two who meet here fight for points.</param>
    internal sealed class Lobby(bool isRanked)
    {
        public readonly bool isRanked = isRanked;
        public readonly List<Visitor> visitors = [];
        public readonly Dictionary<string, Room> rooms = [];

        public void Tell(Rooms news) => visitors.ForEach(visitor => visitor.tell(news));

        public void TellAll(Visitor visitor) =>
            visitor.tell(new Rooms([.. rooms.Values.Where(static room => room.listing.isVisible).Select(static room => room.listing)], [], true));
    }

    private IEnumerable<Room> rooms => lobbies.Values.SelectMany(static lobby => lobby.rooms.Values);

    private void SweepLobbies()
    {
        foreach (var (place, lobby) in lobbies)
        {
            if (lobby.visitors.Count + lobby.rooms.Count == 0) lobbies.Remove(place);
        }
    }

    /// <summary>Who is in the room that a player leads; nobody when he leads none, or while somebody may be on his way back into it.</summary>
    public ICollection<ulong> CompanionsOf(ulong player)
    {
        lock (gate)
        {
            var own = rooms.FirstOrDefault(room => room.members.Values[0].player == $"{player}" && room.members.Values.All(static member => !member.isAwaited));
            return [.. own?.members.Values.Skip(1).Select(static member => ulong.Parse(member.player)) ?? []];
        }
    }

    public bool HasInRoom(ulong player)
    {
        lock (gate) return rooms.Any(room => room.members.Values.Any(member => !member.isAwaited && member.player == $"{player}"));
    }

    public ICollection<RoomListing> RoomsIn(string region, string lobby)
    {
        lock (gate) return [.. lobbies.GetValueOrDefault((region, lobby))?.rooms.Values.Select(static room => room.listing).Where(static room => room.isVisible) ?? []];
    }

    /// <summary>Begins each ticket of this hall. One of an earlier run leads into a room that has to be built again.</summary>
    private readonly string run = $"{Guid.NewGuid():N}/";

    /// <summary>Rooms of earlier runs that were built again here. When one of them ends, those who stayed have gone on.</summary>
    private readonly HashSet<string> builtAgain = [];

    private string TicketOf(RoomListing room, int number, string player, string run) =>
        run + Convert.ToHexString(HMACSHA256.HashData(key(), Encoding.UTF8.GetBytes($"{run}{room.name}/{room.opener}/{number}/{player}")));

    /// <summary>A connection, and how far it has come.</summary>
    public sealed class Visitor(RoomHall hall, Action<RoomMessage> tell)
    {
        internal readonly Action<RoomMessage> tell = tell;
        /// <summary>Empty before he has signed in.</summary>
        internal string player = "";
        internal string name = "", paramsJson = "";
        internal Room? room;
        internal int number;
        /// <summary>Others have told of him after the service had begun anew: he may be on his way back.</summary>
        internal bool isAwaited;
        /// <summary>He hasn't said anything in his room: perhaps he doesn't know that he is there.</summary>
        internal bool hasJustEntered;
        /// <summary>Counts what he has said in his room.</summary>
        internal int words;
        private Lobby? lobby;

        public void Hear(RoomMessage message)
        {
            // Whoever knows sessions has a lock of his own, and may be asking the hall just now.
            if (message is Hello { session: { } session } && player == "" && hall.guestOf(session) is { } guest) (player, name) = (guest.id, guest.name);
            lock (hall.gate)
            {
                Answer(message);
                hasJustEntered = message is Enter;
                if (room != null) hall.WaitFor(room, number, this);
            }
        }

        /// <summary>The connection is over. Who didn't leave his room before may come back to it.</summary>
        public void Leave()
        {
            lock (hall.gate)
            {
                lobby?.visitors.Remove(this);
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
                case Open { room: { } listing } when room == null && lobby != null: OpenRoom(listing, lobby); break;
                case Enter enter when room == null && lobby != null: EnterRoom(enter, lobby); break;
                case Return { room: { } listing, members: { } members } back when room == null && lobby != null: ReturnTo(listing, back, members, lobby); break;
                case RoomMessage.Leave when room != null: room.Remove(number); break;
                case Show show when room?.master == number: room.Show(show.isVisible, number); break;
                // Whoever is sent away from a match would have lost it.
                case Say { code: MultiPlayEventCode.RequestLeave } when lobby is { isRanked: true }: break;
                // Whoever is sent away goes, whether his program obeys or not.
                case Say { table: { } table } word when room is { } own:
                    if (word.code == MultiPlayEventCode.RequestLeave && own.master == number)
                        own.SendAway(table.Number(RoomKey.TargetID, MultiplayClient.ALL_PLAYER_IN_ROOM));
                    own.Tell(new Heard(number, word), number);
                    break;
            }
        }

        private void Welcome(Hello hello)
        {
            if (player == "")
            {
                tell(new Refused(Refusal.Stranger));
                return;
            }
            paramsJson = Encoding.UTF8.GetByteCount(Json.Write(hello.paramsJson)) <= LongestParams ? hello.paramsJson : "";
            var place = (hello.region ?? "", name: hello.lobby ?? "");
            bool isRanked = place.name.StartsWith(MultiplayManager.LEAGUE_LOBBY_PREFIX, StringComparison.Ordinal);
            if (!hall.lobbies.TryGetValue(place, out lobby)) hall.lobbies[place] = lobby = new(isRanked);
            lobby.visitors.Add(this);
            lobby.TellAll(this);
        }

        private static bool IsSound(RoomListing listing) =>
            listing is { name.Length: > 0 and <= LongestName, maxPlayers: > 0 and <= MostPlayers, properties.Count: <= MostProperties } &&
            listing.properties.All(static property => property.Key.Length + (property.Value?.Length ?? 0) <= LongestProperty);

        private void OpenRoom(RoomListing listing, Lobby lobby)
        {
            GetUp(); // he may have lost the answer when he asked for this room before
            bool isSound = IsSound(listing);
            if (isSound && lobby.rooms.GetValueOrDefault(listing.name) is { } former && former.listing.opener == player) former.Close(); // he has left it himself
            if (!isSound || lobby.rooms.ContainsKey(listing.name) || lobby.rooms.Count >= MostRooms)
            {
                tell(new Refused(Refusal.Taken, listing.name));
                return;
            }
            (listing.opener, listing.properties[RoomListing.PlayerName]) = (player, name);
            lobby.rooms[listing.name] = new Room(hall, lobby, listing);
            Sit(lobby.rooms[listing.name], 1);
        }

        private void EnterRoom(Enter enter, Lobby lobby)
        {
            var target = lobby.rooms.GetValueOrDefault(enter.room ?? "");
            if (target?.members.Values.FirstOrDefault(member => member.player == player && member.hasJustEntered) is { } before)
                Sit(target, before.number); // the answer was lost with his line, and the others may have set out with him
            else if (target is not { listing.isVisible: true } || target.members.Values.All(member => member.player == player)) tell(new Refused(Refusal.NotExist, enter.room));
            else if ((enter.password ?? "") != target.password) tell(new Refused(Refusal.WrongPass, enter.room));
            else if (target.listing.isFull && target.members.Values.All(member => member.player != player)) tell(new Refused(Refusal.Full, enter.room));
            else Sit(target, target.next);
        }

        /// <summary>
        /// If the hall has begun anew since, the room is there again as soon as somebody comes back to it, and waits for the others. So is that of
        /// somebody who was alone: nobody has gone on without him.
        /// </summary>
        private void ReturnTo(RoomListing listing, Return back, List<Member> members, Lobby lobby)
        {
            bool isSound = IsSound(listing);
            var target = isSound ? lobby.rooms.GetValueOrDefault(listing.name) : null;
            string run = back.ticket?[..(back.ticket.IndexOf('/') + 1)] ?? "";
            bool isHis = isSound && back.ticket == hall.TicketOf(listing, back.number, player, run), isOfThisRun = run == hall.run;
            string before = $"{run}{listing.name}/{listing.opener}";
            // Whoever is back first may not want his host to follow.
            bool isWhole = isOfThisRun || listing.opener == player || members.Exists(member => member is { number: 1 } && member.userId == listing.opener);
            if (!isHis || (target == null ? !isWhole || (isOfThisRun || hall.builtAgain.Contains(before)) && members.Count > 1
                : target.listing.opener != listing.opener || !target.Awaits(back.number, player, isOfThisRun)))
            {
                tell(new Refused(Refusal.NotExist, listing.name));
                return;
            }
            bool wasVisible = listing.isVisible;
            if (target == null)
            {
                listing.isVisible = false;
                if (!isOfThisRun) hall.builtAgain.Add(before);
                lobby.rooms[listing.name] = target = new Room(hall, lobby, listing) { isBuiltAgain = true };
                foreach (var member in members.Where(member => member is { number: > 0 and < MostNumbers } && member.number != back.number)
                    .Take(listing.maxPlayers - 1)) target.Await(member);
            }
            Sit(target, back.number);
            if (target.master == number && listing.opener == player) target.Show(wasVisible, number);
        }

        /// <summary>Nobody sits in two places, to fight with himself.</summary>
        private void GetUp(Room? target = null, int place = 0)
        {
            foreach (var other in hall.rooms.ToList())
            foreach (var (number, member) in other.members.ToList())
                if (member.player == player && (other != target || number != place)) other.SendAway(number);
        }

        private void Sit(Room target, int place)
        {
            GetUp(target, place);
            lobby?.visitors.Remove(this);
            (room, number) = (target, place);
            target.Add(this);
        }

        /// <summary>Back into the lobby, unless the line is broken.</summary>
        internal void GoOut()
        {
            room = null;
            if (lobby == null) return;
            lobby.visitors.Add(this);
            lobby.TellAll(this);
        }
    }
}
