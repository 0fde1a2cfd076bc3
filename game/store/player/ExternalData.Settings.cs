using System.Globalization;
using static GameConfig;

/// <summary>The player's settings, shown notices and age, and the keys under which the lists of bundles are stored.</summary>
public partial class ExternalData
{
    public enum BirthdayCondition { None, UnderTwenty, OverTwenty }

    /// <summary>The volumes that the player has set, from 0 to 1. For playback, they are multiplied by the levels below.</summary>
    public float setBgmVolume { set => userInfo.bgm = value; }
    public float setSEVolume { set => userInfo.se = value; }
    public float setVoiceVolume { set => userInfo.voice = value; }

    public float getBgmVolume => userInfo.bgm * BGM_VOLUME;
    public float getSEVolume => userInfo.se * SE_VOLUME;
    public float getVoiceVolume => userInfo.voice * VOICE_VOLUME;

    // ---- shown once ---------------------------------------------------------------------------------------------

    public bool isDownload1st => userInfo.isDownload1st;
    public bool IsSawBeginnerPanelMission => userInfo.isBeginnerPanelMission;
    public bool IsSawCanChallengeLeagueDialog => userInfo.isSawCanChallengeLeagueDialog;

    public void SaveFirstDownload() => Keep(ref userInfo.isFirstDownload, true);
    public void SaveDownload1st() => Keep(ref userInfo.isDownload1st, false);

    public void SetSawBeginnerPanelMission() => KeepOutsideTutorial(ref userInfo.isBeginnerPanelMission);
    public void SetSawCanChallengeLeagueDialog() => KeepOutsideTutorial(ref userInfo.isSawCanChallengeLeagueDialog);

    public void ResetBeginnerAchievement() => Keep(ref userInfo.isBeginnerAchievement, false);
    public void ResetSawBeginnerPanelMission() => Keep(ref userInfo.isBeginnerPanelMission, false);
    public void ResetSawCanChallengeLeagueDialog() => Keep(ref userInfo.isSawCanChallengeLeagueDialog, false);

    public void ResetStartAchievementRank()
    {
        userInfo.DebugResetStartAchievementRank();
        userInfo.Save();
    }

    public void ResetRuleViewData()
    {
        userInfo.DebugResetRuleViewData();
        userInfo.Save();
    }

    private void Keep(ref bool flag, bool value)
    {
        flag = value;
        userInfo.Save();
    }

    private void KeepOutsideTutorial(ref bool flag)
    {
        if (!isTutorialOpen) Keep(ref flag, true);
    }

    // ---- age ----------------------------------------------------------------------------------------------------

    public string getPlayerBirthday => userInfo.birthDay ?? "";

    /// <summary>In whole years. 0 if no birthday is set.</summary>
    public int getPlayerAge
    {
        get
        {
            if (!DateTime.TryParse(userInfo.birthDay, CultureInfo.InvariantCulture, out var birth)) return 0;
            var now = TimeUtility.GetNow();
            bool isBeforeBirthday = (now.Month, now.Day).CompareTo((birth.Month, birth.Day)) < 0;
            return now.Year - birth.Year - (isBeforeBirthday ? 1 : 0);
        }
    }

    /// <summary>Only the Japanese version asks for the age.</summary>
    public BirthdayCondition getBirthdayCondition
    {
        get
        {
            if (!SystemConfig.isJapanRom) return BirthdayCondition.OverTwenty;
            if (!userInfo.isBirthDay) return BirthdayCondition.None;
            return getPlayerAge < PLAYER_AGE_CHECK_VALUE ? BirthdayCondition.UnderTwenty : BirthdayCondition.OverTwenty;
        }
    }

    public void SaveAgeConfirm(DateTime birthday)
    {
        userInfo.birthDay = birthday.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);
        userInfo.Save();
    }

    /// <summary>Whether the text is a valid birthday of eight digits, within the last 100 years.</summary>
    public bool checkBirthday(string text)
    {
        if (!DateTime.TryParseExact(text, "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var birth)) return false;
        var today = TimeUtility.GetNow().Date;
        return birth <= today && birth >= today.AddYears(-100);
    }

    // ---- lists of bundles ---------------------------------------------------------------------------------------

    public string GetABListFirstSaveKey() => UserInfo.ConvertSh256Hex(ASSET_BUNDLE_FIRST_DATA_LOCAL_SAVE_KEY, userInfo.saveSlot);

    public string GetABListSaveKey() => UserInfo.ConvertSh256Hex(ASSET_BUNDLE_DATA_LOCAL_SAVE_KEY, userInfo.saveSlot);
}

[Offered]
public partial class ExternalData
{
    public bool isFirstDwonload => userInfo.isFirstDownload;
    public bool isBootDownload1st => userInfo.isBootDownload1st;
    public bool IsBeginnerAchievement => userInfo.isBeginnerAchievement;
    public void SaveBootDownload1st() => Keep(ref userInfo.isBootDownload1st, false);
    public void SetBeginnerAchievement() => KeepOutsideTutorial(ref userInfo.isBeginnerAchievement);
}
