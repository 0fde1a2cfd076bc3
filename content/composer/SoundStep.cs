namespace Content.Composer;

/// <summary>
/// Renders every cue: loops of music into a bundle each, jingles and effects into one together.
/// All are whole files that begin at their first sample; a loop goes on from its end to its beginning without a seam.
/// </summary>
public sealed class SoundStep : IPackStep
{
    private const string Music = "content/sounds/music", Jingles = "content/sounds/jingles", EffectBundle = "sound/se";

    private static readonly string[] Always = ["content/composer", "content/packer/Notation.cs", "engine/files/Qoa.cs", Orchestra.Folder];

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        foreach (string file in sources.Find(Music, "*.score"))
            yield return Job(Score.NameOf(file), $"sound/bgm/{Score.NameOf(file)}", [file, Score.Tunes], () => Studio.Loop(Score.Read(file, sources)));
        foreach (string file in sources.Find(Jingles, "*.score"))
            yield return Job(Score.NameOf(file), EffectBundle, [file, Score.Tunes], () => Studio.Jingle(Score.Read(file, sources)));
        foreach (var line in EffectBook.Lines(sources))
        {
            foreach (string take in Effect.TakesOf(line))
            {
                var job = Job(take, EffectBundle, [EffectBook.Folder], () => Studio.Render(new EffectBook(sources).Find(Effect.NameOf(line)), take));
                yield return Effect.IsBuiltIn(line) ? job with { Run = output => BuildIn(job, output) } : job;
            }
        }
    }

    private static void BuildIn(PackJob job, PackOutput output)
    {
        job.Run(output);
        var sound = output.Assets.Single();
        output.Add(Assets.BundleName, $"Audio/SE/{sound.Name}", sound.Kind, sound.Data);
    }

    private static PackJob Job(string cue, string bundle, string[] inputs, Func<Track> render) => new($"sounds/{cue}", [.. Always, .. inputs], output =>
    {
        var track = render();
        output.AddSound(bundle, cue, track.ToSamples(), 2, track.Rate);
    });
}
