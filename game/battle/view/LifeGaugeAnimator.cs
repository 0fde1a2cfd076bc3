/// <summary>The HP of the player's team. Shows nothing until it is built.</summary>
public partial class LifeGaugeAnimator : Component;
