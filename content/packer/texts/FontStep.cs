using static LanguageStringParams;

namespace Content;

/// <summary>
/// Brings the fonts in which each language is written, so that the game looks the same on every machine. They come from Debian's packages,
/// as do the licences, which lie beside the content.
/// </summary>
public sealed class FontStep : IPackStep
{
    private const string Fonts = "/usr/share/fonts/", Licences = "/usr/share/doc/";

    private static readonly Dictionary<LANGUAGE, (string File, string Package)> Written = new()
    {
        [LANGUAGE.en] = ("truetype/wqy/wqy-microhei.ttc", "fonts-wqy-microhei"),
        [LANGUAGE.ja] = ("opentype/mplus/Mplus1-Medium.otf", "fonts-mplus"),
        [LANGUAGE.ko] = ("truetype/nanum/NanumBarunGothic.ttf", "fonts-nanum"),
    };

    public IEnumerable<PackJob> Plan(SourceTree sources) => Written.Select(font => new PackJob($"font {font.Key}", ["content/packer/texts/FontStep.cs", "game/shell/boot/BootManager.Tables.cs"], output =>
        output.Add(Assets.BundleName, BootManager.PageBootDownload.GetMainFontPath(font.Key), AssetKind.Font, Read(font.Value.File, font.Value.Package))));

    private static byte[] Read(string file, string package) =>
        File.Exists(Fonts + file) ? File.ReadAllBytes(Fonts + file) : throw new FileNotFoundException($"{file} is missing: install the package {package}");

    public static void CopyLicences(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var (_, package) in Written.Values) File.Copy($"{Licences}{package}/copyright", Path.Combine(folder, package + ".txt"), overwrite: true);
    }
}
