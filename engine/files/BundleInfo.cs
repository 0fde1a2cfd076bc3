namespace Engine;

/// <summary>The packer's entry for a bundle. The entries of all bundles are in a list beside them.</summary>
public sealed class BundleInfo
{
    public const string ListName = "bundles.json";

    /// <summary>Lower case, with slashes, such as "card/img_card_10013.png".</summary>
    public string name;

    public long size;
    public uint checksum;

    /// <summary>A 128-bit hash of the content, in hexadecimal.</summary>
    public string hash;

    /// <summary>Returns a bundle's path below the content folder. Only the bundle of the program's own assets isn't in the subfolder "bundles".</summary>
    public static string FileOf(string name) => name == Assets.BundleName ? $"{name}.bundle" : $"bundles/{name}.bundle";
}
