using System.IO.Hashing;
using System.Text;

namespace Content;

/// <summary>An asset or sprite that a job has made. Its bytes stay on disk and are only read when they are needed.</summary>
internal sealed record KeptAsset(string Bundle, string Name, AssetKind Kind, UInt128 Hash, int Length)
{
    /// <summary>Null if it isn't part of an atlas.</summary>
    public string Atlas { get; init; }

    public SpriteBorder Border { get; init; }

    internal string File { get; set; }
    internal long Start { get; set; }

    /// <summary>Whether the bytes on disk are still those that were written.</summary>
    public bool IsWhole => XxHash128.HashToUInt128(Read(Length)) == Hash;

    public byte[] Read()
    {
        byte[] data = Read(Length);
        if (XxHash128.HashToUInt128(data) == Hash) return data;
        System.IO.File.Delete(File); // the next run makes it again
        throw new InvalidDataException($"{File} is damaged.");
    }

    /// <summary>What other jobs can find out about the asset: the width and height of a picture.</summary>
    public string Describe() => Kind == AssetKind.Texture && Qoi.SizeOf(Read(Qoi.HeaderSize)) is var (width, height) ? $"{width} {height}" : "there";

    private byte[] Read(int length)
    {
        using var file = System.IO.File.OpenHandle(File);
        var data = new byte[length];
        if (RandomAccess.Read(file, data, Start) != length) throw new InvalidDataException($"{File} is too short.");
        return data;
    }
}

/// <summary>The result of a job in a file of the cache: a header with everything but the assets' bytes, then the bytes.</summary>
internal sealed class KeptResult
{
    public List<KeptAsset> Assets { get; } = [];
    public Dictionary<string, string> Told { get; private init; } = [];
    public Dictionary<string, string> Asked { get; private init; } = [];
    public Dictionary<string, string> Expected { get; private init; } = [];

    public static KeptResult Write(string file, UInt128 key, PackOutput output)
    {
        var result = new KeptResult { Told = output.Told, Asked = output.Asked, Expected = output.Expected };
        var data = new List<byte[]>();
        foreach (var asset in output.Assets)
        {
            result.Assets.Add(new KeptAsset(asset.Bundle, asset.Name, asset.Kind, XxHash128.HashToUInt128(asset.Data), asset.Data.Length));
            data.Add(asset.Data);
        }
        foreach (var sprite in output.Sprites)
        {
            result.Assets.Add(new KeptAsset(sprite.Bundle, sprite.Name, AssetKind.Texture, XxHash128.HashToUInt128(sprite.Qoi),
                sprite.Qoi.Length) { Atlas = sprite.Atlas, Border = sprite.Border });
            data.Add(sprite.Qoi);
        }

        byte[] head = result.WriteHead(key);
        var whole = new MemoryStream();
        whole.Write(BitConverter.GetBytes(head.Length));
        whole.Write(head);
        foreach (byte[] bytes in data) whole.Write(bytes);
        Folders.WriteWhole(file, whole.ToArray());
        result.PlaceData(file, sizeof(int) + head.Length);
        return result;
    }

    /// <summary>Returns null if the file doesn't exist, can't be read, is damaged or was written with another key. A null key matches any file.</summary>
    public static KeptResult Read(string file, UInt128? key)
    {
        if (!File.Exists(file)) return null;
        try { return ReadHead(file, key); }
        // the job runs again
        catch (Exception damage) when (damage is IOException or UnauthorizedAccessException or ArgumentException or FormatException) { return null; }
    }

    private static KeptResult ReadHead(string file, UInt128? key)
    {
        using var stream = File.OpenRead(file);
        using var reader = new BinaryReader(stream, Encoding.UTF8);
        int length = reader.ReadInt32();
        var writtenKey = new UInt128(reader.ReadUInt64(), reader.ReadUInt64());
        if (key != null && key != writtenKey) return null;

        var result = new KeptResult { Told = ReadFacts(reader), Asked = ReadFacts(reader), Expected = ReadFacts(reader) };
        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            var asset = new KeptAsset(reader.ReadString(), reader.ReadString(), (AssetKind)reader.ReadByte(),
                new UInt128(reader.ReadUInt64(), reader.ReadUInt64()), reader.ReadInt32());
            if (reader.ReadBoolean())
                asset = asset with { Atlas = reader.ReadString(),
                    Border = new SpriteBorder(reader.ReadInt16(), reader.ReadInt16(), reader.ReadInt16(), reader.ReadInt16()) };
            result.Assets.Add(asset);
        }
        result.PlaceData(file, sizeof(int) + length);
        return result;
    }

    private byte[] WriteHead(UInt128 key)
    {
        var head = new MemoryStream();
        using var writer = new BinaryWriter(head, Encoding.UTF8);
        writer.Write((ulong)(key >> 64));
        writer.Write((ulong)key);
        WriteFacts(writer, Told);
        WriteFacts(writer, Asked);
        WriteFacts(writer, Expected);
        writer.Write(Assets.Count);
        foreach (var asset in Assets)
        {
            writer.Write(asset.Bundle);
            writer.Write(asset.Name);
            writer.Write((byte)asset.Kind);
            writer.Write((ulong)(asset.Hash >> 64));
            writer.Write((ulong)asset.Hash);
            writer.Write(asset.Length);
            writer.Write(asset.Atlas != null);
            if (asset.Atlas == null) continue;
            writer.Write(asset.Atlas);
            foreach (int edge in (ReadOnlySpan<int>)[asset.Border.left, asset.Border.top, asset.Border.right, asset.Border.bottom]) writer.Write((short)edge);
        }
        return head.ToArray();
    }

    private static void WriteFacts(BinaryWriter writer, Dictionary<string, string> facts)
    {
        writer.Write(facts.Count);
        foreach (var (fact, value) in facts)
        {
            writer.Write(fact);
            writer.Write(value != null);
            writer.Write(value ?? "");
        }
    }

    private static Dictionary<string, string> ReadFacts(BinaryReader reader)
    {
        var facts = new Dictionary<string, string>();
        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            string fact = reader.ReadString();
            bool isKnown = reader.ReadBoolean();
            string value = reader.ReadString();
            facts.Add(fact, isKnown ? value : null);
        }
        return facts;
    }

    private void PlaceData(string file, long start)
    {
        foreach (var asset in Assets)
        {
            (asset.File, asset.Start) = (file, start);
            start += asset.Length;
        }
    }
}
