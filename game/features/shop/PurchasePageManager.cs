/// <summary>The windows in which jewels are bought.</summary>
public partial class PurchasePageManager : ManagerPageBase
{
    public void ClosePurchase() { }

    // Over a battle. None of them opens until it is built.
    public void OpenAgeConfirm() { }
    public void OpenAgeReconfirm() { }
    public void OpenAgeError() { }
    public void OpenAgeRegistryComplete() { }
    public void OpenJewelPurchaseBattle() { }
    public void OpenParentAgreePaymentConfirm() { }
}
