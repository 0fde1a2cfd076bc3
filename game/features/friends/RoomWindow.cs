/// <summary>
/// A part of a lobby's rooms. Each call returns the next ones, and repeats a few of the last. Players begin at different places, so that they don't all see the
/// same rooms.
/// </summary>
public sealed class RoomWindow
{
    private const int Size = 20, Repeated = 4;

    private int startListNo = -1;

    public List<RoomInfoData> GetRoomList(IReadOnlyList<RoomInfoData> rooms, ulong playerId)
    {
        int parts = rooms.Count / Size, shown = Math.Min(rooms.Count, Size);
        if (startListNo < 0) startListNo = parts == 0 ? 0 : (int)(playerId % (ulong)parts) * Size;
        if (startListNo >= rooms.Count) startListNo = 0;
        var window = Enumerable.Range(startListNo, shown).Select(place => rooms[place % rooms.Count]).ToList();
        startListNo = shown > Repeated ? (startListNo + shown - Repeated) % rooms.Count : 0;
        return window;
    }
}
