using static BootManager;

/// <summary>All servers except the recommended one. The selected one is the player's server.</summary>
public sealed class InfiniteScrollSelectServerList : InfiniteScrollCommonListBase<RegionAssetData, InfiniteScrollSelectServerListItem>
{
    public void Initialize(List<RegionAssetData> servers) => SetRecords(servers, false);

    public void SetListSelectFrame(int regionId)
    {
        ed.userInfo.region_code = regionId;
        (DataPageSelectServer.Recommended_SelectState, DataPageSelectServer.Other_SelectState) = (false, true);
        UpdateListState();
    }

    protected override void ShowRecord(InfiniteScrollSelectServerListItem row, RegionAssetData server)
    {
        (row.scrollList, row.regionId) = (this, server.regionId);
        row.item.SetData(row.listNo, server.regionName, DataPageSelectServer.Other_SelectState && server.regionId == ed.userInfo.region_code);
    }
}
