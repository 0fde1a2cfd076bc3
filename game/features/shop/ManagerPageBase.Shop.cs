/// <summary>This manager as one of those in this folder, or null.</summary>
public partial class ManagerPageBase
{
    public ShopPageManager shopPageManager => this as ShopPageManager;
    public TavolenPageManager tavolenPageManager => this as TavolenPageManager;
    public PurchasePageManager purchasePageManager => this as PurchasePageManager;
}

[Awaiting("pages that ask for their manager by its short name")]
public partial class PageBase
{
    protected ShopPageManager spm => mpb.shopPageManager;
    protected TavolenPageManager tvpm => mpb.tavolenPageManager;
    protected PurchasePageManager ppm => mpb.purchasePageManager;
}
