using static LanguageStringParams;

namespace Content;

/// <summary>Packs the fonts for each language, so that the game looks the same on every machine.</summary>
public sealed class FontStep : IPackStep
{
    private static readonly Dictionary<LANGUAGE, string> Written = new()
    {
        [LANGUAGE.en] = "wqy-microhei.ttc",
        [LANGUAGE.ja] = "Mplus1-Medium.otf",
        [LANGUAGE.ko] = "NanumBarunGothic.ttf",
    };

    public IEnumerable<PackJob> Plan(SourceTree sources) => Written.Select(font => new PackJob($"font {font.Key}", ["content/packer/texts/FontStep.cs", "game/shell/boot/BootManager.Tables.cs"], output =>
        output.Add(Assets.BundleName, BootManager.PageBootDownload.GetMainFontPath(font.Key), AssetKind.Font, File.ReadAllBytes(SystemFonts.Find(font.Value)))));
}
