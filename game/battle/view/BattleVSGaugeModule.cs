/// <summary>The HP of a boss or an opponent. Shows nothing until it is built.</summary>
public partial class BattleVSGaugeModule : Component
{
    public void SetLife(Counter hp, Counter maxHp) { }

    public void Simulate(int change) { }

    public void SetAttribute(int attribute) { }

    public void SetEffect(bool enable, float t) { }
}
