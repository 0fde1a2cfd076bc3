using static CommonManager;
using static TransitMode;

/// <summary>Pages that only consist of a dialog.</summary>
public partial class TowerPageManager
{
    public DataPageSubMission dataPageTowerSubMission = new();

    private void AddDialogs()
    {
        pages.AddPage(new PlainPage(this, null, Tower_FirstTimeWarning, static () => WarnAndOpenTeams(ConfirmFrameWindowType.TowerFirstTimeWarning)));
        pages.AddPage(new PlainPage(this, null, Tower_ChangeBrigadeWarning, static () => WarnAndOpenTeams(ConfirmFrameWindowType.TowerChangeBrigadeWarning)));
        pages.AddPage(new PlainPage(this, null, Tower_EmptyBrigadeWarning, static () => WarnAndOpenTeams(ConfirmFrameWindowType.TowerEmptyBrigadeWarning)));
        pages.AddPage(new PageTowerAutoBrigadeConfirm(this));
        pages.AddPage(new PageTowerBrigadeTeamExit(this));
        pages.AddPage(new PlainPage(this, null, Tower_Help, static () => sm.Go(Tower_Top)));
        pages.AddPage(new PageStaminaRecovery(this, Tower_StaminaRecovery, Tower_ConfirmTeam, static () => sm.Go(Tower_ConfirmTeam),
            Tower_StaminaRecoveryJewelError));
        pages.AddPage(new PlainPage(this, null, Tower_StaminaRecoveryJewelError, static () => um.CheckJewellPurchaseDialog(null)));
    }

    private static void WarnAndOpenTeams(ConfirmFrameWindowType warning) => cm.OpenConfirmFrameWindow(warning, close =>
    {
        close();
        if (warning == ConfirmFrameWindowType.TowerFirstTimeWarning) ed.userInfo.OpenedTowerFirstTimeWarning();
        OpenTeams();
    });
}
