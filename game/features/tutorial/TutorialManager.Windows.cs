/// <summary>The windows that explain something. A window that can't open lets the next one of the queue come.</summary>
public partial class TutorialManager
{
    public bool isDescriptionPageActive => false;

    public bool IsOpenDescriptionPage() => false;
    public bool IsOpenAchievementPage() => false;
    public bool IsOpenAchievementRewardConfirm() => false;
    public bool IsReserveAchievementTelop() => false;

    /// <summary>True if the page has news to show.</summary>
    public bool PlayNewsDisplayEvent() => false;

    public void PlayDescriptionDisplayEvent() => ShowNothing();

    public void OpenCustomDialog(string title, string text) => ShowNothing();
    public void OpenLotteryWinDisplay(string text) => ShowNothing();
    public void OpenLimitedGemMessage(List<uint> ids) => ShowNothing();
    public void OpenLimitedGashaTicketMessage(List<uint> ids) => ShowNothing();
    public void OpenRankAchievementDialog(uint category) => ShowNothing();
    public void OpenRankAllAchievementDialog(uint category) => ShowNothing();

    /// <summary>An explanation that the player has asked for. Without one the callback comes at once.</summary>
    public void OpenDescriptionDialog(int id, Action closed) => closed?.Invoke();

    private static void ShowNothing() => UIManager.instance.DequeuePOPUP_Action();
}
