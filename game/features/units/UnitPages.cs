using static SceneList;
using static TransitMode;

/// <summary>The pages on which units are looked at, chosen, raised and sent away.</summary>
internal static class UnitPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneUnitMenu)
        {
            pages =
            [
                new(UnitMenu_Top) { title = "common_name_2", back = Home_Home },
            ],
        },
        new(SceneUnit)
        {
            pages =
            [
                new(Title_UnitAlbum_Top) { title = "common_name_16", back = Title_Title },
                new(Unit_Top) { title = "common_name_15", back = UnitMenu_Top },
                new(Unit_Sort) { title = "common_name_15", keepsHeading = true },
                new(Unit_TypeSort) { title = "common_name_15", keepsHeading = true },
                new(Unit_TypeFilter) { title = "common_name_15", keepsHeading = true },
                new(Unit_LocationSelectOne) { title = "common_name_15", back = Location_Top },
                new(Unit_LocationSelectOne_Mission_Solo) { title = "common_name_15", back = Location_Top_mission_Solo_Setting },
                new(Unit_LocationSelectOne_Mission_Host) { title = "common_name_15", back = Location_Top_mission_Host_Setting },
                new(Unit_LocationSelectOne_Mission_Guest) { title = "common_name_15", back = Location_Top_mission_Guest_Setting },
                new(Unit_LocationSelectOne_Mission_Guest_mode) { title = "common_name_15", back = Location_Top_mission_Guest_mode_Setting },
                new(Unit_LocationAddMulti) { title = "common_name_15", back = Location_Top },
                new(Unit_LocationAddMulti_Mission_Solo) { title = "common_name_15", back = Location_Top_mission_Solo_Setting },
                new(Unit_LocationAddMulti_Mission_Host) { title = "common_name_15", back = Location_Top_mission_Host_Setting },
                new(Unit_LocationAddMulti_Mission_Guest) { title = "common_name_15", back = Location_Top_mission_Guest_Setting },
                new(Unit_LocationAddMulti_Mission_Guest_mode) { title = "common_name_15", back = Location_Top_mission_Guest_mode_Setting },
                new(Unit_MixSelect) { title = "system_557", back = UnitMenu_Top, help = (3, 6) },
                new(Unit_MixAddMulti) { title = "system_558", back = Mix_Top, help = (3, 6) },
                new(Unit_Album_Top) { title = "common_name_16", back = UnitMenu_Top },
                new(Unit_EvolveSelect) { title = "system_557", back = UnitMenu_Top, help = (4, 1) },
                new(Unit_ExceedLimitSelect) { title = "common_name_539", back = UnitMenu_Top, help = (4, 8) },
                new(Unit_SellAddMulti) { title = "common_name_14", back = UnitMenu_Top },
                new(Unit_SellRareConfirm) { title = "common_name_14", back = Unit_SellAddMulti },
                new(Unit_SellConfirm) { title = "common_name_14", back = Unit_SellAddMulti },
                new(Unit_PvPSelectOne) { title = "common_name_15", back = Arena_Location },
                new(Unit_PvPAddMulti) { title = "common_name_15", back = Arena_Location },
                new(Unit_TowerSelectOne) { title = "common_name_15", back = Tower_BrigadeTeamTop },
                new(Unit_TowerAddMulti) { title = "common_name_15", back = Tower_BrigadeTeamTop },
                new(Unit_TowerConfirmSelectOne) { title = "common_name_15", back = Tower_BrigadeTeamTop },
                new(Unit_TowerConfirmAddMulti) { title = "common_name_15", back = Tower_BrigadeTeamTop },
                new(Unit_Material) { title = "system_771", back = UnitMenu_Top },
                new(Unit_LeagueSelectOne) { title = "common_name_15", back = League_BrigadeTeam },
                new(Unit_LeagueAddMulti) { title = "common_name_15", back = League_BrigadeTeam },
                new(Unit_LeagueConfirmSelectOne) { title = "common_name_15", back = League_BrigadeTeam },
                new(Unit_LeagueConfirmAddMulti) { title = "common_name_15", back = League_BrigadeTeam },
                new(Unit_HelperSelect) { title = "system_866", back = Friend_HelperSetting },
                new(Unit_HelperSelect_Location) { title = "system_866", back = Friend_HelperSetting_Location },
                new(Unit_LocationSelectOne_BattleSkip) { title = "common_name_15", back = Location_BattleSkip_LocationTop },
                new(Unit_LocationAddMulti_BattleSkip) { title = "common_name_15", back = Location_BattleSkip_LocationTop },
            ],
        },
        new(SceneUnitDetail)
        {
            pages =
            [
                new(Title_UnitAlbum_Detail_Status) { isAboutUnit = true },
                new(UnitDetail_Status) { isAboutUnit = true },
                new(UnitDetail_Status_GetFirst) { hasBackButton = false, isAboutUnit = true },
                new(UnitDetail_Status_Mix) { back = Mix_Top, hasBackButton = false, isAboutUnit = true },
                new(UnitDetail_Status_Evolve) { back = Unit_EvolveSelect, hasBackButton = false, isAboutUnit = true },
                new(UnitDetail_Status_ExceedLimit) { back = Unit_ExceedLimitSelect, hasBackButton = false, isAboutUnit = true },
                new(UnitDetail_Status_Gasha) { hasBackButton = false, isAboutUnit = true },
                new(UnitDetail_Status_GlimmaxEvolve) { back = Unit_EvolveSelect, hasBackButton = false, isAboutUnit = true },
                new(UnitDetail_Status_RevertEvolve) { back = Unit_EvolveSelect, hasBackButton = false, isAboutUnit = true },
                new(UnitDetail_StatusPageJump) { isAboutUnit = true },
                new(UnitDetail_Status_Gasha_Top) { back = Gasha_Top, isAboutUnit = true },
            ],
        },
        new(SceneMix)
        {
            pages =
            [
                new(Mix_Top) { title = "common_name_11", back = Unit_MixSelect, help = (3, 6) },
                new(Mix_RareConfirm) { title = "common_name_11", back = Mix_Top, help = (3, 6) },
                new(Mix_FavoriteConfirm) { title = "common_name_11", back = Mix_Top, help = (3, 6) },
            ],
        },
        new(SceneEvolve)
        {
            pages =
            [
                new(Evolve_Top) { title = "common_name_13", back = Unit_EvolveSelect, help = (4, 1) },
                new(Evolve_RareConfirm) { title = "common_name_13", back = Evolve_Top, help = (4, 1) },
                new(ExceedLimit_Top) { title = "common_name_539", back = Unit_ExceedLimitSelect, help = (4, 8) },
                new(ExceedLimit_RareConfirm) { title = "common_name_539", back = ExceedLimit_Top, help = (4, 8) },
                new(GlimmaxEvolve_Top) { title = "common_name_752", back = Unit_EvolveSelect, help = (4, 9) },
                new(GlimmaxEvolve_RareConfirm) { title = "common_name_752", back = GlimmaxEvolve_Top, help = (4, 9) },
                new(RevertEvolve_Top) { title = "common_name_752", back = Unit_EvolveSelect, help = (4, 10) },
                new(RevertEvolve_RareConfirm) { title = "common_name_752", back = RevertEvolve_Top, help = (4, 10) },
            ],
        },
    ];
}
