public partial class UserInfo
{
    [SurvivesReset] public string birthDay;
    /// <summary>The day on which the player was here last, counted from year 1; 0 is never.</summary>
    public int lastAccessDay;
    /// <summary>The day on which the news last opened by themselves.</summary>
    public DateTime newsDay;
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

    // ---- consents -----------------------------------------------------------------------------------------------

    /// <summary>The terms have changed since the player agreed, so he must do so again.</summary>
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

    // ---- days and places ----------------------------------------------------------------------------------------

    /// <summary>Notes that the player is here today.</summary>
    public void SetLastAccessDay()
    {
        int today = DateOnly.FromDateTime(TimeUtility.GetNow()).DayNumber;
        if (lastAccessDay == today) return;
        lastAccessDay = today;
        Save();
    }

    public bool IsNextDay() => lastAccessDay > 0 && lastAccessDay != DateOnly.FromDateTime(TimeUtility.GetNow()).DayNumber;

    /// <summary>True once a day.</summary>
    public bool IsFirstNewsOfDay()
    {
        var today = TimeUtility.GetNow().Date;
        if (newsDay == today) return false;
        newsDay = today;
        Save();
        return true;
    }

    /// <summary>What the player has been told to be open stays so.</summary>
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
