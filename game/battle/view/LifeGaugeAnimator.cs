/// <summary>The HP of the player's team. Shows nothing until it is built.</summary>
public partial class LifeGaugeAnimator : Component
{
    public void SetLife(Counter hp, Counter maxHp) { }

    /// <summary>Shows a change before it is true.</summary>
    public void Simulate(int change) { }
}
