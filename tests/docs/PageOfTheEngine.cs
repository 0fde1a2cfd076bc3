using System.Text.RegularExpressions;
using Tests.Contents;

namespace Tests;

/// <summary>Checks that the examples in docs/engine.md can be packed and compiled, and that they equal the files of the game or of this folder.</summary>
public sealed partial class PageOfTheEngine
{
    /// <summary>Matches a file name on a line of its own, followed by a code block with the file's text.</summary>
    [GeneratedRegex(@"^`(?<name>[\w/.]+)`\n+```\w*\n(?<text>.*?)^```", RegexOptions.Multiline | RegexOptions.Singleline)]
    private static partial Regex Example();

    private static IEnumerable<(string Name, string Text)> Examples =>
        Example().Matches(Repository.Sources.ReadText("docs/engine.md")).Select(match => (match.Groups["name"].Value, match.Groups["text"].Value));

    public static PackedSources Sources()
    {
        const string Look = "layouts/styles/look.layout";
        var sources = new PackedSources().Write(Look, Repository.Sources.ReadText("content/" + Look));
        foreach (var (name, text) in Examples.Where(example => example.Name.StartsWith("content/")
            && !Repository.Sources.Exists(example.Name))) sources.Write(name["content/".Length..], text);
        return sources;
    }

    [Fact]
    public void ExamplesOfTheGuideArePackedAndCompiled()
    {
        using var sources = Sources();
        Assert.Empty(sources.Pack());
        foreach (var (name, text) in Examples.Where(example => Repository.Sources.Exists(example.Name))) Assert.Equal(Repository.Sources.ReadText(name), text);
        var code = Examples.Where(example => example.Name.EndsWith(".cs")).ToList();
        Assert.Equal(3, code.Count);
        foreach (var (name, text) in code) Assert.Equal(Repository.Sources.ReadText("tests/docs/" + Path.GetFileName(name)), text);
    }
}
