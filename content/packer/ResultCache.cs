using System.Collections.Concurrent;
using System.IO.Hashing;
using System.Text;

namespace Content;

/// <summary>
/// Caches the result of each job until one of its inputs changes. If the folder ~/.cache/paper-scouts exists, tools/build uses it to share results between all
/// checkouts on the machine. That folder only grows, and can be emptied at any time.
/// </summary>
internal sealed class ResultCache(SourceTree sources, string folder, IReadOnlyDictionary<string, string> known)
{
    /// <summary>The prefix of facts whose value is the hash of a source.</summary>
    public const string SourceFact = "source ";

    /// <summary>Increase this number when results of older packers can't be used any more.</summary>
    private const int Version = 3;

    private readonly ConcurrentDictionary<string, UInt128> inputHashes = new();
    private readonly ConcurrentDictionary<string, bool> used = new();
    private readonly string common = Environment.GetEnvironmentVariable("PAPERSCOUTS_PACKED");
    private int madeCount;

    /// <summary>The number of results, for all jobs and atlases.</summary>
    public int Count => used.Count;

    /// <summary>The number of results that weren't in the cache.</summary>
    public int MadeCount => madeCount;

    /// <summary>
    /// Returns the result of a job, either from the cache or newly made. Mistakes are added to the list. If there are any, the job's last good result is
    /// returned, so that other jobs that refer to it don't report mistakes, too.
    /// </summary>
    public KeptResult Get(PackJob job, ConcurrentBag<string> mistakes)
    {
        used[FileOf(job.Name)] = true;
        try { return Get(job.Name, HashInputs(job.Inputs), job.Run, mistakes); }
        catch (PackException mistake) { mistakes.Add(mistake.Message); }
        catch (AggregateException several) when (several.Flatten().InnerExceptions.All(static one => one is PackException))
        {
            foreach (var mistake in several.Flatten().InnerExceptions) mistakes.Add(mistake.Message);
        }
        catch (Exception failure) when (!IsFull(failure)) { mistakes.Add($"{job.Name}: {failure}"); }
        return KeptResult.Read(FileOf(job.Name), null);
    }

    /// <summary>Whether the error means that the disk is full. Such errors aren't reported as the job's mistake.</summary>
    public static bool IsFull(Exception failure) => failure is AggregateException several ? several.InnerExceptions.Any(IsFull)
        : failure is IOException && (failure.HResult & 0xffff) == (OperatingSystem.IsWindows() ? 112 : 28);

    /// <summary>The same for work whose inputs are given as a hash.</summary>
    public KeptResult Get(string name, UInt128 key, Action<PackOutput> run, ConcurrentBag<string> mistakes)
    {
        string file = FileOf(name);
        used[file] = true;
        if (Find(file) is { } kept) return kept;

        string commonFile = Directory.Exists(common) ? Path.Combine(common, $"{Path.GetFileName(file)}-{key:x32}") : null;
        if (commonFile != null && Find(commonFile) is { } shared && IsWhole(shared))
        {
            Folders.WriteWhole(file, File.ReadAllBytes(commonFile));
            return KeptResult.Read(file, key);
        }

        var output = new PackOutput(Answer, sources);
        run(output);
        foreach (var mistake in output.Mistakes) mistakes.Add(mistake.Message);
        if (output.Mistakes.Count > 0) return KeptResult.Read(file, null);
        Interlocked.Increment(ref madeCount);
        var made = KeptResult.Write(file, key, output);
        if (commonFile != null) Folders.TryWriteWhole(commonFile, File.ReadAllBytes(file)); // the shared cache is optional
        return made;

        static bool IsWhole(KeptResult found)
        {
            try { return found.Assets.TrueForAll(static asset => asset.IsWhole); }
            catch (InvalidDataException) { return false; } // its end is missing
        }

        KeptResult Find(string place) => KeptResult.Read(place, key) is { } found && found.Asked.All(asked => Answer(asked.Key) == asked.Value) ? found : null;
    }

    /// <summary>Deletes the results of jobs that no longer exist.</summary>
    public void Sweep()
    {
        foreach (string file in Directory.EnumerateFiles(folder))
            if (!used.ContainsKey(file)) File.Delete(file);
    }

    private string FileOf(string name) => Path.Combine(folder, XxHash128.HashToUInt128(Encoding.UTF8.GetBytes(name), Version).ToString("x32"));

    private string Answer(string fact)
    {
        if (!fact.StartsWith(SourceFact)) return known.GetValueOrDefault(fact);
        string source = fact[SourceFact.Length..];
        return sources.Exists(source) ? inputHashes.GetOrAdd(source, HashInput).ToString("x32") : null;
    }

    /// <summary>Returns a hash of the contents of files and folders.</summary>
    public UInt128 HashInputs(IEnumerable<string> inputs)
    {
        var hash = new XxHash128(Version);
        foreach (string input in inputs) Add(hash, input, inputHashes.GetOrAdd(input, HashInput));
        return hash.GetCurrentHashAsUInt128();
    }

    private UInt128 HashInput(string input)
    {
        if (sources.Exists(input)) return sources.HashOf(input);
        var hash = new XxHash128();
        foreach (string file in sources.Find(input, "*")) Add(hash, file, sources.HashOf(file));
        return hash.GetCurrentHashAsUInt128();
    }

    private static void Add(XxHash128 hash, string name, UInt128 content)
    {
        hash.Append(Encoding.UTF8.GetBytes(name));
        hash.Append(BitConverter.GetBytes((ulong)content));
        hash.Append(BitConverter.GetBytes((ulong)(content >> 64)));
    }
}
