/// <summary>A draw as it happens.</summary>
public partial class GashaViewPageManager : ManagerPageBase;
