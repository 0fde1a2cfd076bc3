using System.Globalization;

/// <summary>The version of a bundle, in the server's catalogue or in the list of bundles on the device.</summary>
public class AssetBundleCache
{
    public string url = "", hash = "";
    /// <summary>In hexadecimal digits.</summary>
    public string crc = "";

    public AssetBundleCache() { }

    public AssetBundleCache(string name, UInt128 hash, uint crc) => (url, this.hash, this.crc) = (name, TextOf(hash), TextOf(crc));

    /// <summary>0 if the text isn't a valid hash.</summary>
    public UInt128 Hash() => ParseHash(hash);

    public uint CRC() => ParseUint(crc);

    public bool IsUpdated(UInt128 hash) => this.hash != TextOf(hash);
    public bool IsBroken(uint crc) => this.crc != TextOf(crc);
    public bool IsChanged(UInt128 hash, uint crc) => IsUpdated(hash) || IsBroken(crc);

    public string Line() => $"{url}\t{hash}\t{crc}\n";

    public static UInt128 ParseHash(string text) => UInt128.TryParse(text, NumberStyles.AllowHexSpecifier, null, out var hash) ? hash : 0;
    public static uint ParseUint(string text) => uint.TryParse(text, NumberStyles.AllowHexSpecifier, null, out uint number) ? number : 0;

    private static string TextOf(UInt128 hash) => hash.ToString("x32");
    private static string TextOf(uint crc) => crc.ToString("X8");
}
