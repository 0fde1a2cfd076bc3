using System.Text.Json;

/// <summary>A message between a player's program and the service. It is sent as a text: the name of its type, followed by the record as JSON.</summary>
public abstract record RoomMessage
{
    // ---- to the service ------------------------------------------------------------------------------------------

    public sealed record AskRegions : RoomMessage;

    /// <param name="session">Identifies the player.</param>
    /// <param name="paramsJson">The data about the player that others can read.</param>
    public sealed record Hello(string session, string paramsJson, string region, string lobby) : RoomMessage;

    public sealed record Open(RoomListing room) : RoomMessage;

    public sealed record Enter(string room, string password) : RoomMessage;

    /// <summary>Returns to a room after a lost connection. If the service has restarted meanwhile, it restores the room from this message.</summary>
    /// <param name="ticket">The ticket that the player received when entering. It proves that the player had this number in the room.</param>
    /// <param name="members">The players who were in the room and may return, too.</param>
    public sealed record Return(RoomListing room, int number, string ticket, List<Member> members) : RoomMessage;

    public sealed record Leave : RoomMessage;

    public sealed record Show(bool isVisible) : RoomMessage;

    /// <param name="count">Numbers the player's messages, so that each is processed once and in order. 0 for messages that may get lost.</param>
    /// <param name="ears">How many messages have arrived between the player and each of the others, by their numbers.</param>
    public sealed record Say(MultiPlayEventCode code, RoomTable table, int count = 0, Dictionary<int, Ears> ears = null) : RoomMessage;

    /// <param name="heard">The number of the other player's messages that have arrived. The following ones are sent again.</param>
    /// <param name="hears">The number of messages that the other player is known to have received. A new member starts from there.</param>
    public sealed record Ears(int heard, int hears);

    // ---- from the service ----------------------------------------------------------------------------------------

    public sealed record Regions(OrderedDictionary<string, string> addresses) : RoomMessage;

    /// <param name="isWhole">Whether these are all rooms. Otherwise, they are only the changed ones.</param>
    /// <param name="gone">The names of rooms that are no longer visible.</param>
    public sealed record Rooms(List<RoomListing> rooms, List<string> gone, bool isWhole) : RoomMessage;

    public sealed record Entered(RoomListing room, string password, int number, int master, List<Member> members, string ticket) : RoomMessage;

    /// <param name="room">The requested room. Null if the player couldn't even enter the lobby.</param>
    public sealed record Refused(Refusal why, string room = null) : RoomMessage;

    public sealed record Joined(Member member, int master) : RoomMessage;

    /// <summary>Sent when a player returns after a short interruption, and has missed messages.</summary>
    public sealed record Returned : RoomMessage;

    public sealed record Left(int number, int master) : RoomMessage;

    public sealed record Heard(int number, Say word) : RoomMessage;

    public sealed record Shown(bool isVisible) : RoomMessage;

    // ---- parts of messages ---------------------------------------------------------------------------------------

    /// <param name="isUnheard">Whether the player hasn't sent a message yet, and so may not know about having entered the room.</param>
    public sealed record Member(int number, string userId, string name, string paramsJson, bool isUnheard = false);

    /// <summary>Why a player can't enter a room, or not even the lobby.</summary>
    public enum Refusal { NotExist, Full, Taken, Stranger, WrongPass }

    private static readonly Dictionary<string, Type> Kinds =
        typeof(RoomMessage).GetNestedTypes().Where(static type => type.IsSubclassOf(typeof(RoomMessage))).ToDictionary(static type => type.Name);

    public string Write() => $"{GetType().Name} {Json.Write(this)}";

    /// <summary>Throws a <see cref="FormatException"/> if the text isn't a message.</summary>
    public static RoomMessage Read(string text)
    {
        int end = text.IndexOf(' ');
        if (end < 0 || !Kinds.TryGetValue(text[..end], out var kind)) throw new FormatException("not a message");
        try { return (RoomMessage)Json.Read(text[(end + 1)..], kind) ?? throw new FormatException("an empty message"); }
        catch (JsonException error) { throw new FormatException("the message can't be read", error); }
    }
}
