using System.Collections.Concurrent;
using BattleCompute;
using BattleScript;
using Gimmick;

namespace Content;

/// <summary>
/// The game's code requests some pictures and sounds by names that no other source mentions. They are listed in files, where they may be grouped, or in the
/// rows of kinds. Packing fails while one of them is missing.
/// </summary>
internal static class NeededNames
{
    private static readonly (string File, AssetKind Kind)[] Lists =
    [
        ("content/art/needed-pictures.txt", AssetKind.Texture),
        ("content/art/needed-animations.txt", AssetKind.Template),
        ("content/sounds/needed-cues.txt", AssetKind.Sound),
    ];

    public static void Check(SourceTree sources, IReadOnlyList<KeptAsset> assets, ConcurrentBag<string> mistakes)
    {
        foreach (var (file, kind) in Lists)
        {
            if (!sources.Exists(file)) continue;
            var there = assets.Where(asset => asset.Kind == kind).Select(asset => Bundle.KeyOf(asset.Name)).ToHashSet();
            foreach (var name in Leaves(Node.Parse(file, sources.ReadText(file))))
                if (!there.Contains(Bundle.KeyOf(name.Word))) mistakes.Add(name.Error($"{name.Word} is needed, but no step creates it").Message);
            foreach (var (row, name) in InRows(kind))
                if (!there.Contains(Bundle.KeyOf(name))) mistakes.Add($"The row of {row} needs {name}, and nothing makes it");
        }
    }

    /// <summary>Leaves out names with a placeholder for a number, since those pictures exist only for the numbers that tables use.</summary>
    private static IEnumerable<(object Row, string Name)> InRows(AssetKind kind) => kind switch
    {
        AssetKind.Texture =>
        [
            .. ItemKind.All.SelectMany(static item => new (object, string Name)[] { (item.type, item.picture), (item.type, item.icon) })
                .Where(static row => row.Name != "" && !row.Name.Contains('{')),
            .. StageKind.All.Select(static stage => ((object)stage.category, $"img_tokko_banner_{stage.sign}")),
            .. StageKind.All.Where(static stage => stage.hasLists).Select(static stage => ((object)stage.category, stage.roll)),
            .. BuffKind.All.Select(static buff => ((object)buff.type, buff.icon)),
            .. GimmickKind.All.Select(static ground => ((object)ground.type, ground.icon)),
            .. Enum.GetNames<ScriptType>().Select(static name => new Param(name).Single())
                .Where(static effect => effect.IsUseful(PassiveType.Field)).Select(static effect => ((object)effect.type, effect.icon)),
        ],
        AssetKind.Template => BuffKind.All.Select(static buff => ((object)buff.type, buff.effect)),
        _ => [],
    };

    private static IEnumerable<Node> Leaves(Node node) => node.Children.SelectMany(child => child.Children.Count == 0 ? [child] : Leaves(child));
}
