/// <summary>The windows in which jewels are bought.</summary>
public partial class PurchasePageManager : ManagerPageBase
{
    public void ClosePurchase() { }
}
