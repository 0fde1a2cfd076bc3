namespace Content.Composer;

/// <summary>All instruments and rooms that the sources describe, by name.</summary>
public sealed class Orchestra
{
    public const string Folder = "content/sounds/instruments";

    private readonly Dictionary<string, Instrument> instruments = [];
    private readonly Dictionary<string, Room> rooms = [];

    public Orchestra(SourceTree sources)
    {
        foreach (string file in sources.Find(Folder, "*.instruments"))
            foreach (var node in Node.Parse(file, sources.ReadText(file)).Children)
            {
                bool isNew = node.Word == "room" ? rooms.TryAdd(Name(node), new Room(node)) : instruments.TryAdd(node.Word, new Instrument(node));
                if (!isNew) throw node.Error("there is another instrument or room with this name");
            }
    }

    public Instrument Instrument(string name, Node user) =>
        instruments.TryGetValue(name, out var instrument) ? instrument : throw user.Error($"unknown instrument {name}");

    public Room Room(string name, Node user) => rooms.TryGetValue(name, out var room) ? room : throw user.Error($"unknown room {name}");

    private static string Name(Node room) => room.Values is [var name] ? name : throw room.Error("a room has one name");
}
