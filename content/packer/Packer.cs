using System.Collections.Concurrent;
using System.IO.Hashing;
using System.Runtime.InteropServices;
using System.Text;

namespace Content;

/// <summary>
/// Turns the sources into bundles: runs all jobs whose inputs have changed, packs sprites into atlases, and writes the bundles that have changed.
/// </summary>
public sealed class Packer(SourceTree sources, string target, IReadOnlyCollection<IPackStep> steps)
{
    /// <summary>The memory in bytes that a running job needs.</summary>
    private const long RoomOfOne = 256 << 20;

    private readonly ConcurrentBag<string> mistakes = [];

    /// <summary>The facts that jobs have published so far. They only change while no job is running.</summary>
    private readonly Dictionary<string, string> known = [];

    /// <summary>Facts that must exist when all jobs are done, with the mistakes that are reported otherwise.</summary>
    private readonly List<KeyValuePair<string, string>> expected = [];

    /// <summary>The mistakes of each job that has any.</summary>
    private readonly Dictionary<string, IReadOnlyCollection<string>> mistakesByJob = [];

    /// <summary>The job that made each sprite.</summary>
    private readonly Dictionary<(string Bundle, string Name), string> sprites = [];

    private ResultCache cache;
    private int doneCount;

    /// <summary>The number of jobs. It is known soon after the start of a run.</summary>
    public int JobCount { get; private set; }

    /// <summary>The number of jobs that are done.</summary>
    public int DoneCount => doneCount;

    /// <summary>Every mistake found, as "file:line: reason".</summary>
    public IReadOnlyList<string> Mistakes => mistakes.Distinct().Order(StringComparer.Ordinal).ToList();

    /// <summary>A summary of the run, in one line.</summary>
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
    /// Returns whether packing succeeded. If there are mistakes, no bundle is changed, except when only the result of one job is wanted: then mistakes of other
    /// jobs don't matter, and their last good results are used.
    /// </summary>
    public bool Run(string wanted = null)
    {
        try
        {
            using var turn = WaitForTurn();
            return Pack(wanted);
        }
        catch (Exception failure) when (ResultCache.IsFull(failure))
        {
            mistakes.Clear();
            mistakes.Add($"The disk of {Path.GetFullPath(target)} is full.");
            return false;
        }
        catch (Exception failure) when (IsInUse(failure))
        {
            mistakes.Add($"Files in {Path.GetFullPath(target)} can't be replaced. Please close the game first.");
            return false;
        }
        catch (Exception failure) when (CauseOf(failure) is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            mistakes.Add($"{CauseOf(failure).Message}\nPlease delete the folder {Path.GetFullPath(Path.Combine(target, ".."))} and start again.");
            return false;
        }
    }

    /// <summary>Returns the first of several errors, which occur when many files are written at once.</summary>
    internal static Exception CauseOf(Exception failure) => failure is AggregateException several ? CauseOf(several.InnerExceptions[0]) : failure;

    /// <summary>Whether a file couldn't be replaced because another program has it open. This only happens on Windows.</summary>
    internal static bool IsInUse(Exception failure) => OperatingSystem.IsWindows() && (failure is AggregateException several
        ? several.InnerExceptions.Any(IsInUse) : failure is UnauthorizedAccessException || failure is IOException && (failure.HResult & 0xffff) == 32);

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

    /// <summary>Waits until no other program packs the same sources, such as a build or a preview.</summary>
    private FileStream WaitForTurn()
    {
        string folder = Path.GetFullPath(Path.Combine(target, ".."));
        Directory.CreateDirectory(folder);
        while (true)
            try { return new FileStream(Path.Combine(folder, "packing"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None); }
            catch (IOException failure) when (IsLocked(failure)) { Thread.Sleep(10); }
    }

    /// <summary>Whether another program has locked the file. Other errors, such as a read-only disk, wouldn't end.</summary>
    private static bool IsLocked(IOException failure) =>
        (failure.HResult & 0xffff) == (OperatingSystem.IsWindows() ? 32 : OperatingSystem.IsMacOS() ? 35 : 11);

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
        // There is at most one job per core, since a piece of music takes hundreds of megabytes while it is rendered. Where many cores share little memory, as
        // in a container, there are fewer.
        // The jobs have threads of their own, so that the thread pool stays free for jobs that work in parallel themselves.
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

    /// <summary>Limits the number of mistakes that are shown per job. A new language lacks thousands of texts, which would hide all other mistakes.</summary>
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

    /// <summary>Publishes facts about the assets, so that other jobs can refer to them by name.</summary>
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

    /// <summary>Returns a hash of the assets' names, kinds, borders and contents.</summary>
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
