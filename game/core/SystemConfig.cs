using System.Security.Cryptography;

/// <summary>The settings of this build of the client.</summary>
public static class SystemConfig
{
    public enum EnvIconType { chk, tst, stg, kvq }

    public const int MASTER_DATA_UNIT_VERSION = 1;

    public const float BASE_SCREEN_WIDTH = 750, BASE_SCREEN_HEIGHT = 1334, BASE_SCREEN_HEADER = 0;
    public const float UNIVERSAL_SCREEN_WIDTH = 1000, UNIVERSAL_SCREEN_HEIGHT = 1334, UNIVERSAL_SCREEN_HEADER = 0;
    public const float VERTICAL_SCREEN_WIDTH = 750, VERTICAL_SCREEN_HEIGHT = 1700, VERTICAL_SCREEN_HEADER = 0;
    public const float HORIZONTAL_SCREEN_WIDTH = 1000, HORIZONTAL_SCREEN_HEIGHT = 1334, HORIZONTAL_SCREEN_HEADER = 0;
    public const float CONVERT_SCREEN_WIDTH = 640, CONVERT_SCREEN_HEIGHT = 1136;

    public const float virtualUniversalScreenWidth = 1000, virtualUniversalScreenHeight = 1334, virtualUniversalScreenHeader = 0;
    public const float virtualVerticalScreenWidth = 750, virtualVerticalScreenHeight = 1700, virtualVerticalScreenHeader = 0;
    public const float virtualHorizontalScreenWidth = 1000, virtualHorizontalScreenHeight = 1334, virtualHorizontalScreenHeader = 0;

    /// <summary>The size of the screen for which all layouts are made.</summary>
    public static readonly float virtualScreenWidth = 750, virtualScreenHeight = 1334, virtualScreenHeader = 0;

    public const long DISK_SPACE_MEGABYTES = 1000;
    public const int voice_code = 0;
    public const float APP_REAUTH_TIME = 900;
    public const uint APP_ITEM_MAX_LENGTH = 99999999;
    public const float TransitWaitTime = 3;

    private const string passwordChars = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";

    public static readonly string[] commonAtlasFolder = ["Assets/Templates", "Assets/Resources"];
    public static readonly string[] commonAtlasTargetSpriteNames =
    [
        "exp_icon", "friendpoint_icon", "ticket_icon", "tolvemar_points_icon", "tolve_mar_coin_icon", "jewel_icon", "money_icon",
        "tarnwold_coin_icon", "stamina_icon", "trials_coin_icon", "userinfo_list_frame",
    ];
    public static readonly string[] atlasBootFolder =
    [
        "Assets/Textures/Title", "Assets/Textures/PvP", "Assets/Textures/TutorialNavi", "Assets/Textures/CommonBG",
        "Assets/Textures/Common3",
    ];
    public static readonly string[] atlasDownloadFolder =
    [
        "Assets/Textures/Battle", "Assets/Textures/Gasha", "Assets/Textures/Home", "Assets/Textures/Mission", "Assets/Textures/Story",
        "Assets/Textures/Tarnwold",
    ];
    public static readonly string atlasCopyBootFolder = "Assets/ImportAssets/CommonTextures/boot";
    public static readonly string atlasCopyDownloadFolder = "Assets/ImportAssets/CommonTextures/download";

    public static readonly int ROM_ID_JAPAN = 1, ROM_ID_NORTHAMERICA = 2, ROM_ID_EUROPE = 3, ROM_ID_OPEN_BETA = 99;

    /// <summary>The application key of each released version.</summary>
    public static readonly OrderedDictionary<string, string> appAuthKey = DeploymentKeys.current.appAuthKey;

    public static bool isJapanRom => false;
    public static bool isEuropeRom => true;
    public static bool isNorthAmericaRom => true;
    public static bool isOpenBetaRom => true;
    public static bool isFinalRom => true;
    public static int getRomId => ROM_ID_NORTHAMERICA;

    public static LanguageStringParams.LANGUAGE GetDefaultLanguage() => LanguageStringParams.LANGUAGE.en;

    public static float getConvertWidthRate => CONVERT_SCREEN_WIDTH / BASE_SCREEN_WIDTH;
    public static float getConvertHEIGHTRate => CONVERT_SCREEN_HEIGHT / BASE_SCREEN_HEIGHT;

    public static EnvIconType LoadEnvType() => EnvIconType.kvq;

    public static string GeneratePassword(int length) => RandomNumberGenerator.GetString(passwordChars, Math.Max(length, 0));

    /// <summary>Returns a new identifier of 32 digits and capital letters.</summary>
    public static string getUniqueHashData() => Guid.NewGuid().ToString("N").ToUpperInvariant();
}
