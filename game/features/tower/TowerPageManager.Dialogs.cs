using static CommonManager;
using static TransitMode;

/// <summary>Pages that only consist of a dialog.</summary>
public partial class TowerPageManager
{
    public DataPageSubMission dataPageTowerSubMission = new();

    private void AddDialogs()
    {
        pages.AddPage(new PlainPage(this, null, static () => WarnAndOpenTeams(ConfirmFrameWindowType.TowerFirstTimeWarning), Tower_FirstTimeWarning));
        pages.AddPage(new PlainPage(this, null, static () => WarnAndOpenTeams(ConfirmFrameWindowType.TowerChangeBrigadeWarning), Tower_ChangeBrigadeWarning));
        pages.AddPage(new PlainPage(this, null, static () => WarnAndOpenTeams(ConfirmFrameWindowType.TowerEmptyBrigadeWarning), Tower_EmptyBrigadeWarning));
        pages.AddPage(new PlainPage(this, null, AskForAutoBrigade, Tower_AutoBrigadeConfirm));
        pages.AddPage(new PlainPage(this, null, LeaveTeams, Tower_BrigadeTeamExit));
        pages.AddPage(new PlainPage(this, null, static () => sm.Go(Tower_Top), Tower_Help));
        pages.AddPage(new PageStaminaRecovery(this, Tower_StaminaRecovery, Tower_ConfirmTeam, static () => sm.Go(Tower_ConfirmTeam),
            Tower_StaminaRecoveryJewelError));
        pages.AddPage(new PlainPage(this, null, static () => um.CheckJewellPurchaseDialog(null), Tower_StaminaRecoveryJewelError));
    }

    private static void WarnAndOpenTeams(ConfirmFrameWindowType warning) => cm.OpenConfirmFrameWindow(warning, close =>
    {
        close();
        if (warning == ConfirmFrameWindowType.TowerFirstTimeWarning) ed.userInfo.OpenedTowerFirstTimeWarning();
        OpenTeams();
    });
}
