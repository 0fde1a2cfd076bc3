using static TransitMode;

/// <summary>Opens the tower, and starts its battles.</summary>
public partial class UIManager
{
    public void OnClickTower()
    {
        if (ed.SetTowerMissionData()) sm.Go(ed.towerStartTransitMode);
        else cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.TowerNonperiodic, static close => close());
    }

    /// <summary>The teams are sent to the server. If there isn't enough stamina, the player is asked first.</summary>
    public void StartTowerBattle() => CheckPlayerStamina(ed.selectedTowerStamina, Tower_StaminaRecovery, static () =>
    {
        var (player, stage, mission) = (ed.userInfo, ed.selectedTowerStageData, ed.selectedTowerMissionId);
        ed.SetTowerMissionData();
        (player.stageTypeIndex, player.stageIndex, player.stageId, player.stagePublicId, player.missionId) = (stage.category, 0, stage.id,
            stage.publicID, mission);
        player.Save();
        nm.StartSRoad(mission, ed.GetTowerTeamAllCharaNos(), static answer =>
        {
            if (NetworkManager.IsMissionResponseOk((StatusCode)answer.status_code, null)) SetOut(ed.selectedTowerStamina);
        });
    });
}
