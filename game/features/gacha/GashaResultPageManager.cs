/// <summary>Who was drawn.</summary>
public partial class GashaResultPageManager : ManagerPageBase;
