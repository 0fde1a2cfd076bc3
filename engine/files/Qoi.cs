using System.Buffers.Binary;

namespace Engine;

/// <summary>The "Quite OK Image" format: lossless, small for flat colours, and several times faster to read than PNG.</summary>
public static class Qoi
{
    /// <summary>The number of bytes that <see cref="SizeOf"/> needs.</summary>
    public const int HeaderSize = 14;

    private static readonly byte[] End = [0, 0, 0, 0, 0, 0, 0, 1];

    public static byte[] Encode(Picture picture)
    {
        var output = new MemoryStream(HeaderSize + picture.pixels.Length / 4);
        Span<byte> header = stackalloc byte[HeaderSize];
        "qoif"u8.CopyTo(header);
        BinaryPrimitives.WriteInt32BigEndian(header[4..], picture.width);
        BinaryPrimitives.WriteInt32BigEndian(header[8..], picture.height);
        header[12] = 4;
        output.Write(header);

        var seen = new uint[64];
        uint previous = 0xFF000000;
        int run = 0;
        var pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(picture.pixels);
        foreach (uint pixel in pixels)
        {
            if (pixel == previous)
            {
                if (++run == 62) { output.WriteByte((byte)(0xC0 | 61)); run = 0; }
                continue;
            }
            if (run > 0) { output.WriteByte((byte)(0xC0 | run - 1)); run = 0; }

            int slot = Slot(pixel);
            if (seen[slot] == pixel) output.WriteByte((byte)slot);
            else
            {
                seen[slot] = pixel;
                WriteDifference(output, pixel, previous);
            }
            previous = pixel;
        }
        if (run > 0) output.WriteByte((byte)(0xC0 | run - 1));
        output.Write(End);
        return output.ToArray();
    }

    private static void WriteDifference(MemoryStream output, uint pixel, uint previous)
    {
        if (pixel >> 24 != previous >> 24)
        {
            output.WriteByte(0xFF);
            output.WriteByte((byte)pixel);
            output.WriteByte((byte)(pixel >> 8));
            output.WriteByte((byte)(pixel >> 16));
            output.WriteByte((byte)(pixel >> 24));
            return;
        }
        int r = (sbyte)(pixel - previous), g = (sbyte)((pixel >> 8) - (previous >> 8)), b = (sbyte)((pixel >> 16) - (previous >> 16));
        if (r is >= -2 and <= 1 && g is >= -2 and <= 1 && b is >= -2 and <= 1)
        {
            output.WriteByte((byte)(0x40 | r + 2 << 4 | g + 2 << 2 | b + 2));
        }
        else if (g is >= -32 and <= 31 && r - g is >= -8 and <= 7 && b - g is >= -8 and <= 7)
        {
            output.WriteByte((byte)(0x80 | g + 32));
            output.WriteByte((byte)(r - g + 8 << 4 | b - g + 8));
        }
        else
        {
            output.WriteByte(0xFE);
            output.WriteByte((byte)pixel);
            output.WriteByte((byte)(pixel >> 8));
            output.WriteByte((byte)(pixel >> 16));
        }
    }

    public static (int width, int height) SizeOf(ReadOnlySpan<byte> data) =>
        (BinaryPrimitives.ReadInt32BigEndian(data[4..]), BinaryPrimitives.ReadInt32BigEndian(data[8..]));

    /// <summary>Throws <see cref="InvalidDataException"/> for data that is damaged or not in this format.</summary>
    public static Picture Decode(ReadOnlySpan<byte> data)
    {
        var (width, height) = CheckSize(data);
        var bytes = GC.AllocateUninitializedArray<byte>(width * height * 4);
        Decode(data, bytes);
        return new Picture(width, height, bytes);
    }

    /// <summary>Decodes into an existing picture of the same size.</summary>
    public static void DecodeInto(ReadOnlySpan<byte> data, Picture picture)
    {
        if (CheckSize(data) != (picture.width, picture.height)) throw new InvalidDataException("not as large as the picture before");
        Decode(data, picture.pixels);
    }

    /// <summary>Decodes into memory outside the managed heap.</summary>
    internal static LentPixels Unpack(ReadOnlySpan<byte> data)
    {
        var (width, height) = CheckSize(data);
        var pixels = new LentPixels(width * height * 4);
        Decode(data, pixels.span);
        return pixels;
    }

    private static (int width, int height) CheckSize(ReadOnlySpan<byte> data)
    {
        if (data.Length < HeaderSize + End.Length || !data.StartsWith("qoif"u8)) throw new InvalidDataException("not a QOI picture");
        var (width, height) = SizeOf(data);
        return width > 0 && height > 0 && (long)width * height <= 1 << 28 ? (width, height) : throw new InvalidDataException("impossible picture size");
    }

    private static void Decode(ReadOnlySpan<byte> data, Span<byte> bytes)
    {
        var pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bytes);
        Span<uint> seen = stackalloc uint[64];
        seen.Clear();
        uint pixel = 0xFF000000;
        int at = HeaderSize, last = data.Length - End.Length;
        for (int i = 0; i < pixels.Length;)
        {
            // Codes of several bytes may be read beyond the data: the eight bytes of the end mark follow.
            if (at >= last) throw new InvalidDataException("the picture ends too early");
            byte code = data[at++];
            int count = 1;
            if (code == 0xFE) { pixel = pixel & 0xFF000000 | data[at] | (uint)data[at + 1] << 8 | (uint)data[at + 2] << 16; at += 3; }
            else if (code == 0xFF) { pixel = data[at] | (uint)data[at + 1] << 8 | (uint)data[at + 2] << 16 | (uint)data[at + 3] << 24; at += 4; }
            else if (code < 0x40) pixel = seen[code];
            else if (code < 0x80) pixel = Moved(pixel, (code >> 4 & 3) - 2, (code >> 2 & 3) - 2, (code & 3) - 2);
            else if (code < 0xC0)
            {
                int g = (code & 63) - 32, rest = data[at++];
                pixel = Moved(pixel, g + (rest >> 4) - 8, g, g + (rest & 15) - 8);
            }
            else count = Math.Min((code & 63) + 1, pixels.Length - i);

            seen[Slot(pixel)] = pixel;
            if (count == 1) pixels[i++] = pixel;
            else { pixels.Slice(i, count).Fill(pixel); i += count; }
        }
    }

    private static uint Moved(uint pixel, int r, int g, int b) =>
        pixel & 0xFF000000 | (byte)(pixel + r) | (uint)(byte)((pixel >> 8) + g) << 8 | (uint)(byte)((pixel >> 16) + b) << 16;

    private static int Slot(uint pixel) =>
        (int)((pixel & 255) * 3 + (pixel >> 8 & 255) * 5 + (pixel >> 16 & 255) * 7 + (pixel >> 24) * 11) & 63;
}
