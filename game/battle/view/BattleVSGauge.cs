/// <summary>Both sides' HP against each other. Shows nothing until it is built.</summary>
public partial class BattleVSGauge : Component;
