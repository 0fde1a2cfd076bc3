using static SceneLabelContentsAsset;
using static SceneList;
using static TransitMode;
using AchievementsCategory = DadododAchievementsAsset.AchievementsCategory;

/// <summary>Headings that depend on the player's selection.</summary>
public static partial class SceneLabelContentsData
{
    private static StageKind ChosenKind => StageKind.Of(ed.userInfo.selectMissionData.category);

    public static string getPlayerInfoLabelLanguage =>
        ed.selectPlayerId != 0 && ExternalData.IsCPUData(ed.selectPlayerId) ? "common_name_879" : "common_name_457";

    /// <summary>Messages use the same page as friends.</summary>
    public static string getFriendListLanguage => ed.friendListType == ExternalData.FriendListType.MailBox ? "common_name_146" : "common_name_444";

    public static string getMissionPlayModeBackLanguage => ChosenKind.isEvent ? ChosenKind.name : "common_name_48";

    public static LabelColor getMissionPlayModeBackColor => ChosenKind.heading;

    /// <summary>The page with the list that contains the selected mission.</summary>
    public static TransitParam getMissionPlayModeBackTransit => ChosenKind.hasLists ? new(SceneMission, ChosenKind.missions) : new(SceneHome, Home_Home);

    [Offered]
    public static TransitParam getBattleResultBackTransit => getMissionPlayModeBackTransit;

    public static string getLeagueRankingWorldRecordTotalLanguage =>
        string.IsNullOrEmpty(ed.rankingWorldRecordTitle) ? "common_name_633" : ed.rankingWorldRecordTitle;

    public static string getAchievementCategoryLanguage => (AchievementsCategory)ed.achieveCategory switch
    {
        AchievementsCategory.Tutorial => "common_name_614",
        AchievementsCategory.RankC => "common_name_621",
        AchievementsCategory.RankB => "common_name_622",
        AchievementsCategory.RankA => "common_name_623",
        AchievementsCategory.Daily => "common_name_619",
        AchievementsCategory.Panel => "common_name_849",
        AchievementsCategory.Limited => "common_name_620",
        _ => "common_name_615",
    };

    public static string getAchievementApplyAllRewardLanguage =>
        (AchievementsCategory)ed.achieveCategory == AchievementsCategory.Tutorial ? "common_name_615" : getAchievementCategoryLanguage;
}
