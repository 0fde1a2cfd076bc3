/// <summary>The time that is left to choose. Shows none until it is built.</summary>
public partial class BattleNetworkTimer : Component;
