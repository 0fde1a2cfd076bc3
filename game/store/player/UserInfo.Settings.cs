public partial class UserInfo
{
    [SurvivesReset] public string birthDay;
    public int lastAccessDay;
    /// <summary>Unix seconds of the last consents; 0 is none.</summary>
    [SurvivesReset] public int gdprLastAgreementConfirmAdTracking, gdprLastAgreementConfirmAnalytics;
    [SurvivesReset] public bool IsAgreementConfirm;
    [SurvivesReset] public bool is_select_country;
    [SurvivesReset] public int language = (int)LanguageStringParams.LANGUAGE.en;
    [SurvivesReset] public string country_code = "00";
    /// <summary>The server region; 1 is Japan.</summary>
    [SurvivesReset] public int region_code = 2;
    public bool isFirstDownload, isBootDownload1st, isDownload1st;
    public int option = GameConfig.DEFAULT_OPTION;
    public float bgm = 1, se = 1, voice = 1;
    public bool isPush = true, isLocalPush = true;
    public bool isStoryPlay = true;
    public int lastEulaUpdate;
    /// <summary>The terms that the player agreed to.</summary>
    [SurvivesReset] public int ruleDataUpdate;

    public bool isBirthDay => !string.IsNullOrEmpty(birthDay);
}
