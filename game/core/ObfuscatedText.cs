using System.Buffers.Binary;
using System.Text;
using Utility;

/// <summary>The format of packed tables: a seed of four bytes, then the compressed text, scrambled with the random numbers of that seed.</summary>
public static class ObfuscatedText
{
    private const int SeedSize = 4;
    private const string hex = "ABCDEFGHIJKLMNOP";

    public static string Decode(byte[] srcBytes) => Encoding.UTF8.GetString(DecodeToBin(srcBytes));

    public static byte[] DecodeToBin(byte[] srcBytes) =>
        Deflate.Decode(srcBytes, SeedSize, new RandomMT(BinaryPrimitives.ReadUInt32LittleEndian(srcBytes)));

    public static byte[] Encode(string srcText) => Encode(srcText, RandomSeed());

    public static byte[] Encode(string srcText, uint seed) => EncodeFromBin(Encoding.UTF8.GetBytes(srcText), seed);

    public static byte[] EncodeFromBin(byte[] srcBytes) => EncodeFromBin(srcBytes, RandomSeed());

    public static byte[] EncodeFromBin(byte[] srcBytes, uint seed)
    {
        byte[] packed = Deflate.Encode(srcBytes);
        var key = new RandomMT(seed);
        var result = new byte[SeedSize + packed.Length];
        BinaryPrimitives.WriteUInt32LittleEndian(result, seed);
        for (int i = 0; i < packed.Length; i++) result[SeedSize + i] = (byte)(packed[i] ^ key.Next());
        return result;
    }

    /// <summary>Returns the scrambled text as letters, two for each byte.</summary>
    public static string EncodeToString(string srcText)
    {
        byte[] bytes = Encode(srcText);
        var text = new StringBuilder(bytes.Length * 2);
        foreach (byte value in bytes) text.Append(hex[value >> 4]).Append(hex[value & 15]);
        return text.ToString();
    }

    public static string DecodeToString(string srcText)
    {
        var bytes = new byte[srcText.Length / 2];
        for (int i = 0; i < bytes.Length; i++) bytes[i] = (byte)(hex.IndexOf(srcText[i * 2]) << 4 | hex.IndexOf(srcText[i * 2 + 1]));
        return Decode(bytes);
    }

    private static uint RandomSeed() => (uint)Rnd.Range(0, 65536) | (uint)Rnd.Range(0, 65536) << 16;
}
