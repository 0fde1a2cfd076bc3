using System.Text.RegularExpressions;
using Content;
using static Tests.Contents.Repository;

namespace Tests.Games;

public sealed partial class LeftoverTests
{
    private static readonly string[] Programs = ["Engine", "pack", "PaperScouts", "PaperScoutsServer"];

    /// <summary>Tools that find some of their own code by reflection, so all of it counts as used.</summary>
    private static readonly string[] Tools = ["look", "pack", "speed"];

    /// <summary>
    /// Code that runs without being called by name: entry points, static initialisers, and components of stories, whose layouts the packer writes.
    /// </summary>
    private static readonly string[] Beginnings = ["Main", "<Main>$", ".cctor", nameof(StoryDataSprite), nameof(StoryDataTexture)];

    [Fact]
    public void UnusedCodeIsMarkedAsOfferedOrRemoved()
    {
        var (game, others) = (new MarkedCode("Game"), Programs.Select(static program => new MarkedCode(program)).ToList());
        // Layouts and clips create components, call methods and set properties by their names.
        var words = Sources.Find("content/layouts", "*").SelectMany(static file => Words().Matches(Sources.ReadText(file))).Select(static word => word.Value);
        HashSet<string> used = [.. Beginnings, .. words, .. Tools.SelectMany(static tool => new CompiledCode(tool).FindUsed())];
        MarkedCode.Follow(used, [game, .. others]);
        var wrong = game.FindWronglyMarked(used).ToList();

        // The other programs may have code that only tests or the game's offered members use.
        used.UnionWith(game.FindUsed().Concat(new CompiledCode("Tests").FindUsed()));
        MarkedCode.Follow(used, [game, .. others]);
        wrong.AddRange(others.SelectMany(program => program.FindWronglyMarked(used)));
        wrong.Sort(StringComparer.Ordinal);
        Assert.True(wrong.Count == 0, $"docs/house.md tells about [Offered] and leftovers:\n{string.Join('\n', wrong)}");
    }

    [GeneratedRegex(@"\w+")]
    private static partial Regex Words();
}
