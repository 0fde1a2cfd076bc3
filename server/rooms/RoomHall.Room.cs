using static RoomMessage;

namespace Server;

public sealed partial class RoomHall
{
    /// <summary>A room and those in it. Whoever came first decides for all, also when he comes back.</summary>
    internal sealed class Room
    {
        private readonly RoomHall hall;
        private readonly Lobby lobby;

        /// <summary>As the lobby sees it.</summary>
        public readonly RoomListing listing;
        public readonly string password;
        public readonly SortedList<int, Visitor> members = [];
        /// <summary>Somebody has come back to it. Whoever was in another one before the hall began anew has no place in one that is only called the same.</summary>
        public bool isBuiltAgain;
        /// <summary>The highest number that somebody has had.</summary>
        private int last;

        public Room(RoomHall hall, Lobby lobby, RoomListing listing)
        {
            (this.hall, this.lobby, this.listing) = (hall, lobby, listing);
            password = listing.properties.GetValueOrDefault(RoomListing.Password) ?? "";
            if (password != "") listing.properties[RoomListing.Password] = RoomListing.Secret;
        }

        public int master => members.Count == 0 ? 0 : members.Keys[0];

        public int next => last + 1;

        /// <summary>Whose place is gone doesn't come back: the others have gone on without him. Of the latest a hall that has begun anew may not know yet.</summary>
        public bool Awaits(int number, string player, bool isOfThisRun) =>
            members.TryGetValue(number, out var there) ? there.player == player : !isOfThisRun && isBuiltAgain && number > last && !listing.isFull;

        public void Add(Visitor visitor)
        {
            bool isKnown = Seat(visitor); // the others may not have noticed that he was away
            visitor.tell(new Entered(listing, password, visitor.number, master, [.. members.Values.Select(Describe)],
                hall.TicketOf(listing, visitor.number, visitor.player, hall.run)));
            Tell(isKnown ? new Returned() : new Joined(Describe(visitor), master), visitor.number);
        }

        /// <summary>Keeps the place of somebody who was here before the hall began anew.</summary>
        public void Await(Member member)
        {
            var absent = new Visitor(hall, static _ => { }) { player = member.userId, name = member.name, paramsJson = member.paramsJson,
                number = member.number, isAwaited = true, hasJustEntered = member.isUnheard };
            Seat(absent);
            hall.WaitFor(this, member.number, absent);
        }

        /// <summary>True if somebody had the place.</summary>
        private bool Seat(Visitor visitor)
        {
            bool isKnown = members.TryGetValue(visitor.number, out var before);
            before?.GoOut(); // his old line may not know yet that it is broken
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

        /// <summary>Everybody but the master, or one.</summary>
        public void SendAway(int target)
        {
            int from = master;
            foreach (int number in members.Keys.ToList())
                if (target == MultiplayClient.ALL_PLAYER_IN_ROOM ? number != from : number == target) SendAway(number, target);
        }

        /// <summary>Its host has given it up. The others hear that, and not that he doesn't want them.</summary>
        public void Close()
        {
            foreach (int number in members.Keys.ToList()) SendAway(number, MultiplayClient.ALL_PLAYER_IN_ROOM);
        }

        private void SendAway(int number, int target)
        {
            members[number].tell(new Heard(master, new(MultiPlayEventCode.RequestLeave, new() { [RoomKey.TargetID] = target })));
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
    /// Whoever is in a room says each second that he is there. Who doesn't any more loses his place, be it that his line broke or that his program stands
    /// still. The hall alone decides that: players who did would not agree.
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
