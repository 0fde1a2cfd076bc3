/// <summary>The player's scouts, to look at or to choose from.</summary>
public partial class UnitPageManager : ManagerPageBase;
