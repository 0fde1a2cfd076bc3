using static GameUtility;

/// <summary>What belongs to a unit's figure: its shadow, and the effects that go with it.</summary>
public partial class CharacterUnit
{
    /// <summary>The first one stays.</summary>
    public void SetSpriteController(SpriteUnitController controller)
    {
        if (this.controller != null || controller == null) return;
        this.controller = controller;
        controller.SetOwner(this);
        controller.hitCallBack = AnimDamage;
        controller.hitMotionCallBack = HitMotion;
        controller.hitPlayCallBack = HitPlay;
        controller.sumiBlurOnCallback = EmitSumiBlur;
        controller.sumiBlurOffCallback = ResetSumiLine;
        controller.sumiDamageSplashCallerCallback = SumiDamageSplashCaller;
        controller.sumiDamageSplashTargetCallback = SumiDamageSplashTarget;
        controller.bossAnimationCallback = BossAnimation;
        controller.bossEnableCallback = isSeen => BossBattleManager.instance.Enable(isSeen, this);
        if (isBossParts) controller.bossDamageCallback = BossDamage;
        if (_order is { rare: true }) SetRareEffect(_order.plus ? standExtremeEffect : standRareEffect);
        if (buff.isTransform())
        {
            controller.ChangeNode(true);
            controller.SetNode();
        }
        _viewPosition = mapPosition;
    }

    /// <summary>Lets something go with the unit.</summary>
    public void ParentLinkController(SpriteController sprite)
    {
        if (sprite != null) sprite.parentLink = controller;
    }

    private void SetRareEffect(Func<SpriteEffectController> create)
    {
        rareEf = create?.Invoke();
        if (rareEf == null) return;
        ParentLinkController(rareEf);
        RareEffectUpdate(attribute);
        rareEf.PlayEffect(true);
        rareEf.SetActive(_isFieldMount);
    }

    /// <summary>It glows in the colour of its attribute.</summary>
    public void RareEffectUpdate(int attribute)
    {
        if (rareEf != null) rareEf.mixColor = attribute >= 1 && attribute <= cAttrColors.Length ? cAttrColors[attribute - 1] : Color.white;
    }

    public void SetShadowSprite(Func<SpriteEffectController> create)
    {
        shadow = create?.Invoke();
        if (shadow == null) return;
        ParentLinkController(shadow);
        shadow.PlayEffect(true);
        shadow.SetActive(false);
        if (!isBossParts && controller != null) controller.SetBlindLinkEffect(shadow);
    }

    public void AttachHealEffectFakeTrans(SpriteEffectController effect)
    {
        healEf = effect;
        if (effect == null) return;
        ParentLinkController(effect);
        effect.SetActive(!blindEnabled);
    }

    // ---- while a technique is chosen, until it begins -----------------------------------------------------------

    public bool IsAtkStandEffectWait() => standEf != null || standEndEfTime > 0;

    /// <summary>The effect of waiting breaks loose.</summary>
    public void AtkStandEffectDestroy()
    {
        const float After = 0.3f;
        if (standEf == null) return;
        var effect = startEffect?.Invoke(atkType);
        if (effect != null)
        {
            effect.transform.localPosition = standEf.transform.localPosition + cStandEfOffset;
            ParentLinkController(effect);
            effect.SetPlayEndDestroy(true);
            effect.PlayEffect();
            standEndEfTime = effect.GetCurrentLabelTime() + After;
        }
        Remove(standEf);
    }

    public void DestroyStandEffectWait()
    {
        Remove(standEf);
        changeAtkType = false;
    }
}
