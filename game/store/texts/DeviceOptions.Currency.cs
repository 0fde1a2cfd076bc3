public static partial class DeviceOptions
{
    private const string AnotherCountry = "00";

    /// <summary>What is paid with where the player lives, such as "JPY".</summary>
    public static string getLocalCurrencyCode() =>
        (ExternalData.rm.GetCountryData(Services.device.country) ?? ExternalData.rm.GetCountryData(AnotherCountry))?.price_code ?? "";
}
