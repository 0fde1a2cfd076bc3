namespace Net;

/// <summary>The reward for beating a phantom of a rank, and how often a player can get it.</summary>
public class PvPPhantomRewardData : ServerRecord
{
    public uint pvp_id, phantom_rank;
    public string item_package = "";
    public ushort limit_get_num;

    /// <summary>Returns the reward as entries of the gift box. Empty if the package can't be read.</summary>
    public List<BoxData> GetPhantomRewardBoxData() =>
        ItemPackageData.ReadAll(item_package).SelectMany(BoxData.GetConvertItemPackageDataToBoxData).ToList();
}
