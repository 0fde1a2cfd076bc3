using Net;
using static BonusUnits;
using static GameConfig.BannerType;
using static GameConfig;
using static OnDemandManager.OnDemandType;
using static SceneList;
using static TransitMode;
using static UnitUse;

/// <summary>The pages for viewing, selecting, training and selling units.</summary>
internal static class UnitPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneUnitMenu)
        {
            pages =
            [
                new(UnitMenu_Top) { title = "common_name_2", back = Home_Home, tip = "ticker_1", isMain = true },
            ],
        },
        new(SceneUnit)
        {
            scenery = Scenery.Common, savesTeams = true,
            pages =
            [
                new(Title_UnitAlbum_Top) { title = "common_name_16", back = Title_Title, tip = "ticker_3", hasBars = false, units = Album },
                new(Unit_Top) { title = "common_name_15", back = UnitMenu_Top, tip = "ticker_3", units = Owned, bonus = Anywhere },
                new(Unit_Sort) { title = "common_name_15", keepsHeading = true, tip = "ticker_3", isTeamEdit = true },
                new(Unit_TypeSort) { title = "common_name_15", keepsHeading = true, tip = "ticker_3", isTeamEdit = true },
                new(Unit_TypeFilter) { title = "common_name_15", keepsHeading = true, tip = "ticker_3", isTeamEdit = true },
                new(Unit_LocationNoSelectOne) { isTeamEdit = true },
                new(Unit_LocationSelectOne) { title = "common_name_15", back = Location_Top, tip = "ticker_2", isTeamEdit = true, units = MissionPlace, bonus = Anywhere },
                new(Unit_LocationSelectOne_Mission_Solo) { title = "common_name_15", back = Location_Top_mission_Solo_Setting, tip = "ticker_2", isTeamEdit = true, units = MissionPlace, bonus = Here },
                new(Unit_LocationSelectOne_Mission_Host) { title = "common_name_15", back = Location_Top_mission_Host_Setting, tip = "ticker_2", isTeamEdit = true, units = MissionPlace, bonus = Here },
                new(Unit_LocationSelectOne_Mission_Guest) { title = "common_name_15", back = Location_Top_mission_Guest_Setting, tip = "ticker_2", isTeamEdit = true, units = MissionPlace, bonus = OfGuest },
                new(Unit_LocationSelectOne_Mission_Guest_mode) { title = "common_name_15", back = Location_Top_mission_Guest_mode_Setting, tip = "ticker_2", units = MissionPlace, bonus = Here },
                new(Unit_LocationAddMulti) { title = "common_name_15", back = Location_Top, tip = "ticker_62", isTeamEdit = true, units = MissionTeam, bonus = Anywhere },
                new(Unit_LocationAddMulti_Mission_Solo) { title = "common_name_15", back = Location_Top_mission_Solo_Setting, tip = "ticker_62", isTeamEdit = true, units = MissionTeam, bonus = Here },
                new(Unit_LocationAddMulti_Mission_Host) { title = "common_name_15", back = Location_Top_mission_Host_Setting, tip = "ticker_62", isTeamEdit = true, units = MissionTeam, bonus = Here },
                new(Unit_LocationAddMulti_Mission_Guest) { title = "common_name_15", back = Location_Top_mission_Guest_Setting, tip = "ticker_62", isTeamEdit = true, units = MissionTeam, bonus = OfGuest },
                new(Unit_LocationAddMulti_Mission_Guest_mode) { title = "common_name_15", back = Location_Top_mission_Guest_mode_Setting, tip = "ticker_62", isTeamEdit = true, units = MissionTeam, bonus = Here },
                new(Unit_MixSelect) { title = "system_557", back = UnitMenu_Top, tip = "ticker_5", units = Learner, bonus = Anywhere, enter = BeginAnew },
                new(Unit_MixAddMulti) { title = "system_558", back = Mix_Top, findTip = TipOfTeaching, units = Food, bonus = Anywhere },
                new(Unit_Album_Top) { title = "common_name_16", back = UnitMenu_Top, tip = "ticker_3", units = Album },
                new(Unit_EvolveSelect) { title = "system_557", back = UnitMenu_Top, tip = "ticker_99", units = Evolving, bonus = Anywhere },
                new(Unit_ExceedLimitSelect) { title = "common_name_539", back = UnitMenu_Top, tip = "ticker_66", units = LimitBreaking, bonus = Anywhere },
                new(Unit_SellAddMulti) { title = "common_name_14", back = UnitMenu_Top, tip = "ticker_10", units = Leaving, bonus = Anywhere },
                new(Unit_SellRareConfirm) { title = "common_name_14", back = Unit_SellAddMulti, tip = "ticker_10" },
                new(Unit_SellConfirm) { title = "common_name_14", back = Unit_SellAddMulti, tip = "ticker_10" },
                new(Unit_PvPNoSelectOne) { music = Music.Arena, scenery = Scenery.Arena, isTeamEdit = true, units = Plain },
                new(Unit_PvPSelectOne) { title = "common_name_15", back = Arena_Location, tip = "ticker_2", music = Music.Arena, scenery = Scenery.Arena, isTeamEdit = true, units = ArenaPlace, bonus = Here },
                new(Unit_PvPAddMulti) { title = "common_name_15", back = Arena_Location, tip = "ticker_62", music = Music.Arena, scenery = Scenery.Arena, isTeamEdit = true, units = ArenaTeam, bonus = Here },
                new(Unit_TowerSelectOne) { title = "common_name_15", back = Tower_BrigadeTeamTop, tip = "ticker_2", scenery = Scenery.Tower, units = TowerPlace, bonus = Here },
                new(Unit_TowerAddMulti) { title = "common_name_15", back = Tower_BrigadeTeamTop, tip = "ticker_62", scenery = Scenery.Tower, units = TowerTeam, bonus = Here },
                new(Unit_TowerConfirmSelectOne) { title = "common_name_15", back = Tower_BrigadeTeamTop, tip = "ticker_2", units = TowerPlace },
                new(Unit_TowerConfirmAddMulti) { title = "common_name_15", back = Tower_BrigadeTeamTop, tip = "ticker_62", units = TowerTeam },
                new(Unit_Material) { title = "system_771", back = UnitMenu_Top, tip = "ticker_98", units = Owned, bonus = Anywhere },
                new(Unit_LeagueSelectOne) { title = "common_name_15", back = League_BrigadeTeam, tip = "ticker_2", music = Music.League, scenery = Scenery.League, mode = BattleMode.League, units = LeaguePlace, bonus = Here },
                new(Unit_LeagueAddMulti) { title = "common_name_15", back = League_BrigadeTeam, tip = "ticker_62", music = Music.League, scenery = Scenery.League, mode = BattleMode.League, units = LeagueTeam, bonus = Here },
                new(Unit_LeagueConfirmSelectOne) { title = "common_name_15", back = League_BrigadeTeam, tip = "ticker_2", music = Music.League, units = LeaguePlace },
                new(Unit_LeagueConfirmAddMulti) { title = "common_name_15", back = League_BrigadeTeam, tip = "ticker_62", music = Music.League, units = LeagueTeam },
                new(Unit_HelperSelect) { title = "system_866", back = Friend_HelperSetting, tip = "ticker_107", units = Helper },
                new(Unit_HelperSelect_Location) { title = "system_866", back = Friend_HelperSetting_Location, tip = "ticker_107", units = Helper },
                new(Unit_LocationSelectOne_BattleSkip) { title = "common_name_15", back = Location_BattleSkip_LocationTop, tip = "ticker_2", isTeamEdit = true, units = MissionPlace, bonus = Here },
                new(Unit_LocationAddMulti_BattleSkip) { title = "common_name_15", back = Location_BattleSkip_LocationTop, tip = "ticker_62", isTeamEdit = true, units = MissionTeam, bonus = Here },
                new(Unit_ModeSelect), new(Unit_SortLoad),
            ],
        },
        new(SceneUnitDetail)
        {
            findMusic = MusicBefore, findScenery = static () => Scenery.Unit with { image = (int)ExternalData.instance.getUnitDetailBgTextureID }, savesTeams = true,
            pages =
            [
                new(Title_UnitAlbum_Detail_Status) { isAboutUnit = true, needs = ToUnitDetail, hasBars = false, enter = ShowUnit },
                new(UnitDetail_Status) { isAboutUnit = true, needs = ToUnitDetail, isTeamEdit = true, isReachedFromRoom = true, enter = ShowUnit },
                new(UnitDetail_Mix_UXView) { needs = ToMix, refusesBackKey = true, isQuiet = true },
                new(UnitDetail_Evolve_UXView) { needs = ToEvolve, refusesBackKey = true, isQuiet = true },
                new(UnitDetail_ExceedLimit_UXView) { needs = ToExceed, refusesBackKey = true, isQuiet = true },
                new(UnitDetail_GlimmaxEvolve_UXView) { needs = ToGlimmaxEvolve, refusesBackKey = true, isQuiet = true },
                new(UnitDetail_RevertEvolve_UXView) { needs = ToRevertEvolve, refusesBackKey = true, isQuiet = true },
                new(UnitDetail_Status_GetFirst) { isAboutUnit = true, hasBackButton = false, needs = ToUnitDetail, refusesBackKey = true },
                new(UnitDetail_Status_Mix) { isAboutUnit = true, back = Mix_Top, hasBackButton = false, needs = ToUnitDetail, refusesBackKey = true },
                new(UnitDetail_Status_Evolve) { isAboutUnit = true, back = Unit_EvolveSelect, hasBackButton = false, needs = ToUnitDetail, refusesBackKey = true },
                new(UnitDetail_Status_ExceedLimit) { isAboutUnit = true, back = Unit_ExceedLimitSelect, hasBackButton = false, needs = ToUnitDetail, refusesBackKey = true },
                new(UnitDetail_Status_Gasha) { isAboutUnit = true, hasBackButton = false, needs = ToUnitDetail, refusesBackKey = true },
                new(UnitDetail_Status_GlimmaxEvolve) { isAboutUnit = true, back = Unit_EvolveSelect, hasBackButton = false, refusesBackKey = true },
                new(UnitDetail_Status_RevertEvolve) { isAboutUnit = true, back = Unit_EvolveSelect, hasBackButton = false, refusesBackKey = true },
                new(UnitDetail_StatusPageJump) { isAboutUnit = true, needs = ToUnitDetail, isTeamEdit = true, enter = ShowUnit },
                new(UnitDetail_Status_Gasha_Top) { isAboutUnit = true, back = Gasha_Top, needs = ToUnitDetail },
            ],
        },
        new(SceneMix)
        {
            mode = BattleMode.Normal, takesUpdates = true,
            pages =
            [
                new(Mix_Top) { title = "common_name_11", back = Unit_MixSelect, findTip = TipOfTeaching, units = ChosenFood, bonus = Anywhere },
                new(Mix_RareConfirm) { title = "common_name_11", back = Mix_Top, tip = "ticker_101", units = Valuables },
                new(Mix_FavoriteConfirm) { title = "common_name_11", back = Mix_Top, tip = "ticker_101", units = FavoriteFood },
            ],
        },
        new(SceneEvolve)
        {
            mode = BattleMode.Normal, takesUpdates = true,
            pages =
            [
                new(Evolve_Top) { findTitle = TitleOfEvolving, back = Unit_EvolveSelect, findTip = TipOfEvolving, banners = [EventMission], units = Materials },
                new(Evolve_RareConfirm) { findTitle = TitleOfEvolving, back = Evolve_Top, findTip = TipOfEvolving },
                new(ExceedLimit_Top) { title = "common_name_539", back = Unit_ExceedLimitSelect, tip = "ticker_67", banners = [EventMission], units = Materials },
                new(ExceedLimit_RareConfirm) { title = "common_name_539", back = ExceedLimit_Top, tip = "ticker_67" },
                new(GlimmaxEvolve_Top) { title = "common_name_752", back = Unit_EvolveSelect, tip = "ticker_108", banners = [EventMission], units = Materials },
                new(GlimmaxEvolve_RareConfirm) { title = "common_name_752", back = GlimmaxEvolve_Top, tip = "ticker_108" },
                new(RevertEvolve_Top) { title = "evolve_back_title", back = Unit_EvolveSelect, tip = "evolve_back_tip", banners = [EventMission], units = Materials },
                new(RevertEvolve_RareConfirm) { title = "evolve_back_title", back = RevertEvolve_Top, tip = "evolve_back_tip" },
            ],
        },
        new(SceneSkillViewer)
        {
            findMusic = MusicBefore, layers = Layers.Stories, mode = BattleMode.Normal, refusesBackKey = true, savesTeams = true,
            pages =
            [
                new(Title_SkillViewer_PageSkillView) { needs = ToSkillView, hasBars = false, enter = ShowSkill },
                new(Title_SkillViewer_PageSSkillView) { needs = ToSkillView, hasBars = false, enter = ShowSkill },
                new(Title_SkillViewer_PageLSkillView) { needs = ToSkillView, hasBars = false, enter = ShowSkill },
                new(SkillViewer_PageSkillView) { needs = ToSkillView, enter = ShowSkill },
                new(SkillViewer_PageSSkillView) { needs = ToSkillView, enter = ShowSkill },
                new(SkillViewer_PageLSkillView) { needs = ToSkillView, enter = ShowSkill },
            ],
        },
    ];

    private static Unit chosenUnit => ed.GetUnit(ed.selectCharaData.chara_id, BattleMode.Normal);

    private static string TipOfTeaching() => chosenUnit.IsSpecialMixEnabled() ? "own_teachers" : "ticker_101";

    /// <summary>Returns the tip for the selected unit. It keeps its level only if it reaches its last form.</summary>
    private static string TipOfEvolving() => isAtEnd ? "evolve_back_tip" : !chosenUnit.CanBattle ? "evolve_spirits"
        : ed.IsGlimmax(chosenUnit.id) ? "ticker_108" : "ticker_100";

    private static string TitleOfEvolving() => isAtEnd ? "evolve_back_title" : "common_name_13";

    /// <summary>Whether the selected unit can only return to its previous form.</summary>
    private static bool isAtEnd => chosenUnit.GetEvoSetList(EvolveType.Evolve) is [EvolveType.Revert];

    /// <summary>Keeps the music if the player comes from the arena or the league.</summary>
    private static string MusicBefore() => SceneManager.instance.GetLastScene().scene switch
    {
        nameof(SceneArena) => Music.Arena,
        nameof(SceneLeague) => Music.League,
        _ => null,
    };

    private static ExternalData ed => ExternalData.instance;
    private static SceneManager sm => SceneManager.instance;

    /// <summary>Shows the unit at its highest level.</summary>
    private static void ShowUnit(TransitParam link)
    {
        var unit = ed.GetUnit(link.data, BattleMode.Normal);
        ed.SetSelectCharaData(new CharaData { chara_id = unit.id, exlimit_count = (byte)unit.exLimitMax, chara_level = (uint)unit.GetMaxLevel((int)unit.exLimitMax) });
        ed.paramMode = (BattleMode)link.mode;
        sm.Go((TransitMode)link.to);
    }

    private static void ShowSkill(TransitParam link)
    {
        if (link.data == 0) return;
        (ed.skillViewerUnitData, ed.skillViewerMode) = (ed.GetUnit(link.data, BattleMode.Normal), (TransitMode)link.to);
        sm.Go(link);
    }

    private static void BeginAnew(TransitParam link)
    {
        ed.ClearAllSelectCharaData();
        sm.Go(link);
    }
}
