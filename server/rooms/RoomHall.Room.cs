using static RoomMessage;

namespace Server;

public sealed partial class RoomHall
{
    /// <summary>A room and those in it. Whoever came first decides for all, also when he comes back.</summary>
    internal sealed class Room(Lobby lobby, RoomListing listing)
    {
        public readonly RoomListing listing = listing;
        /// <summary>Everybody who has ever come, by his number.</summary>
        public readonly Dictionary<int, string> players = [];
        public readonly SortedList<int, Visitor> members = [];

        public int master => members.Count == 0 ? 0 : members.Keys[0];

        public void Add(Visitor visitor)
        {
            bool isKnown = members.ContainsKey(visitor.number); // the others haven't noticed that he was away
            members[visitor.number] = visitor;
            players[visitor.number] = visitor.player;
            Count();
            visitor.tell(new Entered(listing, visitor.number, master, [.. members.Values.Select(Describe)]));
            if (!isKnown) Tell(new Joined(Describe(visitor), master), visitor.number);
        }

        private static Member Describe(Visitor visitor) => new(visitor.number, visitor.player, visitor.name, visitor.paramsJson);

        public void Remove(int number)
        {
            members.Remove(number);
            if (members.Count == 0) lobby.rooms.Remove(listing.name);
            else Tell(new Left(number, master), number);
            Count();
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

    private async void WaitFor(Room room, int number, Visitor visitor)
    {
        await Task.Delay(patience).ConfigureAwait(false);
        lock (gate)
        {
            if (room.members.GetValueOrDefault(number) == visitor) room.Remove(number);
            SweepLobbies();
        }
    }
}
