/// <summary>Developers try calls here.</summary>
public partial class DebugAPIPageManager : ManagerPageBase;
