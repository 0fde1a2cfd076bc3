using System.Text.RegularExpressions;
using static Tests.Contents.Repository;

namespace Tests.Games;

public sealed partial class LeftoverTests
{
    private const string Game = "Game/release/Game";

    private static readonly string[] Programs = ["Game/release/Engine", "Content/release/pack", "Desktop/release/PaperScouts",
        "Server/release/PaperScoutsServer"];
    private static readonly string[] Tools = ["Viewer/release/look", "Meter/release/speed"];

    [Fact]
    public void WhatNothingUsesIsOfferedOrGoes()
    {
        var (game, others) = (Read(Game), Programs.Select(Read).ToList());
        var used = others.Concat(Tools.Select(Read)).Append(game).SelectMany(static program => program.FindUsed()).ToHashSet();
        // Layouts and clips call methods and set properties by their names.
        used.UnionWith(Sources.Find("content/layouts", "*").SelectMany(static file => Words().Matches(Sources.ReadText(file)))
            .Select(static word => word.Value));
        var wrong = game.FindWronglyMarked(used).ToList();
        used.UnionWith(Read("Tests/release/Tests").FindUsed()); // what the game stands on may be there for tests alone
        wrong.AddRange(others.SelectMany(program => program.FindWronglyMarked(used)));
        wrong.Sort(StringComparer.Ordinal);
        Assert.True(wrong.Count == 0, $"docs/house.md tells about [Offered] and leftovers:\n{string.Join('\n', wrong)}");
    }

    private static MarkedCode Read(string program) => new(Sources.PathOf($".build/bin/{program}"));

    [GeneratedRegex(@"\w+")]
    private static partial Regex Words();
}
