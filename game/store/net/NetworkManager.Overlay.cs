using Net;

/// <summary>Shows the player what happens to requests. Without an overlay, nothing is shown and callers receive all results.</summary>
public partial class NetworkManager
{
    /// <summary>Set by the overlay when it is created, and cleared when it is destroyed.</summary>
    public static ICallOverlay overlay;

    /// <summary>Tells the player that the client's data is out of date, and restarts the game.</summary>
    public static void TellOfNewData() => overlay?.OpenConfirmDialog(CommonManager.ConfirmDialogType.GameDataUpdate, LoadBoot);

    private static void OpenStore() => Services.device.Open(ed.getStoreURL);
    private static void LoadBoot() => overlay?.Go(TransitMode.Boot_Top);
    private static void RetryBoot() => overlay?.Go(TransitMode.Boot_Retry);
    private static void LoadHome() => overlay?.Go(TransitMode.Home_Home);
    private static void LoadGacha() => overlay?.Go(TransitMode.Gasha_Top);
    private static void LoadTicketGacha() => overlay?.Go(TransitMode.TicketGasha_Top);
    private static void LoadLeague() => overlay?.Go(TransitMode.League_Top);
    private static void GoBack() => overlay?.GoBack();
}
