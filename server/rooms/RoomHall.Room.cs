using static RoomMessage;

namespace Server;

public sealed partial class RoomHall
{
    /// <summary>A room and its members. The member with the lowest number is the master, even after a reconnection.</summary>
    internal sealed class Room
    {
        private readonly RoomHall hall;
        private readonly Lobby lobby;

        /// <summary>The room as the lobby shows it.</summary>
        public readonly RoomListing listing;
        public readonly string password;
        public readonly SortedList<int, Visitor> members = [];
        /// <summary>
        /// Whether a returning player has restored the room after a restart of the hall. Members of an earlier run can't return to a new room that only has the
        /// same name.
        /// </summary>
        public bool isBuiltAgain;
        /// <summary>The highest number that a member has had.</summary>
        private int last;

        public Room(RoomHall hall, Lobby lobby, RoomListing listing)
        {
            (this.hall, this.lobby, this.listing) = (hall, lobby, listing);
            password = listing.properties.GetValueOrDefault(RoomsCustomPropaties.Password) ?? "";
            if (password != "") listing.properties[RoomsCustomPropaties.Password] = RoomListing.Secret;
        }

        public int master => members.Count == 0 ? 0 : members.Keys[0];

        public int next => last + 1;

        /// <summary>
        /// Whether a player can return to a place. A place that was given up is gone, since the others have continued without the player. After a restart, the
        /// latest members may be missing in the room.
        /// </summary>
        public bool Awaits(int number, string player, bool isOfThisRun) =>
            members.TryGetValue(number, out var there) ? there.player == player : !isOfThisRun && isBuiltAgain && number > last && !listing.isFull;

        public void Add(Visitor visitor)
        {
            bool isKnown = Seat(visitor); // the others may not have noticed the player's absence
            visitor.tell(new Entered(listing, password, visitor.number, master, [.. members.Values.Select(Describe)],
                hall.TicketOf(listing, visitor.number, visitor.player, hall.run)));
            Tell(isKnown ? new Returned() : new Joined(Describe(visitor), master), visitor.number);
        }

        /// <summary>Keeps the place of a player who was here before the hall restarted.</summary>
        public void Await(Member member)
        {
            var absent = new Visitor(hall, static _ => { }) { player = member.userId, name = member.name, paramsJson = member.paramsJson,
                number = member.number, isAwaited = true, hasJustEntered = member.isUnheard };
            Seat(absent);
            hall.WaitFor(this, member.number, absent);
        }

        /// <summary>Returns whether the place was already taken.</summary>
        private bool Seat(Visitor visitor)
        {
            bool isKnown = members.TryGetValue(visitor.number, out var before);
            before?.GoOut(); // the old connection may be broken without being closed yet
            members[visitor.number] = visitor;
            last = Math.Max(last, visitor.number);
            Count();
            return isKnown;
        }

        private static Member Describe(Visitor visitor) => new(visitor.number, visitor.player, visitor.name, visitor.paramsJson);

        public void Remove(int number)
        {
            if (!members.Remove(number, out var gone)) return;
            if (members.Count == 0) lobby.rooms.Remove(listing.name);
            else Tell(new Left(number, master), number);
            Count();
            gone.GoOut();
        }

        /// <summary>Removes all members except the master, or only one.</summary>
        public void SendAway(int target)
        {
            int from = master;
            foreach (int number in members.Keys.ToList())
                if (target == MultiplayClient.ALL_PLAYER_IN_ROOM ? number != from : number == target) SendAway(number, target);
        }

        /// <summary>
        /// Removes all members because the host has given up the room. They are told that it has closed, and not that the host has removed them.
        /// </summary>
        public void Close()
        {
            foreach (int number in members.Keys.ToList()) SendAway(number, MultiplayClient.ALL_PLAYER_IN_ROOM);
        }

        private void SendAway(int number, int target)
        {
            members[number].tell(new Heard(master, new(MultiPlayEventCode.RequestLeave, new() { [MultiPlayEventKey.TargetID] = target })));
            Remove(number);
        }

        private void Count()
        {
            listing.playerCount = members.Count;
            if (listing.isVisible) TellLobby(members.Count > 0);
        }

        private void TellLobby(bool isThere) => lobby.Tell(isThere ? new Rooms([listing], [], false) : new Rooms([], [listing.name], false));

        public void Show(bool isVisible, int number)
        {
            if (listing.isVisible == isVisible) return;
            listing.isVisible = isVisible;
            TellLobby(isVisible);
            Tell(new Shown(isVisible), number);
        }

        public void Tell(RoomMessage message, int except)
        {
            foreach (var (number, visitor) in members)
            {
                if (number != except) visitor.tell(message);
            }
        }
    }

    /// <summary>
    /// Members send a message every second. A member who stops loses the place, whether the connection is broken or the program hangs. Only the hall decides
    /// this, because the players would come to different results.
    /// </summary>
    private void WaitFor(Room room, int number, Visitor visitor)
    {
        int words = ++visitor.words;
        later(() =>
        {
            lock (gate)
            {
                if (visitor.words != words || room.members.GetValueOrDefault(number) != visitor) return;
                room.Remove(number);
                SweepLobbies();
            }
        });
    }
}
