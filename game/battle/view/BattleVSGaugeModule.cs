/// <summary>The HP of a boss or an opponent. Shows nothing until it is built.</summary>
public partial class BattleVSGaugeModule : Component;
