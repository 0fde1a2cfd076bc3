using System.Text.RegularExpressions;
using Content;
using static Tests.Contents.Repository;

namespace Tests.Games;

public sealed partial class LeftoverTests
{
    private static readonly string[] Programs = ["Engine", "pack", "PaperScouts", "PaperScoutsServer"], Tools = ["look", "speed"];

    [Fact]
    public void WhatNothingUsesIsOfferedOrGoes()
    {
        var (game, others) = (new MarkedCode("Game"), Programs.Select(static program => new MarkedCode(program)).ToList());
        var used = others.Append(game).Concat(Tools.Select(static tool => new CompiledCode(tool))).SelectMany(static program => program.FindUsed()).ToHashSet();
        // Layouts and clips call methods and set properties by their names.
        used.UnionWith(Sources.Find("content/layouts", "*").SelectMany(static file => Words().Matches(Sources.ReadText(file)))
            .Select(static word => word.Value));
        var wrong = game.FindWronglyMarked(used).ToList();
        used.UnionWith(new CompiledCode("Tests").FindUsed()); // what the game stands on may be there for tests alone
        wrong.AddRange(others.SelectMany(program => program.FindWronglyMarked(used)));
        wrong.Sort(StringComparer.Ordinal);
        Assert.True(wrong.Count == 0, $"docs/house.md tells about [Offered] and leftovers:\n{string.Join('\n', wrong)}");
    }

    [GeneratedRegex(@"\w+")]
    private static partial Regex Words();
}
