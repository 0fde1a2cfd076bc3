using System.IO.Hashing;
using System.Text;

namespace Content;

/// <summary>Writes tables in the obfuscated format that the client reads.</summary>
internal static class TableOutput
{
    /// <summary>Adds a table and checks that everything it refers to exists.</summary>
    /// <param name="source">The source file and the lines of its values. Not needed if the table's records store their lines.</param>
    public static void AddTable(this PackOutput output, string bundle, string name, object table, (string File, JsonLines Lines) source = default)
    {
        new TableChecks(output, name, source.File ?? bundle, source.Lines).Check(table);
        KindUses.TellFields(table, output);
        byte[] json = Encoding.UTF8.GetBytes(Json.Write(table));
        output.AddBytes(bundle, name, ObfuscatedText.EncodeFromBin(json, Crc32.HashToUInt32(Encoding.UTF8.GetBytes($"{bundle}/{name}"))));
    }
}
