/// <summary>The bar under a unit. Shows nothing until it is built.</summary>
public partial class HpBar : Component
{
    /// <summary>The unit flees, and the bar stays as it is.</summary>
    public bool escape { get; set; }

    public void SetProgress(int hp, int maxHp) { }

    /// <summary>It still runs towards its HP.</summary>
    public bool isAnimating => false;

    public void SetAttributeName(int attribute) { }

    /// <summary>Blinks while the attribute is changed.</summary>
    public void SetEffect(bool enable, float t) { }
}
