using System.IO.Hashing;
using System.Text;

namespace Content;

/// <summary>The scrambled form in which the client reads its tables.</summary>
internal static class TableOutput
{
    public static void AddTable(this PackOutput output, string bundle, string name, object table) =>
        output.AddTable(bundle, name, Encoding.UTF8.GetBytes(Json.Write(table)));

    public static void AddTable(this PackOutput output, string bundle, string name, byte[] json) =>
        output.AddBytes(bundle, name, ObfuscatedText.EncodeFromBin(json, Crc32.HashToUInt32(Encoding.UTF8.GetBytes($"{bundle}/{name}"))));
}
