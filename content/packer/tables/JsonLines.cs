using System.Text.Json;

namespace Content;

/// <summary>The lines of the values in a JSON source. A value is found by its path, as in "[3].units[0].unitId".</summary>
internal sealed class JsonLines
{
    private readonly Dictionary<string, int> lines = [];
    private readonly List<int> starts = [0];

    /// <param name="reader">A reader at the first token of the value.</param>
    public JsonLines(ReadOnlySpan<byte> source, Utf8JsonReader reader)
    {
        for (int i = 0; i < source.Length; i++)
            if (source[i] == '\n') starts.Add(i + 1);
        Read(ref reader, "");
    }

    public bool Has(string path) => lines.ContainsKey(path);

    /// <summary>Returns the line of a value, or of the closest one that contains it.</summary>
    public int Find(string path)
    {
        int line;
        while (!lines.TryGetValue(path, out line)) path = path[..Math.Max(0, path.LastIndexOfAny(['.', '[']))];
        return line;
    }

    private void Read(ref Utf8JsonReader reader, string path)
    {
        int at = starts.BinarySearch((int)reader.TokenStartIndex);
        lines[path] = at < 0 ? ~at : at + 1;
        if (reader.TokenType == JsonTokenType.StartArray)
            for (int i = 0; reader.Read() && reader.TokenType != JsonTokenType.EndArray; i++) Read(ref reader, $"{path}[{i}]");
        else if (reader.TokenType == JsonTokenType.StartObject)
        {
            while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
            {
                string name = reader.GetString();
                reader.Read();
                Read(ref reader, $"{path}.{name}");
            }
        }
    }
}
