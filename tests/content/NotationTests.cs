using Content;

namespace Tests.Contents;

public class NotationTests
{
    [Fact]
    public void TextIsParsedIntoWordsValuesAndSettings()
    {
        var root = Node.Parse("a.txt", """
            courier slim id=10013      // note
              hair=swept,brown
              scarf "red, \"long\""
            other
            """);
        Assert.Equal(["courier", "other"], root.Children.Select(child => child.Word));
        var courier = root.Children[0];
        Assert.Equal(["slim"], courier.Values);
        Assert.Equal(10013, courier.Number("id"));
        Assert.Equal("swept,brown", courier.Text("hair"));
        Assert.Equal("red, \"long\"", courier.Children.Single().Values.Single());
    }

    [Theory]
    [InlineData("a\n   b", 2)]
    [InlineData("a\n    b", 2)]
    [InlineData("a x=1\n  x=2", 2)]
    [InlineData("a=1", 1)]
    [InlineData("a \"b", 1)]
    public void ErrorNamesItsLine(string source, int line) =>
        Assert.Equal(line, Assert.Throws<PackException>(() => Node.Parse("a.txt", source)).Line);
}
