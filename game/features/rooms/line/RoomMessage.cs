using System.Text.Json;

/// <summary>What a player's program and the service say to each other. On the way each is a text: its name, and the record as JSON.</summary>
public abstract record RoomMessage
{
    // ---- to the service ------------------------------------------------------------------------------------------

    public sealed record AskRegions : RoomMessage;

    /// <param name="session">Proves who it is.</param>
    /// <param name="paramsJson">What others in his room can read about him.</param>
    public sealed record Hello(string session, string name, string paramsJson, string region, string lobby) : RoomMessage;

    public sealed record Open(RoomListing room) : RoomMessage;

    /// <param name="number">0, or what he was in that room before the connection broke.</param>
    public sealed record Enter(string room, int number) : RoomMessage;

    public sealed record Leave : RoomMessage;

    public sealed record Show(bool isVisible) : RoomMessage;

    public sealed record Say(MultiPlayEventCode code, RoomTable table) : RoomMessage;

    // ---- from the service ----------------------------------------------------------------------------------------

    public sealed record Regions(OrderedDictionary<string, string> addresses) : RoomMessage;

    /// <param name="isWhole">These are all, not just those that have changed.</param>
    /// <param name="gone">Names of rooms that can't be found any more.</param>
    public sealed record Rooms(List<RoomListing> rooms, List<string> gone, bool isWhole) : RoomMessage;

    public sealed record Entered(RoomListing room, int number, int master, List<Member> members) : RoomMessage;

    public sealed record Refused(Refusal why) : RoomMessage;

    public sealed record Joined(Member member, int master) : RoomMessage;

    public sealed record Left(int number, int master) : RoomMessage;

    public sealed record Heard(int number, MultiPlayEventCode code, RoomTable table) : RoomMessage;

    public sealed record Shown(bool isVisible) : RoomMessage;

    // ---- on the way ----------------------------------------------------------------------------------------------

    public sealed record Member(int number, string userId, string name, string paramsJson);

    /// <summary>Why somebody doesn't get into a room; the first three are about rooms that are there or not.</summary>
    public enum Refusal { NotExist, Full, Taken, Stranger }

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
