namespace Content;

/// <summary>Packs the fonts for each language, so that the game looks the same on every machine.</summary>
public sealed class FontStep : IPackStep
{
    private static readonly string[] Inputs = ["content/packer/texts/FontStep.cs", "content/painter/skin/kit", "game/shell/boot/BootManager.Tables.cs"];

    public IEnumerable<PackJob> Plan(SourceTree sources) => TextStep.Languages.Select(static language => new PackJob($"font {language}", Inputs, output =>
        output.Add(Assets.BundleName, BootManager.PageBootDownload.GetMainFontPath(language), AssetKind.Font, File.ReadAllBytes(FontList.PathOf($"text-{language}")))));
}
