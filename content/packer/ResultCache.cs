using System.Collections.Concurrent;
using System.IO.Hashing;
using System.Text;

namespace Content;

/// <summary>
/// Keeps every job's result until one of its inputs changes. Several checkouts on one machine paint everything only once if the folder
/// ~/.cache/paper-scouts exists: tools/build lets them share there what they have made. It only grows, and can be emptied whenever one likes.
/// </summary>
internal sealed class ResultCache(SourceTree sources, string folder, IReadOnlyDictionary<string, string> known)
{
    /// <summary>Begins a fact whose answer is a source's hash.</summary>
    public const string SourceFact = "source ";

    /// <summary>Raise it when results of old packers can't be used any more.</summary>
    private const int Version = 3;

    private readonly ConcurrentDictionary<string, UInt128> inputHashes = new();
    private readonly ConcurrentDictionary<string, bool> used = new();
    private readonly string common = Environment.GetEnvironmentVariable("PAPERSCOUTS_PACKED");
    private int madeCount;

    /// <summary>How many results there are: those of all jobs and atlases.</summary>
    public int Count => used.Count;

    /// <summary>How many of them had to be made anew.</summary>
    public int MadeCount => madeCount;

    /// <summary>
    /// The result of a job: the kept one, or a new one. Mistakes go to the list; a job that made some answers with its last good
    /// result, so that those who refer to it don't count as mistaken too.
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

    /// <summary>The disk has no room, which no job can help.</summary>
    public static bool IsFull(Exception failure) => failure is AggregateException several ? several.InnerExceptions.Any(IsFull)
        : failure is IOException && (failure.HResult & 0xffff) == (OperatingSystem.IsWindows() ? 112 : 28);

    /// <summary>The same for work whose inputs are known by a hash.</summary>
    public KeptResult Get(string name, UInt128 key, Action<PackOutput> run, ConcurrentBag<string> mistakes)
    {
        string file = FileOf(name);
        used[file] = true;
        if (Find(file) is { } kept) return kept;

        string commonFile = Directory.Exists(common) ? Path.Combine(common, $"{Path.GetFileName(file)}-{key:x32}") : null;
        if (commonFile != null && Find(commonFile) != null)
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
        if (commonFile != null) Folders.TryWriteWhole(commonFile, File.ReadAllBytes(file)); // it is only a help
        return made;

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

    /// <summary>Changes with the content of files and folders.</summary>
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
