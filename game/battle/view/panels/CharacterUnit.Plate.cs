/// <summary>The unit's plate.</summary>
public partial class CharacterUnit : BattleSpeedIcon.IconAccessor
{
    /// <summary>The scale of a face while it is dragged: for the front unit, and for its partner.</summary>
    private const float DraggedFront = 1.28f, DraggedBack = 2;

    private static readonly string[] cPlayerNumberList = ["06_1P_s", "06_2P_s", "06_3P_s"];

    /// <summary>Whether the plate is covered. The unit counts as absent then.</summary>
    public bool IsPlateCover => battleGauge != null && battleGauge.cover;

    /// <summary>The unit's face, to be copied.</summary>
    public UIWidget getIcon => battleGauge == null ? null : battleGauge.charaIcon;

    /// <param name="texture">Covers the face of a bound unit.</param>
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

    /// <param name="position">How far the face was dragged from its place.</param>
    public void DragBuddy(bool isFront, bool isDrag, Vector3 position)
    {
        if (battleGauge == null) return;
        if (isDrag) battleGauge.DragIcon(dragStartPos + position, isFront ? DraggedFront : DraggedBack, true);
        else battleGauge.DragIcon(dragStartPos, 1, false);
    }

    /// <summary>The unit's bonus in this mission, or null.</summary>
    public SpecialAttackInputParam campaign => tokkouParam;
    public bool isRuleAtkUp => status.rule.GetAtkRise() > 0;
    public bool isRuleSpdUp => status.rule.GetSpeed() > 0;

    public void OpenDetail(BattlePageManager page) => page.OpenCharaDetail(unitData, this, skill, secret, limited);

    /// <summary>Shows the player's number over the unit's head, if several players fight together.</summary>
    public virtual void SetPlateSprite(Func<TextureString> create)
    {
        if (battleMode == GameConfig.BattleMode.Multi) ShowOverHead(create, cPlayerNumberList.ElementAtOrDefault(playerNumber));
    }

    /// <summary>Whether there is a sign over the unit's head.</summary>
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

    /// <summary>Shows the unit's HP on the gauge for bosses.</summary>
    /// <param name="aliveBoss">The number of bosses that are left, including this one.</param>
    public void SetBossHPGauge(BattleVSGaugeModule gauge, int aliveBoss, int bossCount, bool isSkip)
    {
        gauge.SetLife(info.hp, info.maxHp, aliveBoss - 1, bossCount);
        gauge.SetAttribute(attribute);
        if (isSkip) gauge.SetSkip();
        attrCtrl.Set(gauge);
    }

    /// <summary>Creates the bar below the unit, which turns red below this number of HP.</summary>
    public virtual void SetHpBar(Func<HpBar> create, int alertHp) { }
}
