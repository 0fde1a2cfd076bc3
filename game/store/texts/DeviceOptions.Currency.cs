public static partial class DeviceOptions
{
    private const string AnotherCountry = "00";

    /// <summary>Returns the currency of the player's country, such as "JPY".</summary>
    public static string getLocalCurrencyCode() =>
        (ExternalData.rm.GetCountryData(Services.device.country) ?? ExternalData.rm.GetCountryData(AnotherCountry))?.price_code ?? "";
}

[Offered]
public static partial class DeviceOptions
{
    /// <summary>The game's ids in the store.</summary>
    public static int _iosID_Japan, _iosID_Global;

    public static string GetCurrencyCode() => getLocalCurrencyCode();

    /// <summary>Opens the page of the store where players can review the game.</summary>
    public static void ApplicationOpenURL(bool isJapanRom)
    {
        if (!Uri.TryCreate(ExternalData.instance.getStoreURL, UriKind.Absolute, out var store)) return;
        Services.device.Open($"{new Uri(store, $"/app/id{(isJapanRom ? _iosID_Japan : _iosID_Global)}?action=write-review")}");
    }
}
