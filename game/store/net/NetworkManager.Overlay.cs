using Net;

/// <summary>What the player sees of calls.</summary>
public partial class NetworkManager
{
    public enum ConfirmDialogType
    {
        NetworkConflict, BadRequest, VersionUp = 3, Forbidden, SuspendedAccount, TransferDenyInTutorial, Maintenance, GameDataUpdate = 10,
        NoOpenPvP = 15, ClosePvP, TeamCostOver = 18, TutorialNotFinished = 22, GashaNoOpen = 49, GashaClose, MissionNoOpen = 54, MissionClose,
        ExceedLimit, TavolenCloseItem = 96, NotOpenCycle = 108, FinishCycle, NotOpenPeriod, FinishOpenPeriod, None = 138,
    }

    private static bool hasOverlay => false;

    private static void OpenConnecting() { }
    private static void CloseConnecting() { }
    private static void OpenNetworkError(Action retry) { }
    private static void OpenDialog(ConfirmDialogType kind, Action then, params object[] values) { }
    private static void OpenMaintenanceDialog(DialogData text, Action then) { }
    private static void OpenBootError(StatusCode status, Action then) { }
    private static void OpenStore() => Services.device.Open(ed.getStoreURL);
    private static void LoadBoot() { }
    private static void RetryBoot() { }
    private static void LoadHome() { }
    private static void LoadGacha() { }
    private static void LoadTicketGacha() { }
    private static void LoadLeague() { }
    private static void GoBack() { }
    private static void ReleaseBackButton() { }
    private static void AllowFriendRequest() { }
    private static void AnnounceAchievements(List<uint> ids) { }
}
