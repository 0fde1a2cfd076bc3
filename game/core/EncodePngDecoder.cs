using System.Buffers.Binary;
using System.Runtime.InteropServices;

/// <summary>Reads pictures that follow a special header: its length, "PXKP" backwards, its version, the intended format and four unused numbers.</summary>
[Offered]
public static class EncodePngDecoder
{
    public const int SIZE_SIGNATURE = 8, SIZE_IHDR = 25, SIZE_IHDR_CHUNK = 4, SIZE_IHDR_CODE = 4, SIZE_IHDR_WIDTH = 4, SIZE_IHDR_HEIGHT = 4,
        SIZE_IHDR_DEPTH = 1, SIZE_IHDR_COLOR = 1, SIZE_BUFFER = 8, VERSION = 1;

    public enum Header { Size, Code, Version, Format, Padding_1, Padding_2, Padding_3, Padding_4 }

    public enum TextureFormat { RGB24 = 3, RGBA32 = 4 }

    /// <summary>A number of the header, and its parts, starting with the least significant byte.</summary>
    [StructLayout(LayoutKind.Explicit)]
    public struct Union
    {
        [FieldOffset(0)] public int int0;
        [FieldOffset(0)] public byte byte0;
        [FieldOffset(1)] public byte byte1;
        [FieldOffset(2)] public byte byte2;
        [FieldOffset(3)] public byte byte3;
        [FieldOffset(0)] public char char0;
        [FieldOffset(2)] public char char1;
        [FieldOffset(0)] public short short0;
        [FieldOffset(2)] public short short1;

        /// <summary>The bytes in the order of the file, most significant first.</summary>
        public readonly byte[] WriteData => [byte3, byte2, byte1, byte0];
    }

    public sealed class DecodeHeader
    {
        public readonly Union[] m_Buffer = new Union[SIZE_BUFFER];

        public DecodeHeader(TextureFormat format)
        {
            this[Header.Size].int0 = GetSize;
            this[Header.Code] = new Union { byte0 = (byte)'P', byte1 = (byte)'X', byte2 = (byte)'K', byte3 = (byte)'P' };
            this[Header.Version].int0 = VERSION;
            this[Header.Format].int0 = (int)format;
        }

        public int GetSize => m_Buffer.Length * sizeof(int);

        public ref Union this[Header slot] => ref m_Buffer[(int)slot];
    }

    /// <summary>Returns null if there is no asset, and throws if the asset contains no complete picture.</summary>
    public static Texture Decode(DataAsset asset)
    {
        if (asset == null) return null;
        byte[] bytes = asset.bytes;
        int start = bytes.Length < sizeof(int) ? -1 : ReadInt(bytes, 0);
        if (start < 0 || start > bytes.Length - SIZE_SIGNATURE - SIZE_IHDR) throw new InvalidDataException($"{asset.name} is too short for a picture");
        var picture = Picture.Decode(bytes[start..]) ?? throw new InvalidDataException($"{asset.name} has a damaged picture");
        return new Texture(picture) { name = asset.name };
    }

    public static int ReadInt(byte[] bytes, int index) => BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(index));

    public static bool IsIHDR(byte[] bytes, int index) => bytes.AsSpan(index, SIZE_IHDR_CODE).SequenceEqual("IHDR"u8);

    /// <summary>Formats bytes as hexadecimal digits, last byte first, such as "0D-0A".</summary>
    public static string ReadString(byte[] bytes, int index, int length) => BitConverter.ToString(bytes.AsSpan(index, length).ToArray().Reverse().ToArray());

    public static TextureFormat GetPngTextureFormat(int depth, int color) => (depth, color) == (8, 2) ? TextureFormat.RGB24 : TextureFormat.RGBA32;
}
