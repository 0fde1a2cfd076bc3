using System.Text.Encodings.Web;
using System.Text.Json;

namespace Content;

/// <summary>
/// Packs master data: content/tables/BUNDLE/ASSET.json, with comments for those who edit it, becomes the scrambled text that
/// the client's loaders read. Files directly in content/tables are sources of other steps.
/// </summary>
public sealed class TableStep : IPackStep
{
    private const string Folder = "content/tables";

    private static readonly JsonDocumentOptions Reading = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
    private static readonly JsonWriterOptions Writing = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public IEnumerable<PackJob> Plan(SourceTree sources) =>
        from file in sources.Find(Folder, "*.json")
        let name = file[(Folder.Length + 1)..^".json".Length]
        where name.Contains('/')
        select new PackJob($"tables/{name}", [file, "content/packer/tables"], output => Pack(sources, file, name, output));

    private static void Pack(SourceTree sources, string file, string name, PackOutput output)
    {
        var compact = new MemoryStream();
        byte[] source = sources.ReadBytes(file);
        try
        {
            using var table = JsonDocument.Parse(source, Reading);
            using var writer = new Utf8JsonWriter(compact, Writing);
            table.WriteTo(writer);
        }
        catch (JsonException mistake) { throw new PackException(file, (int)(mistake.LineNumber ?? 0) + 1, mistake.Message); }
        FindTwins(file, source, output);
        int slash = name.LastIndexOf('/');
        output.AddTable(name[..slash], name[(slash + 1)..], compact.ToArray());
    }

    /// <summary>JSON allows a key twice in an object; for us it is a mistake.</summary>
    private static void FindTwins(string file, byte[] source, PackOutput output)
    {
        var reader = new Utf8JsonReader(source, new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        var open = new Stack<HashSet<string>>();
        while (reader.Read())
        {
            if (reader.TokenType == JsonTokenType.StartObject) open.Push([]);
            else if (reader.TokenType == JsonTokenType.EndObject) open.Pop();
            else if (reader.TokenType == JsonTokenType.PropertyName && !open.Peek().Add(reader.GetString()))
                output.Mistakes.Add(new PackException(file, 1 + source.AsSpan(0, (int)reader.TokenStartIndex).Count((byte)'\n'), $"{reader.GetString()} is set twice"));
        }
    }
}
