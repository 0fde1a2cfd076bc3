using static BonusUnits;
using static CommonManager;
using static EmptyPlaces;
using static GameConfig.BannerType;
using static GameConfig;
using static SceneLabelContentsAsset.LabelColor;
using static SceneLabelContentsData;
using static SceneList;
using static TransitMode;
using static UnitUse;

/// <summary>The pages of missions, and of the preparations for them, alone or in a room.</summary>
internal static class MissionPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneMission)
        {
            scenery = Scenery.Missions, bringsUnits = true, takesUpdates = true,
            pages =
            [
                new(Mission_Story_Stage_Normal) { title = "common_name_48", back = Home_Home, color = Blue, tip = "ticker_42", isMain = true, isCostChecked = true },
                new(Mission_Story_Mission_Normal) { title = "common_name_48", back = Mission_Story_Stage_Normal, color = Blue, tip = "ticker_42", isMain = true, enter = ShowStage },
                new(Mission_Story_Stage_Hard) { title = "common_name_48", back = Home_Home, color = Red, tip = "ticker_42", isMain = true, isCostChecked = true },
                new(Mission_Story_Mission_Hard) { title = "common_name_48", back = Mission_Story_Stage_Hard, color = Red, tip = "ticker_42", isMain = true, enter = ShowStage },
                new(Mission_Event_Stage) { title = "common_name_49", back = Home_Home, color = Yellow, tip = "ticker_42", banners = [EventMission], isMain = true, isCostChecked = true },
                new(Mission_Event_StageReload) { banners = [EventMission] },
                new(Mission_Event_Mission) { title = "common_name_49", back = Mission_Event_Stage, color = Yellow, tip = "ticker_42", banners = [EventMission], isMain = true, enter = ShowStage },
                new(Mission_Event_Stage_Trial) { title = "system_719", back = Home_Home, color = Yellow, tip = "ticker_42", banners = [EventMission], isCostChecked = true },
                new(Mission_Event_StageReload_Trial) { banners = [EventMission] },
                new(Mission_Event_Mission_Trial) { title = "system_719", back = Mission_Event_Stage_Trial, color = Yellow, tip = "ticker_42", banners = [EventMission], enter = ShowStage },
                new(Mission_PlayMode) { title = "common_name_458", findBack = static () => (TransitMode)getMissionPlayModeBackTransit.to, color = White, tip = "ticker_42", banners = [EventMission] },
                new(Mission_StaminaRecovery) { findTitle = static () => getMissionPlayModeBackLanguage, back = Mission_PlayMode, findColor = static () => getMissionPlayModeBackColor },
                new(Mission_StaminaRecoveryJewelError) { findTitle = static () => getMissionPlayModeBackLanguage, back = Mission_StaminaRecovery, findColor = static () => getMissionPlayModeBackColor },
                new(Mission_Story_Stage_SideStoryNormal) { title = "common_name_799", back = Home_Home, color = Blue, tip = "ticker_42", isCostChecked = true },
                new(Mission_Story_Mission_SideStoryNormal) { title = "common_name_799", back = Mission_Story_Stage_SideStoryNormal, color = Blue, tip = "ticker_42", enter = ShowStage },
                new(Mission_Story_Stage_SideStoryHard) { title = "common_name_799", back = Home_Home, color = Blue, tip = "ticker_42", isCostChecked = true },
                new(Mission_Story_Mission_SideStoryHard) { title = "common_name_799", back = Mission_Story_Stage_SideStoryHard, color = Blue, tip = "ticker_42", enter = ShowStage },
                new(Mission_Story_Top), new(Mission_Event_Top), new(Mission_Event_Top_Trial),
            ],
        },
        new(SceneLocation)
        {
            mode = BattleMode.Normal, savesTeams = true, bringsUnits = true, takesUpdates = true,
            pages =
            [
                new(Location_Top) { title = "common_name_10", back = UnitMenu_Top, tip = "ticker_60", isTeamEdit = true, isWithoutGain = true, units = Team, emptyPlaces = Open, bonus = Anywhere },
                new(Location_Top_mission_Solo_Setting) { title = "common_name_383", back = Friend_Top_Support, tip = "ticker_60", isTeamEdit = true, units = Team, emptyPlaces = Open, bonus = Here },
                new(Location_Top_mission_Host_Setting) { title = "common_name_383", back = Mission_PlayMode, tip = "ticker_60", isTeamEdit = true, units = Team, emptyPlaces = Open, bonus = Here },
                new(Location_Top_mission_Guest_Setting) { title = "common_name_383", back = Home_Home, tip = "ticker_60", isCostChecked = true, isTeamEdit = true, units = Team, emptyPlaces = Open, bonus = OfGuest },
                new(Location_Top_mission_Guest_mode_Setting) { title = "common_name_383", back = Mission_PlayMode, tip = "ticker_60", isTeamEdit = true, units = Team, emptyPlaces = Open, bonus = Here },
                new(Location_Top_mission_Host_standby) { title = "common_name_529", back = Location_Top_mission_Host_Setting, tip = "ticker_64", isStandby = true, units = Team, emptyPlaces = Open, bonus = Here },
                new(Location_Top_mission_Guest_standby) { title = "common_name_529", back = Friend_MultiTop, tip = "ticker_64", isStandby = true, units = Team, emptyPlaces = Open, bonus = Here },
                new(Location_Top_mission_Guest_mode_standby) { title = "common_name_529", back = Friend_MultiTop_mode, tip = "ticker_64", isStandby = true, units = Team, emptyPlaces = Open, bonus = Here },
                new(Location_Top_ChangePosition) { title = "common_name_10", back = Location_Top, tip = "ticker_carry", isTeamEdit = true, isWithoutGain = true, units = Carried, emptyPlaces = Open, bonus = Anywhere },
                new(Location_Top_ChangePosition_mission_Solo_Setting) { title = "common_name_383", back = Location_Top_mission_Solo_Setting, tip = "ticker_carry", isTeamEdit = true, units = Carried, emptyPlaces = Open, bonus = Here },
                new(Location_Top_ChangePosition_mission_Host_Setting) { title = "common_name_383", back = Location_Top_mission_Host_Setting, tip = "ticker_carry", isTeamEdit = true, units = Carried, emptyPlaces = Open, bonus = Here },
                new(Location_Top_ChangePosition_mission_Guest_Setting) { title = "common_name_383", back = Location_Top_mission_Guest_Setting, tip = "ticker_carry", isTeamEdit = true, units = Carried, emptyPlaces = Open, bonus = OfGuest },
                new(Location_Top_ChangePosition_mission_Guest_mode_Setting) { title = "common_name_383", back = Location_Top_mission_Guest_mode_Setting, tip = "ticker_carry", isTeamEdit = true, units = Carried, emptyPlaces = Open, bonus = Here },
                new(Location_TopReload) { emptyPlaces = Open },
                new(Location_SubMission) { title = "common_name_383", back = Location_Top, tip = "ticker_60", units = Goals, emptyPlaces = Seen },
                new(Location_SubMission_Mission_Solo) { title = "common_name_383", back = Location_Top_mission_Solo_Setting, tip = "ticker_60", units = Goals, emptyPlaces = Seen, bonus = Here },
                new(Location_SubMission_Mission_Host) { title = "common_name_529", back = Location_Top_mission_Host_standby, tip = "ticker_60", units = Goals, emptyPlaces = Seen, bonus = Here },
                new(Location_SubMission_Mission_Guest) { title = "common_name_529", back = Location_Top_mission_Guest_standby, tip = "ticker_60", units = Goals, emptyPlaces = Seen, bonus = Here },
                new(Location_SubMission_Mission_Guest_mode) { title = "common_name_529", back = Location_Top_mission_Guest_mode_standby, tip = "ticker_60", units = Goals, emptyPlaces = Seen, bonus = Here },
                new(Location_HostRoomBreakUp) { title = "", back = Location_Top_mission_Host_Setting },
                new(Location_GuestRoomBreakUp) { title = "", back = Location_Top_mission_Guest_Setting },
                new(Location_ConnectOut) { title = "", back = Home_Home },
                new(Location_Kickout) { title = "", back = Location_Top_mission_Guest_Setting },
                new(Location_SubMission_BattleSkip) { title = "system_1263", back = Location_BattleSkip_Top, bonus = Here },
                new(Location_SubMission_BattleSkip_LocationTop) { title = "common_name_383", back = Location_BattleSkip_LocationTop, units = Team, emptyPlaces = Open, bonus = Here },
                new(Location_BattleSkip_Top) { title = "system_1263", back = Mission_PlayMode, units = Team, emptyPlaces = Open, bonus = Here },
                new(Location_BattleSkip_Result) { title = "system_1263", back = Location_BattleSkip_Top, hasBackButton = false, color = White, refusesBackKey = true, isWithoutGain = true, units = Team, emptyPlaces = Open },
                new(Location_BattleSkip_LocationTop) { title = "common_name_383", back = Location_BattleSkip_Top, units = Team, emptyPlaces = Open, bonus = Here },
                new(Location_BattleSkip_ChangePosition) { title = "common_name_383", back = Location_BattleSkip_LocationTop, tip = "ticker_carry", isTeamEdit = true, units = Carried, emptyPlaces = Open, bonus = Here },
                new(Location_CostOver),
            ],
        },
    ];

    /// <summary>
    /// Opens the missions of the stage in the link, whose mode may contain a mission's id. If it isn't available, the player is told why,
    /// and then sees a list of those that are.
    /// </summary>
    private static void ShowStage(TransitParam link)
    {
        var ed = ExternalData.instance;
        var kind = StageKind.ListedOn((TransitMode)link.to);
        int stage = (int)link.data;
        switch (StageWay.FindObstacle(kind.category, stage))
        {
            case StageWay.Obstacle.NotReached:
                bool isEasierNext = kind.isHard && kind.stageProgress(ed).Values.All(static isCleared => isCleared);
                StageWay.Tell(ConfirmDialogType.NotReleaseThisMission, () => ShowStages(isEasierNext ? kind.otherLevel.Value : kind.category));
                break;
            case StageWay.Obstacle.Closed when stage != 0:
                string name = ed.GetStageData(kind.category, stage)?.langStageNameId ?? StageWay.NameOfClosed(kind.category);
                StageWay.Tell(ConfirmDialogType.NotOpenMission, () => ShowStages(kind.category), name);
                break;
            case var _ when link.mode != 0 && !ed.GetMissionList(kind.category, stage).ContainsKey((int)link.mode):
                StageWay.Tell(ConfirmDialogType.NotReleaseThisMission, ShowMissions);
                break;
            default: ShowMissions(); break;
        }

        void ShowMissions() => UIManager.instance.OpenStage(kind.category, stage);
        static void ShowStages(StageCategory category) => SceneManager.instance.Go(StageKind.Of(category).stages);
    }
}
