using Net;

/// <summary>Speaks with the game's server, and keeps what its answers hold for the whole run.</summary>
public partial class NetworkManager : SingleObject<NetworkManager>
{
    /// <summary>Where the server is that belongs to this program, in the place of the region's.</summary>
    public static string ownServer;

    /// <summary>It runs within this program, and keeps its players in this program's folder: nobody can come here from another computer by a code.</summary>
    public static bool isServerWithin;

    /// <summary>Where bundles come from; the first answer of a run tells.</summary>
    public static string assetbundleURL { get; set; } = "";

    public static bool isReadyABDownload => !string.IsNullOrEmpty(assetbundleURL);

    /// <summary>The address that all paths follow.</summary>
    public string kvqURL
    {
        get
        {
            if (string.IsNullOrEmpty(field)) field = ownServer ?? ExternalData.rm.GetRegionAssetData(ed.userInfo.region_code)?.regionUrl ?? "";
            return field;
        }
        set;
    }

    /// <summary>The last answer, whatever was asked.</summary>
    public CommonData resData { get; private set; }

    /// <summary>The state of the tables and bundles that the client has taken over.</summary>
    public int main_revision, assetbundle_revision;

    public string box_hash;
    public uint box_count;
    /// <summary>Presents that ran out while others were received.</summary>
    private ulong[] box_expires;
    public string mail_hash;
    public ushort mail_new_count;
    public uint friend_new_count { get; set; }
    [Offered]
    public uint friend_request_count { get; set; }
    public uint friend_accept_count { get; set; }
    public uint achievement_badge_count, panel_badge_count;
    public uint purchase_price;
    public byte news_flag, event_news_flag;

    private static HttpConnect hc => HttpConnect.instance;
    private static ExternalData ed => ExternalData.instance;
}
