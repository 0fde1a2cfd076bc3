/// <summary>A unit on its plate.</summary>
public partial class CharacterUnit
{
    /// <summary>Its plate is covered: it counts as absent.</summary>
    public bool IsPlateCover => battleGauge != null && battleGauge.cover;

    public void SetIconColor(Color color) { }

    public void DragBuddy(bool isFront, bool isDrag, Vector3 position) { }

    public void OpenDetail(BattlePageManager page) { }

    public virtual void SetPlateSprite(Func<TextureString> create) { }

    /// <summary>Shows its HP on the gauge of a boss.</summary>
    public void SetBossHPGauge(BattleVSGaugeModule gauge, int aliveBoss, int bossCount, bool isSkip) { }

    /// <summary>The bar below it, which turns red under so many HP.</summary>
    public virtual void SetHpBar(Func<HpBar> create, int alertHp) { }
}
