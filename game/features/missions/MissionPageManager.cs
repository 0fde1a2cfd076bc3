/// <summary>Stages and missions to choose from.</summary>
public partial class MissionPageManager : ManagerPageBase;
