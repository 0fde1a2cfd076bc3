using System.Runtime.InteropServices;

/// <summary>What the game asks of the device.</summary>
public static partial class DeviceOptions
{
    /// <summary>How far the device's clock is ahead of universal time at present.</summary>
    public static TimeSpan GetTimeZoneOffset() => TimeZoneInfo.Local.GetUtcOffset(DateTime.Now);

    /// <summary>The time zone's name and how far it is ahead of universal time, such as "JST 09:00:00".</summary>
    public static string GetTimeZoneData() => $"{TimeZoneInfo.Local.StandardName} {GetTimeZoneOffset()}";

    /// <summary>1 for Android, 2 for everything else.</summary>
    public static int GetDeviceType() => OperatingSystem.IsAndroid() ? 1 : 2;

    /// <summary>The folder of the bundles, which are the same for every platform.</summary>
    public static string GetPlatformDir() => "Android";

    public static string getPlatformUserId() => Services.device.id;

    /// <summary>Nobody advertises here.</summary>
    public static string getAdvertisingID() => "";

    public enum DeviceType { iPad_Pro_12_9_3rd = 1 }

    /// <summary>Only phones and tablets have screens with bars of their own.</summary>
    public static bool IsiOSTargetScreenSize(DeviceType kind) => false;
}

[Offered]
public static partial class DeviceOptions
{
    public static string GetCountryCode() => Services.device.country;

    /// <summary>Null for languages that the first run doesn't know.</summary>
    public static string GetSystemLanguage() => Services.device.language switch { "en" => "EN", "ja" => "JP", _ => null };

    /// <summary>Where a server that tells platforms apart keeps a platform's bundles; null for one that has none.</summary>
    public static string GetPlatformFolderForAssetBundles(OSPlatform platform) =>
        platform.ToString() switch { "IOS" => "iOS", "ANDROID" => "Android", "OSX" => "OSX", "WINDOWS" => "Windows", _ => null };

    public static float GetBatteryLevel() => Services.device.battery;

    public static string getTimeZone() => TimeZoneInfo.Local.Id;

    public static string getDeviceID() => Services.device.id;

    /// <summary>Its address at the service that sends it messages.</summary>
    public static string getDeviceToken(string senderId) => Services.push.token;

    public static bool copyToClipboard(string text)
    {
        Services.device.clipboard = text;
        return true;
    }

    /// <summary>Whoever says what he thinks of the game does it in the store.</summary>
    public static bool CanReviewInApp => false;

    public static bool isIOSVersion(string version) => false;

    /// <summary>Whoever types has ended.</summary>
    public static void closeSoftwareKeyboard()
    {
        if (UIInput.selected != null) UIInput.selected.isSelected = false;
    }
}
