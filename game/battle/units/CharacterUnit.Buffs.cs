using System.Text;
using BattleCompute;
using BattleScript;

/// <summary>The bonuses and penalties from abilities, lasting effects and field effects.</summary>
public partial class CharacterUnit
{
    /// <summary>Adds up all passive effects. The order matters.</summary>
    public void UpdatePassiveStatus()
    {
        passive.ResetBuffResult();
        passive.criticalRise = status.GetCriticalRate();
        passive.SetBuffResult(buff);
        ability.AddBuff(passive);
        for (var i = connectBuff.Length - 1; i >= 0; i--) connectBuff[i].AddBuff(passive);
        foreach (var gimmick in _gimmicks) gimmick.PassiveSet(this, passive);
        passive.FixGimmickResult();
        buddyBuff?.AddBuff(passive);
        foreach (var field in _fieldEnumerator) field.AddBuff(this, passive, true);
        foreach (var field in _fieldEnumeratorEnemy) field.AddBuff(this, passive, false);
    }

    // ---- increases ----------------------------------------------------------------------------------------------

    public void StartUpBuff()
    {
        var rises = ability.info.firstAtkUp;
        for (var i = rises.Count - 1; i >= 0; i--) buff.GetBuff(BuffType.AtkUp).Add(rises[i].getInt, rises[i].turn);
    }

    public void StartUpBuffEffect()
    {
        if (ability.info.firstAtkUp.Count > 0 && _isFieldMount) TellRise(GameUtility.AtkUpLabel);
    }

    /// <summary>Applies the effects that depend on the remaining HP.</summary>
    public void CheckConditionedBuff()
    {
        if (AddConditionedBuff(ability.info.atkUpHpLessThan, ref status.hide.instantAtkUp)) TellRise(GameUtility.AtkUpLabel);
        if (AddConditionedBuff(ability.info.spdUpHpLessThan, ref status.hide.instantSpdUp)) TellRise(GameUtility.SpeedUpLabel);
    }

    /// <summary>Returns true if more is given than before and the unit is on the field.</summary>
    private bool AddConditionedBuff(List<RatePer> entries, ref float previous)
    {
        if (entries.Count == 0) return false;
        var (sum, ratio) = (0f, _HpRatio);
        foreach (var entry in entries) sum += entry.percent >= ratio ? entry.rate : 0;
        var isMore = _isFieldMount && previous < sum;
        previous = sum;
        return isMore;
    }

    private void TellRise(string label) => statusLabelController.Add(label, SetStatusUpEffect);

    public void SetStatusUpEffect()
    {
        if (controller == null) return;
        var effect = statusUpEffectCreate?.Invoke(controller.transform.parent);
        if (effect == null) return;
        effect.transform.position = controller.transform.position;
        effect.SetPlayEndDestroy(true);
        effect.PlayEffect();
    }

    /// <summary>Sets an effect that ends together with its cause; 0 ends it. If the effect is new, its name is added to the text.</summary>
    /// <param name="forceUnMount">Whether it also affects partners behind.</param>
    public void InstantBuff(BuffType type, int value, bool forceUnMount, StringBuilder text)
    {
        var kind = buff.GetBuff(type);
        if (value <= 0 || !(forceUnMount || _isFieldMount))
        {
            kind.SetInstant(0);
            return;
        }
        var wasActive = kind.isActive;
        kind.SetInstant(value);
        if (!wasActive && _isFieldMount) text?.Append(kind.label).Append('\n');
    }

    /// <summary>Changes the unit into its other form.</summary>
    public void CallTransform()
    {
        if (_computeResult.transTurn <= 0) return;
        buff.AddTransform(_computeResult.transTurn);
        _computeResult.transTurn = 0;
    }

    // ---- whose turn it is ---------------------------------------------------------------------------------------

    public void SetFrontRiseUp(bool raised)
    {
        lastRiseUp = raised;
        if (battleGaugeFrame != null) battleGaugeFrame.CloudRotate(raised);
        ShowAddition(raised);
        if (raised)
        {
            buff.CurrentReset();
            return;
        }
        attackType = UseAttackType.Attack;
        Remove(standEf);
        changeAtkType = true;
    }

    public void SetBackRiseUp(bool raised)
    {
        lastRiseUp = raised;
        ShowAddition(false);
        if (raised) buff.CurrentReset();
    }

    private void ShowAddition(bool isOn)
    {
        if (battleGauge != null) battleGauge.SetAddition(isOn ? oneAddLoop : -1);
    }
}
