using static TransitMode;

/// <summary>The player's league teams, the page for rearranging a team, and the season's rules for teams.</summary>
public partial class LeaguePageManager
{
    [Serializable]
    public class DataPageLeagueBrigadeTeam
    {
        public LeagueBrigadeRollListAdviser rollListAdviser;
        public UIButton changePositionButton, setAllUnitsButton, changePositionDecisionButton;
        public LeagueLeaguePlate leaguePlate;
        /// <summary>Starts a battle. Hidden while units are being rearranged.</summary>
        public SceneObject confirmButton;
        public List<SceneObject> maintenanceDisableList = [];
        /// <summary>Says that the team breaks a rule.</summary>
        public CommonTelop commonTelop;
    }

    public DataPageLeagueBrigadeTeam dataPageLeagueBrigadeTeam = new();

    /// <summary>Whether units can be dragged to other places.</summary>
    public static bool isChangingPlaces => page is League_ChangeTeamPosition or League_ChangeTeamPositionLocked;

    private sealed class PageLeagueBrigadeTeam(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueBrigadeTeam)
    {
        private readonly DataPageLeagueBrigadeTeam data = manager.dataPageLeagueBrigadeTeam;

        public override bool isOnTransitMode(TransitMode mode) =>
            mode is League_BrigadeTeam or League_ChangeTeamPosition or League_BrigadeTeamLocked or League_ChangeTeamPositionLocked;

        public override void Start()
        {
            base.Start();
            manager.isClickMatchingButton = false;
            data.leaguePlate.SetLeaguePlate(ed.selectedLeagueTitleId);
            data.changePositionButton.sceneObject.SetActive(!isChangingPlaces);
            data.setAllUnitsButton.sceneObject.SetActive(!isChangingPlaces);
            data.changePositionDecisionButton.sceneObject.SetActive(isChangingPlaces);
            data.confirmButton.SetActive(!isChangingPlaces);
            data.rollListAdviser.ResetAllItems();
            if (ed.isMemberChangeConnectSkillAnimFlag) TellJoinedAttacks();
            manager.CheckAndPlayViolateAnim();
        }

        public override void End()
        {
            base.End();
            manager.StopViolateAnim();
        }

        public override void Update()
        {
            base.Update();
            if (isOn && ed.IsLeagueMaintenanceOnlyUseTeam()) ed.MaintenanceFunc([.. data.maintenanceDisableList]);
        }
    }

    public static void TellJoinedAttacks()
    {
        if (CommonManager.isInstance && page is League_BrigadeTeam or League_BrigadeTeamLocked || isChangingPlaces) cm.PlayConnectSkillAnimRtPvPTeam();
    }

    // ---- rules --------------------------------------------------------------------------------------------------

    /// <summary>Says whether the team may fight, and marks the units that break a rule.</summary>
    public void CheckAndPlayViolateAnim()
    {
        StopViolateAnim();
        if (isChangingPlaces || !ed.IsViolateSpecialRules()) return;
        foreach (var rule in ed.teamSpecialRuleList) rule.CacheJudgeData();
        dataPageLeagueBrigadeTeam.commonTelop.Play();
        dataPageLeagueBrigadeTeam.rollListAdviser.centerRow.PlayViolateSprite();
    }

    private void StopViolateAnim()
    {
        dataPageLeagueBrigadeTeam.commonTelop.Stop();
        dataPageLeagueBrigadeTeam.rollListAdviser.StopViolateSprite();
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickLeagueBrigade_ChangePosition()
    {
        if (dataPageLeagueBrigadeTeam.rollListAdviser.isRollListStatic) return;
        Play(SE_Type.SE_SELECT);
        sm.Go(isChangingPlaces ? League_BrigadeTeam : League_ChangeTeamPosition);
    }

    public void OnClickLeagueBrigade_SetAllUnits()
    {
        if (dataPageLeagueBrigadeTeam.rollListAdviser.isRollListStatic) return;
        Play(SE_Type.SE_SELECT);
        um.OnClickUnitMemberAllChangeButton();
    }

    /// <summary>The leader's place can't be left empty.</summary>
    public override bool ChangePlaces(UnitIconBase unit, UnitIconBase place)
    {
        if (place.charaNo == 0 && ed.IsLeagueLeaderChara(unit.charaNo)) return false;
        foreach (var icon in (UnitIconBase[])[unit, place]) ed.AddSelectCharaData(icon, int.Parse(icon.name));
        ed.ChangeLeagueTeamLocation();
        ed.ClearAllSelectCharaData();
        ed.isMemberChange = ed.isMemberChangeConnectSkillAnimFlag = true;
        dataPageLeagueBrigadeTeam.rollListAdviser.Refresh();
        TellJoinedAttacks();
        return true;
    }
}
