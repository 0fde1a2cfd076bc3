using static GameUtility;

/// <summary>A unit's figure, its shadow, and the effects that belong to it.</summary>
public partial class CharacterUnit
{
    /// <summary>Sets the figure. Only the first call has an effect.</summary>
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

    /// <summary>Links an effect to the unit's figure, so that it pauses together with the figure.</summary>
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

    /// <summary>Gives the effect the colour of the attribute.</summary>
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

    // ---- effects from the choice of a technique to its start ----------------------------------------------------

    public bool IsAtkStandEffectWait() => standEf != null || standEndEfTime > 0;

    /// <summary>Replaces the waiting effect with the one for the start of the attack.</summary>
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
