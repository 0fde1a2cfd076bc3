/// <summary>The server regions. A region's id is its place in the table, counted from 1.</summary>
public partial class ResourceManager
{
    public RegionAsset regionAssetTST, regionAssetSTG, regionAssetCHK, regionAssetKVQ;

    public RegionAsset GetRegionAssetList() => regionAssetKVQ;

    public RegionAssetData GetRegionAssetData(GameConfig.RegionList region) => GetRegionAssetData((int)region);

    public RegionAssetData GetRegionAssetData(int regionId) => regionAssetKVQ.regionList.ElementAtOrDefault(regionId - 1);

    /// <summary>Returns all other regions, the last one first.</summary>
    public List<RegionAssetData> GetRegionAssetNoPickUpList(int regionId) =>
        Enumerable.Reverse(regionAssetKVQ.regionList).Where(region => region.regionId != regionId).ToList();
}
