using System.Collections;
using static CommonManager;
using static TransitMode;

/// <summary>The tower, which the player climbs with three teams: its rewards, the teams, and the player's progress.</summary>
public partial class TowerPageManager : ManagerPageBase
{
    public Transform rootPageTowerTop, rootPageTowerRewardMap, rootPageTowerBrigadeTeam, rootPageTowerConfirmTeam, rootPageTowerSubMission;

    private static TransitMode page => (TransitMode)ed.transitParamTo;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneTower);
        if (!ed.isExistSelectedTower) ed.SetTowerMissionData();
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageTowerTop(this, rootPageTowerTop));
        pages.AddPage(new PageTowerRewardMap(this, rootPageTowerRewardMap));
        pages.AddPage(new PageTowerBrigadeTeam(this, rootPageTowerBrigadeTeam));
        pages.AddPage(new PageTowerConfirmTeam(this, rootPageTowerConfirmTeam));
        pages.AddPage(new PageSubMission(this, rootPageTowerSubMission, dataPageTowerSubMission, static () => ed.selectedTowerMissionId,
            OnClickTowerTop_SubMissionOkButton, Tower_SubMission));
        AddDialogs();
        OpenScene(Tower_Top);
    }

    /// <summary>Returns whether the tower is closed, and tells the player if it is.</summary>
    private static bool TellIfClosed()
    {
        if (ed.isExistSelectedTower) return false;
        cm.OpenConfirmDialog(ConfirmDialogType.TowerNonperiodic, static close => close());
        return true;
    }
}
