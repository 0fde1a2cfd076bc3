using static BonusUnits;
using static EmptyPlaces;
using static GameConfig.BannerType;
using static GameConfig;
using static SceneList;
using static TransitMode;
using static UnitUse;

internal static class TowerPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneTower)
        {
            scenery = Scenery.Tower, mode = BattleMode.Normal, bringsUnits = true, takesUpdates = true,
            pages =
            [
                new(Tower_Top) { title = "common_name_561", back = Home_Home, tip = "ticker_79", banners = [TowerMission], units = Rewards, enter = static _ => UIManager.instance.OnClickTower() },
                new(Tower_RewardComplete) { title = "common_name_561", back = Tower_Top, tip = "ticker_82", units = Rewards },
                new(Tower_RewardMap) { title = "common_name_561", back = Tower_Top, tip = "ticker_81", units = Rewards },
                new(Tower_RewardFirstClear) { title = "common_name_561", back = Tower_Top, tip = "ticker_87", units = Rewards },
                new(Tower_FirstTimeWarning) { title = "common_name_561", back = Home_Home, tip = "ticker_79" },
                new(Tower_BrigadeTeamTop) { title = "common_name_563", back = Tower_BrigadeTeamExit, tip = "ticker_83", units = OwnTeam, emptyPlaces = Open, bonus = Here },
                new(Tower_BrigadeTeamExit) { title = "common_name_563", back = Tower_Top, tip = "ticker_83", emptyPlaces = Open },
                new(Tower_ChangeTeamPosition) { title = "common_name_563", back = Tower_BrigadeTeamTop, tip = "ticker_83", units = Carried, emptyPlaces = Open, bonus = Here },
                new(Tower_ConfirmTeam) { title = "common_name_561", back = Tower_Top, tip = "ticker_80", emptyPlaces = Seen, bonus = Here, isQuiet = true },
                new(Tower_SelectTeam) { title = "common_name_561", hasBackButton = false, units = OwnTeam, emptyPlaces = Open, bonus = Here },
                new(Tower_AutoBrigadeConfirm) { title = "common_name_563", back = Tower_Top, tip = "ticker_83", units = OwnTeam, emptyPlaces = Open, bonus = Here },
                new(Tower_ChangeBrigadeWarning) { title = "common_name_561", back = Home_Home, tip = "ticker_79" },
                new(Tower_EmptyBrigadeWarning) { title = "common_name_561", back = Home_Home, tip = "ticker_79" },
                new(Tower_SubMission) { title = "common_name_561", back = Tower_Top, tip = "ticker_79" },
                new(Tower_StaminaRecovery) { title = "common_name_561", back = Tower_ConfirmTeam, tip = "ticker_80", emptyPlaces = Seen, bonus = Here },
                new(Tower_StaminaRecoveryJewelError) { title = "common_name_561", back = Tower_ConfirmTeam, tip = "ticker_80", emptyPlaces = Seen, bonus = Here },
                new(Tower_Help) { title = "common_name_561", back = Tower_Top, tip = "ticker_79" },
            ],
        },
    ];
}
