namespace Net;

/// <summary>The bonus units of a gacha: ids separated by commas; what is no id is left out.</summary>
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
