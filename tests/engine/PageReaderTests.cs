namespace Tests.Engines;

public class PageReaderTests
{
    private const string Address = "https://scouts.example/webview/news/detail.html?id=1";

    /// <summary>Returns the parts of a page in one line, each with its kind or marker and its markup.</summary>
    private static string Outline(string html) => string.Join(" | ", PageReader.Read(html, Address).parts.Select(static part => part.kind switch
    {
        PagePartKind.Row => "row " + string.Join(", ", part.cells.Select(static cell => cell.text)),
        PagePartKind.Picture => $"picture {part.source}",
        PagePartKind.Button => $"button {part.text} {part.link}",
        PagePartKind.Rule => "rule",
        _ => (part.heading > 0 ? $"h{part.heading} " : "") + (part.marker == null ? "" : $"*{part.marker} ") + part.text,
    }));

    [Theory]
    [InlineData("<title>x</title><h1>A &amp; B</h1>one\n  two<br>three<!-- <p> --><script>'<p>'</script>", "h1 A & B | one two\nthree")]
    [InlineData("<p>one<p><b>two</b> <i>three<ul><li>a<li>b</ul><ol><li>c</li><li>d</ol>e", "one | [b]two[/b] [i]three[/i] | * a | * b | *1. c | *2. d | e")]
    [InlineData("<table><tr><th>n<th>price<tr><td>1<td>2 <b>coins</b></table>after", "row [b]n[/b], [b]price[/b] | row 1, 2 [b]coins[/b] | after")]
    [InlineData("a<img src=../b.png>b<hr><a class=button href='/c'>go</a>c", "a | picture https://scouts.example/webview/b.png | b | rule | button go https://scouts.example/c | c")]
    [InlineData("<span style='color: #f00; font-weight:bold'>x</span><font color=teal>y</font><span style=display:none>z</span>", "[FF0000][b]x[/b][-][008080]y[-]")]
    [InlineData("1 < 2 <3 <unknown x='>'>in</unknown> </nothing> <i title=\"open>left</i>", "1 < 2 <3 in [i]left[/i]")]
    [InlineData("<a href='javascript:x()'>a</a><a href='file:///etc/passwd'>b</a><img src='file:///x.png'><a href='data:text/html,x'>c</a><a href='#top'>d</a>", "abcd")]
    public void HtmlIsConvertedIntoPageParts(string html, string expected) => Assert.Equal(expected, Outline(html));

    [Fact]
    public void PageTextIsNeverReadAsMarkup()
    {
        const string Text = @"[url=0]a[/url] [b] [ff0000] C:\new [[i]] [-]";
        var shown = new Markup();
        shown.Read(Assert.Single(PageReader.Read(Text, Address).parts).text.Replace("\\n", "\n"), true);
        Assert.Equal(Text, string.Concat(shown.characters.Select(static character => (char)character.code)));
        Assert.Equal(default, Assert.Single(shown.styles));
    }

    [Theory]
    [InlineData("<div><b>x")]
    [InlineData("<")]
    [InlineData("<a '")]
    [InlineData("<a \"=x>")]
    [InlineData("<!--")]
    [InlineData("<td>x")]
    [InlineData("語")]
    [InlineData("<p>x<img src=a>")]
    public void HugeAndBrokenPagesAreReadQuicklyAndWithinLimits(string piece)
    {
        var before = Environment.CpuUsage.TotalTime;
        var page = PageReader.Read(string.Concat(Enumerable.Repeat(piece, 2_000_000 / piece.Length)), Address);
        Assert.InRange(Environment.CpuUsage.TotalTime - before, TimeSpan.Zero, TimeSpan.FromSeconds(30));
        Assert.True(page.parts.Count <= 4001);
        Assert.All(page.parts, static part => Assert.True(part.cells == null ? part.text == null || part.text.Length < 200_000 : part.cells.Count <= 12));
    }
}
