using static CommonManager;
using static TransitMode;

/// <summary>The tower's teams: their members and places, and filling them automatically.</summary>
public partial class TowerPageManager
{
    [Serializable]
    public class DataPageTowerBrigadeTeam
    {
        public BrigadeRollListAdviser rollListAdviser;
        /// <summary>Covers everything else while a team is rearranged.</summary>
        public SceneObject changePositionMask;
        public UIButton changePositionButton, setAllUnitsButton, autoBrigadeTeamButton;
        public UILabel changePositionLabel;
        public List<TowerChangeTeamButton> changeTeamButtons = [];
    }

    public DataPageTowerBrigadeTeam dataPageTowerBrigadeTeam = new();

    /// <summary>Whether units can be dragged to other places.</summary>
    public static bool isChangingPlaces => page == Tower_ChangeTeamPosition;

    private static void OpenTeams()
    {
        ed.isMemberChangeConnectSkillAnimFlag = true;
        sm.Go(Tower_BrigadeTeamTop);
    }

    private sealed class PageTowerBrigadeTeam(TowerPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageTowerBrigadeTeam data = manager.dataPageTowerBrigadeTeam;

        public override bool isOnTransitMode(TransitMode mode) =>
            mode is Tower_BrigadeTeamTop or Tower_ChangeTeamPosition or Tower_SelectTeam or Tower_AutoBrigadeConfirm;

        public override void Start()
        {
            base.Start();
            ed.userInfo.Save(); // a unit may have been selected, and the player may close the game on this page
            data.changePositionMask.SetActive(isChangingPlaces);
            data.changePositionLabel.text = ed.GetLanguageData(isChangingPlaces ? "common_name_240" : "common_name_425");
            data.setAllUnitsButton.isEnabled = data.autoBrigadeTeamButton.isEnabled = !isChangingPlaces;
            manager.ResetAllItems();
            if (ed.isMemberChangeConnectSkillAnimFlag) TellJoinedAttacks();
        }
    }

    /// <summary>Moves the current team to the middle, and updates everything.</summary>
    private void ResetAllItems()
    {
        dataPageTowerBrigadeTeam.rollListAdviser.ResetAllItems();
        SetTeamNum();
    }

    public void SetTeamNum()
    {
        foreach (var (team, button) in dataPageTowerBrigadeTeam.changeTeamButtons.Index()) button.SetTeamNum(team);
    }

    public static void TellJoinedAttacks()
    {
        if (CommonManager.isInstance && page is Tower_BrigadeTeamTop or Tower_ChangeTeamPosition) cm.PlayConnectSkillAnimSRoadTeam();
    }

    // ---- places -------------------------------------------------------------------------------------------------

    protected override void OnFrame()
    {
        base.OnFrame();
        if (isChangingPlaces) CarriedUnit.UpdateSelectedUnitIcon(() => dataPageTowerBrigadeTeam.rollListAdviser.centerRow.places);
    }

    public override bool ChangePlaces(UnitIconBase unit, UnitIconBase place)
    {
        foreach (var icon in (UnitIconBase[])[unit, place]) ed.AddSelectCharaData(icon, int.Parse(icon.name));
        ed.ChangeTowerTeamLocation();
        ed.userInfo.Save();
        ed.ClearAllSelectCharaData();
        ed.isMemberChange = ed.isMemberChangeConnectSkillAnimFlag = true;
        dataPageTowerBrigadeTeam.rollListAdviser.Refresh();
        TellJoinedAttacks();
        return true;
    }

    // ---- taps, which are ignored while the teams are still moving -------------------------------------------------

    private bool Takes()
    {
        if (dataPageTowerBrigadeTeam.rollListAdviser.isRollListStatic) return false;
        Play(SE_Type.SE_SELECT);
        return true;
    }

    public void OnClickTowerBrigade_ChangeTeam(int teamIndex)
    {
        if (isChangingPlaces || !Takes()) return;
        ed.isMemberChangeConnectSkillAnimFlag = true;
        ed.currentTowerTeamNo = (uint)teamIndex + 1;
        ResetAllItems();
        TellJoinedAttacks();
    }

    public void OnClickTowerBrigade_ChangePosition()
    {
        if (Takes()) sm.Go(isChangingPlaces ? Tower_BrigadeTeamTop : Tower_ChangeTeamPosition);
    }

    public void OnClickTowerBrigade_SetAllUnits()
    {
        if (Takes()) um.OnClickUnitMemberAllChangeButton();
    }

    public void OnClickTowerBrigade_AutoBrigadeTeam()
    {
        if (!Takes()) return;
        if (ed.whyNoAutoBrigade is { } why) cm.OpenNotice("", ed.GetLanguageData(why), ed.GetLanguageData("common_name_372"), static close => close());
        else sm.Go(Tower_AutoBrigadeConfirm);
    }

    private sealed class PageTowerAutoBrigadeConfirm(TowerPageManager manager) : PlainPage(manager, null, Tower_AutoBrigadeConfirm, static () =>
        cm.OpenCommonDialog(CommonDialogType.TowerAutoBrigadeConfirm, static close =>
        {
            close();
            if (ed.AutoBrigadeTeam()) ed.isMemberChange = ed.isMemberChangeConnectSkillAnimFlag = true;
            sm.Go(Tower_BrigadeTeamTop);
        }, static close =>
        {
            close();
            sm.Go(Tower_BrigadeTeamTop);
        }));

    /// <summary>Returns to the previous page. Changes are saved.</summary>
    private sealed class PageTowerBrigadeTeamExit(TowerPageManager manager) : PlainPage(manager, null, Tower_BrigadeTeamExit, static () =>
    {
        ed.userInfo.Save();
        sm.Go(ed.towerReturnTransitMode == ExternalData.TowerReturnTransitMode.Confirm ? Tower_ConfirmTeam : Tower_Top);
    });
}
