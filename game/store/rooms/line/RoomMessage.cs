using System.Text.Json;

/// <summary>What a player's program and the service say to each other. On the way each is a text: its name, and the record as JSON.</summary>
public abstract record RoomMessage
{
    // ---- to the service ------------------------------------------------------------------------------------------

    public sealed record AskRegions : RoomMessage;

    /// <param name="session">Proves who it is.</param>
    /// <param name="paramsJson">What others in his room can read about him.</param>
    public sealed record Hello(string session, string paramsJson, string region, string lobby) : RoomMessage;

    public sealed record Open(RoomListing room) : RoomMessage;

    public sealed record Enter(string room, string password) : RoomMessage;

    /// <summary>Back into a room after the connection broke. A service that has begun anew meanwhile learns from it what the room was like.</summary>
    /// <param name="ticket">What the player got when he entered: it proves that he was there with this number.</param>
    /// <param name="members">Who was there, too, and may come back.</param>
    public sealed record Return(RoomListing room, int number, string ticket, List<Member> members) : RoomMessage;

    public sealed record Leave : RoomMessage;

    public sealed record Show(bool isVisible) : RoomMessage;

    /// <param name="count">Counts what the player says, so that all is heard once and in its order. 0 for what needn't arrive.</param>
    /// <param name="ears">How it stands between him and each of the others, by their numbers.</param>
    public sealed record Say(MultiPlayEventCode code, RoomTable table, int count = 0, Dictionary<int, Ears> ears = null) : RoomMessage;

    /// <param name="heard">So far he has heard the other, who says again what follows.</param>
    /// <param name="hears">So far the other has heard him, as he knows. Whoever has just come hears him from there on.</param>
    public sealed record Ears(int heard, int hears);

    // ---- from the service ----------------------------------------------------------------------------------------

    public sealed record Regions(OrderedDictionary<string, string> addresses) : RoomMessage;

    /// <param name="isWhole">These are all, not just those that have changed.</param>
    /// <param name="gone">Names of rooms that can't be found any more.</param>
    public sealed record Rooms(List<RoomListing> rooms, List<string> gone, bool isWhole) : RoomMessage;

    public sealed record Entered(RoomListing room, string password, int number, int master, List<Member> members, string ticket) : RoomMessage;

    /// <param name="room">Which room was asked for; null if it is the lobby already.</param>
    public sealed record Refused(Refusal why, string room = null) : RoomMessage;

    public sealed record Joined(Member member, int master) : RoomMessage;

    /// <summary>Somebody was away for a moment, and has missed what was said.</summary>
    public sealed record Returned : RoomMessage;

    public sealed record Left(int number, int master) : RoomMessage;

    public sealed record Heard(int number, Say word) : RoomMessage;

    public sealed record Shown(bool isVisible) : RoomMessage;

    // ---- on the way ----------------------------------------------------------------------------------------------

    /// <param name="isUnheard">He hasn't said anything yet: perhaps he doesn't know that he is there.</param>
    public sealed record Member(int number, string userId, string name, string paramsJson, bool isUnheard = false);

    /// <summary>Why somebody doesn't get into a room, or not even into the lobby.</summary>
    public enum Refusal { NotExist, Full, Taken, Stranger, WrongPass }

    private static readonly Dictionary<string, Type> Kinds =
        typeof(RoomMessage).GetNestedTypes().Where(static type => type.IsSubclassOf(typeof(RoomMessage))).ToDictionary(static type => type.Name);

    public string Write() => $"{GetType().Name} {Json.Write(this)}";

    /// <summary>Throws <see cref="FormatException"/> for anything else.</summary>
    public static RoomMessage Read(string text)
    {
        int end = text.IndexOf(' ');
        if (end < 0 || !Kinds.TryGetValue(text[..end], out var kind)) throw new FormatException("not a message");
        try { return (RoomMessage)Json.Read(text[(end + 1)..], kind) ?? throw new FormatException("an empty message"); }
        catch (JsonException error) { throw new FormatException("a garbled message", error); }
    }
}
