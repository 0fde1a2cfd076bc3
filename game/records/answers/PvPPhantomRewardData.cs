namespace Net;

/// <summary>The reward for beating a phantom of a rank, and how often it can be had.</summary>
public class PvPPhantomRewardData : ServerRecord
{
    public uint pvp_id, phantom_rank;
    public string item_package = "";
    public ushort limit_get_num;

    /// <summary>The reward as present-box entries; a package that can't be read gives none.</summary>
    public List<BoxData> GetPhantomRewardBoxData() =>
        ItemPackageData.ReadAll(item_package).SelectMany(BoxData.GetConvertItemPackageDataToBoxData).ToList();
}
