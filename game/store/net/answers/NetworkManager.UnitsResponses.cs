using Net;

/// <summary>Answers about the player's units.</summary>
public partial class NetworkManager
{
    public class ResCharaAwake : CommonData
    {
        public ItemSaveInfoData item_save_info;
    }

    public class ResCharaAwakeMaterial : CommonData
    {
        public ItemSaveInfoData item_save_info;
    }

    public class ResCharaSupport : CommonData;

    public class ResExLimit : CommonData
    {
        public ItemSaveInfoData item_save_info;
    }

    public class ResGrowth : CommonData
    {
        public ItemSaveInfoData item_save_info;
        public uint growth_correction_type;
    }

    public class ResSale : CommonData
    {
        public ItemSaveInfoData item_save_info;
    }
}
