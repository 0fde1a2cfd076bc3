namespace Tests.Contents;

public class QoiTests
{
    [Fact]
    public void PictureIsUnchangedAfterEncoding()
    {
        var random = new Random(7);
        var pixels = new byte[64 * 40 * 4];
        // Flat areas, gradients, noise and changing alpha use every operation of the format.
        for (int i = 0; i < pixels.Length; i++)
            pixels[i] = (i / 1280 % 4) switch { 0 => 200, 1 => (byte)(i / 4), 2 => (byte)random.Next(256), _ => i % 4 == 3 ? (byte)255 : (byte)(i / 8) };
        var picture = Qoi.Decode(Qoi.Encode(new Picture(64, 40, pixels)));
        Assert.Equal((64, 40), (picture.width, picture.height));
        Assert.Equal(pixels, picture.pixels);
    }

    [Fact]
    public void DamagedDataIsRefused()
    {
        byte[] data = Qoi.Encode(new Picture(9, 9, new byte[9 * 9 * 4]));
        Assert.Throws<InvalidDataException>(() => Qoi.Decode(data.AsSpan(0, 20)));
        Assert.Throws<InvalidDataException>(() => Qoi.Decode("no picture at all, just text"u8));
    }
}
