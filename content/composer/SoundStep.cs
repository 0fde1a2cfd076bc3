namespace Content.Composer;

/// <summary>
/// Renders every cue: loops of music into a bundle each, jingles and effects into one together.
/// All are whole files that begin at their first sample; a loop goes on from its end to its beginning without a seam.
/// </summary>
public sealed class SoundStep : IPackStep
{
    public const string Sounds = "content/sounds", Needed = $"{Sounds}/needed-cues.txt", EffectBundle = "sound/se";

    private static readonly string[] Always = ["content/composer", "content/packer/Notation.cs", "content/packer/Qoa.cs", Orchestra.Folder];

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        var jobs = new Dictionary<string, PackJob>(StringComparer.OrdinalIgnoreCase);
        void Add(string cue, string bundle, Func<Track> render, params string[] inputs)
        {
            var job = new PackJob($"sounds/{cue}", [.. Always, .. inputs], output => Put(output, bundle, cue, render()));
            if (!jobs.TryAdd(cue, job)) throw new PackException(inputs[0], 1, $"{cue} exists twice");
        }

        foreach (string file in sources.Find($"{Sounds}/music", "*.score"))
        {
            string cue = Path.GetFileNameWithoutExtension(file);
            Add(cue, $"sound/bgm/{cue}", () => Studio.Loop(Score.Read(file, sources, new Orchestra(sources))), file, Score.Tunes);
        }
        foreach (string file in sources.Find($"{Sounds}/jingles", "*.score"))
            Add(Path.GetFileNameWithoutExtension(file), EffectBundle, () => Studio.Jingle(Score.Read(file, sources, new Orchestra(sources))), file, Score.Tunes);
        foreach (string cue in EffectBook.Names(sources).Keys)
            Add(cue, EffectBundle, () => Studio.Render(new EffectBook(sources).Find(cue)), EffectBook.Folder);

        foreach (var cue in Node.Parse(Needed, sources.ReadText(Needed)).Children.SelectMany(group => group.Children))
            if (!jobs.ContainsKey(cue.Word)) throw cue.Error($"nothing sounds for the cue {cue.Word}");
        return jobs.Values;
    }

    private static void Put(PackOutput output, string bundle, string cue, Track track) =>
        output.AddSound(bundle, cue, track.ToSamples(), 2, track.Rate);
}
