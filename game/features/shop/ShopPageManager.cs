/// <summary>The shops.</summary>
public partial class ShopPageManager : ManagerPageBase;
