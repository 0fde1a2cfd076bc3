/// <summary>Skill power on its way to a gauge. Nobody sees it until it is built.</summary>
public partial class BattleComboSphere;
