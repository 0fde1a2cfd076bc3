using System.IO.Hashing;

namespace Content;

/// <summary>The repository's files as the packer's steps see them: paths from its root, with forward slashes, in a fixed order.</summary>
public sealed class SourceTree(string root)
{
    /// <summary>When the build began that this program packs for: tools/build leaves a file there.</summary>
    private readonly DateTime begun = File.GetLastWriteTimeUtc(Path.Combine(root, ".build/begun"));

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
    /// Changes with the file's content. Whatever is written while a build is running may not be compiled into this program: its hash
    /// holds only for this build, or results that the old code made would be kept as the new one's.
    /// </summary>
    public UInt128 HashOf(string source)
    {
        var hash = XxHash128.HashToUInt128(ReadBytes(source));
        return File.GetLastWriteTimeUtc(PathOf(source)) > begun ? hash ^ (ulong)begun.Ticks : hash;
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
