using Net;

/// <summary>The data about the device, the program and the player that is part of every request.</summary>
public partial class NetworkManager
{
    private const string LastRequest = "net/request";

    /// <summary>
    /// Returns a number by which the server recognizes a repeated request. It is the current time in seconds, or the last number plus one, so that no two
    /// requests share a number, even in different runs.
    /// </summary>
    private static int NextRequestId()
    {
        int id = Math.Max(TimeUtility.GetUnixTime(DateTime.UtcNow), Preferences.GetInt(LastRequest) + 1);
        Preferences.Set(LastRequest, id);
        return id;
    }

    [Offered]
    public static string consumekey => ExternalData.instance.getConsumeKey;

    /// <summary>The program's own version. If the deployment has no key for it, the last version that has one.</summary>
    public static string appVersion => VersionInfo.Load() is var own && own != null && SystemConfig.appAuthKey.ContainsKey(own.Version)
        ? own.Version : SystemConfig.appAuthKey.Keys.Last();

    /// <summary>The fields that all requests begin with.</summary>
    public class CommonRequestBodyData
    {
        public int platform;
        public string platform_version, model;
        public int sim;
        /// <summary>Identifies the installation.</summary>
        public string uuid;
        public string platform_user_id, ad_id;
        public int request_id;
        public string app_version, app_auth_key;
        public int main_revision, assetbundle_revision;
        public int region, app_package_id;
        public string timezone, country, currency, language;
        public ulong player_id;
        /// <summary>Identifies the session.</summary>
        public string ssid;

        protected virtual string ownCountry => null;

        /// <summary>Fills in the common fields. A repeated request keeps its number.</summary>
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

    /// <summary>A request with its path and the type of its answer.</summary>
    public abstract class RequestBody<TAnswer>(string path) : CommonRequestBodyData where TAnswer : CommonData
    {
        public string path { get; } = path;
    }

    /// <summary>Returns the common fields as headers, so that a request can be checked without decrypting its body. The session isn't included.</summary>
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

    /// <summary>Returns the length of the encrypted body.</summary>
    [Offered]
    public static int GetContentLength(CommonRequestBodyData data) => HttpConnect.GetEncryptValue(StringUtil.Serialize(data)).Length;

    /// <summary>The parameters that describe the player to web pages.</summary>
    public string getWebviewHeaderParams => GetWebviewHeaderParams(ExternalData.instance.userInfo.authData?.player_id ?? 0);

    /// <summary>Takes the player's id as a parameter, for players whom the server has identified, but not signed in.</summary>
    public static string GetWebviewHeaderParams(ulong playerId)
    {
        var player = ExternalData.instance.userInfo;
        return $"platform={DeviceOptions.GetDeviceType()}&region={player.region_code}&tz={DeviceOptions.GetTimeZoneData()}" +
            $"&language={(LanguageStringParams.LANGUAGE)player.language}&app_package_id={SystemConfig.getRomId}" +
            $"&country={player.country_code}&player_id={playerId}";
    }
}
