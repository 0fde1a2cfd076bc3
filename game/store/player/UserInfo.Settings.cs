public partial class UserInfo
{
    [SurvivesReset] public string birthDay;
    /// <summary>The day of the player's last visit, counted from year 1. 0 means never.</summary>
    public int lastAccessDay;
    /// <summary>The day on which the news last opened automatically.</summary>
    public DateTime newsDay;
    /// <summary>The Unix times of the last consents. 0 means none.</summary>
    [SurvivesReset] public int gdprLastAgreementConfirmAdTracking, gdprLastAgreementConfirmAnalytics;
    [SurvivesReset] public bool IsAgreementConfirm;
    [SurvivesReset] public bool is_select_country;
    [SurvivesReset] public int language = (int)LanguageStringParams.LANGUAGE.en;
    [SurvivesReset] public string country_code = "00";
    /// <summary>The server's region. 1 is Japan.</summary>
    [SurvivesReset] public int region_code = 2;
    public bool isFirstDownload, isBootDownload1st, isDownload1st;
    public int option = GameConfig.DEFAULT_OPTION;
    public float bgm = 1, se = 1, voice = 1;
    public bool isPush = true, isLocalPush = true;
    public bool isStoryPlay = true;
    public int lastEulaUpdate;
    /// <summary>The version of the terms that the player has accepted.</summary>
    [SurvivesReset] public int ruleDataUpdate;

    public bool isBirthDay => !string.IsNullOrEmpty(birthDay);

    // ---- consents -----------------------------------------------------------------------------------------------

    /// <summary>Whether the terms have changed since the player accepted them, and must be accepted again.</summary>
    public bool isAgreeEula(int ruleVersion) => ruleVersion != ruleDataUpdate;

    public void SetRuleData(int ruleVersion)
    {
        ruleDataUpdate = ruleVersion;
        Save();
    }

    public void DebugResetRuleViewData() => ruleDataUpdate = 0;

    public void SetGDPRAgreementAdTracking(int unixTime) => gdprLastAgreementConfirmAdTracking = unixTime;

    public void SetGDPRAgreementAnalytics(int unixTime) => gdprLastAgreementConfirmAnalytics = unixTime;

    public DateTime GetGDPRLastAgreementAdTracking() => TimeUtility.GetDateTimeUTC(gdprLastAgreementConfirmAdTracking);

    public DateTime GetGDPRLastAgreementAnalytics() => TimeUtility.GetDateTimeUTC(gdprLastAgreementConfirmAnalytics);

    [Offered]
    public void DebugResetGDPRLastAgreement() => gdprLastAgreementConfirmAdTracking = gdprLastAgreementConfirmAnalytics = 0;

    public void ClearBirthDay() => birthDay = "";

    public void ResetBirthDay()
    {
        ClearBirthDay();
        Save();
    }

    /// <summary>All players hear the same voices.</summary>
    public int GetVoiceCode() => SystemConfig.voice_code;

    [Offered]
    public void SetVoiceCode(int language) { }

    public bool IsLocalPlayMode() => isLocalPlayMode;

    public void SetLocalPlayMode(bool isOn)
    {
        isLocalPlayMode = isOn;
        Save();
    }

    // ---- visits and region --------------------------------------------------------------------------------------

    /// <summary>Stores that the player is here today.</summary>
    public void SetLastAccessDay()
    {
        int today = DateOnly.FromDateTime(TimeUtility.GetNow()).DayNumber;
        if (lastAccessDay == today) return;
        lastAccessDay = today;
        Save();
    }

    public bool IsNextDay() => lastAccessDay > 0 && lastAccessDay != DateOnly.FromDateTime(TimeUtility.GetNow()).DayNumber;

    /// <summary>Returns true once a day.</summary>
    public bool IsFirstNewsOfDay()
    {
        var today = TimeUtility.GetNow().Date;
        if (newsDay == today) return false;
        newsDay = today;
        Save();
        return true;
    }

    /// <summary>Missions that have been announced as open stay open.</summary>
    public void SetHardMissionState(HardMissionState state) => Open(ref hardMissionState, state);

    public void SetGaidenMissionState(HardMissionState state) => Open(ref gaidenMissionState, state);

    private void Open(ref HardMissionState state, HardMissionState value)
    {
        if (state == HardMissionState.IsOpen || state == value) return;
        state = value;
        Save();
    }

    public bool IsSelectCountry() => is_select_country;

    public void ResetJapanCountrySetting()
    {
        if (SystemConfig.isJapanRom) (language, country_code, region_code) = ((int)LanguageStringParams.LANGUAGE.ja, "JP", 1);
    }

    [Offered]
    public static string ToPlayerId(ulong playerId) => $"{playerId:D12}";
}
