/// <summary>The windows in which jewels are bought.</summary>
public partial class PurchasePageManager : ManagerPageBase
{
    public void ClosePurchase() { }

    // Over a battle. None of them opens until it is built: the player is asked once more whether he goes on.
    public void OpenAgeConfirm() => AskAgain();
    public void OpenAgeReconfirm() => AskAgain();
    public void OpenAgeError() => AskAgain();
    public void OpenAgeRegistryComplete() => AskAgain();
    public void OpenJewelPurchaseBattle() => AskAgain();
    public void OpenParentAgreePaymentConfirm() => AskAgain();

    private static void AskAgain() => sm.TransitTo(TransitMode.Battle_ContinueConfirm, null);
}
