/// <summary>What a battle has brought.</summary>
public partial class BattleResultPageManager : ManagerPageBase;
