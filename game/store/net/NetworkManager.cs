using Net;

/// <summary>Communicates with the game's server, and keeps its answers for the whole run.</summary>
public partial class NetworkManager : SingleObject<NetworkManager>
{
    /// <summary>The address of this program's own server, which replaces the region's. Null if there is none.</summary>
    public static string ownServer;

    /// <summary>
    /// Whether the server runs within this program. Its players are stored in this program's folder, so accounts can't be transferred from another computer by
    /// a code.
    /// </summary>
    public static bool isServerWithin;

    /// <summary>The address of the bundles. It comes with the first answer of a run.</summary>
    public static string assetbundleURL { get; set; } = "";

    public static bool isReadyABDownload => !string.IsNullOrEmpty(assetbundleURL);

    /// <summary>The server's base address, to which all paths are added.</summary>
    public string kvqURL
    {
        get
        {
            if (string.IsNullOrEmpty(field)) field = ownServer ?? ExternalData.rm.GetRegionAssetData(ed.userInfo.region_code)?.regionUrl ?? "";
            return field;
        }
        set;
    }

    /// <summary>The last answer to any request.</summary>
    public CommonData resData { get; private set; }

    /// <summary>The revisions of the tables and bundles that the client uses.</summary>
    public int main_revision, assetbundle_revision;

    public string box_hash;
    public uint box_count;
    /// <summary>The gifts that expired while others were being received.</summary>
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
