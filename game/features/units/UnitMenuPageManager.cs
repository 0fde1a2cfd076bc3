/// <summary>What can be done with scouts.</summary>
public partial class UnitMenuPageManager : ManagerPageBase;
