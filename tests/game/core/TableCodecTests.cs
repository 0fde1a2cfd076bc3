using System.Text;

namespace Tests.Core;

public class TableCodecTests
{
    [Theory]
    [InlineData(0, 1)]
    [InlineData(4, 5)]
    [InlineData(5, 5)]
    [InlineData(300, 8)]
    public void RepeatedBytesArePackedToTheirKnownSize(int length, int packed)
    {
        byte[] source = Enumerable.Repeat((byte)0x41, length).ToArray();
        byte[] result = Deflate.Encode(source);
        Assert.Equal(packed, result.Length);
        Assert.Equal(source, Deflate.Decode(result));
        if (length == 300) Assert.Equal([0, 0x41, 0, 1, 255, 0, 1, 44], result);
    }

    [Fact]
    public void PackingMatchesASlowReferenceSearch()
    {
        var random = new Random(5);
        for (int round = 0; round < 40; round++)
        {
            // Few different bytes cause many long matches. With all 256 values, the escape value occurs in the data.
            var source = new byte[random.Next(1500)];
            for (int i = 0; i < source.Length; i++)
                source[i] = i > 300 && random.Next(4) != 0 ? source[i - 1 - round * 7] : (byte)random.Next(round % 2 == 0 ? 3 : 256);
            byte[] packed = Deflate.Encode(source);
            Assert.Equal(PackSlowly(source), packed);
            Assert.Equal(source, Deflate.Decode(packed));
        }
    }

    private static byte[] PackSlowly(byte[] source)
    {
        byte escape = (byte)Enumerable.Range(0, 256).MinBy(value => source.Count(b => b == value));
        var output = new List<byte> { escape };
        for (int p = 0; p < source.Length;)
        {
            int length = 0, distance = 0;
            for (int d = 1; d <= Math.Min(255, p); d++)
            {
                int common = 0;
                while (common < 255 && p + common < source.Length && source[p - d + common] == source[p + common]) common++;
                if (common > length) (length, distance) = (common, d);
            }
            if (length >= 4) output.AddRange([escape, (byte)distance, (byte)length]);
            else
            {
                output.Add(source[p]);
                if (source[p] == escape) output.Add(0);
                length = 1;
            }
            p += length;
        }
        return output.ToArray();
    }

    [Fact]
    public void TableIsRestoredFromItsObfuscatedForm()
    {
        const string text = """{"datas":[{"id":1,"name":"折り紙"},{"id":2,"name":"折り紙"}]}""";
        byte[] scrambled = ObfuscatedText.Encode(text, 0x01020304);
        Assert.Equal([4, 3, 2, 1], scrambled[..4]);
        Assert.Equal(scrambled, ObfuscatedText.Encode(text, 0x01020304));
        Assert.Equal(text, ObfuscatedText.Decode(scrambled));
        Assert.Equal(text, ObfuscatedText.DecodeToString(ObfuscatedText.EncodeToString(text)));
        Assert.Equal(5, ObfuscatedText.EncodeFromBin([]).Length);
        Assert.Empty(ObfuscatedText.DecodeToBin(ObfuscatedText.EncodeFromBin([])));
    }

    [Theory]
    [InlineData(new byte[0])]
    [InlineData(new byte[] { 0, 0 })]
    [InlineData(new byte[] { 0, 65, 0, 1 })]
    [InlineData(new byte[] { 0, 65, 0, 2, 4 })]
    public void DamagedDataFails(byte[] packed) => Assert.ThrowsAny<Exception>(() => Deflate.Decode(packed));
}
