/// <summary>This manager cast to a type from this folder, or null.</summary>
[Offered]
public partial class ManagerPageBase
{
    public ShopPageManager shopPageManager => this as ShopPageManager;
    public TavolenPageManager tavolenPageManager => this as TavolenPageManager;
    public PurchasePageManager purchasePageManager => this as PurchasePageManager;
}

[Offered]
public partial class PageBase
{
    protected ShopPageManager spm => mpb.shopPageManager;
    protected TavolenPageManager tvpm => mpb.tavolenPageManager;
    protected PurchasePageManager ppm => mpb.purchasePageManager;
}
