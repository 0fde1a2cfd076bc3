using BattleCompute;
using Gimmick;
using static GameConfig;

/// <summary>Applies the results of field effects to a unit. Field effects only write them down, and the unit applies them at the end of a turn.</summary>
public partial class CharacterUnit
{
    public void TurnUpdate_GimmickResult()
    {
        _gRes.Refresh();
        ClearLabels();
        if (_gRes.valid) TakeFromGround();
        else
        {
            // Prevented damage must not hurt the unit later either.
            _gRes.poison = _gRes.damage = _gRes.heal = _gRes.barrier = 0;
            _gRes.isTrapDamage = false;
            TakeConditions();
            gBuffLabel.Append(GameUtility.GimmickLabel_Invalid).Append('\n');
        }

        var (barrier, protect) = (_gRes.barrier, 0);
        foreach (var partners in connectBuff)
        {
            barrier = Math.Max(barrier, partners.info.barrier);
            protect = Math.Max(protect, partners.info.protect);
        }
        CheckConditionedBuff();
        CheckAttribute();
        InstantBuff(BuffType.Barrier, barrier, true, gBuffLabel);
        InstantBuff(BuffType.Protect, protect, true, gBuffLabel);

        buff.isLastChakraHeal &= _gRes.isChakraHeal;
        buff.isLastChakraDamage &= _gRes.isChakraDamage;
        SetStatusEffect($"{gBuffLabel}", $"{gDebuffLabel}");
        _gRes.Reset();
    }

    private void TakeFromGround()
    {
        if (isHealBind || _gRes.healBind) _gRes.heal = 0;
        if (_gRes.poison > 0) slipEmit?.Invoke(_gRes.poison);
        if (_gRes.damage > 0) damageEmit?.Invoke(new(_gRes.damage));
        if (_gRes.heal > 0) healEmit?.Invoke(_gRes.heal);
        TakeConditions();
        if (_gRes.chakra > 0)
        {
            AddHiddenChakra(_gRes.chakra);
            EmitComboChakra(_gRes.chakra, ctrlPos);
        }
        else if (_gRes.chakra < 0)
        {
            comboSphere?.LostEmit(ctrlPos);
            AddChakra(_gRes.chakra);
        }
    }

    private void TakeConditions()
    {
        if (!_isFieldMount) return;
        InstantGimmickValidUpdate(_gRes);
        if (currentBuddy is { isBack: true } && currentBuddy.back.isAlive) currentBuddy.back.InstantGimmickValidUpdate(_gRes);
    }

    /// <summary>Sets the effects that last while the unit stays inside a field effect. For partners behind, only techniques can be blocked.</summary>
    public void InstantGimmickValidUpdate(GimmickResult ground)
    {
        if (!ground.valid) ground = new(); // where field effects are invalid, those from another position end, too
        if (ground.resetDebuff && _isFieldMount && buff.DebuffReset()) gBuffLabel.Append(GameUtility.GimmickLabel_ResetDebuff).Append('\n');
        InstantBuff(BuffType.AtkUp, ground.atkUpRate, false, gBuffLabel);
        InstantBuff(BuffType.SpeedUp, ground.spdUpRate, false, gBuffLabel);
        InstantBuff(BuffType.Relief, ground.reduceDamageRate, false, gBuffLabel);
        InstantBuff(BuffType.AtkDown, ground.atkDownRate, false, gDebuffLabel);
        InstantBuff(BuffType.Slip, ground.slip, false, gDebuffLabel);
        InstantBuff(BuffType.SpeedDown, ground.spdDownRate, false, gDebuffLabel);
        Bind(BuffType.HealBind, ground.healBind);
        Bind(BuffType.SkillBind, ground.skillBind, forceUnMount: true);
        Bind(BuffType.ChangeBind, ground.changeBind);
        Bind(BuffType.Bind, ground.bind);
        Bind(BuffType.ChakraBind, ground.chakraBind);

        void Bind(BuffType type, bool isBound, bool forceUnMount = false) => InstantBuff(type, isBound ? 1 : 0, forceUnMount, gDebuffLabel);
    }

    /// <summary>Changes the HP by the sum of the turn's damage and healing.</summary>
    public void TurnUpdate_GimmickDamageResult()
    {
        if (_gRes.isTrapDamage && (isBoss || bossParts == BossBase.Parts.Body) && gm != null)
            gm.SetSubAchivement((int)SubMissionConditionType.SkillLastAttack, 1);
        if (_gRes.totalDamage > 0) CalcDamage(_gRes.totalDamage);
        else Calc(-_gRes.totalDamage);
        _gRes.DamageRefresh();
    }

    /// <summary>Applies what strengthens or weakens the unit at its new position. Everything else waits until the end of the turn.</summary>
    public void StandUpdate_GimmickResult(out string buffText, out string debuffText)
    {
        ClearLabels();
        InstantGimmickValidUpdate(_gRes);
        (buffText, debuffText) = ($"{gBuffLabel}", $"{gDebuffLabel}");
        _gRes.AllReset();
    }

    private static void ClearLabels()
    {
        gBuffLabel.Clear();
        gDebuffLabel.Clear();
    }

    /// <summary>Shows the good effects first, then the bad ones.</summary>
    public void SetStatusEffect(string buffText, string debuffText)
    {
        SpriteEffectController up = null;
        if (buffText != "")
        {
            up = PlayStatusEffect(statusUpEffectCreate, isAtWaist: true);
            statusLabelCreate?.Invoke(buffText.TrimEnd(), ctrlPos);
        }
        if (debuffText == "") return;
        if (up != null) up.SetDestroyEndCallback(TellDebuff);
        else TellDebuff();

        void TellDebuff()
        {
            if (this == null) return;
            PlayStatusEffect(statusDownEffectCreate, isAtWaist: true);
            var aside = ToCanvas(WaistPosition - ControllerTrans.position).x;
            statusLabelCreate?.Invoke(debuffText.TrimEnd(), ctrlPos + new Vector3(aside, 0, 0));
        }
    }
}
