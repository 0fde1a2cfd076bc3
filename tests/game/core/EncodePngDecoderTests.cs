namespace Tests.Core;

public sealed class EncodePngDecoderTests : WorldTest
{
    private static readonly byte[] Png = new Picture(6, 3, [.. Enumerable.Range(0, 72).Select(i => (byte)(i | 3))]).EncodePng();
    private static readonly byte[] Header = [.. new EncodePngDecoder.DecodeHeader(EncodePngDecoder.TextureFormat.RGBA32).m_Buffer.SelectMany(slot => slot.WriteData)];

    [Fact]
    public void PictureBehindItsHeaderIsDecoded()
    {
        Assert.Equal([0, 0, 0, 32, .. "PKXP"u8, 0, 0, 0, 1, 0, 0, 0, 4, .. new byte[16]], Header);
        byte[] longer = [0, 0, 0, 40, .. new byte[36]]; // the mark and the version aren't checked
        foreach (byte[] header in new[] { Header, longer })
        {
            var texture = EncodePngDecoder.Decode(new DataAsset([.. header, .. Png]) { name = "lantern" });
            Assert.Equal((6, 3, "lantern"), (texture.width, texture.height, texture.name));
            Assert.Equal(Picture.Decode(Png).pixels, texture.picture.pixels);
        }
        Assert.Null(EncodePngDecoder.Decode(null));
        Assert.True(EncodePngDecoder.IsIHDR(Png, 12));
        Assert.Equal("0A-1A-0A-0D", EncodePngDecoder.ReadString(Png, 4, 4));
    }

    [Fact]
    public void DamagedPicturesAreErrors()
    {
        byte[][] damaged = [[], [0, 0, 0], [.. Header, .. Png[..20]], [255, 255, 255, 255, .. Png], [127, 255, 255, 255, .. Png], [.. Header, .. new byte[80]]];
        foreach (byte[] file in damaged) Assert.Throws<InvalidDataException>(() => EncodePngDecoder.Decode(new DataAsset(file)));
    }

    [Theory]
    [InlineData(8, 2, 3)]
    [InlineData(8, 6, 4)]
    [InlineData(16, 2, 4)]
    public void OnlyEightBitRgbNeedsNoAlpha(int depth, int color, int format) => Assert.Equal(format, (int)EncodePngDecoder.GetPngTextureFormat(depth, color));
}
