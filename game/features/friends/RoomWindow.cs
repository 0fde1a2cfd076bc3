/// <summary>
/// A part of a lobby's rooms. Each call returns the next ones, and repeats a few of the last. Players begin at different places, so that they don't all see the
/// same rooms.
/// </summary>
public sealed class RoomWindow
{
    private const int Size = 20, Repeated = 4;

    private int start = -1;

    public List<RoomInfoData> Next(IReadOnlyList<RoomInfoData> rooms, ulong playerId)
    {
        int parts = rooms.Count / Size, shown = Math.Min(rooms.Count, Size);
        if (start < 0) start = parts == 0 ? 0 : (int)(playerId % (ulong)parts) * Size;
        if (start >= rooms.Count) start = 0;
        var window = Enumerable.Range(start, shown).Select(place => rooms[place % rooms.Count]).ToList();
        start = shown > Repeated ? (start + shown - Repeated) % rooms.Count : 0;
        return window;
    }
}
