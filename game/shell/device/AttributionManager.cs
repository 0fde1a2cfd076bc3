/// <summary>Tells the service that counts where players come from. It begins only when the player has agreed to what he must.</summary>
public partial class AttributionManager : SingleObject<AttributionManager>
{
    private const decimal Micros = 1_000_000;

    public bool IsNowTracking { get; private set; }

    protected override void OnCreated() => Services.attribution.Begin(ExternalData.instance.playerParamInfo.GetTrackEventToken("app_token"));

    public void TrackingManualStart()
    {
        if (IsNowTracking) return;
        IsNowTracking = true;
        Services.attribution.Allow();
    }

    public static void TrackingManualStartGlobal() => instance.TrackingManualStart();

    /// <summary>Without a token there is nothing to tell.</summary>
    public static void TutorialEvent(string eventToken)
    {
        if (eventToken != "") Services.attribution.Track(eventToken);
    }

    /// <summary>Somebody has paid.</summary>
    public static void PurchaseEvent(string eventToken, string productId, long priceMicros, string currency)
    {
        if (eventToken != "") Services.attribution.Track(eventToken, revenue: priceMicros / Micros, currency: currency, transaction: productId);
    }

    public enum GDPRTrackingType { AdTargeting, Analytics, All }

    /// <summary>What the player has allowed, and what not.</summary>
    public static void GDPREvent(string eventToken, Dictionary<GDPRTrackingType, bool> trackingList)
    {
        var flags = new Dictionary<string, string>();
        foreach (var (kind, isAllowed) in trackingList)
        {
            if (kind != GDPRTrackingType.Analytics) flags["ad_targeting_flg"] = isAllowed ? "1" : "0";
            if (kind != GDPRTrackingType.AdTargeting) flags["analytics_flg"] = isAllowed ? "1" : "0";
        }
        Services.attribution.Track(eventToken, flags);
    }
}
