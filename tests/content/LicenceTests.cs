using System.Text.Json;
using System.Text.RegularExpressions;
using static Tests.Contents.Repository;

namespace Tests.Contents;

public sealed partial class LicenceTests
{
    /// <summary>The name of each package or font begins with the name of its licence file.</summary>
    [Fact]
    public void EveryShippedPackageAndFontHasItsLicence()
    {
        using var built = JsonDocument.Parse(Sources.ReadText(".build/bin/Desktop/release/PaperScouts.deps.json"));
        var packages = built.RootElement.GetProperty("libraries").EnumerateObject()
            .Where(static library => library.Value.GetProperty("type").GetString() == "package").Select(static library => library.Name);
        var fonts = Font.Matches(Sources.ReadText("content/painter/skin/kit/fonts.txt")).Select(static font => font.Groups[1].Value);
        string[] texts = [.. Sources.Find(".build/content/licences", "*.txt").Select(Path.GetFileNameWithoutExtension)], needed = [.. packages, .. fonts];
        Assert.True(needed.Length > 12, string.Join(' ', needed));
        Assert.DoesNotContain(needed, name => !Array.Exists(texts, text => name.StartsWith(text)));
    }

    [GeneratedRegex("(?m)^[^# ]+ (\\S+)")]
    private static partial Regex Font { get; }
}
