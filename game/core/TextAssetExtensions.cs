using System.Text;

public static class TextAssetExtensions
{
    /// <summary>An asset's text, without the mark that some editors put before it.</summary>
    public static string GetTextUTF8(this DataAsset textAsset)
    {
        var bytes = textAsset.bytes.AsSpan();
        return Encoding.UTF8.GetString(bytes.StartsWith(Encoding.UTF8.Preamble) ? bytes[Encoding.UTF8.Preamble.Length..] : bytes);
    }

    /// <summary>The text of a built-in asset with plain line ends; null when there is none.</summary>
    public static string LoadString(string assetName)
    {
        var asset = Assets.LoadIfThere<DataAsset>(assetName);
        return asset == null ? null : asset.GetTextUTF8().Replace("\r", "");
    }

    public static string[] LoadStrings(string assetName) => LoadString(assetName)?.Split('\n');
}
