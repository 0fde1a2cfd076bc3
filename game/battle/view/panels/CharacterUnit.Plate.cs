/// <summary>A unit on its plate.</summary>
public partial class CharacterUnit : BattleSpeedIcon.IconAccessor
{
    /// <summary>How much larger a face is below the finger: of the one in front, and of its partner.</summary>
    private const float DraggedFront = 1.28f, DraggedBack = 2;

    private static readonly string[] cPlayerNumberList = ["06_1P_s", "06_2P_s", "06_3P_s"];

    /// <summary>Its plate is covered: it counts as absent.</summary>
    public bool IsPlateCover => battleGauge != null && battleGauge.cover;

    /// <summary>Its face, where somebody wants to copy it.</summary>
    public UIWidget getIcon => battleGauge == null ? null : battleGauge.charaIcon;

    /// <param name="texture">Lies over the face of who is bound in a league battle.</param>
    public void LeagueInitGauge(Texture texture)
    {
        if (battleGauge != null) battleGauge.LeagueInit(texture);
    }

    public void LeagueUpdateGauge(float turnRate)
    {
        if (battleGauge != null) battleGauge.LeagueUpdate(this, turnRate);
    }

    public void SetIconColor(Color color)
    {
        if (battleGauge != null) battleGauge.SetIconColor(color);
    }

    /// <param name="position">Where a finger has pulled the face, from where it rests.</param>
    public void DragBuddy(bool isFront, bool isDrag, Vector3 position)
    {
        if (battleGauge == null) return;
        if (isDrag) battleGauge.DragIcon(dragStartPos + position, isFront ? DraggedFront : DraggedBack, true);
        else battleGauge.DragIcon(dragStartPos, 1, false);
    }

    /// <summary>What it gains as one of a campaign's characters, or null.</summary>
    public SpecialAttackInputParam campaign => tokkouParam;
    public bool isRuleAtkUp => status.rule.GetAtkRise() > 0;
    public bool isRuleSpdUp => status.rule.GetSpeed() > 0;

    public void OpenDetail(BattlePageManager page) => page.OpenCharaDetail(unitData, this, skill, secret, limited);

    /// <summary>The number of its player, over its head, where several fight together.</summary>
    public virtual void SetPlateSprite(Func<TextureString> create)
    {
        if (battleMode == GameConfig.BattleMode.Multi) ShowOverHead(create, cPlayerNumberList.ElementAtOrDefault(playerNumber));
    }

    /// <summary>There is something over its head.</summary>
    public bool isSigned => hudSprite != null;

    protected void ShowOverHead(Func<TextureString> create, string sign)
    {
        if (sign == null) return;
        if (hudSprite == null) hudSprite = create();
        if (hudSprite == null) return;
        hudSprite.sceneObject.Get<UITexture>().pivot = Pivot.Bottom;
        hudSprite.SetTexture(sign);
        hudSprite.sceneObject.SetActive(controller != null && controller.isActive);
    }

    /// <summary>Shows its HP on the gauge of a boss.</summary>
    /// <param name="aliveBoss">Bosses left, this one included.</param>
    public void SetBossHPGauge(BattleVSGaugeModule gauge, int aliveBoss, int bossCount, bool isSkip)
    {
        gauge.SetLife(info.hp, info.maxHp, aliveBoss - 1, bossCount);
        gauge.SetAttribute(attribute);
        if (isSkip) gauge.SetSkip();
        attrCtrl.Set(gauge);
    }

    /// <summary>The bar below it, which turns red under so many HP.</summary>
    public virtual void SetHpBar(Func<HpBar> create, int alertHp) { }
}
