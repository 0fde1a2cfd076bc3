using System.Buffers.Binary;
using System.IO.Hashing;
using System.Text;

namespace Engine;

/// <summary>An asset as stored in a bundle.</summary>
public readonly record struct BundledAsset(string name, AssetKind kind, ReadOnlyMemory<byte> data);

/// <summary>
/// The file format of a bundle: "PSB1", the CRC-32 of everything after it, the number of assets, the name, kind and length of each, and finally the data of all
/// assets in the same order.
/// </summary>
public static class BundleForm
{
    private const int ChecksumAt = 4, BodyAt = 8;

    /// <summary>The length of the header of an asset with an empty name, in bytes.</summary>
    private const int ShortestHead = 6;

    private static ReadOnlySpan<byte> Mark => "PSB1"u8;

    public static byte[] Write(IReadOnlyCollection<BundledAsset> assets)
    {
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file, Encoding.UTF8);
        writer.Write(Mark);
        writer.Write(0); // replaced by the checksum below
        writer.Write(assets.Count);
        foreach (var asset in assets)
        {
            writer.Write(asset.name);
            writer.Write((byte)asset.kind);
            writer.Write(asset.data.Length);
        }
        foreach (var asset in assets) writer.Write(asset.data.Span);

        byte[] bytes = file.ToArray();
        BinaryPrimitives.WriteUInt32LittleEndian(bytes.AsSpan(ChecksumAt), Crc32.HashToUInt32(bytes.AsSpan(BodyAt)));
        return bytes;
    }

    /// <summary>Returns the checksum that is stored in the file.</summary>
    public static uint ChecksumOf(ReadOnlySpan<byte> file) => BinaryPrimitives.ReadUInt32LittleEndian(file[ChecksumAt..]);

    /// <summary>Computes the checksum of a file's body, reading it in pieces so that a mapped file doesn't fill the memory.</summary>
    internal static uint Reckon(string file)
    {
        using var body = File.OpenHandle(file, options: FileOptions.SequentialScan);
        var (sum, piece, at) = (new Crc32(), new byte[1 << 16], (long)BodyAt);
        while (RandomAccess.Read(body, piece, at) is > 0 and var count)
        {
            sum.Append(piece.AsSpan(0, count));
            at += count;
        }
        return sum.GetCurrentHashAsUInt32();
    }

    /// <summary>Returns what is wrong with a file, or null. An expected checksum of 0 accepts any that matches the content.</summary>
    /// <param name="reckoned">The body's checksum, if already computed.</param>
    internal static string FindDamage(ReadOnlySpan<byte> file, uint expected, uint? reckoned = null)
    {
        if (file.Length < BodyAt + sizeof(int) || !file.StartsWith(Mark)) return "not a bundle";
        if ((reckoned ?? Crc32.HashToUInt32(file[BodyAt..])) != ChecksumOf(file)) return "its bytes don't match its checksum";
        if (BinaryPrimitives.ReadUInt32LittleEndian(file[BodyAt..]) > file.Length / ShortestHead) return "it has no room for all its assets";
        return expected != 0 && expected != ChecksumOf(file) ? "not the expected version" : null;
    }

    /// <summary>Reads a file that was checked by <see cref="FindDamage"/>.</summary>
    internal static unsafe List<BundledAsset> Read(ReadOnlyMemory<byte> file)
    {
        using var pinned = file.Pin();
        using var reader = new BinaryReader(new UnmanagedMemoryStream((byte*)pinned.Pointer + BodyAt, file.Length - BodyAt), Encoding.UTF8);
        var heads = new (string name, AssetKind kind, int length)[reader.ReadInt32()];
        foreach (ref var head in heads.AsSpan()) head = (reader.ReadString(), (AssetKind)reader.ReadByte(), reader.ReadInt32());

        int at = BodyAt + (int)reader.BaseStream.Position;
        var assets = new List<BundledAsset>(heads.Length);
        foreach (var (name, kind, length) in heads)
        {
            assets.Add(new BundledAsset(name, kind, file.Slice(at, length)));
            at += length;
        }
        return assets;
    }
}
