/// <summary>The server regions of one environment, in the order of their ids.</summary>
public class RegionAsset : Component
{
    public List<RegionAssetData> regionList = [];
}

[Serializable]
public class RegionAssetData(
    int regionId, string regionName, string regionLangId, string regionUrl, string realtimeAppId, string serverName)
{
    public int regionId = regionId;
    public string regionName = regionName, regionLangId = regionLangId;
    public string regionUrl = regionUrl, realtimeAppId = realtimeAppId, serverName = serverName;

    public RegionAssetData() : this(0, "", "", "", "", "") { }
}
