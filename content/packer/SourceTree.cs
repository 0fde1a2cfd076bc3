using System.IO.Hashing;

namespace Content;

/// <summary>The repository's files, as the packer's steps see them: with paths relative to the root, with forward slashes, and in a fixed order.</summary>
public sealed class SourceTree(string root)
{
    /// <summary>When the running code was compiled.</summary>
    private static readonly DateTime Compiled = new DirectoryInfo(AppContext.BaseDirectory).EnumerateFiles("*.dll").Max(static file => file.LastWriteTimeUtc);

    public string Root { get; } = Path.GetFullPath(root);

    /// <summary>The source tree that this program was built from.</summary>
    public static SourceTree OfThisProgram()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "PaperScouts.slnx")))
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("this program isn't in a folder below its source code");
        return new SourceTree(folder);
    }

    public string PathOf(string source) => Path.Combine(Root, source);

    public bool Exists(string source) => File.Exists(PathOf(source));

    public string ReadText(string source) => File.ReadAllText(PathOf(source));

    public byte[] ReadBytes(string source) => File.ReadAllBytes(PathOf(source));

    /// <summary>
    /// Returns a hash of the file's content. If a code file was edited after this program was compiled, the hash is valid only for this program. Otherwise
    /// results of the old code would be kept as those of the new one.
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
