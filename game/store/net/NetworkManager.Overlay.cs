using Net;

/// <summary>Without an overlay the player sees nothing, and callers hear of every outcome themselves.</summary>
public partial class NetworkManager
{
    /// <summary>The overlay sets this when it is made, and clears it at its end.</summary>
    public static ICallOverlay overlay;

    /// <summary>What is known here isn't what the server knows any more: says so, and begins anew.</summary>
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
