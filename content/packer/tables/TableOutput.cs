using System.IO.Hashing;
using System.Text;

namespace Content;

/// <summary>The scrambled form in which the client reads its tables.</summary>
internal static class TableOutput
{
    /// <summary>Adds a table, and whatever it refers to must exist in the end.</summary>
    /// <param name="source">The file that it was read from and where its values stand there, unless its records remember their lines.</param>
    public static void AddTable(this PackOutput output, string bundle, string name, object table, (string File, JsonLines Lines) source = default)
    {
        new TableChecks(output, name, source.File ?? bundle, source.Lines).Check(table);
        KindUses.TellFields(table, output);
        byte[] json = Encoding.UTF8.GetBytes(Json.Write(table));
        output.AddBytes(bundle, name, ObfuscatedText.EncodeFromBin(json, Crc32.HashToUInt32(Encoding.UTF8.GetBytes($"{bundle}/{name}"))));
    }
}
