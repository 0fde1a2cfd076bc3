using System.Runtime.InteropServices;

/// <summary>Information about the device.</summary>
public static partial class DeviceOptions
{
    /// <summary>The present offset of the device's clock from UTC.</summary>
    public static TimeSpan GetTimeZoneOffset() => TimeZoneInfo.Local.GetUtcOffset(DateTime.Now);

    /// <summary>The time zone's name and its offset from UTC, such as "JST 09:00:00".</summary>
    public static string GetTimeZoneData() => $"{TimeZoneInfo.Local.StandardName} {GetTimeZoneOffset()}";

    /// <summary>1 for Android, 2 for everything else.</summary>
    public static int GetDeviceType() => OperatingSystem.IsAndroid() ? 1 : 2;

    /// <summary>The folder of the bundles, which are the same for every platform.</summary>
    public static string GetPlatformDir() => "Android";

    public static string getPlatformUserId() => Services.device.id;

    /// <summary>Empty, because the game has no advertisements.</summary>
    public static string getAdvertisingID() => "";

    public enum DeviceType { iPad_Pro_12_9_3rd = 1 }

    /// <summary>Always false, because only phones and tablets have system bars on their screens.</summary>
    public static bool IsiOSTargetScreenSize(DeviceType kind) => false;
}

[Offered]
public static partial class DeviceOptions
{
    public static string GetCountryCode() => Services.device.country;

    /// <summary>Returns "EN" or "JP" for the device's language, or null for any other.</summary>
    public static string GetSystemLanguage() => Services.device.language switch { "en" => "EN", "ja" => "JP", _ => null };

    /// <summary>The folder of a platform's bundles, on a server that has different ones for each platform. Null for a platform without bundles.</summary>
    public static string GetPlatformFolderForAssetBundles(OSPlatform platform) =>
        platform.ToString() switch { "IOS" => "iOS", "ANDROID" => "Android", "OSX" => "OSX", "WINDOWS" => "Windows", _ => null };

    public static float GetBatteryLevel() => Services.device.battery;

    public static string getTimeZone() => TimeZoneInfo.Local.Id;

    public static string getDeviceID() => Services.device.id;

    /// <summary>The device's address at the service for push messages.</summary>
    public static string getDeviceToken(string senderId) => Services.push.token;

    public static bool copyToClipboard(string text)
    {
        Services.device.clipboard = text;
        return true;
    }

    /// <summary>Always false, because the game is reviewed in the store.</summary>
    public static bool CanReviewInApp => false;

    public static bool isIOSVersion(string version) => false;

    /// <summary>Ends the input into the selected text field.</summary>
    public static void closeSoftwareKeyboard()
    {
        if (UIInput.selected != null) UIInput.selected.isSelected = false;
    }
}
