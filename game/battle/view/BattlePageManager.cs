/// <summary>The pages over the field.</summary>
public partial class BattlePageManager : ManagerPageBase;
