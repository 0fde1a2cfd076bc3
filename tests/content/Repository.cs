using Content;

namespace Tests.Contents;

/// <summary>The sources that packing would read.</summary>
internal static class Repository
{
    public static readonly SourceTree Sources = new(FindRoot());

    private static string FindRoot()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "PaperScouts.slnx"))) folder = Path.GetDirectoryName(folder);
        return folder;
    }
}
