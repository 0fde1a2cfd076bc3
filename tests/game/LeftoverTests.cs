using System.Text.RegularExpressions;
using static Tests.Contents.Repository;

namespace Tests.Games;

public sealed partial class LeftoverTests
{
    private static readonly string[] Programs = ["Game/release/Engine", "Game/release/Game", "Content/release/pack",
        "Desktop/release/PaperScouts", "Server/release/PaperScoutsServer"];
    private static readonly string[] Tools = ["Viewer/release/look", "Meter/release/speed"];

    [Fact]
    public void WhatNothingUsesSaysWhatItWaitsFor()
    {
        var programs = Programs.Select(Read).ToList();
        var used = programs.Concat(Tools.Select(Read)).SelectMany(static program => program.FindUsed()).ToHashSet();
        // Layouts and clips call methods and set properties by their names.
        used.UnionWith(Sources.Find("content/layouts", "*").SelectMany(static file => Words().Matches(Sources.ReadText(file)))
            .Select(static word => word.Value));
        var wrong = programs.SelectMany(program => program.FindWronglyMarked(used)).Order(StringComparer.Ordinal).ToList();
        Assert.True(wrong.Count == 0, $"docs/house.md tells about [Awaiting] and leftovers:\n{string.Join('\n', wrong)}");
    }

    private static CompiledCode Read(string program) => new(Sources.PathOf($".build/bin/{program}"));

    [GeneratedRegex(@"\w+")]
    private static partial Regex Words();
}
