using static BonusUnits;
using static EmptyPlaces;
using static GameConfig;
using static SceneLabelContentsAsset.LabelColor;
using static SceneList;
using static TransitMode;
using static UnitUse;

internal static class ArenaPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneArena)
        {
            music = Music.Arena, scenery = Scenery.Arena, mode = BattleMode.PvP, savesTeams = true, takesUpdates = true,
            pages =
            [
                new(Arena_Top) { title = "common_name_55", back = Home_Home, color = Violet, tip = "ticker_21", isMain = true, enter = static _ => UIManager.instance.OnClickArena() },
                new(Arena_RewardFloor) { title = "common_name_55", back = Arena_Top, color = Violet, tip = "ticker_26", units = Rewards },
                new(Arena_RewardRanking) { title = "common_name_55", back = Arena_Top, color = Violet, tip = "ticker_26", units = Opponents },
                new(Arena_RankingGeneral) { title = "common_name_55", back = Arena_Top, color = Violet, tip = "ticker_26", units = Opponents },
                new(Arena_RankingFriend) { title = "common_name_55", back = Arena_Top, color = Violet, tip = "ticker_26", units = Opponents },
                new(Arena_RankingAround) { title = "common_name_55", back = Arena_Top, color = Violet, tip = "ticker_26", units = Opponents },
                new(Arena_OpponentTeamConfirm) { title = "common_name_55", back = Arena_RankingGeneral, color = Violet, tip = "ticker_26", units = Opponents, emptyPlaces = Open },
                new(Arena_RecordOpponentTeamConfirm) { title = "common_name_55", back = Arena_RankingRecord, color = Violet },
                new(Arena_RankingRecordList) { title = "arena_rounds", back = Arena_RankingGeneral, color = Violet, tip = "ticker_27" },
                new(Arena_RankingRecord) { findTitle = RoundName, back = Arena_RankingRecordList, color = Violet, tip = "ticker_27" },
                new(Arena_Confirm) { title = "common_name_55", back = Arena_Top, color = Violet, tip = "ticker_22", units = Plain, emptyPlaces = Seen, bonus = Here, isQuiet = true },
                new(Arena_ConfirmRecoverArenaPoint) { title = "common_name_55", back = Arena_Top, color = Violet, tip = "ticker_35", units = Plain },
                new(Arena_ConfirmRecoverArenaPointJewelError) { title = "common_name_55", back = Arena_Top, color = Violet, tip = "ticker_35", units = Plain },
                new(Arena_ResultPrepare) { tip = "ticker_25", units = Pictures },
                new(Arena_Result) { title = "common_name_55", back = Arena_Top, hasBackButton = false, color = Violet, tip = "ticker_25", refusesBackKey = true },
                new(Arena_Location) { title = "common_name_496", back = Arena_Top, color = Violet, tip = "ticker_28", units = Others, emptyPlaces = Open, bonus = Here },
                new(Arena_Location_Top_ChangePosition) { title = "common_name_496", back = Arena_Location, color = Violet, tip = "ticker_28", units = CarriedInArena, emptyPlaces = Open, bonus = Here },
                new(Arena_TopNavi), new(Arena_OpponentFriendTeamConfirm), new(Arena_Top_Header),
            ],
        },
    ];

    private static string RoundName() =>
        NetworkManager.instance.rankingLogRound is { } round ? ExternalData.instance.GetPvPRoundName(round) : "arena_rounds";
}
