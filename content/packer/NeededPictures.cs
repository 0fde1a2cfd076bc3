namespace Content;

/// <summary>The pictures that the game asks for by name. A name that nobody draws would only show as a hole in some screen.</summary>
public static class NeededPictures
{
    public const string List = "content/art/needed-pictures.txt";

    /// <summary>Fails with the line of the first picture that is missing or has another size than its screen expects.</summary>
    public static void Check(SourceTree sources, IEnumerable<PackedAsset> assets, IEnumerable<PackedSprite> sprites)
    {
        var pictures = new Dictionary<string, byte[]>();
        foreach (var sprite in sprites) pictures[sprite.Name] = sprite.Qoi;
        foreach (var asset in assets.Where(asset => asset.Kind == AssetKind.Texture)) pictures[NameOf(asset)] = asset.Data;

        foreach (var needed in Node.Parse(List, sources.ReadText(List)).Children.SelectMany(screen => screen.Children))
        {
            if (!pictures.TryGetValue(needed.Word, out var data) && !pictures.TryGetValue(needed.Word.ToLowerInvariant(), out data)) throw needed.Error($"nobody draws {needed.Word}");
            if (!needed.Has("size")) continue;
            var picture = Qoi.Decode(data);
            var size = needed.Numbers("size");
            if (picture.width != size[0] || picture.height != size[1]) throw needed.Error("size", $"{needed.Word} is {picture.width} by {picture.height}");
        }
    }

    /// <summary>Pictures with a bundle of their own carry the ending of their file there.</summary>
    private static string NameOf(PackedAsset asset) => asset.Name.EndsWith(".png") ? asset.Name[..^4] : asset.Name;
}
