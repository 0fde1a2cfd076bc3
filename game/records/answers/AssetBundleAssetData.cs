/// <summary>An entry in the server's list of bundles.</summary>
public class AssetBundleAssetData
{
    /// <summary>Identifies the bundle. <see cref="asset_name"/> is only the name of its file.</summary>
    public string asset_path = "";
    public string asset_name = "";
    public string hash = "";
    public int version;
    public uint crc;
    /// <summary>When it was built, in Unix seconds.</summary>
    public int utc;
    public long size;
    /// <summary>How often a failed load is tried again before the player is asked.</summary>
    public int auto_retry = 1;
}
