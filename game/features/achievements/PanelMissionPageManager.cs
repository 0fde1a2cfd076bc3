/// <summary>Panels of tasks.</summary>
public partial class PanelMissionPageManager : ManagerPageBase;
