/// <summary>Loads what a battle needs.</summary>
public partial class BattleLoaderPageManager : ManagerPageBase;
