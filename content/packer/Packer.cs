using System.Collections.Concurrent;
using System.IO.Hashing;
using System.Runtime.InteropServices;
using System.Text;

namespace Content;

/// <summary>Turns the sources into bundles: runs all jobs whose inputs have changed, gathers sprites into atlases, and writes what is new.</summary>
public sealed class Packer(SourceTree sources, string target, IReadOnlyCollection<IPackStep> steps)
{
    /// <summary>Bytes of memory that a job takes while it runs.</summary>
    private const long RoomOfOne = 256 << 20;

    private readonly ConcurrentBag<string> mistakes = [];

    /// <summary>What jobs have told so far; it only changes while none is running.</summary>
    private readonly Dictionary<string, string> known = [];

    /// <summary>What must be known in the end, with the mistake that it is otherwise.</summary>
    private readonly List<KeyValuePair<string, string>> expected = [];

    /// <summary>The mistakes of each job that made some.</summary>
    private readonly Dictionary<string, IReadOnlyCollection<string>> mistakesByJob = [];

    /// <summary>Which job has made a sprite.</summary>
    private readonly Dictionary<(string Bundle, string Name), string> sprites = [];

    private ResultCache cache;
    private int doneCount;

    /// <summary>How many jobs there are. It is known soon after a run has begun.</summary>
    public int JobCount { get; private set; }

    /// <summary>How many of them are done by now.</summary>
    public int DoneCount => doneCount;

    /// <summary>Every mistake found, as "file:line: reason".</summary>
    public IReadOnlyList<string> Mistakes => mistakes.Distinct().Order(StringComparer.Ordinal).ToList();

    /// <summary>What the run did, in one line.</summary>
    public string Summary { get; private set; }

    internal List<KeptAsset> Assets { get; } = [];

    /// <summary>All steps of the packer.</summary>
    public static IReadOnlyCollection<IPackStep> FindSteps() => typeof(Packer).Assembly.GetTypes()
        .Where(type => type.IsAssignableTo(typeof(IPackStep)) && type is { IsInterface: false, IsAbstract: false })
        .OrderBy(type => type.FullName, StringComparer.Ordinal)
        .Select(type => (IPackStep)Activator.CreateInstance(type))
        .ToList();

    public IReadOnlyCollection<string> MistakesOf(string job) => mistakesByJob.GetValueOrDefault(job) ?? [];

    /// <summary>
    /// Answers whether all went well; while there is a mistake, no bundle is touched. Who only wants the result of one job isn't
    /// hindered by the mistakes of others: what those have made last stands in for them.
    /// </summary>
    public bool Run(string wanted = null)
    {
        using var turn = WaitForTurn();
        try { return Pack(wanted); }
        catch (Exception failure) when (ResultCache.IsFull(failure))
        {
            mistakes.Clear();
            mistakes.Add($"The disk of {Path.GetFullPath(target)} is full.");
            return false;
        }
    }

    private bool Pack(string wanted)
    {
        cache = new ResultCache(sources, Path.Combine(target, "..", "pack"), known);
        var jobs = steps.AsParallel().AsOrdered().SelectMany(Plan).ToList();
        foreach (var twins in jobs.GroupBy(job => job.Name).Where(group => group.Count() > 1)) mistakes.Add($"{twins.Key}: two jobs have this name");
        bool isWhole = mistakes.IsEmpty;
        JobCount = jobs.Count;

        Take(jobs.Where(job => !job.Asks).ToList());
        MakeAtlases();
        Tell();
        Take(jobs.Where(job => job.Asks).ToList());
        if (mistakes.IsEmpty) KindUses.Check(sources, known, mistakes);
        NeededNames.Check(sources, Assets, mistakes);
        FindUnknown();
        var bundles = Assets.Where(asset => asset.Atlas == null).GroupBy(asset => asset.Bundle).OrderBy(bundle => bundle.Key, StringComparer.Ordinal).ToList();
        foreach (var bundle in bundles) isWhole &= !HasTwins(bundle);
        if (!mistakes.IsEmpty && !(isWhole && wanted != null && !mistakesByJob.ContainsKey(wanted))) return false;

        cache.Sweep();
        int written = new BundleFolder(target).Write(bundles);
        Summary = $"{cache.Count} jobs ({cache.MadeCount} anew), {bundles.Count} bundles ({written} written)";
        return true;
    }

    /// <summary>Several programs may pack the same sources: a build, and everybody who looks at something.</summary>
    private FileStream WaitForTurn()
    {
        string folder = Path.GetFullPath(Path.Combine(target, ".."));
        Directory.CreateDirectory(folder);
        while (true)
            try { return new FileStream(Path.Combine(folder, "packing"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None); }
            catch (IOException) { Thread.Sleep(10); }
    }

    private List<PackJob> Plan(IPackStep step)
    {
        var jobs = new List<PackJob>();
        try
        {
            foreach (var job in step.Plan(sources)) jobs.Add(job);
        }
        catch (PackException mistake) { mistakes.Add(mistake.Message); }
        catch (Exception failure) { mistakes.Add($"{step.GetType().Name}: {failure}"); }
        return jobs;
    }

    private void Take(List<PackJob> jobs)
    {
        var results = new KeptResult[jobs.Count];
        var found = jobs.ConvertAll(_ => new ConcurrentBag<string>());
        // More at once than there are cores would only fill the memory: a piece of music takes hundreds of megabytes while it is played. Where many cores
        // share little memory, as in a container, there are fewer.
        // They have threads of their own, so that a job which shares out its work finds somebody to take it.
        int next = -1, most = (int)Math.Clamp(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / RoomOfOne, 1, Environment.ProcessorCount);
        var workers = Enumerable.Range(0, most).Select(_ => Task.Factory.StartNew(() =>
        {
            for (int i; (i = Interlocked.Increment(ref next)) < jobs.Count;)
            {
                results[i] = cache.Get(jobs[i], found[i]);
                Interlocked.Increment(ref doneCount);
            }
        }, TaskCreationOptions.LongRunning));
        Task.WaitAll([.. workers]);
        for (int i = 0; i < jobs.Count; i++)
        {
            if (!found[i].IsEmpty) mistakesByJob[jobs[i].Name] = Shorten(found[i], jobs[i].Name);
            foreach (string mistake in MistakesOf(jobs[i].Name)) mistakes.Add(mistake);
            if (results[i] is not { } result) continue;
            foreach (var asset in result.Assets)
                if (asset.Atlas == null || sprites.TryAdd((asset.Bundle, asset.Name), jobs[i].Name)) Assets.Add(asset);
                else mistakes.Add($"{jobs[i].Name}: the sprite {asset.Name} exists already, made by {sprites[(asset.Bundle, asset.Name)]}");
            expected.AddRange(result.Expected);
            foreach (var (fact, value) in result.Told)
                if (!known.TryAdd(fact, value) && value != "") mistakes.Add($"{fact} exists twice");
        }
    }

    /// <summary>A new language lacks thousands of texts, and what else is wrong should still be seen.</summary>
    private static List<string> Shorten(IReadOnlyCollection<string> found, string job)
    {
        const int Most = 20;
        List<string> named = [.. found.Order(StringComparer.Ordinal).Take(Most)];
        if (found.Count > Most) named.Add($"{job}: {found.Count - Most} more mistakes");
        return named;
    }

    private void MakeAtlases()
    {
        var atlases = Assets.Where(asset => asset.Atlas != null).GroupBy(asset => (asset.Bundle, asset.Atlas)).ToList();
        var results = new KeptResult[atlases.Count];
        var maker = cache.HashInputs(AtlasMaker.Inputs);
        Parallel.For(0, atlases.Count, i =>
        {
            var (bundle, atlas) = atlases[i].Key;
            var sprites = atlases[i].OrderBy(sprite => sprite.Name, StringComparer.Ordinal).ToList();
            try { results[i] = cache.Get($"atlas {bundle}: {atlas}", HashOf(sprites) ^ maker,
                output => AtlasMaker.Make(bundle, atlas, sprites, output), mistakes); }
            catch (InvalidOperationException failure) { mistakes.Add($"{bundle}: {atlas}: {failure.Message}"); }
        });
        foreach (var result in results.Where(result => result != null))
        {
            Assets.AddRange(result.Assets);
            foreach (var (sprite, page) in result.Told) known.Add(sprite, page);
        }
    }

    /// <summary>Makes known what there is, for those who refer to it by name.</summary>
    private void Tell()
    {
        foreach (var asset in Assets)
        {
            bool isBuiltIn = asset.Bundle == Engine.Assets.BundleName;
            if (asset.Atlas == null) known.TryAdd($"{asset.Kind} {(isBuiltIn ? "" : asset.Bundle + ":")}{Bundle.KeyOf(asset.Name)}", asset.Describe());
            else if (known.TryGetValue($"{asset.Bundle}: {asset.Atlas}/{asset.Name}", out string sprite))
            {
                string place = isBuiltIn ? "" : asset.Bundle + ":";
                known.TryAdd($"Sprite {place}{asset.Name}", sprite);
                if (!isBuiltIn) known.TryAdd($"Bundle of sprite {asset.Name}", asset.Bundle);
            }
        }
    }

    private void FindUnknown()
    {
        var there = Assets.Select(asset => $"{asset.Kind} {Bundle.KeyOf(asset.Name)}").ToHashSet(StringComparer.OrdinalIgnoreCase);
        foreach (var (mistake, fact) in expected)
            if (!known.ContainsKey(fact) && !there.Contains(fact)) mistakes.Add(mistake);
    }

    private bool HasTwins(IGrouping<string, KeptAsset> bundle)
    {
        var found = bundle.GroupBy(asset => (Bundle.KeyOf(asset.Name), asset.Kind)).Where(group => group.Count() > 1).ToList();
        foreach (var twins in found) mistakes.Add($"{bundle.Key}: {twins.Key.Kind} {twins.First().Name} exists twice");
        return found.Count > 0;
    }

    /// <summary>Stands for assets with their names, kinds and bytes.</summary>
    internal static UInt128 HashOf(IEnumerable<KeptAsset> assets)
    {
        var hash = new XxHash128();
        foreach (var asset in assets)
        {
            hash.Append(Encoding.UTF8.GetBytes($"{asset.Name}\n{asset.Kind}\n{asset.Border}\n"));
            var content = asset.Hash;
            hash.Append(MemoryMarshal.AsBytes(new ReadOnlySpan<UInt128>(in content)));
        }
        return hash.GetCurrentHashAsUInt128();
    }
}
