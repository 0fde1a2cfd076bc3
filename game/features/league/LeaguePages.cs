using static BonusUnits;
using static EmptyPlaces;
using static GameConfig.BannerType;
using static GameConfig;
using static OnDemandManager.OnDemandType;
using static SceneLabelContentsAsset.LabelColor;
using static SceneLabelContentsData;
using static SceneList;
using static TransitMode;
using static UnitUse;

internal static class LeaguePages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneLeague)
        {
            music = Music.League, scenery = Scenery.League, mode = BattleMode.League, savesTeams = true, takesUpdates = true,
            pages =
            [
                new(League_Top) { title = "common_name_633", back = Home_Home, tip = "system_800", instead = TopOfPlayer, needs = ToLeagueStartMatching, banners = [RtPvPChamp], enter = static _ => UIManager.instance.OnClickLeague() },
                new(League_BrigadeTeam) { title = "common_name_741", back = League_Top, tip = "ticker_104", instead = TeamOfPlayer, needs = ToLeagueStartMatching, units = OwnTeam, emptyPlaces = Open, bonus = Here },
                new(League_ChangeTeamPosition) { title = "common_name_741", back = League_BrigadeTeam, tip = "ticker_104", instead = PlacesOfPlayer, units = Carried, emptyPlaces = Open, bonus = Here },
                new(League_Matching) { needs = ToLeagueMatching, hasBars = false, refusesBackKey = true, units = Pictures, isQuiet = true },
                new(League_SelectReward) { title = "common_name_646", back = League_Top, color = White },
                new(League_RewardLeague) { title = "common_name_646", back = League_SelectReward, tip = "league_reward_tip" },
                new(League_RewardTitle) { title = "common_name_651", back = League_SelectReward, tip = "system_801" },
                new(League_RewardRanking) { title = "common_name_652", back = League_SelectReward, tip = "system_802" },
                new(League_RecordMatching) { title = "common_name_645", back = League_Top, tip = "system_803", units = Rivals },
                new(League_FriendBattleRecordMatching) { title = "common_name_645", back = League_Top, tip = "ticker_113", units = Others },
                new(League_RecordSeason) { title = "common_name_645", back = League_Top, tip = "ticker_134", emptyPlaces = Open },
                new(League_RankingTitleSelectLeague) { title = "common_name_672", back = League_SelectRanking, tip = "system_810" },
                new(League_RankingTitleSelectTitle) { title = "common_name_672", back = League_RankingTitleSelectLeague, tip = "system_811" },
                new(League_RankingTitleTotal) { title = "common_name_672", back = League_RankingTitleSelectTitle, tip = "system_812", units = Others },
                new(League_RankingTitleMy) { title = "common_name_672", back = League_RankingTitleSelectTitle, tip = "system_813", units = Others },
                new(League_RankingWorldTotal) { title = "common_name_671", back = League_SelectRanking, tip = "system_806", units = Others },
                new(League_RankingWorldFriend) { title = "common_name_671", back = League_SelectRanking, tip = "system_808", units = Others },
                new(League_RankingWorldMy) { title = "common_name_671", back = League_SelectRanking, tip = "system_807", units = Others },
                new(League_RankingWorldRecordTotal) { findTitle = static () => getLeagueRankingWorldRecordTotalLanguage, back = League_RankingWorldRecord, tip = "system_814", units = Others },
                new(League_RankingWorldRecordFriend) { title = "common_name_633", back = League_RankingWorldRecord, tip = "system_814", units = Others },
                new(League_RankingWorldRecordMy) { title = "common_name_633", back = League_RankingWorldRecord, tip = "system_814", units = Others },
                new(League_RankingWorldRecord) { title = "common_name_671", back = League_RankingWorldTotal, tip = "system_814" },
                new(League_TeamDetailFriendList) { title = "common_name_633", back = League_RecordMatching, units = Others, emptyPlaces = Open },
                new(League_TeamDetailFriendListFriendBattle) { title = "common_name_633", back = League_FriendBattleRecordMatching, units = Others, emptyPlaces = Open },
                new(League_TeamDetailRankingTitleTotal) { title = "common_name_633", back = League_RankingTitleTotal, units = Levels, emptyPlaces = Open },
                new(League_TeamDetailRankingTitleMy) { title = "common_name_633", back = League_RankingTitleMy, units = Levels, emptyPlaces = Open },
                new(League_TeamDetailRankingWorldTotal) { title = "common_name_633", back = League_RankingWorldTotal, units = Levels, emptyPlaces = Open },
                new(League_TeamDetailRankingWorldFriend) { title = "common_name_633", back = League_RankingWorldFriend, units = Others, emptyPlaces = Open },
                new(League_TeamDetailRankingWorldMy) { title = "common_name_633", back = League_RankingWorldMy, units = Others, emptyPlaces = Open },
                new(League_TeamDetailRankingWorldRecordTotal) { title = "common_name_633", back = League_RankingWorldRecordTotal, tip = "system_814", units = Others, emptyPlaces = Open },
                new(League_TeamDetailRankingWorldRecordFriend) { title = "common_name_633", back = League_RankingWorldRecordFriend, tip = "system_814", units = Others, emptyPlaces = Open },
                new(League_TeamDetailRankingWorldRecordMy) { title = "common_name_633", back = League_RankingWorldRecordMy, tip = "system_814", units = Others, emptyPlaces = Open },
                new(League_FriendDetail) { title = "common_name_633", back = League_RecordMatching },
                new(League_FriendRequestConfirm) { title = "common_name_633", back = League_RecordMatching, units = Levels },
                new(League_SelectRanking) { title = "system_848", back = League_Top, color = White },
                new(League_SelectFriendBattle) { title = "system_905", back = League_Top, color = White },
                new(League_MatchingFriendBattle) { title = "system_895", back = League_SelectFriendBattle, findTip = TipOfMeeting, needs = ToLeagueMatching, units = Levels, isQuiet = true },
                new(League_TeamDetailFriendBattle) { title = "system_895", back = League_MatchingFriendBattle, units = Others, emptyPlaces = Open },
                new(League_TopNotAchieved) { title = "common_name_633", back = Home_Home, tip = "ticker_117" },
                new(League_TopNotAchievedDescription) { title = "common_name_633", back = League_TopNotAchieved, tip = "ticker_117" },
                new(League_TopAchievementBeginner) { title = "common_name_633", back = Home_Home, tip = "ticker_118" },
                new(League_TopLocked) { title = "common_name_633", back = Home_Home, tip = "ticker_118" },
                new(League_TopUnlock) { title = "common_name_633", back = Home_Home, tip = "system_800" },
                new(League_BrigadeTeamLocked) { title = "common_name_741", back = League_Top, tip = "ticker_104", units = OwnTeam, emptyPlaces = Open, bonus = Here },
                new(League_ChangeTeamPositionLocked) { title = "common_name_741", back = League_BrigadeTeam, tip = "ticker_104", units = Carried, emptyPlaces = Open, bonus = Here },
                new(League_MyPastRecord) { title = "common_name_822", back = League_RecordSeason, tip = "ticker_135", units = Others, emptyPlaces = Open },
                new(League_GeneralPastRecord) { title = "common_name_826", back = League_RecordSeason, tip = "ticker_136", units = Others, emptyPlaces = Open },
                new(League_TeamDetailPastRankingWorldTotal) { title = "common_name_826", back = League_GeneralPastRecord, units = Levels, emptyPlaces = Open },
                new(League_TeamDetailMyPastRankingTotal) { title = "common_name_822", back = League_MyPastRecord, units = Levels, emptyPlaces = Open },
            ],
        },
        new(SceneLeagueResult)
        {
            scenery = Scenery.Result, hasBars = false,
            pages =
            [
                new(LeagueResult_Reward) { title = "common_name_686", back = League_Top, hasBackButton = false, isHigh = true, refusesBackKey = true, instead = ResultOfMatch, units = Levels },
                new(LeagueResult_RewardDetail) { title = "common_name_686", back = LeagueResult_Reward, hasBackButton = false, isHigh = true, units = Levels },
                new(LeagueResult_FriendRequestConfirm) { title = "common_name_686", back = LeagueResult_Reward, hasBackButton = false, isHigh = true, units = Levels },
                new(LeagueResult_FriendBattle) { title = "common_name_686", back = LeagueResult_FriendBattleFriendRequest, hasBackButton = false, isHigh = true, units = Levels },
                new(LeagueResult_FriendBattleFriendRequest) { title = "common_name_686", back = League_Top, hasBackButton = false, isHigh = true, units = Levels },
                new(LeagueResult_TutorialBattle) { title = "common_name_686", back = LeagueResult_TutorialBattle, hasBackButton = false, isHigh = true, units = Levels },
                new(LeagueResult_ResultAdvice) { title = "common_name_686", back = League_Top, hasBackButton = false, isHigh = true },
                new(LeagueResult_PlayerRankExp) { title = "common_name_686", back = LeagueResult_PlayerRankExp, hasBackButton = false, isHigh = true },
            ],
        },
    ];

    private static string TipOfMeeting() => UIManager.instance.friendBattleMatchingMode != UIManager.FrienfBattleMatchingMode.Host ? "ticker_112"
        : FriendBattleRoad.HasOpponent ? null : "ticker_111";

    private static ExternalData ed => ExternalData.instance;

    // ---- pages that depend on the player's progress -------------------------------------------------------------

    private static bool isLocked => !ed.isCompleteBeginnerAchievement;

    private static TransitMode TopOfPlayer() =>
        isLocked ? League_TopNotAchieved : !ed.isCompleteLeagueTutorialBattle ? League_TopAchievementBeginner : League_TopUnlock;

    private static TransitMode TeamOfPlayer() => isLocked ? League_BrigadeTeamLocked : League_BrigadeTeam;

    private static TransitMode PlacesOfPlayer() => isLocked ? League_ChangeTeamPositionLocked : League_ChangeTeamPosition;

    private static TransitMode ResultOfMatch() => ed.opponentPlayerData is { seasonId: 0 } ? LeagueResult_TutorialBattle : LeagueResult_Reward;
}
