namespace Net;

/// <summary>Reads the bonus units of a draw: ids separated by commas. Invalid ids are left out.</summary>
internal static class GashaCharaIds
{
    public static List<uint> Read(string text)
    {
        var ids = new List<uint>();
        foreach (var piece in text.Split(','))
        {
            if (uint.TryParse(piece, out var id)) ids.Add(id);
        }
        return ids;
    }
}
