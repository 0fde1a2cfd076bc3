using static GameConfig;
using static TransitMode;

/// <summary>The player's teams, before a mission or without one.</summary>
public partial class LocationPageManager
{
    [Serializable]
    public class DataPageLocationTop
    {
        public MissionSubject missionSubject;
        public SceneObject SubMissionButton;
        public UIButton UnitPositionChangeButton, UnitMemberAllChageButton, UnitPositionDecisionButton, MissionStartButtonSolo;
        public UILabel staminaValue;
        public SceneObject dropRateSolo;
        public UILabel dropRateSoloValue;
        public UISprite dropRateSoloBoxSprite;
        /// <summary>The unit that other players can borrow. Only shown outside missions.</summary>
        public SceneObject helperInfo;
        public SceneObject veil;
        public UnitIconBase helperUnitIcon;
    }

    public DataPageLocationTop dataPageLocationTop = new();

    private static TransitMode page => (TransitMode)ed.transitParamTo;

    /// <summary>Whether the team is chosen for a mission.</summary>
    public static bool isMission =>
        page is Location_Top_mission_Solo_Setting or Location_Top_ChangePosition_mission_Solo_Setting or Location_SubMission_Mission_Solo;

    /// <summary>Whether the team is chosen for skipped battles.</summary>
    private static bool isSkipTeam =>
        page is Location_BattleSkip_LocationTop or Location_BattleSkip_ChangePosition or Location_SubMission_BattleSkip_LocationTop;

    /// <summary>Whether units can be dragged to other places.</summary>
    public static bool isChangingPlaces => PageBook.Of(page).units == UnitUse.Carried;

    private sealed class PageLocationTop(LocationPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageLocationTop data = manager.dataPageLocationTop;

        public override bool isOnTransitMode(TransitMode mode) => mode is >= Location_Top and <= Location_Top_mission_Guest_mode_Setting
            or >= Location_Top_ChangePosition and <= Location_Top_ChangePosition_mission_Guest_mode_Setting
            or Location_SubMission or Location_SubMission_Mission_Solo or Location_SubMission_BattleSkip_LocationTop
            or Location_BattleSkip_LocationTop or Location_BattleSkip_ChangePosition;

        public override void Start()
        {
            base.Start();
            ChangePageLocationMode();
            manager.SetDropRate();
            TellJoinedAttacks();
            if (!isMission || ed.GetMissionInfo(ed.missionId) is not { } mission) return;
            data.staminaValue.text = MissionListItem.StaminaText(mission, ed.stageId);
            manager.SetMissionStartButtonActive(true);
            OnDemandManager.FetchBattleAhead();
        }

        /// <summary>Shows what belongs to the current page.</summary>
        private void ChangePageLocationMode()
        {
            ed.tabItemTypeLocation = ExternalData.TabItemTypeLocation.Parameter;
            SetStageInfo(isMission || isSkipTeam);
            data.MissionStartButtonSolo.sceneObject.SetActive(isMission);
            data.UnitPositionChangeButton.sceneObject.SetActive(!isChangingPlaces);
            data.UnitPositionDecisionButton.sceneObject.SetActive(isChangingPlaces);
            data.veil.SetActive(isChangingPlaces);
            SetHelperInfo(page is Location_Top or Location_Top_ChangePosition or Location_SubMission);
            manager.rollListAdviser.ResetAllItems();
            manager.SetTabsState();
        }

        private void SetStageInfo(bool isShown)
        {
            data.missionSubject.sceneObject.SetActive(isShown);
            data.SubMissionButton.SetActive(isShown);
            if (isShown) data.missionSubject.SetMissionData(ed.userInfo.selectMissionData, null);
        }

        private void SetHelperInfo(bool isShown)
        {
            data.helperInfo.SetActive(isShown);
            if (isShown) data.helperUnitIcon.SetUnitDetail(ed.getHelperCharaData);
        }
    }

    public void OnClickHelperChangeButton() => sm.Go(Friend_HelperSetting_Location);

    public void OnClickHelperIcon()
    {
        ed.SetLongPressCharaDataDetail(ed.getHelperCharaData);
        sm.Go(UnitDetail_Status);
    }

    public static void TellJoinedAttacks()
    {
        if (CommonManager.isInstance) cm.PlayConnectSkillAnimMissionTeam();
    }

    public void SetMissionStartButtonActive(bool isActive) => dataPageLocationTop.MissionStartButtonSolo.isEnabled = isActive;

    /// <summary>All teams show the same tab.</summary>
    public void SetTabsState() => rollListAdviser.Refresh();

    /// <summary>Shows the chance of a luck reward: the sum of the mission's rate and the team's, in tenths of a percent.</summary>
    public void SetDropRate()
    {
        var data = dataPageLocationTop;
        bool isOpen = page is Location_Top_mission_Guest_Setting or Location_Top_ChangePosition_mission_Guest_Setting;
        ShowDropRate((isMission || isMeeting) && !isOpen ? ed.GetMissionInfo(ed.missionId) : null, data.dropRateSolo,
            data.dropRateSoloValue, data.dropRateSoloBoxSprite, isOpen);
    }

    /// <param name="isOpen">Whether the mission isn't known yet. In that case only the team's rate is shown.</param>
    private void ShowDropRate(MissionInfo mission, SceneObject parent, UILabel value, UISprite box, bool isOpen = false)
    {
        bool hasLuck = isOpen || mission is { missionDropComplete.luckDropRewards.Count: > 0 };
        parent.SetActive(hasLuck);
        if (!hasLuck) return;
        int total = ed.GetTotalLuckDropRate(mission?.missionDropComplete.luckDropRate ?? 0, GetCurrentLuckDropRate());
        value.text = total % 10 == 0 ? $"{total / 10:#,0}%" : FormattableString.Invariant($"{total / 10f:f1}%");
        bool isFound = !isOpen && ed.GetMissionDropCompleteData(ed.missionId)?.drop_luck_flag == true;
        box.spriteName = dropCompleteSpriteName[isFound ? DropCompleteSpriteType.LuckCheck : DropCompleteSpriteType.LuckUncheck];
    }

    /// <summary>Returns what the team's luck adds to the chance.</summary>
    private static int GetCurrentLuckDropRate() => ed.GetCurrentTeamLucks(page).Values.Sum(ExternalData.GetLuckDropRate);
}
