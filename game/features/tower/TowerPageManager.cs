/// <summary>The tower.</summary>
public partial class TowerPageManager : ManagerPageBase;
