namespace Tests.Core;

public class TextTests
{
    [Fact]
    public void TextsAreCutWidenedAndGrouped()
    {
        Assert.Equal("－１２．５＋a", "-12.5+a".ToBigNumber());
        Assert.Equal("abc\ndef\ng\n", "abcdefg".ToMultiline(3));
        Assert.Equal("", ((string)null).ToMultiline(3));
        Assert.Equal(["abc", "def", "g"], "abcdefg".Separate(3));
        Assert.Equal(["123.456.789", "123.4", ""], new[] { "123456789", "1234", "" }.Select(id => id.AddUserIdPeriod()));
        Assert.Equal("12,345 200000001 0.5 x", "{0} {1:D} {2} {3}".Fill(12345, 200000001ul, 0.5f, "x"));
        Assert.Equal(4, StringUtil.GetStringMultiByte2("aあb"));
        Assert.Equal((7, 12, null), (ParseUtil.Int.SafeParse("12x", 7), ParseUtil.Int.SafeParse("12", 7), ParseUtil.Float.TryParse("")));
        Assert.True(ParseUtil.Bool.TryParse("TRUE"));
    }

    [Theory]
    [InlineData("http://a/", "/b", "http://a/b")]
    [InlineData("http://a", "/b", "http://a/b")]
    [InlineData("http://a", "b", "http://a/b")]
    [InlineData("http://a", "", "")]
    public void AddressesAreJoined(string url, string path, string whole) => Assert.Equal(whole, url.UrlCombine(path));

    [Fact]
    public void AddressesTakeParameters()
    {
        Assert.Equal("a?id=7&name=x%26id%3D8", "a".AddQueryParameter([new("id", 7), new("none", null), new("name", "x&id=8")]));
        Assert.Equal("a?b=1&c=2", "a?b=1".AddQueryString("c", 2));
        Assert.Throws<ArgumentException>(() => "a".AddQueryString("", 1));
        Assert.Throws<ArgumentNullException>(() => "a".AddQueryString("b", null));
    }

    [Theory]
    [InlineData("#FF8000", 1, 128 / 255f, 0, 1)]
    [InlineData("#0f08", 0, 1, 0, 136 / 255f)]
    [InlineData("red", 1, 0, 0, 1)]
    [InlineData("FF8000", 0, 0, 0, 0)]
    [InlineData("#FF80", 1, 1, 136 / 255f, 0)]
    [InlineData("no colour", 0, 0, 0, 0)]
    [InlineData("grey", 128 / 255f, 128 / 255f, 128 / 255f, 1)]
    public void ColoursAreRead(string text, float r, float g, float b, float a) => Assert.Equal(new Color(r, g, b, a), text.ToColor());

    [Fact]
    public void ColoursAreWritten()
    {
        var red = new Color(1, 0, 0);
        Assert.Equal(("FFFF0000", "#ff0000ff", "7F7F7F"), (red.ToARGBString(), red.ToRichTextString(), Color.grey.ToRGBString()));
        Color[] colors = [red, Color.white, Color.black, new(0.2f, 0.6f, 0.4f), new(0.1f, 0.2f, 0.9f), new(0.9f, 0.1f, 0.5f)];
        foreach (var color in colors)
        {
            var back = Utility.HsvExtensions.ToHsv(color).ToColor();
            Assert.Equal((color.r, color.g, color.b), (MathF.Round(back.r, 5), MathF.Round(back.g, 5), MathF.Round(back.b, 5)));
        }
        Assert.Equal((red, new Color(0, 1, 0)), (Utility.Hsv.ToColor(1.5f, 1, 1), Utility.Hsv.ToColor(1 / 3f, 1, 1)));
    }

    [Theory]
    [InlineData("<a><b>1</b><b>2</b></a>", """{ "a": {"b": [ "1", "2" ] }}""")]
    [InlineData("""<a z="1" b="it's"><c/>text<d e="/"> x </d></a>""",
        """{ "a": {"b": "it\u0027s", "c": null, "d": {"e": "\/", "value": "x" }, "value": "text", "z": "1" }}""")]
    [InlineData("<a/>", """{ "a": {}}""")]
    public void XmlBecomesJson(string xml, string json) => Assert.Equal(json, JsonConverter.XmlParse(xml));

    [Fact]
    public void BinaryValuesAreReadInOrder()
    {
        var data = new BinDataImport([1, 0, 0, 0, 0xFF, 0xFF, 0xFF, (byte)'a', (byte)'b', 0, 9, (byte)'c', 0]);
        Assert.Equal((1, -1, 255), (data.GetInt(), data.GetShort(), data.GetByte()));
        Assert.Equal(("ab", "c", true), (data.GetLenString(4), data.GetString(), data.isEnd()));
        Assert.ThrowsAny<Exception>(() => data.GetByte());
    }

    [Theory]
    [InlineData("1.4.1", "1.4.1", true)]
    [InlineData("1.4.2", "1.4.1", false)]
    [InlineData("1.4.10", "1.5.0", true)]
    [InlineData("1.10.0", "1.9.9", false)]
    [InlineData("2", "1.9.9", false)]
    [InlineData("1.4", "1.4.0", true)]
    [InlineData("", "1.4.0", false)]
    [InlineData(null, "1.4.0", false)]
    [InlineData("1.4.0", "1.x.0", false)]
    public void VersionsAreComparedPartByPart(string data, string rom, bool expected) =>
        Assert.Equal(expected, VersionUtility.CompareTo(data, rom, 3));
}
