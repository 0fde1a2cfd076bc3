using System.Collections.Concurrent;

namespace Content;

/// <summary>
/// The game's code asks for pictures and cues by names that no source mentions. They stand in lists, in groups that may be
/// nested; the packing fails while one of them is missing.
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
                if (!there.Contains(Bundle.KeyOf(name.Word))) mistakes.Add(name.Error($"{name.Word} is needed, and nothing makes it").Message);
        }
    }

    private static IEnumerable<Node> Leaves(Node node) => node.Children.SelectMany(child => child.Children.Count == 0 ? [child] : Leaves(child));
}
