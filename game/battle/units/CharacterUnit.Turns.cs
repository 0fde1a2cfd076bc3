using BattleCompute;

/// <summary>The updates of a unit at the end of a turn.</summary>
public partial class CharacterUnit
{
    public virtual void TurnUpdate()
    {
        if (controller != null) AnimIdle();
        atkType = UseAttackType.Attack;
        buff.TurnUpdate();
        status.hide.TurnUpdate();
        status.TurnUpdateConnectBuff();
        UpdateAttackRange();
        if (buff.isTransExit()) EndTransformation();
        _computeResult.Reset();
        UpdatePassiveStatus();
        TakeTurnGains();
        TakeTurnDamage();
    }

    private void EndTransformation()
    {
        if (controller == null) return;
        var effect = transEndEffectCreate?.Invoke();
        if (effect != null)
        {
            effect.transform.position = controller.transform.position;
            effect.SetPlayEndDestroy(true);
            effect.PlayEffect();
        }
        controller.ChangeNode(false);
        controller.SetNode();
    }

    private void TakeTurnGains()
    {
        var (heal, chakra) = (_isFieldMount && buddyBuff != null ? buddyBuff.info.heal : 0, 0);
        foreach (var field in _fieldEnumerator) field.AddBuffPoint(mapPosition, ref heal, ref chakra);
        foreach (var partners in connectBuff) heal += partners.info.heal;
        heal += ability.info.heal + buff.GetBuff(BuffType.TurnHeal).getInt;
        if (heal > 0)
        {
            if (isHealBind) heal = 0;
            CalcHeal(heal);
            healEmit?.Invoke(heal);
        }
        if (chakra > 0 && !(_isFieldMount && _gRes.chakraBind)) AddChakra(chakra);
    }

    private void TakeTurnDamage()
    {
        var damage = 0;
        foreach (var field in _fieldEnumeratorEnemy) damage += field.GetFixDamage(mapPosition);
        var slip = buff.GetBuff(BuffType.Slip);
        if (slip.isActive)
        {
            Play("SE_95_slipdamage");
            damage += (int)MathF.Ceiling(slip.getFloat * hp);
        }
        if (damage <= 0) return;
        slipEmit?.Invoke(damage);
        CalcDamage(damage);
    }
}
