/// <summary>Text keys that several screens share, by the place that they belong to.</summary>
public static class LanguageConfig
{
    public const string LOCATION_JOB_FORWARD = "common_name_114", LOCATION_JOB_DEFENSE = "common_name_115";

    /// <summary>The titles of pages.</summary>
    public static class SceneLabelContents
    {
        public const string OtherMenu_Top = "common_name_6", Mix_Top = "common_name_11", OtherMenu_PrivacyPolicy = "system_570";
    }

    /// <summary>What pages say at the bottom.</summary>
    public static class CommonTips
    {
        public const string OtherMenu_Top = "ticker_12";
    }

    public static class CommonManager
    {
        public const string Stamina_Recovery = "common_name_41", Or_Stamina_Recovery = "system_501";
        public const string Return = "ui_title_0018", Caution = "common_name_248";
    }

    /// <summary>Who hasn't chosen a name is called so.</summary>
    public static class SceneConnectLanguage
    {
        public const string UserDefaultName = "KESTRO";
    }

    public static class SceneOtherMenuLanguage
    {
        public const string UserDefaultName = SceneConnectLanguage.UserDefaultName;
    }
}
