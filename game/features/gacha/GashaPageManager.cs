/// <summary>Where scouts are drawn.</summary>
public partial class GashaPageManager : ManagerPageBase;
