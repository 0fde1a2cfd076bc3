namespace Engine;

/// <summary>What the packer notes about a bundle that it has written. All of them stand in a list beside the bundles.</summary>
public sealed class BundleInfo
{
    public const string ListName = "bundles.json";

    /// <summary>Lower case, with slashes, such as "card/img_card_10013.png".</summary>
    public string name;

    public long size;
    public uint checksum;

    /// <summary>128 bits in hexadecimal that change with the content.</summary>
    public string hash;

    /// <summary>Where a bundle lies below the folder of the content: what is built in at the top, the others in a folder of theirs.</summary>
    public static string FileOf(string name) => name == Assets.BundleName ? $"{name}.bundle" : $"bundles/{name}.bundle";
}
