using Net;

/// <summary>What every request tells about the device, the program and the player.</summary>
public partial class NetworkManager
{
    private const string LastRequest = "net/request";

    /// <summary>
    /// Numbers a request, so that the server knows one that comes again. It is the current second, or one more than the last number:
    /// two requests of a second aren't the same, not even in two runs.
    /// </summary>
    private static int NextRequestId()
    {
        int id = Math.Max(TimeUtility.GetUnixTime(DateTime.UtcNow), Preferences.GetInt(LastRequest) + 1);
        Preferences.Set(LastRequest, id);
        return id;
    }

    [Offered]
    public static string consumekey => ExternalData.instance.getConsumeKey;

    /// <summary>The program's own, unless the deployment has no key for it.</summary>
    public static string appVersion => VersionInfo.Load() is var own && own != null && SystemConfig.appAuthKey.ContainsKey(own.Version)
        ? own.Version : SystemConfig.appAuthKey.Keys.Last();

    /// <summary>The part that all requests begin with.</summary>
    public class CommonRequestBodyData
    {
        public int platform;
        public string platform_version, model;
        public int sim;
        /// <summary>Names the installation.</summary>
        public string uuid;
        public string platform_user_id, ad_id;
        public int request_id;
        public string app_version, app_auth_key;
        public int main_revision, assetbundle_revision;
        public int region, app_package_id;
        public string timezone, country, currency, language;
        public ulong player_id;
        /// <summary>Names the session.</summary>
        public string ssid;

        protected virtual string ownCountry => null;

        /// <summary>A request that was sent before keeps its number.</summary>
        public void SetCommonRequestBodyData(NetworkManager nm)
        {
            var player = ExternalData.instance.userInfo;
            platform = DeviceOptions.GetDeviceType();
            platform_version = Services.device.system;
            model = Services.device.model;
            uuid = player.consumekey;
            platform_user_id = DeviceOptions.getPlatformUserId();
            ad_id = DeviceOptions.getAdvertisingID();
            if (request_id == 0) request_id = NextRequestId();
            app_version = appVersion;
            app_auth_key = SystemConfig.appAuthKey[app_version];
            main_revision = nm.main_revision;
            assetbundle_revision = nm.assetbundle_revision;
            region = player.region_code;
            app_package_id = SystemConfig.getRomId;
            timezone = DeviceOptions.GetTimeZoneData();
            country = ownCountry ?? player.country_code;
            currency = DeviceOptions.getLocalCurrencyCode();
            language = $"{(LanguageStringParams.LANGUAGE)player.language}";
            player_id = player.authData?.player_id ?? 0;
            ssid = player.authData?.ssid ?? "";
        }
    }

    /// <summary>A request that knows where it goes and what answers it.</summary>
    public abstract class RequestBody<TAnswer>(string path) : CommonRequestBodyData where TAnswer : CommonData
    {
        public string path { get; } = path;
    }

    /// <summary>Repeats the envelope, so that a request can be judged without opening it. The session isn't among it.</summary>
    public static Dictionary<string, string> GetCommonRequestHeader(CommonRequestBodyData data) => new()
    {
        ["Content-Type"] = "text/plain",
        ["X-Platform"] = $"{data.platform}",
        ["X-Platform-Version"] = data.platform_version ?? "",
        ["X-Model"] = data.model ?? "",
        ["X-Sim"] = $"{data.sim}",
        ["X-Uuid"] = data.uuid ?? "",
        ["X-Platform-User-Id"] = data.platform_user_id ?? "",
        ["X-Ad-Id"] = data.ad_id ?? "",
        ["X-Request-Id"] = $"{data.request_id}",
        ["X-App-Version"] = data.app_version ?? "",
        ["X-App-Auth-Key"] = data.app_auth_key ?? "",
        ["X-Main-Revision"] = $"{data.main_revision}",
        ["X-Assetbundle-Revision"] = $"{data.assetbundle_revision}",
        ["X-App-Package-Id"] = $"{data.app_package_id}",
        ["X-Region"] = $"{data.region}",
        ["X-Timezone"] = data.timezone ?? "",
        ["X-Country"] = data.country ?? "",
        ["X-Currency"] = data.currency ?? "",
        ["X-Language"] = data.language ?? "",
        ["X-Player-Id"] = $"{data.player_id}",
    };

    /// <summary>How long the request's body is when it is enciphered.</summary>
    [Offered]
    public static int GetContentLength(CommonRequestBodyData data) => HttpConnect.GetEncryptValue(StringUtil.Serialize(data)).Length;

    /// <summary>Tells web pages who looks at them.</summary>
    public string getWebviewHeaderParams => GetWebviewHeaderParams(ExternalData.instance.userInfo.authData?.player_id ?? 0);

    /// <summary>For a player whom the server has named, but not let in.</summary>
    public static string GetWebviewHeaderParams(ulong playerId)
    {
        var player = ExternalData.instance.userInfo;
        return $"platform={DeviceOptions.GetDeviceType()}&region={player.region_code}&tz={DeviceOptions.GetTimeZoneData()}" +
            $"&language={(LanguageStringParams.LANGUAGE)player.language}&app_package_id={SystemConfig.getRomId}" +
            $"&country={player.country_code}&player_id={playerId}";
    }
}
