/// <summary>Registers the device with the service for push messages, and sends it tags that describe the player.</summary>
public sealed partial class PushNotificationManager : SingleObject<PushNotificationManager>
{
    private static ExternalData ed => ExternalData.instance;

    protected override void OnCreated()
    {
        var (push, info) = (Services.push, ed.playerParamInfo.getPushInfo);
        push.Begin(info.applicationId, info.credentialId, $"{info.environment}", usesAdvertisingId: true);
        push.Track("Launch", "");
        foreach (var (tag, value) in new[]
        {
            ("Env", SystemConfig.isFinalRom ? "Release" : "Debug"), ("OSType", DeviceOptions.GetPlatformDir()), ("RomId", $"{SystemConfig.getRomId}"),
            ("LastLogin", $"{TimeUtility.GetNowTime()}"), ("isActive", "1"), ("Lang", ed.languageName),
        }) push.SetTag(tag, value);
    }

    public static void SetPushNotification(bool isOn) => Services.push.SetTag("PushNotification", isOn ? "ON" : "OFF");
}

[Offered]
public partial class PushNotificationManager
{
    public static void TrackEvent(string name, string value) => Services.push.Track(name, value);

    public static string GetPushTokenID() => Services.push.token;

    public static void ClearBadge() => Services.push.ClearBadge();
}
