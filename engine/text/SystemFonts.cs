using static System.Environment;

namespace Engine;

/// <summary>Finds the operating system's fonts by file name, on Windows, macOS and Linux.</summary>
internal static class SystemFonts
{
    private const int Depth = 4;

    private static readonly Lazy<string[]> Places = new(static () =>
    [
        .. new[]
        {
            Of(SpecialFolder.Fonts), Path.Combine(Of(SpecialFolder.LocalApplicationData), "fonts"),
            Path.Combine(Of(SpecialFolder.LocalApplicationData), "Microsoft/Windows/Fonts"),
            "/usr/share/fonts", "/usr/local/share/fonts", "/Library/Fonts", "/System/Library/Fonts",
        }.Where(static place => Path.IsPathRooted(place) && Directory.Exists(place)).SelectMany(static place =>
            Directory.EnumerateDirectories(place, "*", new EnumerationOptions { RecurseSubdirectories = true, MaxRecursionDepth = Depth }).Prepend(place)),
    ]);

    /// <summary>Fonts with many scripts, for characters that the program's own fonts lack.</summary>
    public static IEnumerable<string> Files => new[]
    {
        "meiryo.ttc", "YuGothM.ttc", "msgothic.ttc", "malgun.ttf", "msyh.ttc", "segoeui.ttf", "seguisym.ttf",
        "ヒラギノ角ゴシック W4.ttc", "AppleSDGothicNeo.ttc", "PingFang.ttc", "Hiragino Sans GB.ttc", "Arial Unicode.ttf",
        "wqy-microhei.ttc", "NotoSansCJK-Regular.ttc", "DroidSansFallbackFull.ttf", "NanumGothic.ttf", "DejaVuSans.ttf",
    }.Select(TryFind).Where(static file => file != null);

    /// <summary>Returns the path of a font file, or null if it isn't installed.</summary>
    public static string TryFind(string name) => Places.Value.Select(place => Path.Combine(place, name)).FirstOrDefault(File.Exists);

    private static string Of(SpecialFolder folder) => GetFolderPath(folder, SpecialFolderOption.DoNotVerify);
}
