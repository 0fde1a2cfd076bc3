using System.IO.Hashing;

namespace Content;

/// <summary>The repository's files as the packer's steps see them: paths from its root, with forward slashes, in a fixed order.</summary>
public sealed class SourceTree(string root)
{
    /// <summary>When the code was compiled that runs here.</summary>
    private static readonly DateTime Compiled = new DirectoryInfo(AppContext.BaseDirectory).EnumerateFiles("*.dll").Max(static file => file.LastWriteTimeUtc);

    public string Root { get; } = Path.GetFullPath(root);

    /// <summary>The tree that this program was built from.</summary>
    public static SourceTree OfThisProgram()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "PaperScouts.slnx")))
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("this program doesn't lie in a source tree");
        return new SourceTree(folder);
    }

    public string PathOf(string source) => Path.Combine(Root, source);

    public bool Exists(string source) => File.Exists(PathOf(source));

    public string ReadText(string source) => File.ReadAllText(PathOf(source));

    public byte[] ReadBytes(string source) => File.ReadAllBytes(PathOf(source));

    /// <summary>
    /// Changes with the file's content. Code may be newer than this program, which stays open while somebody edits: the hash then holds
    /// for this program alone, or what the old code has made would be kept as the new one's.
    /// </summary>
    public UInt128 HashOf(string source)
    {
        var hash = XxHash128.HashToUInt128(ReadBytes(source));
        return source.EndsWith(".cs") && File.GetLastWriteTimeUtc(PathOf(source)) > Compiled ? hash ^ (ulong)Compiled.Ticks : hash;
    }

    /// <summary>All files below a folder whose names match the pattern, sorted by path.</summary>
    public IReadOnlyList<string> Find(string folder, string pattern)
    {
        string full = PathOf(folder);
        if (!Directory.Exists(full)) return [];
        return Directory.EnumerateFiles(full, pattern, SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(Root, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal)
            .ToList();
    }
}
