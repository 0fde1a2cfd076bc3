using System.Buffers.Binary;
using System.Text;

/// <summary>Reads little-endian values one after the other.</summary>
public sealed class BinDataImport(byte[] b)
{
    public byte[] b = b;
    public int p;

    public bool isEnd() => p >= b.Length;

    public long GetLong() => BinaryPrimitives.ReadInt64LittleEndian(Take(8));
    public ulong GetULong() => BinaryPrimitives.ReadUInt64LittleEndian(Take(8));
    public int GetInt() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));
    public uint GetUInt() => BinaryPrimitives.ReadUInt32LittleEndian(Take(4));
    public int GetShort() => BinaryPrimitives.ReadInt16LittleEndian(Take(2));
    public int GetUShort() => BinaryPrimitives.ReadUInt16LittleEndian(Take(2));
    public int GetByte() => Take(1)[0];
    public int GetSByte() => (sbyte)Take(1)[0];

    /// <summary>Reads a text from a field of fixed size, which may end with zeros.</summary>
    public string GetLenString(int n)
    {
        var field = Take(n);
        int end = field.IndexOf((byte)0);
        return Encoding.UTF8.GetString(end < 0 ? field : field[..end]);
    }

    /// <summary>Reads a text that ends with a zero.</summary>
    public string GetString()
    {
        int length = b.AsSpan(p).IndexOf((byte)0);
        if (length < 0) throw new EndOfStreamException();
        return GetLenString(length + 1);
    }

    private ReadOnlySpan<byte> Take(int count)
    {
        var taken = b.AsSpan(p, count);
        p += count;
        return taken;
    }
}
