/// <summary>Everything about one scout.</summary>
public partial class UnitDetailPageManager : ManagerPageBase;
