namespace Tests.Core;

public sealed class PatternTextureTests : WorldTest
{
    private static string Drawn(PatternTexture pattern)
    {
        pattern.Draw();
        var picture = pattern.GetTexture().picture;
        return string.Join('/', picture.pixels.Chunk(4).Select(static pixel => pixel[3] == 0 ? '.' : pixel[0] > 0 ? 'r' : 'b')
            .Chunk(picture.width).Select(static row => new string(row)));
    }

    [Fact]
    public void ShapesAreDrawnInPlaceAndClippedAtTheEdge()
    {
        var red = new Color(1, 0, 0);
        var pattern = new PatternTexture(5, 3);
        pattern.SetPixel(1, 0, red, false);
        Assert.Equal(".r.../...../.....", Drawn(pattern));
        int version = pattern.GetTexture().version;
        pattern.Rectangle(Color.black, new Rect(1.9f, 1, 2.9f, 5));
        Assert.Equal(".r.../.bbbb/.bbbb", Drawn(pattern));
        Assert.NotEqual(version, pattern.GetTexture().version);

        pattern.Fill(Color.clear);
        pattern.TextureDraw(new Texture(new Picture(2, 2, [255, 0, 0, 255, 0, 0, 0, 0, 0, 0, 0, 255, 255, 0, 0, 255])), 3, 1);
        pattern.TextureDraw(new Texture(new Picture(1, 1, [255, 0, 0, 255])), 5, 0);
        Assert.Equal("...../...r./...br", Drawn(pattern));

        pattern.Fill(Color.clear);
        pattern.Circle(2, 1, red, 1, 1, 0, 180); // the right half
        Assert.Equal("..r../...r./..r..", Drawn(pattern));
    }

    [Fact]
    public void ColoursAreBlended()
    {
        var pattern = new PatternTexture(1, 1);
        pattern.Fill(new Color(0, 0, 1));
        pattern.SetPixel(0, 0, new Color(1, 0, 0, 0.2f), true);
        pattern.Draw();
        Assert.Equal([51, 0, 204, 255], pattern.GetTexture().picture.pixels);
    }

    [Theory]
    [InlineData(175, 170, -170, true)]
    [InlineData(-175, 170, 190, true)]
    [InlineData(0, 170, -170, false)]
    [InlineData(-1, 0, 180, false)]
    [InlineData(-1, 0, 360, true)]
    public void SectorsCanCross180Degrees(float angle, float start, float end, bool isHit) => Assert.Equal(isHit, PatternTexture.CircleHit(angle, start, end));
}
