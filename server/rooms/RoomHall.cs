using System.Security.Cryptography;
using System.Text;
using static RoomMessage;

namespace Server;

/// <summary>
/// The lobbies and rooms in which players meet. The hall forwards their messages and keeps track of the members. It reads nothing of the game itself, except
/// whether a lobby's matches are for points. It doesn't trust its clients: names and ids come from the session, and a return to a room needs the ticket that
/// was issued there.
/// </summary>
/// <param name="guestOf">Returns the player who has signed in with a session. Null if the session is unknown.</param>
/// <param name="later">Calls back after <see cref="Patience"/>, to remove a player who has stopped sending.</param>
/// <param name="key">Signs tickets. With the same key, tickets of an earlier run stay valid.</param>
public sealed partial class RoomHall(Func<string, RoomHall.Guest?> guestOf, Action<Action> later, Func<byte[]> key)
{
    public sealed record Guest(string id, string name);

    public const int LongestName = 400;

    /// <summary>
    /// In milliseconds, how long a place is kept. A connection can be silent for ten seconds before the player's game notices it, and a slow one takes long to
    /// reconnect.
    /// </summary>
    public const int Patience = 20000;

    private const int MostPlayers = 8, MostRooms = 500, MostProperties = 10, LongestProperty = 200, MostNumbers = 1000;

    /// <summary>
    /// The number of bytes with which players can describe themselves. A returning player sends the descriptions of all members in one message.
    /// </summary>
    private const int LongestParams = 1 << 13;

    /// <summary>All regions are on this machine. There are several so that players can choose one.</summary>
    private static readonly string[] RegionCodes = ["us", "eu", "asia"];

    private readonly Func<string, Guest?> guestOf = guestOf;
    private readonly Lock gate = new();
    private readonly Dictionary<(string region, string name), Lobby> lobbies = [];

    /// <param name="isRanked">Whether two players who meet here fight for points.</param>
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

    /// <summary>Returns the other players in the room that a player leads. Empty if the player leads none, or while a member may still return to it.</summary>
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

    /// <summary>The beginning of all tickets of this run. A ticket of an earlier run leads to a room that has to be restored.</summary>
    private readonly string run = $"{Guid.NewGuid():N}/";

    /// <summary>
    /// The rooms of earlier runs that were restored here. They are restored only once: when such a room ends, its last members have moved on.
    /// </summary>
    private readonly HashSet<string> builtAgain = [];

    private string TicketOf(RoomListing room, int number, string player, string run) =>
        run + Convert.ToHexString(HMACSHA256.HashData(key(), Encoding.UTF8.GetBytes($"{run}{room.name}/{room.opener}/{number}/{player}")));

    /// <summary>A connection and its state.</summary>
    public sealed class Visitor(RoomHall hall, Action<RoomMessage> tell)
    {
        internal readonly Action<RoomMessage> tell = tell;
        /// <summary>Empty before the player has signed in.</summary>
        internal string player = "";
        internal string name = "", paramsJson = "";
        internal Room? room;
        internal int number;
        /// <summary>Whether the player is only known from the other members after a restart of the hall, and may still return.</summary>
        internal bool isAwaited;
        /// <summary>Whether the player hasn't sent anything in the room yet. The answer that let the player in may have been lost.</summary>
        internal bool hasJustEntered;
        /// <summary>Counts the messages that the player has sent in the room.</summary>
        internal int words;
        private Lobby? lobby;

        public void Hear(RoomMessage message)
        {
            // Called outside the hall's lock: the session check has its own lock, and its owner may be calling the hall at this moment.
            if (message is Hello { session: { } session } && player == "" && hall.guestOf(session) is { } guest) (player, name) = (guest.id, guest.name);
            lock (hall.gate)
            {
                Answer(message);
                hasJustEntered = message is Enter;
                if (room != null) hall.WaitFor(room, number, this);
            }
        }

        /// <summary>Called when the connection is over. A player who hasn't left the room before can return to it.</summary>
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
                // A player who is removed from a match would lose it, so this isn't possible in ranked lobbies.
                case Say { code: MultiPlayEventCode.RequestLeave } when lobby is { isRanked: true }: break;
                // The hall removes the player itself, whether the player's program obeys or not.
                case Say { table: { } table } word when room is { } own:
                    if (word.code == MultiPlayEventCode.RequestLeave && own.master == number)
                        own.SendAway(table.Number(MultiPlayEventKey.TargetID, MultiplayClient.ALL_PLAYER_IN_ROOM));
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
            GetUp(); // the answer to an earlier request for this room may have been lost
            bool isSound = IsSound(listing);
            // The player has left this room before.
            if (isSound && lobby.rooms.GetValueOrDefault(listing.name) is { } former && former.listing.opener == player) former.Close();
            if (!isSound || lobby.rooms.ContainsKey(listing.name) || lobby.rooms.Count >= MostRooms)
            {
                tell(new Refused(Refusal.Taken, listing.name));
                return;
            }
            (listing.opener, listing.properties[RoomsCustomPropaties.PlayerName]) = (player, name);
            lobby.rooms[listing.name] = new Room(hall, lobby, listing);
            Sit(lobby.rooms[listing.name], 1);
        }

        private void EnterRoom(Enter enter, Lobby lobby)
        {
            var target = lobby.rooms.GetValueOrDefault(enter.room ?? "");
            if (target?.members.Values.FirstOrDefault(member => member.player == player && member.hasJustEntered) is { } before)
                // The answer was lost with the connection, and the others may already have set out with this player.
                Sit(target, before.number);
            else if (target is not { listing.isVisible: true } || target.members.Values.All(member => member.player == player)) tell(new Refused(Refusal.NotExist, enter.room));
            else if ((enter.password ?? "") != target.password) tell(new Refused(Refusal.WrongPass, enter.room));
            else if (target.listing.isFull && target.members.Values.All(member => member.player != player)) tell(new Refused(Refusal.Full, enter.room));
            else Sit(target, target.next);
        }

        /// <summary>
        /// Returns the player to a room. If the room is gone because the hall has restarted, it is restored and waits for the others. A room that the player
        /// was alone in is always restored, since no other player has continued there.
        /// </summary>
        private void ReturnTo(RoomListing listing, Return back, List<Member> members, Lobby lobby)
        {
            bool isSound = IsSound(listing);
            var target = isSound ? lobby.rooms.GetValueOrDefault(listing.name) : null;
            string run = back.ticket?[..(back.ticket.IndexOf('/') + 1)] ?? "";
            bool isHis = isSound && back.ticket == hall.TicketOf(listing, back.number, player, run), isOfThisRun = run == hall.run;
            string before = $"{run}{listing.name}/{listing.opener}";
            // After a restart of the hall, a guest can only restore the room with its host among the members.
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

        /// <summary>Removes the player from all other places, so that players can't fight against themselves.</summary>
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

        /// <summary>Returns the player to the lobby, unless the connection is broken.</summary>
        internal void GoOut()
        {
            room = null;
            if (lobby == null) return;
            lobby.visitors.Add(this);
            lobby.TellAll(this);
        }
    }
}
