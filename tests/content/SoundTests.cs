using Content;
using Content.Composer;

namespace Tests.Contents;

public sealed class SoundTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, true);

    private Score Read(string lines)
    {
        Write("content/sounds/instruments/a.instruments", """
            room hall decay=1 dark=4000
            bell range=c4-c7 room=0.5
              bar ratios=1 levels=0.5 decays=3
            drum
              stroke d
                bar pitch=80 ratios=1 levels=0.9 decays=0.3
            """);
        return Score.Read(Write("content/sounds/music/a.score",
            "score tempo=120 key=c mode=major room=hall\n  part ring bell\n  part beat drum\n" + lines), new SourceTree(folder));
    }

    private string Write(string file, string text)
    {
        string path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path));
        File.WriteAllText(path, text);
        return file;
    }

    [Theory]
    [InlineData("  part more gong", 4, "unknown instrument gong")]
    [InlineData("  section a\n    chords I\n    rung 1 2 3 4", 6, "unknown part rung")]
    [InlineData("  section a\n    chords I | Q", 5, "Q isn't a chord")]
    [InlineData("  section a\n    chords I\n    ring | @song", 6, "unknown tune song")]
    [InlineData("  section a\n    chords I\n    ring\n      | 1 2 3 4 5\n  form a", 7, "4 beats can't be divided evenly among 5 words")]
    [InlineData("  section a\n    chords I\n    ring 1 2 x 4\n  form a", 6, "bell plays notes, not x")]
    [InlineData("  section a\n    chords I\n    ring 1 2 3 1,\n  form a", 6, "bell reaches c4-c7, not c3")]
    [InlineData("  section a\n    chords I\n    beat d k\n  form a", 6, "drum has no such stroke")]
    [InlineData("  section a\n    chords I | IV | V\n    ring 1 | 2\n  form a", 6, "2 bars don't fill the section's 3")]
    [InlineData("  section a\n    chords I\n  form a b", 6, "unknown section b")]
    public void ErrorInAScoreNamesItsLineAndReason(string lines, int line, string reason) =>
        Mistakes.Expect("content/sounds/music/a.score", line, reason, () => new Performance(Read(lines)));

    [Theory]
    [InlineData("  section a\n    chords I\n    beat d\n", new[] { 69, 71, 72, 74 })] // the part was silent, so notes lead to its melody
    [InlineData("  section a\n    chords I\n    ring 1 2 3 4\n", new[] { 60, 62, 64, 65, 74 })] // the part has just played, so it needs no lead-in
    public void LeadInIsAddedOnlyAfterSilence(string before, int[] heights)
    {
        var score = new Performance(Read(before + "  section b\n    chords V\n    ring 2' - - -\n  form a b"));
        var tune = score.Parts.Single(static part => part.Key.Name == "ring").SelectMany(static voice => voice.Strokes)
            .Where(static stroke => stroke.Start < 2.1).ToList();
        Assert.Equal(heights, tune.Select(static stroke => (int)stroke.Pitch));
    }

    [Fact]
    public void LoopedMusicIsSeamlessAndDoesNotClip()
    {
        var loop = Studio.Loop(Read("  section a\n    chords I | V\n    ring [135] - - - | [57] - - -\n    beat | D D D D | D D D D\n  form a"));
        Assert.Equal(4 * AudioClip.Rate, loop.Length);
        Assert.InRange(Loudness.OfMusic(loop), -18.5, -17.5);
        float[] sound = loop.Left;
        Assert.True(sound.Max(Math.Abs) < 0.9f);
        // The last chord still sounds when the loop restarts. Until the first note is audible, the wave must continue without a jump.
        float slope = sound[^1] - sound[^2], jump = sound[0] - sound[^1];
        Assert.NotEqual(0, sound[0]);
        Assert.InRange(jump - slope, -0.002f, 0.002f);
    }

    [Fact]
    public void UnusedSoundIsReported()
    {
        Write("game/Bell.cs", "Play(\"SE_ring\"); Play(SE_Type.SE_TAB_CHOICE);");
        var made = new[] { "SE_ring", "SE_100_choice", "SE_rust" }.Select(static (cue, i) => (cue, new Node { File = "bells.effects", Line = i + 1 }));
        Assert.Equal(["bells.effects:3: SE_rust is never played"], HeardSounds.FindSilent(new SourceTree(folder), made)
            .Select(static mistake => mistake.Message));
    }

    [Theory]
    [InlineData(440, 0.4, new string[0])]
    [InlineData(50, 0.4, new[] { "loses" })] // below what a small loudspeaker can play
    [InlineData(440, 4, new[] { "is heard for" })]
    public void SoundOutsideItsLimitsIsReportedWithTheReason(double pitch, double seconds, string[] faults)
    {
        var track = new Track((int)(seconds * AudioClip.Rate), AudioClip.Rate);
        for (int i = 0; i < track.Length; i++)
            track.Left[i] = track.Right[i] = (float)(0.5 * Math.Sin(2 * Math.PI * pitch * i / track.Rate) * Math.Min(1, (track.Length - 1 - i) / 500.0));
        var told = SoundLimits.FindFaults(track, SoundLimits.Kind.Effect).ToList();
        Assert.Equal(faults.Length, told.Count);
        Assert.All(faults.Zip(told), static pair => Assert.StartsWith(pair.First, pair.Second));
    }

    [Fact]
    public void EveryNeededCueHasASound()
    {
        var sources = Repository.Sources;
        var made = new SoundStep().Plan(sources).Select(job => job.Name).ToHashSet();
        var needed = Node.Parse("needed", sources.ReadText("content/sounds/needed-cues.txt")).Children.SelectMany(group => group.Children).ToList();
        Assert.NotEmpty(needed);
        Assert.All(needed, cue => Assert.Contains($"sounds/{cue.Word}", made));
    }

    [Fact]
    public void EveryScoreIsValidAndLongEnough()
    {
        var sources = Repository.Sources;
        Assert.All(sources.Find("content/sounds", "*.score"), file =>
        {
            var performance = new Performance(Score.Read(file, sources));
            Assert.InRange(performance.Length, file.Contains("/music/") ? 90 : 1, 120);
        });
    }
}
