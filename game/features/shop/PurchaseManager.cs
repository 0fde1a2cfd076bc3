/// <summary>Buys jewels at the platform's store.</summary>
public partial class PurchaseManager : SingleObject<PurchaseManager>
{
    /// <summary>The list of products is shown.</summary>
    public bool IsPurchaseOpen
    {
        get;
        set
        {
            field = value;
            MultiplayManager.instance.DoCheckGameThread = !value;
        }
    }

    public PurchasePageManager ppm => Get<PurchasePageManager>();
}
