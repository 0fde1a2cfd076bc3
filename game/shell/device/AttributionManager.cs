/// <summary>Reports events to the service that counts where players come from. Tracking starts only after the player has agreed to it.</summary>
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

    public static void TutorialEvent(string eventToken) => TrackEventSimple(eventToken);

    public static void PurchaseEvent(string eventToken, string productId, long priceMicros, string currency) =>
        TrackEventRevenue(eventToken, productId, priceMicros / Micros, currency);

    public enum GDPRTrackingType { AdTargeting, Analytics, All }

    /// <summary>Reports what the player has allowed.</summary>
    public static void GDPREvent(string eventToken, Dictionary<GDPRTrackingType, bool> trackingList) =>
        TrackEventCallback(eventToken, CreateGDPRTrackingList(trackingList));

    /// <summary>Returns the answers in the service's form. An answer for all kinds replaces the others.</summary>
    private static Dictionary<string, string> CreateGDPRTrackingList(Dictionary<GDPRTrackingType, bool> trackingList)
    {
        var flags = new Dictionary<string, string>();
        foreach (var (kind, isAllowed) in trackingList)
        {
            if (kind == GDPRTrackingType.All) flags.Clear();
            if (kind != GDPRTrackingType.Analytics) flags["ad_targeting_flg"] = isAllowed ? "1" : "0";
            if (kind != GDPRTrackingType.AdTargeting) flags["analytics_flg"] = isAllowed ? "1" : "0";
            if (kind == GDPRTrackingType.All) break;
        }
        return flags;
    }

    public static void TrackEventSimple(string eventToken) => Services.attribution.Track(eventToken);

    public static void TrackEventRevenue(string eventToken, string transactionIdentifier, decimal amount, string currency) =>
        Services.attribution.Track(eventToken, revenue: amount, currency: currency, transaction: transactionIdentifier);

    public static void TrackEventCallback(string eventToken, Dictionary<string, string> paramList) => Services.attribution.Track(eventToken, paramList);
}

[Offered]
public partial class AttributionManager
{
    public static void TrackEventCallback(string eventToken, string key, string value) => TrackEventCallback(eventToken, new() { [key] = value });

    public static void TrackEventPartner(string eventToken, string key, string value) => TrackEventCallback(eventToken, key, value);

    public static void GDPREvent(string eventToken, bool adTargetingValue, bool analyticsValue) =>
        GDPREvent(eventToken, new() { [GDPRTrackingType.AdTargeting] = adTargetingValue, [GDPRTrackingType.Analytics] = analyticsValue });
}
