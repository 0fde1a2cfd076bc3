using static Content.Composer.SoundLimits;

namespace Content.Composer;

/// <summary>
/// Renders all sounds: each loop of music into its own bundle, all jingles and effects into a common one. Every sound starts at its first sample, and loops
/// repeat without a gap.
/// </summary>
public sealed class SoundStep : IPackStep
{
    private const string Music = "content/sounds/music", Jingles = "content/sounds/jingles", EffectBundle = "sound/se";

    private static readonly string[] Always = ["content/composer", "content/packer/Notation.cs", "engine/files/Qoa.cs",
        "engine/sound/AudioClip.cs", Orchestra.Folder];

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        var made = new List<(string, Node)>();
        foreach (string file in sources.Find(Music, "*.score"))
        {
            made.Add((Score.NameOf(file), LineOf(file)));
            yield return Job(Score.NameOf(file), $"sound/bgm/{Score.NameOf(file)}", [file, Score.Tunes], Kind.Music, LineOf(file),
                () => Studio.Loop(Score.Read(file, sources)));
        }
        foreach (string file in sources.Find(Jingles, "*.score"))
        {
            made.Add((Score.NameOf(file), LineOf(file)));
            yield return Job(Score.NameOf(file), EffectBundle, [file, Score.Tunes], Kind.Jingle, LineOf(file), () => Studio.Jingle(Score.Read(file, sources)));
        }
        foreach (var line in EffectBook.Lines(sources))
        {
            made.Add((Effect.NameOf(line), line));
            foreach (string take in Effect.TakesOf(line))
            {
                var job = Job(take, EffectBundle, [EffectBook.Folder], KindOf(line), line,
                    () => Studio.Render(new EffectBook(sources).Find(Effect.NameOf(line)), take));
                yield return Effect.IsBuiltIn(line) ? job with { Run = output => BuildIn(job, output) } : job;
            }
        }
        yield return new PackJob("sounds: who plays them", [.. HeardSounds.Players, "content/sounds"],
            output => output.Mistakes.AddRange(HeardSounds.FindSilent(sources, made)));
    }

    private static Kind KindOf(Node effect) => Effect.LoopOf(effect) > 0 ? Kind.Noise : Effect.NameOf(effect).StartsWith("voice_") ? Kind.Voice : Kind.Effect;

    private static Node LineOf(string score) => new() { File = score, Line = 1 };

    private static void BuildIn(PackJob job, PackOutput output)
    {
        job.Run(output);
        var sound = output.Assets.Single();
        output.Add(Assets.BundleName, $"Audio/SE/{sound.Name}", sound.Kind, sound.Data);
    }

    private static PackJob Job(string cue, string bundle, string[] inputs, Kind kind, Node line, Func<Track> render) => new($"sounds/{cue}", [.. Always, .. inputs], output =>
    {
        var track = render();
        output.Mistakes.AddRange(SoundLimits.FindFaults(track, kind).Select(fault => line.Error($"{cue} {fault}")));
        output.AddSound(bundle, cue, track.ToSamples(), 2, track.Rate);
    });
}
