using System.Buffers.Binary;
using Utility;

/// <summary>
/// The compression of tables, which isn't compatible with zlib. The first byte is the escape value. After it, every other value stands for itself. The escape
/// value is followed by 0 if it stands for itself, or by a distance and a count for a copy of earlier output.
/// </summary>
public static class Deflate
{
    private const int MaxReach = 255;
    private const int MinMatch = 4;

    public static byte[] Encode(byte[] src)
    {
        byte escape = RarestByte(src);
        var output = new MemoryStream(src.Length + 1);
        output.WriteByte(escape);
        var earlier = new MatchFinder(src);
        for (int p = 0; p < src.Length;)
        {
            var (distance, length) = earlier.Longest(p);
            if (length >= MinMatch)
            {
                output.WriteByte(escape);
                output.WriteByte((byte)distance);
                output.WriteByte((byte)length);
            }
            else
            {
                length = 1;
                output.WriteByte(src[p]);
                if (src[p] == escape) output.WriteByte(0);
            }
            for (int end = p + length; p < end; p++) earlier.Remember(p);
        }
        return output.ToArray();
    }

    public static byte[] Decode(byte[] src) => Decode(src, 0, null);

    /// <summary>Decodes from a position on. With a key stream, each byte is unscrambled first.</summary>
    internal static byte[] Decode(byte[] src, int at, RandomMT key)
    {
        var output = new ResizableArray<byte>(src.Length * 4, src.Length);
        byte escape = Read();
        while (at < src.Length)
        {
            byte value = Read();
            if (value != escape)
            {
                output.Add(value);
                continue;
            }
            byte distance = Read();
            if (distance == 0) output.Add(escape);
            else output.AddCopy(output.Length - distance, Read());
        }
        return output.ToArray();

        byte Read() => (byte)(src[at++] ^ (key == null ? 0 : key.Next()));
    }

    private static byte RarestByte(byte[] src)
    {
        var counts = new int[256];
        foreach (byte value in src) counts[value]++;
        return (byte)Array.IndexOf(counts, counts.Min());
    }

    /// <summary>Stores the last 255 positions by their next four bytes, so that not every distance has to be tried.</summary>
    private sealed class MatchFinder(byte[] src)
    {
        private const int Slots = 4096;

        private readonly int[] latest = Filled(Slots);
        private readonly int[] previous = Filled(MaxReach + 1);

        private static int[] Filled(int size)
        {
            var positions = new int[size];
            Array.Fill(positions, -1);
            return positions;
        }

        /// <summary>Returns the nearest of the longest matches.</summary>
        public (int distance, int length) Longest(int p)
        {
            if (p > src.Length - MinMatch) return default;
            var ahead = src.AsSpan(p, Math.Min(MaxReach, src.Length - p));
            int distance = 0, length = 0;
            for (int from = latest[Slot(p)]; from >= 0 && p - from <= MaxReach && length < ahead.Length; from = previous[from & MaxReach])
            {
                int common = ahead.CommonPrefixLength(src.AsSpan(from, ahead.Length));
                if (common > length) (distance, length) = (p - from, common);
            }
            return (distance, length);
        }

        public void Remember(int p)
        {
            if (p > src.Length - MinMatch) return;
            ref int slot = ref latest[Slot(p)];
            previous[p & MaxReach] = slot;
            slot = p;
        }

        private int Slot(int p) => (int)(BinaryPrimitives.ReadUInt32LittleEndian(src.AsSpan(p)) * 2654435761 >> 20);
    }
}
