using System.Text;

public static class TextAssetExtensions
{
    /// <summary>Returns the asset's text without the byte order mark that some editors add.</summary>
    public static string GetTextUTF8(this DataAsset textAsset)
    {
        var bytes = textAsset.bytes.AsSpan();
        return Encoding.UTF8.GetString(bytes.StartsWith(Encoding.UTF8.Preamble) ? bytes[Encoding.UTF8.Preamble.Length..] : bytes);
    }

    /// <summary>Returns the text of a built-in asset, with plain line breaks. Null if there is none.</summary>
    public static string LoadString(string assetName)
    {
        var asset = Assets.LoadIfThere<DataAsset>(assetName);
        return asset == null ? null : asset.GetTextUTF8().Replace("\r", "");
    }

    public static string[] LoadStrings(string assetName) => LoadString(assetName)?.Split('\n');
}
