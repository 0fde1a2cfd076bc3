using Net;

/// <summary>Answers about the player's units.</summary>
public partial class NetworkManager
{
    public class ResCharaAwake : ResChanges
    {
    }

    public class ResCharaAwakeMaterial : ResChanges
    {
    }

    public class ResCharaSupport : CommonData;

    public class ResExLimit : ResChanges
    {
    }

    public class ResGrowth : ResChanges
    {
        public uint growth_correction_type;
    }

    public class ResSale : ResChanges
    {
    }
}
