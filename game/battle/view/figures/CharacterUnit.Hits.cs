using BattleCompute;
using static GameUtility;
using static SpriteUserSettingManager;

/// <summary>Shows the hits that a unit takes. Everything about a hit must appear in the same frame.</summary>
public partial class CharacterUnit
{
    /// <summary>Shows a calculated hit by another unit's motion. Returns whether there was anything to see.</summary>
    public bool AnimDamage(CharacterUnit attacker, HitType type, string endLabel, bool isLast)
    {
        var result = _computeResult;
        var hit = result.GetDamageResult(attacker);
        var isVeryLast = isLast && result.lastView;
        var isFinish = isVeryLast && isFinishDamage(result.totalDamage);
        if (isFinish && gm != null) gm.PlayFinishEffect(this);
        if (isVeryLast && result.isPush && !isBlowTag) UpdatePushPoint();

        var isShown = hit is { calculate: true };
        if (isShown) ShowDamage(attacker, hit, endLabel, isLast, isFinish);
        else if (hit != null) ShowMiss(attacker, hit, isLast);
        if (hit != null) controller.BossDamageCallback();

        // The immunity that has stopped an effect may be used up before a later hit, so each hit has its own flag.
        var (isProtected, isBarred) = (hit?.isProtect ?? result.buffProtect.Contains(attacker), hit is { isBarrier: true });
        var text = "";
        if (isProtected) text += ProtectLabel + "\n";
        if (isBarred) text += BarrierLabel + "\n";
        if (isLast && !result.viewUnit.Contains(attacker)) isShown |= ShowGains(attacker, ref text);
        if (text != "")
        {
            _viewPosition = mapPosition;
            UpdateCtrlPos();
            statusLabelCreate?.Invoke(text.TrimEnd('\n'), ctrlPos);
        }
        if (!isShown || isProtected || isBarred) return false;
        ShowSpark(attacker, type, hit?.attr ?? 0);
        return true;
    }

    private void ShowDamage(CharacterUnit attacker, DamageResult hit, string endLabel, bool isLast, bool isFinish)
    {
        controller.show = true;
        if (shadow != null && !isBossParts) shadow.show = true;
        if (attacker != this && (hit.isHit || (controller.isAttachCtrl && !isLast))) controller.PlayHit(endLabel, !isFinish);
        if (!hit.isView && (hit.isLink || isLast))
        {
            damageEmit?.Invoke(new(hit));
            simulate?.Invoke(this, -hit.total);
            hit.isView = true;
        }
        hitEmit?.Invoke(attacker); // only one number starts in each frame, and the damage must be first
    }

    /// <summary>Shows that a decoy has taken the hit in the unit's place.</summary>
    private void ShowMiss(CharacterUnit attacker, DamageResult hit, bool isLast)
    {
        if (controller.isActive && controller.show && attacker != this)
        {
            PlayOnce(scapeGoatEffectCreate?.Invoke(controller.transform));
            controller.show = false;
            if (shadow != null) shadow.show = false;
            Play("SE_21_hit_miss");
            missEmit?.Invoke(WaistTopPosition);
        }
        hit.isView |= isLast || hit.isLink;
    }

    /// <summary>Shows what the hit brings to both sides, such as heals. This happens once for each attacker.</summary>
    private bool ShowGains(CharacterUnit attacker, ref string text)
    {
        var result = _computeResult;
        var isShown = attacker.SimulateCounter(this);
        var isHealBound = false;
        if (result.absDmg.TryGetValue(attacker, out var absorbed))
        {
            isShown = true;
            ShowHeal(absorbed);
        }
        if (result.heal != 0) ShowHeal(result.heal);
        if (isHealBound) text += HealBindLabel + "\n";
        if (result.chakra >= 1 && isChakraBind) text += ChakraBindLabel + "\n";
        result.viewUnit.Add(attacker);
        attacker.SimulateAbsoption(this);
        return isShown;

        void ShowHeal(int heal)
        {
            isHealBound |= isHealBind;
            if (isHealBind) return;
            simulate?.Invoke(this, heal);
            healEmit?.Invoke(heal);
        }
    }

    private void ShowSpark(CharacterUnit attacker, HitType type, int advantage)
    {
        var spark = PlaySpark(type);
        if (spark == null) return;
        spark.transform.localScale = advantage switch { 1 => cTwiceHitScale, -1 => cReliefHitScale, _ => Vector3.one };
        spark.mulColor = advantage switch { 1 => cTwiceColor, -1 => cReliefColor, _ => null };
        if (!attacker.chainHit || attacker.controller == null) return;
        var from = attacker.controller;
        spark.sumiBlurOnCallback = from.SumiBlurOnCallback;
        spark.sumiBlurOffCallback = from.SumiBlurOffCallback;
        spark.sumiDamageSplashCallerCallback = from.SumiDamageSplashCallerCallback;
        spark.sumiDamageSplashTargetCallback = from.SumiDamageSplashTargetCallback;
    }

    /// <summary>Creates the effect of a hit. The battle has already started it, because the battle chooses which part to play.</summary>
    private SpriteEffectController PlaySpark(HitType type)
    {
        var spark = hitTypeCall?.Invoke(type, controller.waistTransform);
        if (spark == null) return null;
        ParentLinkController(spark);
        spark.SetPlayEndDestroy(true);
        return spark;
    }

    private void PlayOnce(SpriteEffectController effect)
    {
        if (effect == null) return;
        effect.SetPlayEndDestroy(true);
        effect.PlayEffect();
    }

    /// <summary>Shows a hit that doesn't come from a unit.</summary>
    public bool HitMotion(HitType type, string endLabel, bool isLast)
    {
        if (!_isFieldMount || controller == null) return false;
        controller.PlayHit(endLabel, true);
        PlaySpark(type);
        if (isLast) ExImpactSimulate();
        if (isLast && !alive && (isBoss || bossParts == BossBase.Parts.Body) && gm != null) gm.PlayFinishEffect(this);
        return true;
    }

    private void HitPlay(string endLabel, float start, float stop)
    {
        if (controller.isActive) controller.PlayHit(endLabel, start, stop);
    }

    /// <summary>Lets the "blow" command of a motion push the unit, instead of the last hit.</summary>
    public void SetupBlowCallBack()
    {
        isBlowTag = true;
        if (controller != null) controller.SetBlowCallBack(UpdatePushPoint);
    }
}
